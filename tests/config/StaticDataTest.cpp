/*
 * Tests how static tables are filled and then queried. Some tests feed them through table files,
 * AMF3 objects or raw source rows; others put rows straight into the shared StaticData with add()
 * and ask the lookup classes, which read the same object. The fixture registers the class names
 * before a test and empties the tables after it. Switches outside the tables, such as
 * GameConfig::isUnlimited or PokerConfig::heldCard, are beyond its reach and are set back by the
 * tests that use them.
 */
#include "config/CommonData.h"
#include "config/ConfigVoAssets.h"
#include "config/FeatureLookups.h"
#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/StaticLookups.h"
#include "config/TableFile.h"
#include "platform/core/Log.h"
#include "platform/data/Amf3.h"

#include <gmock/gmock.h>

using namespace config;
using platform::ByteWriter;
using platform::make;
using platform::Record;
using platform::Value;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct StaticDataTest : testing::Test {
    StaticData& data = Pools::staticData();
    StaticDataTest() { ConfigVoAssets::registerAliases(); }
    // Copies the fields of a fresh object because data refers to the one shared instance, which
    // stays in place. This also runs after a failed ASSERT.
    ~StaticDataTest() override { data.copyFieldsFrom(*make<StaticData>()); }

    // Adds a row with fields given as text, "id=3 name=剑".
    template <class Row, class Key>
    static Ref<Row> add(Table<Row, Key>& table, std::type_identity_t<Key> key, std::string_view fields) {
        auto row = make<Row>();
        while (!fields.empty()) {
            const std::string_view field = fields.substr(0, fields.find(' '));
            row->update(field.substr(0, field.find('=')), field.substr(field.find('=') + 1));
            // The last field has no space after it: for "id=3" a step of 5 would pass the end, so
            // 4 is taken.
            fields.remove_prefix(std::min(field.size() + 1, fields.size()));
        }
        table.set(key, row);
        return row;
    }
};

Ref<Record> record(std::vector<std::pair<std::string, Value>> members) {
    auto row = make<Record>();
    row->members = std::move(members);
    return row;
}

TEST_F(StaticDataTest, FilesReplaceWholeTables) {
    const auto goods = [](int32_t id, int32_t price) {
        auto row = make<ShopVo>();
        row->id = id, row->price = price;
        return row;
    };
    // The second goods table throws out row 1 of the first, and its row 4 is dropped because a
    // plain record is no ShopVo. Keys are written as text, yet 3 is walked before 20, so they are
    // ordered as numbers. An unknown table is passed over and those after it still load.
    ByteWriter file;
    writeTable(file, "goods", record({{"1", goods(1, 10)}}));
    writeTable(file, "noSuchTable", record({{"1", goods(1, 10)}}));
    writeTable(file, "goods", record({{"20", goods(20, 5)}, {"3", goods(3, 6)}, {"4", record({{"id", 4}})}}));
    writeTable(file, "plotCfg", record({{"7", record({{"any", "thing"}})}}));
    writeTable(file, "textConfig", record({{"3_kt", make<TextCfgVo>()}}));
    writeTable(file, "vipDesConfig", record({{"b", make<VipDesVo>()}, {"a", make<VipDesVo>()}}));
    auto bytes = file.take();
    // These three bytes do not make up a table; what was read before them must stay.
    bytes.resize(bytes.size() + 3); // a torn last table

    const auto sink = platform::setLogSink([](auto...) {});
    loadStaticData(bytes);
    platform::setLogSink(sink);

    std::vector<int32_t> walked;
    for (const auto& [id, row] : data.goods) walked.push_back(id * 100 + row->price);
    EXPECT_THAT(walked, ElementsAre(306, 2005));
    EXPECT_EQ((*data.plotCfg.find(7))["any"].text(), "thing");
    EXPECT_TRUE(data.textConfig.find("3_kt"));
    EXPECT_EQ(data.vipDesConfig.size(), 2u);
}

