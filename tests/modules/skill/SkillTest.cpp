#include "config/StaticRecords.h"
#include "modules/FeatureTest.h"
#include "modules/scene/SkillFilters.h"
#include "modules/skill/CoolDownManager.h"
#include "modules/skill/SkillCommands.h"
#include "modules/skill/UseSkillCommand.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/GrowthMessages.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/SkillCustomPools.h"

namespace modules::skill {
namespace {

namespace SkillFilters = scene::SkillFilters;
using net::Protocol;
using platform::make;
using stores::CustomPools;
using testing::ElementsAre;

struct SkillTest : FeatureTest {
    static constexpr int32_t SINGLE = 1001, AREA = 1002, PET = 7001, MONSTER = 400'001;
    stores::SkillCustomPools& skills = CustomPools::skills();
    stores::CustomRoles& roles = CustomPools::customRoles();

    SkillTest() {
        addSkillCommands(*app);
        for (const int32_t id : {SINGLE, AREA, PET}) {
            const auto row = make<config::SkillCfgVo>();
            row->skillid = id, row->target = id == SINGLE ? 1 : 3, row->distance = 4;
            row->useMp = id == PET ? 1500 : 10, row->useMpAdd = 5;
            CustomPools::staticData().skillCfg.set(id, row);
        }
        skills.create();
        hero().mp = hero().maxMp = 200;
    }
    ~SkillTest() override { stores::CustomRoles::fulfils = inView_; }

