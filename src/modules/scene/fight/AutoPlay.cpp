#include "modules/scene/fight/AutoPlay.h"

#include "modules/scene/fight/PickHandler.h"
#include "modules/scene/fight/PkModelState.h"

namespace modules::scene {

void AutoPlay::start() {
    isAuto = true;
}

void AutoPlay::stop() {
    isAuto = false;
}

void PickHandler::breakPick() {}

void PkModelState::initilize() {}

} // namespace modules::scene
