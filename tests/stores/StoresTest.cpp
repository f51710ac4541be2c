/*
 * Puts a few hand-made records into the shared stores and checks what the stores answer: who is
 * found and in what order, what goes when a role leaves, and how buffs, skills, scripts, badges
 * and chat lines are kept. StoresTest holds references to stores of CustomPools and helpers that
 * build records; role() also adds its record to the store, while buff() and skill() leave that to
 * the test. The stores outlive a test, so the destructor takes down the static hooks and clears
 * stores and tables. Badges and chat are reached through getInstance(), and their tests call
 * dispose() themselves.
 */
#include "config/ConfigVoAssets.h"
#include "config/ItemRecords.h"
#include "config/TableFile.h"
#include "platform/core/EventDispatcher.h"
#include "stores/BuffRoles.h"
#include "stores/ChatCommonData.h"
#include "stores/ChatLink.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/MsgInfoItems.h"
#include "stores/Scripts.h"
#include "stores/SkillCustomPools.h"

#include <gmock/gmock.h>

using namespace stores;
using config::RoleTypesConfig;
using platform::make;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct StoresTest : testing::Test {
    CustomRoles& roles = CustomPools::customRoles();
    BuffRoles& buffs = CustomPools::buffRoles();
    SkillCustomPools& skills = CustomPools::skills();
    config::StaticData& data = CustomPools::staticData();

    // The hooks go first: a test's lambdas may capture its locals, which are gone by now, so the
    // clearing must find no hook left to call.
    ~StoresTest() override {
        CustomRoles::fulfils = nullptr;
        CustomRoles::searchOrigin = nullptr;
        BuffRoles::endEffect = BuffRoles::changed = nullptr;
        CustomPools::clearResetData();
        data.copyFieldsFrom(*make<config::StaticData>());
    }

    Ref<PlayerVo> role(int32_t id, int32_t tileX, int32_t tileY, int32_t type = 0) {
        auto vo = make<PlayerVo>();
        vo->id = id, vo->tileX = tileX, vo->tileY = tileY, vo->type = type, vo->hp = 10;
        roles.add(vo);
        return vo;
    }
    static Ref<BuffVo> buff(int32_t role, uint32_t id, uint32_t time = 0) {
        auto vo = make<BuffVo>();
        vo->idUser = role, vo->nId = id, vo->nTime = time;
        return vo;
    }
    static Ref<SkillVo> skill(int32_t id) {
        auto vo = make<SkillVo>();
        vo->id = id;
        return vo;
    }
};

// role() sets no kind, so the stores must tell it from the id: with the same type 77, 400001 is
// found as a monster and 12 as an NPC.
constexpr int32_t hero = 1'000'001, monster = 400'001, cart = 1'000'000'000;

TEST_F(StoresTest, RolesAreFoundNearestFirst) {
    roles.setHero(role(hero, 10, 10));
    // With the hero at (10, 10), the monsters stand 4 tiles away, 2 tiles away and one step off
    // diagonally, so the order of adding is the reverse of the order expected.
    role(monster, 14, 10);
    role(monster + 1, 12, 10)->hp = 0;
    role(monster + 2, 11, 11);
    role(monster + 3, 10, 10)->job = 1; // to be gathered
    const auto monsters = {RoleTypesConfig::MOUNST};
    EXPECT_THAT(roles.search(monsters), ElementsAre(monster + 2, monster + 1, monster));

    SearchCondition alive{.hp = 0};
    EXPECT_THAT(roles.search(monsters, &alive), ElementsAre(monster + 2, monster));
    // The limit is applied before the sorting: the first two added are taken and then put in order
    // of distance, 2 before 4.
    SearchCondition two{.max = 2}; // of the list, though the third is nearer
    EXPECT_THAT(roles.search(monsters, &two), ElementsAre(monster + 1, monster));
    // The hook narrows a search that has a condition. The search without one, below, still finds
    // three monsters while the hook is set.
    CustomRoles::fulfils = [](int32_t id, const SearchCondition&) { return id == monster; };
    EXPECT_THAT(roles.search(monsters, &two), ElementsAre(monster));
    // From (20, 10) the distances are 6, 8 and at least 9, which turns the order round.
    CustomRoles::searchOrigin = [] { return platform::Point{20, 10}; };
    EXPECT_THAT(roles.search(monsters), ElementsAre(monster, monster + 1, monster + 2));

    // Still 4 and not the 6 from the search origin: this distance is measured from the hero.
    EXPECT_EQ(roles.distaneByHero(monster), 4);
    EXPECT_EQ(roles.distaneByHero(5), CustomRoles::farAway);
}

