/*
 * Builds a fixed grid of cells once and reuses them for each new set of ids. initUi() measures a
 * sample cell to find the gaps, then makes and places the real cells, still hidden. setData()
 * fills them through renderer(), so it shows nothing before initUi() has run. A press clicks a
 * cell at once, and the stage reports the release.
 */
#include "ui/UiTile.h"

#include "platform/display/Stage.h"

namespace ui {

using namespace platform;

namespace {
// Room that is left between cells, but never less than a little.
int32_t gapBetween(double room, uint32_t count, double size) {
    // Three cells of 100 in a room of 320 get (320 - 300) / 2 = 10; four do not fit, get 5 and run
    // past the area.
    return std::max(count > 1 ? toInt((room - count * size) / (count - 1)) : 0, 5);
}
} // namespace

void UiTile::initUi() {
    UiPage::initUi();
    const Ref<UiItem> sample = cells_();
    const double cellHeight = sample->getHeight();
    rowGap_ = gapBetween(height_, row_, cellHeight);
    colGap_ = gapBetween(width_, col_, sample->getWidth());
    if (isResetHeight) rowGap_ = std::min(rowGap_, halved(cellHeight));
    sample->dispose();

    double y = 0;
    for (uint32_t row = 0; row < row_; ++row) {
        double x = 0;
        for (uint32_t column = 0; column < col_; ++column) {
            const Ref<UiItem> cell = cells_();
            cell->setIndex(static_cast<uint32_t>(items_.size()));
            addChild(cell);
            cell->moveTo(x, y);
            x += cell->getWidth() + colGap_;
            cell->setVisible(false);
            cell->on(events::MOUSE_DOWN, this, &UiTile::press);
            items_.push_back(cell);
        }
        if (!items_.empty()) y += items_.back()->getHeight() + rowGap_;
    }
}

void UiTile::setData(const Ids& ids) {
    data_ = ids;
    renderer();
}

void UiTile::renderer() {
    for (size_t i = 0; i < items_.size(); ++i) {
        const bool used = i < data_->size();
        items_[i]->clear();
        items_[i]->setIndex(static_cast<uint32_t>(i));
        if (used) items_[i]->setData(data_[static_cast<int>(i)]);
        items_[i]->setVisible(used);
    }
    if (isCanSelected_ && isSelectFirst && !items_.empty()) select(items_[0].get());
}

void UiTile::press(Event& event) {
    // Listeners called below may drop the tile or empty items_, so both the tile and the cell are
    // held.
    const Ref<Object> alive(this);
    const Ref<UiItem> cell(static_cast<UiItem*>(event.currentTarget));
    stage()->on(events::MOUSE_UP, this, &UiTile::release);
    pressed_ = cell;
    cell->dispatch(UiItem::SELECTED);
    cell->clicked();
    if (isCanSelected_ && !disposed()) select(cell.get());
}

void UiTile::release() {
    if (stage()) stage()->off(events::MOUSE_UP, this, &UiTile::release);
    if (const Ref<UiItem> cell = std::move(pressed_)) cell->dispatch(UiItem::CANCEL_SELECTED);
}

void UiTile::select(UiItem* cell) {
    for (const auto& item : items_) item->setIsSelected(item == cell);
    // Set before CHANGE, so that listeners can already read it.
    selectedData = cell ? cell->data() : 0;
    dispatch(events::CHANGE);
}

void UiTile::onStageChanged(bool onStage) {
    // A tile taken off the stage during a press ends the press here, so the cell still gets its
    // CANCEL_SELECTED.
    if (!onStage && pressed_) release();
}

void UiTile::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    pressed_ = nullptr;
    for (const auto& item : items_) item->dispose();
    items_.clear();
}

} // namespace ui
