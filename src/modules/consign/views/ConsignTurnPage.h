// A list of offers in two columns, with a page label below it. Its pages turn vertically.
#pragma once

#include "widgets/View.h"

namespace modules::consign {

class ConsignTurnPage final : public PagedGrid {
public:
    enum class Source {
        market, // the neighbour of each page is fetched when the page is turned
        own,    // the whole list is at hand
    };
    ConsignTurnPage(const Area& area, Source source);
    void construct() override;

    int32_t pageSize() const { return int32_t(row() * col()); }
    platform::Signal<> selectionChanged; // by a tap, or cleared by a redraw

private:
    void setCurrentPageNum() override;
    void setSelcted() override;

    Area area_;
    Source source_;
    Ref<UiLabel> pageLabel_;
};

} // namespace modules::consign
