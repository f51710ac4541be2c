// A scrolling list: one cell for each id, one below the other (UiVList) or side by side (UiHList), of which
// one is selected. Cells look their ids up themselves.
//
//     struct FriendList : UiVList {
//         FriendList(double width, double height) : UiVList(kind<FriendItem, UiItem>(), width, height) {}
//         void renderer() override { UiVList::renderer(); /* gaps, sizes, further data */ }
//     };
#pragma once

#include "platform/data/Ids.h"
#include "ui/UiItem.h"
#include "ui/UiScroll.h"
#include "ui/UiUtils.h"

namespace ui {

// Raises CHANGE at each selection.
class UiList : public UiScroll {
public:
    UiList(Kind<UiItem> cells, double width, double height, bool vertical);

    // Shows other ids. Cells are kept and used again; the selection keeps its place, not its id.
    virtual const platform::Ids& data() const { return data_; }
    virtual void setData(const platform::Ids& ids);
    virtual int32_t selectIndex() const { return selectIndex_; } // -1: none yet
    virtual void setSelectIndex(int32_t place);
    virtual uint32_t index() const { return index_; } // for the owner
    virtual void setIndex(uint32_t index) { index_ = index; }

    bool isSelectFirst = true;       // selects the first entry when nothing was selected yet
    bool isSelectItem = true;        // the selected cell takes no touches...
    bool selectMouseEnabled = false; // ...unless this is set
    int32_t selectedData = 0;        // id of the selected entry

    // What the list does when a cell raises CANCEL_SELECTED, the end of a tap.
    virtual void selectedHandler(platform::Event& event);
    void adjustMaximumSlide() override;
    void dispose(bool flag = false) override;

protected:
    // Places the cells and gives them their ids. An override finds one cell for each id in items_, and gives
    // each its index, id and place, puts it into container_ and listens to it with selectedHandler, or calls
    // this one and changes what came out.
    virtual void renderer();
    virtual void adjustItem();
    void sliderMoved() override;

    std::vector<platform::Ref<UiItem>> items_;
    platform::Ids data_;
    UiPage* container_; // the content, which holds the cells
    int32_t selectIndex_ = -1;

private:
    class Rows;
    // Part of the way that a cell takes up, and whether the cell is near enough to be seen.
    struct Row {
        double begin, end;
        bool seen;
    };
    const bool vertical_;
    Kind<UiItem> cells_;
    uint32_t index_ = 0;
    std::vector<Row> rows_;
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
