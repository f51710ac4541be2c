// Keeps the unanswered exchange keys on the device, so that a logout or the program's end costs no gift
// money.
#pragma once

#include "modules/postBar/PostBarCommon.h"

namespace modules::postBar::RechKeys {

void add(PostBarCommon::RechKey key);
void dropOldest();
// Brings the hero's keys of an earlier session back into the forum's store.
void restore();

} // namespace modules::postBar::RechKeys
