/*
 * Looks up skins by key and checks the size of a decoded picture and the grid that belongs to it,
 * including skins that lie in an atlas.
 */
#include "embedded/Embedded.h"

#include "platform/display/Bitmap.h"

#include <gtest/gtest.h>

namespace {

TEST(Embedded, PicturesComeWithTheirGrids) {
    struct {
        const char* key;
        int width, height;
        // The part inside the margins: 76 x 36 with margins of 8 and 6 leaves 60 x 24. An empty
        // Rect means no grid.
        platform::Rect grid;
    } const cases[] = {
        {"YellowBtnNormal", 76, 36, {8, 6, 60, 24}},
        {"AlertBg", 111, 114, {30, 48, 51, 36}},
        {"CloseBtnDownLarge", 60, 60, {}},
    };
    for (const auto& c : cases) {
        const auto picture = platform::Bitmap::decode(embedded::file(c.key));
        ASSERT_TRUE(picture) << c.key;
        EXPECT_EQ(picture->width(), c.width) << c.key;
        EXPECT_EQ(picture->height(), c.height) << c.key;
        EXPECT_EQ(embedded::skinGrid(c.key), c.grid) << c.key;
    }
}

TEST(Embedded, GridsOfSkinsInTheAtlasesDifferByStyle) {
    EXPECT_EQ(embedded::skinGrid("RowBgSmall"), (platform::Rect{30, 0, 7, 54}));
    EXPECT_EQ(embedded::skinGrid("RowBgLarge"), (platform::Rect{47, 0, 18, 90}));
    EXPECT_TRUE(embedded::isSkin("StarRedSmall"));
    EXPECT_FALSE(embedded::isSkin("NoSuchSkin"));
    EXPECT_TRUE(embedded::file("NoSuchSkin").empty());
}

} // namespace
