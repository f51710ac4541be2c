#include "platform/ScriptPlayer.h"

#include "platform/core/Log.h"
#include "platform/script/Steps.h"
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
        label->setHtmlText("  <b>Buy</b>  it ");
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
    Ref<TextField> addText(const std::string& name, std::string_view text, double x, double y) {
        const auto field = make<TextField>();
        field->setName(name);
        field->setText(text);
        field->moveTo(x, y);
        runtime.stage().addChild(field);
        return field;
    }
    bool play(std::string_view script) {
        said.clear();
        return playScript(runtime, script, "test", pictures);
    }
};

TEST_F(ScriptTest, TouchesWhatItNames) {
    EXPECT_TRUE(play("tap button # by name\n\ntap \"Buy it\" finger 2\ndrag button to 90,90 during 100ms"))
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
    EXPECT_THAT(said, testing::HasSubstr("\n  button\n    \"Buy it\"\n  input"));
    EXPECT_THAT(said, testing::EndsWith("test, line 2: \"Sell\" in button is not on the screen"));
    EXPECT_TRUE(pictures.exists("failed-line-2.png"));
    platform::clock().soon(nullptr, [] { throw std::runtime_error("broken"); });
    EXPECT_FALSE(play("wait 1s"));
    EXPECT_THAT(said, testing::ContainsRegex("test, line 1: the program logged an error: .*broken"));
    // Mistakes are found before anything is played.
    for (const auto& [script, complaint] : {std::pair{"tap 1,1\ntip 2,2", "line 2: there is no step \"tip\""},
                                            {"wait 5", "line 1: 5 is no time such as 500ms, 2s or 1min"},
                                            {"tap", "line 1: a place, a name or a text is missing"},
                                            {"expect button is round", "line 1: there is no state round"},
                                            {"wait for 1,1", "line 1: 1,1 is a place"},
                                            {"include nothing.txt", "line 1: nothing.txt cannot be read"},
                                            {"type \"a", "line 1: a text does not end"},
                                            {"tap 1,1 2", "line 1: 2 is one word too many"}}) {
        heard.clear();
        EXPECT_FALSE(play(script));
        EXPECT_THAT(said, testing::HasSubstr(complaint));
        EXPECT_EQ(heard, "");
    }
}

TEST_F(ScriptTest, EachCheckCanPassAndFail) {
    addText("price", "500", 60, 41);
    addText("price", "7", 0, 42);
    addText("price", "two\nlines", 0, 65);
    const struct {
        const char *passes, *fails, *complaint;
    } cases[] = {
        {R"(expect "500")", R"(expect "5")", R"("5" is not on the screen)"},
        {R"(expect containing "50")", R"(expect containing "51")", "is not on the screen"},
        {R"(expect "lines")", R"(expect "line")", "is not on the screen"},
        {R"(expect 1st price is "7")", R"(expect 2nd price is "7")", R"(2nd price shows "500")"},
        {R"(expect button is containing "Buy")", R"(expect button is "Buy")", R"(shows "Buy it")"},
        {"expect 3rd price", "expect 4th price", "4th price is not on the screen"},
        {"expect price appears 3 times", "expect price appears 2 times", "is on the screen 3 times"},
        {R"(expect button with "Buy it")", R"(expect button with "7")", "is not on the screen"},
        {"expect shop is absent", "expect price is absent", "price is on the screen"},
        {"expect price in button is absent", "expect price in buton is absent", "buton is not on the screen"},
        {"background 1s", "foreground", "the program is not in the background"},
    };
    for (const auto& check : cases) {
        EXPECT_TRUE(play(check.passes)) << said;
        EXPECT_FALSE(play(check.fails)) << check.fails;
        EXPECT_THAT(said, testing::HasSubstr(check.complaint));
    }
}

TEST_F(ScriptTest, TellsWhatWentAwayFromWhatNeverCame) {
    const auto note = addText("note", "soon gone", 0, 50);
    platform::clock().driveByHand();
    platform::clock().after(500, nullptr, [&] { note->setVisible(false); });
    EXPECT_TRUE(play("wait 1s\nwait without note\nwait without \"soon gone\"")) << said;
    EXPECT_FALSE(play("wait without note"));
    EXPECT_THAT(said, testing::EndsWith("note has never been on the screen"));
    platform::clock().after(100, nullptr, [&] { note->setVisible(true); });
    EXPECT_FALSE(play("expect note is absent")) << "it was on its way";
    platform::clock().after(1000, nullptr, [&] { note->setText("other"); });
    EXPECT_FALSE(play("expect note is \"soon gone\" during 2s"));
}

TEST_F(ScriptTest, OnlyExpectedErrorsMayBeLogged) {
    script::addStep("complain", [](script::Line& line) -> script::Step {
        return [text = line.word("a text").text](script::Player&) { logError(text); };
    });
    EXPECT_TRUE(play("expect error \"disk\"\ncomplain \"the disk is full\"")) << said;
    EXPECT_FALSE(play("expect error \"disk\"\ncomplain disk\ncomplain line\nwait 1s"));
    EXPECT_THAT(said, testing::EndsWith("line 3: the program logged an error: line"));
    EXPECT_FALSE(play("expect error \"disk\"\nwait 1s"));
    EXPECT_THAT(said, testing::EndsWith("the expected error \"disk\" was not logged"));
    script::addStep("complain", nullptr);
}

TEST_F(ScriptTest, ScenesShareTheOpeningLinesAndIncludedLinesKeepTheirPlace) {
    const auto write = [&](std::string_view name, std::string_view text) {
        pictures.write(name, Bytes(text.begin(), text.end()));
    };
    write("parts/start.txt", "# the start\ntap a");
    write("main.txt", "include parts/start.txt\nscene one\ntap b\nscene two\ntap c");
    const auto scenes = script::readScenesOfFile(pictures.path("main.txt"));
    ASSERT_EQ(scenes.size(), 2u);
    ASSERT_EQ(scenes[1].lines.size(), 2u);
    EXPECT_THAT(scenes[1].lines[0].where(), testing::EndsWith("parts/start.txt, line 2"));
    EXPECT_EQ(scenes[1].lines[1].text, "tap c");
    write("parts/start.txt", "include ../main.txt");
    EXPECT_THROW(script::readScenesOfFile(pictures.path("main.txt")), script::Failure);
}

} // namespace
