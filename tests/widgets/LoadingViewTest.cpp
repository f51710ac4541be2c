/*
 * Checks that waiting screens come and go in the MASK layer, when they hold touches back, and that
 * a recording screen ends by itself.
 */
#include "widgets/LoadingView.h"

#include "WidgetsTest.h"

namespace widgets {

struct LoadingViewTest : WidgetsTest {
    Container* mask = Layers::get(Layers::MASK);

    // Touches pass if nothing that takes them lies over the middle of the stage, so that the stage
    // itself is hit.
    bool touchesPass() { return stage.objectUnder({480, 320}) == &stage; }
};

TEST_F(LoadingViewTest, TheScreenIsMadeOnceAndThenOnlyChanges) {
    LoadingView::hide();
    LoadingView::show("one", 0);
    ASSERT_EQ(mask->numChildren(), 1);
    auto* screen = static_cast<Container*>(mask->getChildAt(0));
    LoadingView::show("two", 1, 0.5);
    EXPECT_EQ(mask->getChildAt(0), screen);
    EXPECT_EQ(screen->getChildAt(0)->alpha(), 0);
    EXPECT_TRUE(touchesPass());
    LoadingView::hide();
    EXPECT_EQ(mask->numChildren(), 0);
}

TEST_F(LoadingViewTest, WaitingStopsTouches) {
    Loading::show();
    LoadingView2::show();
    EXPECT_FALSE(touchesPass());
    LoadingView2::hide();
    Loading::hide();
    EXPECT_EQ(mask->numChildren(), 0);
    EXPECT_TRUE(touchesPass());

    LoadingView::show();
    Loading::show();
    Loading::hide();
    EXPECT_FALSE(touchesPass()) << "nothing is seen below the loading screen";
    LoadingView::hide();
    EXPECT_TRUE(touchesPass());
}

TEST_F(LoadingViewTest, ARecordingEndsAfterTenSeconds) {
    int stopped = 0;
    ChatSoundLoading::stopRecord = [&] { ++stopped; };
    ChatSoundLoading::show();
    wait(9000);
    EXPECT_EQ(mask->numChildren(), 1);
    EXPECT_EQ(stopped, 0);
    wait(1000);
    EXPECT_EQ(mask->numChildren(), 0);
    EXPECT_EQ(stopped, 1);
    // The hook is static and its lambda refers to a local counter, so it must not outlive the
    // test.
    ChatSoundLoading::stopRecord = nullptr;
}

} // namespace widgets
