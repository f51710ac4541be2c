// Keeps what was drawn in a folder that all build trees share, so that only what changed is drawn again.
// The folder is $DIZI_ART_CACHE (empty: no cache), else diziruvo/art in the user's cache folder.
#pragma once

#include "art/Files.h"

#include <functional>

namespace art {

// The result of `make`, now or in an earlier run. The recipe must spell out everything that the result
// depends on, except the code in resources/ outside the features and the presence of the package flare-game.
Bytes cached(const std::string& recipe, const std::function<Bytes()>& make);

// A checksum of a feature's source file as it was compiled, for the recipes of what that file draws.
std::string checksumOfCode(std::string_view file);

// Removes what no run has used for two weeks.
void pruneCache();

} // namespace art
