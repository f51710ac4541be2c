#include "modules/scene/SceneTaskLogic.h"

#include "config/Pools.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "engine/GameScene.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/roles/Npc.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/TaskCommonData.h"

namespace modules::scene::SceneTaskLogic {

using config::Pools;
using config::TaskConfig;
using config::TaskVo;
using Tasks = stores::TaskCommonData;

void setNpcTaskStatus(int32_t roleId) {
    constexpr uint32_t noMark = 0, acceptMark = 1, handInMark = 3;
    const RoleCanvas* const canvas = RoleCanvas::current();
    auto* const npc = canvas ? canvas->getObject<NPC>(roleId) : nullptr;
    if (!npc) return;
    const int32_t offset = Pools::scene ? int32_t(Pools::scene->getOffset()) : 0;
    const int32_t type = config::RoleTypesConfig::getTypeById(roleId) - offset;

    uint32_t mark = noMark;
    for (const int32_t id : Tasks::getInstance().getAccAllTaskList())
        if (const TaskVo* task = TaskConfig::getTaskVo(id); task && task->taskNpcId == type)
            mark = acceptMark;
    for (const int32_t id : Tasks::getInstance().getCurAllTaskList()) {
        const TaskVo* const task = TaskConfig::getTaskVo(id);
        if (task && task->taskStatus == TaskVo::FINISH_STATUS && task->taskCommitNpcId == type)
            mark = handInMark;
    }
    if (mark == npc->task()) return;
    npc->showTask(noMark);
    npc->showTask(mark);
}

void setSceneNpcTaskStatus() {
    for (const int32_t id : stores::CustomPools::customRoles().getIds()) setNpcTaskStatus(id);
}

} // namespace modules::scene::SceneTaskLogic
