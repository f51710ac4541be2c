// The script step `holes`, which takes table rows and pictures away from the client. The servers keep theirs.
#pragma once

namespace world {

void addHoleStep();

} // namespace world
