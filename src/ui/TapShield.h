// For what has just come to the screen, or to light: the second of two quick taps was meant for what lay
// there before.
#pragma once

#include "platform/display/Container.h"

namespace ui {

// Covers an area of a container for a moment, so that nothing in it can be tapped.
void shieldFromTaps(platform::Container& container, const platform::Rect& area, int64_t milliseconds = 300);

} // namespace ui
