// The few answers that concern several features at once: the counters beside their buttons, and the windows
// that the server opens. All others are bound by their features.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addFeatureStates(framework::Application& application);

} // namespace modules::game
