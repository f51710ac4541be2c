// Small actions, hints and records with which the server reports the state of a feature. They go into the
// feature's store, and its views are notified.
#pragma once

namespace framework {
class Application;
}

namespace modules::netActions {

void addFeatureStates(framework::Application& application);

} // namespace modules::netActions
