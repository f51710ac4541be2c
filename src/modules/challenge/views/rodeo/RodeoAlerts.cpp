/*
 * Shows the pop-ups around a ranking duel: the countdown before it, the result after it and a
 * report with two logs. The countdown ends by requesting the start and raising an event, and the
 * result is put together from a stored hint and passed to the shared duel prompt. The report feeds
 * its lists with ids, and each row fetches its own fight from the store; updateRedeoLog refills
 * both lists.
 */
#include "modules/challenge/views/rodeo/RodeoAlerts.h"

#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/ChallengeMathLogic.h"
#include "modules/challenge/DuelPrompts.h"
#include "modules/challenge/RodeoNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "stores/ChallengeLinks.h"
#include "stores/RodeoCustomRoles.h"

namespace modules::challenge {

using std::to_string;
using stores::CustomPools;

namespace {

// A row of one of the two logs.
class AttackLogItem final : public ListCell {
public:
    AttackLogItem(double width, double height, bool ofKing) : ListCell(width, height), ofKing_(ofKing) {}

    void construct() override {
        ListCell::construct();
        text_ = add<MarkupLabel>(" ", colours::white, fontSize(16));
        place(text_).left(area(), 10).centreY(area()).within(area().inset(10, 0));
    }

private:
    void show(uint32_t id) override {
        const stores::RodeoCustomRoles& store = CustomPools::rodeoRoles();
        // The two logs are kept apart in the store, so the flag has to choose both the lookup here
        // and the wording below.
        const auto* const fight =
            ofKing_ ? store.getKingObject(int32_t(id)) : store.getSelfObject(int32_t(id));
        const auto textOf = ofKing_ ? ChallengeMathLogic::kingLogText : ChallengeMathLogic::selfLogText;
        // An id whose fight is not in the store clears the row, which may still hold the text of
        // an earlier one.
        text_->setHtmlText(fight ? textOf(*fight) : "");
    }

    bool ofKing_;
    Ref<MarkupLabel> text_;
};

// The latest takeovers of the first place, above the hero's own duels.
class RodeoAlertRender final : public Live<ChallengeAlert> {
public:
    RodeoAlertRender() : Live(layout(), "SubBg7") {}

    void construct() override {
        Live::construct();
        Area rest = area().inset(layout().gap());
        const Area upper = rest.cutTop(std::floor(rest.height * layout().number("scale")), layout().gap());
        // The rows share the height evenly, so exactly KING_LOG_ROWS of them fit. That is why this
        // list has its scrolling switched off.
        kings_ = add<ScrollList>(
            upper, cells<AttackLogItem>(upper.width, upper.height / RodeoNetAction::KING_LOG_ROWS, true));
        own_ = add<ScrollList>(rest, cells<AttackLogItem>(rest.width, fontSize(16) + 12.0, false));
        kings_->setIsScrollabled(false);
        addLineAbove(*this, rest);
        follow(stores::RodeoLinkManage::updateRedeoLog);
    }

private:
    // Static, because the constructor calls it before the base class has been built.
    static Layout layout() { return Layout("challenge", "rodeo")["alertRender"]; }

    void refresh() override {
        kings_->setData(CustomPools::rodeoRoles().getKingIds());
        own_->setData(CustomPools::rodeoRoles().getSelfIds());
    }

    Ref<ScrollList> kings_, own_;
};

} // namespace

void showRodeoCountdown() {
    showDuelCountdown(stores::SysTimeType::RODEO_COOLDOWN_TIME, [] {
        RodeoNetAction::callRodeoStartUp();
        net::raise(config::ChallengeEventLists::SEARCH_TARGET_ID);
    });
}

void showRodeoResult() {
    const net::GameHintVo& hint = *CustomPools::rodeoRoles().resultVo;
    // Mind the order: the numbers give the opponent's face before the hero's, while the two names
    // come hero first.
    const int32_t outcome = hint.param1, opponentFace = hint.param2, ownFace = hint.param3;
    // A value of 500 becomes a green "+500", and the two blanks set it apart from the caption that
    // follows.
    const auto amount = [](int64_t value) { return inColour(colours::green, "+" + to_string(value)) + "  "; };
    // Money and experience both depend on the outcome. So does the badge added afterwards: WON
    // puts it on the hero's side, another outcome on the opponent's.
    DuelResult result{.own = {hint.paramStr1, ownFace},
                      .opponent = {hint.paramStr2, opponentFace},
                      .reward = "挑战奖励：铜币：" +
                                amount(ChallengeMathLogic::getRodeoAttackMoney(outcome)) + "经验：" +
                                amount(ChallengeMathLogic::getRodeoAttackExp(outcome)),
                      .buttonLabel = "离开",
                      .leave = RodeoNetAction::levelRodeoEctype};
    (outcome == ChallengeMathLogic::WON ? result.own : result.opponent).badge = DuelResult::WIN;
    showDuelResult(std::move(result));
}

void showBattleReport() {
    Alert::show("", kind<RodeoAlertRender, IAlertRender>());
}

} // namespace modules::challenge
