/*
 * Raises server messages as local events and checks what the controllers make of them: changed
 * records and stores, toasts, requests and further events. The fixture sets up a scene with a hero
 * on map 1001; attribute, answer and serverHint each wrap one kind of message. Ear writes the
 * events it hears into heard, said returns the requests and hints the toasts. The last two hand
 * over what has gathered, so tests call them to drop earlier output, while heard has to be cleared
 * by hand.
 */
#include "../scene/SceneTest.h"
#include "app/Features.h"
#include "config/events/ATTEventList.h"
#include "config/events/ActivityEventList.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/HintEventList.h"
#include "config/events/UiEvent.h"
#include "modules/FeatureTest.h"
#include "modules/logout/LoginOutManager.h"
#include "modules/scene/fight/AutoPlay.h"
#include "net/Handlers.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BuffRoles.h"
#include "stores/CityWarCustomData.h"
#include "stores/FriendCustomRoles.h"
#include "stores/ItemHelpers.h"
#include "stores/MentorPools.h"
#include "stores/MountCustomRoles.h"
#include "stores/SkillCustomPools.h"
#include "stores/StoreLimitItems.h"
#include "stores/TeamCustomRoles.h"
#include "stores/UnityCustonRoles.h"

#include <gmock/gmock.h>

namespace modules::game {

using namespace config;
using framework::Value;
using net::PlayerSmallActionType;
using platform::make;
using stores::CustomPools;
using testing::ElementsAre;
using testing::IsEmpty;

// Extends the scene fixture with the controllers under test and an observer standing in for the
// other features. The static helpers raise messages directly on the app, so no network data is
// decoded here.
struct NetActionsTest : scene::SceneTest {
    // What the features beyond hear.
    struct Ear final : framework::Observer {
        // Keeps a reference to the fixture's vector, which therefore has to live as long as the
        // observer can still be called.
        explicit Ear(std::vector<std::string>& heard) : Observer("features"), heard(heard) {}
        std::vector<std::string>& heard;
        framework::EventList localEvents() override {
            framework::EventList list;
            for (const std::string_view name : std::initializer_list<std::string_view>{
                     ATTEventList::ROLE_ATT_LEVEL, ATTEventList::USER_ATT_COINS,
                     ATTEventList::USER_ATT_DRUG_UPDATE, ATTEventList::USER_ATT_HPMPBAG,
                     ATTEventList::USER_ATT_ADDATTTACKPOWER, UiEvent::ROLE_ATT_HP,
                     UiEvent::AUTO_CHANGE_PKMODE, UiEvent::MSG_TASK_FOLLOW_REFRESH,
                     UiEvent::CHECK_LEVEL_UNLOCK, UiEvent::SECOND_HEART, UiEvent::MSG_CHAT_APP,
                     GiftBagEvents::REFRESHMAN_GIFT_JUDGE, ActivityEventList::UPDATE_ACTIVITY_STATE,
                     PlayerActionEvents::PLAYER_ATT_HANDLER, PlayerActionEvents::AVATOR,
                     PlayerActionEvents::PLAYER_UNITY, LoginEvent::LOGOUT})
                list.push_back({std::string(name), [this, name](framework::Arguments values) {
                                    // Numeric arguments are appended to the name and others
                                    // skipped. Coins of 300 for the hero read "user_att_coins
                                    // 1000001 300", while an event that carries only an object
                                    // appears as its bare name.
                                    std::string text(name);
                                    for (const Value& value : values)
                                        if (value.isNumber()) text += " " + value.text();
                                    heard.push_back(text);
                                }});
            return list;
        }
    };
    std::vector<std::string> heard;

