#include "widgets/FreeTabView.h"

#include "ui/Place.h"
#include "widgets/Tabs.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

constexpr double rowGap = 4, columnGap = 10;

FreeTabView::FreeTabView(const Area& pageArea, const Area& buttonArea, std::vector<Tab> tabs)
    : UiTabPages({}, std::vector<Ref<UiPage>>(tabs.size())),
      pageArea_(pageArea),
      buttonArea_(buttonArea),
      tabs_(std::move(tabs)) {}

void FreeTabView::construct() {
    UiTabPages::construct();
    constexpr uint32_t usualSize = 18, smallestSize = 10;
    uint32_t size = usualSize;
    makeButtons(size);
    while (!isColumn() && size > smallestSize && Area(placeRow(buttons_, rowGap)).width > buttonArea_.width)
        makeButtons(--size);
    initUi();
}

void FreeTabView::makeButtons(uint32_t nominalFontSize) {
    for (const auto& old : std::exchange(buttons_, {})) old->dispose();
    for (const Tab& tab : tabs_) {
        const Ref<UiTabButton> button =
            tab.makeButton ? tab.makeButton() : make<BlueTabButton4>(tab.label, fontSize(nominalFontSize));
        button->setName(tab.id);
        button->buttonName = tab.id;
        button->setVisible(tab.shown);
        buttons_.push_back(button);
    }
}

void FreeTabView::arrangeButtons() {
    if (isColumn())
        placeColumn(buttons_, columnGap).top(buttonArea_).centreX(buttonArea_);
    else
        placeRow(buttons_, rowGap).centre(buttonArea_);
}

void FreeTabView::tabSelectHandler(Event& event) {
    const Tab& tab = tabs_[static_cast<UiTabButton*>(event.currentTarget)->index];
    if (!tab.allowed || tab.allowed()) UiTabPages::tabSelectHandler(event);
}

void FreeTabView::setSelectIndex(uint32_t index) {
    if (index >= tabs_.size()) return;
    if (!pages_[index]) pages_[index] = tabs_[index].makePage(pageArea_);
    UiTabPages::setSelectIndex(index);
}

} // namespace widgets
