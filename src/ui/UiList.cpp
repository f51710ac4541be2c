/*
 * Shows a long list with cells for the lines in view alone. New data and scrolling both go through
 * adjustItem(), which adds up the line sizes, fills the lines that meet the view and drops the
 * other cells. The end of a tap on a cell leads to setSelectIndex(), which marks the cells and
 * raises CHANGE. While rendering_ is set, calls from the scroller are ignored, so that filling
 * cells cannot start another pass.
 */
#include "ui/UiList.h"

namespace ui {

using namespace platform;

// Holds the cells in view, and tells the scroller the length that all of them would have.
class UiList::Rows final : public UiPage {
public:
    explicit Rows(bool vertical) : vertical_(vertical) {}

    double getWidth() const override { return vertical_ ? width() : length; }
    double getHeight() const override { return vertical_ ? length : height(); }

    double length = 0;

private:
    // Presses are for the list, which has a ground of its own below the cells.
    Touched touched(Point) override { return {}; }

    const bool vertical_;
};

UiList::UiList(Kind<UiItem> cells, double width, double height, bool vertical)
    : UiScroll(make<Rows>(vertical), width, height, vertical),
      vertical_(vertical),
      cells_(std::move(cells)) {}

UiList::Rows& UiList::rows() const {
    // Valid because the constructor hands a Rows to UiScroll as its slider.
    return static_cast<Rows&>(*slider_);
}

void UiList::setGrid(int32_t columns, double gap) {
    columns_ = std::max(columns, 1);
    gap_ = gap;
}

void UiList::setData(const Ids& ids) {
    if (disposed()) return;
    // Rendering raises CHANGE, and a listener may let go of the last reference to the list.
    const Ref<Object> alive(this);
    data_ = Ids(*ids); // a copy, because cells are made later and the caller's ids may change meanwhile
    // Rounds up: 7 ids in 3 columns give (7 + 2) / 3 = 3 lines. Lines that remain keep the sizes
    // measured before.
    lineSizes_.resize(size_t((data_.size() + columns_ - 1) / columns_));
    rendering_ = true;
    renderer();
    rendering_ = false;
    adjustMaximumSlide();
}

void UiList::updateData(const Ids& ids) {
    // Set before setData(), whose rendering applies the position. If the id is gone, the old
    // position stays.
    if (const auto at = std::ranges::find(*ids, selectedData); at != ids->end())
        selectIndex_ = int32_t(at - ids->begin());
    setData(ids);
}

void UiList::renderer() {
    adjustItem(true);
    if (vertical_ && selectIndex_ >= 0) setSelectIndex(selectIndex_);
    if (!isSelectFirst) return;
    // If position 8 was selected and 5 entries are left, no cell is marked and 4 is kept for the
    // next data. An empty list gives -1, so later data selects its first entry again.
    if (selectIndex_ == -1)
        setSelectIndex(0);
    else
        selectIndex_ = std::min(selectIndex_, data_.size() - 1); // remembered, but not selected yet
}

void UiList::renderItem(UiItem& item, uint32_t id) {
    item.setData(id);
    // With 2 columns, cells 100 wide and a gap of 8, index 3 falls in column 1 and gets x 108. The
    // id is set first because it may change the cell's size.
    const int32_t column = int32_t(item.getIndex()) % columns_;
    if (vertical_)
        item.setX(std::floor(column * (item.getWidth() + gap_)));
    else
        item.setY(std::floor(column * (item.getHeight() + gap_)));
}

// Gives a cell to the entries in view, and to no others. With `refill` the present cells get their ids again.
void UiList::adjustItem(bool refill) {
    // The slider moves against the view: at -200, a view 300 long covers 200 to 500.
    const double viewBegin = -sliderPos(), viewEnd = viewBegin + (vertical_ ? height_ : width_);
    int32_t firstShown = INT32_MAX, lastShown = -1;
    double begin = 0;
    for (int32_t line = 0; line < std::ssize(lineSizes_); ++line) {
        if (line > 0 && lineSizes_[line] == 0) lineSizes_[line] = lineSizes_[line - 1];
        // A line may shrink when it is filled. Those behind the first one in view are shown all the same.
        if (begin <= viewEnd && (lastShown >= 0 || begin + lineSizes_[line] >= viewBegin)) {
            showLine(line, begin, refill);
            firstShown = std::min(firstShown, line);
            lastShown = line;
        }
        begin += lineSizes_[line] + gap_;
    }
    // Takes off the gap after the last line: 3 lines of 50 with gaps of 8 add up to 174, so the
    // length is 166. Without lines the result would be negative, hence the 0.
    rows().length = std::max(begin - gap_, 0.0);
    // If no line was shown the range is empty, and every cell goes.
    dropItemsOutside(firstShown, lastShown + 1);
}

// Fills new cells, and with `refill` the present ones too, then places them all along the scroll
// axis. The largest cell filled sets the line's size; if none was filled, the old size stays.
void UiList::showLine(int32_t line, double begin, bool refill) {
    double size = 0;
    for (int32_t place = line * columns_; place < std::min((line + 1) * columns_, data_.size()); ++place) {
        const auto found = items_.find(place);
        const bool isNew = found == items_.end();
        const Ref<UiItem> item = isNew ? addItem(place) : found->second;
        if (isNew || refill) {
            if (!isNew && item->data() != uint32_t(data_[place])) forgetPress(*item);
            // Has to come before setIndex(), since clear() resets the index to 0.
            if (!isNew) item->clear();
            item->setIndex(uint32_t(place));
            renderItem(*item, uint32_t(data_[place]));
            size = std::max(size, vertical_ ? item->getHeight() : item->getWidth());
            if (isNew && shownSelected_ >= 0) showSelection(*item);
        }
        if (vertical_)
            item->setY(begin);
        else
            item->setX(begin);
    }
    if (size > 0) lineSizes_[line] = size;
}

Ref<UiItem> UiList::addItem(int32_t place) {
    const Ref<UiItem> item = cells_();
    const auto entry = items_.emplace(place, item).first;
    // The map is sorted by position, so the children stay in list order: a cell for entry 3 goes
    // before those for 4 and 5.
    rows().addChildAt(item, int(std::distance(items_.begin(), entry)));
    item->on(UiItem::CANCEL_SELECTED, this, &UiList::selectedHandler);
    return item;
}

void UiList::dropItemsOutside(int32_t firstLine, int32_t endLine) {
    std::erase_if(items_, [&](const auto& entry) {
        const auto& [place, item] = entry;
        const int32_t line = place / columns_;
        // The last test matters when the data has shrunk: a line may still be in view although its
        // last places have no entry.
        if (line >= firstLine && line < endLine && place < data_.size()) return false;
        item->removeFromParent();
        item->offAll(this);
        item->dispose();
        return true;
    });
}

void UiList::selectedHandler(Event& event) {
    setSelectIndex(static_cast<int32_t>(static_cast<UiItem*>(event.currentTarget)->getIndex()));
}

// Accepts a position without an entry. Then no cell is marked; a vertical list has -1 as
// selectedData, a horizontal one keeps the former id. CHANGE comes last, when listeners can read
// the new state, and also if the position is the same as before.
void UiList::setSelectIndex(int32_t place) {
    selectIndex_ = shownSelected_ = place;
    if (vertical_) selectedData = -1;
    for (const auto& [position, item] : items_) showSelection(*item);
    if (place >= 0 && place < data_.size() && (!vertical_ || data_[place] != 0)) selectedData = data_[place];
    dispatch(events::CHANGE);
}

void UiList::showSelection(UiItem& item) const {
    const bool selected = static_cast<int32_t>(item.getIndex()) == shownSelected_;
    item.setIsSelected(selected);
    // Must follow setIsSelected(), which makes a deselected cell touchable again.
    if (isSelectItem && !selectMouseEnabled) item.setTouchable(!selected);
}

void UiList::adjustMaximumSlide() {
    if (!rendering_ && !disposed()) UiScroll::adjustMaximumSlide();
}

void UiList::sliderMoved() {
    if (rendering_ || disposed()) return;
    const double length = rows().length;
    rendering_ = true;
    adjustItem(false);
    rendering_ = false;
    if (rows().length != length) adjustMaximumSlide(); // a new line had another size than was assumed
}

void UiList::dispose(bool flag) {
    if (disposed()) return;
    UiScroll::dispose(flag);
    items_.clear();
}

} // namespace ui
