// The top right corner: the map's name, the clock, and the buttons for settings, activities and awards.
#pragma once

#include "widgets/BadgeButtons.h"
#include "widgets/View.h"

namespace modules::mainUi {

class MapFrame final : public UiPage {
public:
    void construct() override;

    void showMapName();
    void showAutoPlayGuide();
    const DisplayObject& getAwardBtn() const { return *award_; }
    const DisplayObject& activityButton() const { return *activity_; }

private:
    Ref<UiNumButton> addButton(std::string name, const std::string& skinKey, int32_t badge);
    void timeUpdate();
    void toggleActivityZone();

    Ref<UiLabel> mapName_, clock_;
    Ref<UiNumButton> settings_, activity_, award_;
};

} // namespace modules::mainUi
