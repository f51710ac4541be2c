/*
 * Plays small scripts against widgets, pictures and the world, and holds the complaints of failing
 * steps to the expected words. Objects built here go onto the tool tip layer under a name, which a
 * script writes without quotes; quoted words stand for shown text. Scripts run one after another
 * on the same live game, so what one taps, scrolls or walks is still so for the next. The widget
 * and picture tests wait for the login button first, while the world test sets up a role and then
 * enters.
 */
#include "app/GameTest.h"
#include "config/Layers.h"
#include "config/Pools.h"
#include "config/events/HintEventList.h"
#include "platform/core/Log.h"
#include "stores/CustomRoles.h"
#include "ui/AssetsManager.h"
#include "ui/UiTabs.h"
#include "widgets/Buttons.h"
#include "widgets/HintView.h"
#include "world/Scene.h"

#include <gmock/gmock.h>

using namespace platform;
using namespace ui;

namespace {

// A row that shows its id.
struct NumberRow : UiItem {
    Ref<UiLabel> label = make<UiLabel>("0");

    // The rectangle goes in before the label, so the number is drawn on top of it.
    void initUi() override {
        UiItem::initUi();
        addChild(UiUtils::getShapeRect(100, 40));
        addChild(label);
    }
    // The id becomes the row's text, and that text is how a script finds it, as in: tap row with
    // "27" in list.
    void setData(uint32_t id) override {
        UiItem::setData(id);
        label->setText(std::to_string(id));
    }
};

class ScriptStepsTest : public app::GameTest {
protected:
    // Hands the object back with its own type, so that a caller can go on with setData(),
    // setEnabled() or on() in the same expression.
    template <class T>
    Ref<T> show(const std::string& name, Ref<T> object, double x, double y) {
        object->setName(name);
        object->moveTo(x, y);
        config::Layers::get(config::Layers::TOOL_TIP)->addChild(object);
        return object;
    }
    // The last error that a failing script logs.
    std::string complaintOf(const std::string& script) {
        std::string last;
        // Each logged line overwrites the one before, so the last remains. The sink refers to a
        // local variable, so the former sink must be back in place before this method returns.
        const LogSink before = setLogSink([&](LogLevel, std::string_view line) { last = line; });
        const bool passed = play(script);
        setLogSink(before);
        // A script that passes against expectation gives a text that matches no complaint, so the
        // check fails and says why.
        return passed ? "it passed" : last;
    }
    struct Case {
        const char *passes, *fails, *complaint;
    };
    // The passing script of a case runs first and prepares the failing one: once "two" has been
    // tapped, "one" is found unselected. The order of the cases counts too.
    void check(std::initializer_list<Case> cases) {
        for (const Case& entry : cases) {
            EXPECT_TRUE(play(entry.passes));
            EXPECT_THAT(complaintOf(entry.fails), testing::HasSubstr(entry.complaint));
        }
    }
};

TEST_F(ScriptStepsTest, KnowTheWidgets) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    Ids ids;
    // The ids end at 30, so "31" is a text that no row can have.
    for (int id = 1; id <= 30; ++id) ids->push_back(id);
    show("list", make<UiVList>(kind<NumberRow, UiItem>(), 100, 170), 10, 10)->setData(ids);
    // Pages of two by two hold four rows. The page with "6" therefore has 5, 6, 7 and 8, and its
    // 3rd row is "7". The row count still covers all 30, not the four in sight.
    show("grid", make<UiTurnPages>(kind<NumberRow, UiItem>(), 2, 2), 200, 10)->setData(ids);
    const auto tab = [](const char* label) {
        return make<UiTabButton>(nullptr, nullptr, nullptr, nullptr, label);
    };
    show("tabs", make<UiTabButtons>(std::vector{tab("one"), tab("two")}), 500, 10);
    // The blanks around the text do not matter to a script, which finds the button by "off".
    show("off", make<widgets::YellowButton>(" off "), 500, 100)->setEnabled(false);
    // The hint carries markup, but the scripts expect the toast as plain words.
    show("hint", make<widgets::YellowButton>("hint"), 500, 200)->on(UiButton::CLICKED, nullptr, [](Event&) {
        widgets::HintView::hint("<b>no money</b>");
    });
    // The toast cases depend on what came before: a toast is still found 5 seconds after its tap,
    // is gone for the next script, and no longer counts once another button has been tapped.
    check({
        {R"(expect "off" is disabled)", "expect off is enabled", "off is disabled"},
        {"expect hint is enabled", "expect list is enabled", "has no such state"},
        {"tap \"two\"\nexpect \"two\" is selected", R"(expect "one" is selected)", "is unselected"},
        {"expect list has 30 rows", "expect grid has 4 rows", "grid has 30 rows"},
        {"scroll list to \"27\"\ntap row with \"27\" in list\nexpect \"27\" is selected",
         R"(scroll list to "31")", R"("31" is not in list)"},
        {"scroll grid to \"23\"\nscroll grid to \"6\"\nexpect 3rd row in grid is \"7\"",
         R"(scroll off to "1")", "neither scrolls nor turns pages"},
        {"tap hint\nwait 5s\nexpect toast \"no money\"", R"(expect toast "no money")", "there was no toast"},
        {"tap hint\ntap off\nexpect no toast", "tap hint\nexpect no toast", R"(the toast "no money")"},
    });
    const std::string event(config::HintEventList::GLOBAL_HINT_SHOW);
    EXPECT_TRUE(play("raise " + event + " \"raised\"\nexpect \"raised\""));
    EXPECT_THAT(complaintOf("raise no_such_event"), testing::HasSubstr("no observer handles"));
}

