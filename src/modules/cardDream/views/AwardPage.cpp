/*
 * Shows the bosses whose awards wait and lets the player claim them. The page asks the server for
 * the list once when it is built, and its rows are set from the shared store whenever
 * updateDreamAward fires. A press on a row goes through the item's checks before it sends a claim
 * for that boss.
 */
#include "modules/cardDream/views/AwardPage.h"

#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/PokerNetAction.h"
#include "modules/cardDream/views/DreamItem.h"
#include "stores/DreamLinkManage.h"
#include "stores/PokerDreamRoles.h"
#include "widgets/Throttle.h"

namespace modules::cardDream {

namespace {

constexpr const char* DREAMBOSS_AWARD_ID = "dreamBoss_award_Id";

stores::PokerDreamRoles& dream() {
    return stores::CustomPools::pokerDreamRoles();
}

struct AwardItem final : DreamItem {
    explicit AwardItem(double width) : DreamItem(width, "领 奖") {}

    Ref<Boss> find(int32_t id) const override { return Ref<Boss>(dream().awards.get(id)); }
    int64_t endOf(int32_t id) const override { return DreamPokerCommon::getInstance().expiresAt[id]; }
    std::array<std::string, 3> infoTexts(const Boss& boss, const std::string& timeLeft) const override {
        return {"", "攻击人数：" + std::to_string(boss.unUserCount), "领奖期限：" + timeLeft};
    }
    // The order decides what the player sees: while the list is outdated a press does nothing, an
    // expired award gives a hint, and only then does the throttle decide whether the claim goes
    // out.
    void onOprateHandler(const Boss& boss, bool expired) override {
        if (dream().awardsOutdated) return; // it may be the one that was just claimed
        if (expired) return hint("领奖已过期");
        if (isThrottled(DREAMBOSS_AWARD_ID)) return;
        PokerNetAction::award(int32_t(boss.idAward));
    }
};

} // namespace

void AwardPage::construct() {
    LivePage::construct();
    startThrottle(DREAMBOSS_AWARD_ID);
    list_ = addBossList(*this, area(), [](double width) { return make<AwardItem>(width); });
    list_->setName("awardList");
    follow(stores::DreamLinkManage::updateDream);
    // Connected before the request below, so the answer finds both the handler and the list it
    // fills.
    stores::DreamLinkManage::updateDreamAward.on(this, [this] { list_->setData(dream().awards.ids()); });
    PokerNetAction::getAwardList();
}

// Of a boss that a helper has slain only the badge tells.
void AwardPage::refresh() {
    const auto& badge = dream().dreamBubble;
    // Asks again only when the counts differ, such as 3 waiting on the badge against 2 ids in the
    // list; equal counts or a missing badge send nothing.
    if (!dream().awardsOutdated && badge && badge->waitingAwards() != dream().awards.ids()->size())
        PokerNetAction::getAwardList();
}

} // namespace modules::cardDream
