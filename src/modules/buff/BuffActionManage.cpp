/*
 * Carries one buff record into the store and onto the figure of its carrier. BuffCommand picks the
 * order by action code: a record that adds or updates is shown and then stored, while one that
 * deletes or clears leaves the store before its effect ends. Both ways meet in act, which either
 * transforms the whole figure or sets an icon and an aura. BuffLinkManage::updateBuff comes last,
 * so that listeners find store and figure already changed.
 */
#include "modules/buff/BuffActionManage.h"

#include "config/LiteHandler.h"
#include "config/RoleRecords.h"
#include "config/StaticRecords.h"
#include "config/events/UiEvent.h"
#include "engine/Role.h"
#include "modules/buff/BuffLinkManage.h"
#include "modules/scene/RoleCanvas.h"
#include "net/MessageTable.h"
#include "stores/BuffRoles.h"
#include "stores/BuffTypes.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"

namespace modules::buff {

using config::BuffVo;
using engine::BuffManager;
using engine::EffectManager;
using engine::Role;
using stores::BuffActionType;
using stores::CustomPools;

namespace {

constexpr int32_t YX_SKIN = 109216;

// The small icon over the head. That of HIDE_MOUNT also hides the mount, so it needs no skill.
void mark(Role& carrier, const BuffVo& buff, bool on) {
    const config::BuffConfigVo* const row = buff.getInfo();
    if (row && (row->skillId > 0 || buff.nId == BuffActionType::HIDE_MOUNT))
        carrier.buffHandlers(on ? BuffManager::ADD : BuffManager::REMOVE, int(buff.nId));
}

// The effect belongs to the figure, and ends with it at the latest.
void showAura(Role& carrier, bool on) {
    constexpr int inFront = 1;
    const int32_t id = config::LiteHandler::effectInstead(BuffActionType::IMMORTAL_MOUNT);
    // The id is enough to take the effect off, so no reference to it is kept between the two
    // calls.
    if (!on) return carrier.effectHandler(EffectManager::REMOVE, id);
    const auto effect = platform::make<engine::SimpleMagic>(id);
    carrier.effectHandler(EffectManager::ADD, effect, inFront);
    effect->show();
}

void transform(Role& carrier, bool on) {
    if (on) {
        carrier.halt();
        carrier.avator(YX_SKIN);
        carrier.hideable(true);
    } else if (const auto* const record = dynamic_cast<config::PlayerVo*>(carrier.data())) {
        // The skin to go back to is read from the player record, not remembered from before the
        // buff. A carrier whose data is no PlayerVo keeps the skin it has.
        carrier.avator(record->skin());
    }
    carrier.updateName();
}

void act(const BuffVo& buff, bool on) {
    Role* const carrier = scene::RoleCanvas::figure<Role>(int32_t(buff.idUser));
    if (buff.nId == BuffActionType::BUFF_YX_1020211000) {
        // An update returns here, so a transformed carrier is not halted again and no event is
        // raised.
        if (on && buff.nAction == BuffVo::ACTION_UPDATE) return;
        if (carrier) transform(*carrier, on);
        // Stands outside the test for the carrier: the event for the hero is raised even while he
        // has no figure on the canvas.
        if (int32_t(buff.idUser) == stores::heroId())
            net::raise(config::UiEvent::SHOW_HIDE_CITY_WAR_SKILL, on);
    } else if (carrier) {
        mark(*carrier, buff, on);
        if (buff.nId == BuffActionType::IMMORTAL_MOUNT) showAura(*carrier, on);
    }
}

// A copy, since the actions raise events whose handlers may change the store.
stores::BuffRoles::List buffsOf(int32_t roleId) {
    const auto* const list = CustomPools::buffRoles().getBuffsById(roleId);
    return list ? *list : stores::BuffRoles::List{};
}

// The store forgets them first: a mount comes back only when no buff hides it any more.
void clear(int32_t roleId) {
    // Must be taken before removeAll, or there would be no records left whose effects could be
    // ended.
    const auto buffs = buffsOf(roleId);
    CustomPools::buffRoles().removeAll(roleId);
    for (const auto& buff : buffs) act(*buff, false);
}

} // namespace

void BuffActionManage::doAction(const BuffVo& buff) {
    // Records with ACTION_CLEAR or ACTION_APPEND match neither test and leave the figure as it is.
    if (buff.nAction == BuffVo::ACTION_ADD || buff.nAction == BuffVo::ACTION_UPDATE) act(buff, true);
    if (buff.nAction == BuffVo::ACTION_DELETE) act(buff, false);
}

void BuffActionManage::doAllActions(int32_t roleId) {
    for (const auto& buff : buffsOf(roleId)) doAction(*buff);
}

void BuffCommand(platform::Ref<BuffVo> buff) {
    if (!buff) return;
    stores::BuffRoles& store = CustomPools::buffRoles();
    switch (buff->nAction) {
    case BuffVo::ACTION_ADD:
    case BuffVo::ACTION_UPDATE:
        BuffActionManage::doAction(*buff);
        store.add(buff);
        break;
    case BuffVo::ACTION_DELETE:
        // The same order as in clear: the store no longer counts this buff when its effect ends.
        // The command's own reference keeps the record readable for the next line.
        store.remove(*buff);
        BuffActionManage::doAction(*buff);
        break;
    case BuffVo::ACTION_CLEAR:
        clear(int32_t(buff->idUser));
        break;
    case BuffVo::ACTION_APPEND:
        store.append(*buff);
        break;
    }
    BuffLinkManage::updateBuff(*buff);
}

} // namespace modules::buff
