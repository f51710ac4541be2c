// The furniture of a page: panels, title bars, scrolling texts, bars and tabs with a picture. What is added
// to a page fills the area that is given.
//
//     addTitleBar(*this, rest.cutTop(ListHeader::usualHeight(), gap), "好友列表");
//     addScrollText(*this, addPanel(*this, rest, "SubBg7").inset(gap), 16)->setText(rules);
#pragma once

#include "ui/UiPage.h"
#include "ui/UiProgressBar.h"
#include "widgets/Tabs.h"
#include "widgets/TextAreas.h"
#include "widgets/Texts.h"

namespace widgets {

// Returns the same area.
ui::Area addPanel(ui::UiPage& page, const ui::Area& area, std::string_view skinKey = "SubBg18");

struct TitleStyle {
    std::string_view skin = "TitleBg";
    uint32_t colour = colours::title;
    uint32_t size = fontSize();
};
// A bar with a plain text in its centre. Returns the label.
platform::Ref<ui::UiLabel> addTitleBar(ui::UiPage& page, const ui::Area& bar, std::string title,
                                       const TitleStyle& style = {});

// Room for markup that scrolls when it is too long.
platform::Ref<UiVScrollTextArea> addScrollText(ui::UiPage& page, const ui::Area& area, uint32_t nominalSize);

// Fills a bar by the ratio and writes "value/limit" on it. A limit of 0 leaves it empty.
void showShare(ui::UiProgressBar& bar, int64_t value, int64_t limit);

// For Tab::withButton(): a button without a label, from the keys of two skins.
ui::Kind<ui::UiTabButton> pictureButton(std::string_view normal, std::string_view selected);

} // namespace widgets
