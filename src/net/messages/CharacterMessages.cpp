/*
 * Gives the wire form of the messages that describe roles, and turns those that arrive into
 * events. A layout walks the fields in wire order, so the order, the widths and the skipped bytes
 * are the format itself. The hero's record, attribute changes and another player's details pass
 * through a function that adjusts values before the event is raised; the other two messages go to
 * their events as they were read. The hero's record also fills the static TaskMasks, which outlive
 * the message.
 */
#include "net/messages/CharacterMessages.h"

#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/RoleTypesConfig.h"
#include "config/events/ATTEventList.h"
#include "config/events/DetailListEvents.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"
#include "net/Requests.h"
#include "net/messages/SmallActionType.h"
#include "platform/core/Log.h"

#include <cmath>

namespace net {

using config::PlayerVo;
using config::UiEvent;

namespace {

// How servers write a name that there is not.
void clearNoName(std::string& name) {
    if (name == "#*#") name.clear();
}

// Completes the record before CREATEHERO hands it on, so the masks, the VIP level and the skin
// have to be set above that call. With a negative id nothing is stored and no event is raised.
void enterHero(UserInfoReceive& vo) {
    if (vo.record->id < 0) return platform::logWarn("a hero with a negative id was dropped");
    TaskMasks::taskMaskHi = vo.taskMaskHi;
    TaskMasks::taskMaskLow = vo.taskMaskLow;
    TaskMasks::dayMaskHi = vo.dayMaskHi;
    TaskMasks::dayMaskLow = vo.dayMaskLow;
    TaskMasks::dayMask2Hi = vo.dayMask2Hi;
    TaskMasks::dayMask2Low = vo.dayMask2Low;

    PlayerVo& hero = *vo.record;
    // The sum is made in double, so two large values cannot wrap around before toInt narrows the
    // result.
    hero.vip = platform::toInt(double(hero.rechargeVip) + hero.dayVip);
    hero.setSkin(hero.dress);
    // The plain skin of the hero's sex stands in when the dress gives none. A shown costume comes
    // last and overrides both, but only above 2: with isShowDress 2 the skin chosen so far stays,
    // with 3 it becomes 3.
    if (hero.skin() == 0) hero.setSkin(config::RoleTypesConfig::plainSkin(hero.sex));
    if (hero.isShowDress > 2) hero.setSkin(hero.isShowDress);
    clearNoName(hero.unityName);

    // The handlers of the first event send the session's first requests; what follows comes behind them.
    raise(config::Messages::CREATEHERO, vo.record);
    initLocalStorage();
    raise(UiEvent::HIDE_SHOW_PLAYER);
    smallAction(PlayerSmallActionType::MSG_CLIENTTYPE_CHANGE, {config::GameConfig::GAMETYPE == "lite"});
}

bool isLevel(uint32_t type) {
    return type == UserAttType::LEVEL || type == UserAttType::UNITY_LEVEL;
}

// Only attValue carries the converted level; the entries in `attributes` keep the raw number. An
// empty list raises nothing.
void tellAttributes(UserAttVo& vo) {
    for (const auto& attribute : vo.attributes) {
        vo.attType = attribute.type;
        vo.attValue = isLevel(attribute.type) ? uint32_t(asLevel(attribute.value)) : attribute.value;
        raise(config::ATTEventList::USER_ATT, Ref<UserAttVo>(&vo));
    }
}

void tellDetails(PlayerDetailReceive& vo) {
    config::PlayerDetailVo& player = *vo.record;
    // The bonuses are hundredths of a percent.
    const double attack = player.attackPower, defense = player.defensePower;
    // An attack of 1000 with a bonus of 250 becomes 1000 + 1000 * 250 / 10000 = 1025. The result
    // replaces the raw power in the record, so a second pass would add the bonus twice.
    player.attackPower = platform::toInt(attack + attack * player.addAtttackPower / 10000);
    // Here the bonus is rounded half up before it is added: 1000 with 255 gives 25.5, which
    // becomes 26, so 1026.
    player.defensePower =
        platform::toInt(defense + std::floor(defense * player.addDefensePower / 10000 + 0.5));
    clearNoName(player.unityName);
    clearNoName(player.mateName);
    raise(config::DetailListEvents::PLAYER_DETAILS_COMMAND, vo.record);
}

} // namespace

void UserInfoReceive::layout(Wire& w) {
    PlayerVo& hero = *record;
    w.u32(hero.id);
    w.u8(hero.face);
    w.skip(2);
    w.u8(hero.sex);
    w.u32s(hero.hp, hero.maxHp, hero.mp, hero.maxMp);
    w.u16(hero.sp);
    w.u16(hero.maxSp);
    w.u16(hero.level);
    w.u16(hero.job);
    w.skip(20);
    w.u32s(hero.dress, hero.weapon);
    // The mount type sits behind accessors and cannot be bound by reference, so pass takes the
    // present value and returns the one to store.
    hero.setMountType(w.pass<uint32_t>(hero.mountType()));
    w.skip(8);
    w.u32s(hero.exp, hero.pk, hero.pkModel);
    w.skip(4);
    w.u32(hero.coins);
    w.skip(4);
    w.u32s(hero.ticket, hero.cash, hero.bagLev, hero.bankLev);
    // These masks come high half first, but dayMask2 below comes low half first. Swapping either
    // pair would mark the wrong tasks as done.
    w.u32s(taskMaskHi, taskMaskLow, dayMaskHi, dayMaskLow);
    w.u32s(hero.unityId, hero.unityJob, hero.rechargeVip, hero.dayVip);
    w.skip(4);
    w.u32s(hero.isShowDress, dayMask2Low, dayMask2Hi);
    uint8_t texts = 4;
    w.u8(texts);
    // With any other number of texts the rest is left unread, and the four strings keep what the
    // record held before.
    if (texts != 4) return;
    for (std::string* text : {&hero.name, &hero.mateName, &hero.feel, &hero.unityName}) w.counted(*text);
}

void UserAttVo::layout(Wire& w) {
    w.u32s(id, action);
    w.list<int32_t>(attributes, [&](Attribute& attribute) { w.u32s(attribute.type, attribute.value); });
}

void RoleExtendReceVo::layout(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nUserid, nTargetid, nParam1, nParam2, nParam3, nParam4, nParam5);
    w.list<uint8_t>(nStrs, [&](std::string& text) { w.counted(text); });
}

