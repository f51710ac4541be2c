/*
 * Covers pictures that load in the background, lists that turn pages, progress bars and scrolling
 * texts. The icon tests write their own picture files and step frames until the loads are in, so a
 * check right after setIcon() sees the state before the arrival unless the picture is already
 * cached. The list tests work with touches and waits, since data may come in while a page is
 * moving. Small local subclasses open up protected members for the checks.
 */
#include "WidgetsTest.h"
#include "config/GameConfig.h"
#include "engine/ResourceFixture.h"
#include "support/ExpectedError.h"
#include "widgets/Image.h"
#include "widgets/Lists.h"
#include "widgets/ProgressBars.h"
#include "widgets/TextAreas.h"

namespace widgets {

using platform::Bitmap;

struct IconsTest : engine::ResourceFixture {
    IconsTest() {
        // The number is both the file name and the side in pixels, so a width of 8 tells which
        // picture has come. No file 77 is written, so loading that one fails.
        for (const int side : {8, 9}) root.write(url(side), png(side, side));
    }
    static std::string url(int icon) { return "resource/icon/" + std::to_string(icon) + ".img"; }
};

TEST_F(IconsTest, PicturesAreSharedAndFreedAfterTheLastUse) {
    const auto a = make<BaseIcon>(), b = make<BaseIcon>();
    int arrived = 0;
    a->loadCompleteFun = [&] { ++arrived; };
    a->setIcon(url(8));
    a->setEnabled(false); // takes effect when the picture has come
    // Taken while the picture is still on its way. Disabling adds a child only at the arrival, and
    // setting the icon again takes that child away.
    const int parts = a->numChildren();
    frames(3);
    EXPECT_EQ(arrived, 1);
    EXPECT_EQ(a->numChildren(), parts + 1);
    b->setIcon(url(8)); // is there at once
    EXPECT_TRUE(b->getIcon().bitmap());
    EXPECT_EQ(a->getIcon().bitmap(), b->getIcon().bitmap());
    a->setIcon(url(8));
    EXPECT_EQ(a->numChildren(), parts);

    b->setIcon(url(9)); // not loaded: nothing of the item before is seen
    EXPECT_FALSE(b->getIcon().bitmap());
    b->setIcon(url(8)); // the other one comes too late
    frames(3);
    EXPECT_EQ(a->getIcon().bitmap(), b->getIcon().bitmap());
    a->clear();
    b->clear();
    // The time runs from the last clear(). The check comes before each step, so the picture is
    // still cached one second before UI_RES_DISPOSE_TIME and gone when it is reached.
    for (int second = 0; second < config::GameConfig::UI_RES_DISPOSE_TIME; ++second) {
        EXPECT_TRUE(resource->cache.hasCache(url(8)));
        platform::clock().advance(1000);
        platform::clock().runTimers();
    }
    EXPECT_FALSE(resource->cache.hasCache(url(8)));
}

TEST_F(IconsTest, AFailedPictureIsToldAndForgotten) {
    const support::ExpectedError error("icon/77.img");
    const auto image = make<Image>(Bitmap::create(100, 40));
    int failed = 0;
    image->faultFun = [&] { ++failed; };
    image->setUrl(url(77));
    frames(3);
    EXPECT_EQ(failed, 1);
    EXPECT_EQ(image->width(), 100);
    image->setUrl(url(8));
    frames(3);
    EXPECT_EQ(image->width(), 8);
}

struct Row : ui::UiItem {
    Row() : UiItem(Bitmap::create(100, 20)) {}
};

struct Pages : DynamicTurnPage {
    Pages() : DynamicTurnPage(ui::kind<Row, ui::UiItem>(), 3, 1) {}
    std::vector<std::string> asked;
    void prepareDataFront() override { asked.push_back("front"); }
    void prepareDataBehind() override { asked.push_back("behind"); }
    // Slot 1 is the page in view and slot 2 the one after it: page 2 is read from slot 2 first and
    // from slot 1 after nextPage().
    std::vector<uint32_t> shown(int slot = 1) {
        std::vector<uint32_t> ids;
        for (const auto& cell : items_[slot]->children()) ids.push_back(static_cast<Row&>(*cell).data());
        return ids;
    }
};

using ListsTest = WidgetsTest;

TEST_F(ListsTest, PagesComeOneByOne) {
    const auto pages = make<Pages>();
    game->addChild(pages);
    pages->setData({1, 2, 3});
    stage.touchBegin(1, {50, 30});
    stage.touchMove(1, {30, 30});
    wait(40);
    stage.touchEnd(1, {30, 30});
    pages->renderPageData({4, 5, 6}, 2); // while it springs back
    EXPECT_EQ(pages->totalPage(), 2);
    wait(1000);
    EXPECT_THAT(pages->shown(2), testing::ElementsAre(4, 5, 6));
    pages->asked.clear();
    pages->nextPage();
    EXPECT_THAT(pages->asked, testing::ElementsAre("behind"));
    pages->renderPageData({7, 8}, 3); // while it slides
    // A zero keeps the cell as it was, so 4, 0, 60 over 4, 5, 6 gives 4, 5, 60.
    pages->renderPageData({4, 0, 60}, 2);
    wait(1000);
    EXPECT_THAT(pages->shown(), testing::ElementsAre(4, 5, 60));
    pages->nextPage();
    wait(1000);
    EXPECT_THAT(pages->shown(), testing::ElementsAre(7, 8, 0));
    pages->renderPageData({}, 3); // the last page has become empty
    EXPECT_EQ(pages->totalPage(), 2);
    EXPECT_THAT(pages->shown(), testing::ElementsAre(4, 5, 60));
}

TEST_F(ListsTest, ItemsStandApartAndMayRefuseTaps) {
    struct List : CustomVlist {
        using CustomVlist::CustomVlist;
        using CustomVlist::items_;
    };
    const auto list = make<List>(ui::kind<Row, ui::UiItem>(), 200, 100);
    list->setSpline(8);
    list->itemSelected = false;
    list->setData({1, 2, 3});
    // Two rows of 20 with a gap of 8 each give 2 * 28 = 56, and a row of 100 is centred in 200 at
    // 50.
    EXPECT_EQ(list->items_[2]->y(), 56);
    EXPECT_EQ(list->items_[2]->x(), 50);
    list->items_[1]->dispatch(ui::UiItem::CANCEL_SELECTED);
    EXPECT_EQ(list->selectIndex(), 0);
    list->itemSelected = true;
    list->items_[1]->dispatch(ui::UiItem::CANCEL_SELECTED);
    EXPECT_EQ(list->selectIndex(), 1);
}

TEST_F(ListsTest, BarsKeepTheirMeasures) {
    const auto bar = make<BlueProgressBar1>(100, 24.6), fixed = make<BlueProgressBar1>(100);
    // The frame is 10 larger than the measure asked for, without fractions: 24.6 gives 34 and a
    // width of 200 gives 210. The yellow bar keeps its first width, 100 + 10.
    EXPECT_EQ(bar->height(), 34);
    EXPECT_EQ(fixed->height(), 35);
    bar->setSize(200, 20);
    EXPECT_EQ(bar->getChildAt(0)->width(), 210);
    const auto yellow = make<YellowProgressBar>(100, 20);
    yellow->setSize(200, 20);
    EXPECT_EQ(yellow->getChildAt(0)->width(), 110);
    const auto colour = make<ColorProgressBar>(100, 16);
    colour->setProgress(0.25);
    colour->setBarColor(ColorProgressBar::GREEN);
    EXPECT_EQ(colour->progress(), 0.25);
    EXPECT_EQ(colour->getChildAt(0)->width(), 100);
}

TEST_F(ListsTest, TextsBeginAtTheirTop) {
    struct Text : UiVScrollTextArea {
        using UiVScroll::maximumSlide_;
        using UiVScroll::sliderPos;
        using UiVScrollTextArea::UiVScrollTextArea;
    };
    const auto text = make<Text>(200, 50);
    std::string lines;
    for (int i = 0; i < 200; ++i) lines += "江湖<br/>";
    text->setText(lines);
    const double far = text->maximumSlide_;
    EXPECT_GT(far, 3000);
    text->toBottom();
    text->setText(lines); // a page was refreshed; the player reads on
    EXPECT_LT(text->sliderPos(), 0);
    text->setText(lines + "完");
    EXPECT_EQ(text->sliderPos(), 0);
    // Two characters no longer fit side by side in 20, so nearly twice the lines have to slide
    // past.
    text->setMaskSize(20, 50); // narrower: more lines
    EXPECT_GT(text->maximumSlide_, 1.8 * far);
    text->setText("短");
    EXPECT_EQ(text->maximumSlide_, 0);
}

} // namespace widgets
