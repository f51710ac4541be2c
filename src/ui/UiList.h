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

    // Shows new ids, reusing the cells. The selection keeps its position, not its id.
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

    // Handles a cell's CANCEL_SELECTED, which marks the end of a tap.
    virtual void selectedHandler(platform::Event& event);
    void adjustMaximumSlide() override;
    void dispose(bool flag = false) override;

protected:
    // Places the cells and gives them their ids. When it runs, items_ holds one cell for each id. An override
    // either calls it and adjusts the result, or does all of it: sets each cell's index, id and position,
    // adds it to container_ and connects selectedHandler.
    virtual void renderer();
    virtual void adjustItem();
    void sliderMoved() override;

    std::vector<platform::Ref<UiItem>> items_;
    platform::Ids data_;
    UiPage* container_; // the content, which holds the cells
    int32_t selectIndex_ = -1;

private:
    class Rows;
    // A cell's extent along the scroll axis, and whether it is close enough to be drawn.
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
