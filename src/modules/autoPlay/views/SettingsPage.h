// The base of both pages of settings: titled sections, in each of which rows share the height evenly.
#pragma once

#include "widgets/AutoSlider.h"
#include "widgets/CollectItem.h"
#include "widgets/View.h"

namespace modules::autoPlay {

class SettingsPage : public UiPage {
public:
    using UiPage::UiPage;

protected:
    // Draws a section with its title, and returns the room for its rows.
    Area addSection(const std::string& title, Area where);
    // A caption with a box at the other end of the section.
    Ref<CollectItem> addSwitch(const Area& section, const std::string& caption, std::string name, bool ticked,
                               std::function<void(bool)> toggled);
    Ref<UiLabel> addCaption(const std::string& text);
    static void stack(const Widgets& rows, const Area& section);

    const Layout layout_{"autoPlay"};
};

} // namespace modules::autoPlay
