// The patterns that the stores share, and the reset at logout.
#include "config/GameConfig.h"
#include "stores/ActivityData.h"
#include "stores/BagCustomItems.h"
#include "stores/CityWarCustomData.h"
#include "stores/ConsignItems.h"
#include "stores/EctypeRoles.h"
#include "stores/FlyRoles.h"
#include "stores/FriendCustomRoles.h"
#include "stores/LoginPrizeData.h"
#include "stores/MailPools.h"
#include "stores/MentorPools.h"
#include "stores/MountCustomRoles.h"
#include "stores/MultiplayerPools.h"
#include "stores/NpcShopCustomItems.h"
#include "stores/OnlinePools.h"
#include "stores/PetCardRoles.h"
#include "stores/PokerDreamRoles.h"
#include "stores/PuzzleData.h"
#include "stores/QuizDataPools.h"
#include "stores/RankItems.h"
#include "stores/RechAwardPools.h"
#include "stores/RodeoCustomRoles.h"
#include "stores/SkillCustomPools.h"
#include "stores/StoreFixture.h"
#include "stores/StoreLimitItems.h"
#include "stores/StoryFbRoles.h"
#include "stores/TaskCommonData.h"
#include "stores/TeamCustomRoles.h"
#include "stores/UnityCustonRoles.h"
#include "stores/WarRoles.h"

#include <climits>

