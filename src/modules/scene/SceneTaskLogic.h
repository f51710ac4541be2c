// The marks over NPCs who give or take a task.
#pragma once

#include <cstdint>

namespace modules::scene::SceneTaskLogic {

void setNpcTaskStatus(int32_t roleId);
void setSceneNpcTaskStatus();

} // namespace modules::scene::SceneTaskLogic
