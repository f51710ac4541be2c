// The interface's skins by key, for panels, strips, frames and dividers.
//
//     addChild(make<Background>("SubBg9", 220, 32));
#pragma once

#include "platform/display/Picture.h"
#include "ui/UiPage.h"

#include <string>

namespace widgets {

// The key itself, or with the current style's name appended if each style has its own skin.
std::string styledKey(std::string_view key);
// The shared picture of a skin; null for an empty key.
platform::Ref<platform::Bitmap> skin(std::string_view key);

// Second names of some skins.
inline constexpr std::string_view SubBg17 = "SubBg9";
inline constexpr std::string_view TextBg = "TaskFollowBtnNormal"; // behind titles
inline constexpr std::string_view DivLine = "NpcDialogDivline";
inline constexpr std::string_view DivLine1 = "LineHorizonal";
inline constexpr std::string_view LineHorizontal = "LineHorizonal";
inline constexpr std::string_view RedLineFrame = "RedFrameBg"; // around what the tutorial points at
inline constexpr std::string_view MainTextBg = "DrugNumBg";    // behind the number of potions

// Stretches between its borders, or as a whole where the skin has none.
class Background : public platform::NineSlice {
public:
    // Without a size it has the skin's own.
    explicit Background(std::string_view key, double width = 0, double height = 0);
    void setSize(double width, double height) { setWidth(width), setHeight(height); }
};

// Stripes for the rows of a list, one below the other.
class RowGroupBg : public ui::UiPage {
public:
    explicit RowGroupBg(int rows = 1) : rows_(rows) {}
    void construct() override;

    static double rowWidth();
    static double rowHeight();

    void setWidth(double width) override; // of all rows; their height stays
    void setHeight(double) override {}

private:
    int rows_;
};

// Row stripes clipped to an area.
class RowGroupMaskBg : public ui::UiPage {
public:
    RowGroupMaskBg(double width, double height, int rows) : size_{width, height}, rows_(rows) {}
    // With as many rows as the height takes.
    RowGroupMaskBg(double width, double height);
    void construct() override;

    double getHeight() const override { return size_.y; }

private:
    platform::Point size_;
    int rows_;
};

} // namespace widgets
