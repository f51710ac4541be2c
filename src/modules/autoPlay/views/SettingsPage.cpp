/*
 * Builds the parts that a page of settings is made of. A page asks for a section and gets back the
 * area left under its title, fills it with switches and captions, and hands these to stack, which
 * places them. The switches and captions are not placed when created, so a row left out of stack
 * has no position.
 */
#include "modules/autoPlay/views/SettingsPage.h"

namespace modules::autoPlay {

Area SettingsPage::addSection(const std::string& title, Area where) {
    place(add<Background>("SubBg7")).fill(where);
    const auto strip = add<Background>("TitleBg");
    const auto label = add<UiLabel>(title, colours::title, fontSize(22));
    where = where.inset(2);
    place(strip).fill(where.cutTop(label->height()));
    place(label).centre(strip);
    return where.inset(layout_.number("margin"), 0);
}

Ref<CollectItem> SettingsPage::addSwitch(const Area& section, const std::string& caption, std::string name,
                                         bool ticked, std::function<void(bool)> toggled) {
    const Layout label = layout_["cbxLabel"];
    const auto item = add<CollectItem>(caption, ticked,
                                       CollectStyle{.colour = label.colour(),
                                                    .size = uint32_t(label.number("fontSize")),
                                                    .width = section.width});
    item->setName(std::move(name));
    item->toggled.on(this, std::move(toggled));
    return item;
}

Ref<UiLabel> SettingsPage::addCaption(const std::string& text) {
    const Layout label = layout_["cbxLabel"];
    return add<UiLabel>(text, label.colour(), label.fontSize());
}

// The free height is split into one gap more than there are rows, which also keeps an empty list
// from dividing by zero. Four rows of 30 in a section of 200 leave 80, so the gap is 80 / 5 = 16.
// Rows taller than the section make it negative.
void SettingsPage::stack(const Widgets& rows, const Area& section) {
    double spare = section.height;
    for (const auto& row : rows) spare -= Area(row).height;
    placeColumn(rows, std::floor(spare / double(rows.size() + 1))).left(section).centreY(section);
}

} // namespace modules::autoPlay
