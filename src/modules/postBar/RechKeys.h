// Keeps the unanswered exchange keys on the device, so that a logout or the program's end costs no gift
// money.
#pragma once

#include "modules/postBar/PostBarCommon.h"

namespace modules::postBar::RechKeys {

void add(PostBarCommon::RechKey key);
// The forum has answered, and credited this much.
void answered(int32_t money);
// Presents the keys once more, at a login. The forum may never answer one that is spent or has expired, so
// the next login forgets those that are still there.
void presentAgain();

} // namespace modules::postBar::RechKeys
