/*
 * Moves the hero over a map with a wall and checks where he ends up and what the server is told.
 * Orders such as doRun and doJump answer at once whether they are accepted; the way itself is
 * covered in frames(). The fixture throws away the messages and events of the entry, so the tests
 * see just their own.
 */
#include "SceneTest.h"
#include "modules/scene/RoleEvents.h"

namespace modules::scene {
namespace {

struct HeroTest : SceneTest {
    HeroTest() {
        createHero();
        enter(1001, {5, 5});
        said();
        events.clear();
    }
    // Reads the cell from the hero's record, not from his figure on the screen.
    Cell here() const { return {record().tileX, record().tileY}; }
};

TEST_F(HeroTest, TellsTheServerEverySecondCell) {
    EXPECT_FALSE(hero().doRun(Cell{5, 5}));
    EXPECT_FALSE(hero().doRun(Cell{20, 5})); // the wall
    EXPECT_EQ(said(), "");

    EXPECT_TRUE(hero().doRun(pointOf({7, 5})));
    // The starting cell is followed by one direction for every cell of the road: 3 is a step to
    // the right, and 9 below is a step down.
    EXPECT_EQ(said(), "walk 5,5 3 3");
    frames(30);
    EXPECT_EQ(here(), (Cell{7, 5}));
    EXPECT_EQ(hero().state(), "idel");
    EXPECT_EQ(said(), "");
    EXPECT_TRUE(hero().doRun(Cell{9, 5}));
    frames(30);
    // The server had him at the end of the road already when he told the second cell.
    EXPECT_EQ(said(), "walk 7,5 3 3; walk 9,5 7; walk 8,5 3");

    // Put back, he goes on from there.
    hero().kickBack(int(pointOf({6, 6}).x), int(pointOf({6, 6}).y));
    record().tileX = record().tileY = 6;
    EXPECT_TRUE(hero().doRun(Cell{6, 7}));
    EXPECT_EQ(said(), "walk 6,6 9");
}

TEST_F(HeroTest, FindsHisWayRoundAWall) {
    ASSERT_TRUE(hero().doRun(Cell{25, 5}));
    int furthest = 0;
    // Stops on arrival, with 900 frames as the limit. Start and goal both lie in row 5, so getting
    // past row 30 proves that he went round the wall.
    for (int i = 0; i < 900 && here() != Cell{25, 5}; ++i) {
        frames();
        ASSERT_TRUE(engine::MapConfig::instance->isPass(here().x, here().y));
        furthest = std::max(furthest, here().y);
    }
    EXPECT_EQ(here(), (Cell{25, 5}));
    EXPECT_GT(furthest, 30);
}

TEST_F(HeroTest, JumpsEightCellsAtMost) {
    EXPECT_FALSE(hero().doJump(pointOf({20, 5})));
    EXPECT_TRUE(hero().doJump(pointOf({15, 5}))); // ten cells away: four fifths of them
    EXPECT_EQ(said(), "jump 13,5");
    EXPECT_FALSE(hero().doJump(pointOf({5, 5}))); // not in the air
    EXPECT_FALSE(hero().doRun(Cell{5, 5}));
    frames(40);
    EXPECT_EQ(here(), (Cell{13, 5}));
    EXPECT_FALSE(hero().jumping());
    EXPECT_TRUE(hero().doRun(Cell{13, 6}));
    EXPECT_EQ(said(), "walk 13,5 9");
}

TEST_F(HeroTest, RidersFlyInAnArc) {
    // He is getting on from here until riderComplete(). A jump in between is accepted but neither
    // told nor carried out.
    hero().mount().readyRider(101);
    EXPECT_TRUE(hero().doJump(pointOf({9, 9})));
    frames(2);
    EXPECT_EQ(said(), ""); // not while he gets on
    EXPECT_EQ(here(), (Cell{5, 5}));
    frames(40);
    record().setMountType(101);
    hero().mount().riderComplete();
    const int before = hero().position().y;
    EXPECT_TRUE(hero().doJump(pointOf({9, 5})));
    // y grows downwards, so the highest point is the smallest y. The jump stays in row 5, so a
    // rise comes from the arc alone.
    int highest = before;
    for (int i = 0; i < 10; ++i) {
        frames();
        EXPECT_FALSE(hero().nameLabel()->visible() && hero().state() == "jump");
        highest = std::min<int>(highest, hero().position().y);
    }
    EXPECT_LT(highest, before - 20);
    frames(30);
    EXPECT_TRUE(hero().nameLabel()->visible());
    EXPECT_TRUE(hero().unityLabel()->visible());
    EXPECT_EQ(here(), (Cell{9, 5}));
}

TEST_F(HeroTest, TheDeadAndTheLockedStay) {
    hero().setlock(true);
    EXPECT_FALSE(hero().doRun(Cell{7, 5}));
    EXPECT_FALSE(hero().doJump(pointOf({7, 5})));
    hero().setlock(false);
    hero().doRun(Cell{9, 5});
    hero().doDead();
    EXPECT_FALSE(hero().doRun(Cell{7, 5}));
    frames(30);
    EXPECT_EQ(here(), (Cell{5, 5}));
    hero().halt();
    // Getting on and off must not wake the dead.
    for (const int32_t look : {101, 0}) MountAction::rider(HERO, look);
    EXPECT_EQ(hero().state(), "dead");
    hero().reborn();
    EXPECT_TRUE(hero().doRun(Cell{7, 5}));
}

} // namespace
} // namespace modules::scene
