/*
 * Checks tab strips and the views that hang on them: pages, lists, grids and drop-downs. A tap or
 * a call selects an index in the strip, and the view answers by showing the page or data of that
 * index and raising an event. The tests keep apart the ways to select that are heard and those
 * that are silent, and look at what happens when there is no data or page for an index.
 */
#include "UiTest.h"
#include "ui/UiCombobox.h"
#include "ui/UiTabs.h"

using namespace platform;
using testing::ElementsAre;

namespace ui {

struct TabsTest : UiTest {
    static std::vector<Ref<UiTabButton>> buttons(std::initializer_list<int> widths, int height = 30) {
        std::vector<Ref<UiTabButton>> made;
        // The skins differ in colour so that a pixel tells the state: 1 is an unselected tab and 3
        // the selected one.
        for (const int width : widths)
            made.push_back(make<UiTabButton>(skin(width, height, 1), skin(width, height, 2), nullptr,
                                             skin(width, height, 3)));
        return made;
    }
};

TEST_F(TabsTest, AStripKeepsOneSelected) {
    const auto tabs = buttons({80, 120, 100});
    auto strip = make<UiTabButtons>(tabs);
    stage.addChild(strip);
    // The places fit index * (own width + 10): 1 * 130 and 2 * 110. Tab 1 reaches to 250, so the
    // tap at 225 below hits both and has to go to tab 2.
    EXPECT_EQ(tabs[1]->x(), 130);
    EXPECT_EQ(tabs[2]->x(), 220);
    EXPECT_EQ(pixel(*tabs[0], 5, 5), 3u);
    const auto heard = record(*strip, {UiItem::SELECTED});
    tap(5, 5); // selected already
    EXPECT_TRUE(heard->empty());
    tap(225, 5);
    EXPECT_EQ(strip->selectIndex(), 2u);
    EXPECT_EQ(pixel(*tabs[0], 5, 5), 1u);
    strip->checkCanClick = [] { return false; };
    tap(5, 5);
    EXPECT_EQ(strip->selectIndex(), 2u);
    strip->setSelectedIndexUnEvent(1);
    // This clears the look of the selected tab but leaves the index at 1.
    strip->selectAllNull();
    EXPECT_EQ(strip->selectIndex(), 1u);
    EXPECT_EQ(pixel(*tabs[1], 5, 5), 1u);
    EXPECT_EQ(heard->size(), 1u);
}

struct CountingPage : UiPage {
    int built = 0;
    void initUi() override {
        UiPage::initUi();
        ++built;
    }
};

TEST_F(TabsTest, PagesAreBuiltWhenFirstSelected) {
    const auto tabs = buttons({80, 120, 100});
    const std::vector<Ref<CountingPage>> pages{make<CountingPage>(), make<CountingPage>(),
                                               make<CountingPage>()};
    auto view = make<UiTabPages>(tabs, std::vector<Ref<UiPage>>(pages.begin(), pages.end()));
    // No page is current until initUi has run, so it has to be called before the view is used.
    EXPECT_EQ(view->currentPage(), nullptr);
    view->initUi();
    stage.addChild(view);
    EXPECT_EQ(tabs[2]->x(), 220);
    const auto changes = record(*view, {events::CHANGE});
    // Three taps give three changes, but page 2 is built on the first visit only and shown again
    // on the second.
    tap(225, 5), tap(5, 5), tap(225, 5);
    EXPECT_EQ(view->currentPage(), pages[2].get());
    EXPECT_EQ(pages[2]->built, 1);
    EXPECT_EQ(pages[1]->built, 0);
    EXPECT_EQ(changes->size(), 3u);
    view->setSelectIndex(9);
    EXPECT_EQ(view->currentPage(), nullptr);
    view->dispose();
    // Page 1 was never selected or built, yet the view disposes of it with the rest.
    EXPECT_TRUE(pages[1]->disposed());
}

TEST_F(TabsTest, ListsAndGridsChangeWithTheTab) {
    const auto cell = [] { return make<UiItem>(skin(50, 40)); };
    auto list = make<UiVList>(cell, 50, 200);
    auto strip = make<UiTabButtons>(buttons({80, 80, 80}));
    auto view = make<UiTabList>(strip, list);
    const auto heard = record(*view, {UiTabList::TabButtonSelect});
    strip->setSelectIndex(0); // nothing to show yet
    view->setData({{1, 2}, {3, 4, 5}});
    EXPECT_EQ(list->data().size(), 2);
    // The one event comes from setData; the selection made before there was data raised none.
    EXPECT_EQ(heard->size(), 1u);
    strip->setSelectIndex(1);
    EXPECT_EQ(list->selectedData, 3);
    EXPECT_EQ(list->index(), 1u);
    // There is no third set of data, so the list keeps the three rows of the second tab, while the
    // event is still raised.
    strip->setSelectIndex(2);
    EXPECT_EQ(list->data().size(), 3);
    EXPECT_EQ(heard->size(), 3u);

    auto grid = make<UiTurnPages>(cell, 1, 1);
    auto tabs = make<UiTabButtons>(buttons({80, 80}));
    auto pages = make<UiTabTurnPages>(tabs, grid);
    stage.addChild(pages);
    pages->moveTurnPages(0, 100);
    pages->setData({{1, 2}, {3}});
    // With one cell to a page, the two entries make two pages.
    EXPECT_EQ(grid->totalPage(), 2);
    grid->nextPage();
    tap(95, 5); // while it slides
    EXPECT_EQ(pages->selectIndex(), 0u);
    wait(600);
    tap(95, 5);
    EXPECT_EQ(pages->selectIndex(), 1u);
    EXPECT_EQ(grid->totalPage(), 1);
}

TEST_F(TabsTest, ADropDownPutsItsChoiceFirst) {
    const auto entries = buttons({200, 200, 200}, 40);
    auto box = make<UiComboboxIcon>(entries, skin(16, 10));
    stage.addChild(box);
    // The arrow is 5 from the right edge and centred in height: 200 - 16 - 5 = 179 and (40 - 10) /
    // 2 = 15.
    EXPECT_EQ(box->getChildAt(3)->bounds(), (Rect{179, 15, 16, 10}));
    const auto heard = record(*box, {UiItem::SELECTED});
    tap(185, 20); // on the arrow
    EXPECT_TRUE(entries[2]->visible());
    // Open entries are stacked 40 apart, so 90 falls on the third one. Chosen, it moves to the top
    // and the others follow in their old order.
    tap(20, 90);
    EXPECT_EQ(box->getIndex(), 2u);
    EXPECT_EQ(heard->size(), 1u);
    EXPECT_EQ(entries[2]->y(), 0);
    EXPECT_EQ(entries[0]->y(), 40);
    EXPECT_FALSE(entries[0]->visible());
    EXPECT_EQ(pixel(*entries[2], 5, 5), 1u); // its press has ended, though it went from under the finger
    box->setIndex(1);
    EXPECT_EQ(heard->size(), 1u);
    auto up = make<UiCombobox>(buttons({50, 50}, 30), UiFrameworkConfig::DIR_U);
    EXPECT_EQ(up->getChildAt(1)->y(), -30);
    // The entries that open upwards lie at negative y and do not count towards the height.
    EXPECT_EQ(up->getHeight(), 30);
}

} // namespace ui
