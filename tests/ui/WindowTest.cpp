/*
 * Checks how windows and alert boxes are laid out, how they close and what they tell their
 * listeners. A window leaves the display first, then raises CLOSE, and is disposed of after that,
 * so a listener can still use it. An alert hands its handler the flag of the pressed button and
 * then goes away. Several tests lay a full-size sprite below to see which taps fall through, and
 * wait 300 ms where a tap is meant to count.
 */
#include "UiTest.h"
#include "ui/Alert.h"
#include "ui/UiWindow.h"

using namespace platform;

namespace ui {

struct WindowTest : UiTest {};

TEST_F(WindowTest, ClosesOffTheDisplayThenEnds) {
    auto content = make<UiPage>();
    auto close = make<UiButton>(skin(60, 40));
    auto window = make<UiWindow>(800, 500, content, skin(50, 50), Rect{10, 10, 30, 30}, close);
    EXPECT_TRUE(window->isInit());
    EXPECT_EQ(window->width(), 800);
    // The close button sits flush with the right edge: 800 - 60 = 740.
    EXPECT_EQ(close->x(), 740);
    stage.addChild(window);
    // The checks inside the listener would be skipped unnoticed if it were not called, so the flag
    // proves that it ran.
    bool told = false;
    window->on(events::CLOSE, &stage, [&](Event&) {
        told = true;
        EXPECT_EQ(window->parent(), nullptr);
        EXPECT_FALSE(window->disposed());
    });
    tap(745, 5);
    EXPECT_TRUE(told);
    EXPECT_TRUE(content->disposed());

    const auto below = UiUtils::getBaseSpriteRec(960, 640);
    stage.addChildAt(below, 0);
    const auto presses = record(*below, {events::TOUCH_BEGIN});
    tap(745, 5); // the second of two quick taps on the close button
    EXPECT_TRUE(presses->empty());
    wait(300);
    tap(745, 5);
    EXPECT_EQ(presses->size(), 1u);
}

// A page for an alert to hold: the box takes its size from the two methods, and render receives
// the parameter given to show.
struct NumberPage : IAlertRender {
    double renderWidth() const override { return 200; }
    double renderHeight() const override { return 150; }
    void render(const Value& params) override { number = params.integer(); }
    int number = 0;
};

struct AlertTest : UiTest {
    Ref<Container> layer = make<Container>();
    std::vector<int> answers;
    // Collects each answer as a number, in the order given, so that a missing or doubled answer
    // shows up in the list.
    Alert::Handler handler{&stage, [this](CloseEvent& e) { answers.push_back(int(e.buttonType)); }};

