#include "modules/scene/Neighbours.h"

#include "engine/Actions.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"

namespace modules::scene {

// The dead do nothing.
std::function<bool(std::string_view, bool)> Neighbours::mayOperate = [](Text, bool) {
    const Hero* const hero = SceneController::currentHero();
    return hero && hero->state() != engine::Actions::DEAD;
};

} // namespace modules::scene
