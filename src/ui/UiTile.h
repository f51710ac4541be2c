// A fixed number of cells spread over an area, for small panels that neither scroll nor turn pages.
#pragma once

#include "platform/data/Ids.h"
#include "ui/UiItem.h"
#include "ui/UiUtils.h"

namespace ui {

// Raises CHANGE when a cell is selected. A cell is clicked as soon as it is pressed.
class UiTile : public UiPage {
public:
    // The owner sets the flags and then calls initUi(), which makes the cells.
    UiTile(Kind<UiItem> cells, double width, double height, uint32_t rows, uint32_t columns)
        : width_(width), height_(height), row_(rows), col_(columns), cells_(std::move(cells)) {}

    void initUi() override;
    // Shows as many ids as there are cells; cells without one are hidden.
    virtual void setData(const platform::Ids& ids);

    uint32_t selectedData = 0;  // id of the selected cell; 0: none
    bool isResetHeight = false; // rows stand apart by half a cell at most
    bool isSelectFirst = true;  // new data selects the first cell, if cells can be selected
    void dispose(bool flag = false) override;

protected:
    // Gives the cells their ids. After it, every cell knows its place, and those without an id are cleared
    // and hidden.
    virtual void renderer();
    void onStageChanged(bool onStage) override;

    double width_, height_;
    uint32_t row_, col_;
    int32_t rowGap_ = 0, colGap_ = 0;
    std::vector<platform::Ref<UiItem>> items_; // row by row
    bool isCanSelected_ = false;
    platform::Ids data_;

private:
    void press(platform::Event& event);
    void release();
    void select(UiItem* cell);

    Kind<UiItem> cells_;
    platform::Ref<UiItem> pressed_;
};

} // namespace ui
