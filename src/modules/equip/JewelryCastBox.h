// The detail box in which the player picks the extra chance for a jewel's next star.
#pragma once

#include "widgets/SuspendedBox.h"

namespace modules::equip {

platform::Ref<widgets::SuspendedBox> makeJewelryCastBox(platform::Ref<widgets::SuspendeBoxVo> request);

} // namespace modules::equip
