// The rules in the stores of what the hero owns and does: items, mounts, cards and tasks.
#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "net/messages/ChatMessages.h"
#include "stores/BagCustomItems.h"
#include "stores/Connect.h"
#include "stores/MountCustomRoles.h"
#include "stores/PetCardRoles.h"
#include "stores/PokerDreamRoles.h"
#include "stores/StoreFixture.h"
#include "stores/TaskCommonData.h"

namespace stores {
namespace {

// Holds references to the pooled stores, so what a test adds here is also seen by code that
// fetches the stores through CustomPools.
struct BagTest : StoreFixture {
    BagCustomItems& bag = CustomPools::bagCustomItems();
    RoleCustomItems& worn = CustomPools::roleCustomsItmes();

    static Ref<ItemVo> item(int32_t id, int32_t type, int32_t amount = 1) {
        return record<ItemVo>([&](ItemVo& vo) { vo.id = id, vo.type = type, vo.amount = amount; });
    }
};

TEST_F(BagTest, TheCapacityFollowsTheVipLevelAndMayShrinkBelowTheCount) {
    // The amounts are 4, 5 and 6, so type 20 adds up to 5 + 6 = 11, and the first record of that
    // type has id 2.
    for (const int32_t id : {1, 2, 3}) bag.addItem(item(id, id == 1 ? 10 : 20, id + 3));
    EXPECT_EQ(bag.getNumByType(20), 11);
    EXPECT_EQ(bag.getIdByType(20), 2);
    EXPECT_FALSE(bag.isFull()) << "without the table the server decides";
    // Level 0 needs 0 experience and gives 2 places; level 1 needs 100 and gives 4.
    for (const int32_t level : {0, 1})
        data.vipConfig.set(level, record<config::VipStaticVo>([&](auto& row) {
                               row.level = level, row.maxexp = level * 100,
                               row.packageamounts = 2 + level * 2;
                           }));
    // The hero's vip is compared with maxexp, so it is experience and not a level: 100 just
    // reaches level 1, and three items fit into 4 places.
    hero()->vip = 100;
    EXPECT_EQ(bag.getMaxItemCount(), 4);
    EXPECT_FALSE(bag.isFull());
    // One point less falls back to level 0 with 2 places. Three items are held by then, so the
    // test for a full bag must also hold when the count is above the capacity.
    hero()->vip = 99;
    EXPECT_TRUE(bag.isFull());
}

TEST_F(BagTest, TheDetailMarkGoesWithItsRecord) {
    const auto sword = item(7, 140'001), axe = item(8, 140'002);
    bag.addItem(sword);
    bag.addDetailsItemVo(7, sword);
    // A detail record for an id that the bag lacks must not bring the item in with it.
    bag.addDetailsItemVo(8, axe); // not held
    EXPECT_TRUE(bag.isHasItemDetailData(7));
    EXPECT_FALSE(bag.hasInBag(8));

    // Both weapons claim the same position, so the axe pushes the sword out further down.
    sword->position = axe->position = RoleEquipType::WEAPON_POS;
    // The sword is worn before it leaves the bag, so getAllItemVoById can still find it afterwards
    // although its mark in the bag is gone.
    worn.addItem(sword);
    bag.removeItem(*sword);
    EXPECT_FALSE(bag.isHasItemDetailData(7));
    EXPECT_EQ(bag.getAllItemVoById(7), sword);
    // Worn items are marked by position, while the bag marks by item id. Without clearing the mark
    // on a change, the axe would inherit the sword's details, since both use the same key.
    worn.addDetailsItemVo(RoleEquipType::WEAPON_POS, sword);
    EXPECT_TRUE(worn.isHasItemDetailData(RoleEquipType::WEAPON_POS));
    worn.addItem(axe);
    EXPECT_FALSE(worn.isHasItemDetailData(RoleEquipType::WEAPON_POS));
    EXPECT_FALSE(worn.isEquipInRole(7));
}

using MountTest = StoreFixture;

TEST_F(MountTest, MountsAndAppearancesAreFoundByType) {
    auto& mounts = CustomPools::mountCustomRols();
    // The order 3, 7, 5 tells the last arrival apart from the lowest and the highest: curMount
    // ends at 5. The matches below keep this order too, so atLeast gives 7 before 5.
    for (const int32_t type : {3, 7, 5})
        mounts.add(record<PetVo>([&](PetVo& vo) { vo.id = vo.type = type; }));
    EXPECT_EQ(mounts.curMount->id, 5);
    using Match = MountCustomRoles::Match;
    EXPECT_THAT(mounts.getMountByType(5), ElementsAre(mounts.get(5)));
    EXPECT_THAT(mounts.getMountByType(5, Match::atMost), ElementsAre(mounts.get(3), mounts.get(5)));
    EXPECT_THAT(mounts.getMountByType(5, Match::atLeast), ElementsAre(mounts.get(7), mounts.get(5)));

    // The clock runs in milliseconds and endTime in seconds. 1000'999 counts as second 1000, so
    // the card ending at 999 has expired and the one ending at 1000 is still valid; comparing in
    // milliseconds would drop it.
    config::CommonData::systemDate = 1000'999;
    for (const auto& card : {std::pair(661'001u, 999u), {661'499u, 1000u}, {661'500u, 1001u}})
        mounts.addMriage(record<net::MriageVo>([&](auto& vo) { std::tie(vo.type, vo.endTime) = card; }));
    // Without arguments the expired card is listed as well. Type 661'499 is still a common card
    // and 661'500 is already a special one.
    EXPECT_THAT(mounts.getMriageIds(), ElementsAre(661'001, 661'499));
    EXPECT_THAT(mounts.getMriageIds(MountCustomRoles::COMMON, true), ElementsAre(661'499));
    EXPECT_THAT(mounts.getMriageIds(MountCustomRoles::SPECIAL), ElementsAre(661'500));
}

struct CardTest : StoreFixture {
    PetCardRoles& cards = CustomPools::petCardsPools();

    CardTest() {
        // Type, camp, stars, not yet open.
        const std::array<int32_t, 4> types[] = {{101, 1, 3, 0}, {102, 1, 5, 0},  {103, 1, 5, 0},
                                                {104, 1, 4, 1}, {201, 11, 2, 0}, {202, 12, 2, 0}};
        for (const auto& t : types)
            data.pokerTypeCfg.set(t[0], record<config::PokerTypeCfgVo>([&](auto& row) {
                                      row.camp = t[1], row.star_init = t[2], row.unOpen = t[3];
                                  }));
        // The lists of types are built from the table, so the rows must be in place before this
        // call.
        cards.create();
    }
    // The team index outlives the reset at logout, so a test that changes it must put it back for
    // the next one.
    ~CardTest() override { PetCardRoles::currentTeamIndex = 0; }

    void add(int32_t id, int32_t type, int32_t position) {
        cards.addCard(
            record<PetCardVo>([&](auto& vo) { vo.cardId = id, vo.cardType = type, vo.position = position; }));
        // The lineup keeps its own map from position to card id, and the test fills it by hand for
        // placed cards of the types above 200.
        if (position > 0 && type > 200) cards.workViceCards[position] = id;
    }
};

TEST_F(CardTest, OpenTypesAreListedOnceByStarsThenId) {
    // The constructor has called this once already; a second call must rebuild the lists, not
    // append to them.
    cards.create();
    // 102 and 103 have five stars and go by id, 101 follows with three, and 104 is left out
    // because it is not open.
    EXPECT_THAT(*cards.staticMainIds, ElementsAre(102, 103, 101));
    EXPECT_THAT(*cards.staticGodIds, ElementsAre(201));
}

TEST_F(CardTest, ALineupHoldsItsOwnViceCardsAndTheMainCard) {
    add(1, 101, 0);
    add(2, 103, 1);
    cards.workMainCard = 2;
    add(3, 202, 1);
    add(4, 201, 11);
    add(5, 201, 12);
    add(6, 999, 0);               // a type that the table lacks
    cards.workViceCards[14] = 77; // a card that is not held
    // Index 1 selects the positions from 11 to 18, so card 3 at position 1 belongs to another
    // lineup.
    cards.currentTeamIndex = 1;
    // Cards 4 and 5 share type 201, which is listed once. The main card's type comes first, and
    // the unheld card 77 adds nothing.
    EXPECT_THAT(cards.getWorkTypes(), ElementsAre(103, 201));
    EXPECT_EQ(cards.getNullPosition(), 13);
    // Placed cards come before resting ones, whichever lineup they are in.
    EXPECT_THAT(cards.getAllCards(), ElementsAre(2, 3, 4, 5, 1, 6));
    // These are types and not cards: 102 is offered although the hero holds none, and 103 is
    // missing because the main card has it.
    EXPECT_THAT(cards.getRestMainTypes(), ElementsAre(102, 101));
    EXPECT_THAT(cards.getRestViceIds(), ElementsAre(6));
    cards.removeCard(1);
    EXPECT_FALSE(cards.getMainByType(101) || cards.getCardById(1));
    // This fills the rest of the lineup and overwrites the unheld card at 14. With no position
    // left the answer is 0, which is no valid position.
    for (int32_t position = 13; position <= 18; ++position) add(position, 202, position);
    EXPECT_EQ(cards.getNullPosition(), 0);
}

TEST_F(CardTest, TheLookupsSeeAHeldCardWithItsPearls) {
    connectStores();
    add(4, 201, 0);
    cards.getCardById(4)->param2 = 1;
    // The last two digits are split off: 20203 gives type 202 and the number 3.
    cards.getCardById(4)->param3 = 202'03;
    EXPECT_THAT(config::PokerConfig::heldCard(4)->pearls, ElementsAre(std::pair(202u, 3)));
    EXPECT_FALSE(config::PokerConfig::heldCard(5));
}

TEST_F(CardTest, TheHerosBossComesFirstUntilANewBattleEmptiesTheStore) {
    connectStores();
    auto& dream = CustomPools::pokerDreamRoles();
    // Fights are filed under their discoverer, so the hero's second one replaces his first instead
    // of adding a fourth row.
    for (const uint32_t finder : {7, HERO, 9, HERO})
        dream.addDreamFight(record<net::PokerBossVo>([&](auto& boss) { boss.idDiscoverer = finder; }));
    EXPECT_THAT(*dream.fights.ids(), ElementsAre(HERO, 7, 9));

    const auto replay = make<PetCardVo>();
    int cleared = 0;
    dream.cleared.on(replay.get(), [&] { ++cleared; });
    // The call goes to the message layer; connectStores has tied it to the store, which empties
    // itself and tells its listeners once.
    net::clearPokerDream();
    EXPECT_TRUE(dream.fights.empty());
    EXPECT_EQ(cleared, 1);
}

struct TaskTest : StoreFixture {
    using Tasks = TaskCommonData;
    Tasks& tasks = Tasks::getInstance();

    // A task id is its chain times 1000 plus the step, so 32'001 is the first step of chain 32.
    void row(int32_t id, int32_t type, int32_t level) {
        data.taskInfo.set(
            id, record<config::TaskVo>([&](auto& t) { t.id = id, t.taskType = type, t.taskLevel = level; }));
    }
    List offered() const { return *tasks.getAccAllTaskList(); }
};

TEST_F(TaskTest, TheDayMaskHasOneBitForEachOf64Chains) {
    // The low word covers chains 0 to 31 and the high word 32 to 63, so bit 1 of the high word is
    // chain 33.
    Tasks::dayMaskLow = 1u << 5 | 1u << 31;
    Tasks::dayMaskHi = 1u << 1 | 1u << 31;
    List done;
    // The loop goes past both ends, since a shift that wraps would take 69 or -59 for chain 5.
    for (int32_t chain = -70; chain < 200; ++chain)
        if (Tasks::isDayMask(chain)) done.push_back(chain);
    EXPECT_THAT(done, ElementsAre(5, 31, 33, 63));
}

TEST_F(TaskTest, TheFirstStepOfEachIdleChainIsOffered) {
    connectStores();
    hero()->level = 10;
    row(1001, Tasks::TASK_PAGE_MAIN, 1); // its chain is busy
    row(1002, Tasks::TASK_PAGE_MAIN, 2);
    row(2001, Tasks::TASK_PAGE_SEC, 10);
    row(3001, Tasks::TASK_PAGE_SEC, 11);
    row(4002, Tasks::TASK_PAGE_SEC, 1); // no first step
    row(5001, Tasks::TASK_PAGE_TARGET, 1);
    for (const int32_t chain : {56, 59, 60, 63}) row(chain * 1000 + 1, Tasks::TASK_PAGE_OTHER, 1);
    int32_t chain = 30;
    // Chains 30 to 35 get these levels in turn. At level 10 chain 35 is out of reach, and of the
    // other five the four highest remain, sorted by level: 5, 8, 9, 10.
    for (const int32_t level : {10, 1, 5, 8, 9, 12}) row(chain++ * 1000 + 1, Tasks::TASK_PAGE_DAY, level);
    EXPECT_THAT(tasks.getCurFourDayTask(), ElementsAre(32'001, 33'001, 34'001, 30'001));

    // Holding 1002 makes chain 1 busy, so its first step 1001 is not offered again.
    tasks.addTaskId(1002);
    Tasks::dayMaskHi = 1u << 1;                                     // chain 33
    config::TaskVo& again = *config::TaskConfig::getTaskVo(32'001); // yesterday he was half through
    again.taskStatus = config::TaskVo::PROCESS_STATUS, again.taskProcess = "狼$3$5$只";
    // The finished list puts tasks that the hero no longer holds back to their start: the count
    // goes from 3 to 0 and the goal of 5 stays.
    net::taskListComplete();
    EXPECT_EQ(again.taskStatus, config::TaskVo::INIT_STATUS);
    EXPECT_EQ(again.taskProcess, "狼$0$5$只");
    // Chain 33 is done for today and 31'001 does not move up into its place. This list goes by id,
    // the day page below by level.
    EXPECT_THAT(offered(), ElementsAre(2001, 30'001, 32'001, 34'001));
    EXPECT_THAT(tasks.getAllTaskList(Tasks::TASK_PAGE_DAY), ElementsAre(32'001, 34'001, 30'001));

    // Bit 30 takes 30'001 away, while bit 2 leaves 2001 alone because that is no day task.
    Tasks::dayMaskLow = 1u << 30 | 1u << 2; // only day tasks heed the mask
    tasks.refreshDayMask();
    EXPECT_EQ(badge(MsgInfoItems::INFO_TASK), 4) << "the task list has not arrived";
    config::CommonData::isTaskComplete = true;
    tasks.refreshDayMask();
    EXPECT_THAT(offered(), ElementsAre(2001, 32'001, 34'001));
    EXPECT_EQ(badge(MsgInfoItems::INFO_TASK), 3);
}

TEST_F(TaskTest, AFinishedEscortDoesNotPassToTheNextRole) {
    row(60'002, Tasks::TASK_PAGE_OTHER, 1);
    tasks.addTaskId(60'002);
    EXPECT_TRUE(tasks.isHasTheTask(Tasks::TASK_UNITY_CAR));
    EXPECT_FALSE(tasks.isCarTaskFinish());
    // The status is written into the shared table row, so without the reset the next role would
    // find the escort finished.
    config::TaskConfig::getTaskVo(60'002)->taskStatus = config::TaskVo::FINISH_STATUS;
    EXPECT_TRUE(tasks.isCarTaskFinish());
    CustomPools::clearResetData();
    EXPECT_FALSE(tasks.isHasTheTask(Tasks::TASK_UNITY_CAR));
    EXPECT_EQ(config::TaskConfig::getTaskVo(60'002)->taskStatus, config::TaskVo::INIT_STATUS);
}

} // namespace
} // namespace stores