    void addMonster(int32_t id, int32_t tileX) {
        const auto monster = make<config::PlayerVo>();
        monster->id = id, monster->tileX = tileX, monster->hp = 10;
        roles.add(monster);
    }
    static void setLevel(int32_t action, int32_t skill, int32_t level) {
        receive<net::SkillActionReceVo>(Protocol::MSG_SKILLACTION, [&](auto& vo) {
            vo.action = action, vo.skillID = skill, vo.level = level;
        });
    }
    // Puts a book of level 2 into the next slot of the area skill.
    config::CheatsCfgVo& addBook(int32_t about, int32_t how) {
        const auto row = make<config::CheatsCfgVo>();
        row->id = int32_t(skills.slots[AREA].size()) + 1, row->aboutTarget = about,
        row->aboutTargetType = how;
        CustomPools::staticData().skillCheats.set(row->id, row);
        const auto book = make<config::CheatsInfoVo>();
        book->id = 50 + row->id, book->type = row->id, book->level = 2;
        skills.addCheats(book);
        skills.slots[AREA].emplace_back(make<config::CheatsSlotVo>())->cheatsId = book->id;
        return *row;
    }

private:
    decltype(stores::CustomRoles::fulfils) inView_ = std::exchange(stores::CustomRoles::fulfils, nullptr);
};

TEST_F(SkillTest, RefusalsComeInTheirOrder) {
    useSkill(SINGLE);
    useSkill(999);
    setLevel(net::SkillActionReceVo::MAGICINFO_LEARNNEW, SINGLE, 3);
    skills.getSkill(SINGLE)->isCooling = true;
    useSkill(SINGLE);
    skills.getSkill(SINGLE)->isCooling = false;
    useSkill(SINGLE);
    addMonster(roles.selectedID = MONSTER, 5);
    EXPECT_EQ(SkillFilters::filter(skills.getSkill(SINGLE)), SkillFilters::TOOFEARTHER);
    hero().tileX = 1;
    hero().mp = 19;
    useSkill(SINGLE);
    EXPECT_THAT(hints(), ElementsAre("技能尚未学习", "技能尚未学习", "冷却中", "未选中目标", "法力值不够"));
    EXPECT_THAT(sent(), ElementsAre());
    hero().mp = 20;
    EXPECT_EQ(SkillFilters::filter(skills.getSkill(SINGLE)), SkillFilters::READY);

    addMonster(roles.selectedID = HERO + 1, 1); // another player, and the hero is peaceful
    useSkill(SINGLE);
    EXPECT_THAT(sent(), ElementsAre());
}

TEST_F(SkillTest, APetSkillIsKeptOnceLearnedAndCostsAShareOfTheMana) {
    setLevel(net::SkillActionReceVo::MAGICINFO_CHANGELEV, PET, 1);
    EXPECT_EQ(skills.petSkillsID().size(), 0);
    setLevel(net::SkillActionReceVo::MAGICINFO_LEARNNEW, PET, 1);
    hero().mp = 29;
    EXPECT_EQ(SkillFilters::filter(findSkill(PET).get()), SkillFilters::POOLMAGIC);
    hero().mp = 30;
    EXPECT_EQ(SkillFilters::filter(findSkill(PET).get()), SkillFilters::READY);
}

TEST_F(SkillTest, AnAreaSkillPutsTheSelectedRoleFirst) {
    skills.getSkill(AREA)->level = 1;
    hero().hp = 10;
    useSkill(AREA);
    EXPECT_THAT(sent(), ElementsAre());
    for (const int32_t i : {0, 1, 2, 3}) addMonster(MONSTER + i, 4 - i);
    useSkill(AREA);
    EXPECT_THAT(lastSent<net::Interact>().beAttacks, ElementsAre(MONSTER + 2, MONSTER + 1, MONSTER));
    CustomPools::staticData().skillCfg.find(AREA)->isTarget = 1; // it helps the hero, too
    useSkill(AREA);
    EXPECT_THAT(lastSent<net::Interact>().beAttacks, ElementsAre(HERO, MONSTER + 1, MONSTER));
    CustomPools::staticData().skillCfg.find(AREA)->isTarget = 0;
    roles.selectedID = MONSTER + 3;
    useSkill(AREA);
    EXPECT_THAT(lastSent<net::Interact>().beAttacks, ElementsAre(MONSTER + 3, MONSTER + 2, MONSTER + 1));

    sent();
    addBook(13, 2).aboutTargetValue = 4;
    useSkill(AREA);
    EXPECT_THAT(sent(), ElementsAre());
}

TEST_F(SkillTest, BooksChangeTargetsAndRadius) {
    addBook(13, 1).aboutTargetValue = 2;
    addBook(23, 7).aboutTargetValue = 9; // neither adds nor subtracts
    auto& grows = addBook(22, 1);
    grows.des = "@1@ @a2b@", grows.baseProp2 = 1, grows.addValue2 = 0.9;
    auto& falls = addBook(11, 2);
    falls.des = "@1@", falls.baseProp1 = 5, falls.addValue1 = 2;
    EXPECT_EQ(SkillFilters::reachOf(*skills.getSkill(AREA)->getInfo()),
              (SkillFilters::Reach{3 + 2 - 1, 4 + 2}));
}

TEST_F(SkillTest, AListIsFiledByItsOwnerAndKeepsCoolDowns) {
    skills.getSkill(AREA)->isCooling = true;
    for (const int32_t owner : {HERO, MONSTER})
        receive<net::UseSkillSyncReceVo>(Protocol::PLAYER_SKILL_SYNC, [&](auto& vo) {
            vo.action = 1, vo.ownerid = owner;
            for (const int32_t id : {AREA, PET}) {
                const auto& skill = vo.skills.emplace_back(make<config::SkillVo>());
                skill->id = id, skill->level = owner == HERO ? 4 : 9;
            }
        });
    EXPECT_EQ(skills.getSkill(AREA)->level, 4);
    EXPECT_TRUE(skills.getSkill(AREA)->isCooling);
    EXPECT_THAT(*skills.petSkillsID(), ElementsAre(PET));
    EXPECT_EQ(skills.animalSkills(MONSTER)->size(), 2u);
}

TEST_F(SkillTest, SkillsCoolDown) {
    auto& coolDowns = CoolDownManager::getInstance();
    const auto skill = make<config::SkillVo>();
    skill->id = 1003;
    skills.setSkill(skill);
    coolDowns.addCdItem(1003, 3600);
    wait(1000);
    ASSERT_TRUE(coolDowns.getCdData(1003));
    EXPECT_EQ(coolDowns.getCdData(1003)->time(), 1000);
    coolDowns.addCdItem(1003, 3600);
    wait(3000); // past the end of the first
    EXPECT_TRUE(skills.getSkill(1003)->isCooling);
    wait(600);
    EXPECT_FALSE(skills.getSkill(1003)->isCooling);
    EXPECT_FALSE(coolDowns.getCdData(1003));

    coolDowns.addAnimalCd(5102, 5000, 20000, 88);
    ASSERT_TRUE(coolDowns.getAnimalCdData(88, 5102));
    EXPECT_EQ(coolDowns.getAnimalCdData(88, 5102)->time(), 15000);
    const auto row = make<config::SkillCfgVo>();
    row->cdTime = 8000;
    CustomPools::staticData().skillCfg.set(5102, row);
    const auto ofPet = make<config::SkillVo>();
    ofPet->id = 5102;
    skills.setPetSkill(ofPet);
    coolDowns.addAnimalCd(5102, 5000, 20000, 88);
    EXPECT_EQ(coolDowns.getAnimalCdData(88, 5102)->totalTime, 8000);
    coolDowns.addAnimalCd(5102, 9000, 20000, 88);
    EXPECT_FALSE(coolDowns.getAnimalCdData(88, 5102));
    CustomPools::staticData().skillCfg.clear();
}

} // namespace
} // namespace modules::skill
