/*
 * Checks on the client whether the hero may teleport now, ends at the first check that fails, and
 * otherwise sends the server a single request.
 */
#include "modules/map/MapNetLogic.h"

#include "config/StaticRecords.h"
#include "modules/map/MapLogic.h"
#include "modules/scene/SceneLogic.h"
#include "net/Requests.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/TaskCommonData.h"
#include "widgets/Ask.h"

namespace modules::map::MapNetLogic {

using scene::SceneLogic;
using stores::TaskCommonData;
using widgets::hint;

void flyTo(int32_t mapId, int32_t tileX, int32_t tileY) {
    constexpr int32_t teleportScript = 1079;
    const config::MapConfigVo* const map = stores::CustomPools::staticData().mapConfig.find(mapId);
    if (!map || !stores::hero()) return;
    if (TaskCommonData::getInstance().isHasTheTask(TaskCommonData::TASK_UNITY_CAR))
        return hint("运镖中不能飞图");
    if (SceneLogic::isUnityActiveMap()) return hint("帮派活动中不能飞图");
    if (SceneLogic::isInFbScene()) return hint("副本中不能飞图");
    if (SceneLogic::isAttackStatu()) return hint("战斗中不能飞图");
    if (!MapLogic::fitsLevel(*map)) return;
    // Both coordinates must be positive to count as a cell, so 5, 0 is treated like the default 0,
    // 0 and the script gets the map id alone.
    if (tileX > 0 && tileY > 0) return net::flyTo(mapId, tileX, tileY);
    net::runScript(teleportScript, {mapId});
}

} // namespace modules::map::MapNetLogic
