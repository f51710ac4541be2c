/*
 * Plays fights in a small scene and checks the hero's messages to the server, the numbers shown
 * over figures, and who is selected or locked. Server reports are imitated by raising player
 * events, after which frames() lets time pass until walks, blows and deaths have run their course.
 * Messages pile up until said() takes them, so a test that calls it starts counting afresh. Lock,
 * selection, settings and the pools are shared state: the order of the steps matters, and what a
 * test changes there has to be put back.
 */
#include "SceneTest.h"
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/events/SkillEvent.h"
#include "engine/Dir.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/Hart.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/TurnSelectedRole.h"
#include "modules/scene/roles/Monster.h"
#include "net/messages/CombatMessages.h"
#include "platform/core/Random.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/BagCustomItems.h"
#include "stores/BuffRoles.h"
#include "stores/SkillCustomPools.h"
#include "stores/TeamCustomRoles.h"
#include "stores/UnityCustonRoles.h"

#include <gmock/gmock.h>

namespace modules::scene {
namespace {

using config::PickItemVo;
using config::PlayerOperateConfig;
using net::PlayerCombatReceiveVo;
using testing::HasSubstr;

constexpr int32_t FIRST = 400'001, SECOND = 400'002, STRANGER = 1'000'002;

// With which the first of so many choices is the wanted one.
int seedFor(int choices, int wanted) {
    // Tries the seeds 0, 1, 2 and so on until the first draw gives the wanted number. The search
    // itself uses up that draw, so the caller must seed again with the result. A number that is
    // never drawn would keep the loop running forever.
    int seed = 0;
    for (platform::seedRandom(seed); platform::randomBelow(choices) != wanted; platform::seedRandom(++seed)) {
    }
    return seed;
}

struct FightTest : SceneTest {
    // The monster's static data and the map have to be there before the hero enters. The last call
    // throws away the messages that entering caused, so every test begins with none.
    FightTest() {
        const auto info = make<config::MonsterInfoVo>();
        info->isStand = 1; // it is never thrown back
        Pools::staticData().monsterInfo.set(9011, info);
        addMap(1002);
        createHero();
        enter(1002, {5, 5});
        auto& settings = *stores::AutoPlayCustomObj::getInstance().saveVo;
        settings.rangeNum = 15;
        settings.propNum = 1;
        said();
    }
    // These pools and settings outlive the fixture, so they are emptied for the next test, after
    // the scene has been left.
    ~FightTest() override {
        leave();
        Pools::staticData().monsterInfo.clear();
        stores::AutoPlayCustomObj::getInstance().dispose();
    }
    Ref<PlayerVo> monster(int32_t id, Cell cell) {
        return meet(id, cell, [](PlayerVo& m) { m.type = 9011; });
    }
    // Imitates the server's report of a blow: amount is the loss to show, left is what the target
    // has afterwards, and 0 left kills it.
    void blow(int32_t from, int32_t to, int32_t amount, int32_t left, int32_t action = 2) {
        const auto told = make<PlayerCombatReceiveVo>();
        told->id = from, told->beAttackId = to, told->action = action;
        told->attackHp = amount, told->targetHp = left;
        raise(PlayerActionEvents::PLAYER_ATTACK, told);
    }
    // Counts the Hart children of a figure. A role without a figure gives -1, so that its absence
    // can't pass for a figure without numbers.
    int numbersOver(int32_t id) {
        const auto* const role = figure<engine::GameObject>(id);
        return role ? int(std::ranges::count_if(role->children(),
                                                [](const auto& c) { return dynamic_cast<Hart*>(c.get()); }))
                    : -1;
    }
};

TEST_F(FightTest, ALockLeadsUpToSomebodyAndStrikesOnce) {
    monster(FIRST, {12, 5});
    LockSearch::lock(FIRST, PlayerOperateConfig::ATTACK);
    // He walks from column 5 and stops two tiles short of the monster at column 12, and the strike
    // is the last thing he tells.
    frames(200);
    EXPECT_THAT(said(), testing::EndsWith("strike 400001"));
    EXPECT_EQ(engine::Vector2::getDistanceTile(hero().cell().x, hero().cell().y, 12, 5), 2u);
    LockSearch::lock(FIRST, PlayerOperateConfig::ATTACK); // stands already
    frames(200);
    EXPECT_EQ(said(), "");

    // It walks away: he is after it, and strikes again.
    CustomPools::customRoles().getObject<PlayerVo>(FIRST)->tileY = 12;
    // The record is moved to the same cell first, so that record and lock agree on where the
    // monster is.
    LockSearch::updateLock(FIRST, {12, 12});
    frames(200);
    EXPECT_THAT(said(), testing::EndsWith("strike 400001"));

    LockSearch::updateLock(FIRST, {20, 5}); // into a wall
    EXPECT_EQ(LockSearch::lockID, 0);

    // A talk ends its own lock once the dialog message is sent, but the NPC stays selected.
    meet(201, {12, 14});
    LockSearch::lock(201, PlayerOperateConfig::TALK);
    frames(60);
    EXPECT_THAT(said(), testing::EndsWith(std::to_string(net::Protocol::MSG_NPCDIALOG)));
    EXPECT_EQ(LockSearch::lockID, 0);
    EXPECT_EQ(Pools::roles->selectedID, 201);
}

TEST_F(FightTest, HitsAreShownWhenTheyLand) {
    const auto victim = monster(FIRST, {6, 5});
    meet(STRANGER, {6, 6});
    // The record takes the remaining 60 at once, while the number over the monster appears some
    // frames later, when the blow lands.
    blow(HERO, FIRST, 40, 60);
    EXPECT_EQ(victim->hp, 60u);
    frames(3);
    EXPECT_EQ(numbersOver(FIRST), 1);
    // Neither this report nor the stranger's blow of -1 adds a second number, though the record
    // ends at the 50 that both report.
    blow(HERO, FIRST, 10, 50, PlayerCombatReceiveVo::ROLE_KILL); // only news
    blow(STRANGER, FIRST, -1, 50);
    frames(3);
    EXPECT_EQ(numbersOver(FIRST), 1);
    EXPECT_EQ(victim->hp, 50u);

    // Somebody whom the hero does not see; then the first one who is selected.
    blow(77, HERO, 5, 95);
    EXPECT_EQ(Pools::roles->selectedID, 0);
    blow(FIRST, HERO, 5, 90);
    EXPECT_EQ(Pools::roles->selectedID, FIRST);
    blow(STRANGER, HERO, 5, 85);
    EXPECT_EQ(Pools::roles->selectedID, STRANGER); // players before monsters

    LockSearch::lock(FIRST, PlayerOperateConfig::ATTACK);
    RoleCanvas::current()->setSelectRole(figure<Monster>(FIRST));
    // Death waits for the blow to land: after two frames the monster is not yet dead, after five
    // it is, and both selection and lock are gone.
    blow(HERO, FIRST, 50, 0);
    frames(2);
    EXPECT_NE(figure<Monster>(FIRST)->state(), "dead");
    frames(3);
    EXPECT_EQ(figure<Monster>(FIRST)->state(), "dead");
    EXPECT_EQ(Pools::roles->selectedID, 0);
    EXPECT_EQ(LockSearch::lockID, 0);
    blow(HERO, SECOND, 50, 0); // who is not there
}

TEST_F(FightTest, AMonsterThatIsThrownBackDiesWhereItLands) {
    // The fixture forbids throwing back; this lifts the ban in the shared entry, which the
    // destructor drops.
    Pools::staticData().monsterInfo.find(9011)->isStand = 0;
    monster(FIRST, {9, 5});
    const platform::Point before = figure<Monster>(FIRST)->position();
    // Seeded right before the blow, since another draw in between would use up the wanted 4.
    platform::seedRandom(seedFor(5, 4)); // one monster in five is thrown back when it dies
    blow(HERO, FIRST, 50, 0);
    frames(6);
    ASSERT_TRUE(figure<Monster>(FIRST)->isFastMoving());
    // This report comes while the monster flies and claims 10 left. It shows no number and does
    // not call the monster back to life.
    blow(HERO, FIRST, 50, 10);
    frames(12);
    EXPECT_EQ(numbersOver(FIRST), 0);
    EXPECT_EQ(figure<Monster>(FIRST)->state(), "dead");
    EXPECT_NEAR(platform::distance(before, figure<Monster>(FIRST)->position()), 200, 1);
}

TEST_F(FightTest, ASkillShowsWhatItChanged) {
    monster(FIRST, {6, 5});
    const auto second = monster(SECOND, {7, 5});
    const auto skill = make<net::UseSkillReceiveVo>();
    skill->id = HERO;
    // All four hits claim a loss of 70, but what counts is the change in the record. FIRST still
    // has its 100 and shows nothing, SECOND falls to 30, and STRANGER has no figure and must do no
    // harm. The hero's hit of kind 3 sets his mp to 40 and leaves his hp at 100.
    for (const auto& [id, kind, left] :
         {std::tuple{FIRST, 0, 100}, {SECOND, 0, 30}, {STRANGER, 0, 10}, {HERO, 3, 40}}) {
        const auto hit = make<net::UseSkillAttackVo>();
        hit->id = id, hit->attackType = kind, hit->targetHp = left, hit->attackHp = 70;
        skill->attacks.push_back(hit);
    }
    raise(PlayerActionEvents::PLAYER_ATTACK_SKILL, skill);
    frames();
    EXPECT_EQ(numbersOver(FIRST), 0); // it has what it had
    EXPECT_EQ(numbersOver(SECOND), 1);
    EXPECT_EQ(second->hp, 30u);
    EXPECT_EQ(record().mp, 40u);
    EXPECT_EQ(record().hp, 100u);
    EXPECT_EQ(numbersOver(HERO), 1);
}

TEST_F(FightTest, ASkillEndsAWalkButNoJourney) {
    Hero& hero = *SceneController::currentHero();
    const Cell goal{9, 5};
    // The walk must come first: it is cut short, so the hero is not yet at the goal when the
    // journey begins. The other way round he would already stand there.
    for (const bool isJourney : {false, true}) {
        // The casts give both branches the same type, which the conditional operator needs.
        isJourney ? void(Seek::moveTo(1002, goal, 0)) : void(hero.doRun(goal));
        hero.doAttack({}, engine::Dir::BOTTOM);
        frames(100);
        EXPECT_EQ(hero.cell() == goal, isJourney);
    }
}

TEST_F(FightTest, ByHimselfHeTakesTheNearestAndWhatLiesThere) {
    monster(FIRST, {12, 5});
    monster(SECOND, {8, 5});
    monster(400'003, {39, 39}); // too far
    // Each item gets an id of its own, 800001, 801001 and so on, but all share one package. The
    // hero's message names the package and the index, as in "pick 800001 1".
    const auto drop = [](int32_t index, uint32_t colour) {
        const auto item = make<PickItemVo>();
        item->id = 800'001 + index * 1000;
        item->packageID = 800'001;
        item->index = uint32_t(index);
        item->color = colour;
        CustomPools::customRoles().add(item);
    };
    drop(0, 3);
    drop(1, PickItemVo::MONEY);
    // One place in the bag and one item in it make the bag full, so the item with index 0 has to
    // wait.
    const auto oneSlot = make<config::VipStaticVo>();
    oneSlot->packageamounts = 1;
    Pools::staticData().vipConfig.set(0, oneSlot);
    CustomPools::bagCustomItems().addItem(make<config::ItemVo>());
    AutoPlay::start();
    frames(60);
    EXPECT_EQ(Pools::roles->selectedID, SECOND);
    const std::string first = said();
    EXPECT_THAT(first, HasSubstr("strike 400002"));
    EXPECT_THAT(first, HasSubstr("pick 800001 1")); // money needs no place
    EXPECT_THAT(first, testing::Not(HasSubstr("pick 800001 0")));
    // With room in the bag the waiting item is fetched, and no strike falls within these 60
    // frames.
    CustomPools::bagCustomItems().removeAll();
    frames(60);
    EXPECT_EQ(said(), "pick 800001 0");
    frames(150);
    EXPECT_EQ(said(), "strike 400002"); // the next blow

    // With SECOND dead, FIRST at column 12 is the next target; the third monster lies beyond the
    // range of 15 set in the fixture.
    blow(HERO, SECOND, 100, 0);
    frames(5);
    EXPECT_EQ(Pools::roles->selectedID, FIRST);
    meet(STRANGER, {9, 9});
    // A blow from a player does not turn him from his monster at first. Once his mode is FREEDOM,
    // the same blow makes him lock the player.
    blow(STRANGER, HERO, 5, 95);
    EXPECT_EQ(LockSearch::lockID, FIRST) << "he keeps the peace";
    frames(2);
    record().pkModel = config::PKModel::FREEDOM;
    blow(STRANGER, HERO, 5, 90);
    frames(2);
    EXPECT_EQ(LockSearch::lockID, STRANGER);

    // A skill that he can use, and is to use.
    std::vector<int32_t> cast;
    // Three skills are known, but 1001 is given no level here and just the first two settings are
    // switched on. That leaves 1002, which is cast twice in the 60 frames.
    for (const int32_t id : {1001, 1002, 1003})
        Pools::staticData().skillCfg.set(id, make<config::SkillCfgVo>());
    CustomPools::skills().create();
    CustomPools::skills().getSkill(1002)->level = CustomPools::skills().getSkill(1003)->level = 1;
    auto& settings = *stores::AutoPlayCustomObj::getInstance().saveVo;
    settings.skill1 = settings.skill2 = true;
    settings.propNum = 0; // he is to leave things where they lie
    drop(2, 3);
    said();
    // Writes down the skills asked for instead of casting them. It holds a reference to the local
    // list, so it must be removed from the app before the test returns.
    struct Caster final : framework::Observer {
        explicit Caster(std::vector<int32_t>& cast) : Observer("caster"), cast(cast) {}
        std::vector<int32_t>& cast;
        framework::EventList localEvents() override {
            return {handles(config::SkillEvent::MSG_USE_ACTIVESKILL, &Caster::use)};
        }
        void use(int32_t skill) { cast.push_back(skill); }
    };
    config::Common::app->addObserver(make<Caster>(cast));
    // Makes the first draw out of two give 1, and stands right before the frames so that nothing
    // else uses it up.
    platform::seedRandom(seedFor(2, 1));
    frames(60);
    EXPECT_EQ(cast, (std::vector{1002, 1002}));
    EXPECT_THAT(said(), testing::Not(HasSubstr("pick")));
    config::Common::app->removeObserver("caster");
    // The fixture's destructor does not empty this pool, so the single-slot entry is removed here.
    Pools::staticData().vipConfig.clear();
}

TEST_F(FightTest, ATapStrikesNobodyWhomTheHeroIsToSpare) {
    meet(STRANGER, {6, 6}, [](PlayerVo& p) { p.unityId = 8, p.pkModel = 1; });
    // Taps the stranger in the given mode and tells whether he gets locked. The old lock is
    // cleared first, or an earlier success would be counted again.
    const auto strikes = [&](int32_t mode) {
        record().pkModel = mode;
        LockSearch::clearLock();
        raise(PlayerActionEvents::PLAYER_SELECTED,
              Ref<engine::GameObject>(figure<engine::GameObject>(STRANGER)));
        return LockSearch::lockID == STRANGER;
    };
    EXPECT_FALSE(strikes(config::PKModel::PEACE));
    EXPECT_TRUE(strikes(config::PKModel::FREEDOM));
    EXPECT_TRUE(strikes(config::PKModel::CAMP));
    // The stranger's guild is 8, so listing it as an ally spares him in CAMP mode, where he was
    // struck a moment ago.
    CustomPools::unityCustomRoles().myUnityJoinList = {8};
    EXPECT_FALSE(strikes(config::PKModel::CAMP));

    // This buff spares him even in FREEDOM mode, and once it is removed he can be struck again,
    // which shows that nothing else held the hero back.
    const auto protection = make<config::BuffVo>();
    protection->idUser = STRANGER;
    protection->nId = 14'017;
    CustomPools::buffRoles().add(protection);
    EXPECT_FALSE(strikes(config::PKModel::FREEDOM));
    CustomPools::buffRoles().removeAll(STRANGER);
    EXPECT_TRUE(strikes(config::PKModel::FREEDOM));
    // Both belong to the team list now, and FREEDOM no longer allows the strike.
    for (const int32_t id : {HERO, STRANGER}) {
        const auto member = make<net::TeamVo>();
        member->id = id;
        CustomPools::teamCustomRoles().add(member);
    }
    EXPECT_FALSE(strikes(config::PKModel::FREEDOM));
    CustomPools::teamCustomRoles().clear();
    CustomPools::unityCustomRoles().myUnityJoinList.clear();

    // By himself he leaves world bosses alone.
    Pools::staticData().monsterInfo.find(9011)->monsterType = 1;
    monster(FIRST, {7, 5});
    // Selection and lock are cleared so that the automatic play has to choose for itself. The boss
    // is two cells away, so distance can't be why it is left alone.
    RoleCanvas::current()->setSelectRole(nullptr);
    LockSearch::clearLock();
    AutoPlay::start();
    frames(5);
    EXPECT_EQ(LockSearch::lockID, 0);
}

TEST_F(FightTest, GatheringTakesItsTime) {
    // The job of 1 makes a tap on this one start gathering instead of a fight.
    meet(FIRST, {6, 5}, [](PlayerVo& m) { m.type = 9011, m.job = 1; });
    const auto tap = [&] {
        raise(PlayerActionEvents::PLAYER_SELECTED,
              Ref<engine::GameObject>(figure<engine::GameObject>(FIRST)));
    };
    AutoPlay::start();
    // The tap ends the automatic play and asks the server. The wait begins with the server's
    // answer below, which puts one child on the mask layer.
    tap();
    EXPECT_FALSE(AutoPlay::isAuto);
    EXPECT_EQ(said(), "gather 400001");
    blow(HERO, FIRST, 1000, 0, net::PlayerCombatVo::GATHER);
    auto& mask = *config::Layers::get(config::Layers::MASK);
    EXPECT_EQ(mask.numChildren(), 1);
    // The wait ends somewhere between the 80th and the 95th frame. Then the request is sent a
    // second time and the mask layer is empty again.
    frames(80);
    EXPECT_EQ(said(), "");
    frames(15);
    EXPECT_EQ(said(), "gather 400001");
    EXPECT_EQ(mask.numChildren(), 0);

    // Running breaks off the wait at once, and an answer that arrives during the run starts none.
    blow(HERO, FIRST, 1000, 0, net::PlayerCombatVo::GATHER);
    hero().doRun(Cell{7, 7});
    EXPECT_EQ(mask.numChildren(), 0);
    blow(HERO, FIRST, 1000, 0, net::PlayerCombatVo::GATHER);
    EXPECT_EQ(mask.numChildren(), 0) << "he is on his way";

    // Lets the run end first, as the answer would otherwise be ignored again.
    frames(60);
    tap();
    // A late answer about another target must not keep the following one from starting the wait.
    blow(HERO, SECOND, 0, 0, net::PlayerCombatVo::GATHER); // the end of what he did before
    blow(HERO, FIRST, 1000, 0, net::PlayerCombatVo::GATHER);
    EXPECT_EQ(mask.numChildren(), 1);
    // A change of map ends the wait as well.
    enter(1001, {5, 5});
    EXPECT_EQ(mask.numChildren(), 0);
}

TEST_F(FightTest, TheNextTargetIsTheNextOneInView) {
    monster(FIRST, {6, 5});
    monster(SECOND, {7, 5});
    std::vector<int32_t> chosen;
    // Two monsters and three turns: the third must come round to the first again.
    for (int i = 0; i < 3; ++i) {
        TurnSelectedRole::turn();
        chosen.push_back(Pools::roles->selectedID);
    }
    EXPECT_EQ(chosen, (std::vector{FIRST, SECOND, FIRST}));
}

// Needs no scene, because compose() works out the layout of a number without a figure to show it
// over.
TEST(Hart, ShowsSignsMarksAndDigits) {
    using Kind = PlayerCombatReceiveVo;
    const auto strip = [](int32_t kind, int32_t value) { return Hart::compose(kind, value); };
    EXPECT_EQ(strip(Kind::NOMAL_ATTACK, 1234).width, 136);
    EXPECT_EQ(strip(Kind::NOMAL_ATTACK, 1234).shift, 30);
    // Zero is still written as a digit, next to its sign.
    EXPECT_EQ(strip(Kind::NOMAL_ATTACK, 0).glyphs.size(), 2u);
    // A miss has no shift at all, which is not the same as a shift of 0.
    EXPECT_EQ(strip(Kind::MISS_ATTACK, 99).width, 91);
    EXPECT_EQ(strip(Kind::MISS_ATTACK, 99).shift, std::nullopt);
    // The three parts of the strip add up to 132 for a single digit.
    EXPECT_EQ(strip(Kind::DOUBLE_ATTACK, 1).width, 90 + 22 + 20);
    EXPECT_EQ(strip(Kind::HP_RETURN, 7).shift, -100);
    EXPECT_EQ(strip(Kind::TOXIC_HURT, 7).glyphs.size(), 3u);
}

} // namespace
} // namespace modules::scene