TEST_F(StaticDataTest, BothNamesOfARowClassGiveTheSameClass) {
    for (const char* name : {"goods", "goodsLimit"}) {
        // An object with the class name and one member, as the format writes it.
        ByteWriter out(std::endian::big);
        const std::string_view alias = name;
        // 0x0a marks an object, and 0x13 says that its class follows inline with one fixed member.
        // AMF3 writes a text length as twice the count plus one, so goods gets 11 and goodsLimit
        // 21; one byte serves up to 63 characters.
        out.u8(0x0a), out.u8(0x13), out.u8(uint8_t(alias.size() * 2 + 1)), out.text(alias);
        out.u8(5), out.text("id"), out.u8(4), out.u8(9);
        const auto row = platform::decodeAmf3(out.data()).object<ShopVo>();
        ASSERT_TRUE(row) << name;
        EXPECT_EQ(row->id, 9);
    }
}

TEST_F(StaticDataTest, SourceRowsFillDerivedFields) {
    const auto from = [](std::string_view table, std::vector<std::pair<std::string, Value>> row) {
        return ConfigVoAssets::getVo(table, *record(std::move(row)));
    };
    // Quotes around the name go, npc is split at colons, and connects pairs with transPoints by
    // position, so the second map, 1003, gets 6,7.
    auto vo = from("mapConfig", {{"id", "1001"},
                                 {"name", "\"五指山\""},
                                 {"connects", "1002&1003"},
                                 {"transPoints", "4,5&6,7"},
                                 {"npc", "1:2"},
                                 {"monster", ""},
                                 {"tile", "1"}});
    const auto& map = dynamic_cast<MapConfigVo&>(*vo);
    EXPECT_EQ(map.name, "五指山");
    EXPECT_EQ(map.transPointArray.at(1003), (platform::Point{6, 7}));
    EXPECT_THAT(map.npcs, ElementsAre("1", "2"));
    EXPECT_THAT(map.monsters, IsEmpty());
    EXPECT_TRUE(map.useTile);

    // An empty connects yields a single 0, unlike the empty monster list above. vo takes another
    // record here, so map must not be used any more.
    vo = from("mapConfig", {{"connects", ""}, {"transPoints", ""}});
    EXPECT_THAT(dynamic_cast<MapConfigVo&>(*vo).connectsArray, ElementsAre(0));
    // Link ids other than zero are counted, be they numbers or text: 5 and "7" make 2.
    vo = from("pullzeCfg", {{"link_id1", 5}, {"link_id2", 0}, {"link_id3", "7"}, {"other", 1}});
    EXPECT_EQ(dynamic_cast<PullzeVo&>(*vo).linkNum, 2);
    vo = from("signInCfg", {{"id", "3"}, {"item1", "101*2"}, {"item2", ""}});
    EXPECT_THAT(dynamic_cast<SignInVo&>(*vo).itemsArr, ElementsAre(ElementsAre("101", "2")));
    EXPECT_THROW(from("plotCfg", {}), std::invalid_argument);

    auto bad = make<ScriptVo>();
    EXPECT_THROW(bad->decode(*record({{"step", 4}, {"appear", "5"}, {"target", "null"}})),
                 std::invalid_argument);
    bad->decode(*record({{"appear", "5,6"}, {"target", "null"}}));
    EXPECT_EQ(bad->appearPoint, (platform::Point{5, 6}));
    EXPECT_FALSE(bad->targetPoint);
}

