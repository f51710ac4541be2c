// The commands of the scene, and what it does with its small actions.
#pragma once

namespace framework {
class Application;
}

namespace modules::scene {

struct ScenesCommands {
    ScenesCommands() = delete;
    static void register_(framework::Application& application);
};

// Its parts, in the files of their names in commands/.
void addWalkCommands(framework::Application& application);
void addFightCommands(framework::Application& application);
void addRoleStateCommands(framework::Application& application);

} // namespace modules::scene
