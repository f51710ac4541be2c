// Fingers and the mouse on the main screen, with the world below it.

#include "GameTest.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"

namespace {

using engine::Cell;

struct MainScreenTest : app::GameTest {
    // The joystick's centre, and a place to the right of it.
    const std::string holdRight = "press 92,488\nmove 150,488 during 100ms\n";
    platform::Stage& stage = platform::runtime().stage();

    ~MainScreenTest() override { stage.touchSupported = true; }
    void enter() {
        world.game->start = {1001, 72, 39};
        world.game->addRole("ann", "安");
        ASSERT_TRUE(chooseServer());
        ASSERT_TRUE(inTheWorld());
        ASSERT_TRUE(play("wait 1s"));
    }
    static Cell cell() { return modules::scene::SceneController::currentHero()->cell(); }
    // How far the hero gets to the right of the screen while a script plays.
    int stepsRight(const std::string& script) {
        const Cell from = cell();
        EXPECT_TRUE(play(script));
        return (cell().x - from.x + cell().y - from.y) / 2;
    }
};

TEST_F(MainScreenTest, OneFingerSteersWhileAnotherPressesButtons) {
    enter();
    EXPECT_GE(stepsRight(holdRight +
                         "wait 500ms\ntap mainToggle finger 2\ntap joystick finger 3\nwait 1s\nrelease"),
              5);
    EXPECT_TRUE(play("expect backpackButton\nwait 1s"));
    EXPECT_EQ(stepsRight("wait 1s"), 0);
    const auto& role = *world.game->players()[0]->role;
    EXPECT_EQ((Cell{role.tileX, role.tileY}), cell());
}

TEST_F(MainScreenTest, APlainMouseSteersAndAttacks) {
    stage.touchSupported = false;
    enter();
    EXPECT_GE(stepsRight(holdRight + "wait 1s\nrelease"), 3);
    EXPECT_TRUE(play("tap attackButton\nexpect autoPlayBadge\ntap joystick\nwait without autoPlayBadge"));
}

TEST_F(MainScreenTest, AQuickReleaseOrALostTouchLeavesTheHeroStanding) {
    enter();
    stage.touchBegin(1, {92, 488});
    stage.touchMove(1, {150, 488});
    stage.touchEnd(1, {150, 488});
    EXPECT_EQ(stepsRight("wait 1s"), 0);

    EXPECT_TRUE(play(holdRight + "wait 500ms\nbackground 1s\nwait 1s"));
    EXPECT_EQ(stepsRight("wait 1s"), 0);
    EXPECT_TRUE(modules::scene::RoleCanvas::current()->touchChildren());
}

TEST_F(MainScreenTest, TouchesBetweenThePiecesReachTheWorld) {
    enter();
    // The chat line, the experience bar, among the skills, beside the top buttons, below the PK selector.
    for (const platform::Point gap :
         {platform::Point{250, 590}, {300, 632}, {845, 555}, {805, 100}, {240, 100}})
        EXPECT_EQ(stage.objectUnder(gap), &stage) << gap.x << "," << gap.y;
}

} // namespace
