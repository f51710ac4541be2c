/*
 * Lists the bosses to fight and handles fighting one, buying challenges and summoning another.
 * Each action passes its cool-down and its own checks before PokerNetAction sends it, and the two
 * that cost something also ask for consent. Results are read from the shared store: one signal
 * refills the rows, while the other leads to refresh(), which updates the challenge count and the
 * event's name and time and may fetch the list again.
 */
#include "modules/cardDream/views/FightPage.h"

#include "modules/cardDream/DreamLogic.h"
#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/PokerNetAction.h"
#include "modules/cardDream/views/DreamItem.h"
#include "stores/DreamLinkManage.h"
#include "stores/PokerDreamRoles.h"
#include "stores/Queries.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Throttle.h"

namespace modules::cardDream {

using DreamLogic::GIVEBOSSITEM;
using DreamLogic::ITEMTYPE;
using stores::CustomPools;

namespace {

constexpr const char* DREAMBOSS_FIGHT_ID = "dreamBoss_fight_id";
constexpr const char* DREAMBOSS_ADDCOUNT_ID = "dreamBoss_addCount_id";
constexpr const char* DREAMBOSS_GIVEBOSS_ID = "dreamboss_giveboss_id";
// The actions have separate keys, so the cool-down of one does not hold back the others.
constexpr const char* coolDowns[] = {DREAMBOSS_FIGHT_ID, DREAMBOSS_ADDCOUNT_ID, DREAMBOSS_GIVEBOSS_ID};

std::string bracketed(int32_t itemType) {
    return inItemColour(itemType, "[" + itemName(itemType) + "]");
}

struct FightItem final : DreamItem {
    explicit FightItem(double width) : DreamItem(width, "战 斗") {}

