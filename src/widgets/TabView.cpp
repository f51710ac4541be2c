/*
 * Turns a table of tabs into buttons and pages that share one area. The buttons are made at the
 * largest font that fits, arrangeButtons() gives them their strip and leaves the rest to the
 * pages, and setSelectIndex() makes a page on first use. The frame and the buttons have to exist
 * before the arrangement, and the arrangement has to come before the first page, which is given
 * pageArea_.
 */
#include "widgets/TabView.h"

#include "ui/Place.h"
#include "widgets/Background.h"
#include "widgets/Tabs.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

namespace {

constexpr double pageMargin = 4, tabGap = 4;

// One character in each line.
std::string upright(std::string_view label) {
    std::string lines;
    for (const char byte : label) {
        // In UTF-8 the bytes after a character's first have the form 10xxxxxx. Breaking only
        // before other bytes keeps a three-byte Chinese character whole on one line.
        const bool continuation = (byte & 0xc0) == 0x80;
        if (!continuation && !lines.empty()) lines += '\n';
        lines += byte;
    }
    return lines;
}

Ref<UiTabButton> uprightButton(std::string_view label, uint32_t nominalSize) {
    const double fingerWidth = config::UiConfig::isLarge() ? 60 : 44;
    const auto button = make<BlueTabButton>(upright(label), fontSize(nominalSize));
    // One upright character can be narrower than a fingertip, so the width has a lower limit.
    place(button).size(std::max(button->width(), fingerWidth), button->height());
    return button;
}

Ref<UiTabButton> buttonFor(const Tab& tab, TabStyle style, uint32_t nominalSize) {
    if (tab.makeButton) return tab.makeButton();
    if (style == TabStyle::column) return uprightButton(tab.label, nominalSize);
    if (style == TabStyle::row) return make<BlueTabButton1>(tab.label, fontSize(nominalSize));
    return make<BlueTabButton4>(tab.label, fontSize(nominalSize));
}

// Takes the excess height out of the padding of the shown buttons. False if they have too little of it.
bool shorten(const std::vector<Ref<UiTabButton>>& buttons, double excess) {
    constexpr double sparePadding = 12;
    const auto shown = std::ranges::count_if(buttons, [](const auto& button) { return button->visible(); });
    // The cut is rounded up so that the sum covers the excess: 25 pixels over 4 shown buttons give
    // 7 each, 28 in all. Hidden buttons lose the same height but do not count.
    const double cut = std::ceil(excess / double(shown));
    if (cut > sparePadding) return false;
    for (const auto& button : buttons) place(button).size(button->width(), button->height() - cut);
    return true;
}

// The buttons, with the largest font at which those that are shown fit into the area.
std::vector<Ref<UiTabButton>> buttonsFor(const std::vector<Tab>& tabs, TabStyle style, const Area& area) {
    constexpr uint32_t usualSize = 18, smallSize = 14, smallestSize = 10;
    const bool column = style == TabStyle::column;
    // The font size is fixed when a button is made, so each try from 18 down to 10 makes a new set
    // and disposes of the one that was too large.
    for (uint32_t size = usualSize;; size -= 2) {
        std::vector<Ref<UiTabButton>> buttons;
        // One gap is added because the loop takes one for each shown button, though none follows
        // the last. Three buttons of 50 thus fit exactly into 158: 162 - 3 * 54 = 0.
        double room = (column ? area.height : area.width) + tabGap;
        for (const Tab& tab : tabs) {
            const auto& button = buttons.emplace_back(buttonFor(tab, style, size));
            button->setName(tab.label);
            button->buttonName = tab.id;
            button->setVisible(tab.shown);
            if (tab.shown) room -= (column ? button->height() : button->width()) + tabGap;
        }
        // Padding is given up only in a column and only from size 14 down. At size 10 the buttons
        // are returned even if they do not fit.
        const bool fits = room >= 0 || (column && size <= smallSize && shorten(buttons, -room));
        if (fits || size <= smallestSize) return buttons;
        for (const auto& button : buttons) button->dispose();
    }
}

} // namespace

// The base gets an empty slot for each tab. It is initialised before tabs_, so the size is read
// while the table is still in the argument.
TabView::TabView(const Area& area, std::vector<Tab> tabs, TabStyle style)
    : UiTabPages({}, std::vector<Ref<UiPage>>(tabs.size())),
      area_(area),
      tabs_(std::move(tabs)),
      style_(style) {}

void TabView::construct() {
    UiTabPages::construct();
    moveTo(area_.x, area_.y);
    frame_ = add<Background>("SubBg3");
    buttons_ = buttonsFor(tabs_, style_, area());
    initUi();
}

// Hidden buttons are left out and so leave no hole in the strip, while buttons_ keeps them and the
// indices stay those of the table.
void TabView::arrangeButtons() {
    std::vector<Ref<DisplayObject>> shown;
    for (const auto& button : buttons_)
        if (button->visible()) shown.push_back(button);
    Area rest = area();
    if (style_ == TabStyle::column)
        rest.cutLeft(Area(placeColumn(shown, tabGap)).width);
    else
        rest.cutTop(Area(placeRow(shown, tabGap)).height);
    place(frame_).fill(rest);
    pageArea_ = rest.inset(pageMargin);
}

// An index beyond the table is ignored. The page is put into its slot before the base selects it.
void TabView::setSelectIndex(uint32_t index) {
    if (index >= tabs_.size()) return;
    if (!pages_[index]) pages_[index] = tabs_[index].makePage(pageArea_);
    UiTabPages::setSelectIndex(index);
}

void TabWindow::construct() {
    NormalWindow::construct();
    // The table moves on into the view, which needs its page makers for as long as it lives.
    tabs_ = add<TabView>(area(), std::move(table_), style_);
}

} // namespace widgets
