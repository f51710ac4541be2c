// The page of auto-play settings. It edits the pending copy, which counts only once it is saved.
#pragma once

#include "modules/autoPlay/views/SettingsPage.h"

namespace modules::autoPlay {

class AutoPlayView final : public SettingsPage {
public:
    AutoPlayView(const Area& area, Callback<> closeWindow)
        : SettingsPage(area), closeWindow_(std::move(closeWindow)) {}
    void construct() override;

private:
    void addRange(const Area& section);
    void addPotions(const Area& section);
    Ref<UiPage> addThreshold(double width, const std::string& name, double& threshold);
    void addRevive(const Area& section);
    void addPickUp(const Area& section);
    void addButtons(const Area& where);

    void save();
    void toggleFighting();
    void startFighting();
    void executeGuide();
    void completeGuide();

    Callback<> closeWindow_;
    Ref<YellowButton> start_;
};

} // namespace modules::autoPlay
