/*
 * Sends touches to a stage and reads from a logging observer which messages CustomStageProxy makes
 * of them. SetUp creates the application first, because the observer is added to it, and enables
 * the proxy last. swipe() then clears the log, presses, lifts and returns the words heard in
 * order. Plain squares, figures and joysticks on the stage show how the thing under the finger
 * changes the outcome.
 */
#include "engine/StageProxy.h"

#include "config/Common.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Interfaces.h"
#include "framework/Application.h"
#include "platform/animation/Juggler.h"
#include "platform/display/Picture.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace platform;

namespace {

// A filled square that takes touches for itself.
struct Square : Container {
    Square(double x, double y) {
        moveTo(x, y);
        // The drawn shape is a child. With touches on children off, a hit on it counts as one on
        // the square, whose type tells what was pressed.
        setTouchChildren(false);
    }
    void construct() override {
        auto shape = make<Shape>();
        shape->graphics().beginFill(0xff0000);
        shape->graphics().drawRect(0, 0, 100, 100);
        addChild(shape);
    }
};

struct Figure : Square, IObject {
    bool open;
    Figure(std::string name, double x, double y, bool open = true) : Square(x, y), open(open) {
        setName(std::move(name));
    }
    config::BaseVo* data() const override { return nullptr; }
    // The point is in the figure's own coordinates: for a figure at 100, a press at 195 arrives as
    // 95 and is refused, one at 150 arrives as 50 and is taken.
    bool canSelected(Point point) override { return open && point.x < 90; }
};

struct Stick : Square, IJoystick {
    using Square::Square;
};

struct Listener : framework::Observer {
    std::string log;
    Listener() : Observer("listener") {}
    framework::EventList localEvents() override {
        return {handles(config::Messages::STAGESELECTED, &Listener::onStage),
                handles(config::PlayerActionEvents::PLAYER_SELECTED, &Listener::onRole),
                handles(config::UiEvent::MSG_CLICK_JOYSTICK, &Listener::onJoystick),
                handles(config::UiEvent::SUSPENDED_BOX_HIDE, &Listener::onHide)};
    }
    void onStage(StagePress press, bool jump) {
        // The x of the press is cut to a whole number, so a walk from {10, 10} reads "walk10 ".
        log += (jump ? "jump" : "walk") + std::to_string(int(press.stage.x)) + ' ';
    }
    void onRole(const Container& figure) { log += figure.name() + ' '; }
    void onJoystick(StagePress press) { log += "stick" + std::to_string(press.id) + ' '; }
    void onHide() { log += "hide "; }
};

struct StageProxyTest : testing::Test {
    // Stands before the proxy because members are built in this order and the proxy is given this
    // stage.
    Ref<Stage> stage = make<Stage>();
    Ref<CustomStageProxy> proxy = make<CustomStageProxy>(stage.get());
    Ref<Listener> ear = make<Listener>();

    void SetUp() override {
        stage->resize(1000, 600);
        config::Common::app = framework::Application::createApplication("stage");
        config::Common::app->addObserver(ear);
        for (auto type : {events::ENTER_FRAME, events::MOUSE_DOWN, events::TOUCH_BEGIN})
            proxy->addLisntener(type);
        proxy->setEnable(true);
    }
    // The name must be free again for the next test, as a second application of the same name is
    // an error.
    void TearDown() override {
        framework::Application::deleteApplication("stage");
        config::Common::app = nullptr;
    }
    // Presses at one place and lifts the finger at another.
    std::string swipe(Point from, Point to, int id = 1) {
        ear->log.clear();
        stage->touchBegin(id, from);
        stage->touchEnd(id, to);
        return ear->log;
    }
};

TEST_F(StageProxyTest, ASwipeOnBareGroundIsAJump) {
    stage->addChild(make<Square>(500, 0)); // some part of the interface
    // The jump starts at a distance of 80: from 10 to 89 is 79 and stays a walk, from 10 to 90 is
    // just enough. The walk is told at the press in both cases, before the length is known.
    EXPECT_EQ(swipe({10, 10}, {10, 89}), "hide walk10 ");
    EXPECT_EQ(swipe({10, 10}, {10, 90}), "hide walk10 jump10 ");
    // The press lands on the square, so there is neither walk nor jump, however long the swipe.
    EXPECT_EQ(swipe({550, 50}, {10, 50}), "hide ");
    proxy->setEnable(false);
    // A disabled proxy does not even tell "hide".
    EXPECT_EQ(swipe({10, 10}, {10, 90}), "");
}

TEST_F(StageProxyTest, OnlyItsOwnFingerEndsASwipe) {
    stage->addChild(make<Stick>(0, 400));
    // The first finger holds the stick, the second presses bare ground. Lifting the first tells
    // nothing; lifting the second, 100 further down, completes the jump.
    stage->touchBegin(1, {50, 450});
    stage->touchBegin(2, {300, 100});
    ear->log.clear();
    stage->touchEnd(1, {50, 450});
    EXPECT_EQ(ear->log, "");
    stage->touchEnd(2, {300, 200});
    EXPECT_EQ(ear->log, "jump300 ");
    // A long swipe that starts on the stick is no jump, and a press there does not tell "hide"
    // either.
    EXPECT_EQ(swipe({50, 450}, {500, 450}, 3), "stick3 ");
}

TEST_F(StageProxyTest, APressPicksTheTopmostObjectThatAgrees) {
    stage->addChild(make<Figure>("low", 100, 100));
    stage->addChild(make<Figure>("high", 100, 100));
    stage->addChild(make<Figure>("closed", 100, 100, false));
    // "closed" was added last and lies on top, but it refuses, so the press goes on to "high" and
    // stops there before "low".
    EXPECT_EQ(swipe({150, 150}, {150, 150}), "hide high ");
    // All three refuse this point, yet it does not count as bare ground: no walk is told.
    EXPECT_EQ(swipe({195, 150}, {195, 150}), "hide ");
}

TEST_F(StageProxyTest, FramesGoOnWithoutInput) {
    int steps = 0;
    struct Counter : Object, IAnimatable {
        int& steps;
        explicit Counter(int& steps) : steps(steps) {}
        void advanceTime(double) override { ++steps; }
    };
    auto counter = make<Counter>(steps);
    juggler().add(counter);
    proxy->setEnable(false);
    // The frame event still steps the juggler once although the proxy is disabled.
    stage->dispatch(events::ENTER_FRAME);
    EXPECT_EQ(steps, 1);
}

} // namespace