TEST_F(StoresTest, RolesAreFoundByTypeKindAndOwner) {
    role(monster, 0, 0, 77);
    role(12, 0, 0, 77);
    // The default answer is the monster, though role 12 has type 77 as well; its kind must be
    // named to get the other.
    EXPECT_EQ(roles.searchByType(77), monster);
    EXPECT_EQ(roles.searchByType(77, RoleTypesConfig::NPC), 12);
    EXPECT_EQ(roles.searchByType(78), -1);

    auto drop = make<config::PickItemVo>();
    drop->id = 800'001;
    roles.add(drop);
    EXPECT_THAT(roles.searchPicks(), ElementsAre(800'001));

    roles.setHero(role(hero, 0, 0));
    EXPECT_FALSE(roles.myTransportor());
    role(cart, 0, 0)->ownerid = 5;
    role(cart + 1, 0, 0)->ownerid = hero;
    EXPECT_EQ(roles.myTransportor()->id, cart + 1);
}

TEST_F(StoresTest, WhoLeavesTakesBuffsAndSkillsAlong) {
    roles.setHero(role(hero, 0, 0));
    for (const int32_t id : {hero, monster}) {
        // This adds the hero's id a second time, and length() below still counts one role for it.
        role(id, 0, 0);
        buffs.add(buff(id, 1));
        skills.addAnimalSkill(id, skill(5));
    }
    // The argument names the one who stays, together with his buffs and skills.
    roles.removeAll(hero);
    EXPECT_TRUE(roles.hero());
    EXPECT_EQ(roles.length(), 1);
    EXPECT_TRUE(buffs.isHasBuff(hero, 1));
    EXPECT_FALSE(buffs.isHasBuff(monster, 1));
    EXPECT_TRUE(skills.animalSkills(hero));
    EXPECT_FALSE(skills.animalSkills(monster));

    roles.carID = 3;
    CustomPools::clearResetData();
    CustomPools::clearResetData();
    EXPECT_FALSE(roles.hero());
    EXPECT_EQ(roles.carID, 0u);
    EXPECT_FALSE(skills.animalSkills(hero));
}

TEST_F(StoresTest, BuffsKeepTheirPlace) {
    for (const auto& [id, time] : {std::pair{1u, 50u}, {2u, 30u}, {3u, 40u}}) buffs.add(buff(hero, id, time));
    // Adding buff 1 again keeps its place. The ids are listed from the last place to the first, so
    // 1 stays at the end; a new place would give 1, 3, 2.
    buffs.add(buff(hero, 1, 60));
    auto hidden = make<config::BuffConfigVo>();
    // This record makes the default list and the default minimum leave buff 2 out. With false both
    // count it, and its time of 30 is then the smallest.
    hidden->buffTypes = {3, 1};
    data.buffCfg.set(2, hidden);

    EXPECT_THAT(buffs.getBuffIds(hero), ElementsAre(3, 1));
    EXPECT_THAT(buffs.getBuffIds(hero, false), ElementsAre(3, 2, 1));
    EXPECT_EQ(buffs.getMinBuffByTime(hero)->nId, 3u);
    EXPECT_EQ(buffs.getMinBuffByTime(hero, false)->nId, 2u);
    EXPECT_TRUE(buffs.hasBuffEffect(hero, 1));
    EXPECT_FALSE(buffs.hasBuffEffect(hero, 11));

    buffs.add(buff(hero, 4, 20));
    // The record passed in is another object with another time: role and id are enough to find the
    // buff.
    buffs.remove(*buff(hero, 4));
    EXPECT_THAT(buffs.getBuffIds(hero), ElementsAre(3, 1));

    auto more = buff(hero, 1);
    buffs.append(*more);
    EXPECT_TRUE(buffs.getBuff(hero, 1)->isComped);
    // nParam1 is the key and nPower the value kept under it, so getCompValue(2) gives 5.
    more->nPower = 5, more->nParam1 = 2;
    buffs.append(*more);
    EXPECT_EQ(buffs.getBuff(hero, 1)->getCompValue(2), 5u);

    // The end of the hero's buffs: each effect ends, once, and the views hear of it after that.
    roles.setHero(role(hero, 0, 0));
    std::vector<uint32_t> told;
    // This handler takes the buff out of the store while clearSelfBuff is still at work, so that
    // walk must not depend on the stored list staying as it was.
    BuffRoles::endEffect = [&](BuffVo& ended) {
        told.push_back(ended.nId);
        buffs.remove(ended);
    };
    BuffRoles::changed = [&](BuffVo& news) { told.push_back(news.idUser); };
    buffs.clearSelfBuff();
    EXPECT_THAT(told, ElementsAre(1, 2, 3, hero));
    EXPECT_THAT(buffs.getBuffIds(hero, false), IsEmpty());
}

TEST_F(StoresTest, SkillsAndBooksFollowTheSex) {
    // Id 1008 gets no record and must be missing from both lists of skills below. 7001 has one,
    // but is not listed either.
    for (int32_t id = 1001; id <= 1010; ++id)
        if (id != 1008) data.skillCfg.set(id, make<config::SkillCfgVo>());
    data.skillCfg.set(7001, make<config::SkillCfgVo>());
    for (const auto& [id, skillType] : {std::pair{31, 2}, {12, 2}, {5, 4}, {6, 0}, {1001, 2}}) {
        auto book = make<config::CheatsCfgVo>();
        book->skillType = skillType;
        data.skillCheats.set(id, book);
    }
    auto self = role(hero, 0, 0);
    roles.setHero(self);
    skills.create();
    EXPECT_THAT(*skills.skillsID, ElementsAre(1001, 1002, 1003, 1007, 1009, 1010));
    self->sex = RoleTypesConfig::WOMAN;
    // The list follows the sex at the time of the call, so a change needs create() again: 1001 to
    // 1003 give way to 1004 to 1006.
    skills.create();
    EXPECT_THAT(*skills.skillsID, ElementsAre(1004, 1005, 1006, 1007, 1009, 1010));
    // Books of skillType 2 land under 1005, in order of id though 31 was set before 12. Book 1001
    // has the same type and is left out. 1004 gets an empty list, not a missing one.
    EXPECT_THAT(*skills.staticCheats[1005], ElementsAre(12, 31));
    EXPECT_THAT(*skills.staticCheats[1004], IsEmpty());

    EXPECT_EQ(skills.getPetSkill(7001)->id, 7001);
    // Until setPetSkill stores a skill, two calls give two objects made from the table, and a
    // change to one would not show in the other.
    EXPECT_NE(skills.getPetSkill(7001), skills.getPetSkill(7001));
    EXPECT_FALSE(skills.getPetSkill(7002));
    skills.setPetSkill(skill(7001));
    skills.updateSkill(7001, "isCooling", true);
    skills.updateSkill(7002, "isCooling", true);
    EXPECT_TRUE(skills.getPetSkill(7001)->isCooling);

    auto book = make<CheatsInfoVo>();
    book->id = 900, book->type = 12;
    skills.addCheats(book);
    EXPECT_EQ(skills.getCheatsById(900), skills.getCheatsByType(12));
    // The argument is the type, not the id, yet the book is gone from the lookup by id as well.
    skills.removeCheats(12);
    EXPECT_FALSE(skills.getCheatsById(900));
}

TEST_F(StoresTest, ScriptsAreReadOnceAndHandedOutAsCopies) {
    config::ConfigVoAssets::registerAliases();
    const auto action = [](int32_t step) {
        const auto record = make<config::ScriptVo>();
        record->step = step;
        return record;
    };
    // A flat list is grouped by step when it is asked for: steps 1, 1, 2 become a group of two and
    // a group of one.
    const auto steps = platform::List{action(1), action(1), action(2)};
    auto plots = make<platform::Record>();
    plots->set("3", make<config::ScriptMapVo>());
    platform::ByteWriter file;
    config::writeTable(file, "scriptmap", plots);
    config::writeTable(file, "script_12", steps);
    // This table comes in groups already, and they are kept: the first holds three records in
    // spite of their different steps, and the empty one keeps its place.
    config::writeTable(file, "script_14", platform::List{steps, platform::List{}, platform::List{action(2)}});

    Scripts& scripts = CustomPools::scripts();
    scripts.load(file.data());
    EXPECT_TRUE(scripts.scriptmap.find(3));
    auto own = scripts.getScript(12);
    own.clear();
    using testing::SizeIs;
    EXPECT_THAT(scripts.getScript(12), ElementsAre(SizeIs(2), SizeIs(1)));
    EXPECT_THAT(scripts.getScript(14), ElementsAre(SizeIs(3), SizeIs(0), SizeIs(1)));
    EXPECT_THAT(scripts.getScript(13), IsEmpty());
}

TEST_F(StoresTest, BadgesCountTheirGroups) {
    auto& badges = MsgInfoItems::getInstance();
    std::vector<int32_t> told;
    const auto listener = make<platform::EventDispatcher>();
    MsgInfoItems::changed.on(listener.get(), [&](int32_t key) { told.push_back(key); });
    badges.setMsgNum(MsgInfoItems::INFO_PRIZE_QD, 3);
    EXPECT_THAT(told, ElementsAre(MsgInfoItems::INFO_PRIZE_QD, MsgInfoItems::INFO_PRIZE));
    badges.setMsgNum(MsgInfoItems::INFO_PRIZE_LINE, 1);
    // A group counts its entries that have a number and does not add the numbers up: 3 and 1 give
    // 2.
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_PRIZE), 2);
    badges.setMsgNum(MsgInfoItems::INFO_PRIZE_QD, 0);
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_PRIZE), 1);

    // The dice board opens at level 20; a number below 0 does not count.
    const auto player = role(hero, 0, 0);
    roles.setHero(player);
    for (const int32_t level : {19, 20}) {
        player->level = level;
        // The number is set again after each change of level, so that the group is counted at the
        // new level: level - 19 is 0, then 1.
        badges.setMsgNum(MsgInfoItems::INFO_CHALLENGE_NTG, 5);
        EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_CHALLENGE_MAIN), level - 19);
    }
    badges.setMsgNum(MsgInfoItems::INFO_CHALLENGE_XMY, -1);
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_CHALLENGE_MAIN), 1);
    badges.dispose();
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_CHALLENGE_MAIN), 0);
}

