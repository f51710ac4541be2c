/*
 * Checks that the painter may leave out hidden pictures and unneeded frames without anyone seeing
 * a difference. Pile builds random scenes twice, once as display objects and once by copying
 * pixels in the same order, and both results must be equal bit for bit. CoveredWalkerTest moves a
 * figure behind a window and asks whether the stage drew. Every such question needs a settled
 * frame before it, since pending changes would count as well.
 */
#include "platform/display/Painter.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"

#include <gtest/gtest.h>

#include <random>

using namespace platform;

namespace {

// Pictures at random places, and what they have to look like when each is copied whole, pixel by pixel.
struct Pile {
    static constexpr int side = 200;
    // This must stay the first member that is not static, because the test sets the seed through
    // it with braces.
    std::mt19937 random;
    Ref<Container> pictures = make<Container>();
    Ref<Bitmap> expected = Bitmap::create(side, side);

    // Both ends are included, and least must not exceed most.
    int between(int least, int most) { return least + int(random() % (most - least + 1)); }

    // A part of a sheet. It may have a transparent border, and a hole.
    Ref<Bitmap> anyBitmap() {
        const int width = between(40, 150), height = between(40, 150);
        // The part is cut from a larger sheet at (5, 3), so its rows do not begin where the
        // sheet's do. Code that mixes up the two shows wrong pixels.
        const auto bitmap = Bitmap::create(width + 9, height + 9)->region(5, 3, width, height);
        const bool border = between(0, 1);
        const int left = border ? between(0, 15) : 0, top = border ? between(0, 15) : 0;
        // The border is uneven, so that sides cannot be confused. With left 10 and top 4, the
        // opaque part ends 2 columns before the right edge and 5 rows before the bottom.
        for (int y = top; y < height - left / 2; ++y)
            for (int x = left; x < width - top / 2; ++x) bitmap->setPixel(x, y, 0xff000000u | random());
        if (between(0, 3) == 0) bitmap->fill({20, 20, 5, 5}, 0);
        return bitmap;
    }

    void addPicture() {
        const auto bitmap = anyBitmap();
        // With sizes from 40 to 150, a picture may hang over any edge of the square or lie wholly
        // outside it.
        const int x = between(-60, side - 20), y = between(-60, side - 20);
        const bool mirrored = between(0, 2) == 0;
        const auto picture = make<Picture>(bitmap);
        picture->setScaleX(mirrored ? -1 : 1);
        // A mirrored picture extends to the left of its position. Adding the width puts its left
        // edge at x again, where the expected copy has it.
        picture->moveTo(mirrored ? x + bitmap->width() : x, y);
        pictures->addChild(picture);

        Rect shown{0, 0, side, side};
        if (between(0, 2) == 0) {
            shown = {double(between(0, 60)), double(between(0, 60)), 110, 120};
            const auto mask = make<Shape>();
            mask->graphics().drawRect(shown.x, shown.y, shown.width, shown.height);
            picture->setMask(mask);
        }
        // The visible part is given in the coordinates of the pile, so the picture's place is
        // taken off to find the source. With x 30 and a mask from 50, copying starts at column 20.
        // Without a mask it starts at -30, and the copy has to clip that.
        expected->copyPixels(*bitmap->flipped(mirrored, false),
                             {shown.x - x, shown.y - y, shown.width, shown.height}, int(shown.x),
                             int(shown.y), true);
    }
};

TEST(DrawList, LeavingOutWhatCannotBeSeenChangesNoPixel) {
    for (uint32_t seed = 1; seed <= 40; ++seed) {
        Pile pile{std::mt19937(seed)};
        // The scenes grow from 2 pictures for the first seed to 22 for the last.
        for (uint32_t i = 0; i < 2 + seed / 2; ++i) pile.addPicture();
        const PixelData drawn = Painter::snapshot(*pile.pictures, {}, Pile::side, Pile::side);
        // A plain truth check keeps a failure readable: it names the seed instead of printing
        // 40,000 pixels.
        EXPECT_TRUE(drawn.pixels == pile.expected->store().data.pixels) << "seed " << seed;
    }
}

// A walker behind a window that is made of two halves.
struct CoveredWalkerTest : testing::Test {
    Ref<Stage> stage = make<Stage>();
    Ref<Picture> walker = make<Picture>(Bitmap::create(20, 20, 0xffff0000));
    Ref<Bitmap> skin = Bitmap::create(30, 30, 0xff203040);
    Ref<Container> window = make<Container>();

    CoveredWalkerTest() {
        stage->resize(200, 100);
        // He stands from 90 to 110, across the seam at 100. Neither half covers him alone, so the
        // painter must put them together to see that he is hidden.
        stage->addChild(walker)->moveTo(90, 0);
        for (const double x : {0, 100}) {
            const auto half = make<NineSlice>(skin, Rect{});
            half->setWidth(100);
            half->setHeight(100);
            window->addChild(half)->setX(x);
        }
        stage->addChild(window);
    }
    bool stepIsDrawn() {
        // This uses up the changes made before, so that the result below speaks for the step
        // alone.
        stage->drawFrame();
        walker->setX(walker->x() + 1);
        return stage->drawFrame();
    }
};

TEST_F(CoveredWalkerTest, OnlyAnOpaqueWindowHidesHisSteps) {
    EXPECT_FALSE(stepIsDrawn());
    window->setAlpha(0.9);
    EXPECT_TRUE(stepIsDrawn());
    window->setAlpha(1);
    EXPECT_FALSE(stepIsDrawn());
    // Moving the window down by one bares the top row of the walker.
    window->setY(1);
    EXPECT_TRUE(stepIsDrawn());
    window->setY(0);
    // Both halves share the skin. The corner of the right one is at (100, 0), right above the
    // walker, who is seen through it.
    skin->setPixel(0, 0, 0); // a rounded corner
    EXPECT_TRUE(stepIsDrawn());
}

TEST_F(CoveredWalkerTest, NewPixelsAndALostScreenAreDrawnThoughNothingMoved) {
    stage->drawFrame();
    EXPECT_FALSE(stage->drawFrame());
    // No display object is touched here. The stage has to notice that the bitmap itself changed.
    skin->setPixel(3, 3, 0xffffffff);
    EXPECT_TRUE(stage->drawFrame());
    stage->invalidate();
    EXPECT_TRUE(stage->drawFrame());

    window->setVisible(false);
    stage->drawFrame();
    walker->setBitmap(nullptr); // the next bitmap may get the same address
    walker->setBitmap(Bitmap::create(20, 20, 0xff00ff00));
    EXPECT_TRUE(stage->drawFrame());
}

} // namespace
