// The few answers that concern several features at once: the counters beside their buttons, the windows that
// the server opens, and the offer of the full program. All others are bound by their features.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addFeatureStates(framework::Application& application);

} // namespace modules::game
