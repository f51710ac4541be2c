/*
 * Plays whole scenes between a real client and the local servers over real connections: login,
 * walking, fighting, tasks, items and the forum, and finally damaged data from either side. Most
 * tests name their events with listen(), log in, send requests and read the answers in order with
 * next(), which throws away whatever came before the one it finds. Some also compare the server's
 * own state. The last test leaves the client's login out and writes raw frames to the account
 * server.
 */
#include "Client.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/ATTEventList.h"
#include "config/events/BagEventList.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/GuideEvent.h"
#include "config/events/MriageEventList.h"
#include "config/events/NpcChatEvents.h"
#include "config/events/PetEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/PostBarEventList.h"
#include "config/events/SkillEvent.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "net/Frame.h"
#include "net/Requests.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "support/ExpectedError.h"

#include <set>

namespace world {
namespace {

using config::PlayerActionEvents;
using net::Bytes;
using net::Protocol;

TEST_F(ClientTest, ANewAccountMakesARoleAndFindsItAgain) {
    std::vector<uint32_t> numbers;
    // Both servers write into one list, so the numbers stand there in the order of arrival across
    // the two connections.
    for (Server* server : {static_cast<Server*>(world.account.get()), static_cast<Server*>(world.game.get())})
        server->heard = [&](uint16_t, uint32_t number) { numbers.push_back(number); };
    login("ann", "安");
    ASSERT_TRUE(framesUntil([&] { return hero != nullptr; }));
    EXPECT_EQ(hero->name, "安");
    for (int32_t action = 1; action <= 25; ++action) say(net::MsgLoginActionVo(action));
    // The login itself sends three: to the account server, to the game server and for the new
    // role. With the 25 actions that makes 28.
    ASSERT_TRUE(framesUntil([&] { return numbers.size() >= 28; }));
    // One counter for all connections.
    for (size_t i = 1; i < numbers.size(); ++i) EXPECT_EQ(numbers[i], numbers[0] + i);

    // The line breaks in the middle of a frame; the next login finds the same role.
    listen({std::string(config::UiEvent::RECONECTION)});
    // Kept aside because login() empties hero. The second login offers another name, which would
    // be used only if a new role were made; the same id shows that the old one was found.
    const int32_t id = hero->id;
    world.command("break off");
    next(config::UiEvent::RECONECTION);
    login("ann", "另");
    ASSERT_TRUE(framesUntil([&] { return hero != nullptr; }));
    EXPECT_EQ(hero->id, id);
    // A line that breaks off is no fault of the client's, so none is noted.
    EXPECT_TRUE(world.game->faults().empty());
}

TEST_F(ClientTest, AHerosFirstQuestionsAreAnswered) {
    using Ask = net::MsgLoginActionVo;
    // Each action stands with the event that its answer raises in the client. QUERYSTORYFBINFO
    // stands here twice because two events are expected for it.
    const std::pair<int32_t, std::string_view> questions[] = {
        {Ask::MSG_LOGIN_ACTION_REQUESTMAPINFO, config::LoginEvent::MSG_LOGIN_ACTION},
        {Ask::MSG_LOGIN_ACTION_FEEPOINT, config::LoginEvent::MSG_LOGIN_ACTION},
        {Ask::MSG_LOGIN_ACTION_QUERYITEMLIST, config::LoginEvent::MSG_LOGIN_ACTION},
        {Ask::MSG_LOGIN_ACTION_QUERYEUDEMONLIST, config::PetEventList::MSG_PET_EDU},
        {Ask::MSG_LOGIN_ACTION_QUERYSKILLLIST, config::SkillEvent::MSG_SYNC_SKILLINFO},
        {Ask::MSG_LOGIN_ACTION_QUERYUSERKEYLIST, config::UiEvent::DATA_SAVE},
        {Ask::MSG_LOGIN_ACTION_QUERYMISSIONLIST, config::GuideEvent::UPDATE_GUIDE},
        {Ask::MSG_LOGIN_ACTION_QUERYUSERATTRIBUTE, config::ATTEventList::USER_ATT},
        {Ask::MSG_LOGIN_ACTION_UPDATETEAMINFO, config::TeamEventList::MSG_MEMBERS_INFO},
        {Ask::MSG_LOGIN_ACTION_QUERYMOUNTMIRAGEINFO, config::MriageEventList::MSG_MRIAGE_REFRESH},
        {Ask::MSG_LOGIN_ACTION_QUERYSTORYFBINFO, config::ChallengeEventLists::CHALLENGE_STORY_COMMAND_INFO},
        {Ask::MSG_LOGIN_ACTION_QUERYSTORYFBINFO, config::ChallengeEventLists::CHALLENGE_SWEEP_COMMAND_INFO},
    };
    // Several actions share an event. The set gives listen() every name once, so an answer is not
    // heard twice.
    std::set<std::string> events;
    for (const auto& [action, event] : questions) events.emplace(event);
    listen({events.begin(), events.end()});
    loginAndEnter("ann");
    for (const auto& [action, event] : questions) {
        SCOPED_TRACE(action);
        // The next question is sent only after the answer to this one or a failed wait. The trace
        // adds the action's number to a failure.
        say(Ask(action));
        next(event);
    }
}

TEST_F(ClientTest, PlayersSeeEachOtherWalk) {
    // This role has no client of its own; the test moves him directly on the server.
    const auto other = world.game->addRole("ben", "本");
    world.scene->enter(*other);
    world.scene->add({.id = 101, .type = 101, .place = {1001, 22, 20}, .name = "掌柜"});
    listen({std::string(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND),
            std::string(PlayerActionEvents::PLAYER_WALK)});
    login("ann");
    ASSERT_TRUE(framesUntil([&] { return hero != nullptr; }));
    say(net::MsgLoginActionVo(net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTENTERMAP));
    // The shopkeeper is announced before the other player. Asking the other way round would throw
    // his event away and wait for nothing.
    EXPECT_EQ(next<net::PlayerInfoReceiveVo>(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND)->name, "掌柜");
    EXPECT_EQ(next<net::PlayerInfoReceiveVo>(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND)->name, "本");

    net::PlayerWalk step;
    // Two steps in direction 6 are sent in one message.
    step.tileX = 20, step.tileY = 20, step.dir1 = 6, step.dir2 = 6;
    world.scene->walk(*other, step);
    const auto seen = next<net::PlayerWalkReceiveVo>(PlayerActionEvents::PLAYER_WALK);
    EXPECT_EQ(seen->id, uint32_t(other->role->id));
    // The road that the client works out from the start and the directions has to end where the
    // server has put him.
    EXPECT_EQ(seen->getRoad().back().x, other->role->tileX);
}

TEST_F(ClientTest, AGateLeadsToTheOtherMapAndBack) {
    auto& maps = config::Pools::staticData().mapConfig;
    for (const auto& [id, other] : {std::pair{1001, 1002}, {1002, 1001}}) {
        const auto map = platform::make<config::MapConfigVo>();
        map->id = id;
        // The gate to the other map stands at x = id - 970: at 31, 20 on map 1001 and at 32, 20 on
        // map 1002.
        map->transPointArray[other] = {double(id - 970), 20};
        maps.set(id, map);
    }
    listen({std::string(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION)});
    loginAndEnter("ann");
    const auto step = [](int32_t x, int32_t y, int32_t dir) {
        net::PlayerWalkVo walk;
        walk.tileX = uint32_t(x), walk.tileY = uint32_t(y), walk.dir1 = uint32_t(dir);
        say(std::move(walk));
    };
    // Each step names the tile he leaves. Direction 6 raises x by one, so ten steps lead from 20
    // to 30, right beside the gate at 31.
    for (int32_t x = 20; x < 30; ++x) step(x, 20, 6);
    const auto moved = next<net::PlayerSmallActionReceiveVo>(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION);
    // He arrives at 35, 23, three tiles off the gate at 32, 20, and so is not sent straight back.
    EXPECT_EQ(moved->params, (net::Checked<int32_t>{hero->id, 35, 23, 2, 1002, 1002})); // beside the gate
    // He has to enter the new map before he can walk on it.
    say(net::MsgLoginActionVo(net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTENTERMAP));
    // Direction 4 lowers both x and y by one: 35, 23 to 34, 22 to 33, 21, which is beside the gate
    // back.
    step(35, 23, 4);
    step(34, 22, 4);
    // An EXPECT rather than an ASSERT, so that the test goes on to clear the maps. They are static
    // and would otherwise still be there for the next test.
    EXPECT_TRUE(framesUntil([&] { return world.game->players()[0]->role->mapId == 1001; }));
    maps.clear();
}

TEST_F(ClientTest, AMonsterDiesAndLeavesWhatItHad) {
    world.scene->add({.id = 400'001, .type = 1, .place = {1001, 22, 20}, .strength = 10, .drops = {7, 8}});
    listen({std::string(PlayerActionEvents::PLAYER_ATTACK), std::string(PlayerActionEvents::MAP_ITEM),
            std::string(config::BagEventList::OPRATE_ITEM_ADD)});
    loginAndEnter("ann");
    net::PlayerCombatVo blow;
    blow.action = net::PlayerCombatVo::NONAL_ATTAK;
    blow.beAttackId = 400'001;
    int32_t left = 100, taken = 0;
    // The blow is sent once, as a copy, and the server repeats it until the monster is dead.
    say(net::PlayerCombatVo(blow)); // he goes on by himself
    while (left > 0) {
        // A round reads two events: what the monster has left and, while it lives, what the hero
        // loses. After the deadly blow the second is not asked for, as the wait for it would fail.
        left = next<net::PlayerCombatReceiveVo>(PlayerActionEvents::PLAYER_ATTACK)->targetHp;
        if (left > 0) taken += next<net::PlayerCombatReceiveVo>(PlayerActionEvents::PLAYER_ATTACK)->attackHp;
    }
    EXPECT_EQ(taken, 2); // only the first of two blows is answered
    const auto package = next<net::MapItemReceiveVo>(PlayerActionEvents::MAP_ITEM);
    // Stops here if the size is wrong, since items[1] is used next.
    ASSERT_EQ(package->items.size(), 2u);
    // Each thing on the ground has its own packageID. The second one, of type 8, is asked for
    // twice and must be handed over once.
    for (int i = 0; i < 2; ++i) say(net::MapItemSendVo(package->items[1]->packageID, 1)); // only once
    EXPECT_EQ(next<config::ItemVo>(config::BagEventList::OPRATE_ITEM_ADD)->type, 8);
    // Gives the second request time to do harm before the items are counted.
    frames(3);
    EXPECT_EQ(world.game->players()[0]->items.size(), 1u);
}

TEST_F(ClientTest, AnNpcGivesATaskAndTakesItBack) {
    auto& tasks = config::Pools::staticData().taskInfo;
    // Two tasks in a row with the same NPC for giving and taking back. Each asks for two monsters
    // of type 9001, the last number of the path.
    for (const int32_t id : {1001, 1002}) {
        const auto task = platform::make<config::TaskVo>();
        task->id = id;
        task->taskName = "清除毒虫";
        task->taskNpcId = task->taskCommitNpcId = 202;
        task->taskProcess = "$0$/$2$";
        task->taskProcessPath = "1001*40*40*1*9001";
        tasks.set(id, task);
    }
    // NPC and monsters stand where the hero starts, so he need not walk. With one point of health
    // each monster falls at the first blow.
    world.scene->add({.id = 202, .type = 202, .place = world.game->start});
    world.scene->add({.id = 400'001, .type = 9001, .place = world.game->start, .maxHp = 1});
    world.scene->add({.id = 400'002, .type = 9001, .place = world.game->start, .maxHp = 1});
    listen({std::string(config::UiEvent::MSG_NPC_CHAT), std::string(config::NpcChatEvents::MSG_TASK_PROCESS),
            std::string(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION)});
    loginAndEnter("ann");

    // Clicks the NPC and reads the dialog piece by piece: the greeting, then the links until
    // another kind of piece comes, which has to be the one that shows the dialog. The result joins
    // the number and text of each link, so a second option would show up in the comparison.
    const auto option = [&] {
        say(net::NpcChatSendVo(net::NpcChatSendVo::SELECTED_NPC_ACTION, 202));
        EXPECT_EQ(next<net::NpcChatReceiveVo>(config::UiEvent::MSG_NPC_CHAT)->action,
                  net::NpcChatReceiveVo::MSGDIALOG_TEXT); // his greeting
        std::string label;
        Ref<net::NpcChatReceiveVo> piece;
        while ((piece = next<net::NpcChatReceiveVo>(config::UiEvent::MSG_NPC_CHAT))->action ==
               net::NpcChatReceiveVo::MSGDIALOG_LINK)
            label += std::to_string(piece->param1) + piece->text;
        EXPECT_EQ(piece->action, net::NpcChatReceiveVo::MSGDIALOG_SHOW);
        return label;
    };
    const auto state = [&] {
        const auto task = next<net::TaskInfoReceiveVo>(config::NpcChatEvents::MSG_TASK_PROCESS);
        return std::tuple(task->id, task->status, task->process1);
    };
    // The sign in brackets follows the task: 74 while it is offered, 13 while it is under way, 22
    // when it can be handed in. Task 1002 is not offered yet.
    EXPECT_EQ(option(), "1[74]清除毒虫");
    say(net::NpcChatSendVo(net::NpcChatSendVo::SELECTED_ITEM_NPC_ACTION, 1));
    EXPECT_EQ(next<net::PlayerSmallActionReceiveVo>(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION)->params[0],
              1001);
    // The numbers 1, 2 mean task 1002 and 1, 1 mean 1001. Refused requests must bring no task
    // message: next() takes the earliest one, so a stray answer would turn up in the state() calls
    // below.
    net::smallAction(net::PlayerSmallActionType::MSG_SMALL_ACTION_ACCPET_TASK, {1, 2}); // refused: not next
    net::smallAction(net::PlayerSmallActionType::MSG_SMALL_ACTION_ACCPET_TASK, {1, 1});
    net::smallAction(net::PlayerSmallActionType::MSG_SMALL_ACTION_COMMIT_TASK,
                     {1, 1, 0}); // refused: not done
    EXPECT_EQ(state(), std::tuple(1001, 1, 0));
    EXPECT_EQ(option(), "1[13]清除毒虫");
    for (const int32_t monster : {400'001, 400'002}) {
        net::PlayerCombatVo blow;
        blow.action = net::PlayerCombatVo::NONAL_ATTAK;
        blow.beAttackId = monster;
        say(std::move(blow));
        // The progress rises with each kill: monster 400001 gives 1 and 400002 gives 2.
        EXPECT_EQ(state(), std::tuple(1001, 1, monster - 400'000));
    }
    EXPECT_EQ(option(), "1[22]清除毒虫");
    net::smallAction(net::PlayerSmallActionType::MSG_SMALL_ACTION_COMMIT_TASK, {1, 1, 0});
    // Handing in sends two messages in this order: the old task with status 2, then its successor
    // with status 0.
    EXPECT_EQ(state(), std::tuple(1001, 2, 0));
    EXPECT_EQ(state(), std::tuple(1002, 0, 0)); // the next one of the chain
    // The static table is shared with later tests, so it is emptied.
    tasks.clear();
}

TEST_F(ClientTest, ANewRoleFindsItsThingsAndWearsThem) {
    world.furnish();
    // Set before the login, because the role is made during it. The weapon is put on at once and
    // the other thing stays in the bag.
    world.newcomer([](Player& player) {
        giveItem(player, 120'001);
        equip(player, *giveItem(player, 141'001));
        setAttribute(player, Attribute::HP, 1);
    });
    listen({std::string(config::BagEventList::OPRATE_ITEM_ADD),
            std::string(config::BagEventList::OPRATE_ITEM_EQUIP),
            std::string(config::BagEventList::OPRATE_ITEM_DO),
            std::string(config::LoginEvent::MSG_LOGIN_ACTION)});
    loginAndEnter("ann");
    say(net::MsgLoginActionVo(net::MsgLoginActionVo::MSG_LOGIN_ACTION_QUERYITEMLIST));
    std::vector<Ref<config::ItemVo>> items;
    for (int i = 0; i < 3; ++i) items.push_back(next<config::ItemVo>(config::BagEventList::OPRATE_ITEM_ADD));
    // The last of the three is the weapon that is already worn, in slot 4.
    EXPECT_EQ(items[2]->position, 4);
    // This message ends the list. It is read after the items, since next() would otherwise throw
    // them away.
    EXPECT_EQ(next<net::MsgLoginActionReceiveVo>(config::LoginEvent::MSG_LOGIN_ACTION)->action,
              6); // the list is complete

    // Names the item by its id and the slot it should go to; the slot is 0 for something that is
    // used rather than worn.
    const auto use = [&](const config::ItemVo& item, int32_t slot) {
        net::ItemSendVo wish(net::ItemSendVo::USE);
        wish.param1 = slot;
        wish.itemChildSendVos = {{item.id, 0}};
        say(std::move(wish));
    };
    use(*items[1], 2);
    const auto worn = next<net::OperateItemReceiveVo>(config::BagEventList::OPRATE_ITEM_EQUIP);
    // The answer repeats the item's id and the slot.
    EXPECT_EQ(std::pair(worn->param1, worn->param2), std::pair(items[1]->id, 2));
    use(*items[0], 0);
    EXPECT_EQ(next<net::OperateItemReceiveVo>(config::BagEventList::OPRATE_ITEM_DO)->items[0]->amount, 4);
}

TEST_F(ClientTest, TheForumKeepsWhatIsWritten) {
    using Events = config::PostBarEventList;
    using net::PostBarProtocol;
    listen({std::string(Events::MSG_POSTBAR_KEY), std::string(Events::MSG_POSTBAR_USERINFO),
            std::string(Events::MSG_SECTIONLIST), std::string(Events::MSG_SENDMSGRESULT),
            std::string(Events::MSG_POSTLIST), std::string(Events::MSG_REPLYLIST)});
    loginAndEnter("ann");
    // The game server hands out the key, and the forum, a server of its own, is entered with it.
    // The hero therefore has to be logged in first.
    say(net::PostBarKeySendVo());
    const auto key = next<net::PostBarKeyReceVo>(Events::MSG_POSTBAR_KEY);
    net::PostBarLoginSendVo login;
    login.id = key->id, login.name = key->name, login.key = key->postBarKey;
    const auto socket = platform::make<net::PostBarSocket>(login);
    net::CommonNet::POSTBAR_SOCKET = socket;
    socket->connect("127.0.0.1", world.forum->port());
    // The forum answers the login with this; the requests below are sent only afterwards.
    next(Events::MSG_POSTBAR_USERINFO);

    const auto ask = [](net::SendVo&& request) {
        net::SendActionManager::getInstance().sendPostBarMsgVo(request);
    };
    net::PostbarSendMsgSendVo post(net::PostbarSendMsgSendVo::SENDPOST);
    post.param1 = 2, post.param2 = 5, post.title = "攻略", post.content = "先打毒螯虫";
    ask(std::move(post));
    net::PostbarSendMsgSendVo reply(net::PostbarSendMsgSendVo::SENDREPLY);
    // The result of the first message carries the new post's number, which the reply needs. It has
    // to be read before the reply is sent.
    reply.param1 = next<net::PostbarSendMsgReceVo>(Events::MSG_SENDMSGRESULT)->param1, reply.content = "多谢";
    reply.param2 = 1;
    // Sent as a copy, because reply.param1 is used again below to ask for the floors.
    ask(net::PostbarSendMsgSendVo(reply));
    ask(net::SectionSendVo());
    // The reply is already counted although its own result was not awaited: the requests go over
    // one connection and are handled in turn.
    EXPECT_EQ(next<net::SectionReceVo>(Events::MSG_SECTIONLIST)->sections.at(1)->replyCount, 1);
    ask(net::PostSendVo(net::PostSendVo::MYPOSTLIST));
    EXPECT_EQ(next<net::PostReceVo>(Events::MSG_POSTLIST)->postList.at(0)->postTitle, "攻略");
    net::PostbarReplySendVo floors;
    floors.param1 = reply.param1, floors.page = 1, floors.pageCount = 10;
    ask(std::move(floors));
    std::string text;
    // The list comes in three messages, marked 0, 1 and 2 by dataFlag, and a floor may be in any
    // of them. Joined together, the post itself is floor 1 and the reply floor 2.
    for (int32_t part = 0; part < 3; ++part) {
        const auto list = next<net::PostbarReplyReceVo>(Events::MSG_REPLYLIST);
        EXPECT_EQ(list->dataFlag, part);
        for (const auto& floor : list->replyList) text += std::to_string(floor->floor) + floor->content;
    }
    EXPECT_EQ(text, "1先打毒螯虫2多谢");
    EXPECT_TRUE(world.forum->faults().empty());
}

TEST_F(ClientTest, TheClientSurvivesABadLine) {
    // Both errors are meant to happen. The objects stay in scope until the test ends, so they
    // cover every command below.
    const support::ExpectedError badBody("damaged zlib data"), badLength("frame too short");
    listen({std::string(config::UiEvent::KICK_PLAYER_EVENT), std::string(config::UiEvent::RECONECTION)});
    loginAndEnter("ann");
    world.command("bad body"); // lost, and the next one is heard
    world.command("drip");
    world.command("kick 7");
    EXPECT_EQ(next<net::KickPlayerReceVo>(config::UiEvent::KICK_PLAYER_EVENT)->reason, 7);
    // A damaged body costs that one message; the length of its frame was right, so the client
    // knows where the next begins and keeps the line.
    EXPECT_TRUE(net::CommonNet::GAME_SOCKET->connected());
    // With a wrong length the start of the next frame can no longer be found. The client gives up
    // the line and reports it.
    world.command("bad length");
    next(config::UiEvent::RECONECTION);
    EXPECT_FALSE(net::CommonNet::GAME_SOCKET->connected());
}

TEST(ServerTest, ThrowsOutWhoBreaksTheRules) {
    // The bare content of an account login, without the frame. The cases below wrap or damage it.
    const Bytes login = [] {
        platform::ByteWriter payload;
        net::Wire w(payload);
        net::AccLoginVo().layout(w);
        return payload.take();
    }();
    const auto good = [&](uint32_t number) {
        return net::makeRequest(Protocol::LOGIN_ACCSERVER, login, number);
    };
    // Puts two frames into one write, so the server has to separate them itself.
    const auto both = [](Bytes a, const Bytes& b) {
        a.insert(a.end(), b.begin(), b.end());
        return a;
    };
    // One bit of the last byte is turned, which spoils the check value. The longer content is
    // framed after the extra byte is added, so its check value is right and only its length is
    // wrong.
    Bytes forged = good(5), longer = login;
    forged.back() ^= 1;
    longer.push_back(0);
    // An empty text stands for a case without a fault. Numbers 5 and 6 rise and pass, while 5 and
    // 5 do not. The last case is written by hand, because makeRequest() always adds an id.
    const std::pair<Bytes, std::string> cases[] = {
        {both(good(5), good(6)), ""},
        {both(good(5), good(5)), "message 1051: number does not rise"},
        {forged, "message 1051: wrong check value"},
        {net::makeRequest(Protocol::LOGIN_ACCSERVER, longer, 5), "message 1051: too long"},
        {net::makeRequest(Protocol::LOGIN_ACCSERVER, Bytes(20), 5), "data ends too early"},
        {net::makeRequest(Protocol::MSG_DATASAVA, Bytes(136), 5), "message 1066: before the login"},
        {net::makeRequest(9, {}, 5), "message 9: no such request"},
        {Bytes{2, 0, 0, 0}, "frame too short for an id"},
    };
    for (const auto& [bytes, fault] : cases) {
        SCOPED_TRACE(fault);
        // Every case has its own world, so neither faults nor numbers carry over from the one
        // before.
        World world;
        ASSERT_TRUE(world.listen());
        const auto socket = platform::make<platform::Socket>();
        socket->connect("127.0.0.1", world.account->port());
        ASSERT_TRUE(framesUntil([&] { return socket->connected(); }));
        socket->write(bytes);
        // Either the server hangs up or both answers of the good case have arrived, 336 bytes each
        // and 672 together. Without the second condition the good case would wait in vain.
        ASSERT_TRUE(
            framesUntil([&] { return !socket->connected() || socket->received().size() == 2 * 336; }));
        const auto& faults = world.account->faults();
        // Compares the first fault noted, which is the one that ended the connection.
        EXPECT_EQ(faults.empty() ? "" : faults[0], fault);
    }
}

} // namespace
} // namespace world
