#include "modules/challenge/DuelPrompts.h"

#include "modules/challenge/views/RoleIcon.h"
#include "widgets/Alerts.h"
#include "widgets/Digits.h"
#include "widgets/Ticker.h"

namespace modules::challenge {

namespace {

class CoolDownAlertRender final : public AlertRender {
public:
    CoolDownAlertRender(std::string timerName, std::function<void()> begin)
        : timerName_(std::move(timerName)), begin_(std::move(begin)) {}

    void initUi() override {
        constexpr int32_t seconds = 3;
        const auto number = add<Numb>(1);
        number->setName("duelCountdown");
        pageWidth_ = number->width();
        pageHeight_ = number->height();
        const auto show = [digit = number.get()](int32_t left) {
            if (left > 0) digit->setValue(uint32_t(left));
        };
        add<Ticker>(timerName_)->start(seconds, show, [this] { closeRender(); });
    }

    void dispose(bool flag = false) override {
        if (disposed()) return;
        AlertRender::dispose(flag);
        begin_();
    }

private:
    std::string timerName_;
    std::function<void()> begin_;
};

class ResultAlertRender final : public ChallengeAlert {
public:
    explicit ResultAlertRender(DuelResult result)
        : ChallengeAlert(Layout("challenge", "rodeo")["resultRender"]), result_(std::move(result)) {}

    void construct() override {
        ChallengeAlert::construct();
        constexpr double gap = 16, versusSide = 110;
        Area rest = area().inset(gap);
        button_ = add<YellowButton>(result_.buttonLabel, fontSize());
        buttonArea_ = rest.cutBottom(button_->height(), gap / 2).centred(7 * fontSize(), button_->height());
        place(button_).fill(buttonArea_);
        place(add<MarkupLabel>(result_.reward, colours::title))
            .centre(rest.cutBottom(ListHeader::usualHeight()));

        add<FittedImage>(rest.centred(versusSide, versusSide), "uiIcon/VSSkin");
        const auto own = add<RoleIcon>(), opponent = add<RoleIcon>();
        spread({own, opponent}, rest.inset(gap, 0));
        own->show(result_.own);
        opponent->show(result_.opponent);

        button_->onClick(this, &ResultAlertRender::leave);
        platform::clock().every(1000, this, [this] { countDown(); });
    }

private:
    void countDown() {
        if (secondsLeft_ == 0) return leave();
        button_->setLabel(result_.buttonLabel + "(" + std::to_string(--secondsLeft_) + ")");
        place(button_).fill(buttonArea_);
    }

    void leave() {
        result_.leave();
        closeRender();
    }

    DuelResult result_;
    Ref<UiButton> button_;
    Area buttonArea_;
    int32_t secondsLeft_ = 10;
};

} // namespace

void showDuelCountdown(std::string timerName, std::function<void()> begin) {
    showAlert<CoolDownAlertRender>(timerName, begin);
}

void showDuelResult(DuelResult result) {
    showAlert<ResultAlertRender>(result);
}

} // namespace modules::challenge
