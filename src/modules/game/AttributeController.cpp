// Changes of a role's numbers: they go into his record, or into the store of the feature that they belong to,
// the player is told what he gained or lost, and the views hear of it.
#include "config/CommonData.h"
#include "config/LiteHandler.h"
#include "config/UnityJobType.h"
#include "config/events/ATTEventList.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Actions.h"
#include "framework/Application.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/Monster.h"
#include "net/Handlers.h"
#include "net/LoginNetActions.h"
#include "net/MessageTable.h"
#include "net/Once.h"
#include "net/Ranges.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/ItemMessages.h"
#include "stores/BagLinks.h"
#include "stores/CityWarCustomData.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/MentorPools.h"
#include "stores/MountCustomRoles.h"
#include "stores/StoreLimitItems.h"
#include "stores/TaskCommonData.h"
#include "stores/TeamCustomRoles.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/HintView.h"

#include <algorithm>

namespace modules::game {

using namespace config;
using net::raise;
using net::UserAttVo;
using Type = net::UserAttType;
using platform::make;
using platform::Value;
using scene::RoleCanvas;
using stores::AnimalState;
using stores::CityWarCustomData;
using stores::CustomPools;
using stores::StoreLimitItems;
using stores::TaskCommonData;
using widgets::HintView;

namespace {

// Numbers of a role's record, with the event that tells the role and the new value. Those without one change
// what the player reads about his hero.
constexpr struct RoleNumber {
    uint32_t code;
    std::string_view field;
    // An event left out has an empty name, and update() tests for that.
    framework::Event<int32_t, int32_t> event = {};
} roleNumbers[] = {
    {Type::COINS, "coins", ATTEventList::USER_ATT_COINS},
    {Type::TICKET, "ticket", ATTEventList::USER_ATT_TICKET},
    {Type::CASH, "cash", ATTEventList::USER_ATT_CASH},
    {Type::HP, "hp", UiEvent::ROLE_ATT_HP},
    {Type::MP, "mp", ATTEventList::ROLE_ATT_MP},
    {Type::MAX_HP, "maxHp", ATTEventList::ROLE_ATT_MAXHP},
    {Type::MAX_MP, "maxMp", ATTEventList::ROLE_ATT_MAXMP},
    {Type::ATTACK_POWER, "attackPower"},
    {Type::DEFENSE_POWER, "defensePower"},
    {Type::HIT_POWER, "hitPower"},
    {Type::DODGE, "dodge"},
    {Type::CRIT, "crit"},
    {Type::DEFENSE_CRIT, "defenseCrit"},
    {Type::SCORE, "score"},
    {Type::REBOUND, "rebound", ATTEventList::USER_ATT_REBOUND},
    {Type::ADD_ATTACK_POWER, "addAtttackPower", ATTEventList::USER_ATT_ADDATTTACKPOWER},
    {Type::ADD_DEFENSE_POWER, "addDefensePower", ATTEventList::USER_ATT_ADDDEFENSEPOWER},
    {Type::ADD_SKILL_POWER, "addSkillPower", ATTEventList::USER_ATT_ADDSKILLPOWER},
    {Type::ADD_EXP_POWER, "addExpPower", ATTEventList::USER_ATT_ADDEXPPOWER},
};

// Those that nobody is told of but the features that ask for them.
constexpr struct {
    // update() raises no event from this table, though follow() still acts on some of the codes,
    // such as the level or the weapon.
    uint32_t code;
    std::string_view field;
} quietNumbers[] = {{Type::PK, "pk"},
                    {Type::LEVEL, "level"},
                    {Type::EXP, "exp"},
                    {Type::VIP, "vip"},
                    {Type::POWER, "power"},
                    {Type::WEAPON, "weapon"},
                    {Type::MOUNT_LOOK, "mountType"},
                    {Type::PET_LOOK, "face"},
                    {Type::JEWELRY_SCORE, "jewelryScore"}};

// Takes a pointer to a member, so that one function reads any of the hero's int32_t numbers. None
// before the hero is known.
std::optional<int64_t> ofHero(int32_t PlayerVo::*number) {
    const PlayerVo* const hero = stores::hero();
    return hero ? std::optional<int64_t>(hero->*number) : std::nullopt;
}

// What the player gains and loses, and how much of it he had; none: he has not been told yet. Some are told
// even when nothing changed.
constexpr struct Purse {
    uint32_t code;
    std::string_view less, more;
    // A plain function pointer, which keeps the table constexpr; the lambdas below may therefore
    // capture nothing.
    std::optional<int64_t> (*held)();
    bool always = false;
} purses[] = {
    {Type::PROFFER, "消耗帮贡：-", "获得帮贡：+",
     []() -> std::optional<int64_t> {
         // Before the guild's record exists there is nothing to compare with, so the first value
         // is not announced as a gain.
         if (const auto& guild = CustomPools::unityCustomRoles().unityInfo) return guild->proffer;
         return {};
     },
     true},
    {Type::COINS, "铜币：-", "铜币：+", [] { return ofHero(&PlayerVo::coins); }},
    {Type::TICKET, "礼金：-", "礼金：+", [] { return ofHero(&PlayerVo::ticket); }},
    {Type::CASH, "元宝：-", "元宝：+", [] { return ofHero(&PlayerVo::cash); }},
    {Type::CITY_WAR_VALUE, "荣誉 ：-", "荣誉 ：+",
     []() -> std::optional<int64_t> { return CityWarCustomData::getInstance().cityWarValue; }, true},
    {Type::MENTOR_SCORE, "师德 ：-", "师德 ：+",
     []() -> std::optional<int64_t> { return CustomPools::mentorPools().curMentorScore; }},
    {Type::STORE_SCORE, "积分 ：-", "积分：+",
     []() -> std::optional<int64_t> { return StoreLimitItems::getInstance().moneyScore; }},
};

bool isHero(int32_t id) {
    return id == stores::heroId();
}

// The team's store has its own copy of six of these fields. Writing through here keeps both stores
// in step, whereas updating the role's record directly would leave the team's copy behind.
void write(const UserAttVo& change, std::string_view field, const Value& value) {
    constexpr std::string_view teamFields[] = {"level", "exp", "hp", "mp", "maxHp", "maxMp"};
    CustomPools::customRoles().update(change.id, field, value);
    if (std::ranges::count(teamFields, field)) CustomPools::teamCustomRoles().update(change.id, field, value);
}

// Compares the new value with the one still in the store, so it has to run before writeNumbers().
// Codes outside the table, and purses whose former value is unknown, are passed over.
void tellGain(const UserAttVo& change) {
    const auto* const purse = std::ranges::find(purses, change.attType, &Purse::code);
    const auto before = purse == std::end(purses) ? std::nullopt : purse->held();
    if (!before) return;
    // The difference is taken modulo 2^32 and then read as signed: from 100 to 70 gives
    // 4294967266, which is -30.
    const int64_t gain = int32_t(change.attValue - uint32_t(*before));
    if (gain == 0 && !purse->always) return;
    HintView::hint(std::string(gain > 0 ? purse->more : purse->less) + std::to_string(std::abs(gain)));
}

// Numbers of the hero that are no part of his record lie with the features that they belong to.
void keep(const UserAttVo& change) {
    // Serves both changes and first values. A code without a case here is left alone, so callers
    // may pass any.
    auto& mentor = CustomPools::mentorPools();
    const auto value = int32_t(change.attValue);
    switch (change.attType) {
    case Type::CITY_WAR_VALUE:
        CityWarCustomData::getInstance().cityWarValue = value;
        return;
    case Type::MENTOR_SCORE:
        mentor.curMentorScore = value;
        return;
    case Type::MAX_MENTOR_SCORE:
        mentor.maxMentorScore = value;
        return;
    case Type::BOTTLE_EXP:
        mentor.curBottleExp = value;
        return;
    case Type::MAX_BOTTLE_EXP:
        mentor.maxBottleExp = value;
        return;
    case Type::STORE_SCORE:
        StoreLimitItems::getInstance().moneyScore = change.attValue;
        return;
    }
}

// The hero's guild, of which there may be no more than this number yet.
net::GetUnityInfoReceiveVo& guild() {
    // Creates an empty record on first use. From then on unityInfo counts as present, so code that
    // only needs to know whether there is one must look at the store instead.
    auto& known = CustomPools::unityCustomRoles().unityInfo;
    if (!known) known = make<net::GetUnityInfoReceiveVo>();
    return *known;
}

// The scene shows a gain of health or mana, for which it needs the value before.
void tellScene(const UserAttVo& change) {
    raise(PlayerActionEvents::PLAYER_ATT_HANDLER, change.attType, change.id, change.attValue);
}

// Views hear of every role's new level, but what it unlocks concerns the hero alone. The list of
// tasks he can accept is renewed before the event that redraws the task display.
void raiseLevel(const UserAttVo& change) {
    raise(ATTEventList::ROLE_ATT_LEVEL, change.id);
    if (!isHero(change.id)) return;
    TaskCommonData::getInstance().refreshAccListByLevel();
    raise(UiEvent::MSG_TASK_FOLLOW_REFRESH);
    raise(UiEvent::CHECK_LEVEL_UNLOCK);
    net::LoginNetActions::requestSmallInfo();
    raise(GiftBagEvents::REFRESHMAN_GIFT_JUDGE, 0);
}

// The reservoirs of health and mana.
void fillDrugs(const UserAttVo& change) {
    PlayerVo* const hero = stores::hero();
    if (!hero || !isHero(change.id)) return;
    const uint32_t value = change.attValue;
    // Stays true for the two maximums, so a larger or smaller maximum is treated like a filled
    // reservoir further down.
    bool grown = true;
    if (change.attType == Type::HP_BAG) {
        // exchange() stores the new value and returns the old one, so a single line both writes
        // and compares: 500 to 800 counts as grown, 800 to 500 does not.
        grown = value > std::exchange(hero->curHpBag, value);
        if (value == 0) HintView::hint("血药储量不足");
    } else if (change.attType == Type::MP_BAG) {
        grown = value > std::exchange(hero->curMpBag, value);
        if (value == 0) HintView::hint("法力储量不足");
    } else if (change.attType == Type::MAX_HP_BAG) {
        hero->curMaxHpBag = int32_t(value);
    } else {
        hero->curMaxMpBag = value;
    }
    raise(ATTEventList::USER_ATT_DRUG_UPDATE);
    if (!grown) return;
    // Growth is taken as the answer to a purchase and ends the wait for it. Mere use of the
    // reservoir stops above, so it cannot end that wait too early.
    net::endWaiting({net::Protocol::OPERATE_ITEMS, net::ItemSendVo::BUYHPMPBAG});
    raise(ATTEventList::USER_ATT_HPMPBAG);
}

// The VIP level is the sum of two parts that arrive separately, so each change stores its own part
// and adds both again: 3 and 1 make 4.
void changeVip(const UserAttVo& change) {
    PlayerVo* const hero = stores::hero();
    if (!hero || !isHero(change.id)) return;
    (change.attType == Type::RECHARGE_VIP ? hero->rechargeVip : hero->dayVip) = int32_t(change.attValue);
    // Widened before adding, as two large int32_t values could overflow before asCount() sees the
    // sum.
    hero->vip = net::asCount(int64_t(hero->rechargeVip) + hero->dayVip);
    raise(UiEvent::UPDATE_VIP);
}

// Builds the message that changes the animal beside or under a role. For another's animal it is
// always raised; for the hero's own only while the animal is out, since otherwise there is nothing
// to show.
void changeLook(const UserAttVo& change) {
    const auto look = make<AvatorVo>();
    if (change.attType == Type::MOUNT_LOOK) {
        look->type = AvatorVo::MOUNT;
        look->ownerID = change.id;
        look->skin =
            uint32_t(LiteHandler::mountInstead(scene::AnimalLogic::getMountFace(int32_t(change.attValue))));
        const auto& mount = CustomPools::mountCustomRols().curMount;
        if (isHero(change.id)) {
            // Without a known mount of the hero there is no state to judge by, so the scene is not
            // told.
            if (!mount) return;
            // These signals come after writeNumbers() has put the new look into the mount, and
            // also reach their listeners when the mount is not out.
            stores::AnimalLinkManage::updateMount();
            stores::AnimalLinkManage::updateMriage();
            if (mount->dwState != AnimalState::OUT) return;
        }
    } else {
        look->type = AvatorVo::PET;
        // For a pet, the change carries the id of the pet itself, not that of its owner.
        look->id = uint32_t(change.id);
        look->skin = uint32_t(scene::AnimalLogic::getPetFace(int32_t(change.attValue)));
        // Null when the pet is not in the hero's own store; it is then shown without asking for
        // its state.
        const PetVo* const own = CustomPools::petCustomRoles().getPetVoById(change.id);
        if (own) stores::AnimalLinkManage::updatePet(change.id);
        if (own && own->dwState != AnimalState::OUT) return;
    }
    raise(PlayerActionEvents::AVATOR, look);
}

// writeNumbers() has just stored the power that was sent; for these types it is put back to 0, so
// this has to run after the write.
void clearPower(int32_t id) {
    constexpr int32_t powerless[] = {9218, 9219, 9220}; // monsters of guild contests
    const auto* const record = CustomPools::customRoles().getObject<BaseVo>(id);
    if (record && std::ranges::count(powerless, record->type))
        CustomPools::customRoles().update(id, "power", 0);
}

// What follows from a change, once it is written.
void follow(const UserAttVo& change) {
    const uint32_t value = change.attValue;
    switch (change.attType) {
    case Type::PK:
        // The name is redrawn only if the role has a figure in the scene; the record has been
        // written either way.
        if (auto* const player = RoleCanvas::figure<scene::Player>(change.id)) player->updateName();
        return;
    case Type::LEVEL:
        return raiseLevel(change);
    case Type::HP:
        // Health above 0 on a dead hero means that he lives again. The qualified call runs Role's
        // own version and bypasses an override in the hero's class.
        if (auto* const hero = scene::SceneController::currentHero();
            hero && isHero(change.id) && value > 0 && hero->state() == engine::Actions::DEAD)
            hero->Role::reborn(); // the rest comes with the revival
        return;
    // The new mask is already in TaskMasks, which writeNumbers() filled, so the listeners and the
    // refreshed tasks can use it.
    case Type::DAY_MASK_HI:
        raise(UiEvent::VIP_UPDATE_DAY);
        return TaskCommonData::getInstance().refreshDayMask();
    case Type::VIP_LEVEL_GIFT:
        return raise(UiEvent::VIP_UPDATE_LEVEL);
    case Type::HP_BAG:
    case Type::MAX_HP_BAG:
    case Type::MP_BAG:
    case Type::MAX_MP_BAG:
        return fillDrugs(change);
    case Type::RECHARGE_VIP:
    case Type::DAY_VIP:
        return changeVip(change);
    case Type::POWER:
        return clearPower(change.id);
    case Type::WEAPON:
        return raise(PlayerActionEvents::ACTION,
                     make<PlayerEquipVo>(PlayerEquipVo::WEAPON, change.id, int32_t(value)));
    case Type::MOUNT_LOOK:
    case Type::PET_LOOK:
        return changeLook(change);
    case Type::MONSTER_UNITY:
        if (auto* const monster =
                RoleCanvas::figure<scene::Monster>(change.id)) { // others have their guild from elsewhere
            write(change, "unityId", value);
            monster->updateName();
        }
        return;
    case Type::EXP_GAINED:
        return HintView::hint("经验 ：+" + std::to_string(value));
    case Type::EXP_LOST:
        return HintView::hint("经验 ：-" + std::to_string(value));
    }
}

// Stores the new value wherever it belongs. The two tables cover the role's record, and the switch
// handles numbers kept elsewhere; MOUNT_LOOK and PET_LOOK need both, because the animal has a
// record of its own. A code that no case returns for goes on to keep().
void writeNumbers(const UserAttVo& change) {
    const uint32_t value = change.attValue;
    for (const auto& [code, field] : quietNumbers)
        if (code == change.attType) write(change, field, value);
    for (const RoleNumber& number : roleNumbers)
        if (number.code == change.attType) write(change, number.field, value);
    switch (change.attType) {
    case Type::PROFFER: // later ones come with the guild's own messages
        // Only the first value is taken, and guild() creates the record for it. tellGain() has run
        // by then and, finding no record, stayed silent.
        if (!CustomPools::unityCustomRoles().unityInfo) guild().proffer = value;
        return;
    case Type::TASK_MASK_LOW:
        net::TaskMasks::taskMaskLow = value;
        return;
    case Type::TASK_MASK_HI:
        net::TaskMasks::taskMaskHi = value;
        return;
    case Type::DAY_MASK_LOW:
        net::TaskMasks::dayMaskLow = value;
        return;
    case Type::DAY_MASK_HI:
        net::TaskMasks::dayMaskHi = value;
        return;
    case Type::MOUNT_LOOK:
        // The record is the hero's own mount, so another rider's change must not touch it.
        if (const auto& mount = CustomPools::mountCustomRols().curMount; mount && isHero(change.id))
            mount->dwLookface = mount->sfLookFace = int32_t(value);
        return;
    case Type::PET_LOOK:
        if (PetVo* const pet = CustomPools::petCustomRoles().getPetVoById(change.id))
            pet->dwLookface = int32_t(value);
        return;
    case Type::CAR_BLOOD:
        CustomPools::unityCustomRoles().carCurBlood = value;
        // The cart window follows this signal, so the store is written first.
        return stores::UnityLinkManage::updateUnityCar();
    case Type::MAX_CAR_BLOOD:
        CustomPools::unityCustomRoles().carMaxBlood = value;
        return stores::UnityLinkManage::updateUnityCar();
    }
    keep(change);
}

// The order matters. The hint and the scene need the old value and therefore come before the
// write; handlers, events and follow() come after it and may read the new one from the stores.
void update(const UserAttVo& change) {
    // The store holds a single honour value, the hero's, and neither tellGain() nor keep() looks
    // at the id, so those of others stop here.
    if (change.attType == Type::CITY_WAR_VALUE && !isHero(change.id)) return;
    tellGain(change);
    if (change.attType == Type::HP || change.attType == Type::MP) tellScene(change);
    writeNumbers(change);
    net::Attributes::handlers.tell(int32_t(change.attType), change);
    const auto* const number = std::ranges::find(roleNumbers, change.attType, &RoleNumber::code);
    // A number with an event of its own is announced for any role, with id and value, as for HP.
    // One without, such as ATTACK_POWER, raises the general event, and only for the hero.
    if (number != std::end(roleNumbers)) {
        if (!number->event.name.empty())
            raise(number->event, change.id, int32_t(change.attValue));
        else if (isHero(change.id))
            raise(UiEvent::UPDATE_USER_ATT);
    }
    follow(change);
}

// First values are kept, and told only where a page may wait for them.
void initilize(const UserAttVo& change) {
    // Unlike update(), this shows no hint and raises no events of its own. Codes without a case
    // are ignored.
    const PlayerVo* const hero = stores::hero();
    auto& cityWar = CityWarCustomData::getInstance();
    const auto value = int32_t(change.attValue);
    switch (change.attType) {
    case Type::SCORE:
        write(change, "score", change.attValue);
        break;
    case Type::CREATE_DATE:
        // Widened before multiplying, because a value such as 1600000000 times 1000 does not fit
        // into 32 bits.
        CommonData::createRoleDate = int64_t(change.attValue) * 1000;
        break;
    case Type::CITY_HOLDER:
        cityWar.preSeizeUnityId = value;
        // If the hero leads the guild that holds the city, the leader's name is his own and can be
        // filled in here. The test against 0 keeps a unityId of 0 from counting as a match.
        if (value != 0 && hero && hero->unityId == value && hero->unityJob == UnityJobType::LEADER)
            cityWar.preSeizeUnityPersonName = hero->name;
        break;
    case Type::UNITY_LEVEL:
        // May create the guild's record, and then only the level in it is known.
        guild().unityLevel = change.attValue;
        break;
    case Type::DAY_MASK_HI:
    case Type::VIP_LEVEL_GIFT:
    case Type::CITY_WAR_VALUE:
    case Type::MENTOR_SCORE:
    case Type::MAX_MENTOR_SCORE:
    case Type::BOTTLE_EXP:
    case Type::MAX_BOTTLE_EXP:
    case Type::STORE_SCORE: // after a slow login their pages may be open already
        // keep() has no case for DAY_MASK_HI and VIP_LEVEL_GIFT, so for these two only the
        // handlers are told.
        keep(change);
        net::Attributes::handlers.tell(int32_t(change.attType), change);
    }
}

class AttributeController final : public framework::Observer {
    enum Action : uint32_t { UPDATE = 0, INITILIZE = 1 };

    framework::EventList localEvents() override {
        return {handles(ATTEventList::USER_ATT, &AttributeController::receive)};
    }

    void receive(platform::Ref<UserAttVo> change) {
        // Other actions are turned away first, since the choice below would treat every value but
        // UPDATE as a first value.
        if (!change || change->action > INITILIZE) return;
        (change->action == UPDATE ? update : initilize)(*change);
    }
};

} // namespace

void addAttributeController(framework::Application& application) {
    application.addObserver(make<AttributeController>());
}

} // namespace modules::game
