// The tile of one guild building: its picture and level, what it offers, and the arrow that raises it.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class UnityBuildItem : public LivePage {
public:
    UnityBuildItem(const Area& area, Building building) : LivePage(area), building_(building) {}
    void construct() override;

    platform::Signal<Building> entered;

private:
    void refresh() override;
    void askToRaise();

    Building building_;
    Ref<UiLabel> level_;
    Ref<UiButton> raise_;
};

} // namespace modules::guild
