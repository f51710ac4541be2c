// The parts of a page that is divided into titled boxes, as those of the guild's contests are.
#pragma once

#include "widgets/View.h"
#include "widgets/WindowManagers.h"

namespace widgets {

// A box with a title bar, which the owner fills within body().
class Section : public ui::UiPage {
public:
    Section(const ui::Area& area, std::string title) : UiPage(area), firstTitle_(std::move(title)) {}
    void construct() override;

    void setTitle(std::string_view markup) { title_->setHtmlText(markup); }
    ui::Area body() const;

    // The measures that go with sections.
    static double gap();
    static double buttonRow(); // the height of a row that holds one button
    static uint32_t textSize();

private:
    std::string firstTitle_;
    platform::Ref<MarkupLabel> title_;
};

// Adds markup that scrolls within an area of the page.
platform::Ref<ui::UiPage> addSectionText(ui::UiPage& page, const ui::Area& area, std::string_view markup);
// Adds a divider along the lower edge of an area.
void addDivider(ui::UiPage& page, const ui::Area& area);
// Adds a scrolling list whose rows are never selected, so that their buttons take taps.
platform::Ref<ScrollList> addPlainList(ui::UiPage& page, const ui::Area& area, ui::Kind<ui::UiItem> cells,
                                       uint32_t gap = 2);
// The ids for a list whose rows are addressed by position.
platform::Ids positions(size_t count, int32_t first = 0);

} // namespace widgets