TEST_F(StoresTest, ChatKeepsTheLastLinesOfEachChannel) {
    auto& chat = ChatCommonData::getInstance();
    EXPECT_FALSE(chat.getChatVoByChannel(2003));
    // One line more than a channel holds, so the first is dropped and "2" moves to the front.
    for (int i = 1; i <= 51; ++i) {
        const auto line = make<ChatOutputVo>();
        line->value = std::to_string(i);
        chat.addChatVo(2003, line);
    }
    chat.addChatVo(2004, make<ChatOutputVo>());
    EXPECT_EQ(chat.getChatVoByChannel(2003)->size(), 50u);
    EXPECT_EQ(chat.getChatVoByChannel(2003)->front()->value, "2");
    // The keys go round: after ten thousand calls the next one gives 1.
    for (int i = 0; i < 10000; ++i) chat.getKeyId();
    EXPECT_EQ(chat.getKeyId(), 1u);
    chat.dispose();
    EXPECT_FALSE(chat.getChatVoByChannel(2004));
}

TEST(ChatLinkTest, NamesMayHoldTheSignBetweenFields) {
    // The first field fixes how many numbers end the text, and what lies between is the name. A
    // link that begins with 2 has one number, so 5 is taken from the end and "a_77" remains.
    const auto link = ChatLink::parse("2_a_77_5");
    ASSERT_TRUE(link);
    EXPECT_EQ(link->name, "a_77");
    EXPECT_THAT(link->numbers, ElementsAre(5));
    EXPECT_EQ(link->text(), "2_a_77_5");
    const ChatLink room{"5", "", {12, 2000000}};
    EXPECT_EQ(ChatLink::parse(room.text())->numbers, room.numbers);
    // 4294967295 is 2^32 - 1, which has the same bits as -1 in an int32_t.
    EXPECT_EQ(ChatLink::parse("2_宠_4294967295")->numbers[0], -1);
    for (const char* bad :
         {"", "2", "2_5", "2_name_x", "2_name_", "9_name_5", "1_sword_5_6", "5_1", "5_a_1_2"})
        EXPECT_FALSE(ChatLink::parse(bad)) << bad;
}

} // namespace