TEST_F(ScriptStepsTest, APictureFailsOnPlaceholdersAndOnTextsWithoutRoom) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    const auto panel = show("panel", make<NineSlice>(Bitmap::create(9, 9, 0xff202020)), 0, 0);
    panel->setWidth(960);
    panel->setHeight(300);
    show("other", make<UiLabel>("other"), 100, 50);
    show("button", make<widgets::YellowButton>("press"), 100, 150);
    const auto label = show("label", make<UiLabel>("wide text      "), 0, 0);
    // The right edge comes to 980, which is 20 past the panel and the screen's 960.
    label->setX(960 - label->width() + 20); // only its blanks are beyond the edge
    EXPECT_TRUE(play("picture whole"));
    // Each place provokes one complaint: 930 leaves 30 before the screen's edge, 110,55 is just
    // inside the other label at 100,50, 90,160 runs into the button that starts at 100, and a
    // panel of 380 ends before a text that starts at 300 does.
    const struct {
        double x, y, panelWidth;
        const char* complaint;
    } cases[] = {{930, 0, 960, "is cut off"},
                 {110, 55, 960, "lies on \"other\" at 10"},
                 {90, 160, 960, "lies on the button"},
                 {300, 50, 380, "leaves its panel"}};
    for (const auto& [x, y, panelWidth, complaint] : cases) {
        label->moveTo(x, y);
        panel->setWidth(panelWidth);
        EXPECT_THAT(complaintOf("picture crowded"),
                    testing::AllOf(testing::HasSubstr("\"wide text\" at "), testing::HasSubstr(complaint)));
        // The same crowded picture passes once the label is excepted, so nothing else in it is at
        // fault.
        EXPECT_TRUE(play("picture crowded except \"wide text\""));
    }
    // The last case left the panel 380 wide; it must span the screen again to cover everything.
    panel->setWidth(960);
    config::Layers::get(config::Layers::TOOL_TIP)->addChild(panel); // hides them all
    EXPECT_TRUE(play("picture hidden"));
    show("icon", make<Picture>(AssetsManager::getInstane().getEmbedResource("NoSuchKey")), 0, 0);
    check({{"picture icon unchecked", "picture icon", "a placeholder stands for the picture \"NoSuchKey\""}});
}

TEST_F(ScriptStepsTest, KnowTheWorld) {
    // Map and cell are set before the server is chosen, so that the hero enters at 40,50. Cell
    // 42,50 is then two steps away and in view, while 400,50 is far outside.
    const auto role = world.game->addRole("ann", "安")->role;
    role->mapId = 1003;
    role->tileX = 40;
    role->tileY = 50;
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    check({
        {"tap cell 42,50\nexpect figure hero is on cell 42,50", "tap cell 400,50", "is not on the screen"},
        {R"(expect figure "安")", "expect figure hero is on cell 1,1", "figure hero is on cell 42,50"},
    });
    world.scene->add({.id = 400'001, .type = 9'011, .place = {1003, 46, 50}, .name = "毒螯虫"});
    EXPECT_TRUE(play(R"(tap figure "毒螯虫")"));
    EXPECT_EQ(config::Pools::roles->selectedID, 400'001);
    // The passing script logs out, so the figure that was just selected can no longer be on the
    // screen.
    check({{"logout\nexpect loginButton", "expect figure 400001", "is not on the screen"}});
}

} // namespace