TEST_F(StaticDataTest, SkillBooksTellWhatTheNextLevelAdds) {
    const auto book = make<CheatsCfgVo>();
    book->des = "攻击@2@，冷却@1@";
    // The first mark takes baseProp1 and grows, the second takes baseProp2 and falls, but not
    // below zero. At level 3 that is 10 + 2 * 2.5 = 15 and 3 - 2 * 2 = -1, shown as 0; the next
    // level would show 0 as well, hence +0. Level 0 shows the base values, and beyond maxLevel no
    // gain is named.
    book->baseProp1 = 10, book->addValue1 = 2.5, book->baseProp2 = 3, book->addValue2 = 2, book->maxLevel = 3;
    const auto green = [](const char* text) {
        return "<font color=\"#00ff00\">" + std::string(text) + "</font>";
    };
    EXPECT_EQ(book->getDes(0), "攻击" + green("10") + "，冷却" + green("3"));
    EXPECT_EQ(book->getDes(3),
              "攻击" + green("15") + "(" + green("+2.5") + ")，冷却" + green("0") + "(" + green("+0") + ")");
    EXPECT_EQ(book->getDes(4), "攻击" + green("17.5") + "，冷却" + green("0"));
}

TEST_F(StaticDataTest, RowsSplitTheirLists) {
    const auto order = make<FlyOrderCfgVo>();
    // Level 1 reads the first piece. Level 3 meets the empty piece after the last underscore, and
    // 0 and 4 lie outside; these give 0.
    order->levels = "4_5_";
    for (const auto& [level, position] : {std::pair{0, 0}, {1, 4}, {2, 5}, {3, 0}, {4, 0}})
        EXPECT_EQ(order->getPosByLev(level), uint32_t(position)) << level;

    const auto card = make<PokerTypeCfgVo>();
    card->id = 12;
    EXPECT_THAT(card->getPressIds(), IsEmpty());
    EXPECT_EQ(card->getPressById(0), "0*0");
    card->press = "1*2_3*4";
    EXPECT_THAT(card->getPressIds(), ElementsAre(12000, 12001));
    EXPECT_EQ(card->getPressById(1), "3*4");
    card->activeDesc = "无";
    EXPECT_EQ(card->getActiveDesc(), "");

    const auto jewelry = make<JewelryCfgVo>();
    jewelry->strongLev10 = "a_b";
    // The level selects a field. That of 9 is empty, and splitting it leaves one empty string; 11
    // has no field and gives no strings.
    EXPECT_THAT(jewelry->getItemArr(10), ElementsAre("a", "b"));
    EXPECT_THAT(jewelry->getItemArr(9), ElementsAre(""));
    EXPECT_THAT(jewelry->getItemArr(11), IsEmpty());
}

TEST_F(StaticDataTest, VipLevelFollowsFromExperience) {
    for (int level = 0; level <= 10; ++level) {
        // Level n starts at n * n * 100, so 399 is still level 1 because level 2 needs 400.
        // Negative experience counts as level 0.
        const std::string row =
            "level=" + std::to_string(level) + " maxexp=" + std::to_string(level * level * 100);
        add(data.vipConfig, level, row + (level >= 4 ? " wash_pet_times=2" : ""));
    }
    const std::pair<int, int> cases[] = {{-5, 0},  {0, 0},       {99, 0},     {100, 1},
                                         {399, 1}, {10'000, 10}, {99'999, 10}};
    for (const auto& [exp, level] : cases) EXPECT_EQ(VipConfig::getVipLevel(exp), level) << exp;
    EXPECT_EQ(VipConfig::getVipStaticVo(14)->level, 10);
    EXPECT_FALSE(VipConfig::getVipStaticVo(-1));
    EXPECT_EQ(VipConfig::getNoneCdVipLevel(VipConfig::TYPE_PETWASHTIMES), 4);
    EXPECT_EQ(VipConfig::getDCVipLevelOpen(), 0);
}

