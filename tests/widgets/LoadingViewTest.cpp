#include "widgets/LoadingView.h"

#include "config/Common.h"
#include "config/Config.h"
#include "config/Layers.h"
#include "platform/Runtime.h"

#include <gtest/gtest.h>

namespace widgets {

using namespace platform;
using config::Layers;

struct LoadingViewTest : testing::Test {
    Stage& stage = runtime().stage();
    Ref<Container> game = make<Container>();
    Container* mask = nullptr;

    LoadingViewTest() {
        platform::clock().driveByHand();
        config::Config::dpi = 200;
        config::Config::STAGEWIDTH = 960;
        config::Config::STAGEHEIGHT = 640;
        stage.resize(960, 640);
        stage.addChild(game);
        game->setTouchable(false);
        config::Common::game = game.get();
        for (int i = 0; i <= Layers::MASK; ++i) game->addChild(make<Container>());
        mask = Layers::get(Layers::MASK);
        mask->setTouchable(false);
        mask->setTouchChildren(false);
    }
    ~LoadingViewTest() override {
        config::Common::game = nullptr;
        stage.removeChildren();
    }
    bool touchesPass() { return stage.objectUnder({480, 320}) == &stage; }
    void wait(int seconds) {
        while (seconds--) {
            platform::clock().advance(1000);
            platform::clock().runTimers();
        }
    }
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
}

TEST_F(LoadingViewTest, ARecordingEndsAfterTenSeconds) {
    int stopped = 0;
    ChatSoundLoading::stopRecord = [&] { ++stopped; };
    ChatSoundLoading::show();
    wait(9);
    EXPECT_EQ(mask->numChildren(), 1);
    EXPECT_EQ(stopped, 0);
    wait(1);
    EXPECT_EQ(mask->numChildren(), 0);
    EXPECT_EQ(stopped, 1);
    ChatSoundLoading::stopRecord = nullptr;
}

} // namespace widgets
