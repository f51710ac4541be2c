#include "modules/scene/SceneLogic.h"

#include "config/Pools.h"
#include "engine/GameScene.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"

namespace modules::scene {

using config::Pools;

static int32_t currentMap() {
    return Pools::scene ? Pools::scene->mapResRealId() : 0;
}

bool SceneLogic::isIn(int32_t id, int32_t first, int32_t last) {
    if (id == 0) id = currentMap();
    return id >= first && id <= last;
}

bool SceneLogic::isPeaceScene() {
    return isMainScene() || currentMap() == 1001 || isInClique() || isKalpaScene();
}

bool SceneLogic::isShowTaskFollow() {
    return !isInFbScene() && !isInClique() && !isInRodeoScene() && !isInWarScene() && !isCityWarScene() &&
           !isFbCityWar() && !isWarfareScene() && !isUnityActiveMap() && !isKalpaScene();
}

bool SceneLogic::isShowEctype() {
    if (isTransformScene()) return false;
    return isInFbScene() || isInWarScene() || isInClique() || isCityWarScene() || isFbCityWar() ||
           isMateScene() || isUnityActiveMap() || isKalpaScene();
}

bool SceneLogic::isAttackStatu() {
    const Hero* const hero = SceneController::currentHero();
    return hero && hero->attackStatu;
}

int32_t SceneLogic::getRealMapId() {
    if (!Pools::scene) return 0;
    return Pools::scene->getOffset() > 0 ? Pools::scene->mapResId() : Pools::scene->mapResRealId();
}

} // namespace modules::scene
