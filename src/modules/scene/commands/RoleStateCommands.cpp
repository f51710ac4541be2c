#include "modules/scene/commands/RoleStateCommands.h"

namespace modules::scene {

std::string UntiyLabelCommand::getUntiyName(const config::PlayerVo&) {
    return "";
}

} // namespace modules::scene