namespace stores {
namespace {

// Makes a separate record for each id, in the given order; a repeated id gives two records.
std::vector<Ref<RankVo>> rows(const List& ids) {
    std::vector<Ref<RankVo>> made;
    for (const int32_t id : ids) made.push_back(withId<RankVo>(id));
    return made;
}

TEST(RecordListTest, KeepsTheOrderOfArrivalAndReplacesInPlace) {
    RecordList<RankVo> list;
    // The handle is taken while the list is still empty. Later changes must show through it,
    // because a holder does not ask for the ids again.
    const Ids shown = list.ids();
    for (const auto& row : rows({7, 3, 9})) list.add(row);
    const auto newer = withId<RankVo>(7);
    // The new record takes the first place, where the old 7 stood, and does not go to the end.
    list.add(newer);
    list.remove(3);
    // Id 4 was never added, so neither removing nor updating it may change the list or create a
    // row.
    list.remove(4);
    list.update(9, "level", 12);
    list.update(4, "level", 12);
    EXPECT_THAT(*shown, ElementsAre(7, 9));
    EXPECT_EQ(list.get(7), newer);
    EXPECT_EQ(list.get(3), nullptr);
    EXPECT_THAT(list.idsWhere([](const RankVo& row) { return row.level == 12; }), ElementsAre(9));
}

TEST(PagedListTest, APagePatchesItsOwnRowsOnly) {
    // Each case starts from these seven rows. Pages count from 1, so page 2 with 3 rows starts at
    // index 3 and covers ids 4, 5 and 6.
    const List before = {1, 2, 3, 4, 5, 6, 7};
    const struct {
        const char* name;
        // The numbers are 64 bits wide so that the largest unsigned values arrive unchanged. Even
        // so, UINT_MAX pages of UINT_MAX rows overflow a signed 64-bit product, so the start of a
        // page cannot simply be multiplied out.
        int64_t page, rows;
        // A page that starts right at the end appends, and one that starts later is ignored, since
        // it would leave a gap. Page -1 with -3 rows would start at (-1 - 1) * -3 = 6, which looks
        // valid, so the signs must be checked before the product.
        List entries, after;
    } cases[] = {
        {"a full page replaces", 2, 3, {14, 15, 16}, {1, 2, 3, 14, 15, 16, 7}},
        {"the last page grows", 3, 3, {17, 18}, {1, 2, 3, 4, 5, 6, 17, 18}},
        {"the next page appends", 2, 7, {8}, {1, 2, 3, 4, 5, 6, 7, 8}},
        {"a short page drops its stale rows", 2, 3, {14}, {1, 2, 3, 14, 7}},
        {"an empty last page", 3, 3, {}, {1, 2, 3, 4, 5, 6}},
        {"more entries than rows", 1, 1, {11, 12}, {11, 2, 3, 4, 5, 6, 7}},
        {"a huge page size", 1, INT_MAX, {11}, {11}},
        {"beyond the end", 4, 3, {20}, before},
        {"far beyond the end", INT_MAX, INT_MAX, {20}, before},
        {"the largest unsigned numbers", UINT_MAX, UINT_MAX, {20}, before},
        {"page 0", 0, 1, {20, 21}, before},
        {"both negative", -1, -3, {20}, before},
    };
    for (const auto& c : cases) {
        PagedList<RankVo> list;
        const Ids shown = list.ids();
        list.setPage(1, 7, rows(before));
        list.setPage(c.page, c.rows, rows(c.entries));
        EXPECT_EQ(*shown, c.after) << c.name;
        // 21 is the highest id in the cases. A record must exist exactly when its id is listed:
        // replaced rows leave nothing behind, and surplus entries such as 12 are not stored.
        for (int32_t id = 1; id <= 21; ++id) EXPECT_EQ(bool(list.get(id)), contains(shown, id)) << c.name;
    }
}

TEST(PagedListTest, ARecordStaysWhileItsIdIsListed) {
    PagedList<RankVo> list;
    // Id 5 is listed twice on purpose, so one removal must not take away the record that the other
    // place still needs.
    list.setPage(1, 4, rows({5, 6, 5, 7}));
    // Valid indexes are 0 to 3, so 4 is the first one past the end.
    for (const int64_t outside : {-1, 4, INT_MAX}) list.removeAt(outside);
    list.remove(99);
    // This removes the first 5 and keeps the second one.
    list.remove(5);
    EXPECT_THAT(*list.ids(), ElementsAre(6, 5, 7));
    EXPECT_TRUE(list.get(5));
    // Keeps the first row and drops the rest. The last mention of 5 goes, and now its record goes
    // too.
    list.cut(1);
    EXPECT_THAT(*list.ids(), ElementsAre(6));
    EXPECT_FALSE(list.lastSeen(5));
}

TEST(IdListsTest, APageIsASliceOfTheList) {
    const Ids ids = {1, 2, 3, 4, 5};
    // Page 2 of size 3 starts at index 3 and has two ids left. Page 0 and sizes below 1 give an
    // empty page, and INT_MAX twice must not overflow while the start is worked out.
    const std::tuple<int32_t, int32_t, List> cases[] = {
        {1, 3, {1, 2, 3}}, {2, 3, {4, 5}},        {3, 3, {}}, {0, 3, {}}, {1, 0, {}},
        {1, -3, {}},       {INT_MAX, INT_MAX, {}}};
    for (const auto& [page, size, expected] : cases) EXPECT_EQ(*pageOf(ids, page, size), expected) << page;
    // Page -1 means no paging: the whole list comes back, unlike page 0, which is empty.
    EXPECT_TRUE(pageOf(ids, -1, 3) == ids);
}

// Puts one number into a store, and reads it back.
struct Probe {
    // Printed when a check fails; the macros below take it from the text of the expression.
    const char* name;
    // Probes of lists may ignore the number and add one record, which then counts as 1.
    std::function<void(int32_t)> write;
    std::function<int64_t()> read;
    int64_t afterLogout = 0;
};
// The expression is evaluated anew inside each function, so a read after the reset sees the store
// as it is then. The further argument is the value expected after logout.
#define FIELD(field, ...)                                                                                    \
    Probe {                                                                                                  \
#field, [](int32_t n) { field = n; }, [] { return int64_t(field); }, __VA_ARGS__                     \
    }
// Adds one default record and counts the ids. The expected value is left at its default of 0.
#define RECORDS(list, Record)                                                                                \
    Probe {                                                                                                  \
#list, [](int32_t) { list.add(make<Record>()); }, [] { return int64_t(list.getIds().size()); }       \
    }

using LogoutTest = StoreFixture;

TEST_F(LogoutTest, EmptiesEveryStoreButForWhatIsKeptOnPurpose) {
    using Pools = CustomPools;
    // It must be 1, so that a number written, a count of one added record and a found record all
    // read back the same. As a constant it can be used in the functions without a capture.
    constexpr int32_t written = 1;
    // The second argument of FIELD tells the rule: 0 for what is cleared, START_POS for a field
    // whose start is not 0, and written for what survives. A new store needs a row here to be
    // covered by the test.
    const Probe probes[] = {
        RECORDS(Pools::bagCustomItems(), ItemVo),
        RECORDS(Pools::roleCustomsItmes(), ItemVo),
        FIELD(Pools::npcShopCustomItems().npcId, 0),
        FIELD(Pools::consignItems().totals[ConsignItems::EQUIP], 0),
        FIELD(Pools::petCustomRoles().horoScopeScore, 0),
        {"skills", [](int32_t) { Pools::skills().slots[1007]; }, [] { return Pools::skills().slots.size(); }},
        FIELD(Pools::mountCustomRols().curMriage, 0),
        FIELD(Pools::petCardsPools().workMainCard, 0),
        FIELD(Pools::pokerDreamRoles().step, 0),
        {"flyRoles", [](int32_t) { Pools::flyRoles().add(make<net::FlyRoleVo>()); },
         [] { return Pools::flyRoles().size(); }},
        {"kaplaCustomPools",
         [](int32_t) { Pools::kaplaCustomPools().friends.add(make<net::PokerInviteVo>()); },
         [] { return Pools::kaplaCustomPools().friends.size(); }},
        FIELD(Pools::friendCustomRoles().selectedID, 0),
        FIELD(Pools::teamCustomRoles().teamId, 0),
        {"TeamData", [](int32_t id) { TeamLogic::addTeam(id, "Ann"); },
         [] { return TeamData::getInstance().requestList.size(); }},
        FIELD(Pools::mentorPools().teachers.total, 0),
        FIELD(Pools::unityCustomRoles().depot.depotMemberRow, 0),
        FIELD(Pools::unityCustomRoles().carCurBlood, 0),
        FIELD(Pools::warRoles().redLen, 0),
        FIELD(Pools::warfarePools().ranks.total, 0),
        FIELD(Pools::storyFbRoles().sweepTotal, 0),
        {"ectypeRoles", [](int32_t) { Pools::ectypeRoles().add(make<net::PlayerSmallActionReceiveVo>()); },
         [] { return Pools::ectypeRoles().size(); }},
        {"simpleFb", [](int32_t id) { Pools::simpleFb().add(withId<config::SimpleFbVo>(id)); },
         [] { return Pools::simpleFb().getVo(written) != nullptr; }},
        {"rodeoRoles", [](int32_t id) { Pools::rodeoRoles().add(withId<net::RodeoVo>(id)); },
         [] { return Pools::rodeoRoles().size(); }},
        FIELD(Pools::puzzleData().curPos, PuzzleData::START_POS),
        FIELD(Pools::quizPools().curAnswerKey, 0),
        FIELD(Pools::worldBossData().curBossId, 0),
        FIELD(Pools::onlinePools().awardLen, 0),
        FIELD(Pools::rechAwardPools().rowCount, 0),
        FIELD(Pools::loginPrizeData().loginContinueDays, 0),
        FIELD(ActivityData::getInstance().isShowExpand, 0),
        FIELD(CityWarCustomData::getInstance().taskFlag[3], 0),
        FIELD(MailPools::getInstance().vipNum, 0),
        FIELD(RankItems::getInstance().dreamScore, 0),
        FIELD(StoreLimitItems::getInstance().moneyScore, 0),
        // Messages write these without going through their stores.
        FIELD(net::TaskMasks::dayMask2Hi, 0),
        FIELD(net::UnityLists::idGetUnityInfoed, 0),
        FIELD(net::MultiplayerRoom::roomInfoId, 0),
        // Kept.
        FIELD(Pools::petCardsPools().currentTeamIndex, written),
        FIELD(Pools::quizPools().kingId, written),
        FIELD(Pools::warfarePools().myRank, written),
        FIELD(RankActivityData::getInstance().curTipType, written),
    };
    // Everything is written before the single reset, so the test also notices when clearing one
    // store fills another again.
    for (const Probe& probe : probes) {
        probe.write(written);
        // Stops the test if a store did not take the value, because finding 0 after the reset
        // would then prove nothing.
        ASSERT_EQ(probe.read(), written) << probe.name;
    }
    CustomPools::clearResetData();
    for (const Probe& probe : probes) {
        EXPECT_EQ(probe.read(), probe.afterLogout) << probe.name;
        // What survives a logout would survive this test as well, so it is put back by hand.
        if (probe.afterLogout == written) probe.write(0);
    }
}

TEST_F(LogoutTest, WhatTheHeroHasIsForgottenBeforeItIsToldAgain) {
    using Pools = CustomPools;
    auto& friends = Pools::friendCustomRoles();
    auto& tasks = TaskCommonData::getInstance();
    // Asks all nine stores anew on each call. The answers come as an array, so a failure shows by
    // its index which store is wrong.
    const auto empty = [&] {
        return std::array{Pools::bagCustomItems().items().empty(),
                          Pools::roleCustomsItmes().items().empty(),
                          Pools::petCardsPools().getAllCards().empty(),
                          Pools::petCustomRoles().empty(),
                          Pools::mountCustomRols().empty(),
                          !Pools::skills().getSkill(1007),
                          tasks.getCurAllTaskList()->empty(),
                          friends.allList(FriendTypes::FRIEND)->empty(),
                          friends.allList(FriendTypes::ENEMY)->empty()};
    };
    // Every store asked above gets one entry. The first check then expects nine times false, so
    // that the second one cannot pass on stores that were empty from the start.
    Pools::bagCustomItems().add(withId<ItemVo>(1));
    Pools::roleCustomsItmes().add(withId<ItemVo>(2));
    Pools::petCardsPools().addCard(make<PetCardVo>());
    Pools::petCustomRoles().add(withId<PetVo>(3));
    Pools::mountCustomRols().add(withId<PetVo>(4));
    Pools::skills().setSkill(withId<SkillVo>(1007));
    tasks.addTaskId(1001);
    // The group number doubles as the id, which keeps the friend and the enemy two different
    // people.
    for (const int32_t group : {FriendTypes::FRIEND, FriendTypes::ENEMY})
        friends.addRole(record<FriendVo>([&](FriendVo& vo) { vo.id = vo.groupID = group; }));
    EXPECT_THAT(empty(), testing::Each(false));
    // This is the narrower reset, for the things that the server is about to send afresh, and not
    // the one for logout.
    CustomPools::clearBelongings();
    EXPECT_THAT(empty(), testing::Each(true));
}

TEST_F(LogoutTest, TheTopUpIconsStayHiddenWhereTopUpsAreForbidden) {
    const auto shown = [](ActivityData::Icon icon) { return ActivityData::getInstance().isShown(icon); };
    config::GameConfig::isUnlimitedIp = false;
    // An icon switched on by hand shows regardless of the flag, but the reset switches it off
    // again.
    ActivityData::getInstance().setShown(ActivityData::ACTIVITY_LOGIN_PRIZE, true);
    EXPECT_TRUE(shown(ActivityData::ACTIVITY_LOGIN_PRIZE));
    CustomPools::clearResetData();
    EXPECT_FALSE(shown(ActivityData::ACTIVITY_LOGIN_PRIZE));
    EXPECT_FALSE(shown(ActivityData::ACTIVITY_VIPICON_INDEX));
    // No icon is set and nothing is reset after this change, yet the answer differs: the flag is
    // read when the icon is asked for, not stored at the reset.
    config::GameConfig::isUnlimitedIp = true;
    EXPECT_TRUE(shown(ActivityData::ACTIVITY_VIPICON_INDEX));
}

} // namespace
} // namespace stores
