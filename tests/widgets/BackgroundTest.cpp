/*
 * Checks that backgrounds pick their skin by the style in force, do not shrink below their
 * borders, and fill an area with striped rows.
 */
#include "widgets/Background.h"

#include "config/UiConfig.h"

#include <gtest/gtest.h>

namespace widgets {

using config::UiConfig;
using platform::make;

TEST(BackgroundTest, SkinsFollowTheStyleAndKeepTheirBorders) {
    // A height of 1 is asked for on purpose: only the 7 pixel middle of the 33 pixel skin can give
    // way.
    const auto field = make<Background>("InputBg", 300, 1);
    EXPECT_EQ(field->width(), 300);
    EXPECT_EQ(field->height(), 33 - 7); // the borders

    const std::string style = UiConfig::MAIN_UI_SYTLE;
    for (const std::string_view other : {UiConfig::MAIN_UI_SMALL, UiConfig::MAIN_UI_LARGE}) {
        UiConfig::MAIN_UI_SYTLE = other;
        EXPECT_EQ(styledKey("RowBg"), "RowBg" + std::string(other));
        EXPECT_EQ(styledKey("SubBg9"), "SubBg9");
    }
    // The style is shared by the whole program, so it is put back for the tests that follow.
    UiConfig::MAIN_UI_SYTLE = style;
}

TEST(BackgroundTest, StripesFillAnAreaThatNeedNotEndWithARow) {
    const double row = RowGroupBg::rowHeight();
    const auto stripes = make<RowGroupMaskBg>(400, 2.5 * row);
    // Two and a half rows take three stripes. The group reports the height asked for, not the
    // three full rows inside it.
    EXPECT_EQ(stripes->getHeight(), 2.5 * row);
    const auto& rows = static_cast<platform::Container&>(*stripes->getChildAt(0));
    EXPECT_EQ(rows.numChildren(), 3);
    EXPECT_EQ(rows.getChildAt(2)->y(), 2 * row);
    EXPECT_EQ(rows.width(), 400);
}

} // namespace widgets
