/*
 * Builds the frame that the tournament's pop-ups share and tells them, through area(), which room
 * is left for their content. A derived construct() calls this one first and then lays out inside
 * area().
 */
#include "modules/warfare/views/WarfareAlert.h"

#include "widgets/Alerts.h"
#include "widgets/Panels.h"

namespace modules::warfare {

constexpr double frameWidth = 10;

WarfareAlert::WarfareAlert(std::string title, const Area& size, bool closable)
    : FramedAlert(size), firstTitle_(std::move(title)), closable_(closable) {}

void WarfareAlert::construct() {
    FramedAlert::construct();
    const Area bar(frameWidth, frameWidth, area().width, ListHeader::usualHeight());
    title_ = addTitleBar(*this, bar, firstTitle_, {.skin = "TitleBgRed", .size = fontSize(20)});
    if (!closable_) return;
    const auto close = add<CloseButton>();
    close->setName("closeAlert");
    place(close).right(bar).centreY(bar);
    close->onClick(this, [this] { closeRender(); });
}

// Takes 10 off the frame's edges, then the title bar's height and 10 more off the top, matching
// the bar that construct() places.
Area WarfareAlert::area() const {
    Area inner = FramedAlert::area().inset(frameWidth);
    inner.cutTop(ListHeader::usualHeight(), frameWidth);
    return inner;
}

} // namespace modules::warfare
