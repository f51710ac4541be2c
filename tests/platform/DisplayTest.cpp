/*
 * Builds small trees of display objects under a stage and checks order, size, events, presses and
 * drawn pixels. DisplayTest puts an untouchable root container on a stage, and the tests hang
 * their objects there. Presses are asked of the stage, which searches the tree from the top, while
 * pixels come from a snapshot drawn anew for each question. Many checks change one property of the
 * same tree and ask again, so their order matters.
 */
#include "platform/display/Painter.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"

#include <gtest/gtest.h>

using namespace platform;

namespace {

// The rectangle is drawn at the shape's own origin and the shape is then moved, so x and y are its
// position and not part of its drawing.
Ref<Shape> box(double x, double y, double w, double h, uint32_t rgb = 0xff0000, double alpha = 1) {
    auto shape = make<Shape>();
    shape->graphics().beginFill(rgb, alpha);
    shape->graphics().drawRect(0, 0, w, h);
    shape->moveTo(x, y);
    return shape;
}

uint32_t pixelOf(DisplayObject& object, int x, int y) {
    // The snapshot is 40 pixels wide and high, so x and y must stay below 40.
    return Bitmap::of(Painter::snapshot(object, {}, 40, 40))->pixel(x, y);
}

struct DisplayTest : testing::Test {
    Ref<Stage> stage = make<Stage>();
    Ref<Container> root = make<Container>();
    DisplayTest() {
        stage->resize(200, 100);
        // A press that hits nothing below the root is thus answered by the stage, which the tests
        // use as the sign for a miss.
        root->setTouchable(false);
        stage->addChild(root);
    }
};

TEST_F(DisplayTest, ChildrenKeepTheirOrder) {
    auto a = box(0, 0, 1, 1), b = box(0, 0, 1, 1), c = box(0, 0, 1, 1);
    root->addChild(a), root->addChild(b), root->addChildAt(c, 1);
    b->setName("b");
    EXPECT_EQ(root->getChildIndex(c.get()), 1);
    // The order was a, c, b. Adding a child again moves it to the end: c, b, a. The swap then
    // gives a, b, c.
    root->addChild(a); // lifted
    EXPECT_EQ(root->getChildIndex(a.get()), 2);
    root->swapChildren(a.get(), c.get());
    EXPECT_EQ(root->getChildAt(0), a.get());
    EXPECT_EQ(root->getChildByName("b"), b.get());
    // With three children, 3 is the last index allowed, as it appends. The stage in the next check
    // is an ancestor of root and would close a circle.
    EXPECT_THROW(root->addChildAt(box(0, 0, 1, 1), 4), std::out_of_range);
    EXPECT_THROW(root->addChild(stage), std::invalid_argument);
    // Both ends are included: b and c go, a stays.
    root->removeChildren(1, 2);
    EXPECT_EQ(root->numChildren(), 1);
    EXPECT_FALSE(b->stage());
}

TEST_F(DisplayTest, SizeIsTheExtentOfTheContent) {
    auto inner = make<Container>();
    inner->addChild(box(10, 0, 20, 10));
    // A hidden child still counts for the extent. It gives the height of 40, while the first box
    // reaches from 10 to 30 and gives the width.
    inner->addChild(box(0, 0, 5, 40))->setVisible(false);
    root->addChild(inner);
    EXPECT_EQ(inner->width(), 30);
    EXPECT_EQ(inner->height(), 40);
    inner->setWidth(60);
    // The scale is the wanted width over that of the content: 60 / 30.
    EXPECT_EQ(inner->scaleX(), 2);
    inner->setScaleX(-1);
    EXPECT_EQ(inner->bounds().x, -30);
    inner->setRotation(180);
    // The half turn undoes the mirroring in x and puts the content above the origin. The
    // comparison is exact, so no rounding error may remain.
    EXPECT_EQ(inner->bounds(), (Rect{0, -40, 30, 40}));
    auto empty = make<Container>();
    empty->setWidth(10);
    // Content without width cannot be stretched to 10, so the scale stays as it was instead of
    // becoming a division by zero.
    EXPECT_EQ(empty->scaleX(), 1);
}

TEST_F(DisplayTest, NoticesOfTheStageReachTheWholeBranch) {
    std::string told;
    auto branch = make<Container>();
    auto leaf = box(0, 0, 1, 1);
    branch->addChild(leaf);
    for (auto type : {events::ADDED_TO_STAGE, events::REMOVED_FROM_STAGE}) {
        branch->on(type, nullptr, [&](Event&) { told += "b"; });
        leaf->on(type, nullptr, [&](Event&) { told += "l"; });
    }
    root->addChild(branch);
    EXPECT_EQ(leaf->stage(), stage.get());
    root->removeChild(branch.get());
    // The parent hears of it before its child, both when the branch comes and when it goes.
    EXPECT_EQ(told, "blbl");
}

// One table for the rule of who gets a press.
TEST_F(DisplayTest, APressGoesToTheRightObject) {
    auto button = make<Container>(), icon = make<Container>(), layer = make<Container>();
    button->addChild(box(0, 0, 50, 50));
    icon->addChild(box(10, 10, 10, 10));
    button->addChild(icon);
    root->addChild(button);
    root->addChild(layer);
    layer->addChild(box(0, 0, 100, 100, 0, 0)); // transparent, yet it takes presses
    // The boxes are plain shapes and are not themselves the answer: a hit on one is credited to
    // the container that holds it.
    const auto at = [&](double x, double y) { return stage->objectUnder({x, y}); };
    EXPECT_EQ(at(15, 15), layer.get());
    layer->setTouchable(false); // its picture lets what lies beneath try
    EXPECT_EQ(at(15, 15), icon.get());
    // The icon's picture still counts as hit, but the button takes the press in its place.
    button->setTouchChildren(false);
    EXPECT_EQ(at(15, 15), button.get());
    button->setTouchChildren(true);
    icon->setTouchable(false);
    EXPECT_EQ(at(15, 15), button.get());
    EXPECT_EQ(at(80, 80), stage.get());
    button->setVisible(false);
    EXPECT_EQ(at(15, 15), stage.get());
}

TEST_F(DisplayTest, HolesAndMasksLetPressesThrough) {
    auto ring = make<Container>();
    ring->graphics().beginFill(0xff);
    ring->graphics().drawRect(0, 0, 30, 30);
    // Where two figures of one fill overlap, the area is left open, so the square from 10 to 20 is
    // a hole for presses and pixels alike.
    ring->graphics().drawRect(10, 10, 10, 10);
    root->addChild(ring);
    EXPECT_EQ(stage->objectUnder({5, 5}), ring.get());
    EXPECT_EQ(stage->objectUnder({15, 15}), stage.get());
    EXPECT_EQ(pixelOf(*root, 15, 15), 0u);
    EXPECT_EQ(pixelOf(*root, 25, 5), 0xff0000ffu);
    auto mask = box(0, 0, 8, 8);
    // Being fully transparent does not stop the mask from working; its figure alone decides what
    // is shown.
    mask->setAlpha(0);
    ring->addChild(mask);
    ring->setMask(mask);
    EXPECT_EQ(stage->objectUnder({5, 5}), ring.get());
    EXPECT_EQ(stage->objectUnder({9, 9}), stage.get());
    EXPECT_EQ(pixelOf(*root, 25, 5), 0u);
    EXPECT_EQ(pixelOf(*root, 7, 7), 0xff0000ffu);
    ring->setMask(nullptr);
    EXPECT_EQ(pixelOf(*root, 25, 5), 0xff0000ffu);
}

TEST_F(DisplayTest, ACircleMasks) {
    auto picture = make<Picture>(Bitmap::create(40, 40, 0xff00ff00u));
    auto circle = make<Shape>();
    circle->graphics().beginFill(0);
    circle->graphics().drawCircle(20, 20, 10);
    picture->setMask(circle);
    root->addChild(picture);
    EXPECT_EQ(pixelOf(*root, 20, 20), 0xff00ff00u);
    EXPECT_EQ(pixelOf(*root, 20, 11), 0xff00ff00u);
    // This point lies within the square around the circle, but about 11.3 from its centre, beyond
    // the radius of 10.
    EXPECT_EQ(pixelOf(*root, 12, 12), 0u);
}

TEST_F(DisplayTest, PicturesAreScaledMirroredAndGreyed) {
    auto bitmap = Bitmap::create(4, 2, 0xffff0000u);
    bitmap->fill({0, 0, 2, 2}, 0xff0000ffu);
    // The region begins at column 1 and so takes the last blue column and the first red one.
    auto picture = make<Picture>(bitmap->region(1, 0, 2, 2)); // blue, red
    root->addChild(picture);
    EXPECT_EQ(pixelOf(*root, 0, 0), 0xff0000ffu);
    // Mirroring turns the picture over its origin to the columns -2 to 0, and moving it by 2
    // brings it back into view with red first.
    picture->setScaleX(-1), picture->setX(2);
    EXPECT_EQ(pixelOf(*root, 0, 0), 0xffff0000u);
    picture->setFilters({{Filter::grey}});
    EXPECT_EQ(pixelOf(*root, 0, 0), greyOf(0xffff0000u));
    picture->setFilters({});
    // The picture shows a region of this bitmap and shares its pixels, so the fill must appear
    // without setting the bitmap again. The colours stay near 0xff: snapshots do not have them
    // multiplied by alpha.
    bitmap->fill({0, 0, 4, 2}, 0x80ffffffu);
    EXPECT_NEAR(pixelOf(*root, 0, 0) >> 24, 0x80, 1);
    for (const int colour : {0, 8, 16}) EXPECT_NEAR(pixelOf(*root, 0, 0) >> colour & 0xff, 0xff, 2);
}

TEST_F(DisplayTest, PixelsAreCopiedAndTurnedRound) {
    const auto picture = Bitmap::create(3, 2, 0xff000000);
    picture->setPixel(0, 0, 0xffff0000);
    const auto turned = picture->flipped(true, true);
    EXPECT_EQ(turned->pixel(2, 1), 0xffff0000);
    EXPECT_EQ(turned->pixel(0, 0), 0xff000000);
    EXPECT_EQ(picture->flipped(false, true)->pixel(0, 1), 0xffff0000);

    const auto copy = Bitmap::create(2, 2);
    // From column 1 the source has only 2 by 2 pixels left, so the 5 by 5 is clipped to them. Its
    // corner (2, 1) lands on (1, 1).
    copy->copyPixels(*turned, {1, 0, 5, 5}, 0, 0); // more than there is
    EXPECT_EQ(copy->pixel(1, 1), 0xffff0000);
    // The target lies outside the copy, so nothing is written and the black from before remains.
    copy->copyPixels(*turned, {2, 1, 1, 1}, -3, 7);
    EXPECT_EQ(copy->pixel(0, 0), 0xff000000);
}

TEST_F(DisplayTest, NineSlicesKeepTheirBorders) {
    auto bitmap = Bitmap::create(6, 6, 0xff0000ffu);
    bitmap->fill({2, 2, 2, 2}, 0xffff0000u);
    auto slice = make<NineSlice>(bitmap, Rect{2, 2, 2, 2});
    // The borders are 2 on each side and are never squeezed, so a height of 1 ends as 4.
    slice->setWidth(20), slice->setHeight(1);
    EXPECT_EQ(slice->width(), 20);
    EXPECT_EQ(slice->height(), 4);
    slice->setHeight(10);
    root->addChild(slice);
    EXPECT_EQ(pixelOf(*root, 1, 5), 0xff0000ffu);
    EXPECT_EQ(pixelOf(*root, 10, 5), 0xffff0000u);
    EXPECT_EQ(pixelOf(*root, 19, 5), 0xff0000ffu);
    // A new bitmap brings its own size and drops the one set before.
    slice->setBitmap(Bitmap::create(8, 9));
    EXPECT_EQ(slice->width(), 8);
}

TEST_F(DisplayTest, FingersAndTheMouseAreReported) {
    auto button = make<Container>();
    button->addChild(box(0, 0, 50, 50));
    root->addChild(button);
    std::string told;
    const std::pair<std::string_view, const char*> types[] = {
        {events::TOUCH_BEGIN, "b"}, {events::TOUCH_OUT, "o"},    {events::TOUCH_END, "e"},
        {events::TOUCH_TAP, "t"},   {events::MOUSE_DOWN, "D"},   {events::MOUSE_UP, "U"},
        {events::CLICK, "C"},       {events::DOUBLE_CLICK, "2"}, {events::ROLL_OUT, "R"}};
    // The text is captured by reference, as it outlives the handlers' use, but the mark by value,
    // as it ends with each turn of the loop.
    for (auto [type, mark] : types) button->on(type, nullptr, [&told, mark = mark](Event&) { told += mark; });
    const auto tap = [&](int id, double from, double to) {
        told.clear();
        stage->touchBegin(id, {from, 5});
        if (from != to) stage->touchMove(id, {to, 5});
        stage->touchEnd(id, {to, 5});
        return told;
    };
    // Finger 1 plays the mouse as well, so both kinds of events come, the touch ones ahead. A
    // second tap at the same place adds the double click. Ending at 90, outside the button, gives
    // neither tap nor click. Finger 2 gives touch events only, and nothing at all once touch is
    // switched off.
    EXPECT_EQ(tap(1, 5, 5), "bDetUC");
    EXPECT_EQ(tap(1, 5, 5), "bDetUC2");
    EXPECT_EQ(tap(1, 5, 90), "bDoR");
    EXPECT_EQ(tap(2, 5, 5), "bet");
    stage->touchSupported = false;
    EXPECT_EQ(tap(1, 5, 5), "DUC");
    EXPECT_EQ(tap(2, 5, 5), "");
    stage->touchBegin(1, {5, 5});
    told.clear();
    stage->touchesLost(); // a release, no tap
    EXPECT_EQ(told, "U");
}

TEST_F(DisplayTest, OnlyVisibleChangesAskForAFrame) {
    auto shown = make<Container>();
    auto picture = box(0, 0, 5, 5);
    shown->addChild(picture);
    root->addChild(shown);
    stage->drawFrame();
    EXPECT_FALSE(stage->needsDrawing());
    // Setting the value it already has is not a change.
    picture->setX(picture->x());
    EXPECT_FALSE(stage->needsDrawing());
    picture->setX(3);
    EXPECT_TRUE(stage->needsDrawing());
    shown->setVisible(false);
    // Hiding is itself a visible change and needs this frame. Only after it can the move below the
    // hidden container show that it asks for none.
    stage->drawFrame();
    picture->setX(4);
    EXPECT_FALSE(stage->needsDrawing());
}

} // namespace