    NetActionsTest() {
        for (const auto add : {addNetActionsController, addAttributeController, addHeartBeatController,
                               bag::addController, theater::addController, playerRelife::addController,
                               buff::addController, guild::addController, mount::addController})
            add(*Common::app);
        for (const std::string_view event : std::initializer_list<std::string_view>{
                 PlayerActionEvents::PLAYER_ATT_HANDLER, PlayerActionEvents::AVATOR,
                 PlayerActionEvents::PLAYER_UNITY})
            Common::app->removeCommand(event); // by which the scene would keep them for itself
        Common::app->addObserver(make<Ear>(heard));
        // The hero must exist before he can enter the map. Both steps send requests or show toasts
        // of their own, which are dropped below so a test starts with empty output; heard is left
        // as it is.
        createHero();
        enter(1001, {5, 5});
        said();
        hints();
    }

    static void raise(std::string_view event, const Value& value) {
        Common::app->localDispatch(event, value);
    }
    static void answer(int32_t action, int32_t result, std::vector<int32_t> params = {}) {
        const auto vo = make<net::PlayerSmallActionReceiveVo>();
        vo->action = action;
        vo->result = result;
        vo->params.assign(params.begin(), params.end());
        raise(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION, vo);
    }
    // The action tells what sort of change it is: 0 is an ordinary one and 1 the first value after
    // login. The value is unsigned, so negative numbers arrive as their 32-bit complement.
    static void attribute(int32_t id, uint32_t code, uint32_t value, uint32_t action = 0) {
        const auto vo = make<net::UserAttVo>();
        vo->id = id;
        vo->action = action;
        vo->attType = code;
        vo->attValue = value;
        raise(ATTEventList::USER_ATT, vo);
    }
    static void serverHint(int32_t code, int32_t param2 = 0) {
        const auto vo = make<net::GameHintVo>();
        vo->action = code;
        vo->param2 = param2;
        vo->paramStr1 = "<安>";
        raise(HintEventList::GAME_HINT, vo);
    }
};

TEST_F(NetActionsTest, SomebodyComesIntoView) {
    // Hides the fixture's helper of the same name. This one goes through the enter-map message, so
    // the controller itself has to build the record that is returned.
    const auto meet = [](int32_t id, int32_t type,
                         const std::function<void(net::PlayerInfoReceiveVo&)>& fill = {}) {
        const auto vo = make<net::PlayerInfoReceiveVo>();
        vo->id = id;
        vo->type = type;
        vo->name = "某";
        // This text stands for having no guild and must not end up as a visible guild name.
        vo->unityName = "#*#";
        vo->power = 7;
        vo->param6 = 5; // team
        vo->tileX = vo->tileY = 6;
        if (fill) fill(*vo);
        raise(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND, vo);
        return CustomPools::customRoles().getObject<PlayerVo>(id);
    };
    const PlayerVo* const player = meet(HERO + 1, 0, [](auto& vo) { vo.param11 = 2; });
    ASSERT_TRUE(player);
    EXPECT_EQ(player->unityName, "");
    EXPECT_EQ(player->teamId, 5);
    EXPECT_EQ(player->skin(), 230001); // the plain one
    // Type 9001 gets a suffix to the name and keeps its power of 7, but drops the team 5 that the
    // message carries. Type 9219 below loses the power as well.
    const PlayerVo* const shadow = meet(400'001, 9001);
    EXPECT_EQ(shadow->name, "某的邪影");
    EXPECT_EQ(shadow->power, 7u);
    EXPECT_EQ(shadow->teamId, 0);
    EXPECT_EQ(meet(400'002, 9219)->power, 0u);
}

TEST_F(NetActionsTest, NamesChange) {
    // A result of 0 means the server accepted the name. Any change has to wait for it, as the
    // refusal with result 5 shows.
    const auto rename = [](uint32_t action, uint32_t result, uint32_t id) {
        const auto vo = make<net::RenameInfoReceVo>();
        vo->sAction = action;
        vo->sResult = result;
        vo->nId = id;
        vo->szNewName = "新";
        raise(UiEvent::MSG_RENAMEINFO_COMMAND, vo);
    };
    const auto one = meet(HERO + 1, {6, 6}, [](PlayerVo& vo) { vo.unityId = 3; });
    const auto two = meet(HERO + 2, {7, 6}, [](PlayerVo& vo) { vo.unityId = 4; });
    rename(net::RenameInfoReceVo::ROLE, 5, uint32_t(one->id));
    EXPECT_EQ(one->name, "本");
    rename(net::RenameInfoReceVo::ROLE, 0, uint32_t(one->id));
    EXPECT_EQ(one->name, "新");
    // This friend is in the friend list but not on the map, so the new name has to reach him
    // through the list.
    const auto farFriend = make<FriendVo>();
    farFriend->id = HERO + 9;
    CustomPools::friendCustomRoles().addFriend(farFriend);
    rename(net::RenameInfoReceVo::ROLE, 0, uint32_t(farFriend->id));
    EXPECT_EQ(farFriend->name, "新");
    heard.clear();
    // For a guild the id is the guild's, here 3, and not a player's. Only its member in view takes
    // the new name and is announced; the member of guild 4 stays as he was.
    rename(net::RenameInfoReceVo::UNITY, 0, 3);
    EXPECT_EQ(one->unityName, "新");
    EXPECT_EQ(two->unityName, "");
    EXPECT_THAT(heard, ElementsAre("player_unity_handler 2 1000002"));

    said();
    // Despite the name of its action, this message puts the player in param1 into the guild in
    // param2.
    const auto joined = make<net::RenameReceVo>();
    joined->action = net::RenameReceVo::MSG_ANIMAL_RENAME;
    joined->param1 = HERO;
    joined->param2 = 7;
    raise(UiEvent::MSG_RENAME, joined);
    EXPECT_EQ(record().unityId, 7);
    EXPECT_EQ(said(), "1602") << "he asks for his new guild";
}

TEST_F(NetActionsTest, AttributesTellWhatWasGained) {
    PlayerVo& hero = record();
    hero.coins = 500;
    heard.clear();
    // Starting from 500, the steps are -200, +200 and 0. The last shows no toast, yet the event is
    // raised all three times, so listeners must accept an unchanged value.
    for (const uint32_t coins : {300, 500, 500}) attribute(HERO, 101, coins);
    EXPECT_THAT(hints(), ElementsAre("铜币：-200", "铜币：+200"));
    EXPECT_THAT(heard, ElementsAre("user_att_coins 1000001 300", "user_att_coins 1000001 500",
                                   "user_att_coins 1000001 500"));
    hero.ticket = 5;
    hero.cash = 9;
    attribute(HERO, 103, 3);
    attribute(HERO, 104, 10);
    EXPECT_THAT(hints(), ElementsAre("礼金：-2", "元宝：+1"));
    // Later toasts show the difference to the stored value, so this one only sets the base. The
    // same 10 sent again then yields "-0": unlike coins, this balance announces even an unchanged
    // value.
    attribute(HERO, 402, 10, 1); // the first value is silent
    attribute(HERO, 402, 10);
    // Another player's balance must neither show a toast nor replace the hero's 10, which the shop
    // text below reads back.
    attribute(HERO + 1, 402, 90);
    attribute(HERO, 1015, 6);
    attribute(HERO, 1015, 2);
    attribute(HERO, 8, 100); // the first word of a guild
    attribute(HERO, 8, 130);
    EXPECT_THAT(hints(), ElementsAre("荣誉 ：-0", "师德 ：+6", "师德 ：-4", "获得帮贡：+30"));
    // Shops read it where the other features keep it.
    EXPECT_EQ(stores::ItemUtil::getNumByType(54), "10荣誉");
    EXPECT_EQ(stores::ItemUtil::getNumByType(7), "2师德");

    heard.clear();
    // This is 2^32 - 10, the unsigned form of -10. The record and the event must both give the
    // signed number.
    attribute(HERO, 1001, 4294967286);
    EXPECT_EQ(hero.addAtttackPower, -10);
    EXPECT_THAT(heard, ElementsAre("user_att_addAtttackPower 1000001 -10"));

    heard.clear();
    attribute(HERO, 280, 5);
    // The empty bag is what brings the toast about the low stock; the refill to 5 before it stays
    // without one.
    attribute(HERO, 280, 0);
    EXPECT_THAT(heard, ElementsAre("user_att_drug_update", "user_att_hpmpbag", "user_att_drug_update"));
    EXPECT_THAT(hints(), ElementsAre("血药储量不足"));
    // The two VIP sources are added up: 2 by day and 3 by recharge make 5.
    attribute(HERO, 285, 2);
    attribute(HERO, 284, 3);
    EXPECT_EQ(hero.vip, 5);
    attribute(HERO, 109, 3);
    // Action 3 marks a change that must not be written to the coins, so they keep their 500.
    attribute(HERO, 101, 3, 3);
    EXPECT_EQ(hero.coins, 500);
}

TEST_F(NetActionsTest, LevelAndLifeOfTheHero) {
    meet(HERO + 1, {6, 6});
    said();
    heard.clear();
    // A new level of the hero also refreshes tasks, unlocks and gifts and sends a request. The
    // same change for another player, further down, tells only the level itself.
    attribute(HERO, 107, 30);
    EXPECT_THAT(heard, ElementsAre("role_att_level 1000001", "msg_task_follow_refresh", "checkLevelUnlock",
                                   "refreshman_gift_judge 0"));
    EXPECT_EQ(said(), "small 35 0");
    heard.clear();
    attribute(HERO + 1, 107, 30);
    EXPECT_THAT(heard, ElementsAre("role_att_level 1000002"));

    // Auto play has to be running before the hero dies, or the last check could not show that it
    // was switched off.
    scene::AutoPlay::start();
    hero().doDead();
    heard.clear();
    // Life above zero brings a dead hero back to his feet. The scene's own event comes before the
    // one for the features.
    attribute(HERO, 112, 50);
    EXPECT_THAT(heard, ElementsAre("player_sceneRoleAtt_handler 112 1000001 50", "role_att_hp 1000001 50"));
    EXPECT_EQ(hero().state(), "idel");
    EXPECT_FALSE(scene::AutoPlay::isAuto); // until he is revived
}

TEST_F(NetActionsTest, AttributesReachTeamMatesAndTheHerosMount) {
    const auto mate = make<net::TeamVo>();
    mate->id = HERO + 9; // not in view
    CustomPools::teamCustomRoles().add(mate);
    // The mate has no record on the map, so the value must find him through the team.
    attribute(mate->id, net::UserAttType::MAX_HP, 700);
    EXPECT_EQ(mate->maxHp, 700u);

    heard.clear();
    // The hero owns no mount yet, and the message has to pass without one and without an event.
    attribute(HERO, net::UserAttType::MOUNT_LOOK, 101);
    const auto mount = make<PetVo>();
    CustomPools::mountCustomRols().add(mount);
    attribute(HERO, net::UserAttType::MOUNT_LOOK, 102);
    EXPECT_EQ(mount->sfLookFace, 102);
    EXPECT_THAT(heard, IsEmpty()) << "he is not riding";
    // Only a mount that is out changes how the hero looks, so from now on a new look is announced.
    mount->dwState = stores::AnimalState::OUT;
    attribute(HERO, net::UserAttType::MOUNT_LOOK, 103);
    EXPECT_THAT(heard, ElementsAre(PlayerActionEvents::AVATOR.name));
}

TEST_F(NetActionsTest, SmallActionsReachTheWorldAndTheFeatures) {
    // The script result starts at -1 because 0 is the success expected below and would otherwise
    // pass without any call.
    int32_t points = 0, script = -1;
    net::SmallActions::handlers[PlayerSmallActionType::MSG_SKILL_SCORE_RECE].on(
        Common::app, [&](const auto& told) { points = told.params[1]; });
    // Scripts are looked up by the first parameter of the message, here 1310, and are told its
    // result. Small actions are looked up by the action and get the whole message.
    net::SmallActions::scripts[1310].on(Common::app, [&](int32_t result) { script = result; });
    answer(PlayerSmallActionType::MSG_SKILL_SCORE_RECE, 0, {0, 77});
    answer(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, 0, {1310});
    EXPECT_EQ(points, 77);
    EXPECT_EQ(script, 0);

    answer(PlayerSmallActionType::UPDATEPKMODEL, 0, {HERO + 1, 1});
    heard.clear();
    // A refusal with result 9 carries the seconds to wait, 25, which go into the toast. Result 11
    // comes without parameters and shows none; neither of them changes the mode.
    answer(PlayerSmallActionType::UPDATEPKMODEL, 9, {HERO, 1, 25});
    answer(PlayerSmallActionType::UPDATEPKMODEL, 11);
    EXPECT_EQ(record().pkModel, 0);
    answer(PlayerSmallActionType::UPDATEPKMODEL, 0, {HERO, 1});
    EXPECT_EQ(record().pkModel, 1);
    EXPECT_EQ(heard.size(), 3u);
    // From here on come failures of other actions. Their toasts are collected together with the
    // one about the 25 seconds and compared in order.
    answer(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, 1, {1009});
    answer(PlayerSmallActionType::MSG_SMALL_ACTION_PETCALLUPACTION, 2);
    answer(PlayerSmallActionType::MOUNT_ADVANCE_BLESS, 1, {1});
    EXPECT_THAT(hints(), ElementsAre("还需25秒后才能切换到和平模式", "扫荡失败",
                                     "目标宠物或坐骑已经是出战状态", "坐骑进阶失败"));

    const auto buff = make<BuffVo>();
    buff->idUser = HERO;
    buff->nId = 8;
    CustomPools::buffRoles().add(buff);
    answer(PlayerSmallActionType::MSG_BUFF_POWER, 0, {HERO, 8, 1, 2, 3});
    // The hero has no buff 9, so this message must be ignored and leave the powers of buff 8
    // alone. For buff 8 the values after the first two parameters are its powers.
    answer(PlayerSmallActionType::MSG_BUFF_POWER, 0, {HERO, 9, 1});
    EXPECT_THAT(buff->powers, ElementsAre(1, 2, 3));

    const auto& guild = CustomPools::unityCustomRoles();
    // The hero's own guild counts as joined too, so it is set before the list arrives.
    record().unityId = 7;
    answer(PlayerSmallActionType::MSG_SMALL_ACTION_SYNCHRONIZE_UNIONIFO, 0, {HERO, 11, 12, 0, 13});
    // This list belongs to another player and must not add 13. The 13 in the hero's own list
    // stands behind a 0 and is not taken either.
    answer(PlayerSmallActionType::MSG_SMALL_ACTION_SYNCHRONIZE_UNIONIFO, 0, {HERO + 1, 13});
    EXPECT_TRUE(guild.isMyUnityJoin(7) && guild.isMyUnityJoin(12));
    EXPECT_FALSE(guild.isMyUnityJoin(13));

    answer(PlayerSmallActionType::MSG_CHANGE_DRESS, 0, {HERO, 240001});
    answer(PlayerSmallActionType::MSG_CHANGE_DRESS, 0, {HERO + 1, 240002});
    EXPECT_EQ(record().skin(), 240001);
    // A dress of 2 names no look of its own, so the hero falls back to the plain 230001.
    answer(PlayerSmallActionType::MSG_CHANGE_DRESS, 0, {HERO, 2});
    EXPECT_EQ(record().skin(), 230001);

    hero().doDead();
    heard.clear();
    // Nobody with this id is in view, and the hero has to stay dead. The next message names him
    // and revives him with a single event.
    answer(PlayerSmallActionType::MSG_RELIFE, 0, {HERO + 5});
    EXPECT_EQ(hero().state(), "dead");
    answer(PlayerSmallActionType::MSG_RELIFE, 0, {HERO, 0, 0, 0, 0, 0, 5});
    EXPECT_EQ(hero().state(), "idel");
    EXPECT_THAT(heard, ElementsAre(PlayerActionEvents::AVATOR.name));
}

TEST_F(NetActionsTest, TheServersHints) {
    std::vector<std::string> order;
    net::GameHints::handlers[net::GameHintType::ACTIVITY_START].on(
        Common::app, [&](const auto& hint) { order.push_back(std::to_string(hint.param2)); });
    heard.clear();
    // Hint 8 shows the toast about the full list of applicants; hint 21 must stay silent.
    serverHint(8);
    serverHint(21);
    EXPECT_THAT(hints(), ElementsAre("该队伍申请人数已经达到上限"));
    serverHint(net::GameHintType::ACTIVITY_START, 1300);
    EXPECT_EQ(said(), "small 1016 1300");
    // Both activities reach the handler and raise the state event, but only 1300 sends a request
    // as well.
    serverHint(net::GameHintType::ACTIVITY_START, 1400);
    EXPECT_EQ(said(), "");
    EXPECT_THAT(order, ElementsAre("1300", "1400"));
    EXPECT_THAT(heard, ElementsAre("update_activity_state 1300", "update_activity_state 1400"));
    heard.clear();
    serverHint(net::GameHintType::UNITY_ADD_PERSON_HINT);
    EXPECT_THAT(heard, ElementsAre(UiEvent::MSG_CHAT_APP.name));
}

// ServerMessagesTest lists the codes that are left to the features.
TEST_F(NetActionsTest, EveryAttributeReachesItsPlace) {
    // clang-format off
    const std::pair<uint32_t, const char*> ofTheRecord[] = {
        {101, "coins"}, {103, "ticket"}, {104, "cash"}, {106, "pk"}, {107, "level"}, {108, "exp"}, {112, "hp"},
        {113, "mp"}, {115, "maxHp"}, {116, "maxMp"}, {118, "attackPower"}, {120, "defensePower"},
        {122, "hitPower"}, {123, "dodge"}, {124, "crit"}, {125, "defenseCrit"}, {172, "score"}, {207, "vip"},
        {254, "rebound"}, {280, "curHpBag"}, {281, "curMaxHpBag"}, {282, "curMpBag"}, {283, "curMaxMpBag"},
        {284, "rechargeVip"}, {285, "dayVip"}, {500, "power"}, {600, "weapon"}, {1001, "addAtttackPower"},
        {1002, "addDefensePower"}, {1003, "addSkillPower"}, {1004, "addExpPower"}, {1005, "mountType"},
        {1006, "face"}, {1021, "jewelryScore"}};
    const auto& mentor = CustomPools::mentorPools();
    const auto& guild = CustomPools::unityCustomRoles();
    // Captures the number by reference, so the value is read when the function is called, after
    // the attribute has been sent, and not while the table is being built.
    const auto at = [](const auto& number) { return [&number] { return int64_t(number); }; };
    const std::pair<uint32_t, std::function<int64_t()>> elsewhere[] = {
        {174, at(net::TaskMasks::taskMaskLow)}, {175, at(net::TaskMasks::taskMaskHi)},
        {176, at(net::TaskMasks::dayMaskLow)}, {177, at(net::TaskMasks::dayMaskHi)},
        {402, at(stores::CityWarCustomData::getInstance().cityWarValue)},
        {1011, at(guild.carCurBlood)}, {1012, at(guild.carMaxBlood)},
        {1015, at(mentor.curMentorScore)}, {1016, at(mentor.maxMentorScore)},
        {1017, at(mentor.curBottleExp)}, {1018, at(mentor.maxBottleExp)},
        {1019, at(stores::StoreLimitItems::getInstance().moneyScore)}};
    // clang-format on
    for (const auto& [code, field] : ofTheRecord) {
        // The code itself serves as value, so a number that lands in another field differs from
        // what is expected. Each field is read right after its message because later ones may
        // change it again, as 284 and 285 do with vip.
        attribute(HERO, code, code);
        EXPECT_EQ(record().field(field).integer(), code) << field;
    }
    // These values are kept outside the hero's record, so each entry brings its own way to read
    // them.
    for (const auto& [code, read] : elsewhere) {
        attribute(HERO, code, code);
        EXPECT_EQ(read(), code);
    }
}

TEST_F(NetActionsTest, FirstValuesReachOnlyTheFeaturesThatNeedThem) {
    constexpr uint32_t first = 1;
    std::vector<uint32_t> told;
    // Of these codes, 101, 1008 and 1009 stay silent on their first value, while the others are
    // told. The handler is registered before its message, or nothing could be recorded.
    for (const uint32_t code : {101, 177, 236, 402, 1008, 1009, 1015, 1017, 1018, 1019}) {
        net::Attributes::handlers[int32_t(code)].on(
            Common::app, [&](const net::UserAttVo& change) { told.push_back(change.attType); });
        attribute(HERO, code, 5, first);
    }
    EXPECT_THAT(told,
                ElementsAre(177, 236, 402, 1015, 1017, 1018, 1019)); // gifts of the VIP level, and balances
    // A first value is stored like any other; being silent concerns the telling and not the state.
    EXPECT_EQ(CustomPools::mentorPools().curBottleExp, 5);
}

TEST_F(NetActionsTest, EveryNoticeShowsOneToastOrRaisesItsEvent) {
    for (const int32_t code :
         {3, 4, 5, 6, 7, 8, 9, 11, 12, 14, 16, 17, 27, 34, 35, 50, 56, 150, 690, 691, 4000, 4004}) {
        serverHint(code);
        // Reading the toasts empties them, so each code is counted on its own.
        EXPECT_EQ(hints().size(), 1u) << "hint " << code;
    }
    for (const int32_t action : {10, 11, 12, 15, 21, 22, 23, 26, 1014, 1021}) {
        answer(action, 1);
        EXPECT_EQ(hints().size(), 1u) << "small action " << action;
    }
    for (const int32_t script : {660010, 1024, 1008, 1013, 1009, 1010, 1012, 1017, 1018, 1032}) {
        // Some scripts announce success and others failure. Both results are sent and must give
        // one toast between them.
        answer(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, 0, {script});
        answer(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, 1, {script});
        EXPECT_EQ(hints().size(), 1u) << "script " << script;
    }

    // The functions capture nothing, so they convert to plain function pointers; they can still
    // call the fixture's static helpers.
    const std::pair<std::string_view, void (*)()> events[] = {
        {"lua_notice_command", [] { serverHint(1998); }},
        {"challenge_rodeo_arrack_result", [] { serverHint(4002); }},
        {"enter_map_info",
         [] {
             answer(1, 0, {HERO, 5, 5, 2, 1001, 1001});
         }},
        {"msg_script_start", [] { answer(8, 0, {12301}); }},
        {"challenge_story_sweep_close_step", [] { answer(9, 1, {1009}); }},
        {"msg_script_DISTORY", [] { answer(34, 0); }},
        {"drug_single_update",
         [] {
             answer(42, 0, {10, 20});
         }},
        {"social_update_team_info",
         [] {
             answer(71, 0, {HERO, 1, 1001});
         }},
        {"relife_event_strong", [] { answer(1005, 0); }},
        {"relife_event_close", [] { answer(3000, 0); }},
    };
    // The counting function below is passed as a plain function pointer and cannot capture, so the
    // counter has to be static. It is set back to 0 for each event.
    static int raised;
    for (const auto& [event, send] : events) {
        raised = 0;
        // Takes away the command registered so far, so that only the counter runs and the real one
        // causes no side effects.
        Common::app->removeCommand(event);
        Common::app->addCommand(
            event, +[] { ++raised; });
        send();
        EXPECT_EQ(raised, 1) << event;
    }
}

TEST_F(NetActionsTest, TheClockRunsFromHeartbeatToHeartbeat) {
    const auto beat = [] {
        const auto vo = make<net::HeartBeatReceiveVo>();
        // The number exceeds the largest int32_t, 2'147'483'647, and arrives negative. It has to
        // be read as unsigned again to give the right date.
        vo->second = int32_t(3'000'000'000u); // after 2038
        raise(LoginEvent::MSG_HEARTBEAT, vo);
    };
    // Moves the clock one second at a time and runs the timers after each step, so a timer due
    // every second fires once per step instead of once for the whole span.
    const auto seconds = [](int count) {
        while (count--) {
            platform::clock().advance(1000);
            platform::clock().runTimers();
        }
    };
    int minutes = 0;
    // The first heartbeat already counts as a minute, before any time has passed.
    net::HeartBeat::everyMinute.on(Common::app, [&] { ++minutes; });
    beat();
    EXPECT_EQ(minutes, 1);
    said();
    heard.clear();
    auto& siege = stores::CityWarCustomData::getInstance();
    // While the war is on, each second adds 1000 to endTime, so 59 seconds make 59'000. The state
    // is changed back afterwards so that the later seconds do not add to it.
    siege.warState = siege.CITY_IN_WAR;
    seconds(59);
    siege.warState = siege.CITY_WAR_END;
    EXPECT_EQ(siege.endTime, 59'000);
    EXPECT_EQ(CommonData::systemDate, 3'000'000'059'000);
    EXPECT_EQ(heard.size(), 59u);
    seconds(1); // asks instead
    EXPECT_EQ(heard.size(), 59u);
    EXPECT_EQ(said(), "login 4");
    // During a reconnection neither events nor requests go out, but the date runs on: 60 + 120
    // seconds give 180'000 ms.
    net::CommonNet::isReconnection = true;
    seconds(120);
    EXPECT_EQ(heard.size(), 59u);
    EXPECT_EQ(said(), "");
    EXPECT_EQ(CommonData::systemDate, 3'000'000'180'000);
    // Cleared before the hero leaves, so that the silence afterwards comes from his absence and
    // not from the reconnection.
    net::CommonNet::isReconnection = false;
    leave();
    seconds(3);
    EXPECT_EQ(heard.size(), 59u);
}

TEST_F(NetActionsTest, LoggingOutLeavesNothingBehind) {
    // Gives the shop score a value other than 0, so that the "0积分" below proves it was reset.
    attribute(HERO, 1019, 5);
    net::UnityLists::unityInfo = make<net::GetUnityInfoReceiveVo>();
    heard.clear();
    // The first round removes the hero, so the second has to get through the same steps without
    // one and end in the same state.
    for (int round = 0; round < 2; ++round) { // also without a hero
        logout::LoginOutManager::getInstance().loginOut();
        EXPECT_TRUE(CommonData::isLoginOut);
        EXPECT_FALSE(net::CommonNet::GAME_SOCKET);
        EXPECT_FALSE(scene::SceneController::currentHero());
        EXPECT_FALSE(CustomPools::customRoles().hero());
        EXPECT_EQ(stores::ItemUtil::getNumByType(8), "0积分");
        EXPECT_FALSE(CustomPools::unityCustomRoles().unityInfo);
        EXPECT_EQ(heard.back(), LoginEvent::LOGOUT.name);
    }
    // The flag is static and would still report a logout to whatever runs next.
    CommonData::isLoginOut = false;
}

} // namespace modules::game
