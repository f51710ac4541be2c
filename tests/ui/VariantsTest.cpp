/*
 * Checks the special buttons, two-state switches and frame animations, mostly by the bounds of
 * their children and the bitmap on show. Layout is read straight after construction or a setter,
 * while clicks need the widget on the stage. Switch events carry the name of the state that was
 * left, not the one reached. Animations run on the hand-driven clock, so a frame changes only when
 * wait has moved time by a whole period.
 */
#include "UiTest.h"
#include "ui/AnimatedBitmap.h"
#include "ui/UiButtonVariants.h"
#include "ui/UiSwitch.h"

using namespace platform;

namespace ui {

struct VariantsTest : UiTest {};

TEST_F(VariantsTest, PicturesOnButtonsHaveTheirPlaces) {
    auto icon = make<UiIconButton>(skin(30, 30), nullptr, nullptr, skin(64, 64), Rect{8, 8, 14, 14});
    tap(0, 0); // before it has a height
    icon->setBgHeight(40);
    // The 64 pixel icon is scaled to 32, with 4 above and below it and 8 on either side, which
    // makes the button 8 + 32 + 8 = 48 wide.
    EXPECT_EQ(icon->getIcon().bounds(), (Rect{8, 4, 32, 32}));
    EXPECT_EQ(icon->bounds(), (Rect{0, 0, 48, 40}));

    auto caption = make<UiBitmapTextButton>(skin(120, 50));
    caption->moveLabel(-2, -5);
    caption->setBitmapLabel(skin(60, 20));
    // Centred, the label would be at (120 - 60) / 2 = 30 and (50 - 20) / 2 = 15. The offset of -2
    // and -5, though set before there was a label, gives 28 and 10.
    EXPECT_EQ(caption->getChildAt(1)->bounds(), (Rect{28, 10, 60, 20}));

    auto link = make<UiIconLinkButton>(skin(64, 64), skin(90, 30));
    // The icon shrinks to the height of the text picture, 30, and that picture follows after a gap
    // of 5.
    EXPECT_EQ(link->getChildAt(0)->bounds(), (Rect{0, 0, 30, 30}));
    EXPECT_EQ(link->getChildAt(1)->x(), 35);
    stage.addChild(link);
    const auto clicks = record(*link, {UiButton::CLICKED});
    tap(50, 10);
    EXPECT_EQ(clicks->size(), 1u);

    auto label = make<UiIconLabel>(skin(20, 20), 24, 0xffffff, false);
    label->setLabel("\u4e00\u4e00");
    // With false the icon comes after the text: two full-width characters of 24, 4 more for the
    // text field, and the gap of 2 that also shows in the 20 + 2 below.
    EXPECT_EQ(label->getChildAt(0)->x(), 2 * 24 + 4 + 2);
    EXPECT_EQ(make<UiIconLabel>(skin(20, 20), 24, 0xffffff)->getChildAt(1)->x(), 22);
}

TEST_F(VariantsTest, SwitchesSayWhichStateWasLeft) {
    using testing::ElementsAre;
    auto pair = make<UiSwitchButton>(skin(40, 40), nullptr, skin(40, 40), nullptr);
    stage.addChild(pair);
    const auto heard = record(*pair, {UiSwitchButton::FIRST_CLICKED, UiSwitchButton::LAST_CLICKED});
    tap(5, 5), tap(5, 5);
    EXPECT_THAT(*heard, ElementsAre("firstClicked", "lastClicked"));

    const auto first = skin(10, 10), last = skin(12, 12);
    auto box = make<UiSwitchIconButton>(skin(40, 40), nullptr, first, last);
    box->setY(100);
    stage.addChild(box);
    const auto changes = record(*box, {UiSwitchButton::FIRST_CLICKED, UiSwitchButton::LAST_CLICKED});
    tap(5, 105);
    EXPECT_FALSE(box->isFirst());
    EXPECT_EQ(box->getIcon().bitmap(), last.get());
    tap(5, 105);
    EXPECT_TRUE(box->isFirst());
    // The argument names the state to leave, so passing the current state switches to the other
    // one, as the next call does again.
    box->setIsFirst(true); // the other state, and silently
    EXPECT_FALSE(box->isFirst());
    box->setIsFirst(box->isFirst());
    EXPECT_TRUE(box->isFirst());
    // Unlike setIsFirst this is heard, under the name that a tap gives on the way back to the
    // first state.
    box->setSelectFirst(true);
    EXPECT_THAT(*changes, ElementsAre("firstClicked", "lastClicked", "lastClicked"));

    auto dot = make<UiSwitchIcon>(first, last);
    dot->setSelected(false);
    EXPECT_EQ(dot->bitmap(), last.get());
}

struct FramesTest : UiTest {
    // Four frames in two rows, each of its own colour.
    Ref<Bitmap> sheet = skin(20, 20);
    FramesTest() {
        // i / 2 has to stay an integer division to give the row. Frame 4, for i = 3, lies at (10,
        // 10), and the low byte of its colour is 4, so shown() reads as a frame number.
        for (int i = 0; i < 4; ++i)
            sheet->fill({i % 2 * 10.0, i / 2 * 10.0, 10, 10}, 0xff000001u + uint32_t(i));
    }
    static uint32_t shown(AnimatedBitmap& animation) { return animation.bitmap()->pixel(5, 5) & 0xff; }
};

TEST_F(FramesTest, PlayRoundAtTheirOwnRate) {
    auto animation = make<AnimatedBitmap>(sheet, 10, 10, FrameRateTimer(4), 4);
    std::vector<uint32_t> frames{shown(*animation)};
    animation->play();
    for (int i = 0; i < 5; ++i) {
        // Four frames a second make a period of 1000 / 4 = 250 ms, so each wait moves on by one
        // frame.
        wait(250);
        frames.push_back(shown(*animation));
    }
    EXPECT_THAT(frames, testing::ElementsAre(1, 2, 3, 4, 1, 2));
    // One period after the jump the picture is frame 4 itself, not the one that follows it.
    animation->gotoAndPlay(4);
    wait(250);
    EXPECT_EQ(shown(*animation), 4u);
    // Frames count from 1, and a number outside 1 to 4 is brought to the nearer end. Stepping
    // stops at the ends too and does not wrap as playing does.
    animation->gotoAndStop(10);
    EXPECT_EQ(animation->getCurrentFrame(), 4);
    animation->nextFrame();
    EXPECT_EQ(animation->getCurrentFrame(), 4);
    animation->gotoAndStop(0);
    animation->prevFrame();
    EXPECT_EQ(animation->getCurrentFrame(), 1);
    wait(1000);
    EXPECT_EQ(animation->getCurrentFrame(), 1);
    // A period is rounded to whole milliseconds: 1000 / 24 is 41.67, which gives 42.
    EXPECT_EQ(FrameRateTimer().interval(), 42);
    EXPECT_EQ(FrameRateTimer(8).interval(), 125);
}

TEST_F(FramesTest, PlayOnceEndsWithACall) {
    int ended = 0;
    // Declared ahead of its value because the callback captures it by reference and disposes of
    // the animation from within its own last tick.
    Ref<AnimatedBitmap> animation;
    animation =
        make<AnimatedBitmap>(sheet, 10, 10, FrameRateTimer(10), 3, true, Callback<>{nullptr, [&] {
                                                                                        ++ended;
                                                                                        animation->dispose();
                                                                                    }});
    animation->play();
    wait(200);
    EXPECT_EQ(shown(*animation), 3u);
    // The last frame gets its full period before the call: it appears at 200 ms, and the end is
    // not yet reported.
    EXPECT_EQ(ended, 0);
    wait(500);
    EXPECT_EQ(ended, 1);
    EXPECT_FALSE(animation->isPlaying());
}

TEST_F(FramesTest, AFaceCellPlaysItsFaceOrShowsAButton) {
    auto cell = make<UIFaceAnimateIcon>();
    cell->faceIcon = {nullptr, [&] { return make<AnimatedBitmap>(sheet, 10, 10, FrameRateTimer(4), 4); }};
    cell->type = 1;
    // Type and content are set before initUi, which makes the child: an animation from faceIcon,
    // already playing, or for VOICE the button that was handed in.
    cell->initUi();
    EXPECT_TRUE(dynamic_cast<AnimatedBitmap&>(*cell->getChildAt(0)).isPlaying());
    auto voice = make<UIFaceAnimateIcon>();
    const auto button = make<UiSwitchIconButton>(skin(9, 9), nullptr, nullptr, nullptr);
    voice->type = UIFaceAnimateIcon::VOICE;
    voice->setSoundBtn(button);
    voice->initUi();
    EXPECT_EQ(voice->getChildAt(0), button.get());
}

} // namespace ui
