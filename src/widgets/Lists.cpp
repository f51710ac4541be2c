/*
 * Adds loading by page to a page-turning view, and optional sizing, centring and selection to a
 * vertical list. Turning a page first moves the view and then calls a hook for the data on that
 * side. An arriving page is merged into the id list, and is drawn at once if it is the current
 * page or a neighbour, or held back while a turn is being animated.
 */
#include "widgets/Lists.h"

namespace widgets {

void DynamicTurnPage::prevPage() {
    UiTurnPages::prevPage();
    prepareDataFront();
}

void DynamicTurnPage::nextPage() {
    UiTurnPages::nextPage();
    prepareDataBehind();
}

void DynamicTurnPage::renderPageData(const std::vector<int32_t>& ids, int32_t page) {
    const int perPage = int(row() * col());
    if (page < 1 || perPage == 0) return;
    const int place = page - 1, current = currentPage();
    // The page number comes from a server. All pages beyond the end of the list are alike.
    const auto start = int(std::min(int64_t(place) * perPage, int64_t(data_.size()) + perPage));
    // A page at or past the last known one counts as last. The minimum of 1 makes the first page
    // count as last while the list is still empty.
    merge(ids, start, place >= std::max(totalPage(), 1) - 1, place > current);
    totalPage_ = (data_.size() + perPage - 1) / perPage;
    if (current > 0 && current >= totalPage_) return setData(data_); // there is no such page any more

    if (std::abs(place - current) > 1) return;
    // Slots 0, 1 and 2 hold the previous, current and next page. Page numbers start at 1 but
    // places at 0, so page 5 with place 3 current goes into slot 2.
    const int slot = place - current + 1;
    if (!isTween_) return displayContent(slot);
    pending_[slot] = true;
}

// The last page also sets where the list ends: with 4 per page, start 8 and 11 entries, two ids
// overwrite entries 8 and 9, and one surplus entry is popped. On other pages an id of 0 leaves the
// known entry alone.
void DynamicTurnPage::merge(const std::vector<int32_t>& ids, int start, bool last, bool appends) {
    const int perPage = int(row() * col()), given = std::min(int(ids.size()), perPage);
    for (int i = 0; i < perPage; ++i) {
        if (i >= given) {
            if (last && data_.size() > start + given) data_->pop_back();
        } else if (last || ids[i] != 0) {
            if (start + i < data_.size())
                (*data_)[start + i] = ids[i];
            else if (last || appends)
                data_->push_back(ids[i]);
        }
    }
}

// Pending slots are skipped in the first loop and drawn in the second, even if they were not asked
// for, so none is drawn twice.
void DynamicTurnPage::displayCurrentPage(std::initializer_list<int> slots) {
    for (const int slot : slots)
        if (!pending_[slot]) UiTurnPages::displayCurrentPage({slot});
    for (int slot = 0; slot < int(pending_.size()); ++slot)
        if (std::exchange(pending_[slot], false)) UiTurnPages::displayCurrentPage({slot});
}

void CustomVlist::selectedHandler(platform::Event& event) {
    if (itemSelected) UiVList::selectedHandler(event);
}

// The size is set before centring, which measures the item.
void CustomVlist::renderItem(ui::UiItem& item, uint32_t id) {
    UiVList::renderItem(item, id);
    if (itemWidth_ > 0 && itemHeight_ > 0) item.setBgSize(itemWidth_, itemHeight_);
    if (isMiddle) item.setX((width() - item.getWidth()) / 2);
}

} // namespace widgets
