/*
 * Drives buttons and labels through a stage with made-up touches and checks clicks, looks and
 * sizes. The three skins of a button differ in colour, so one pixel tells which state it shows,
 * and record() gathers the events a test then counts. Time passes by wait(), which lets the tests
 * stand just inside or just outside the span in which two taps count as quick. The last test needs
 * no stage and looks at the formats of the text classes alone.
 */
#include "UiTest.h"
#include "ui/UiButton.h"

using namespace platform;

namespace ui {

constexpr uint32_t normalLook = 0x0000ff, downLook = 0xff0000, disabledLook = 0x808080;

struct ButtonTest : UiTest {
    Ref<UiButton> button(std::optional<std::string> label = {}) {
        auto made = make<UiButton>(skin(80, 40, normalLook), skin(80, 40, downLook),
                                   skin(80, 40, disabledLook), std::move(label));
        stage.addChild(made);
        return made;
    }
    uint32_t look(UiButton& button) { return pixel(button, 2, 2); }
};

TEST_F(ButtonTest, IsClickedWhenThePressEnds) {
    for (const bool touch : {true, false}) {
        stage.touchSupported = touch;
        const auto b = button();
        const auto clicks = record(*b, {UiButton::CLICKED});
        stage.touchBegin(1, {5, 5});
        EXPECT_EQ(look(*b), downLook);
        stage.touchMove(1, {7, 5});
        EXPECT_TRUE(clicks->empty());
        // Sliding off ends the press and clicks at once, so lifting the finger later must not
        // click again.
        stage.touchMove(1, {200, 5}); // slides off: a click, too
        EXPECT_EQ(look(*b), normalLook);
        EXPECT_EQ(clicks->size(), 1u);
        stage.touchEnd(1, {200, 5});
        EXPECT_EQ(clicks->size(), 1u);
        tap(5, 5);
        EXPECT_EQ(clicks->size(), 2u);
        stage.touchBegin(1, {5, 5});
        stage.touchesLost(); // the program is put away: nothing is chosen
        EXPECT_EQ(look(*b), normalLook);
        EXPECT_EQ(clicks->size(), 2u);
        stage.removeChildren();
    }
}

TEST_F(ButtonTest, TheSecondOfTwoQuickTapsIsForNothingElse) {
    // The span is 300, so 299 is the longest whole wait that still lies inside it.
    constexpr int64_t quick = 299;
    const auto plus = button(), beside = button(), below = button();
    uint32_t entry = 1;
    plus->subject = [&entry] { return entry; };
    beside->setX(80);
    below->setY(200);
    const auto clicks = record(*plus, {UiButton::CLICKED}), others = record(*beside, {UiButton::CLICKED}),
               after = record(*below, {UiButton::CLICKED});
    // `plus` ends at x = 80, where its neighbour begins. Quick taps count on the same button and
    // on a neighbour that was there before: three here, one there.
    tap(75, 5), tap(75, 5), tap(85, 5), tap(75, 5);
    EXPECT_EQ(clicks->size(), 3u);
    EXPECT_EQ(others->size(), 1u);
    stage.touchBegin(1, {75, 5}), stage.touchBegin(2, {85, 5}); // two thumbs
    stage.touchEnd(2, {85, 5}), stage.touchEnd(1, {75, 5});
    EXPECT_EQ(clicks->size() + others->size(), 6u);

    // `subject` tells what the button stands for. Once that has changed, a quick tap is dropped,
    // as it was meant for the old entry; after 300 a tap counts again.
    entry = 2; // the next one has moved up
    tap(75, 5);
    EXPECT_EQ(clicks->size(), 4u);
    wait(quick + 1), tap(75, 5);
    EXPECT_EQ(clicks->size(), 5u);
    wait(quick + 1), stage.touchBegin(1, {75, 5});
    // The entry differs between press and release, so even a slow tap is dropped.
    entry = 3; // and again, under the finger
    stage.touchEnd(1, {75, 5});
    EXPECT_EQ(clicks->size(), 5u);

    tap(75, 5);
    // Now another button comes to lie under the finger. A tap after 299 does not reach it, but one
    // more makes 300 and the next tap does, so the dropped tap did not start the span anew.
    plus->setVisible(false);
    below->setY(0);
    wait(quick), tap(75, 5);
    EXPECT_TRUE(after->empty());
    wait(1), tap(75, 5);
    EXPECT_EQ(after->size(), 1u);
}

TEST_F(ButtonTest, DisabledItAnswersToNothing) {
    const auto b = button("a");
    const auto clicks = record(*b, {UiButton::CLICKED});
    stage.touchBegin(1, {5, 5});
    b->setEnabled(false);
    stage.touchEnd(1, {5, 5});
    tap(5, 5);
    // This event changes the look without a click, and a disabled button ignores it.
    b->dispatch(UiItem::SELECTED);
    EXPECT_TRUE(clicks->empty());
    EXPECT_EQ(look(*b), disabledLook);
    b->setEnabled(true);
    EXPECT_EQ(look(*b), normalLook);
    b->dispatch(UiItem::SELECTED);
    EXPECT_EQ(look(*b), downLook);
    b->dispatch(UiItem::CANCEL_SELECTED);
    EXPECT_EQ(look(*b), normalLook);
    EXPECT_TRUE(clicks->empty());
    tap(5, 5);
    EXPECT_EQ(clicks->size(), 1u);
}

TEST_F(ButtonTest, DisabledDuringAPressItDoesNotStayDown) {
    // There is no disabled skin, so the normal one must show after the press and not the one for
    // down, which has colour 2.
    const auto b = make<UiButton>(skin(100, 40, 1), skin(100, 40, 2));
    stage.addChild(b);
    stage.touchBegin(1, {5, 5});
    b->setEnabled(false);
    stage.touchEnd(1, {5, 5});
    EXPECT_EQ(pixel(*b, 5, 5), 1u);
}

TEST_F(ButtonTest, AHandlerMayEndTheButton) {
    auto b = button();
    b->on(UiButton::CLICKED, &stage, [&](Event&) {
        // The stage and then the test give up their references while the button is still sending
        // the event, so it has to last until the handler has returned.
        b->removeFromParent();
        b->dispose();
        b = nullptr;
    });
    tap(5, 5);
    EXPECT_EQ(b, nullptr);
}

TEST_F(ButtonTest, IsSizedByItsLabelOrByItsOwner) {
    const auto plain = button("\u4e00\u4e00");
    // Two signs of 24 and 4 for the edges make 52. The button adds 20, which gives 72.
    const double labelWidth = 2 * 24 + 4;
    EXPECT_EQ(plain->width(), labelWidth + 20);
    plain->setLabel("<b>\u4e00</b>");
    EXPECT_EQ(plain->label(), "\u4e00");
    EXPECT_EQ(plain->width(), 24 + 4 + 20);
    plain->setIsAutoSize(false);
    plain->setSize(140, 60);
    // The label is 28 wide and is centred in the 140 set by the owner, so it starts at 56.
    EXPECT_EQ(plain->getChildAt(1)->x(), (140 - 28) / 2);

    // The grid leaves 8 on the left and 30 - 8 - 14 = 8 on the right, so the width is 28 + 16 =
    // 44, and the label starts 6 down, at the grid's top edge.
    auto gridded = make<UiButton>(skin(30, 30), nullptr, nullptr, "\u4e00", 0xffffff, 24, Rect{8, 6, 14, 18});
    EXPECT_EQ(gridded->width(), 28 + 16);
    EXPECT_EQ(gridded->getChildAt(1)->y(), 6);
    auto bare = make<UiButton>(skin(30, 30), nullptr, nullptr, std::nullopt, 0, 24, Rect{8, 6, 14, 18});
    EXPECT_EQ(bare->width(), 30);
    bare->setSize(120, 50);
    EXPECT_EQ(bare->width(), 120);
    EXPECT_EQ(bare->height(), 50);
    // A mirrored button keeps its place: its bounds start at 0 and not at -120.
    bare->setTurnX(-1);
    EXPECT_EQ(bare->bounds(), (Rect{0, 0, 120, 50}));
}

TEST(UiText, PresetsKeepTheirFormats) {
    auto label = make<UiLabel>("a", 0x112233, 20, TextAlign::center);
    label->setWidth(200);
    label->setText("\u4e00");
    EXPECT_EQ(label->width(), 200);
    EXPECT_EQ(label->height(), label->textHeight() + 3);
    label->setHtmlText("<font color='#ff0000'>x</font>");
    label->setText("y"); // looks as the markup did as a whole
    EXPECT_EQ(label->commonFormat().colour, 0xff0000u);
    label->setTextColor(0x00ff00);
    EXPECT_EQ(label->commonFormat().colour, 0x00ff00u);
    EXPECT_TRUE(make<UiLinkLabel>("x")->commonFormat().underline);

    auto area = make<UiTextArea>(20, 0x112233);
    // 44 has room for two signs of 20 and 4 for the edges. The third goes to a second line, hence
    // a height above 40.
    area->setWidth(44);
    area->setText("\u4e00\u4e00\u4e00");
    EXPECT_GT(area->height(), 40);
    // Unlike a label, a text area leaves the text it shows as it is; the new colour holds from the
    // next setText.
    area->setTextColor(0x00ff00);
    EXPECT_EQ(area->commonFormat().colour, 0x112233u);
    area->setText("z");
    EXPECT_EQ(area->commonFormat().colour, 0x00ff00u);
}

} // namespace ui
