#include "ui/Place.h"

#include "UiTest.h"
#include "ui/UiButton.h"

namespace ui {

using platform::Picture;
using platform::Rect;

struct PlaceTest : UiTest {
    Ref<UiPage> page = make<UiPage>(Area(100, 50, 400, 300));

    Ref<Picture> box(int width, int height) { return page->add<Picture>(skin(width, height)); }
    static Rect rect(const Area& area) { return area; }
};

TEST_F(PlaceTest, WidgetsStandByTheAreaAndByEachOther) {
    const auto a = box(41, 20), b = box(10, 10);
    const auto sized = page->add<UiPage>(Area(0, 0, 60, 30)); // counts with its area, though it is empty
    place(a).top(page->area(), 5).centreX(page->area());
    place(b).leftOf(a, 3).below(a, 2);
    place(sized).right(page->area(), 10).bottom(page->area());
    EXPECT_EQ(rect(a), (Rect{180, 5, 41, 20}));
    EXPECT_EQ(rect(b), (Rect{167, 27, 10, 10}));
    EXPECT_EQ(rect(sized), (Rect{330, 270, 60, 30}));

    const auto button = page->add<UiButton>(skin(20, 20), nullptr, nullptr, "ok");
    place(button).fill({10, 10, 120, 60});
    EXPECT_EQ(rect(button), (Rect{10, 10, 120, 60}));
    EXPECT_EQ(button->scaleX(), 1);
}

TEST_F(PlaceTest, RowsAndGridsMoveAsBlocks) {
    const std::vector<Ref<Picture>> boxes = {box(40, 20), box(20, 10), box(40, 20)};
    EXPECT_EQ(rect(placeRow(boxes, 5).centre(page->area())), (Rect{145, 140, 110, 20}));
    EXPECT_EQ(rect(boxes[1]), (Rect{190, 145, 20, 10}));
    EXPECT_EQ(rect(spread(boxes, page->area())), (Rect{0, 140, 400, 20}));
    EXPECT_EQ(boxes[1]->x(), 190);
    EXPECT_EQ(rect(spread({boxes[0]}, page->area())), (Rect{180, 140, 40, 20}));
    EXPECT_EQ(rect(placeGrid(boxes, 2, 4, 6)), (Rect{0, 0, 64, 46}));
}

TEST_F(PlaceTest, ALabelKeepsItsAlignmentWhenItsTextChanges) {
    const auto centred = page->add<UiLabel>(), right = page->add<UiLabel>("1");
    place(centred).centre(page->area());
    place(right).right(page->area());
    for (const char* text : {"a long text", "i", "<b>odd</b> one"}) {
        centred->setHtmlText(text);
        right->setText(text);
        EXPECT_NEAR(centred->x() + centred->width() / 2, 200, 1);
        EXPECT_NEAR(centred->y() + centred->height() / 2, 150, 1);
        EXPECT_NEAR(right->x() + right->width(), 400, 1);
    }
}

TEST_F(PlaceTest, ALabelStaysWithinItsRoom) {
    const Area cell{100, 0, 100, 50};
    const auto left = page->add<UiLabel>(), centred = page->add<UiLabel>(), right = page->add<UiLabel>();
    place(left).left(cell, 10).within(cell);
    place(centred).centreX(cell).within(cell);
    place(right).right(cell, 10).within(cell);
    for (const auto& label : {left, centred, right}) {
        label->setText("a text that is much longer than its cell");
        EXPECT_GE(label->x(), cell.x);
        EXPECT_LE(label->x() + label->width(), cell.right());
        EXPECT_GT(label->width(), 70);
    }
    const auto outside = page->add<UiLabel>(); // an empty one has no letters to be made smaller
    place(outside).right(cell, -10).within(cell);
    EXPECT_EQ(outside->text(), "");
}

TEST(AreaTest, StripsAreCutOffAndNothingBecomesNegative) {
    Area rest(10, 20, 100, 200);
    EXPECT_EQ(Rect(rest.cutTop(30, 5)), (Rect{10, 20, 100, 30}));
    EXPECT_EQ(Rect(rest.cutBottom(40)), (Rect{10, 180, 100, 40}));
    EXPECT_EQ(Rect(rest.cutLeft(10, 2)), (Rect{10, 55, 10, 125}));
    EXPECT_EQ(Rect(rest.cutRight(500, 2)), (Rect{22, 55, 88, 125}));
    EXPECT_EQ(rest.width, 0);
}

TEST(AreaTest, AtLeastOneRowFits) {
    const struct {
        double room, size, minGap;
        uint32_t most, count;
        double gap;
    } cases[] = {{100, 30, 0, 99, 3, 5}, {100, 30, 10, 99, 2, 40}, {110, 30, 10, 99, 3, 10},
                 {50, 30, 0, 99, 1, 0},  {10, 30, 0, 99, 1, 0},    {100, 0, 0, 99, 1, 0},
                 {100, 10, 0, 4, 4, 20}};
    for (const auto& c : cases) {
        const Fit result = fit(c.room, c.size, c.minGap, c.most);
        EXPECT_EQ(std::pair(result.count, result.gap), std::pair(c.count, c.gap))
            << c.room << " / " << c.size;
    }
}

TEST_F(PlaceTest, APageDisposesWhatItShowsThroughPlainContainers) {
    const auto inner = make<UiPage>(), kept = page->add<UiPage>();
    const auto label = inner->add<UiLabel>();
    page->add<platform::Container>()->addChild(inner);
    int ticks = 0;
    platform::clock().every(10, label.get(), [&] { ++ticks; });
    kept->removeFromParent();
    page->dispose();
    wait(100);
    EXPECT_EQ(ticks, 0);
    EXPECT_FALSE(kept->disposed());
}

} // namespace ui
