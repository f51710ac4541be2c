#include "modules/activity/ActivityEctypeInfo.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/GameScene.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/ActivityNetAction.h"
#include "modules/scene/SceneLogic.h"
#include "platform/core/Numbers.h"
#include "stores/ActivityLinkManage.h"

namespace modules::activity {

using scene::SceneLogic;

// The first type that the current map's row lists.
static std::optional<int32_t> activityOfMap() {
    const engine::GameScene* const scene = config::Pools::scene;
    const auto* const row =
        scene ? config::Pools::staticData().mapActivity.find(scene->mapResRealId()) : nullptr;
    if (!row || row->activityArr.empty()) return std::nullopt;
    return platform::toInt(platform::parseNumber(row->activityArr.front()));
}

bool ActivityEctypeInfo::fits() {
    return SceneLogic::isShowEctype() && !SceneLogic::isOtherEctype() && ActivityLogic::isInActivityScene();
}

void ActivityEctypeInfo::construct() {
    EctypeInfo::construct();
    stores::ActivityLinkManage::updateActivityTime.on(this, [this](int32_t type, int32_t secondsLeft) {
        if (activityOfMap() == type) updateTime(secondsLeft);
    });
}

void ActivityEctypeInfo::confirmExit() {
    if (const auto type = activityOfMap()) ActivityNetAction::leaveActivity(*type);
}

} // namespace modules::activity
