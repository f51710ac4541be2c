// The two prompts of the demon record. Both stay up until the map changes.
#pragma once

#include "config/FeatureRecords.h"

namespace modules::challenge {

// Asks whether to begin at the first wave or near the best record.
void showEntryChoice(config::SimpleFbVo& dungeon);
// Shows the prizes of the next wave, with the button that starts it or leaves the cleared dungeon.
void showWaveResult(const config::SimpleFbVo& step);

} // namespace modules::challenge