    Ref<Boss> find(int32_t id) const override {
        return Ref<Boss>(CustomPools::pokerDreamRoles().fights.get(id));
    }
    int64_t endOf(int32_t id) const override { return DreamPokerCommon::getInstance().escapesAt[id]; }
    std::array<std::string, 3> infoTexts(const Boss& boss, const std::string& timeLeft) const override {
        return {"逃跑时间：" + timeLeft, "攻击人数：" + std::to_string(boss.unUserCount),
                "造成伤害：" + std::to_string(boss.unAward_DAMAGE)};
    }
    void onOprateHandler(const Boss& boss, bool expired) override {
        // Tested before the cool-down, so the hint about an escaped boss is not held back by an
        // earlier click.
        if (expired) return hint("目标已逃跑");
        if (isThrottled(DREAMBOSS_FIGHT_ID)) return;
        if (DreamLogic::mayFight())
            PokerNetAction::fight(int32_t(boss.idBossType), int32_t(boss.idDiscoverer));
    }
};

} // namespace

void FightPage::construct() {
    LivePage::construct();
    for (const char* key : coolDowns) startThrottle(key);
    const Layout layout("cardDream", "fightPage");
    const double gap = layout.gap();
    Area rest = area();
    summon_ = add<RedButton>("遇仙缘", fontSize());
    count_ = add<YellowButton>("挑战次数", fontSize());
    count_->setName("challengeCount");
    title_ = add<MarkupLabel>(" ", layout.colour("titleColor"), layout.fontSize("titleSize"));
    span_ = add<UiLabel>(" ", colours::white, fontSize(12));
    quick_ = add<CollectItem>("快速战斗", DreamPokerCommon::simpleFight(),
                              CollectStyle{.size = 15, .boxFirst = true});
    quick_->setName("quickFight");
    // Kept in a member because refresh() lays this band out again. Its height fits the two lines
    // of text or the button, whichever is taller.
    top_ = rest.cutTop(std::max(title_->height() + span_->height(), count_->height()), gap);
    place(title_).left(top_, gap).top(top_);
    place(span_).left(top_, gap).below(title_);
    list_ = addBossList(*this, rest, [](double width) { return make<FightItem>(width); });
    list_->setName("fightList");

    summon_->onClick(this, &FightPage::summon);
    count_->onClick(this, &FightPage::buyChallenges);
    // The choice is stored outside the page, where construct() reads it when the page is next
    // built.
    quick_->toggled.on(this, [](bool ticked) { DreamPokerCommon::setSimpleFight(ticked); });
    follow(stores::DreamLinkManage::updateDream);
    // The rows have a signal of their own, so a refresh() for the counts alone does not set the
    // list anew.
    stores::DreamLinkManage::updateDreamFight.on(
        this, [this] { list_->setData(CustomPools::pokerDreamRoles().fights.ids()); });
    PokerNetAction::getFightList();
}

void FightPage::refresh() {
    const auto& dream = CustomPools::pokerDreamRoles();
    // Each of these can be null, and the label and texts then stay without their figures. The
    // badge also serves as a check on the list: if it counts 3 waiting bosses and the list holds
    // 2, the list is requested again, unless fightsOutdated is set.
    const auto &badge = dream.dreamBubble, &count = dream.dreamFightCount, &event = dream.dreamActive;
    // Helpers slay bosses, and friends share theirs. Only the badge tells.
    if (!dream.fightsOutdated && badge && badge->waitingFights() != dream.fights.ids()->size())
        PokerNetAction::getFightList();
    count_->setLabel("挑战次数" + (count ? outOf(count->fightsLeft(), count->mostFights()) : ""));
    const double gap = Layout("cardDream", "fightPage").gap();
    // Placed after the label has changed, since its width moves the row's left edge. The title and
    // time get what is left: if the band ends at 600 and the buttons start at 400, 200 and the gap
    // are cut off.
    const Area controls = placeRow({quick_, count_, summon_}, gap).right(top_, gap).centreY(top_);
    Area rest = top_;
    rest.cutRight(top_.right() - controls.x, gap);
    place(title_).within(rest);
    place(span_).within(rest);
    title_->setHtmlText(event ? event->szName : "");
    span_->setText(event ? DreamLogic::eventTime(event->startTime()) + " ~ " +
                               DreamLogic::eventTime(event->endTime())
                         : "");
}

void FightPage::buyChallenges() {
    if (!CustomPools::pokerDreamRoles().dreamFightCount) return;
    if (isThrottled(DREAMBOSS_ADDCOUNT_ID)) return;
    if (DreamLogic::missingChallenges() == 0) return hint("挑战次数已满");
    const auto price = DreamLogic::mallPrice(ITEMTYPE);
    // Without a mall price a missing item cannot be replaced by ingots, so the dialog opens only
    // if the item can be paid for now.
    if (!price && !DreamLogic::canPay(ITEMTYPE, 1)) return;
    const std::string item = bracketed(ITEMTYPE);
    const std::string effect = price
                                   ? "或" + std::to_string(*price) + "元宝可增加1次挑战次数，优先使用" + item
                                   : "可增加1次挑战次数";
    choose(this,
           {.text = "消耗1个" + item + effect,
            .buttons = Alert::YES | OK_CANCEL,
            .acceptLabel = "全部补满",
            .yesLabel = "增加1次"},
           [](uint32_t button) {
               if (!accepts(button)) return;
               // The missing challenges are counted again at the click, because the number may
               // have changed while the dialog was open. With 3 missing, the buttons ask for 1 or
               // for 3; filling up when none is missing sends nothing.
               const int64_t count = button == Alert::YES ? 1 : DreamLogic::missingChallenges();
               if (count > 0 && DreamLogic::canPay(ITEMTYPE, count))
                   PokerNetAction::addFightCount(int32_t(count));
           });
}

void FightPage::summon() {
    if (!CustomPools::pokerDreamRoles().dreamFightCount) return;
    if (isThrottled(DREAMBOSS_GIVEBOSS_ID, "请稍候")) return;
    const auto price = DreamLogic::mallPrice(GIVEBOSSITEM);
    if (!price && !DreamLogic::canPay(GIVEBOSSITEM, 1)) return;
    const std::string item = bracketed(GIVEBOSSITEM);
    const bool held = stores::countInBag(GIVEBOSSITEM) > 0;
    // The price is read only when the bag holds none of the item. The case of no price and no
    // means to pay has already returned above.
    const std::string cost =
        held ? "确定消耗1个" + item : item + "不足，确定消耗" + std::to_string(*price) + "元宝";
    ask(this, cost + "遇到一个仙缘试炼尊者？", [] {
        // Checked again on consent, because the bag may have changed while the question was open.
        if (DreamLogic::canPay(GIVEBOSSITEM, 1)) PokerNetAction::giveBoss();
    });
}

} // namespace modules::cardDream
