#include "platform/ScriptPlayer.h"

#include "platform/core/Log.h"
#include "platform/text/TextField.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using namespace platform;

namespace {

struct ScriptTest : testing::Test {
    Folder pictures{testing::TempDir() + "/pictures"};
    Runtime runtime;
    Ref<Container> button = make<Container>(), cover = make<Container>();
    Ref<TextField> label = make<TextField>(), input = make<TextField>();
    std::string heard, said;
    LogSink before;

    ScriptTest() {
        pictures.remove("");
        runtime.open({.title = "", .width = 200, .height = 100, .headless = true});
        before = setLogSink([this](LogLevel, std::string_view line) { said += line; });
        button->setName("button");
        button->graphics().beginFill(0x336699);
        button->graphics().drawRect(0, 0, 60, 30);
        label->setText("Buy it");
        button->addChild(label);
        input->setName("input");
        input->setEditable(true);
        input->moveTo(100, 0);
        runtime.stage().addChild(button);
        runtime.stage().addChild(input);
        for (auto type : {events::TOUCH_BEGIN, events::TOUCH_MOVE, events::TOUCH_END, events::TOUCH_TAP})
            runtime.stage().on(type, nullptr, [this](Event& e) {
                const auto& touch = static_cast<PointerEvent&>(e);
                if (e.type != events::TOUCH_MOVE || touch.stageX == 90)
                    heard += std::string(e.type.substr(5)) + std::to_string(touch.id) + " ";
            });
    }
    ~ScriptTest() override { setLogSink(before); }
    bool play(std::string_view script) {
        said.clear();
        return playScript(runtime, script, "test", pictures);
    }
};

TEST_F(ScriptTest, TouchesWhatItNames) {
    EXPECT_TRUE(play("tap button # by name\n\ntap \"Buy\" finger 2\ndrag button to 90,90 during 100ms"))
        << said;
    EXPECT_EQ(heard, "Begin1 End1 Tap1 Begin2 End2 Tap2 Begin1 Move1 End1 ");
    EXPECT_TRUE(play("tap input\ntype \"a \\\"b\\\"\"\nkey Backspace\npicture done")) << said;
    EXPECT_EQ(input->text(), "a \"b");
    EXPECT_FALSE(decodePicture(*pictures.read("done.png")).empty());
}

TEST_F(ScriptTest, WaitsUntilSomethingCanBeReached) {
    cover->setName("cover");
    cover->graphics().beginFill(0);
    cover->graphics().drawRect(0, 0, 200, 100);
    runtime.stage().addChild(cover);
    platform::clock().driveByHand();
    platform::clock().after(5000, nullptr, [this] { cover->removeFromParent(); });
    EXPECT_TRUE(play("tap button\nwait without cover")) << said;
    EXPECT_GE(platform::clock().now(), 5000);
    EXPECT_TRUE(play("wait 10min")) << said;
}

TEST_F(ScriptTest, AFailedStepNamesItsLineAndLeavesAPicture) {
    EXPECT_FALSE(play("wait 1s\nwait for \"Sell\" in button within 2s"));
    EXPECT_EQ(said, "test, line 2: \"Sell\" in button is not on the screen");
    EXPECT_TRUE(pictures.exists("failed-line-2.png"));
    platform::clock().soon(nullptr, [] { throw std::runtime_error("broken"); });
    EXPECT_FALSE(play("wait 1s"));
    EXPECT_THAT(said, testing::EndsWith("test, line 1: the program reported an error"));
    // Mistakes are found before anything is played.
    for (const auto& [script, complaint] : {std::pair{"tap 1,1\ntip 2,2", "line 2: there is no step \"tip\""},
                                            {"wait 5", "line 1: 5 is no time such as 500ms, 2s or 1min"},
                                            {"tap", "line 1: a place, a name or a text is missing"},
                                            {"type \"a", "line 1: a text does not end"},
                                            {"tap 1,1 2", "line 1: 2 is one word too many"}}) {
        heard.clear();
        EXPECT_FALSE(play(script));
        EXPECT_THAT(said, testing::HasSubstr(complaint));
        EXPECT_EQ(heard, "");
    }
}

} // namespace
