/*
 * Builds the shared pieces of these pages: a tab strip, title bars, loop captions and a tappable
 * material name. addHeading() shrinks the caller's area, so whatever is laid out next lies below
 * the bar. The material button remembers the item type from show() and uses it when tapped.
 */
#include "modules/mount/PageParts.h"

#include "widgets/ItemLooks.h"
#include "widgets/SuspendeBoxVo.h"
#include "widgets/Tabs.h"

namespace modules::mount {

Ref<FreeTabView> addSideTabs(UiPage& page, std::vector<Tab> tabs) {
    const Layout layout("mount");
    Area rest = page.area().inset(layout.gap());
    const Area strip = addPanel(page, rest.cutRight(layout.number("stripW"), layout.gap()));
    return page.add<FreeTabView>(rest, strip.inset(0, 2 * layout.gap()), std::move(tabs));
}

Ref<UiLabel> addHeading(UiPage& page, Area& rest, std::string title, std::string_view skinKey) {
    constexpr double padding = 10;
    return addTitleBar(page, rest.cutTop(fontSize() + padding), std::move(title), {.skin = skinKey});
}

void showLoopState(UiButton& button, bool running, std::string_view start, std::string_view stop) {
    button.setLabel(running ? inColour(colours::red, stop) : inColour(colours::white, start));
}

AdvanceItemButton::AdvanceItemButton(uint32_t colour, double size)
    : SkinButton({"LinkButtonNormal", "LinkButtonNormal"}, " ", size, colour) {}

void AdvanceItemButton::construct() {
    SkinButton::construct();
    setName("material");
    onClick(this, &AdvanceItemButton::showDetails);
}

void AdvanceItemButton::show(int32_t itemType, std::string_view markup) {
    itemType_ = itemType;
    setLabel(markup);
    // The button takes the size of its new text; otherwise it would keep the size that fitted the
    // old one.
    place(Ref<DisplayObject>(this)).size(label_->width(), label_->height());
}

void AdvanceItemButton::showDetails() {
    constexpr int32_t notBound = 2;
    // 0 is the start value too, so a button that was never filled has no box to open.
    if (itemType_ == 0) return;
    const auto item = itemOfType(itemType_);
    item->isBind = notBound;
    showSuspendedBox(make<SuspendeBoxVo>(SuspendeBoxType::STORE_ITEM, this, item));
}

} // namespace modules::mount
