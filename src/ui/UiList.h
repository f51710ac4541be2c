// A scrolling list of ids, one below the other (UiVList) or side by side (UiHList), of which one is selected.
// Only the entries in view have a cell: it is made when its entry scrolls in and disposed when it scrolls
// out. So a cell looks its id up itself, and keeps nothing that has to outlast it.
//
//     struct FriendList : UiVList {
//         FriendList(double width, double height) : UiVList(kind<FriendItem, UiItem>(), width, height) {
//             setGrid(2, 8); // two columns, 8 pixels apart
//         }
//     };
#pragma once

#include "platform/data/Ids.h"
#include "ui/UiItem.h"
#include "ui/UiScroll.h"
#include "ui/UiUtils.h"

#include <map>

namespace ui {

// Raises CHANGE at each selection.
class UiList : public UiScroll {
public:
    UiList(Kind<UiItem> cells, double width, double height, bool vertical);

    // Shows new ids, reusing the cells. The selection keeps its position, not its id.
    virtual const platform::Ids& data() const { return data_; }
    virtual void setData(const platform::Ids& ids);
    // The same, but the selection goes with its id as long as that is there.
    void updateData(const platform::Ids& ids);
    virtual int32_t selectIndex() const { return selectIndex_; } // -1: none yet
    virtual void setSelectIndex(int32_t place);
    virtual uint32_t index() const { return index_; } // for the owner
    virtual void setIndex(uint32_t index) { index_ = index; }

    bool isSelectFirst = true;       // selects the first entry when nothing was selected yet
    bool isSelectItem = true;        // the selected cell takes no touches...
    bool selectMouseEnabled = false; // ...unless this is set
    int32_t selectedData = 0;        // id of the selected entry

    // Handles a cell's CANCEL_SELECTED, which marks the end of a tap.
    virtual void selectedHandler(platform::Event& event);
    void adjustMaximumSlide() override;
    void dispose(bool flag = false) override;

protected:
    // Puts several entries on each line, and a gap between lines and between columns. Call it before
    // setData().
    void setGrid(int32_t columns, double gap);
    // Runs for new data: fills the cells in view and applies the selection.
    virtual void renderer();
    // Gives a cell its id and its place across the scroll axis; it has its index already. The size that it
    // has afterwards is the size of its line.
    virtual void renderItem(UiItem& item, uint32_t id);
    void sliderMoved() override;

    std::map<int32_t, platform::Ref<UiItem>> items_; // the cells in view, by position

private:
    class Rows;
    void adjustItem(bool refill);
    void showLine(int32_t line, double begin, bool refill);
    platform::Ref<UiItem> addItem(int32_t place);
    void dropItemsOutside(int32_t firstLine, int32_t endLine);
    void showSelection(UiItem& item) const;
    Rows& rows() const;

    const bool vertical_;
    Kind<UiItem> cells_;
    platform::Ids data_;
    int32_t columns_ = 1;
    double gap_ = 0;
    // The size of each line along the scroll axis. One that was never in view is taken to be like the one
    // before.
    std::vector<double> lineSizes_;
    int32_t selectIndex_ = -1;
    int32_t shownSelected_ = -1; // differs from selectIndex_ after the list has become shorter
    uint32_t index_ = 0;
    bool rendering_ = false;
};

class UiVList : public UiList {
public:
    UiVList(Kind<UiItem> cells, double width, double height)
        : UiList(std::move(cells), width, height, true) {}
};

// New data leaves its selection as it is.
class UiHList : public UiList {
public:
    UiHList(Kind<UiItem> cells, double width, double height)
        : UiList(std::move(cells), width, height, false) {}
};

} // namespace ui
