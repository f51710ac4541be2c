/*
 * Builds the floating detail box and places it beside the widget that was touched. setContent()
 * stacks the view and the footer and sizes the panel to them; layoutContent() then places the box
 * by its size, so it belongs after the content is set and the box has a parent. anchorOf()
 * converts the widget's place into the parent's coordinates, and boxPosition() chooses the side
 * and keeps the box on the stage.
 */
#include "widgets/SuspendedBox.h"

#include "ui/UiRichTextField.h"
#include "ui/UiScroll.h"
#include "widgets/View.h"

namespace widgets {

using namespace platform;
using namespace ui;
using config::Config;

// The widget's rectangle in the coordinates of a layer. In a rich text the place under the finger counts.
static Rect anchorOf(const DisplayObject& widget, const Container& layer) {
    constexpr double fingerWidth = 5;
    if (dynamic_cast<const UiRichTextField*>(&widget) && widget.stage()) {
        const Point finger = layer.fromStage(widget.stage()->pointer());
        return {finger.x, finger.y, fingerWidth, 0};
    }
    // A widget's x and y are in its parent's coordinates, so the parent does the conversion. The
    // caller has checked that there is one.
    const Point corner = layer.fromStage(widget.parent()->toStage({widget.x(), widget.y()}));
    return {corner.x, corner.y, Area(widget).width, 0};
}

Point boxPosition(const Rect& anchor, Point boxSize, Point stageSize) {
    // The box opens towards the roomier half. On a stage of 960 by 640, a box of 300 by 400 for an
    // anchor at (700, 500) goes to (400, 100), left of it and upwards.
    const double x = anchor.x < stageSize.x / 2 ? anchor.right() : anchor.x - boxSize.x;
    const double y = anchor.y <= stageSize.y / 2 ? anchor.y : anchor.y - boxSize.y;
    // The outer max() wins, so a box larger than the stage starts at 0 and runs over the far edge.
    return {std::max(0.0, std::min(x, stageSize.x - boxSize.x)),
            std::max(0.0, std::min(y, stageSize.y - boxSize.y))};
}

void swallowPresses(DisplayObject& view) {
    // Presses inside the view do not bubble up to its ancestors, so their listeners cannot take
    // them for presses outside it.
    for (const auto press : {events::MOUSE_DOWN, events::TOUCH_BEGIN})
        view.on(press, &view, [](Event& event) { event.stopPropagation(); });
}

double SuspendedBox::boxWidth() {
    return std::floor(Config::STAGEWIDTH * Layout("suspendeBox").number("boxWidth"));
}

double SuspendedBox::maxHeight() {
    return std::floor(Config::STAGEHEIGHT * 0.75);
}

void SuspendedBox::construct() {
    UiPage::construct();
    swallowPresses(*this);
}

void SuspendedBox::setContent(Ref<UiPage> content, Ref<UiPage> footer) {
    constexpr double margin = 10;
    const double footerHeight = footer ? footer->getHeight() : margin;
    // The view gets what the margin and the footer leave of the maximum: with 600, a margin of 10
    // and a footer of 50, content 700 high scrolls in 540, while content 300 high is added as it
    // is. Without a footer, a second margin takes its place.
    const double viewHeight = std::min(content->getHeight(), maxHeight() - margin - footerHeight);
    const bool scrolls = viewHeight < content->getHeight();
    const Ref<UiPage> view =
        scrolls ? Ref<UiPage>(make<UiVScroll>(content, innerWidth(), viewHeight)) : content;
    addChild(view);
    view->setY(margin);
    if (footer) {
        addChild(footer);
        footer->setY(margin + viewHeight);
    }
    setPanel("SubBg31", boxWidth(), margin + viewHeight + footerHeight);
}

void SuspendedBox::setPanel(std::string_view skinKey, double width, double height) {
    drop(panel_);
    panel_ = make<Background>(skinKey, width, height);
    // Index 0 keeps the panel behind the content, which has been added before it.
    addChildAt(panel_, 0);
}

void SuspendedBox::layoutContent() {
    const auto widget = request_->display.lock();
    // The handle is weak, so the widget may be gone or off the display by now; the box then stays
    // where it is.
    if (!widget || !widget->parent() || !parent()) return;
    const Area stage = stageArea();
    const Point corner =
        boxPosition(anchorOf(*widget, *parent()), {getWidth(), getHeight()}, {stage.width, stage.height});
    moveTo(std::round(corner.x), std::round(corner.y));
}

void SuspendedBox::close() {
    // Removal from the parent may release the last other reference, and dispose() still has to run
    // on this object.
    const Ref<SuspendedBox> keepAlive(this);
    removeFromParent();
    dispose();
}

} // namespace widgets
