// The training page: the mount, its bonuses, and the strip in which it is trained.
#pragma once

#include "modules/mount/MountPanels.h"

namespace modules::mount {

class HostBuild final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void onRideClick();

    Ref<MountFace> face_;
    Ref<MountProp> bonuses_;
    Ref<UiButton> ride_;
};

} // namespace modules::mount
