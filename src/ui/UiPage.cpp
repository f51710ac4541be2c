#include "ui/UiPage.h"

#include "platform/core/Log.h"

namespace ui {

using namespace platform;

namespace {

void disposeTree(DisplayObject& object) {
    if (!object.disposed()) object.dispose();
    // A page has no children left by now; a plain container has all of them.
    if (const auto* const container = dynamic_cast<Container*>(&object))
        for (const auto& child : std::vector(container->children())) disposeTree(*child);
}

} // namespace

UiPage::UiPage(const Area& area) : size_(Point{area.width, area.height}) {
    moveTo(area.x, area.y);
}

Area UiPage::area() const {
    if (!size_) logError("area() of a page that was made without one: " + name());
    return {0, 0, getWidth(), getHeight()};
}

void UiPage::disposeChildren() {
    const auto shown = children();
    removeChildren();
    for (const auto& child : shown) disposeTree(*child);
}

void UiPage::dispose(bool flag) {
    if (disposed()) return;
    BaseSprite::dispose(flag); // first, so that children that are being disposed cannot call this page back
    disposeChildren();
}

} // namespace ui
