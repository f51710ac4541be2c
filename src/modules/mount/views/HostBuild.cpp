/*
 * Lays out the mount above its training strip and lets the player show or hide it. The button only
 * sends a request. Its caption comes from refresh(), which reads dwState from the current mount,
 * so the page never assumes that a request succeeded.
 */
#include "modules/mount/views/HostBuild.h"

#include "modules/mount/MountForms.h"
#include "modules/mount/views/MountTrain.h"
#include "stores/BagLinks.h"
#include "stores/MountCustomRoles.h"
#include "widgets/Throttle.h"

namespace modules::mount {

using stores::AnimalState;

static constexpr std::string_view rideThrottle = "mount_ride_cd";

void HostBuild::construct() {
    LivePage::construct();
    const Layout layout("mount", "host");
    const double gap = layout.gap();
    Area rest = area();
    // Each cut shrinks the area it is taken from, so the order of cuts decides what the bonuses
    // and the strip get.
    Area top = rest.cutTop(rest.height * layout.number("scale"), gap);
    face_ = add<MountFace>(top.cutLeft(top.width * layout.number("faceScale"), gap));
    bonuses_ = add<MountProp>(top);
    ride_ = add<YellowButton>("显示", fontSize());
    ride_->setName("ride");
    place(ride_).left(face_, gap).bottom(face_, gap);
    add<MountTrain>(rest);

    constexpr int32_t rideDelay = 5000;
    startThrottle(rideThrottle, rideDelay);
    ride_->onClick(this, &HostBuild::onRideClick);
    follow(stores::AnimalLinkManage::updateMount);
}

void HostBuild::refresh() {
    const config::PetVo* const mount = curMount();
    face_->show(mount);
    if (mount) bonuses_->show(*mount);
    // Without a mount the caption falls back to that of a resting one. In a state other than these
    // two, the old caption stays.
    if (!mount || mount->dwState == AnimalState::RESTING) ride_->setLabel("显示");
    if (mount && mount->dwState == AnimalState::OUT) ride_->setLabel("隐藏");
}

void HostBuild::onRideClick() {
    const config::PetVo* const mount = curMount();
    if (isThrottled(rideThrottle) || !mount) return;
    if (mount->dwState == AnimalState::RESTING) MountNetAction::doMountRideUp(mount->id);
    if (mount->dwState == AnimalState::OUT) MountNetAction::doMountRideDown(mount->id);
}

} // namespace modules::mount