    AlertTest() {
        stage.addChild(layer);
        Alert::init(layer.get(), 960, 540);
        Alert::Skin look;
        look.background = [] { return make<NineSlice>(skin(111, 132), Rect{30, 48, 51, 36}); };
        look.button = [](const std::string& label, uint32_t, double) {
            auto button = make<UiButton>(skin(100, 50), nullptr, nullptr, label);
            // With a fixed size of 100 by 50 the expected places do not depend on the label or the
            // font.
            button->setIsAutoSize(false);
            button->setSize(100, 50);
            return button;
        };
        look.closeButton = [] { return make<UiButton>(skin(40, 40)); };
        Alert::setSkin(look);
    }
    // Returns the x and y of the button row, then the x of each button within it. The box is the
    // alert's second child, above the dimmed screen, and the row is the last child of the box.
    static std::vector<double> row(Alert& alert) {
        std::vector<double> places;
        const auto& box = static_cast<Container&>(*alert.getChildAt(1));
        const auto& buttons = static_cast<Container&>(*box.getChildAt(box.numChildren() - 1));
        places = {buttons.x(), buttons.y()};
        for (const auto& button : buttons.children()) places.push_back(button->x());
        return places;
    }
    void press(Alert& alert, size_t index) {
        const auto& box = static_cast<Container&>(*alert.getChildAt(1));
        const auto& buttons = static_cast<Container&>(*box.getChildAt(box.numChildren() - 1));
        // Going through toStage lets the tap hit the button wherever the box was placed.
        const Point at = buttons.getChildAt(int(index))->toStage({5, 5});
        tap(at.x, at.y);
    }
};

TEST_F(AlertTest, LaysItselfOut) {
    using testing::ElementsAre;
    const auto two = Alert::show("提示", "短", Alert::YES | Alert::NO);
    const DisplayObject& box = *two->getChildAt(1);
    // The box is centred: 2 * 250 + 460 = 960. Its width of 460 is the row of 452 with 4 on either
    // side.
    EXPECT_EQ(box.x(), 250);
    EXPECT_EQ(box.y(), 161);
    EXPECT_THAT(row(*two), ElementsAre(4, 155, 0, 352));
    // The outer buttons keep to the ends and the rest share the space: (452 - 3 * 100) / 2 = 76
    // between them, so the second starts at 176. A single button is centred instead, at (460 -
    // 100) / 2 = 180.
    EXPECT_THAT(row(*Alert::show("", "", Alert::YES | Alert::OK | Alert::INGOT)),
                ElementsAre(4, 155, 0, 176, 352));
    EXPECT_THAT(row(*Alert::show("", "", Alert::OK)), ElementsAre(180, 155, 0));
}

TEST_F(AlertTest, AnswersWithTheButtonsFlag) {
    auto below = UiUtils::getBaseSpriteRec(960, 640);
    stage.addChildAt(below, 0);
    const auto presses = record(*below, {events::TOUCH_BEGIN});
    const auto first = Alert::show("", "", Alert::YES | Alert::NO, handler);
    tap(5, 5); // the dimmed screen
    EXPECT_TRUE(presses->empty());
    press(*first, 1); // the second of two quick taps
    EXPECT_THAT(answers, testing::IsEmpty());
    wait(300);
    press(*first, 1);
    // The answer 2 is the button's flag, while its index in the row is 1.
    EXPECT_THAT(answers, testing::ElementsAre(2));
    EXPECT_TRUE(first->disposed());

    // A box that another one pushes off the screen never answers; the close button answers 0.
    const auto dropped = Alert::show("", "", Alert::OK, handler);
    const auto next = Alert::show("", "", 0, handler);
    EXPECT_TRUE(dropped->disposed());
    wait(300);
    // With no button flags given, the second child of the box is the close button.
    const Point close = static_cast<Container&>(*next->getChildAt(1)).getChildAt(1)->toStage({5, 5});
    tap(close.x, close.y);
    EXPECT_THAT(answers, testing::ElementsAre(2, 0));
    EXPECT_EQ(layer->numChildren(), 0);
}

TEST_F(AlertTest, AHandlerMayShowTheNextBox) {
    const auto first =
        Alert::show("", "", Alert::OK, {&stage, [](CloseEvent&) { Alert::show("", "again"); }});
    press(*first, 0);
    EXPECT_EQ(layer->numChildren(), 1);
    EXPECT_FALSE(layer->getChildAt(0)->disposed());
}

TEST_F(AlertTest, HoldsAPage) {
    const auto alert = Alert::show("", kind<NumberPage, IAlertRender>(), Alert::OK, {}, 7);
    EXPECT_EQ(dynamic_cast<NumberPage*>(alert->getItemRender())->number, 7);
    // The box is the page plus the side borders of its skin: 200 + 30 + 30. The page starts below
    // the top border at 48, and a new button label does not move it.
    EXPECT_EQ(static_cast<Container&>(*alert->getChildAt(1)).getChildAt(0)->width(), 260);
    alert->resetBtnLbl(Alert::OK, "立即下载");
    EXPECT_EQ(alert->getItemRender()->y(), 48);
}

} // namespace ui