TEST_F(StaticDataTest, LookupsPickAndOrder) {
    // Mount levels share this table at 1000 + level, while role levels use the bare number; a
    // missing row gives 0.
    add(data.levexp, 1150, "exp=7");
    EXPECT_EQ(LevelExpConfig::getMountMaxLevel(), 150);
    EXPECT_EQ(LevelExpConfig::getMountLevelExp(150), 7);
    EXPECT_EQ(LevelExpConfig::getRoleUpLevelExp(500), 0);

    add(data.textConfig, "3", "text=common");
    add(data.textConfig, "3_kt", "text=own");
    CommonData::channel = "kt";
    EXPECT_EQ(TextConfig::getTextById(3), "own");
    CommonData::channel = "none";
    EXPECT_EQ(TextConfig::getTextById(3), "common");
    EXPECT_EQ(TextConfig::getTextById(4), "");

    add(data.goods, 1, "id=1 pageIndex=2 position=10");
    add(data.goods, 2, "id=2 pageIndex=2 position=9");
    add(data.goodsLimit, 5, "id=5 pageIndex=2");
    // Unless isUnlimited is set, the page is read from goodsLimit. Positions are compared as
    // numbers, 9 before 10, so id 2 leads.
    EXPECT_THAT(GoodsConfig::getGoodsByPageIndex(2), ElementsAre(5));
    GameConfig::isUnlimited = true;
    EXPECT_THAT(GoodsConfig::getGoodsByPageIndex(2), ElementsAre(2, 1));
    GameConfig::isUnlimited = false;

    // A limited shop takes its prices from the table that it lists.
    add(data.goods, 6, "id=6 itemtype=77 price=10");
    add(data.goodsLimit, 6, "id=6 itemtype=77 price=25");
    // With isUnlimited off, the mask 128 moves price lookups to goodsLimit. exchange() hands back
    // the former mask, which must be restored before the price of 10 is expected again.
    const uint32_t mask = std::exchange(GameConfig::CHANNELMASK, 128);
    EXPECT_EQ(GoodsConfig::getShopVo(6)->price, 25);
    EXPECT_EQ(GoodsConfig::getShopVoByType(77)->price, 25);
    GameConfig::CHANNELMASK = mask;
    EXPECT_EQ(GoodsConfig::getShopVo(6)->price, 10);
    add(data.goods, 7, "itemtype=78 shoptype=2 price=10");
    add(data.goods, 8, "itemtype=78 shoptype=1 price=25");
    EXPECT_EQ(GoodsConfig::getShopVoById(78)->price, 25) << "the mall's own price";
    add(data.goods, 9, "itemtype=78 paytype=8 price=300");
    EXPECT_EQ(GoodsConfig::getScoreShopVoByType(78)->price, 300) << "in points";

    EXPECT_NE(HintTipConfig::getRandomTip().find("客服"), std::string::npos);
    add(data.hintTip, 1, "desTip=tip");
    EXPECT_EQ(HintTipConfig::getRandomTip(), "tip");

    // The quest's status is kept in a copy.
    add(data.taskInfo, 1001, "id=1001");
    // A second call must return the same copy, or the status set here would be lost.
    TaskConfig::getTaskVo(1001)->taskStatus = TaskVo::FINISH_STATUS;
    EXPECT_EQ(TaskConfig::getTaskVo(1001)->taskStatus, TaskVo::FINISH_STATUS);
    EXPECT_EQ(data.taskInfo.find(1001)->taskStatus, TaskVo::INIT_STATUS);
}

