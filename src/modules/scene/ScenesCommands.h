// The commands of the scene, each with its event, and what it does with its small actions.
#pragma once

namespace framework {
class Application;
}

namespace modules::scene {

struct ScenesCommands {
    ScenesCommands() = delete;
    static void register_(framework::Application& application);
};

} // namespace modules::scene