void PlayerInfoReceiveVo::layout(Wire& w) {
    w.i32s(id, face);
    w.i16(level);
    w.skip(2);
    w.i32(mapId);
    w.i16(tileX);
    w.i16(tileY);
    for (int32_t* field : {&dir, &createEffectType, &sex, &job}) w.i8(*field);
    w.i32s(hp, maxHp, mp, maxMp, power);
    w.i16(pk);
    w.i16(pkModel);
    w.i32s(param1, type, param3, ownerid, param5, param6, param7, param8, weapon, mountType, param11,
           param12);
    w.texts(name, feel, unityName);
}

void PlayerDetailReceive::layout(Wire& w) {
    config::PlayerDetailVo& player = *record;
    w.u32(player.id);
    // The number of pieces is fixed at 15 and is not read from the message.
    w.entries(player.equips, 15, [&](config::ItemVo& item) {
        w.packed(item.type, item.color, 10);
        w.u32(item.id);
        w.skip(4);
        w.u32s(item.level, item.score);
        // The owner is not sent with the item. It is taken from player.id, which therefore has to
        // be read before the equipment.
        item.ownerid = player.id;
    });
    w.u32(player.score);
    w.u16(player.level);
    w.u16(player.job);
    w.u16(player.sex);
    w.skip(2);
    w.u32s(player.maxHp, player.maxMp, player.attackPower, player.defensePower);
    w.u32s(player.crit, player.defenseCrit, player.hitPower, player.dodge);
    w.skip(4);
    w.u32s(player.face, player.addAtttackPower, player.addDefensePower);
    w.u32s(player.exp, player.jewelryScore, player.fly);
    w.texts(player.name, player.unityName, player.mateName);
}

void characterMessages(Tables& t) {
    t.game.answer<UserInfoReceive>(Protocol::USER_INFO, enterHero);
    t.game.answer<UserAttVo>(Protocol::USER_ATT, tellAttributes);
    t.game.answer<RoleExtendReceVo>(Protocol::MSG_ROLEEXTEND, UiEvent::MSG_ROLEEXTEND_COMMAND);
    // No function stands between this message and its event, so a missing guild name still reads
    // "#*#" for the handlers.
    t.game.answer<PlayerInfoReceiveVo>(Protocol::PLAYER_INFO,
                                       config::PlayerActionEvents::PLAYER_ENTERMAP_COMMAND);
    t.game.answer<PlayerDetailReceive>(Protocol::MSG_PLAYDETAIL, tellDetails);
}

} // namespace net
