/*
 * Packs each wish about mounts into one call to the net layer: training and clearing the cooldown
 * go out as scripts, the rest as small actions. These functions check neither price nor cooldown,
 * so callers must do that first.
 */
#include "modules/mount/MountNetAction.h"

#include "net/Requests.h"
#include "net/messages/SmallActionType.h"

namespace modules::mount::MountNetAction {

using Action = net::PlayerSmallActionType;

constexpr int32_t MOUNT_TRAIN_ACTION = 1039, MOUNT_CLEAR_ACTION = 1078;

void doMountTrain(int32_t mountId, int32_t mode) {
    net::runScript(MOUNT_TRAIN_ACTION, {mountId, mode}, net::once);
}

void clearMountCD(int32_t mountId) {
    net::runScript(MOUNT_CLEAR_ACTION, {mountId});
}

void doMountMirage(int32_t mountId, int32_t appearance) {
    net::smallAction(Action::MSG_SMALL_ACTION_MOUNTMIRAGEACTION, {mountId, appearance});
}

void doMountRideUp(int32_t mountId) {
    net::smallAction(Action::MSG_SMALL_ACTION_PETCALLUPACTION, {mountId});
}

void doMountRideDown(int32_t mountId) {
    net::smallAction(Action::MSG_SMALL_ACTION_PETRECALLACTION, {mountId});
}

void requestMountBless() {
    // The two blesses share one action; only the kind tells which way is meant.
    net::smallAction(Action::MOUNT_ADVANCE_BLESS, {BlessKind::advance}, net::once);
}

void requestMountImmortal() {
    net::smallAction(Action::MOUNT_ADVANCE_BLESS, {BlessKind::flyUp}, net::once);
}

void requestMountAdvance() {
    // A different action from the bless, though it takes the same kind.
    net::smallAction(Action::MOUNT_ADVANCE_ACTION, {BlessKind::advance});
}

void requestMountImmortalData() {
    net::smallAction(Action::MOUNT_ADVANCE_ACTION, {BlessKind::flyUp});
}

} // namespace modules::mount::MountNetAction
