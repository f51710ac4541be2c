/*
 * Adds ready-made parts to a page and fits them to the area that the caller has cut out for them.
 */
#include "widgets/Panels.h"

#include "ui/Place.h"
#include "widgets/Background.h"
#include "widgets/Formats.h"

namespace widgets {

using platform::Ref;
using namespace ui;

Area addPanel(UiPage& page, const Area& area, std::string_view skinKey) {
    place(page.add<Background>(skinKey)).fill(area);
    return area;
}

Ref<UiLabel> addTitleBar(UiPage& page, const Area& bar, std::string title, const TitleStyle& style) {
    // The panel is added before the label so that the title is drawn over it.
    addPanel(page, bar, style.skin);
    const auto label = page.add<UiLabel>(std::move(title), style.colour, style.size);
    place(label).centre(bar).within(bar);
    return label;
}

Ref<UiVScrollTextArea> addScrollText(UiPage& page, const Area& area, uint32_t nominalSize) {
    const auto text = page.add<UiVScrollTextArea>(area.width, area.height, nominalSize);
    text->moveTo(area.x, area.y);
    return text;
}

void showShare(UiProgressBar& bar, int64_t value, int64_t limit) {
    // The division is done in doubles, so 3 of 4 gives 0.75 and not 0.
    bar.setProgress(limit > 0 ? double(value) / double(limit) : 0);
    bar.setTitle(outOf(value, limit));
}

Kind<UiTabButton> pictureButton(std::string_view normal, std::string_view selected) {
    // The copies are views, not strings, so the text of both keys must outlive the returned
    // function, as literals do.
    return [=] {
        return platform::make<SkinTabButton>(SkinTabButton::Skins{normal, selected, selected}, std::nullopt,
                                             0);
    };
}

} // namespace widgets
