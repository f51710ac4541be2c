// The page of game settings: what is shown and heard, invitations, and the low-flow mode. Each change applies
// at once.
#pragma once

#include "modules/autoPlay/views/SettingsPage.h"

namespace modules::autoPlay {

class SetupView final : public SettingsPage {
public:
    using SettingsPage::SettingsPage;
    void construct() override;

private:
    void addDisplay(const Area& section);
    void addSocial(const Area& section);
    void addSound(const Area& section);
    void addLowFlow(const Area& section);
    // A switch for a flag of SetupData; `apply` runs after the flag has changed.
    Ref<CollectItem> addFlag(const Area& section, const std::string& caption, std::string name, bool& flag,
                             void (*apply)(bool) = nullptr);
    Ref<AutoSlider> addVolume(const Area& section, std::string name, double& volume, void (*apply)(double));

    std::vector<std::pair<Ref<CollectItem>, const bool*>> switches_;
};

} // namespace modules::autoPlay
