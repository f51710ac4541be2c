/*
 * Checks that a sliding panel can be turned round in mid-slide, and that a team cell copes with
 * odd values and reuse.
 */
#include "WidgetsTest.h"
#include "widgets/CatapultPage.h"
#include "widgets/TeamPlayerInfo.h"

namespace widgets {

using SidePanelsTest = WidgetsTest;

TEST_F(SidePanelsTest, ATapDuringTheSlideReversesIt) {
    struct Wide : CatapultRender {
        void construct() override {
            CatapultRender::construct();
            setExtent(300, 20);
        }
    };
    const auto panel = make<CatapultPage>();
    stage.addChild(panel);
    panel->render(ui::kind<Wide, CatapultRender>());
    panel->render(ui::kind<CatapultRender>()); // the first content stays
    const platform::DisplayObject& slider = *panel->getChildAt(0);

    tap(5, 5);
    wait(800);
    // The content of 300 slides out of view by 310, which shows too that the second render() did
    // not replace it.
    EXPECT_EQ(slider.x(), -310);
    tap(5, 5);
    EXPECT_TRUE(panel->isShowabled());
    wait(375);
    const double halfway = slider.x();
    tap(5, 5);
    wait(10);
    // The slide turns round from where it is; a jump to either end would be far from halfway.
    EXPECT_NEAR(slider.x(), halfway, 5);
    wait(800);
    EXPECT_EQ(slider.x(), -310);
}

TEST_F(SidePanelsTest, ATeamCellBearsAMaximumOfZeroAndIsResetForTheNextMember) {
    const auto cell = make<TeamPlayerInfo>();
    auto& panel = dynamic_cast<PlayerInfo&>(*cell->getChildAt(0));
    const auto& life = dynamic_cast<RedProgressBar&>(*panel.getChildAt(2));
    cell->updateHp(30, 120);
    EXPECT_EQ(life.progress(), 0.25);
    // A maximum of 0 must not be divided by; the bar shows 0.
    cell->updateHp(30, 0);
    EXPECT_EQ(life.progress(), 0);

    cell->updateStaus(0);
    EXPECT_FALSE(panel.getChildAt(0)->filters().empty());
    cell->clear();
    EXPECT_TRUE(panel.getChildAt(0)->filters().empty());
    EXPECT_EQ(panel.levelLabel().text(), "");
}

} // namespace widgets
