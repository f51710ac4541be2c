/*
 * Builds the parts of a page of titled boxes: the box itself, and functions that add text,
 * dividers and lists to a page. Section::construct() and body() both cut off a strip of the list
 * header's usual height, so they must agree for the content to start below the title bar. The gap,
 * the button row and the text sizes come from the "contests" layout.
 */
#include "widgets/Sections.h"

#include "widgets/Panels.h"

namespace widgets {

using platform::Ref;
using namespace ui;

void Section::construct() {
    UiPage::construct();
    const Area bar = area().cutTop(ListHeader::usualHeight());
    place(add<Background>("SubBg9")).fill(area());
    place(add<Background>("TitleBg")).fill(bar);
    // The label exists from here on, so setTitle() needs a constructed section; until then the
    // title waits in firstTitle_.
    title_ = add<MarkupLabel>(firstTitle_, colours::title, textSize());
    place(title_).centre(bar);
}

Area Section::body() const {
    Area rest = area();
    rest.cutTop(ListHeader::usualHeight());
    return rest.inset(gap());
}

double Section::gap() {
    return Layout("contests").gap();
}

double Section::buttonRow() {
    return Layout("contests").number("buttonRow");
}

uint32_t Section::textSize() {
    return Layout("contests").fontSize("textSize");
}

Ref<UiPage> addSectionText(UiPage& page, const Area& area, std::string_view markup) {
    const auto text = addScrollText(page, area, uint32_t(Layout("contests").number("textSize")));
    text->setText(markup);
    return text;
}

void addDivider(UiPage& page, const Area& area) {
    place(page.add<Background>(DivLine1)).fillX(area).bottom(area);
}

Ref<ScrollList> addPlainList(UiPage& page, const Area& area, Kind<UiItem> cells, uint32_t gap) {
    const auto list = page.add<ScrollList>(area, std::move(cells), gap);
    list->isSelectFirst = list->isSelectItem = false;
    return list;
}

// Numbers the rows upwards from first: positions(3, 5) gives 5, 6, 7, and a count of 0 gives an
// empty list.
platform::Ids positions(size_t count, int32_t first) {
    platform::Ids ids;
    for (size_t i = 0; i < count; ++i) ids->push_back(first + int32_t(i));
    return ids;
}

} // namespace widgets
