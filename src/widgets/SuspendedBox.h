// The base of every detail box: a floating panel that is built once, from a request, and never refreshed.
//
// A feature with a box of its own derives from it, offers a function that makes the box, and enters that
// function in the table of modules/detailBox/SuspendedBoxManager.cpp.
//
//     void RoleAdvanceBox::construct() {
//         SuspendedBox::construct();
//         const auto lines = make<UiPage>();   // at most innerWidth() wide
//         …
//         setContent(lines);
//     }
#pragma once

#include "ui/UiPage.h"
#include "widgets/SuspendeBoxVo.h"

namespace widgets {

class SuspendedBox : public ui::UiPage {
public:
    explicit SuspendedBox(platform::Ref<SuspendeBoxVo> request) : request_(std::move(request)) {}
    void construct() override;

    // Moves the box beside the widget that was touched. The manager calls it once the box is on its layer.
    virtual void layoutContent();
    void close();

    // The size of the panel; without one, that of the content.
    double getWidth() const override { return panel_ ? panel_->width() : width(); }
    double getHeight() const override { return panel_ ? panel_->height() : height(); }

    // The measures of the usual box, as shares of the stage.
    static double boxWidth();
    static double innerWidth() { return boxWidth() - 3; }
    static double maxHeight();

protected:
    // Shows the usual panel. The content scrolls where it is too tall; the footer stays in view below it.
    void setContent(platform::Ref<ui::UiPage> content, platform::Ref<ui::UiPage> footer = nullptr);
    // For a box with a look of its own: puts a skin behind all children.
    void setPanel(std::string_view skinKey, double width, double height);

    const platform::Ref<SuspendeBoxVo> request_;

private:
    platform::Ref<platform::DisplayObject> panel_;
};

// Keeps presses on a view from reaching the stage, where they would hide the detail box.
void swallowPresses(platform::DisplayObject& view);

// The top left corner of a box. It opens from the anchor's top left corner towards the middle of the stage,
// clear of the anchor's width, and stays on the stage.
platform::Point boxPosition(const platform::Rect& anchor, platform::Point boxSize, platform::Point stageSize);

} // namespace widgets
