/*
 * Keeps three page containers side by side under a mask and shows the middle one. setPlace() moves
 * all three from the position of the first, which rests one page step before the visible area. A
 * press leads through move() and release() to a turn: turn() changes currentPage_, slid() moves
 * the containers, and arrived() rotates them so that the slot numbers fit again, then fills the
 * slot that came free. While isTween_ is set, further turns wait in turns_, and new ids are shown
 * on arrival. init() has to run first, because it creates the containers and the mask.
 */
#include "ui/UiTurnPages.h"

#include "ui/Input.h"
#include "ui/Motion.h"
#include "ui/Resize.h"

namespace ui {

using namespace platform;

namespace {

// Distances along the paging axis. Steps below 5 are held back until they add up; beyond 10 a
// press no longer counts as a tap.
constexpr double swipeBegins = 10, smallestMove = 5;
constexpr int64_t lookDelay = 200;

// Children that are not cells are skipped, so they take no number when the callers count places.
template <class Do>
void eachCell(const Container& page, Do act) {
    for (const auto& child : page.children())
        if (auto* const cell = dynamic_cast<UiItem*>(child.get())) act(*cell);
}

// The fill has alpha 0: it is not seen but gives the container its size. The old rectangle is
// cleared first, or a smaller one would leave the size unchanged.
void fillClear(Container& container, double width, double height) {
    container.graphics().clear();
    container.graphics().beginFill(0, 0);
    container.graphics().drawRect(0, 0, width, height);
}

} // namespace

UiTurnPages::UiTurnPages(Kind<UiItem> cells, uint32_t rows, uint32_t columns, double rowGap, double columnGap,
                         uint32_t direction, bool noIsDisplay)
    : item_(std::move(cells)),
      row_(rows),
      col_(columns),
      rowGap_(toInt(rowGap)),
      colGap_(toInt(columnGap)),
      direction_(direction),
      noIsDisplay_(noIsDisplay) {}

void UiTurnPages::construct() {
    UiPage::construct();
    init();
}

void UiTurnPages::init() {
    addChild(itemContainer_);
    const Ref<UiItem> sample = item_();
    // A size other than 0 was preset by a subclass or a setter and is kept.
    if (itemWidth_ == 0) itemWidth_ = sample->getWidth();
    if (itemHeight_ == 0) itemHeight_ = sample->getHeight();
    sample->dispose();
    for (auto& page : items_) {
        page = make<Page>();
        itemContainer_->addChild(page);
    }
    // The size 1 by 1 is only a start; sizeMask() below draws the real rectangle, from which
    // getWidth() and getHeight() are read.
    mask_ = UiUtils::getSpriteRect(1, 1);
    addChild(mask_);
    itemContainer_->setMask(mask_);
    sizeMask(itemWidth_, itemHeight_);
    setPlace(-pageStep());
    setSlideEnabled(true);
}

double UiTurnPages::pageStep() const {
    // The gap after the last cell counts here, so that the next page begins one gap further on.
    // Four columns of 100 with a gap of 10 give 440, and at rest the slots stand at -440, 0 and
    // 440.
    return horizontal() ? (itemWidth_ + colGap_) * col_ : (itemHeight_ + rowGap_) * row_;
}

// Puts the first slot at a place along the way, and the others behind it.
void UiTurnPages::setPlace(double firstSlot) {
    for (size_t i = 0; i < items_.size(); ++i) {
        const double at = firstSlot + double(i) * pageStep();
        if (horizontal())
            items_[i]->setX(at);
        else
            items_[i]->setY(at);
    }
}

// The gap behind the last cell is cut off. Presses between the cells are taken, too.
void UiTurnPages::sizeMask(double cellWidth, double cellHeight) {
    // With four columns of 100 and a gap of 10 this is 4 * 110 - 10 = 430, ten less than the page
    // step.
    const double width = toInt(col_ * (cellWidth + colGap_) - colGap_);
    const double height = toInt(row_ * (cellHeight + rowGap_) - rowGap_);
    fillClear(*mask_, width, height);
    for (const auto& page : items_) fillClear(*page, width, height);
}

void UiTurnPages::resizeMask() {
    // Before init() there are no pages to measure.
    if (!items_[0]) return;
    for (const auto& page : items_)
        if (page->numChildren() > 0) {
            // The first page that has cells decides. Its first child must be a cell, as the cast
            // is not checked.
            const auto& cell = static_cast<UiItem&>(*page->getChildAt(0));
            return sizeMask(cell.getWidth(), cell.getHeight());
        }
}

void UiTurnPages::initItem(Page& page) {
    for (int i = 0; i < perPage(); ++i) page.addChild(item_());
    layOut(page);
}

void UiTurnPages::layOut(Page& page) {
    int i = 0;
    eachCell(page, [&](UiItem& cell) {
        // Cells run row by row. The integer division comes before the multiplication: with four
        // columns, cell 6 stands in column 2 of row 1.
        cell.moveTo(i % int(col_) * (itemWidth_ + colGap_), i / int(col_) * (itemHeight_ + rowGap_));
        ++i;
    });
}

void UiTurnPages::reRenderer() {
    for (const auto& page : items_) {
        // Pages without cells get them here, so afterwards all three are filled with cells, though
        // not yet with ids.
        if (page->numChildren() == 0) initItem(*page);
        layOut(*page);
    }
    setPlace(-pageStep());
    sizeMask(itemWidth_, itemHeight_);
    placeDots();
}

void UiTurnPages::setData(const Ids& ids) {
    data_ = ids;
    // Rounds up: 9 ids at 4 per page give (9 + 3) / 4 = 3 pages. A grid without rows or columns
    // has no pages.
    totalPage_ = perPage() > 0 ? (ids.size() + perPage() - 1) / perPage() : 0;
    if (currentDot_ && otherDot_) addPageNum();
    // The lower limit is applied last, because without ids totalPage_ - 1 is -1 and the page still
    // has to be 0.
    currentPage_ = std::max(std::min(currentPage_, totalPage_ - 1), 0);
    // The slots do not fit currentPage_ until the slide ends. arrived() sees newData_ and then
    // fills them all.
    if (isTween_) {
        newData_ = true;
        return;
    }
    displayAll();
}

// There is nothing before the first page, and no cells are made for it.
void UiTurnPages::displayAll() {
    currentPage_ == 0 ? displayCurrentPage({1, 2}) : displayCurrentPage({1, 2, 0});
}

void UiTurnPages::displayContent(int slot) {
    Page& page = *items_[slot];
    // Without ids there is nothing to make, but what was shown has to go.
    if (data_->empty() && page.numChildren() == 0) return;
    currentIndex_ = slot;
    if (page.numChildren() == 0) initItem(page);
    // On page 2 with 4 cells per page, slot 2 shows page 3 and starts at id 12. On page 0, slot 0
    // gives page -1 and negative places, which the test of number below keeps away from data_.
    const int number = currentPage_ + slot - 1, first = number * perPage();
    currentData_.clear();
    currentItems_.clear();
    // New content ends a selection, but not a tap on a cell that goes on showing the same.
    const bool isTapping = target_ && target_->parent() == items_[1].get() &&
                           (pressed_ || platform::clock().pending(clickTimer_));
    // The id is noted before the cells are cleared, to be compared with what the same cell holds
    // after filling.
    const uint32_t tappedId = isTapping ? target_->data() : 0;
    int place = 0;
    eachCell(page, [&](UiItem& cell) {
        cell.setIsSelected(false);
        cell.clear();
        cell.setIndex(place);
        const int at = first + place++;
        const bool used = number >= 0 && at < data_.size();
        if (used) {
            cell.setData(data_[at]);
            currentData_.push_back(data_[at]);
            currentItems_.push_back(&cell);
        }
        cell.setVisible(used || noIsDisplay_);
    });
    const Ref<UiItem> tapped = tappedId != 0 && target_->data() == tappedId ? target_ : nullptr;
    // With target_ empty, setSelcted() deselects all cells and sets selectedData to 0. The tapped
    // cell is put back only afterwards, so it stays the target without looking selected.
    target_ = nullptr;
    setSelcted();
    target_ = tapped;
    if (!tapped) platform::clock().cancel(clickTimer_); // the next tap is not the second one on this cell
}

// Reads slot 1, whichever slot was filled last; currentData_ and currentItems_ follow the last
// filled slot instead. Both lists stay equally long and end with the last id, so a last page may
// have fewer entries than cells.
void UiTurnPages::updateCurrentPageData() {
    currentPageData_.clear();
    currentPageItems_.clear();
    if (data_->empty()) return;
    if (items_[1]->numChildren() == 0) initItem(*items_[1]);
    int at = currentPage_ * perPage();
    eachCell(*items_[1], [&](UiItem& cell) {
        if (at >= data_.size()) return;
        currentPageData_.push_back(data_[at++]);
        currentPageItems_.push_back(&cell);
    });
}

void UiTurnPages::displayCurrentPage(std::initializer_list<int> slots) {
    const auto hide = [this](int slot) {
        eachCell(*items_[slot], [](UiItem& cell) { cell.setVisible(false); });
    };
    updateCurrentPageData();
    for (const int slot : slots)
        if (slot < 2 || totalPage_ > 1) displayContent(slot);
    // Neighbours that do not exist are hidden as a whole, even where noIsDisplay_ would show empty
    // cells. Otherwise a drag at either end would bring them into view.
    if (currentPage_ == 0) hide(0);
    if (currentPage_ >= totalPage_ - 1) hide(2);
    setCurrentPageNum();
}

// Compares the cells themselves, not their ids, across all three pages. An empty target_ deselects
// everything.
void UiTurnPages::setSelcted() {
    for (const auto& page : items_)
        eachCell(*page, [this](UiItem& cell) { cell.setIsSelected(target_ == &cell); });
    selectedData = target_ ? target_->data() : 0;
}

void UiTurnPages::setCurrentTarget(Ref<UiItem> cell) {
    target_ = std::move(cell);
    setSelcted();
}

// Turning

void UiTurnPages::turn(int direction, bool slide) {
    if (isTween_) {
        // The direction alone is kept; runQueuedTurns() later plays it through nextPage() or
        // prevPage().
        turns_.push_back(direction);
        return;
    }
    const int32_t page = currentPage_ + direction;
    if (page < 0 || page >= totalPage_) {
        // A drag may have moved the pages before the turn was refused. arrived(0) clears isTween_
        // when they are back.
        back();
        isTween_ = slide && firstSlotPos() != -pageStep(); // there is nothing to wait for when it is at rest
        return;
    }
    // Listeners and overrides called from here may dispose the grid; the reference keeps the
    // object alive until the last test.
    const Ref<Object> alive(this);
    // The number changes before the slide begins, so currentPage() and a setData() during the
    // slide already go by the new page.
    currentPage_ = page;
    if (slide) {
        isTween_ = true;
        slid(direction);
    } else {
        // A page still sliding back would otherwise go on moving the containers after the
        // rotation.
        juggler().removeTweens(items_[0].get());
        arrived(direction);
    }
    if (!disposed()) dispatch(direction > 0 ? PAGE_DOWN : PAGE_UP);
}

void UiTurnPages::gotoPage(int32_t page) {
    // setCurrentPage() stores any number, even a negative one.
    currentPage_ = std::max(currentPage_, 0);
    // The goal is held within the existing pages: from page 1 of 5, gotoPage(9) aims at page 4 and
    // makes three turns. Without pages the goal is 0.
    const int32_t way = std::clamp(page, 0, std::max(totalPage_ - 1, 0)) - currentPage_;
    for (int32_t i = 0; i < std::abs(way) && !disposed(); ++i)
        way > 0 ? nextPageNoTween() : prevPageNoTween();
}

void UiTurnPages::back() {
    if (firstSlotPos() != -pageStep()) slid(0);
}

// Moves all pages to where the next one (1), the one before (-1) or the same (0) is seen.
void UiTurnPages::slid(int direction) {
    // The tween belongs to the container in slot 0, and removeTweens() is called with the same
    // one. This works because items_ is not rotated until arrived().
    glide(*items_[0], duration, [&](Tween& tween) {
        tween.animate([this] { return firstSlotPos(); }, [this](double at) { setPlace(at); },
                      -pageStep() * (1 + direction));
        tween.setOnComplete({this, [this, direction] { arrived(direction); }});
    });
}

void UiTurnPages::arrived(int direction) {
    isTween_ = false;
    if (direction > 0) {
        // Containers A, B, C become B, C, A. C has slid to the visible place and setPlace() below
        // leaves it there, while A moves unseen to the far end.
        std::rotate(items_.begin(), items_.begin() + 1, items_.end());
        addToLast();
    } else if (direction < 0) {
        // The other way round: A, B, C become C, A, B.
        std::rotate(items_.begin(), items_.end() - 1, items_.end());
        addToFirst();
    }
    setPlace(-pageStep());
    // The exchange stands first so that newData_ is cleared whether or not isReAll is set.
    if (std::exchange(newData_, false) || (isReAll && direction != 0))
        displayAll();
    else if (direction == 0)
        displayCurrentPage({}); // what has come meanwhile
    else
        displayCurrentPage({direction > 0 ? 2 : 0});
    if (!disposed()) onComplete(direction == 0);
    runQueuedTurns();
}

// A turn that is refused while the grid rests starts no slide, so the next one has to follow at once.
void UiTurnPages::runQueuedTurns() {
    const Ref<Object> alive(this);
    while (!turns_.empty() && !isTween_ && !disposed()) {
        const int next = turns_.front();
        turns_.pop_front();
        next > 0 ? nextPage() : prevPage();
    }
}

void UiTurnPages::onComplete(bool) {}

// Presses

void UiTurnPages::setSlideEnabled(bool flag) {
    // This affects new presses. One that is under way goes on, since its move and release
    // listeners are on the stage.
    if (flag)
        itemContainer_->on(Input::press(), this, &UiTurnPages::mouseDownHandler);
    else
        itemContainer_->off(Input::press(), this, &UiTurnPages::mouseDownHandler);
}

double UiTurnPages::along(const PointerEvent& event) const {
    return horizontal() ? Resize::getStageX(event.stageX) : Resize::getStageY(event.stageY);
}

void UiTurnPages::mouseDownHandler(PointerEvent& event) {
    // One press at a time, and none during a turn. Pointer ids above 1 are ignored here as in
    // move() and release().
    if (isTween_ || pressed_ || event.id > 1 || !stage()) return;
    pressed_ = true;
    juggler().removeTweens(items_[0].get()); // the finger takes over from a page that slides back
    // Null for a press between the cells: it can drag the page but taps nothing.
    target_ = dynamic_cast<UiItem*>(event.target);
    lookTimer_ = platform::clock().after(lookDelay, this, [this] { moveTimerHandler(); });
    // start_ stays for the whole press and tells a tap from a swipe; applied_ follows the pages as
    // they are moved.
    start_ = applied_ = along(event);
    step_ = 0;
    // On the whole stage: a finger that leaves the grid goes on turning the page.
    stage()->on(Input::move(), this, &UiTurnPages::move);
    stage()->on(Input::release(), this, &UiTurnPages::release);
}

void UiTurnPages::moveTimerHandler() {
    if (!target_) return;
    lookShown_ = true;
    // The local reference keeps the cell while listeners run, which may change target_.
    const Ref<UiItem> cell = target_;
    if (auto* const button = dynamic_cast<UiButton*>(searchHit(*cell))) button->dispatch(UiItem::SELECTED);
    cell->dispatch(UiItem::SELECTED);
}

void UiTurnPages::endLook() {
    platform::clock().cancel(lookTimer_);
    // The exchange makes sure that one SELECTED look is cancelled once, however many moves follow.
    if (!std::exchange(lookShown_, false) || !target_) return;
    const Ref<UiItem> cell = target_;
    if (auto* const button = dynamic_cast<UiButton*>(searchHit(*cell)))
        button->dispatch(UiItem::CANCEL_SELECTED);
    cell->dispatch(UiItem::CANCEL_SELECTED);
}

void UiTurnPages::move(PointerEvent& event) {
    if (event.id > 1) return;
    // This has to come before target_ is emptied, or the cell would keep its pressed look.
    endLook();
    const double now = along(event);
    if (std::abs(start_ - now) > swipeBegins) target_ = nullptr;
    step_ = now - applied_;
    // applied_ stays as it is, so small moves add up: 3 and then 3 more shift the pages by 6.
    if (std::abs(step_) < smallestMove) return;
    setPlace(firstSlotPos() + step_);
    applied_ = now;
}

void UiTurnPages::endPress() {
    pressed_ = false;
    platform::clock().cancel(lookTimer_);
    if (!stage()) return;
    stage()->off(Input::move(), this, &UiTurnPages::move);
    stage()->off(Input::release(), this, &UiTurnPages::release);
}

void UiTurnPages::release(PointerEvent& event) {
    if (event.id > 1) return;
    if (Input::lost()) return giveUpPress();
    const Ref<Object> alive(this);
    const double end = along(event);
    // The press is over before the tap is reported, because the listeners may dispose the grid or
    // start a turn.
    endPress();
    // tapped() sends CANCEL_SELECTED itself, whether or not the look was shown.
    lookShown_ = false;
    if (target_) tapped();
    if (disposed() || isTween_) return; // what was tapped may have ended the grid or turned the page
    // The way is cut to a whole number: 9.9 slides back, 10.2 turns. The sign of the last step,
    // not of the whole way, gives the direction.
    if (toInt(std::abs(end - start_)) < swipeBegins)
        back();
    else
        step_ < 0 ? nextPage() : prevPage();
}

void UiTurnPages::tapped() {
    const Ref<UiItem> cell = target_;
    if (isCanSelected_) setSelcted();
    // Looked up before anything is dispatched, as listeners may rearrange the cell. A button or
    // page that is hit takes the tap, and the cell is then not clicked.
    const Ref<UiPage> hit(searchHit(*cell));
    cell->dispatch(UiItem::CANCEL_SELECTED);
    if (hit) {
        hit->dispatch(UiItem::CANCEL_SELECTED);
        if (auto* const button = dynamic_cast<UiButton*>(hit.get())) button->click();
    } else if (!isCanDoubleClick_) {
        cell->clicked();
    } else if (platform::clock().pending(clickTimer_)) {
        platform::clock().cancel(clickTimer_);
        cell->doubleClicked();
    } else {
        // The first tap waits here for a second one. The cell is read when the time is up, so a
        // target that was dropped meanwhile is not clicked.
        clickTimer_ = platform::clock().after(DOUBLE_TIME_INTERVAL, this, [this] {
            if (const Ref<UiItem> pressed = target_) pressed->clicked();
        });
    }
}

UiPage* UiTurnPages::searchHit(Container& container) {
    if (!container.stage()) return nullptr;
    const Point at = container.fromStage(container.stage()->pointer());
    // From the topmost child down. A page that takes no touches itself is searched inside, and if
    // nothing is found there the search goes on below it.
    for (int i = container.numChildren() - 1; i >= 0; --i) {
        auto* const page = dynamic_cast<UiPage*>(container.getChildAt(i));
        if (!page) continue;
        // With a margin of 2, a page at x 50 with width 20 is hit from 48 to 72.
        const Rect near{page->x() - MARGIN, page->y() - MARGIN, page->width() + 2 * MARGIN,
                        page->height() + 2 * MARGIN};
        if (!near.contains(at)) continue;
        if (page->touchable() && page->visible()) return page;
        UiPage* const inner = page->touchChildren() && page->visible() ? searchHit(*page) : nullptr;
        if (inner) return inner;
    }
    return nullptr;
}

void UiTurnPages::onStageChanged(bool onStage) {
    if (!onStage && pressed_) giveUpPress();
}

// Nothing is tapped, and no page turned.
void UiTurnPages::giveUpPress() {
    // The look ends first because it needs target_. The pages then jump to rest without a slide.
    endLook();
    endPress();
    target_ = nullptr;
    setPlace(-pageStep());
}

// Dots

void UiTurnPages::setPageIconSkin(Ref<Bitmap> current, Ref<Bitmap> other, double gap) {
    // The row is kept when the skin changes. Dots are made by addPageNum(), which setData() calls
    // once both pictures are set.
    if (!dotRow_) {
        dotRow_ = make<Container>();
        addChild(dotRow_);
    }
    currentDot_ = std::move(current);
    otherDot_ = std::move(other);
    dotGap_ = gap;
}

void UiTurnPages::addPageNum() {
    removePageNum();
    if (!dotRow_) return;
    for (int i = 0; i < totalPage_; ++i) {
        const auto dot = make<UiSwitchIcon>(currentDot_, otherDot_);
        dot->index = i;
        horizontal() ? dot->setX(i * (dot->width() + 10)) : dot->setY(i * (dot->height() + 10));
        dotRow_->addChild(dot);
        dots_.push_back(dot);
    }
    // The row is centred by its own size, so it is placed after all dots are in it.
    placeDots();
}

void UiTurnPages::placeDots() {
    if (!dotRow_) return;
    if (horizontal())
        dotRow_->moveTo(halved(getWidth() - dotRow_->width()), getHeight() + dotGap_);
    else
        dotRow_->moveTo(getWidth() + dotGap_, halved(getHeight() - dotRow_->height()));
}

void UiTurnPages::removePageNum() {
    if (dotRow_) dotRow_->removeChildren();
    dots_.clear();
}

void UiTurnPages::setCurrentPageNum() {
    for (const auto& dot : dots_) dot->setSelected(static_cast<int32_t>(dot->index) == currentPage_);
}

void UiTurnPages::dispose(bool flag) {
    if (disposed()) return;
    // Listeners, timer and tween go first, so that none of them calls into a grid that is being
    // taken apart.
    endPress();
    platform::clock().cancel(clickTimer_);
    juggler().removeTweens(items_[0].get());
    UiPage::dispose(flag);
    removePageNum();
    for (const auto& page : items_) {
        eachCell(*page, [](UiItem& cell) { cell.dispose(); });
        page->removeChildren();
    }
    target_ = nullptr;
    // These lists hold plain pointers to cells that were just disposed.
    currentItems_.clear();
    currentPageItems_.clear();
}

} // namespace ui