TEST_F(StaticDataTest, CardTextsNameThePartners) {
    // combo1=500 leads to combo row 5, and 1000250 is shown as an attack of 250. Card 1 is left
    // out of its own list of partners; of the others, held ones are green and missing ones grey.
    // An unset combo gives a single space, not an empty text.
    add(data.pokerTypeCfg, 1,
        "name=甲 combo1=500 ladder_poker_type=2 ladder_effect_value=1000250 ladderDes=与@1@：@2@");
    add(data.pokerTypeCfg, 2, "name=乙");
    add(data.pokerTypeCfg, 3, "name=丙");
    add(data.pokerComboCfg, 5, "name=合击 desr=和@1@同行 cardIds=1_2_3");
    const std::string second = "<font color='#00ff00'>乙</font>", third = "<font color='#666666'>丙</font>";
    EXPECT_EQ(PokerConfig::getComboDesr(1, 1, {2}), "合击：和" + second + "、" + third + "同行");
    EXPECT_EQ(PokerConfig::getComboDesr(1, 2, {2}), " ");
    EXPECT_EQ(PokerConfig::getLadderDes(1, {2}), "与" + second + "：攻击250");
    EXPECT_EQ(PokerConfig::getLadderDes(2, {}), "无");
    EXPECT_TRUE(PokerConfig::isComboItem(3, 1));
    EXPECT_FALSE(PokerConfig::isComboItem(4, 1));

    // Without the hook the held card can't be found and a space comes back. With it, partner 2
    // shows its +3.
    EXPECT_EQ(PokerConfig::getComboDesrById(77, 1, {}), " ");
    PokerConfig::heldCard = [](uint32_t) { return PokerConfig::HeldCard{1, 3, {{2, 3}}}; };
    EXPECT_EQ(PokerConfig::getComboDesrById(77, 1, {2}),
              "合击：和<font color='#ff0000'>乙[+3]</font>、" + third + "同行");
    PokerConfig::heldCard = nullptr;
}

TEST_F(StaticDataTest, CardSkillsGrowWithTheStar) {
    const auto skill = make<SkillCfgVo>();
    skill->status_power = 500, skill->cdTime = 8000, skill->cdTimeAdd = 21'500;
    // For code 101 a growth of 10'020 adds 20 for a star after the first, and 20'020 takes 20
    // away: (500 + 2 * 20) / 100 = 5.4 and (500 - 2 * 20) / 100 = 4.6. Star 0 changes nothing. A
    // growth of 35 has no such leading digit and leaves the plain 500, not divided.
    const std::tuple<uint32_t, uint32_t, int32_t, double> cases[] = {
        {100, 7, 0, 7},        {101, 3, 10'020, 5.4}, {101, 3, 20'020, 4.6}, {101, 3, 35, 500},
        {101, 0, 10'020, 5.0}, {103, 4, 0, 7996},     {105, 4, 0, 0}};
    for (const auto& [code, star, growth, value] : cases) {
        skill->status_add = growth;
        EXPECT_DOUBLE_EQ(PokerConfig::getPokerSkillPropByType(code, star, *skill), value)
            << code << " " << growth;
    }
}

TEST_F(StaticDataTest, MountStagesGiveWayToTheirImmortalForms) {
    add(data.mriageCfg, 1001, "id=1001 name=鹿 level=3 immortalId=2001");
    add(data.mriageCfg, 1501, "id=1501 name=鹤 level=0 immortalId=2501");
    add(data.mriageCfg, 1002, "id=1002 name=马 level=5 immortalId=2002");
    // Filed under the mount's id, 1001, while the row itself has the id 2001. It takes over once
    // djinni reaches its level, 3.
    add(data.immortalCfg, 1001, "id=2001 name=仙鹿 level=3");
    auto mount = make<PetVo>();
    mount->djinni = 2;
    EXPECT_EQ(MriageStaticConfig::getNameById(1001, false, mount.get()), "鹿");
    mount->djinni = 3;
    EXPECT_EQ(MriageStaticConfig::getNameById(1001, false, mount.get()), "仙鹿");
    mount->djinni = 5;
    EXPECT_EQ(MriageStaticConfig::getNameById(2001, false, mount.get()), "仙鹿");
    EXPECT_EQ(MriageStaticConfig::getNameById(1002, false, mount.get()), "马"); // has no other form
    EXPECT_EQ(MriageStaticConfig::getNameById(9, false), "");
    EXPECT_THAT(MriageStaticConfig::getAllIds(), ElementsAre(1001, 1002, 1501));
    EXPECT_THAT(MriageStaticConfig::getLowImmortalIds(4), ElementsAre(2001));
    // Level 3 is one above 2, and 1501 with level 0 is listed too; 1002 at level 5 is too far.
    EXPECT_THAT(MriageStaticConfig::getAdvanceUpOneIds(2), ElementsAre(1001, 1501));
}

} // namespace
