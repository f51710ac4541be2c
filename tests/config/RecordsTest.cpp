/*
 * Builds records by hand and checks what their methods derive: the kind behind an id, replaced
 * skins, pet colours, upgrade steps, skill texts. Some methods look up other rows, so a test first
 * registers these in Pools. Pools, GameConfig and CommonData are shared by the whole process; a
 * test that changes them puts them back at its end, which EXPECT, unlike ASSERT, still reaches
 * after a failure.
 */
#include "config/CommonData.h"
#include "config/FeatureRecords.h"
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/RoleTypesConfig.h"
#include "config/SkillRecords.h"
#include "config/StaticRecords.h"

#include <gmock/gmock.h>

using namespace config;
using platform::make;
using testing::ElementsAre;

TEST(RoleTypes, FollowFromTheRangeOfTheId) {
    using T = RoleTypesConfig;
    Roles roles;
    // The pool points at a local store and must be cleared before the test returns.
    Pools::roles = &roles;

    const struct {
        // Wide enough to list 3'000'000'000, which the cast below wraps to -1'294'967'296, a
        // negative id like -5.
        int64_t id;
        int32_t job;
        T::Kind kind;
    } cases[] = {
        {0, -1, T::NULL_},
        {-5, -1, T::NULL_},
        {3'000'000'000, -1, T::NULL_},
        {1, -1, T::NPC},
        {395, -1, T::NPC},
        {396, -1, T::PORTRAIT},
        {399, -1, T::PORTRAIT},
        {400, -1, T::NPC},
        {299'999, -1, T::NPC},
        {300'000, -1, T::PLAYER},
        {400'000, -1, T::PLAYER},
        {400'001, 0, T::MOUNST},
        {400'001, 1, T::COLLECTIONITEM},
        {400'001, 7, T::PLAYER},
        {400'001, -1, T::NULL_},
        {699'999, 0, T::MOUNST},
        {700'000, 0, T::PK_PLAYER_PET},
        {799'999, -1, T::PK_PLAYER_PET},
        {800'000, -1, T::PICKITEM},
        {900'000, -1, T::PICKITEM},
        {900'001, -1, T::PK_PLAYER},
        {989'998, -1, T::PK_PLAYER},
        {989'999, -1, T::PLAYER},
        {1'000'000'000, -1, T::TRANSPORTER},
        {1'099'999'998, -1, T::TRANSPORTER},
        {1'099'999'999, -1, T::PLAYER},
        {1'999'999'999, -1, T::PLAYER},
        {2'000'000'000, -1, T::PET},
        {2'147'483'647, -1, T::PET},
    };
    for (const auto& [id, job, kind] : cases)
        EXPECT_EQ(T::anislsy(static_cast<int32_t>(id), job), kind) << id << " " << job;

    // Without a job the record in the role pool tells.
    auto tower = make<PlayerVo>();
    tower->id = 400'002;
    tower->type = 9119;
    tower->job = 1;
    roles.add(tower);
    EXPECT_EQ(T::anislsy(400'002), T::COLLECTIONITEM);
    EXPECT_TRUE(T::isTower(400'002));
    EXPECT_FALSE(T::isTower(400'001));

    EXPECT_EQ(T::playerSkin(230'000), T::MOUNST);
    EXPECT_EQ(T::playerSkin(230'002), T::PLAYER);
    EXPECT_EQ(T::playerSkin(230'003), T::DRESS);
    EXPECT_EQ(T::playerSkin(239'999), T::MOUNST);
    Pools::roles = nullptr;
}

TEST(PlayerVo, KeepsTheSubstitutesOfALitePackage) {
    auto row = make<InsteadVo>();
    row->instead = 230'001;
    // The key is R and the id of the replaced skin.
    Pools::staticData().insteadConfig.set("R230005", row);

    GameConfig::GAMETYPE = "full";
    auto player = make<PlayerVo>();
    player->setSkin(230'005);
    EXPECT_EQ(player->skin(), 230'005);
    GameConfig::GAMETYPE = "lite";
    player->update("skin", 230'005);
    player->update("mountType", 7);
    EXPECT_EQ(player->skin(), 230'001);
    EXPECT_EQ(player->mountType(), 7);
    GameConfig::GAMETYPE = "full";
    Pools::staticData().insteadConfig.clear();
}

TEST(PetVo, ColourIsThatOfTheLowestAptitude) {
    auto pet = make<PetVo>();
    pet->firstr = 1500, pet->firint = 1300, pet->firsta = 399, pet->firspi = 1250, pet->firagi = 1200;
    // The lowest value decides: 399 lies below the 400 where the steps begin. With 1200 as the
    // lowest the result is 1 + (1200 - 400) / 200 = 5.
    EXPECT_EQ(pet->color(), 0);
    pet->firsta = 1200;
    EXPECT_EQ(pet->color(), 5);
    pet->firstr = 600, pet->firint = 650, pet->firsta = 799, pet->firspi = 700, pet->firagi = 1000;
    EXPECT_EQ(pet->color(), 1 + (600 - 400) / 200);
}

TEST(ItemVo, CopiesAreDeep) {
    auto detail = make<PlayerDetailVo>();
    detail->equips.push_back(make<ItemVo>());
    detail->equips[0]->stones = {610'003, 99'999};
    const auto copy = detail->clone();
    auto* equip = dynamic_cast<PlayerDetailVo&>(*copy).equips.at(0).get();
    // 99'999 stays in the copy but does not count as a stone, so clearing the first place is
    // enough.
    equip->stones[0] = 0;
    EXPECT_TRUE(detail->equips[0]->isHasStone());
    EXPECT_FALSE(equip->isHasStone());
}

TEST(ItemVo, JewelrySteps) {
    auto item = make<ItemVo>();
    // 1003 reads as 10 steps with 3 taken, and 5 is binary 101, one bit a step from the lowest. So
    // steps 1 and 3 give 1, step 2 gives 2, steps 4 to 10 are still 0, and 0 and 11 lie outside.
    item->dwJewelryStrengthCount = 1003;
    item->dwJewelryStrengthInfo = 5;
    const std::pair<int, int> status[] = {{0, -1}, {1, 1}, {2, 2}, {3, 1}, {4, 0}, {10, 0}, {11, -1}};
    for (const auto& [step, expected] : status)
        EXPECT_EQ(item->getJewelryStrengthStatu(step), expected) << step;
    EXPECT_EQ(item->getJewelryStrengthSusLevvel(), 2);
    item->dwJewelryStrengthCount = 4040; // more steps than bits
    EXPECT_EQ(item->getJewelryStrengthStatu(40), 2);
    EXPECT_EQ(item->getJewelryStrengthSusLevvel(), 2);
}

TEST(ItemVo, CurrencyIsAKindOfMoneyOrAnItem) {
    auto gem = make<ItemStaticVo>();
    gem->name = "宝石";
    Pools::staticData().itemCfg.set(610'003, gem);
    auto entry = make<NpcShopItemVo>();
    // 5 has a name of its own, 610'003 gets one from its row in itemCfg, and 6 is found in neither
    // way and stays empty.
    for (const auto& [type, name] : {std::pair{5, "元宝"}, {610'003, " 个 宝石"}, {6, ""}}) {
        entry->moneyType = type;
        EXPECT_EQ(entry->getMoneyTypeString(), name);
    }
    Pools::staticData().itemCfg.clear();
}

static std::string value(const std::string& text) {
    return "<font color=\"#00ff00\">" + text + "</font>";
}

TEST(SkillVo, DescribesItsLevel) {
    auto info = make<SkillCfgVo>();
    Pools::staticData().skillCfg.set(7, info);
    auto skill = make<SkillVo>();
    skill->id = 7;

    // @1@ shows power + (level - 1) * power_add, here 200 + 2 * 25 = 250, and @2@ a hundredth of
    // it. In brackets stands the gain of the next level; at level 0 that is the whole first 200. A
    // lone @ stays, while a pair around an unknown mark disappears.
    const struct {
        int32_t level, power, step;
        const char* text;
        std::string shown;
    } cases[] = {
        {3, 200, 25, "伤害@1@点", "伤害" + value("250") + "(" + value("+25") + ")点"},
        {3, 200, 25, "@2@和@2@",
         value("2.5") + "(" + value("+0.25") + ")和" + value("2.5") + "(" + value("+0.25") + ")"},
        {3, 120, 15, "@2@", value("1.5") + "(" + value("+0.15") + ")"}, // 1.65 - 1.5 is just below 0.15
        {0, 200, 25, "@1@", value("0") + "(" + value("+200") + ")"},
        {1, 200, -25, "@1@", value("200") + "(" + value("-25") + ")"},
        {3, 1, 1, "a@b", "a@b"},
        {3, 1, 1, "a@@b@x@c", "abc"},
    };
    for (const auto& c : cases) {
        skill->level = c.level;
        info->power = c.power, info->power_add = c.step, info->skillEffectDes = c.text;
        EXPECT_EQ(skill->getAllDes(), c.shown);
    }
    // The skill still has level 3 and the text of the last case: 10 + 2 * 2 = 14.
    info->useMp = 10, info->useMpAdd = 2;
    EXPECT_EQ(skill->getAllDes(), "abc    法力消耗:<font color='#00fff0'>14</font>");

    // The clock counts milliseconds, the cooldown seconds: 1001 is 1'001'000 and still ahead,
    // while 1000 has passed and reads as 0.
    CommonData::systemDate = 1'000'500;
    skill->setLevCD(1001);
    EXPECT_EQ(skill->levCD(), 1001);
    skill->setLevCD(1000);
    EXPECT_EQ(skill->levCD(), 0);
    CommonData::dispose();

    // The next level asks for a hero of level 12.
    info->needLevel = 4, info->needLevelAdd = 2;
    // Skill level 4 needs 4 + 4 * 2 = 12. The hero is found through heroid, which must match the
    // id of an added record.
    Roles roles;
    const auto hero = make<RoleVo>();
    hero->id = roles.heroid = 9;
    roles.add(hero);
    Pools::roles = &roles;
    for (const auto& [level, statu] : {std::pair(11, SkillVo::LOCKED), {12, SkillVo::ENABLE}}) {
        hero->level = level;
        EXPECT_EQ(skill->statu(), statu) << level;
    }
    Pools::roles = nullptr;
    Pools::staticData().skillCfg.clear();
}

TEST(TransRoadDataVo, ReadsBackWhatItSends) {
    auto road = make<TransRoadDataVo>();
    road->encode({1, 2, 3, 4, 5, 6, 7, 8});
    EXPECT_THAT(road->decode(), ElementsAre(1, 2, 3, 4, 5, 6, 7, 8));
    EXPECT_EQ(road->isStart, 3);
    // A shorter list sets the rest to 0, so nothing of the former eight numbers remains.
    road->encode({9});
    EXPECT_THAT(road->decode(), ElementsAre(9, 0, 0, 0, 0, 0, 0, 0));
}
