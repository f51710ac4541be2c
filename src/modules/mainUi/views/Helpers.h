// Small functions that several pieces of the main screen share.
#pragma once

#include "config/BaseVo.h"
#include "widgets/PlayerInfo.h"
#include "widgets/View.h"

namespace modules::mainUi {

// The rectangle that a section of layout values gives with x, y, width and height.
Area rectOf(const Layout& section);
// A widget's rectangle on the logical stage.
Rect stageRect(const DisplayObject& widget);
// The same for a rectangle in the widget's own coordinates.
Rect stageRect(const DisplayObject& widget, const Rect& part);
// A page that only groups its children: touches between them pass through.
Ref<UiPage> addGroup(UiPage& parent);
// A number or a name over a picture, with a dark outline.
Ref<UiLabel> addOutlinedLabel(UiPage& parent, uint32_t colour, double size);
// Leaves the label alone if it shows that text already, which saves laying it out.
void showText(UiLabel& label, const std::string& text);

// Gives a portrait panel the bars and the level label of a section of layout values.
void layOutPortrait(PlayerInfo& panel, const Layout& layout);
// Shows a role's level, health and mana.
void showVitals(PlayerInfo& panel, const config::RoleVo& role);

// A row of the bottom bar, which slides out below the screen's edge and back.
class SlidingRow : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    virtual void show() { slideTo(0); }
    void hide() { slideTo(HIDDEN); }

protected:
    static constexpr double HIDDEN = 200;
    Ref<UiPage> slider_; // holds the row's widgets

private:
    void slideTo(double y);
};

} // namespace modules::mainUi
