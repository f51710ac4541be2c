// The rules in the stores of the market, dungeons, contests, awards, games and rankings.
#include "platform/core/Clock.h"
#include "stores/ConsignItems.h"
#include "stores/EctypeRoles.h"
#include "stores/LoginPrizeData.h"
#include "stores/MultiplayerPools.h"
#include "stores/OnlinePools.h"
#include "stores/PuzzleData.h"
#include "stores/QuizDataPools.h"
#include "stores/RankItems.h"
#include "stores/RechAwardPools.h"
#include "stores/RodeoCustomRoles.h"
#include "stores/StoreFixture.h"
#include "stores/StoryFbRoles.h"
#include "stores/WarRoles.h"

namespace stores {
namespace {

using ActivityTest = StoreFixture;

// A market entry with just the fields these tests need; type is the key of its item's row.
Ref<StallItemVo> listing(int32_t id, int32_t index, int32_t type = 0) {
    return record<StallItemVo>([&](StallItemVo& vo) { vo.id = id, vo.index = index, vo.type = type; });
}

TEST_F(ActivityTest, SearchResultsStandAtTheirIndexAndShrinkWithTheMarket) {
    ConsignItems& market = CustomPools::consignItems();
    // The list is fetched once and looked at after each page, so the store has to change this very
    // list and not put another in its place.
    const Ids shown = market.browseIds(ConsignItems::EQUIP);
    market.addSearchPage(ConsignItems::EQUIP,
                         {listing(1, 0), listing(2, 1), listing(3, 2), listing(4, 4), listing(5, -1)}, 9);
    // Index 4 would leave a gap at 3, and -1 is no place; such entries are dropped and not stored
    // either.
    EXPECT_THAT(*shown, ElementsAre(1, 2, 3));
    EXPECT_FALSE(market.getItem(4));
    // The market now has 2 entries: 2 takes the place of 1, and the third place is cut off. The
    // same id may thus stand twice for a while.
    market.addSearchPage(ConsignItems::EQUIP, {listing(2, 0)}, 2);
    EXPECT_THAT(*shown, ElementsAre(2, 2));
    market.addSearchPage(ConsignItems::EQUIP, {listing(2, 0)}, 0);
    EXPECT_THAT(*shown, ElementsAre(2)) << "never shorter than the page";
    // Goes by id, not by place.
    market.removeItemById(2);
    EXPECT_THAT(*shown, IsEmpty());
}

TEST_F(ActivityTest, OwnListingsAreSortedByTheirItemsClass) {
    ConsignItems& market = CustomPools::consignItems();
    for (const int32_t type : {199, 200, 399, 400, 500})
        data.itemCfg.set(type, record<config::ItemStaticVo>([&](auto& row) { row.classify = type; }));
    // 7 has no row in itemCfg, and 199 comes twice.
    for (const int32_t id : {199, 200, 399, 400, 500, 7, 199})
        market.addItemByType(ConsignItems::SELL, listing(id, 0, id));
    // By kind: 0 has all, 1 has 199, 2 has 200, 3 has 400 and 4 has 399. The class 500 shows under
    // 0 alone, and the second 199 adds nothing.
    const List expected[] = {{199, 200, 399, 400, 500}, {199}, {200}, {400}, {399}, {}};
    for (int32_t kind = 0; kind <= ConsignItems::SELL; ++kind)
        EXPECT_EQ(*market.sellIds(kind), expected[kind]);
    // Without an item row it is in no list, but it can still be found by id.
    EXPECT_TRUE(market.getItem(7));
}

TEST_F(ActivityTest, EntriesThatAreLeftShowOnTheBadges) {
    CustomPools::storyFbRoles().setCanTimes(2);
    CustomPools::puzzleData().setLeftTimes(3);
    // Entry 1 has time 0 and entry 2 time 1; the badge counts those at 0, so 1 at first.
    for (const int32_t id : {1, 2})
        CustomPools::simpleFb().add(
            record<config::SimpleFbVo>([&](auto& vo) { vo.id = id, vo.time = id - 1; }));
    EXPECT_EQ(badge(MsgInfoItems::INFO_CHALLENGE_LRM), 2);
    EXPECT_EQ(badge(MsgInfoItems::INFO_CHALLENGE_NTG), 3);
    EXPECT_EQ(badge(MsgInfoItems::INFO_CHALLENGE_XML), 1);
    CustomPools::simpleFb().getVo(1)->time = 1;
    // Changing the field does not reach the badge by itself; adding the entry again does.
    CustomPools::simpleFb().add(CustomPools::simpleFb().getVo(1));
    EXPECT_EQ(badge(MsgInfoItems::INFO_CHALLENGE_XML), 0);
    // 2 added attacks and 1 used leave 16, so 15 are given anyway. 18 used are more than these 17,
    // and the unsigned difference must end at 0 and not wrap round.
    for (const auto& c : {std::pair(1u, 16), {18u, 0}}) {
        CustomPools::rodeoRoles().setUserTempVo(
            record<RodeoTempVo>([&](auto& vo) { vo.addCount = 2, vo.attackCount = c.first; }));
        EXPECT_EQ(badge(MsgInfoItems::INFO_CHALLENGE_TZB), c.second);
    }
}

TEST_F(ActivityTest, SweepsAndTheirAwardsAreFoundByNumber) {
    StoryFbRoles& story = CustomPools::storyFbRoles();
    story.addAccelerate(); // there is no award to mark
    // Has the id of the first sweep, so it takes over that place instead of becoming a third.
    const auto newer = withId<SweepTempVo>(5);
    for (const auto& sweep : {withId<SweepTempVo>(5), withId<SweepTempVo>(7), newer}) story.addSweep(sweep);
    // Sweeps are numbered from 1, so with two of them 0 and 3 find nothing.
    EXPECT_EQ(story.getSweep(1), newer);
    EXPECT_FALSE(story.getSweep(0) || story.getSweep(3));
    story.addSweepAward(make<net::SweepVo>());
    story.addSweepAward(make<net::SweepVo>());
    story.addAccelerate();
    story.addAccelerate();
    // Awards are numbered from 0. The mark goes to the newest, number 1, and a second call does
    // not mark it twice.
    EXPECT_THAT(*story.AccelerateIds, ElementsAre(1));
    EXPECT_FALSE(story.getSweepAwardById(2) || story.getSweepAwardById(-1));
    // Clears the awards along with the sweeps.
    story.removeAllSweep();
    EXPECT_FALSE(story.getSweep(1) || story.getSweepAwardById(0));
}

TEST_F(ActivityTest, ARoomIsReadyWhenEveryOtherPlayerIs) {
    MultiplayerPools& rooms = CustomPools::multiplayerPools();
    // The hero's own state and the place with id 0 do not count, so player 9 alone decides.
    for (const int32_t id : {HERO, 9, 0})
        rooms.roomInfoPlayerData.push_back(withId<net::MultipPlayerRoomInfoVo>(id));
    EXPECT_FALSE(rooms.isAllReady());
    rooms.getRoomInfoItem(9)->isReady = 1;
    EXPECT_TRUE(rooms.isAllReady());
}

TEST_F(ActivityTest, TheFirstPageOfAnotherDungeonEmptiesTheRoomList) {
    MultiplayerPools& pools = CustomPools::multiplayerPools();
    const auto receive = [&](uint32_t dungeon, uint32_t page, std::vector<uint32_t> rooms) {
        net::MultipPlayerRoomListReceiveVo reply;
        // Two rooms to a page and four in all, so both pages of dungeon 1 fill the list before the
        // other dungeon comes.
        reply.mapType = dungeon, reply.currentPage = page, reply.pageNum = 2, reply.totlePage = 4;
        for (const uint32_t id : rooms)
            reply.list.push_back(
                record<net::MultipPlayerRoomListInfoVo>([&](auto& room) { room.roomId = id; }));
        pools.setRoomPage(reply);
    };
    receive(1, 1, {1, 2});
    receive(1, 2, {3, 4});
    receive(2, 1, {5, 6});
    // Rooms 3 and 4 have to go as well, though the new page covers only the first two places.
    EXPECT_THAT(*pools.rooms.ids(), ElementsAre(5, 6));
}

TEST_F(ActivityTest, TwoPlayersShareTheirPairingsPosition) {
    WarfarePools& warfare = CustomPools::warfarePools();
    const auto add = [&](int64_t position, int32_t warId, int32_t userId) {
        warfare.addGroup(
            position, record<net::WarfarePlayerVo>([&](auto& vo) { vo.warId = warId, vo.userId = userId; }));
    };
    // The third call repeats player 1, who must neither be entered again nor push out player 2.
    for (const int32_t userId : {1, 2, 1}) add(0, 40, userId);
    add(2, 40, 3); // beyond the end
    EXPECT_EQ(warfare.groups.get(40)->player1->userId, 1);
    EXPECT_EQ(warfare.groups.get(40)->player2->userId, 2);
    // Another pairing at position 0 replaces 40. Position 2 was past the end and has left no
    // trace.
    add(0, 41, 4);
    EXPECT_THAT(*warfare.groups.ids(), ElementsAre(41));
}

TEST_F(ActivityTest, ATopUpReplyFillsTheListOfItsRequest) {
    using Reply = net::RechAwardReceiveVo;
    RechAwardPools& awards = CustomPools::rechAwardPools();
    awards.rowCount = 5;
    // Each reply is an action and the id of the award it carries. Award 2 comes in two of them,
    // and the last is the answer to a claim, not a list.
    const std::pair<int32_t, int32_t> replies[] = {{Reply::FIRST_RECH_GUIDE_RECE, 1},
                                                   {Reply::TIME_RECH_RECE, 2},
                                                   {Reply::DAY_RECH_RECE, 2},
                                                   {Reply::GETAWARD_RESULT, 3}};
    for (const auto& c : replies)
        awards.addPageData(*record<Reply>([&](Reply& reply) {
            // The total is set to the action's own number, so a list's total later tells which
            // reply filled it.
            reply.action = c.first, reply.page = 1, reply.totalNum = c.first;
            reply.activityArr = {withId<net::RechAwardVo>(c.second)};
        }));
    // Award 2 is told as type 3, though list 7 holds it too. Award 3 came with the result of a
    // claim and belongs to no list, hence 0.
    EXPECT_EQ((List{awards.getTypeById(1), awards.getTypeById(2), awards.getTypeById(3)}), (List{1, 3, 0}));
    EXPECT_THAT(*awards.getPageIds(1, 7), ElementsAre(2));
    EXPECT_EQ(awards.totalCount(7), Reply::TIME_RECH_RECE);
}

TEST_F(ActivityTest, TheWeeksOnlineValuesNeedAllTheirParameters) {
    OnlinePools& online = CustomPools::onlinePools();
    // 16 values, one short of what is needed. The eleventh is a time in seconds, which the store
    // keeps in milliseconds.
    List params = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 1'700'000'000, 0, 12, 13, 179, 15};
    EXPECT_FALSE(online.setWeekInfo(params));
    params.push_back(16);
    EXPECT_TRUE(online.setWeekInfo(params));
    EXPECT_THAT(online.moneyVec, ElementsAre(6, 7, 8, 9, 10));
    EXPECT_EQ(online.openDate, 1'700'000'000'000);
    EXPECT_THAT((std::vector<uint32_t>{online.ifWeekAward, online.preWeekMoney, online.leftMinutes,
                                       online.weekMinutes, online.curWeekMoney, online.dayMinutes}),
                ElementsAre(1, 12, 13, 2, 15, 16));
}

TEST_F(ActivityTest, ABegunDayCountsWhole) {
    const auto at = [](int day, int hour, int second) {
        return platform::epochOf({2024, 0, day, 0, hour, 0, second, 0});
    };
    // Set while the creation date is still missing, which has to give 0 and not a huge number of
    // days.
    config::CommonData::systemDate = at(10, 9, 0);
    EXPECT_EQ(LoginPrizeData::getCreateRoleDay(), 0u) << "the date is unknown";
    config::CommonData::createRoleDate = at(10, 23, 0);
    // Created on the 10th at 23:00, one second later is day 1. Midnight itself still belongs to
    // day 1, and a second after it day 2 begins, although barely an hour has passed. With no
    // present time the answer is 0 again.
    for (const auto& [now, day] :
         {std::pair(at(10, 23, 1), 1u), {at(11, 0, 0), 1u}, {at(11, 0, 1), 2u}, {0, 0u}}) {
        config::CommonData::systemDate = now;
        EXPECT_EQ(LoginPrizeData::getCreateRoleDay(), day);
    }
}

TEST_F(ActivityTest, TheLoginDrawShowsNinePrizesOfItsDay) {
    // One prize of type 500, three pieces; the draw has to fill all nine places from it.
    data.loginPrizeCfg.set(1, record<config::LoginPrizeVo>([](auto& row) { row.prizes = "500*3#"; }));
    const auto items = LoginPrizeData::getRandomItems(1);
    EXPECT_EQ(items.size(), 9u);
    for (const auto& item : items) EXPECT_EQ(std::pair(item->type, item->amount), std::pair(500, 3));
    // There is no row for day 2.
    EXPECT_THAT(LoginPrizeData::getRandomItems(2), IsEmpty());
}

TEST_F(ActivityTest, AnAnswerIsGivenByItsKey) {
    QuizDataPools& quiz = CustomPools::quizPools();
    const auto question = make<net::QuizQuestionReceVo>();
    // The keys are mixed on purpose, so an answer taken by its place would come out wrong: 11 is
    // key3 and gives c, 12 gives b, 13 gives d and 14 gives a.
    std::tie(question->key1, question->key2, question->key3, question->key4) = std::tuple(14, 12, 11, 13);
    std::tie(question->answer1, question->answer2, question->answer3, question->answer4) =
        std::tuple("a", "b", "c", "d");
    quiz.setCurrentQuestion(question);
    std::string answers;
    for (const int32_t key : {11, 12, 13, 14}) answers += quiz.getAnswerStr(key).value();
    // value() throws for a key without an answer, so each of the four has to be found.
    EXPECT_EQ(answers, "cbda");
}

TEST_F(ActivityTest, TheBoardsLogHasTheNewestFirst) {
    PuzzleData& puzzle = CustomPools::puzzleData();
    for (const uint32_t time : {10, 30, 20})
        puzzle.addLog(record<config::PuzzleLogVo>([&](auto& entry) { entry.time = time; }));
    // Ids are given by arrival from 0, so the times 30, 20 and 10 are entries 1, 2 and 0.
    EXPECT_THAT(keysOf(puzzle.logVec(), &config::PuzzleLogVo::id), ElementsAre(1, 2, 0));
}

TEST_F(ActivityTest, RanksCountInOrderOfArrivalAndOddKindsAreIgnored) {
    // A single instance shared by the whole program.
    RankItems& ranks = RankItems::getInstance();
    for (const int32_t kind : {-2, 2, 8}) {
        ranks.addItems(kind, {withId<RankVo>(5), withId<RankVo>(6), withId<RankVo>(7)});
        // Rank 0 does not exist. Removing 2 leaves two entries, so 3 is then past the end and
        // removes nothing.
        for (const int32_t rank : {0, 2, 3}) ranks.remove(kind, rank);
        ranks.setMyRank(kind, 0);
        EXPECT_EQ(ranks.getNumToType(kind), kind == RankItems::PET ? 2 : 0);
        // One's own rank comes in counted from 0 and is shown from 1. For the odd kinds nothing is
        // kept, so the text says that one is not ranked.
        EXPECT_EQ(ranks.getMyRank(kind), kind == RankItems::PET ? "1" : "未上榜");
    }
    // Looked up by place, while the entry keeps the rank it got on arrival: the third has moved up
    // to place 2.
    EXPECT_EQ(ranks.getDataByRank(RankItems::PET, 2)->rank, 3);
    // Too far down counts as not ranked.
    ranks.setMyRank(RankItems::PET, 9999);
    EXPECT_EQ(ranks.getMyRank(RankItems::PET), "未上榜");
}

} // namespace
} // namespace stores
