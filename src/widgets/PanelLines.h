// The content of a side panel that consists of lines of text.
#pragma once

#include "widgets/CatapultPage.h"
#include "widgets/Sections.h"

namespace widgets {

class PanelLines : public CatapultRender {
protected:
    static Layout layout() { return Layout("contests", "panel"); }

    // Takes the room for so many lines below those that were added before.
    ui::Area addRoom(double lines = 1) {
        const double margin = Section::gap(), width = layout().number("width");
        const ui::Area room(2 * margin, bottom_, width - 3 * margin,
                            std::floor(lines * layout().number("line")));
        bottom_ = room.bottom();
        setExtent(width, bottom_);
        return room;
    }

    platform::Ref<MarkupLabel> addLine(std::string markup = "", uint32_t colour = colours::white,
                                       double size = layout().fontSize()) {
        const ui::Area room = addRoom();
        const auto label = add<MarkupLabel>(" ", colour, size);
        ui::place(label).left(room).centreY(room).within(room);
        label->setHtmlText(markup);
        return label;
    }

private:
    double bottom_ = Section::gap();
};

} // namespace widgets
