/*
 * Decides whether the hero may drink from a pack, and if so sends the request and starts the
 * cool-down at once, without waiting for an answer. Both packs run through one function, use, and
 * differ just in a constant record of keys, texts and pointers to the fields of the hero. The
 * entry points choose the record and whether refusals are shown.
 */
#include "modules/skill/EatFilterLogic.h"

#include "config/events/UiEvent.h"
#include "engine/Actions.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/scene/roles/Hero.h"
#include "modules/skill/CoolDownManager.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/ItemMessages.h"
#include "stores/BagCustomItems.h"
#include "stores/BuffRoles.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"
#include "widgets/Ask.h"

namespace modules::skill {

using config::PlayerVo;
using scene::ShieldType;
using stores::CustomPools;
using stores::ItemSortType;

namespace {

enum class UseDrugType { USEHPDRUG = 1, USEMPDRUG = 2, USEALLDRUG = 3 };

struct Pack {
    int32_t itemType; // also the key of its cool-down
    UseDrugType kind;
    std::string_view shield;
    // Pointers to members, so that use can read health or mana of the same hero without a branch.
    uint32_t PlayerVo::*value, PlayerVo::*maximum, PlayerVo::*stored;
    std::string_view fullHint, emptyHint;
    bool needsFreeMovement;
};

constexpr Pack hpPack{
    ItemSortType::HP_ITEMSORT, UseDrugType::USEHPDRUG, ShieldType::HP, &PlayerVo::hp, &PlayerVo::maxHp,
    &PlayerVo::curHpBag,       "血量已达上限",         "血药储量不足", true};
constexpr Pack mpPack{
    ItemSortType::MP_ITEMSORT, UseDrugType::USEMPDRUG, ShieldType::MP, &PlayerVo::mp, &PlayerVo::maxMp,
    &PlayerVo::curMpBag,       "法力值已达上限",       "法力储量不足", false};

// The cool-down is entered in the manager, which blocks the next use, and then announced with the
// event for a received cool-down, so that listeners learn of it without the server.
void startCoolDown(const Pack& pack) {
    CoolDownManager::getInstance().addCdItem(uint32_t(pack.itemType), EatFilterLogic::CD_TIME);
    const auto coolDown = platform::make<net::CDReceiveVo>();
    coolDown->cdId = pack.itemType;
    coolDown->privateCdTime = EatFilterLogic::CD_TIME;
    net::raise(config::UiEvent::MSG_CD_RECEIVE, coolDown);
}

// The order of the checks decides which reason the player sees: a hero at full health with an
// empty pack is told that he is full, and only if he lacks health that the pack is empty.
void use(const Pack& pack, bool showHint) {
    constexpr int32_t movementDebuff = 1;
    const auto refuse = [showHint](std::string_view reason) {
        if (showHint) widgets::hint(reason);
    };
    const PlayerVo* const hero = stores::hero();
    if (!hero || !scene::ShieldOperateManager::allows(pack.shield, showHint)) return;
    if (CoolDownManager::getInstance().getCdData(uint32_t(pack.itemType))) return refuse("冷却中");
    if (hero->*pack.value >= hero->*pack.maximum) return refuse(pack.fullHint);
    // Goes past refuse on purpose: this hint also appears when showHint is false.
    if (hero->*pack.stored == 0) return widgets::hint(pack.emptyHint);
    const auto* const figure = scene::SceneController::currentHero();
    if (!figure) return;
    if (figure->state() == engine::Actions::DEAD) return refuse("死亡状态不可使用");
    if (pack.needsFreeMovement && CustomPools::buffRoles().hasBuffEffect(hero->id, movementDebuff)) return;
    net::ItemSendVo request(net::ItemSendVo::USEHPMPBAG);
    request.param1 = int32_t(pack.kind);
    net::send(request);
    // Started after sending, and not on the refusals above, so a refused attempt costs no waiting
    // time.
    startCoolDown(pack);
}

} // namespace

void EatFilterLogic::filterUseHp(bool showHint) {
    use(hpPack, showHint);
}

void EatFilterLogic::filterUseMp(bool showHint) {
    use(mpPack, showHint);
}

// True means that the item was a pack, not that it was used; a refused attempt also returns true.
bool EatFilterLogic::filter(int32_t itemId) {
    const auto* const item = CustomPools::bagCustomItems().getItemVoById(itemId);
    if (!item || !stores::ItemSortUtil::isPack(item->type)) return false;
    // A pack that is not the health pack is taken for the mana pack.
    use(item->type == hpPack.itemType ? hpPack : mpPack, true);
    return true;
}

// At level 40 this is 40 * 100 + 500 = 4500; mana gets half of it, 2250.
int32_t EatFilterLogic::getHpEveryTime() {
    return stores::heroLevel() * 100 + 500;
}

int32_t EatFilterLogic::getMpEvetyTime() {
    return stores::heroLevel() * 50 + 250;
}

} // namespace modules::skill
