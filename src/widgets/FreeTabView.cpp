/*
 * Makes all tab buttons at once, but each page only when its tab is first selected. The base class
 * starts with one empty page slot per tab, and setSelectIndex() fills the slot before the base
 * switches to it. The shape of the button area decides between a row and a column.
 */
#include "widgets/FreeTabView.h"

#include "ui/Place.h"
#include "widgets/Tabs.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

constexpr double rowGap = 4, columnGap = 10;

// The base is initialised before the members, so the tabs are counted before they are moved away.
FreeTabView::FreeTabView(const Area& pageArea, const Area& buttonArea, std::vector<Tab> tabs)
    : UiTabPages({}, std::vector<Ref<UiPage>>(tabs.size())),
      pageArea_(pageArea),
      buttonArea_(buttonArea),
      tabs_(std::move(tabs)) {}

void FreeTabView::construct() {
    UiTabPages::construct();
    for (const Tab& tab : tabs_) {
        const Ref<UiTabButton> button = tab.makeButton ? tab.makeButton() : textButton(tab.label);
        button->setName(tab.id);
        button->buttonName = tab.id;
        button->setVisible(tab.shown);
        buttons_.push_back(button);
    }
    initUi();
}

// A button that is too wide for its share of the row is narrowed, with a font that fits.
Ref<UiTabButton> FreeTabView::textButton(const std::string& label) const {
    constexpr double padding = 8;
    const auto button = make<BlueTabButton4>(label, fontSize());
    // A row has one gap fewer than buttons, so one gap is added before dividing: a width of 296
    // for 3 tabs gives 300 / 3 - 4 = 96.
    const double share = std::floor((buttonArea_.width + rowGap) / double(tabs_.size()) - rowGap);
    if (isColumn() || button->width() <= share) return button;
    // A temporary label measures the bare text. If it is 110 wide at size 20 and the share is 96,
    // the size becomes 20 * 88 / 110 = 16.
    const double textWidth = make<UiLabel>(label, colours::white, fontSize())->width();
    const double size = std::floor(fontSize() * std::min(1.0, (share - padding) / textWidth));
    const auto narrow = make<BlueTabButton4>(label, size);
    // Keeps the height of the unshrunk button, although the font is smaller.
    place(narrow).size(share, button->height());
    button->dispose();
    return narrow;
}

void FreeTabView::arrangeButtons() {
    if (isColumn())
        placeColumn(buttons_, columnGap).top(buttonArea_).centreX(buttonArea_);
    else
        placeRow(buttons_, rowGap).centre(buttonArea_);
}

void FreeTabView::setSelectIndex(uint32_t index) {
    if (index >= tabs_.size()) return;
    if (!pages_[index]) pages_[index] = tabs_[index].makePage(pageArea_);
    UiTabPages::setSelectIndex(index);
}

} // namespace widgets
