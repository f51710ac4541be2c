// The requests about mounts. Most are answered by a new mount record or appearance list; see modules/pet.
#pragma once

#include <cstdint>

namespace modules::mount {

// The first parameter of a bless and of its answer.
enum class BlessKind : int32_t { advance = 1, flyUp = 2 };

namespace MountNetAction {

void doMountTrain(int32_t mountId, int32_t mode); // modes 1 to 4
void clearMountCD(int32_t mountId);
void doMountMirage(int32_t mountId, int32_t appearance);
// These two also send a pet out and call it back.
void doMountRideUp(int32_t mountId);
void doMountRideDown(int32_t mountId);

// One bless towards the next advance level, or the next fly-up level.
void requestMountBless();
void requestMountImmortal();
// The bless values gathered so far.
void requestMountAdvance();
void requestMountImmortalData();

} // namespace MountNetAction

} // namespace modules::mount
