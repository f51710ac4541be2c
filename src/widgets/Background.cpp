/*
 * Finds skins by key and builds stretchable panels and striped rows from them. A key is first
 * given its style, then looked up as a picture, which a panel joins with its grid. The stripes
 * stack such panels, and the masked form cuts a stack to a fixed area.
 */
#include "widgets/Background.h"

#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "ui/AssetsManager.h"
#include "ui/UiUtils.h"

namespace widgets {

using namespace platform;

std::string styledKey(std::string_view key) {
    std::string styled(key);
    return embedded::isSkin(key) ? styled : styled + config::UiConfig::getStyle();
}

Ref<Bitmap> skin(std::string_view key) {
    return key.empty() ? nullptr : ui::AssetsManager::getInstane().getEmbedInstance(styledKey(key));
}

// Picture and grid must come from the same styled key, or the borders would not fit the skin.
Background::Background(std::string_view key, double width, double height)
    : NineSlice(skin(key), embedded::skinGrid(styledKey(key))) {
    if (width > 0) setWidth(width);
    if (height > 0) setHeight(height);
}

void RowGroupBg::construct() {
    UiPage::construct();
    for (int row = 0; row < rows_; ++row) addChild(make<Background>("RowBg"))->setY(row * rowHeight());
}

double RowGroupBg::rowWidth() {
    return skin("RowBg")->width();
}

double RowGroupBg::rowHeight() {
    return skin("RowBg")->height();
}

// Reaches only the rows that construct() has already added.
void RowGroupBg::setWidth(double width) {
    for (const auto& row : children()) row->setWidth(width);
}

// Rounds up so that no gap is left: a height of 100 with rows of 30 gives 4 rows, and the mask
// cuts the last.
RowGroupMaskBg::RowGroupMaskBg(double width, double height)
    : RowGroupMaskBg(width, height, toInt(std::ceil(height / RowGroupBg::rowHeight()))) {}

void RowGroupMaskBg::construct() {
    UiPage::construct();
    const auto rows = make<RowGroupBg>(rows_);
    rows->setWidth(size_.x);
    const auto area = ui::UiUtils::getSpriteRect(size_.x, size_.y);
    rows->setMask(area);
    addChild(rows);
    addChild(area);
}

} // namespace widgets
