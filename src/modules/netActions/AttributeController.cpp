/*
 * Takes in changes of single numbers, each with a code, a role's id and a value, and spreads them
 * over the stores, the scene and the interface. The observer at the end receives them and passes
 * an update to update() and a first value to initilize(). An update is first compared with the old
 * value, then stored, then announced, and follow() last sets off what depends on the stored
 * number. The tables decide by code where a number goes. After either path, the handlers
 * registered for the code are told.
 */
#include "modules/netActions/AttributeController.h"

#include "config/CommonData.h"
#include "config/LiteHandler.h"
#include "config/events/ATTEventList.h"
#include "config/events/EquipEventList.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Actions.h"
#include "framework/Application.h"
#include "modules/netActions/Neighbours.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Monster.h"
#include "net/LoginNetActions.h"
#include "net/MessageTable.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/HeroAttributes.h"
#include "widgets/HintView.h"

#include <algorithm>

namespace modules::netActions {

using namespace config;
using net::raise;
using net::UserAttVo;
using platform::make;
using platform::Value;
using scene::RoleCanvas;
using stores::CustomPools;
using stores::HeroAttributes;
using widgets::HintView;

namespace {

// Numbers of a role's record, with the event that tells the role and the new value. Those without one change
// what the player reads about his hero.
constexpr struct RoleNumber {
    uint32_t code;
    std::string_view field;
    std::string_view event = {};
    // The value arrives as an unsigned number. With this set, 4294967291 is written and announced
    // as -5.
    bool isSigned = false;
} roleNumbers[] = {
    {101, "coins", ATTEventList::USER_ATT_COINS},
    {103, "ticket", ATTEventList::USER_ATT_TICKET},
    {104, "cash", ATTEventList::USER_ATT_CASH},
    {112, "hp", UiEvent::ROLE_ATT_HP},
    {113, "mp", ATTEventList::ROLE_ATT_MP},
    {115, "maxHp", ATTEventList::ROLE_ATT_MAXHP},
    {116, "maxMp", ATTEventList::ROLE_ATT_MAXMP},
    {118, "attackPower"},
    {120, "defensePower"},
    {122, "hitPower"},
    {123, "dodge"},
    {124, "crit"},
    {125, "defenseCrit"},
    {172, "score"},
    {254, "rebound", ATTEventList::USER_ATT_REBOUND},
    {1001, "addAtttackPower", ATTEventList::USER_ATT_ADDATTTACKPOWER, true},
    {1002, "addDefensePower", ATTEventList::USER_ATT_ADDDEFENSEPOWER, true},
    {1003, "addSkillPower", ATTEventList::USER_ATT_ADDSKILLPOWER},
    {1004, "addExpPower", ATTEventList::USER_ATT_ADDEXPPOWER},
};

// Those that nobody is told of but the features that ask for them.
constexpr struct {
    // Stored by update() without an event. What some of them set off, such as a new name for 106
    // or a new look for 1005, comes from follow().
    uint32_t code;
    std::string_view field;
} quietNumbers[] = {{106, "pk"},         {107, "level"}, {108, "exp"},
                    {207, "vip"},        {500, "power"}, {600, "weapon"},
                    {1005, "mountType"}, {1006, "face"}, {1021, "jewelryScore"}};

// What the player gains and loses. Some are told even when nothing changed.
constexpr struct Purse {
    uint32_t code;
    std::string_view less, more;
    // Tells where tellGain() finds the amount before the change: in this member of the hero's
    // record, or under the same code in HeroAttributes.
    int32_t PlayerVo::*held = nullptr; // else in HeroAttributes
    bool always = false;
} purses[] = {
    {HeroAttributes::PROFFER, "消耗帮贡：-", "获得帮贡：+", nullptr, true},
    {101, "铜币：-", "铜币：+", &PlayerVo::coins},
    {103, "礼金：-", "礼金：+", &PlayerVo::ticket},
    {104, "元宝：-", "元宝：+", &PlayerVo::cash},
    {HeroAttributes::HONOUR, "荣誉 ：-", "荣誉 ：+", nullptr, true},
    {HeroAttributes::MENTOR_SCORE, "师德 ：-", "师德 ：+"},
    {HeroAttributes::MONEY_SCORE, "积分 ：-", "积分：+"},
};

// keep() stores these codes and ignores others. A purse without a held member must be listed here,
// or its old amount would never move on and each hint would count from the wrong one.
constexpr uint32_t keptNumbers[] = {HeroAttributes::PROFFER,
                                    HeroAttributes::VIP_GIFT_STATE,
                                    HeroAttributes::VIP_LEVEL_GIFT_STATE,
                                    HeroAttributes::HONOUR,
                                    HeroAttributes::PRE_SEIZE_UNITY,
                                    HeroAttributes::STRENGTHEN_COOL_DOWN,
                                    HeroAttributes::STRENGTHEN_COOL_DOWN_STATUS,
                                    HeroAttributes::CAR_BLOOD,
                                    HeroAttributes::CAR_MAX_BLOOD,
                                    HeroAttributes::UNITY_LEVEL,
                                    HeroAttributes::MENTOR_SCORE,
                                    HeroAttributes::MAX_MENTOR_SCORE,
                                    HeroAttributes::BOTTLE_EXP,
                                    HeroAttributes::MAX_BOTTLE_EXP,
                                    HeroAttributes::MONEY_SCORE};

bool isHero(int32_t id) {
    return id == CustomPools::customRoles().heroid;
}

void write(const UserAttVo& change, std::string_view field, const Value& value) {
    CustomPools::customRoles().update(change.id, field, value);
}

// Must run before keep() and write(), which overwrite the amount it compares with. Coins going
// from 500 to 350 give a gain of -150. The sign is part of the text, so the absolute 150 is
// appended to it.
void tellGain(const UserAttVo& change) {
    const auto* const purse = std::ranges::find(purses, change.attType, &Purse::code);
    const PlayerVo* const hero = CustomPools::customRoles().hero();
    const HeroAttributes& kept = HeroAttributes::getInstance();
    if (purse == std::end(purses) || (purse->held && !hero)) return;
    // Without an earlier amount the whole sum would pass for a gain, so the first one is stored
    // without a hint.
    if (purse->code == HeroAttributes::PROFFER && !kept.has(purse->code)) return; // the first word of it
    const int64_t before = purse->held ? hero->*purse->held : int32_t(kept.get(purse->code));
    // Reckoned in 64 bits, since the difference of two 32-bit amounts may not fit in 32.
    const int64_t gain = int32_t(change.attValue) - before;
    if (gain == 0 && !purse->always) return;
    HintView::hint(std::string(gain > 0 ? purse->more : purse->less) + std::to_string(std::abs(gain)));
}

// The scene shows a gain of health or mana, for which it needs the value before.
void tellScene(const UserAttVo& change) {
    const auto record = make<platform::Record>();
    record->members = {{"type", change.attType}, {"id", change.id}, {"value", change.attValue}};
    raise(PlayerActionEvents::PLAYER_ATT_HANDLER, record);
}

void raiseLevel(const UserAttVo& change) {
    // Every role's level is announced, but the tasks, unlocks, login information and gifts below
    // concern the hero alone. update() has already written the level, so listeners read the new
    // one.
    raise(ATTEventList::ROLE_ATT_LEVEL, change.id);
    if (!isHero(change.id)) return;
    raise(UiEvent::MSG_TASK_FOLLOW_REFRESH);
    raise(UiEvent::CHECK_LEVEL_UNLOCK, nullptr);
    net::LoginNetActions::requestSmallInfo();
    raise(GiftBagEvents::REFRESHMAN_GIFT_JUDGE, 0);
}

// The reservoirs of health and mana.
void fillDrugs(const UserAttVo& change) {
    PlayerVo* const hero = CustomPools::customRoles().hero();
    if (!hero || !isHero(change.id)) return;
    const uint32_t value = change.attValue;
    // Stays true for the two maxima, so a change of either raises both events. A current amount
    // raises the second only when it rises.
    bool grown = true;
    if (change.attType == 280) {
        // exchange() stores the new amount and returns the old one: 300 to 500 counts as grown,
        // 500 to 450 does not.
        grown = value > std::exchange(hero->curHpBag, value);
        if (value == 0) HintView::hint("血药储量不足");
    } else if (change.attType == 282) {
        grown = value > std::exchange(hero->curMpBag, value);
        if (value == 0) HintView::hint("法力储量不足");
    } else if (change.attType == 281) {
        hero->curMaxHpBag = int32_t(value);
    } else {
        // follow() passes just four codes to this function, so this branch is 283.
        hero->curMaxMpBag = value;
    }
    raise(ATTEventList::USER_ATT_DRUG_UPDATE);
    if (grown) raise(ATTEventList::USER_ATT_HPMPBAG);
}

void changeVip(const UserAttVo& change) {
    PlayerVo* const hero = CustomPools::customRoles().hero();
    if (!hero || !isHero(change.id)) return;
    (change.attType == 284 ? hero->rechargeVip : hero->dayVip) = int32_t(change.attValue);
    // The level in force is the sum of both parts, rebuilt whichever of them changed. With 3 and 1
    // it is 4, and once the daily part falls to 0 it is 3.
    hero->vip = hero->rechargeVip + hero->dayVip;
    raise(UiEvent::UPDATE_VIP);
}

void changeLook(const UserAttVo& change) {
    const auto look = make<AvatorVo>();
    if (change.attType == 1005) {
        look->type = AvatorVo::MOUNT;
        look->ownerID = change.id;
        look->skin =
            uint32_t(LiteHandler::mountInstead(scene::AnimalLogic::getMountFace(int32_t(change.attValue))));
        // mountLook() is asked only about the hero's mount and can hold back the event. For other
        // roles the event is always raised.
        if (isHero(change.id) && !Neighbours::mountLook(int32_t(change.attValue))) return;
    } else {
        look->type = AvatorVo::PET;
        look->id = uint32_t(change.id);
        look->skin = uint32_t(scene::AnimalLogic::getPetFace(int32_t(change.attValue)));
        // Unlike the mount's, a pet's look is put to Neighbours whoever owns it.
        if (!Neighbours::petLook(change.id, int32_t(change.attValue))) return;
    }
    raise(PlayerActionEvents::AVATOR, look);
}

void clearPower(int32_t id) {
    constexpr int32_t powerless[] = {9218, 9219, 9220}; // monsters of guild contests
    const auto* const record = CustomPools::customRoles().getObject<BaseVo>(id);
    // update() has just written the power that arrived, so this must come after it to leave these
    // monsters at 0. An id without a record is passed over.
    if (record && std::ranges::count(powerless, record->type))
        CustomPools::customRoles().update(id, "power", 0);
}

// What follows from a change, once it is written.
void follow(const UserAttVo& change) {
    const uint32_t value = change.attValue;
    // Codes without a case need nothing further. The cases rely on update() having stored the
    // number already, unless they store it themselves.
    switch (change.attType) {
    case 106:
        // The figure is null when the scene has no such player, and then there is no name to
        // redraw.
        if (auto* const player = RoleCanvas::figure<scene::Player>(change.id)) player->updateName();
        return;
    case 107:
        return raiseLevel(change);
    case 112:
        // Revives the hero only out of the dead state and only with health above 0, so ordinary
        // changes of health pass through without effect.
        if (auto* const hero = scene::SceneController::currentHero();
            hero && isHero(change.id) && value > 0 && hero->state() == engine::Actions::DEAD)
            hero->reborn();
        return;
    case 174:
        net::TaskMasks::taskMaskLow = value;
        return;
    case 175:
        net::TaskMasks::taskMaskHi = value;
        return;
    case 176:
        net::TaskMasks::dayMaskLow = value;
        return;
    case HeroAttributes::VIP_GIFT_STATE:
        // keep() has stored the same number in HeroAttributes, so it is held in two places, and
        // both must be set before the event.
        net::TaskMasks::dayMaskHi = value; // two things in one number
        return raise(UiEvent::VIP_UPDATE_DAY);
    case HeroAttributes::VIP_LEVEL_GIFT_STATE:
        return raise(UiEvent::VIP_UPDATE_LEVEL);
    case 280:
    case 281:
    case 282:
    case 283:
        return fillDrugs(change);
    case 284:
    case 285:
        return changeVip(change);
    case 500:
        return clearPower(change.id);
    case 600:
        return raise(PlayerActionEvents::ACTION,
                     make<PlayerEquipVo>(PlayerEquipVo::WEAPON, change.id, int32_t(value)));
    case 1005:
    case 1006:
        return changeLook(change);
    case HeroAttributes::STRENGTHEN_COOL_DOWN_STATUS:
        // Only the status announces the cooldown. STRENGTHEN_COOL_DOWN itself is stored without an
        // event, so listeners learn of a new time when the status arrives.
        return raise(EquipEventList::UPDATE_STRENGTHEN_COOL_DOWN);
    case 1013:
        if (auto* const monster =
                RoleCanvas::figure<scene::Monster>(change.id)) { // others have their guild from elsewhere
            // Code 1013 is in neither table of role numbers, so it is written here, ahead of the
            // redrawing of the name.
            write(change, "unityId", value);
            monster->updateName();
        }
        return;
    case 1020:
        // For 1020 and 1022 the value is itself the amount gained or lost, not a new total, so
        // nothing is subtracted.
        return HintView::hint("经验 ：+" + std::to_string(value));
    case 1022:
        return HintView::hint("经验 ：-" + std::to_string(value));
    }
}

void keep(const UserAttVo& change) {
    if (std::ranges::count(keptNumbers, change.attType))
        HeroAttributes::getInstance().set(change.attType, change.attValue);
}

void update(const UserAttVo& change) {
    // This order matters. For health going from 50 to 80, tellScene() must speak while the record
    // still holds 50. Then 80 is written, ROLE_ATT_HP is raised with the id and 80, and follow()
    // may revive the hero.
    tellGain(change);
    keep(change);
    if (change.attType == 112 || change.attType == 113) tellScene(change);
    for (const auto& [code, field] : quietNumbers)
        if (code == change.attType) write(change, field, change.attValue);
    const auto* const number = std::ranges::find(roleNumbers, change.attType, &RoleNumber::code);
    if (number != std::end(roleNumbers)) {
        // The same converted value is written and sent with the event, so record and listeners
        // agree on its sign.
        const Value value = number->isSigned ? Value(int32_t(change.attValue)) : Value(change.attValue);
        write(change, number->field, value);
        if (!number->event.empty())
            raise(number->event, change.id, value);
        else if (isHero(change.id))
            raise(UiEvent::UPDATE_USER_ATT);
    }
    follow(change);
}

// First values are only kept.
void initilize(const UserAttVo& change) {
    // No event and no hint here, so the numbers sent at the start do not look like gains.
    if (change.attType == 172)
        write(change, "score", change.attValue);
    else if (change.attType == 196)
        CommonData::createRoleDate = int64_t(change.attValue) * 1000;
    else
        keep(change);
}

class AttributeController final : public framework::Observer {
public:
    // These numbers are compared with the action in the message. receive() drops whatever is above
    // INITILIZE, so a further action needs that test changed as well.
    enum Action : uint32_t { UPDATE = 0, INITILIZE = 1 };

    AttributeController() : Observer("AttributeController") {}
    framework::EventList localEvents() override {
        return {handles(ATTEventList::USER_ATT, &AttributeController::receive)};
    }

private:
    void receive(platform::Ref<UserAttVo> change) {
        if (!change || change->action > INITILIZE) return;
        (change->action == UPDATE ? update : initilize)(*change);
        // Comes last, so handlers find the stores up to date. They hear of first values as well as
        // updates, and also of codes that no table here lists.
        Attributes::handlers().tell(int32_t(change->attType), *change);
    }
};

} // namespace

CodeHandlers<const UserAttVo&>& Attributes::handlers() {
    // Built at the first call, so a feature can register its handler however early it starts.
    static CodeHandlers<const UserAttVo&> all;
    return all;
}

void addAttributeController(framework::Application& application) {
    application.addObserver(make<AttributeController>());
}

} // namespace modules::netActions
