// A grid of cells that shows ids page by page. Pages are turned by a swipe, with a slide, or by calls.
//
// The grid has only three page containers, in slots 0 (previous page), 1 (current) and 2 (next). After a turn
// the container that left at one end is reused at the other. Subclasses override the protected functions.
#pragma once

#include "platform/core/Clock.h"
#include "platform/data/Ids.h"
#include "platform/display/Stage.h"
#include "ui/UiFrameworkConfig.h"
#include "ui/UiSwitch.h"
#include "ui/UiUtils.h"

#include <array>
#include <deque>

namespace ui {

class UiTurnPages : public UiPage {
public:
    static constexpr std::string_view PAGE_UP = "page_up";     // turned to the page before
    static constexpr std::string_view PAGE_DOWN = "page_down"; // turned to the next page
    static constexpr double MARGIN = 2;                        // pixels by which a tap may miss a button
    static constexpr int DOUBLE_TIME_INTERVAL = 200; // longest pause in a double tap, in milliseconds

    // `noIsDisplay`: cells past the last id are shown empty if true, hidden if false.
    UiTurnPages(Kind<UiItem> cells, uint32_t rows, uint32_t columns, double rowGap = 0, double columnGap = 0,
                uint32_t direction = UiFrameworkConfig::DIR_H, bool noIsDisplay = true);
    void construct() override;

    // Sets the ids to show. The current page is kept, or becomes the last page if there are fewer now.
    virtual void setData(const platform::Ids& ids);
    virtual int32_t getDataByIndex(int32_t place) const { return data_[place]; }
    int32_t entryCount() const { return data_.size(); }
    uint32_t row() const { return row_; }
    uint32_t col() const { return col_; }
    // The size of the visible grid, without the page dots.
    double getWidth() const override { return mask_->width(); }
    double getHeight() const override { return mask_->height(); }

    // A turn requested during a slide is queued. A turn past the first or last page is ignored.
    virtual void prevPage() { turn(-1, true); }
    virtual void nextPage() { turn(1, true); }
    virtual void prevPageNoTween() { turn(-1, false); }
    virtual void nextPageNoTween() { turn(1, false); }
    virtual void gotoPage(int32_t page); // without a slide; raises an event for each page passed
    virtual int32_t currentPage() const { return currentPage_; }
    virtual void setCurrentPage(int32_t page) { currentPage_ = page; } // shown at the next setData()
    virtual int32_t totalPage() const { return totalPage_; }
    virtual bool isTween() const { return isTween_; } // a turn is sliding
    double duration = 0.5;                            // of a slide, in seconds
    bool isReAll = false;                             // fill all three pages after every turn

    // The cell of the last press, if that was a tap. Setting it selects the cell.
    UiItem* currentTarget() const { return target_.get(); }
    virtual void setCurrentTarget(platform::Ref<UiItem> cell);
    uint32_t selectedData = 0; // id of the selected cell; 0: none
    // With double taps enabled, a single tap is reported only after DOUBLE_TIME_INTERVAL.
    virtual void setIsCanDoubleClick(bool flag) { isCanDoubleClick_ = flag; }
    virtual void setSlideEnabled(bool flag); // false: the grid ignores swipes and taps

    // To change the cell size, set it and call reRenderer(), before the first turn.
    virtual void setItemWidth(double width) { itemWidth_ = width; }
    virtual void setItemHeight(double height) { itemHeight_ = height; }
    virtual void reRenderer();

    // Shows a dot for each page: below a horizontal grid, right of a vertical one.
    virtual void setPageIconSkin(platform::Ref<platform::Bitmap> current,
                                 platform::Ref<platform::Bitmap> other, double gap = 10);
    virtual void addPageNum();
    virtual void removePageNum();

    // Returns the button or page in the container that lies under the pointer, or null.
    static UiPage* searchHit(platform::Container& container);
    void dispose(bool flag = false) override;

protected:
    using Page = platform::Container; // its children are the cells

    // Builds the page containers and the mask. Called by construct().
    virtual void init();
    // Makes the cells of a page.
    virtual void initItem(Page& page);
    // Fills a slot: 0 is the page before, 1 the current one, 2 the next. Afterwards currentData_ holds the
    // ids it got and currentItems_ the cells that have them.
    virtual void displayContent(int slot);
    // Fills these slots. Afterwards currentPageData_ and currentPageItems_ are those of the current page.
    virtual void displayCurrentPage(std::initializer_list<int> slots);
    virtual void updateCurrentPageData();
    virtual void setCurrentPageNum(); // updates the page indicator after every redisplay
    virtual void setSelcted();        // updates the cells when the selection changes
    // Called after every slide and every turn without one. `isBack`: the grid slid back to the same page.
    virtual void onComplete(bool isBack);
    // Called when a container has moved to slot 2 (addToLast) or slot 0 (addToFirst), before it is filled.
    virtual void addToLast() {}
    virtual void addToFirst() {}
    // Fits the mask to the current size of the cells.
    virtual void resizeMask();
    void setMaskEnabled(bool flag) { itemContainer_->setMask(flag ? mask_ : nullptr); }
    // Slides back to the current page.
    virtual void back();
    virtual void mouseDownHandler(platform::PointerEvent& event);
    virtual void moveTimerHandler(); // shows the pressed look of a cell that is held
    void onStageChanged(bool onStage) override;

    Kind<UiItem> item_;
    uint32_t row_, col_;
    double rowGap_, colGap_;
    uint32_t direction_;
    double itemWidth_ = 0, itemHeight_ = 0; // 0: measured from a cell; a subclass may preset them
    platform::Ids data_;
    int32_t totalPage_ = 0, currentPage_ = 0;
    std::array<platform::Ref<Page>, 3> items_; // by slot
    platform::Ref<platform::Container> itemContainer_ = platform::make<platform::Container>();
    platform::Ref<platform::Container> mask_;
    bool isTween_ = false, isCanSelected_ = false, isCanDoubleClick_ = false;
    int currentIndex_ = 0; // slot that was filled last
    std::vector<int32_t> currentData_, currentPageData_;
    std::vector<UiItem*> currentItems_, currentPageItems_;

private:
    bool horizontal() const { return direction_ == UiFrameworkConfig::DIR_H; }
    int perPage() const { return static_cast<int>(row_ * col_); }
    double pageStep() const;
    double firstSlotPos() const { return horizontal() ? items_[0]->x() : items_[0]->y(); }
    void setPlace(double firstSlot);
    void layOut(Page& page);
    void sizeMask(double cellWidth, double cellHeight);
    void placeDots();
    void displayAll();
    double along(const platform::PointerEvent& event) const;
    void turn(int direction, bool slide);
    void slid(int direction);
    void arrived(int direction);
    void runQueuedTurns();
    void move(platform::PointerEvent& event);
    void release(platform::PointerEvent& event);
    void endPress();
    void giveUpPress();
    void endLook();
    void tapped();

    bool noIsDisplay_, newData_ = false;
    std::deque<int> turns_; // queued during a slide: -1 or 1
    platform::Ref<UiItem> target_;
    platform::Clock::Timer lookTimer_ = 0, clickTimer_ = 0;
    bool pressed_ = false, lookShown_ = false;
    double start_ = 0, applied_ = 0, step_ = 0; // of the drag, along the paging axis
    platform::Ref<platform::Container> dotRow_;
    platform::Ref<platform::Bitmap> currentDot_, otherDot_;
    double dotGap_ = 10;
    std::vector<platform::Ref<UiSwitchIcon>> dots_;
};

} // namespace ui
