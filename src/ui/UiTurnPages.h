// A grid of cells that shows ids page by page. Pages are turned by a swipe, with a slide, or by calls.
//
// Only three pages exist: the one before, the current one and the next. After a turn the page that fell off
// one end is filled anew at the other. Subclasses hook in where the comments say what they find.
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
    static constexpr double MARGIN = 2;                        // by which a finger may miss
    static constexpr int DOUBLE_TIME_INTERVAL = 200; // milliseconds between two taps that count as one

    // `noIsDisplay`: cells past the last id are shown empty, else hidden.
    UiTurnPages(Kind<UiItem> cells, uint32_t rows, uint32_t columns, double rowGap = 0, double columnGap = 0,
                uint32_t direction = UiFrameworkConfig::DIR_H, bool noIsDisplay = true);
    void construct() override;

    // Shows other ids. The current page stays, as far as there is one.
    virtual void setData(const platform::Ids& ids);
    virtual int32_t getDataByIndex(int32_t place) const { return data_[place]; }
    uint32_t row() const { return row_; }
    uint32_t col() const { return col_; }
    // Of the visible grid, without the dots.
    double getWidth() const override { return mask_->width(); }
    double getHeight() const override { return mask_->height(); }

    // A turn that is asked for during a slide waits for its end.
    virtual void prevPage() { turn(-1, true); }
    virtual void nextPage() { turn(1, true); }
    virtual void prevPageNoTween() { turn(-1, false); }
    virtual void nextPageNoTween() { turn(1, false); }
    virtual void gotoPage(int32_t page); // at once, page by page
    virtual int32_t currentPage() const { return currentPage_; }
    virtual void setCurrentPage(int32_t page) { currentPage_ = page; } // takes effect with new data
    virtual int32_t totalPage() const { return totalPage_; }
    virtual bool isTween() const { return isTween_; } // a turn is sliding
    double duration = 0.5;                            // of a slide, in seconds
    bool isReAll = false;                             // fill all three pages after every turn

    // The cell of the last press, if that was a tap. Writing it selects the cell.
    UiItem* currentTarget() const { return target_.get(); }
    virtual void setCurrentTarget(platform::Ref<UiItem> cell);
    uint32_t selectedData = 0; // id of the selected cell; 0: none
    // Taps then wait a little for a second one.
    virtual void setIsCanDoubleClick(bool flag) { isCanDoubleClick_ = flag; }
    virtual void setSlideEnabled(bool flag); // whether presses are taken at all

    // For another size of the cells: set it and lay out again, before the first turn.
    virtual void setItemWidth(double width) { itemWidth_ = width; }
    virtual void setItemHeight(double height) { itemHeight_ = height; }
    virtual void reRenderer();

    // A dot for each page below the grid, or at its right.
    virtual void setPageIconSkin(platform::Ref<platform::Bitmap> current,
                                 platform::Ref<platform::Bitmap> other, double gap = 10);
    virtual void addPageNum();
    virtual void removePageNum();

    // The button or page within a container on which a press at the pointer's place falls; null: none.
    static UiPage* searchHit(platform::Container& container);
    void dispose(bool flag = false) override;

protected:
    using Page = platform::Container; // its children are the cells

    // The building step, run when the grid is made.
    virtual void init();
    // Makes the cells of a page.
    virtual void initItem(Page& page);
    // Fills a slot: 0 is the page before, 1 the current one, 2 the next. Afterwards currentData_ holds the
    // ids it got and currentItems_ the cells that have them.
    virtual void displayContent(int slot);
    // Fills the current page and the next (0), only the next (1), only the one before (2). Afterwards
    // currentPageData_ and currentPageItems_ are those of the current page.
    virtual void displayCurrentPage(std::initializer_list<int> which = {0});
    virtual void updateCurrentPageData();
    virtual void setCurrentPageNum(); // shows which page it is; runs after every display
    virtual void setSelcted();        // shows which cell is selected; runs at every change of it
    // A slide has ended, or a turn at once was made; isBack: the page is the same as before.
    virtual void onComplete(bool isBack);
    // A page was moved behind the last one, or before the first, and is going to be filled.
    virtual void addToLast() {}
    virtual void addToFirst() {}
    // Fits the window to the present size of the cells.
    virtual void resizeMask();
    void setMaskEnabled(bool flag) { itemContainer_->setMask(flag ? mask_ : nullptr); }
    // Slides back to the current page.
    virtual void back();
    virtual void mouseDownHandler(platform::PointerEvent& event);
    virtual void moveTimerHandler(); // shows that the cell is pressed
    void onStageChanged(bool onStage) override;

    Kind<UiItem> item_;
    uint32_t row_, col_;
    double rowGap_, colGap_;
    uint32_t direction_;
    double itemWidth_ = 0, itemHeight_ = 0; // 0: as a cell measures; a subclass may set them when it is made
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
    double place() const { return horizontal() ? items_[0]->x() : items_[0]->y(); }
    void setPlace(double firstSlot);
    void layOut(Page& page);
    void sizeMask(double cellWidth, double cellHeight);
    void placeDots();
    void displayAll();
    double along(const platform::PointerEvent& event) const;
    void turn(int direction, bool slide);
    void slid(int direction);
    void arrived(int direction);
    void move(platform::PointerEvent& event);
    void release(platform::PointerEvent& event);
    void endPress();
    void endLook();
    void tapped();

    bool noIsDisplay_, newData_ = false;
    std::deque<int> turns_; // asked for during a slide: -1 or 1
    platform::Ref<UiItem> target_;
    platform::Clock::Timer lookTimer_ = 0, clickTimer_ = 0;
    bool pressed_ = false, lookShown_ = false;
    double start_ = 0, applied_ = 0, step_ = 0; // of the press, along the way pages move
    platform::Ref<platform::Container> dotRow_;
    platform::Ref<platform::Bitmap> currentDot_, otherDot_;
    double dotGap_ = 10;
    std::vector<platform::Ref<UiSwitchIcon>> dots_;
};

} // namespace ui
