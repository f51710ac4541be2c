/*
 * Holds the rules for using kalpa skills and keeps the latest info from the server. What a skill
 * costs comes from two stored messages: one has the free uses, the other the prices. A skill is
 * either sent at once by cast() or, for calling helpers, sent after the player has chosen them in
 * the picker, which calls back into requestHelp().
 */
#include "modules/djinni/KalpaLogic.h"

#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/HelperPicker.h"
#include "modules/skill/CoolDownManager.h"
#include "stores/FlyRoles.h"
#include "stores/ItemHelpers.h"
#include "widgets/Ask.h"
#include "widgets/Price.h"
#include "widgets/Throttle.h"

namespace modules::djinni::KalpaLogic {

using widgets::Price;

namespace {

constexpr int32_t paidInCoins = 8113;

stores::KaplaCustomPools& store() {
    return stores::CustomPools::kaplaCustomPools();
}

// Must be true before freeUses() or price() is called, for both read the stored messages without a
// check.
bool knowsCosts() {
    return info() && store().kaplaSkillFreeVo;
}

// The counts lie in order of skill id from index 3: skill 8111 reads params[3] and 8113 reads
// params[5].
int32_t freeUses(int32_t skillId) {
    constexpr size_t firstCount = 3;
    return store().kaplaSkillFreeVo->params[firstCount + size_t(skillId - CALL_HELPERS)];
}

// Prices lie in the same order from index 11: skill 8112 reads params[12]. Only 8113 is paid in
// coins.
Price price(int32_t skillId) {
    const int64_t amount = info()->params[KalpaParam::firstPrice + size_t(skillId - CALL_HELPERS)];
    return skillId == paidInCoins ? Price::coins(amount) : Price::ingots(amount);
}

// Funds are asked for only when no free use is left. The pause comes last, so a cast refused for
// its cost never reaches it.
bool cast(int32_t skillId) {
    if (!knowsCosts() || (freeUses(skillId) <= 0 && !widgets::affords(price(skillId)))) return false;
    if (widgets::isThrottled(skill::castPause(skillId))) return false;
    DjinniNetAction::sendKaplaSkill(skillId);
    return true;
}

// The skill goes out before the list of helpers. If the cast is refused, no list is sent and false
// keeps the picker open.
bool requestHelp(const std::vector<int32_t>& helpers) {
    if (!cast(CALL_HELPERS)) return false;
    DjinniNetAction::resquestKaplaHelp(helpers);
    return true;
}

void pickHelpers() {
    showHelperPicker({.renderId = "KaplaHelpAlertRender",
                      .candidates = &store(),
                      .limit = stores::theStore<KaplaCommon>().MAXHELPER,
                      .request = requestHelp});
    // Requested after the box is shown, since the box empties the store when it opens.
    DjinniNetAction::getFriendList();
    DjinniNetAction::getUnityList();
}

} // namespace

const net::KaplaReceiveVo* info() {
    return store().kaplaInfoVo.get();
}

std::string costText(int32_t skillId) {
    if (!knowsCosts()) return {};
    if (freeUses(skillId) > 0) return "免费次数：" + std::to_string(freeUses(skillId));
    const int64_t amount = price(skillId).amount();
    return "消耗：" + (skillId == paidInCoins ? stores::MoneyUtils::coinsChange(amount) + "铜币"
                                              : std::to_string(amount) + "元宝");
}

void useSkill(int32_t skillId) {
    if (!info()) return;
    if (info()->state >= net::KaplaReceiveVo::ETROUBLE_PASS_STATE_AWARD)
        return widgets::hint("该阶段不可使用技能");
    if (skillId != CALL_HELPERS)
        cast(skillId);
    else if (knowsCosts())
        pickHelpers();
}

void onInfo(platform::Ref<net::KaplaReceiveVo> info) {
    if (!info) return;
    store().kaplaInfoVo = info;
    // A shorter message has no limit in it, and the one known so far stays; the index is 9, so at
    // least ten parameters are needed.
    if (std::cmp_greater(info->params.size(), size_t{KalpaParam::helperLimit}))
        stores::theStore<KaplaCommon>().MAXHELPER = info->params[KalpaParam::helperLimit];
    DjinniLinkManager::updateKapla();
}

} // namespace modules::djinni::KalpaLogic
