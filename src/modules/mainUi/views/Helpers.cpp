/*
 * Converts rectangles to the logical stage, makes groups and outlined labels, and fills portrait
 * panels for the pieces of the main screen. SlidingRow keeps its widgets in an inner page and
 * moves only that one, so the row's own position does not change while its content slides.
 */
#include "modules/mainUi/views/Helpers.h"

#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "widgets/UiContainer.h"

namespace modules::mainUi {

Area rectOf(const Layout& section) {
    return {section.number("x"), section.number("y"), section.number("width"), section.number("height")};
}

Rect stageRect(const DisplayObject& widget) {
    return stageRect(widget, widget.contentBounds());
}

// The part goes to pixels through the widget's matrix and back through the inverse of the main
// layer's, which cancels the layer's own scale: with a layer scaled by 2, a pixel x of 300 becomes
// 150. Without a layer the pixels are returned unchanged.
Rect stageRect(const DisplayObject& widget, const Rect& part) {
    const Container* const layer = UiContainer::get(UiContainer::MAIN);
    const Rect pixels = widget.stageMatrix().apply(part);
    return layer ? layer->stageMatrix().inverted().apply(pixels) : pixels;
}

Ref<UiPage> addGroup(UiPage& parent) {
    auto group = parent.add<UiPage>();
    group->setTouchable(false);
    return group;
}

Ref<UiLabel> addOutlinedLabel(UiPage& parent, uint32_t colour, double size) {
    auto label = parent.add<UiLabel>("", colour, size);
    label->setFilters(UiUtils::stroke());
    return label;
}

void showText(UiLabel& label, const std::string& text) {
    if (label.text() != text) label.setText(text);
}

void layOutPortrait(PlayerInfo& panel, const Layout& layout) {
    const Area health = rectOf(layout["bar1"]), mana = rectOf(layout["bar2"]);
    panel.setBar1Size(health.width, health.height);
    panel.moveBar1(health.x, health.y);
    panel.setBar2Size(mana.width, mana.height);
    panel.moveBar2(mana.x, mana.y);

    const Layout level = layout["level"];
    panel.levelLabel().setTextSize(level.number("fontSize"));
    panel.levelLabel().setFilters(UiUtils::stroke());
    // A label that began left of the panel would widen it, so it is narrowed around its centre.
    const double overhang = std::max(0.0, -level.number("x"));
    // An x of -10 and a width of 60 give an overhang of 10: the label becomes 40 wide and starts
    // at 0, and its centre stays at 20.
    panel.levelLabel().setWidth(level.number("width") - 2 * overhang);
    panel.moveLevel(level.number("x") + overhang, level.number("y"));
}

void showVitals(PlayerInfo& panel, const config::RoleVo& role) {
    showText(panel.levelLabel(), std::to_string(role.level));
    // A maximum of 0 gives an empty bar instead of a division by zero. The cast keeps the
    // fraction, so 50 of 200 is 0.25.
    panel.setBar1Progress(role.maxHp > 0 ? double(role.hp) / role.maxHp : 0);
    panel.setBar2Progress(role.maxMp > 0 ? double(role.mp) / role.maxMp : 0);
}

void SlidingRow::construct() {
    UiPage::construct();
    setTouchable(false);
    slider_ = addGroup(*this);
}

void SlidingRow::slideTo(double y) {
    constexpr double seconds = 0.75;
    // When show and hide follow each other quickly, an older tween would pull y the other way, and
    // its completion could hide a row that has just been shown.
    platform::juggler().removeTweens(slider_.get());
    const auto tween = make<platform::Tween>(slider_.get(), seconds, platform::Transitions::EASE_IN_OUT_BACK);
    tween->animate("y", y);
    // A resized window shows what lies beyond the stage's edge.
    slider_->setVisible(true);
    // The exact comparison works because hide passes this very constant.
    if (y == HIDDEN) tween->setOnComplete({this, [this] { slider_->setVisible(false); }});
    platform::juggler().add(tween);
}

} // namespace modules::mainUi
