#include "UiTest.h"
#include "ui/UiTile.h"
#include "ui/UiTurnPages.h"

using namespace platform;

namespace ui {

namespace {
// Tells what happened to it.
struct Cell : UiItem {
    static std::vector<std::string>& told() {
        static std::vector<std::string> lines;
        return lines;
    }
    Cell() : UiItem(Bitmap::create(50, 40, 0xff000001), Bitmap::create(50, 40, 0xff000002)) {}
    void clicked() override { told().push_back("clicked " + std::to_string(data())); }
    void doubleClicked() override { told().push_back("doubleClicked " + std::to_string(data())); }
};
} // namespace

struct TileTest : UiTest {
    struct Tile : UiTile {
        using UiTile::UiTile;
        void construct() override {
            UiTile::construct();
            isCanSelected_ = true;
            initUi();
        }
    };
    TileTest() { Cell::told().clear(); }
};

TEST_F(TileTest, SpreadsItsCells) {
    auto tile = make<Tile>(kind<Cell, UiItem>(), 261, 300, 3, 4);
    EXPECT_EQ(tile->getChildAt(1)->x(), 50 + 20); // 61 between three gaps, cut
    EXPECT_EQ(tile->getChildAt(4)->y(), 40 + 90);
    EXPECT_EQ(make<Tile>(kind<Cell, UiItem>(), 200, 40, 1, 4)->getChildAt(1)->x(), 55);
    auto close = make<UiTile>(kind<Cell, UiItem>(), 261, 300, 3, 4);
    close->isResetHeight = true;
    close->initUi();
    EXPECT_EQ(close->getChildAt(4)->y(), 40 + 20);
}

TEST_F(TileTest, ClicksWhenPressed) {
    auto tile = make<Tile>(kind<Cell, UiItem>(), 200, 40, 1, 4);
    stage.addChild(tile);
    const auto changes = record(*tile, {events::CHANGE});
    tile->setData({7, 8, 9});
    EXPECT_FALSE(tile->getChildAt(3)->visible());
    EXPECT_EQ(tile->selectedData, 7u);
    stage.touchBegin(1, {60, 10});
    EXPECT_THAT(Cell::told(), testing::ElementsAre("clicked 8"));
    EXPECT_EQ(tile->selectedData, 8u);
    stage.touchMove(1, {500, 500});
    stage.touchEnd(1, {500, 500});
    EXPECT_EQ(pixel(*tile->getChildAt(1), 5, 5), 2u);
    EXPECT_EQ(pixel(*tile->getChildAt(0), 5, 5), 1u);
    EXPECT_EQ(changes->size(), 2u);
}

struct TurnTest : UiTest {
    struct Grid : UiTurnPages {
        using UiTurnPages::currentPageData_;
        using UiTurnPages::isCanSelected_;
        using UiTurnPages::items_;
        using UiTurnPages::UiTurnPages;
        std::vector<uint32_t> ids(int slot) const { // of the cells that can be seen
            std::vector<uint32_t> found;
            for (const auto& child : items_[slot]->children())
                if (child->visible()) found.push_back(static_cast<UiItem&>(*child).data());
            return found;
        }
    };
    // Two by two cells of 50 x 40, side by side.
    Ref<Grid> grid = make<Grid>(kind<Cell, UiItem>(), 2, 2, 0, 0, UiFrameworkConfig::DIR_H, false);
    std::shared_ptr<std::vector<std::string>> turns;

