/*
 * Checks the guild's rules on jobs, rights, buildings, prices and activities, mostly at the values
 * where an answer flips. The rules take no guild as an argument in most cases: they read the
 * shared store, the static job table and the hero, so a test sets those first and then asks. A
 * refusal shows up twice, as a false result or an unsent request and as a hint. Collected hints
 * and requests are emptied on reading, which lets the tables run through many cases in one test.
 */
#include "config/StaticRecords.h"
#include "modules/FeatureTest.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityMathLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "stores/ActivityMask.h"
#include "stores/UnityCustonRoles.h"

namespace modules::guild {

using ::testing::ElementsAre;

namespace {

struct UnityRulesTest : FeatureTest {
    // The member is initialised before this body runs, so the store and the test hold the same
    // record, and a field changed later is seen by the rules at once.
    UnityRulesTest() { stores::CustomPools::unityCustomRoles().unityInfo = record; }

    const platform::Ref<net::GetUnityInfoReceiveVo> record = platform::make<net::GetUnityInfoReceiveVo>();
};

// The one hint that was shown, or "".
std::string shownHint() {
    // Reading takes the hints away, so a case that fails to read them would spoil the count of the
    // next one.
    const std::vector<std::string> shown = hints();
    EXPECT_LE(shown.size(), 1u);
    return shown.empty() ? "" : shown.front();
}

} // namespace

TEST_F(UnityRulesTest, AJobChangesByOneStepBelowTheHerosOwn) {
    const auto up = UnityNetLogic::jobUpgrade, down = UnityNetLogic::jobDecline;
    // Raising turns 61 into 81, lowering turns 81 into 61, both by action 9, while 90 to 100 goes
    // out as action 10. An 81 can't be raised by a 90, as the next step would equal the hero's own
    // job. Lowering a 50 is refused without a hint.
    const struct {
        void (*change)(int32_t, int32_t);
        int32_t own, job;
        uint32_t action, newJob;
        std::string hint;
    } cases[] = {
        {up, 10, 90, 10, 100, ""}, {up, 100, 100, 0, 0, "不能对帮主提升"},
        {up, 90, 61, 9, 81, ""},   {up, 90, 81, 0, 0, "不能大于自己的职位"},
        {down, 90, 81, 9, 61, ""}, {down, 81, 81, 0, 0, "不能降低此人职位"},
        {down, 100, 50, 0, 0, ""}, {down, 100, 10, 0, 0, "已经是最低职位"},
    };
    for (const auto& c : cases) {
        hero().unityJob = c.own;
        c.change(7, c.job);
        EXPECT_EQ(shownHint(), c.hint);
        // Asserted rather than expected, because the lines below read the last request and need
        // one to be there.
        ASSERT_EQ(sent().size(), c.action ? 1u : 0u) << c.own << " " << c.job;
        if (!c.action) continue;
        const auto& request = lastSent<net::UnitySendVo>();
        EXPECT_EQ(std::tuple(request.action, request.targetId, request.param1),
                  std::tuple(c.action, 7u, c.newJob));
    }
}

TEST_F(UnityRulesTest, EachRightAllowsItsOwnActionOnly) {
    using config::RankPowerVo;
    // Pairs a field of the job record with the question it should answer, so that the loops below
    // can try every right against every question.
    const struct {
        int32_t RankPowerVo::*right;
        bool (*allows)();
    } cases[] = {{&RankPowerVo::user_add, UnityLogic::isCanAdd},
                 {&RankPowerVo::user_del, UnityLogic::isCanRemove},
                 {&RankPowerVo::rank_modfy, UnityLogic::isCanModi},
                 {&RankPowerVo::building_uplev, UnityLogic::isBuildUpgrade},
                 {&RankPowerVo::notice_modify, UnityLogic::isModiPost},
                 {&RankPowerVo::union_power, UnityLogic::isCanAllyRequest},
                 {&RankPowerVo::store_manage, UnityLogic::isCanManageStore}};
    hero().unityJob = 81;
    for (const auto& held : cases) {
        const auto job = platform::make<RankPowerVo>();
        // The hero's job is matched with this field and not with the key 1 under which the record
        // is stored. Reusing the key replaces the previous record, so one right at a time is held.
        job->syn_rank = 81;
        (*job).*held.right = 1;
        stores::CustomPools::staticData().rankPower.set(1, job);
        for (const auto& tried : cases) EXPECT_EQ(tried.allows(), &tried == &held);
    }
}

TEST_F(UnityRulesTest, ABuildingIsRaisedWithinItsLimitsAndTheSupplies) {
    using enum Building;
    // Supplies of 999'999 rule out a shortage, so those rows test the level limits alone. The hall
    // needs 4000 at level 2, and 3999 is refused. The library may not outgrow the guild: 12 at
    // guild level 12 is the end. The storage has no such tie, as level 9 passes at guild level 1.
    const struct {
        Building building;
        uint32_t level, guildLevel, supplies;
        std::string hint;
    } cases[] = {
        {hall, 30, 50, 999'999, "已经到达最高等级"},
        {hall, 2, 1, 3999, "帮派物资不够升级"},
        {hall, 2, 1, 4000, ""},
        {library, 12, 12, 999'999, "藏经阁等级不能超过帮派等级"},
        {store, 1, 5, 20'000, ""},
        {store, 2, 5, 999'999, "帮派等级不够升级商店"},
        {store, 4, 30, 159'999, "帮派物资不足"},
        {storage, 9, 1, 19'999, "帮派物资不足"},
        {storage, 9, 1, 20'000, ""},
    };
    for (const auto& c : cases) {
        // All four buildings get the same level, so a row needs one column whichever building it
        // is about.
        record->buildBaseLevel = record->buildBookstoreLevel = c.level;
        record->buildShopLevel = record->buildStorageLevel = c.level;
        record->unityLevel = c.guildLevel;
        record->unityMoney = c.supplies;
        EXPECT_EQ(UnityLogic::isCanBuildUpLevel(c.building), c.hint.empty());
        EXPECT_EQ(shownHint(), c.hint) << int(c.building) << " at level " << c.level;
    }
}

TEST_F(UnityRulesTest, LimitsAllowWhatJustReachesThem) {
    hero().coins = 500'000;
    // Five Chinese characters are 15 bytes in UTF-8, just at the limit, and the added letter makes
    // 16.
    EXPECT_TRUE(UnityLogic::canFound("一二三四五", std::string(255, 'a')));
    EXPECT_FALSE(UnityLogic::canFound("一二三四五a", "a"));
    EXPECT_EQ(shownHint(), "帮派名字不能超过5个汉字或15个英文字符");

    auto& guilds = stores::CustomPools::unityCustomRoles().unityListReceiveVo;
    guilds = platform::make<net::UnityListReceiveVo>();
    // The question comes before the new entry is added, so the fifth pass sees four pending
    // requests and is allowed, and the sixth sees five and is not.
    for (const bool mayAsk : {true, true, true, true, true, false}) {
        EXPECT_EQ(UnityLogic::isCanAllySendRequest(), mayAsk);
        guilds->list.emplace_back(platform::make<net::UnityListItemVo>())->isRequestAlly = 1;
    }
}

TEST_F(UnityRulesTest, ContributionAndSuppliesPayTogether) {
    record->buildBookstoreLevel = 3;
    record->proffer = 50;
    // The past total would cover a price of 51 while the current 50 does not, so the refusal below
    // proves which of the two pays.
    record->historyProffer = 99;
    record->unityMoney = 400;
    stores::CustomPools::unityCustomRoles().isStoreOpen = true;
    // Having exactly the price is enough, one more is not. A skill of level 3 is refused with a
    // library of level 3, so it must stay below; the store has no such limit.
    const struct {
        uint32_t level, contribution, supplies;
        std::string skillHint, storeHint;
    } cases[] = {
        {2, 50, 400, "", ""},
        {3, 50, 400, "可学技能等级不能超过藏经阁等级", ""},
        {2, 51, 400, "帮贡不足", "帮派贡献不足"},
        {2, 50, 401, "帮派物资不足", "帮派物资不足"},
    };
    for (const auto& c : cases) {
        net::UnityMeritVo skill;
        skill.level = c.level;
        skill.unNeedProff = c.contribution;
        skill.unNeedGood = c.supplies;
        EXPECT_EQ(UnityLogic::isUnityMeritUpLev(&skill), c.skillHint.empty());
        EXPECT_EQ(shownHint(), c.skillHint);
        config::UnityStoreItemVo goods;
        goods.price = int32_t(c.contribution);
        goods.good = int32_t(c.supplies);
        EXPECT_EQ(UnityLogic::canBuy(goods), c.storeHint.empty());
        EXPECT_EQ(shownHint(), c.storeHint);
    }
}

TEST_F(UnityRulesTest, FormulasStayInRange) {
    // Minus one becomes the largest unsigned number in the record, and even that must give a
    // capacity of 0 instead of a huge or negative one.
    for (const auto& [level, capacity] : {std::pair{0, 0}, {1, 10'000}, {20, 500'000}, {-1, 0}}) {
        record->buildStorageLevel = uint32_t(level);
        EXPECT_EQ(UnityMathLogic::getStoreGoodMax(*record), capacity);
    }
    EXPECT_EQ(UnityMathLogic::getPrivateCarMaxBlood(50, 5), 19'200u);
    EXPECT_EQ(UnityMathLogic::getPrivateCarMaxBlood(19, 2), 0u);
    EXPECT_EQ(UnityMathLogic::getPrivateCarMaxBlood(50, 6), 0u);
    // The item moves on by one for every ten levels: 9 gives the first, 10 the second, 37 the
    // fourth. Level 100 would reach an eleventh and is held at the tenth.
    for (const auto& [level, type] : {std::pair{9u, 600001}, {10u, 600002}, {37u, 600004}, {100u, 600010}}) {
        record->unityLevel = level;
        EXPECT_EQ(UnityLogic::getDonateItem(Donation::item)->type, type);
    }
}

TEST_F(UnityRulesTest, NobodyLeavesDuringAGuildActivity) {
    using stores::ActivityMask;
    EXPECT_TRUE(UnityLogic::isCanKillPerson());
    // No activity is ended between the rounds, yet a round gives a single hint, about the activity
    // just begun.
    for (const int32_t type : {1401, 1002, 1300}) {
        ActivityMask::getInstance().update(type, ActivityMask::ACTIVITY_ING);
        EXPECT_FALSE(UnityLogic::isCanKillPerson());
    }
    EXPECT_THAT(hints(), ElementsAre("运镖活动时间不可踢人和退帮", "帮派联赛活动时间不可踢人和退帮",
                                     "帮派领地战活动时间不可踢人和退帮"));
}

} // namespace modules::guild
