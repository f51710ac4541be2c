// The detail boxes that belong to the role window.
#pragma once

#include "widgets/SuspendedBox.h"

namespace modules::bag {

// The hero's advanced attributes, which it requests from the server. The request's id is the hero's.
platform::Ref<widgets::SuspendedBox> makeRoleAdvanceBox(platform::Ref<widgets::SuspendeBoxVo> request);
// A jewelry bonus. The request's id is the bonus's, and its title names the picture.
platform::Ref<widgets::SuspendedBox> makeJewelryAddAttBox(platform::Ref<widgets::SuspendeBoxVo> request);

} // namespace modules::bag
