#include "modules/challenge/views/rodeo/RodeoAlerts.h"

#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/ChallengeLinks.h"
#include "modules/challenge/ChallengeMathLogic.h"
#include "modules/challenge/RodeoCommon.h"
#include "modules/challenge/RodeoNetAction.h"
#include "modules/challenge/RoleIcon.h"
#include "modules/challenge/views/Parts.h"
#include "stores/RodeoCustomRoles.h"
#include "widgets/Digits.h"
#include "widgets/Ticker.h"

namespace modules::challenge {

using std::to_string;
using stores::CustomPools;

namespace {

class CoolDownAlertRender final : public AlertRender {
public:
    void initUi() override {
        constexpr int32_t MAX = 3;
        const auto number = add<Numb>(1);
        number->setName("duelCountdown");
        pageWidth_ = number->width();
        pageHeight_ = number->height();
        const auto show = [digit = number.get()](int32_t left) {
            if (left > 0) digit->setValue(uint32_t(left));
        };
        add<Ticker>(SysTimeType::RODEO_COOLDOWN_TIME)->start(MAX, show, [this] { closeRender(); });
    }

    void dispose(bool flag = false) override {
        if (disposed()) return;
        AlertRender::dispose(flag);
        RodeoNetAction::callRodeoStartUp();
        net::raise(config::ChallengeEventLists::SEARCH_TARGET_ID);
    }
};

class ResultAlertRender final : public FramedAlert {
public:
    ResultAlertRender() : FramedAlert(Layout("challenge", "rodeo")["resultRender"]) {}

    void construct() override {
        FramedAlert::construct();
        constexpr double gap = 16, versusSide = 110;
        Area rest = area().inset(gap);
        leave_ = add<YellowButton>("离开", fontSize());
        place(leave_).fill(
            rest.cutBottom(leave_->height(), gap / 2).centred(7 * fontSize(), leave_->height()));
        const Area rewardLine = rest.cutBottom(ListHeader::usualHeight());
        add<FittedImage>(rest.centred(versusSide, versusSide))->show("uiIcon/VSSkin");
        const auto own = add<RoleIcon>(), other = add<RoleIcon>();
        spread({own, other}, rest.inset(gap, 0));

        leave_->onClick(this, &ResultAlertRender::leave);
        platform::clock().every(1000, this, [this] {
            secondsLeft_ > 0 ? leave_->setLabel("离开(" + to_string(--secondsLeft_) + ")") : leave();
        });

        const auto& result = CustomPools::rodeoRoles().resultVo;
        if (!result) return;
        own->show(result->paramStr1, result->param3);
        other->show(result->paramStr2, result->param2);
        (result->param1 == ChallengeMathLogic::WON ? own : other)->setResult(RoleIcon::WIN);
        const auto amount = [](int64_t value) {
            return inColour(colours::green, "+" + to_string(value)) + "  ";
        };
        place(add<MarkupLabel>("挑战奖励：铜币：" +
                                   amount(ChallengeMathLogic::getRodeoAttackMoney(result->param1)) +
                                   "经验：" + amount(ChallengeMathLogic::getRodeoAttackExp(result->param1)),
                               colours::title))
            .centre(rewardLine);
    }

private:
    void leave() {
        RodeoNetAction::levelRodeoEctype();
        closeRender();
    }

    Ref<UiButton> leave_;
    int32_t secondsLeft_ = 10;
};

// A row of one of the two logs.
class AttackLogItem final : public ListCell {
public:
    AttackLogItem(double width, double height, bool ofKing) : ListCell(width, height), ofKing_(ofKing) {}

    void construct() override {
        ListCell::construct();
        text_ = add<MarkupLabel>(" ", colours::white, fontSize(16));
        place(text_).left(area(), 10).centreY(area());
    }

private:
    void show(uint32_t id) override {
        const stores::RodeoCustomRoles& store = CustomPools::rodeoRoles();
        const auto* const fight =
            ofKing_ ? store.getKingObject(int32_t(id)) : store.getSelfObject(int32_t(id));
        const auto textOf = ofKing_ ? ChallengeMathLogic::kingLogText : ChallengeMathLogic::selfLogText;
        text_->setHtmlText(fight ? textOf(*fight) : "");
    }

    bool ofKing_;
    Ref<MarkupLabel> text_;
};

// The latest takeovers of the first place, above the hero's own duels.
class RodeoAlertRender final : public FramedAlert {
public:
    RodeoAlertRender() : FramedAlert(layout(), "SubBg7") {}

    void construct() override {
        FramedAlert::construct();
        Area rest = area().inset(layout().gap());
        const Area upper = rest.cutTop(std::floor(rest.height * layout().number("scale")), layout().gap());
        kings_ = add<ScrollList>(
            upper, cells<AttackLogItem>(upper.width, upper.height / RodeoNetAction::KING_LOG_ROWS, true));
        own_ = add<ScrollList>(rest, cells<AttackLogItem>(rest.width, fontSize(16) + 12.0, false));
        kings_->setIsScrollabled(false);
        addLineAbove(*this, rest);
        RodeoLinkManage::updateRedeoLog.on(this, &RodeoAlertRender::refresh);
        refresh();
    }

private:
    static Layout layout() { return Layout("challenge", "rodeo")["alertRender"]; }

    void refresh() {
        kings_->setData(CustomPools::rodeoRoles().getKingIds());
        own_->setData(CustomPools::rodeoRoles().getSelfIds());
    }

    Ref<ScrollList> kings_, own_;
};

} // namespace

void showDuelCountdown() {
    AlertPage::show(kind<CoolDownAlertRender, IAlertRender>());
}

void showDuelResult() {
    AlertPage::show(kind<ResultAlertRender, IAlertRender>());
}

void showBattleReport() {
    Alert::show("", kind<RodeoAlertRender, IAlertRender>());
}

} // namespace modules::challenge
