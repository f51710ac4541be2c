#include "UiTest.h"
#include "ui/UiButton.h"
#include "ui/UiList.h"

using namespace platform;

namespace ui {

struct ScrollTest : UiTest {
    Ref<UiPage> content = make<UiPage>();
    Ref<UiVScroll> scroll;
    std::shared_ptr<std::vector<std::string>> stops;

    // A window 200 x 100 onto a page of that height.
    void open(double height) {
        content->addChild(UiUtils::getShapeRect(200, height, 0x123456));
        scroll = make<UiVScroll>(content, 200, 100);
        stage.addChild(scroll);
        stops = record(*scroll, {UiScroll::STOPPED});
    }
    void pull(double from, double to) {
        stage.touchBegin(1, {50, from});
        stage.touchMove(1, {50, (from + to) / 2});
        wait(33);
        stage.touchMove(1, {50, to});
        wait(33);
    }
};

TEST_F(ScrollTest, FollowsTheFingerRunsOnAndStops) {
    open(1000);
    pull(90, 50);
    EXPECT_EQ(content->y(), -40);
    stage.touchEnd(1, {50, 50});
    wait(33);
    EXPECT_EQ(content->y(), -59); // 20 a step, less a twentieth each time
    EXPECT_TRUE(stops->empty());
    wait(58 * 33);
    EXPECT_EQ(stops->size(), 1u);
    EXPECT_NEAR(content->y(), -40 - 361.6, 0.1);
    // A press holds it wherever it is.
    pull(90, 50);
    stage.touchEnd(1, {50, 50});
    wait(100);
    stage.touchBegin(1, {50, 50});
    const double held = content->y();
    wait(500);
    EXPECT_EQ(content->y(), held);
    EXPECT_EQ(stops->size(), 1u);
    stage.touchEnd(1, {50, 50});
    // Sent to its top, it stays there, also under a finger.
    pull(90, 50);
    stage.touchEnd(1, {50, 50});
    scroll->toTop();
    wait(500);
    EXPECT_EQ(content->y(), 0);
    pull(90, 50);
    scroll->toTop();
    wait(33);
    EXPECT_EQ(content->y(), 0);
}

TEST_F(ScrollTest, SpringsBackFromBeyondItsEnds) {
    open(100); // just fits: no bar, but it can be pulled
    stage.touchBegin(1, {50, 10});
    stage.touchMove(1, {50, 110});
    wait(66);
    EXPECT_EQ(content->y(), 100);
    stage.touchEnd(1, {50, 110});
    wait(6 * 33);
    EXPECT_TRUE(stops->empty());
    wait(33);
    EXPECT_EQ(stops->size(), 1u);
    EXPECT_EQ(content->y(), 0);
    EXPECT_FALSE(scroll->getChildAt(3)->visible());
}

TEST_F(ScrollTest, SpringsBackToWhereItsContentEndsByNow) {
    open(1000);
    scroll->toBottom();
    pull(90, 50);
    stage.touchEnd(1, {50, 50});
    content->setHeight(300);
    scroll->adjustMaximumSlide();
    wait(1000);
    EXPECT_EQ(content->y(), -200);
}

TEST_F(ScrollTest, GrowsWithItsContent) {
    open(400);
    wait(100);
    const DisplayObject& bar = *scroll->getChildAt(3);
    EXPECT_TRUE(bar.visible());
    EXPECT_EQ(bar.bounds(), (Rect{193, 4, 5, 25}));
    stage.touchBegin(1, {50, 10});
    stage.touchMove(1, {50, 900});
    wait(33);
    EXPECT_EQ(bar.bounds(), (Rect{193, 2, 5, 20})); // never so short that it cannot be seen
    stage.touchEnd(1, {50, 900});
    wait(1000);
    scroll->isAutoScroll = true;
    auto more = UiUtils::getShapeRect(200, 100);
    more->setY(400.7);
    content->addChild(more);
    EXPECT_NEAR(content->y(), -400.7, 1e-9);
    scroll->toBottom();
    EXPECT_EQ(content->y(), -400);
    pull(90, 50);
    stage.touchEnd(1, {50, 50});
    more = UiUtils::getShapeRect(200, 100);
    more->setY(500); // comes while the content springs back
    content->addChild(more);
    wait(1000);
    EXPECT_EQ(content->y(), -500);
    scroll->setIsScrollabled(false);
    pull(50, 90);
    EXPECT_EQ(content->y(), -500);
}

TEST_F(ScrollTest, HandsTapsToButtonsButNotPulls) {
    auto button = make<UiButton>(skin(200, 40, 1), skin(200, 40, 2));
    content->addChild(button);
    open(1000);
    content->setChildIndex(button.get(), 1);
    const auto clicks = record(*button, {UiButton::CLICKED});
    stage.touchBegin(1, {50, 20});
    EXPECT_EQ(pixel(*button, 5, 5), 1u);
    wait(33);
    EXPECT_EQ(pixel(*button, 5, 5), 2u);
    stage.touchEnd(1, {50, 20});
    EXPECT_EQ(clicks->size(), 1u);
    EXPECT_EQ(pixel(*button, 5, 5), 1u);

    stage.touchBegin(1, {50, 20});
    platform::clock().advance(34); // lifted in the next frame, before timers run
    stage.touchEnd(1, {50, 20});
    EXPECT_EQ(clicks->size(), 2u);
    tap(50, 20); // too quick to count
    EXPECT_EQ(clicks->size(), 2u);

    stage.touchBegin(1, {50, 20});
    wait(33);
    stage.touchMove(1, {50, 35});
    wait(33);
    EXPECT_EQ(pixel(*button, 5, 5), 1u);
    stage.touchEnd(1, {50, 35});
    EXPECT_EQ(clicks->size(), 2u);

    // A fingertip rolls a little: the first one is a tap, the second one pulls.
    for (const Point to : {Point{56, 27}, Point{53, 31}}) {
        wait(1000);
        stage.touchBegin(1, {50, 20});
        stage.touchMove(1, to);
        wait(200);
        stage.touchEnd(1, to);
        EXPECT_EQ(clicks->size(), 3u);
    }
}

TEST_F(ScrollTest, LeavesTouchesBesideItsWindowToOthers) {
    const auto below = make<UiButton>(skin(200, 300));
    stage.addChild(below);
    open(1000);
    const auto clicks = record(*below, {UiButton::CLICKED});
    tap(50, 90);
    EXPECT_TRUE(clicks->empty());
    tap(50, 110);
    EXPECT_EQ(clicks->size(), 1u);
    scroll->setMaskSize(200, 120);
    tap(50, 110);
    EXPECT_EQ(clicks->size(), 1u);
}

TEST_F(ScrollTest, LeavingTheStageOrTheProgramEndsThePress) {
    auto button = make<UiButton>(skin(200, 40, 1), skin(200, 40, 2));
    open(1000);
    content->addChild(button);
    const auto clicks = record(*button, {UiButton::CLICKED, UiItem::SELECTED});
    for (const bool leaves : {true, false}) {
        stage.touchBegin(1, {50, 20});
        wait(33);
        if (leaves) scroll->removeFromParent();
        stage.touchesLost();
        EXPECT_THAT(*clicks, testing::ElementsAre(UiItem::SELECTED));
        EXPECT_EQ(pixel(*button, 5, 5), 1u);
        clicks->clear();
        stage.addChild(scroll);
    }
    stage.touchBegin(1, {50, 20});
    wait(33);
    stage.touchEnd(1, {50, 20});
    EXPECT_EQ(clicks->back(), UiButton::CLICKED);
}

struct ListTest : UiTest {
    // Rows 50 high.
    template <class List>
    Ref<List> open() {
        auto list = make<List>([] { return make<UiItem>(skin(200, 50, 1), skin(200, 50, 2)); }, 200, 250);
        stage.addChild(list);
        return list;
    }
    void tapSlowly(double x, double y) {
        stage.touchBegin(1, {x, y});
        wait(40);
        stage.touchEnd(1, {x, y});
        wait(40);
    }
    static Container& rows(UiList& list) { return static_cast<Container&>(*list.getChildAt(2)); }
    // The ids of the cells that exist.
    static std::vector<uint32_t> shown(UiList& list) {
        std::vector<uint32_t> ids;
        for (const auto& cell : rows(list).children()) ids.push_back(static_cast<UiItem&>(*cell).data());
        return ids;
    }
    static Ids upTo(int32_t last) {
        Ids ids;
        for (int32_t id = 1; id <= last; ++id) ids->push_back(id);
        return ids;
    }
};

TEST_F(ListTest, SelectsByPlace) {
    auto list = open<UiVList>();
    const auto changes = record(*list, {events::CHANGE});
    list->setData({7, 8, 9});
    EXPECT_EQ(rows(*list).getChildAt(2)->y(), 100);
    EXPECT_EQ(list->selectedData, 7);
    EXPECT_EQ(changes->size(), 1u);
    tapSlowly(50, 120);
    EXPECT_EQ(list->selectIndex(), 2);
    EXPECT_EQ(list->selectedData, 9);
    EXPECT_EQ(pixel(*rows(*list).getChildAt(2), 5, 5), 2u);
    EXPECT_EQ(pixel(*rows(*list).getChildAt(0), 5, 5), 1u);
    tapSlowly(50, 120); // selected already
    EXPECT_EQ(changes->size(), 2u);

    list->setData({5, 6});
    EXPECT_EQ(rows(*list).numChildren(), 2);
    EXPECT_EQ(list->selectedData, -1);
    EXPECT_EQ(changes->size(), 3u);
    EXPECT_EQ(list->selectIndex(), 1);

    auto empty = open<UiVList>();
    empty->setData({});
    EXPECT_EQ(empty->selectIndex(), 0);
    EXPECT_EQ(empty->selectedData, -1);
}

TEST_F(ListTest, NewDataChangesNeitherWhatWasTappedNorWhatWasChosen) {
    auto list = open<UiVList>();
    const DisplayObject& bar = *list->getChildAt(3);
    list->setData(upTo(9));
    stage.touchBegin(1, {50, 70});
    wait(40);
    list->setData({2, 3, 4}); // now 3 lies under the finger
    EXPECT_FALSE(bar.visible());
    stage.touchEnd(1, {50, 70});
    EXPECT_EQ(list->selectedData, 2);

    list->setSelectIndex(1);
    list->updateData(upTo(9));
    EXPECT_EQ(list->selectedData, 3);
    EXPECT_EQ(list->selectIndex(), 2);
    EXPECT_TRUE(bar.visible());
}

TEST_F(ListTest, WhatIsGroupedInACellStandsForIt) {
    const auto cell = [] {
        auto item = make<UiItem>();
        auto group = make<Container>();
        group->addChild(make<Picture>(skin(200, 50, 1)));
        item->addChild(group);
        return item;
    };
    auto list = make<UiVList>(cell, 200, 250);
    stage.addChild(list);
    list->setData({7, 8, 9});
    tapSlowly(50, 120);
    EXPECT_EQ(list->selectIndex(), 2);
}

TEST_F(ListTest, APullSelectsNothing) {
    auto list = open<UiVList>();
    list->setData({1, 2, 3, 4, 5, 6, 7, 8});
    stage.touchBegin(1, {50, 120});
    wait(33);
    EXPECT_EQ(pixel(*rows(*list).getChildAt(2), 5, 5), 2u);
    stage.touchMove(1, {50, 100});
    wait(33);
    EXPECT_EQ(pixel(*rows(*list).getChildAt(2), 5, 5), 1u);
    stage.touchEnd(1, {50, 100});
    EXPECT_EQ(list->selectIndex(), 0);
}

TEST_F(ListTest, HasCellsOnlyForWhatIsInTheWindow) {
    int made = 0;
    const auto cell = [&] {
        ++made;
        return make<UiItem>(skin(200, 50, 1), skin(200, 50, 2));
    };
    auto list = make<UiVList>(cell, 200, 250);
    stage.addChild(list);
    const Ids ids = upTo(10'000);
    list->setData(ids);
    ids->clear(); // the store moves on
    EXPECT_THAT(shown(*list), testing::ElementsAre(1, 2, 3, 4, 5, 6));
    const Ref<DisplayObject> first(rows(*list).getChildAt(0));

    list->setSelectIndex(9'999);
    EXPECT_EQ(list->selectedData, 10'000);
    list->toBottom();
    EXPECT_THAT(shown(*list), testing::ElementsAre(9'995, 9'996, 9'997, 9'998, 9'999, 10'000));
    EXPECT_TRUE(first->disposed());
    EXPECT_EQ(made, 12);
    EXPECT_EQ(pixel(*rows(*list).getChildAt(5), 5, 5), 2u); // selected before it had a cell
    tapSlowly(50, 120);
    EXPECT_EQ(list->selectedData, 9'998);

    list->setData(upTo(10'000)); // the cells in view are used again
    EXPECT_EQ(made, 12);
    list->setData({1, 2, 3});
    EXPECT_THAT(shown(*list), testing::ElementsAre(1, 2, 3));
}

TEST_F(ListTest, LinesAreAsHighAsTheirCellsTurnOutToBe) {
    struct Cell : UiItem {
        double getHeight() const override { return 10.0 * data(); }
    };
    struct Grid : UiVList {
        Grid() : UiVList(kind<Cell, UiItem>(), 200, 100) { setGrid(2, 5); }
    };
    auto list = make<Grid>();
    stage.addChild(list);
    list->setData(upTo(15));
    EXPECT_THAT(shown(*list), testing::ElementsAre(1, 2, 3, 4, 5, 6));
    EXPECT_EQ(rows(*list).getChildAt(4)->y(), 20 + 5 + 40 + 5);
    list->toBottom();
    ASSERT_THAT(shown(*list), testing::ElementsAre(15));
    EXPECT_EQ(rows(*list).getChildAt(0)->toStage({0, 150}).y, 100);
    list->toTop();
    EXPECT_EQ(shown(*list).front(), 1u);

    list->setData({10, 10, 1, 1, 8, 8});
    list->toBottom();
    list->setData({2, 2, 3, 3, 8, 8}); // the first line in view shrinks
    EXPECT_THAT(shown(*list), testing::ElementsAre(3, 3, 8, 8));
}

TEST_F(ListTest, LyingItKeepsItsSelectionWithNewData) {
    auto list = open<UiHList>();
    const auto changes = record(*list, {events::CHANGE});
    list->setData({4, 5});
    EXPECT_EQ(rows(*list).getChildAt(1)->x(), 200);
    list->setSelectIndex(1);
    EXPECT_EQ(list->selectedData, 5);
    list->setData({6, 7, 8});
    EXPECT_EQ(list->selectedData, 5);
    EXPECT_EQ(changes->size(), 2u);
    EXPECT_EQ(pixel(*rows(*list).getChildAt(1), 5, 5), 2u);
}

} // namespace ui