    TurnTest() {
        Cell::told().clear();
        stage.addChild(grid);
        turns = record(*grid, {UiTurnPages::PAGE_UP, UiTurnPages::PAGE_DOWN});
        grid->setData({1, 2, 3, 4, 5, 6, 7, 8, 9, 10});
    }
    void swipe(double from, double to, double last = 0) {
        stage.touchBegin(1, {from, 10});
        stage.touchMove(1, {to, 10});
        if (last != 0) stage.touchMove(1, {to + last, 10});
        stage.touchEnd(1, {to + last, 10});
    }
};

using testing::ElementsAre;
using testing::IsEmpty;

TEST_F(TurnTest, RecyclesThreePages) {
    EXPECT_EQ(grid->totalPage(), 3);
    EXPECT_THAT(grid->ids(0), IsEmpty());
    EXPECT_THAT(grid->ids(1), ElementsAre(1, 2, 3, 4));
    EXPECT_THAT(grid->ids(2), ElementsAre(5, 6, 7, 8));
    swipe(80, 40);
    EXPECT_THAT(*turns, ElementsAre("page_down"));
    EXPECT_EQ(grid->currentPage(), 1);
    swipe(80, 40); // while it slides
    EXPECT_EQ(grid->currentPage(), 1);
    wait(600);
    EXPECT_EQ(grid->items_[1]->x(), 0);
    EXPECT_THAT(grid->ids(1), ElementsAre(5, 6, 7, 8));
    EXPECT_THAT(grid->ids(2), ElementsAre(9, 10));
    EXPECT_THAT(grid->currentPageData_, ElementsAre(5, 6, 7, 8));

    swipe(40, 80), wait(600);
    EXPECT_THAT(grid->ids(1), ElementsAre(1, 2, 3, 4));
    swipe(40, 80), wait(600);    // there is none before
    swipe(80, 40, 6), wait(600); // back at the end
    EXPECT_THAT(*turns, ElementsAre("page_down", "page_up"));
    EXPECT_EQ(grid->items_[0]->x(), -100);
    EXPECT_THAT(Cell::told(), IsEmpty()) << "a swipe taps nothing";
}

TEST_F(TurnTest, GoesToPagesAtOnce) {
    grid->gotoPage(9);
    EXPECT_EQ(grid->currentPage(), 2);
    EXPECT_EQ(turns->size(), 2u);
    EXPECT_THAT(grid->ids(1), ElementsAre(9, 10));
    EXPECT_THAT(grid->ids(0), ElementsAre(5, 6, 7, 8));
    EXPECT_THAT(grid->ids(2), IsEmpty());
    grid->setData({1, 2, 3, 4, 5});
    EXPECT_EQ(grid->currentPage(), 1);
    EXPECT_THAT(grid->ids(1), ElementsAre(5));
    grid->setData({});
    EXPECT_EQ(grid->currentPage(), 0);
    EXPECT_THAT(grid->ids(1), IsEmpty());
}

TEST_F(TurnTest, WhatComesDuringASlideIsThereAfterIt) {
    grid->nextPage();
    grid->nextPage(); // waits
    grid->setData({21, 22, 23, 24, 25, 26, 27, 28, 29});
    wait(600);
    EXPECT_EQ(grid->currentPage(), 2);
    wait(600);
    EXPECT_THAT(grid->ids(1), ElementsAre(29));
    EXPECT_THAT(grid->ids(0), ElementsAre(25, 26, 27, 28));
}

TEST_F(TurnTest, ARefusedTurnDoesNotHoldUpTheQueue) {
    grid->setData({1, 2, 3, 4, 5});
    for (int i = 0; i < 3; ++i) grid->nextPage(); // only the first is possible
    wait(2000);
    swipe(40, 80), wait(2000);
    EXPECT_THAT(*turns, ElementsAre("page_down", "page_up")) << "it does not turn by itself later";

    grid->nextPage();
    grid->nextPage(); // refused
    grid->prevPage();
    wait(2000);
    EXPECT_EQ(grid->currentPage(), 0);
}

TEST_F(TurnTest, APressWhileItSlidesBackDoesNotLeaveItAskew) {
    stage.touchBegin(1, {80, 10});
    stage.touchMove(1, {71, 10});
    stage.touchEnd(1, {71, 10});
    wait(100);
    tap(20, 10);
    wait(600);
    EXPECT_EQ(grid->items_[1]->x(), 0);
}

TEST_F(TurnTest, TellsTapsFromDoubleTaps) {
    tap(60, 10);
    EXPECT_THAT(Cell::told(), ElementsAre("clicked 2"));
    grid->setIsCanDoubleClick(true);
    tap(60, 10), wait(100), tap(60, 10), wait(600);
    EXPECT_THAT(Cell::told(), ElementsAre("clicked 2", "doubleClicked 2"));
    tap(10, 50);
    EXPECT_EQ(Cell::told().size(), 2u);
    wait(233);
    EXPECT_EQ(Cell::told().back(), "clicked 3");
    stage.touchBegin(1, {60, 10});
    stage.touchesLost();
    wait(600);
    EXPECT_EQ(Cell::told().size(), 3u);
}

TEST_F(TurnTest, NewContentLeavesATapOnTheSameId) {
    grid->setIsCanDoubleClick(true);
    stage.touchBegin(1, {60, 10});
    grid->setData({1, 2, 3});
    stage.touchEnd(1, {60, 10});
    grid->setData({1, 2, 3, 4});
    wait(233);
    EXPECT_THAT(Cell::told(), ElementsAre("clicked 2"));
    tap(60, 10);
    grid->setData({1, 3, 4});
    wait(233);
    EXPECT_EQ(Cell::told().size(), 1u) << "something else is there now";
    tap(60, 10);
    grid->setData({1, 2, 4});
    tap(60, 10);
    EXPECT_EQ(Cell::told().size(), 1u) << "no double tap on what came between the two";
}

TEST_F(TurnTest, ATapSelectsAndATurnForgets) {
    grid->isCanSelected_ = true;
    stage.touchBegin(1, {60, 10});
    wait(233);
    EXPECT_EQ(pixel(*grid->items_[1]->getChildAt(1), 5, 5), 2u);
    stage.touchMove(1, {61, 10});
    EXPECT_EQ(pixel(*grid->items_[1]->getChildAt(1), 5, 5), 1u);
    stage.touchEnd(1, {61, 10});
    EXPECT_EQ(grid->selectedData, 2u);
    EXPECT_EQ(pixel(*grid->items_[1]->getChildAt(1), 5, 5), 2u);
    grid->nextPageNoTween();
    EXPECT_EQ(grid->selectedData, 0u);
}

TEST_F(TurnTest, ButtonsInCellsTakeTheirTaps) {
    auto button = make<UiButton>(skin(20, 20));
    static_cast<Container*>(grid->items_[1]->getChildAt(0))->addChild(button);
    const auto clicks = record(*button, {UiButton::CLICKED});
    tap(10, 10);
    EXPECT_EQ(clicks->size(), 1u);
    EXPECT_THAT(Cell::told(), IsEmpty());
    button->on(UiButton::CLICKED, &stage, [&](Event&) { grid->dispose(); });
    tap(10, 10);
    EXPECT_TRUE(grid->disposed());
}

TEST_F(TurnTest, DotsShowThePage) {
    const auto current = skin(20, 20), other = skin(20, 20);
    grid->setPageIconSkin(current, other, 10);
    grid->setData({1, 2, 3, 4, 5, 6, 7, 8, 9, 10});
    const auto& row = static_cast<Container&>(*grid->getChildAt(2));
    EXPECT_EQ(row.bounds(), (Rect{10, 90, 80, 20}));
    grid->nextPageNoTween();
    EXPECT_EQ(static_cast<Picture&>(*row.getChildAt(1)).bitmap(), current.get());
    EXPECT_EQ(static_cast<Picture&>(*row.getChildAt(0)).bitmap(), other.get());
}

} // namespace ui
