#include "UiTest.h"
#include "ui/Resize.h"
#include "ui/UiItem.h"
#include "ui/UiUtils.h"

using namespace platform;

namespace ui {

TEST(Resize, PicksTheLogicalStage) {
    struct {
        int width, height, stageWidth, stageHeight;
        double scaleX, scaleY;
    } const cases[] = {{1900, 1080, 1900, 1080, 1, 1},
                       {1920, 1080, 960, 540, 2, 2},
                       {1920, 1200, 960, 600, 2, 2},
                       {2048, 1536, 960, 640, 2048 / 960.0, 2.4}};
    for (const auto& c : cases) {
        Resize::calcResize(c.width, c.height);
        EXPECT_EQ(Resize::scaleWidth, c.stageWidth);
        EXPECT_EQ(Resize::scaleHeight, c.stageHeight);
        EXPECT_EQ(Resize::scaleX, c.scaleX);
        EXPECT_EQ(Resize::scaleY, c.scaleY);
        Point point{960, 480};
        EXPECT_EQ(&Resize::getStagePoint(point), &point);
        EXPECT_EQ(point.x, 960 / c.scaleX);
    }
    Resize::calcResize(960, 640);
}

struct ItemTest : UiTest {};

TEST_F(ItemTest, ACellShowsItsPressAndItsSelection) {
    const uint32_t normal = 0x0000ff, down = 0xff0000;
    auto cell = make<UiItem>(skin(20, 10, normal), skin(20, 10, down));
    cell->dispatch(UiItem::CANCEL_SELECTED);
    EXPECT_EQ(pixel(*cell, 5, 5), normal);
    cell->dispatch(UiItem::SELECTED);
    EXPECT_EQ(pixel(*cell, 5, 5), down);
    cell->dispatch(UiItem::CANCEL_SELECTED);
    EXPECT_EQ(pixel(*cell, 5, 5), normal);

    // A list marks the cell before the cell itself goes back to its normal look.
    cell->on(UiItem::CANCEL_SELECTED, &stage, [&](Event&) { cell->setIsSelected(true); });
    cell->dispatch(UiItem::SELECTED);
    cell->dispatch(UiItem::CANCEL_SELECTED);
    EXPECT_EQ(pixel(*cell, 5, 5), down);
    cell->clear();
    EXPECT_TRUE(cell->isSelected());
    cell->setTouchable(false);
    cell->setIsSelected(false);
    EXPECT_TRUE(cell->touchable());

    cell->setWidth(60);
    EXPECT_EQ(cell->width(), 60);
    EXPECT_EQ(cell->scaleX(), 1);
    cell->setIsSelected(true); // the other skin takes the same size
    EXPECT_EQ(cell->width(), 60);
}

TEST_F(ItemTest, AnIconHandlesItsOwnPress) {
    for (const bool touch : {true, false}) {
        stage.touchSupported = touch;
        auto icon = make<UiIcon>(skin(41, 40)), still = make<UiIcon>(skin(40, 40), nullptr, Rect{}, true);
        still->setX(100);
        stage.addChild(icon), stage.addChild(still);
        icon->setIcon(skin(20, 50));
        icon->moveIconToCenter();
        EXPECT_EQ(icon->getIcon().x(), 10);
        EXPECT_EQ(icon->getIcon().y(), 0); // the icon makes the cell higher
        const auto heard = record(*icon, {UiItem::SELECTED, UiItem::CANCEL_SELECTED});
        const auto none = record(*still, {UiItem::SELECTED, UiItem::CANCEL_SELECTED});
        tap(5, 5), tap(105, 5);
        stage.touchBegin(1, {5, 5});
        stage.touchMove(1, {300, 5}); // slides off
        stage.touchEnd(1, {5, 5});
        EXPECT_THAT(*heard,
                    testing::ElementsAre("SELECTED", "CANCEL_SELECTED", "SELECTED", "CANCEL_SELECTED"));
        EXPECT_TRUE(none->empty());
        stage.removeChildren();
    }
}

} // namespace ui
