/*
 * Queues two pop-ups around a duel through announce(): a bare digit that counts down to the start,
 * and a result panel with both sides and a button that also runs on a timer. Both are bound to the
 * map on which they were requested. Each calls back exactly where its owner continues, begin
 * before the fight and leave after it.
 */
#include "modules/challenge/DuelPrompts.h"

#include "modules/challenge/views/RoleIcon.h"
#include "modules/scene/SceneLogic.h"
#include "widgets/Announce.h"
#include "widgets/Digits.h"
#include "widgets/Ticker.h"

namespace modules::challenge {

namespace {

class CoolDownAlertRender final : public AlertRender {
public:
    CoolDownAlertRender(std::string timerName, int32_t seconds, std::function<void()> begin)
        : timerName_(std::move(timerName)), seconds_(seconds), begin_(std::move(begin)) {}

    void initUi() override {
        // A single digit sets the size of the page, so the countdown is meant for values from 1 to
        // 9.
        const auto number = add<Numb>(1);
        number->setName("duelCountdown");
        pageWidth_ = number->width();
        pageHeight_ = number->height();
        const auto show = [digit = number.get()](int32_t left) {
            // Zero is not drawn; the digit 1 stays until the ticker's end callback takes over.
            if (left > 0) digit->setValue(uint32_t(left));
        };
        add<Ticker>(timerName_)->start(seconds_, show, [this] {
            // Copied to a local first, because closing may destroy this object and begin_ with it.
            const auto begin = begin_;
            closeRender();
            begin();
        });
    }

private:
    std::string timerName_;
    int32_t seconds_;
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
        // Seven font sizes wide and kept as a member, because the label grows by the seconds and
        // the button has to be fitted to the same area after each change.
        buttonArea_ = rest.cutBottom(button_->height(), gap / 2).centred(7 * fontSize(), button_->height());
        place(button_).fill(buttonArea_);
        const Area reward = rest.cutBottom(ListHeader::usualHeight());
        place(add<MarkupLabel>(result_.reward, colours::title)).centre(reward).within(reward);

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
        // Ten ticks take the count from 10 to 0, showing 9 first and 0 last. The eleventh tick
        // finds 0 and leaves, just as the button does.
        if (secondsLeft_ == 0) return leave();
        button_->setLabel(result_.buttonLabel + "(" + std::to_string(--secondsLeft_) + ")");
        place(button_).fill(buttonArea_);
    }

    void leave() {
        // Called before closing, while result_ is certain to exist.
        result_.leave();
        closeRender();
    }

    DuelResult result_;
    Ref<UiButton> button_;
    Area buttonArea_;
    int32_t secondsLeft_ = 10;
};

// A prompt of the arena ends with the hero's stay there.
std::function<bool()> untilHeGoes() {
    // The map is noted when the prompt is requested and compared with the current one at each
    // later check.
    return [map = scene::SceneLogic::getRealMapId()] { return scene::SceneLogic::getRealMapId() == map; };
}

} // namespace

void showDuelCountdown(std::string timerName, std::function<void()> begin) {
    // The pop-up counts from the seconds that announce() passes in, not from a fixed 3. Giving
    // begin as missed as well lets the duel go on if the digit is never shown.
    announce([=](int32_t left) { return make<CoolDownAlertRender>(timerName, left, begin); },
             {.seconds = 3, .missed = begin, .valid = untilHeGoes(), .urgent = true});
}

void showDuelResult(DuelResult result) {
    announce([result] { return make<ResultAlertRender>(result); }, {.valid = untilHeGoes(), .urgent = true});
}

} // namespace modules::challenge
