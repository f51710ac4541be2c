/*
 * Checks a progress bar and the slider built on one, by reading pixels, positions and recorded
 * events. Progress runs from 0 to 1 and fills the bar's width; the slider turns a point on its
 * track into such a value and centres the handle on it. Fingers are played through the stage, so a
 * slider has to be added to it before a tap can reach it.
 */
#include "UiTest.h"
#include "ui/UiSlider.h"

using namespace platform;

namespace ui {

struct ProgressTest : UiTest {
    Ref<UiProgressBar> bar = make<UiProgressBar>(skin(20, 10, 0xff0000), Rect{}, 100, 10);
};

TEST_F(ProgressTest, ShowsAFraction) {
    EXPECT_EQ(bar->progress(), 1);
    bar->setProgress(0.25);
    EXPECT_EQ(pixel(*bar, 24, 5), 0xff0000u);
    EXPECT_EQ(pixel(*bar, 26, 5), 0u);
    bar->setProgress(1.7);
    EXPECT_EQ(bar->progress(), 1);
    bar->setProgress(-2);
    EXPECT_EQ(bar->progress(), 0);
    bar->setProgress(0.5);
    bar->moveProgressBar(10, 4);
    bar->setSize(200, 12);
    // The fill starts at the moved origin and takes half of the new width: 10 + 0.5 * 200 = 110,
    // so 108 is inside and 112 outside.
    EXPECT_EQ(pixel(*bar, 108, 8), 0xff0000u);
    EXPECT_EQ(pixel(*bar, 112, 8), 0u);
}

TEST_F(ProgressTest, GlidesWhenAskedTo) {
    bar->setProgress(0);
    bar->isTween = true;
    const auto ends = record(*bar, {events::COMPLETE});
    bar->setProgress(0.4);
    wait(200);
    // The new target arrives during the first glide and redirects it, so COMPLETE is raised once
    // and not once per target.
    bar->setProgress(0.6);
    wait(200);
    EXPECT_GT(bar->progress(), 0.1);
    EXPECT_LT(bar->progress(), 0.6);
    EXPECT_TRUE(bar->isTweening());
    wait(400);
    EXPECT_EQ(bar->progress(), 0.6);
    EXPECT_EQ(ends->size(), 1u);
    EXPECT_FALSE(bar->isTweening());
}

struct SliderTest : UiTest {
    Ref<UiButton> handle = make<UiButton>(skin(40, 40));
    Ref<UiSlider> slider = make<UiSlider>(make<NineSlice>(skin(20, 20), Rect{5, 5, 10, 10}),
                                          make<UiProgressBar>(skin(20, 10), Rect{}, 100, 10), handle);
    std::shared_ptr<std::vector<std::string>> heard;
    SliderTest() {
        slider->setSize(300, 30);
        stage.addChild(slider);
        heard = record(*slider, {events::CHANGE, events::COMPLETE});
    }
};

TEST_F(SliderTest, PutsTheHandleOverThePoint) {
    EXPECT_EQ(slider->pad(), 5);
    slider->setPos(0.5);
    // The track is 300 - 2 * 5 = 290 wide, so its middle is 5 + 145 = 150, and the 40 wide handle
    // starts 20 before that.
    EXPECT_EQ(handle->x(), 130);
    slider->setPos(1 / 3.0);
    EXPECT_EQ(slider->pos(), 0.33);
    slider->setPosRange(-0.1, 1);
    slider->setPos(0);
    EXPECT_EQ(slider->pos(), 0);
    // A new range also corrects the current position: 0 is lifted to 0.01 without a call to
    // setPos.
    slider->setPosRange(0.01, 1);
    EXPECT_EQ(slider->pos(), 0.01);
    slider->setPos(0);
    EXPECT_EQ(slider->pos(), 0.01);
}

TEST_F(SliderTest, FollowsTapsAndDrags) {
    using testing::ElementsAre;
    for (const bool touch : {true, false}) {
        stage.touchSupported = touch;
        slider->setPos(1);
        heard->clear();
        tap(150, 20);
        EXPECT_EQ(slider->pos(), 0.5);
        EXPECT_THAT(*heard, ElementsAre("change", "complete"));
        if (!touch) break; // the handle listens to touches
        stage.touchBegin(1, {150, 20});
        // A drag counts the distance from the last touch point: 29 of 290 is 0.1, which takes 0.5
        // to 0.6.
        stage.touchMove(1, {179, 90});
        EXPECT_EQ(slider->pos(), 0.6);
        stage.touchMove(1, {900, 90});
        EXPECT_EQ(slider->pos(), 1);
        stage.touchMove(1, {871, 90}); // back at once, from wherever the finger is
        EXPECT_EQ(slider->pos(), 0.9);
        stage.touchEnd(1, {871, 90});
        EXPECT_EQ(heard->back(), "complete");
        stage.touchMove(1, {300, 90});
        EXPECT_EQ(slider->pos(), 0.9);
    }
}

TEST_F(SliderTest, ADragEndsWithTheSlider) {
    // The slider starts at 1, so the handle covers 275 to 315 and this touch lands on it.
    stage.touchBegin(1, {285, 20});
    slider->removeFromParent();
    stage.touchMove(1, {100, 20});
    EXPECT_EQ(slider->pos(), 1);
    EXPECT_TRUE(heard->empty());
    // With no size set and a bar of zero width, taps must still leave a proper number in pos().
    auto unsized =
        make<UiSlider>(make<NineSlice>(skin(20, 20)), make<UiProgressBar>(skin(2, 2), Rect{}, 0, 0),
                       make<UiButton>(skin(40, 40)));
    stage.addChild(unsized);
    tap(2, 2), tap(45, 2);
    EXPECT_EQ(unsized->pos(), 1);
}

} // namespace ui
