#include "engine/TitleField.h"

#include "platform/animation/Juggler.h"
#include "platform/display/Painter.h"

namespace engine {

TitleField::TitleField() : TextField(platform::TextFormat{{17, 0xffffff}}) {
    setFilters({{platform::Filter::glow, 0x000000}});
}

void TitleField::setText(std::string_view text) {
    TextField::setText(text);
    layOut();
}

void TitleField::setHtmlText(std::string_view markup) {
    TextField::setHtmlText(markup);
    layOut();
}

void TitleField::layOut() {
    setX(-static_cast<int>(width()) >> 1);
}

void TitleField::flashName(bool on) {
    if (on)
        platform::juggler().add(this);
    else
        platform::juggler().remove(this);
}

void TitleField::advanceTime(double) {
    if (refreshArea.empty() || !rate_.hasArrival()) return;
    colour_ %= refreshArea.size();
    setColour(refreshArea[colour_++]);
}

// Painting letters takes time: of the names of a crowd that comes into view at once, each frame adds some.
void TitleField::draw(platform::Painter& painter) {
    static constexpr int mostNew = 20;
    if (!drawn_ && !painter.exact && ++painter.newcomers > mostNew) return redraw();
    drawn_ = true;
    TextField::draw(painter);
}

} // namespace engine
