/*
 * Converts between slider positions and cells, and spends revives by way of the edit-and-save path
 * that the settings page uses.
 */
#include "modules/autoPlay/AutoLogic.h"

#include "modules/autoPlay/AutoNetAction.h"
#include "platform/core/Numbers.h"
#include "stores/AutoPlayCustomObj.h"

namespace modules::autoPlay::AutoLogic {

using stores::AutoPlayCustomObj;

// Position 0 gives 5 cells, 0.5 gives 15 and 1 gives 25.
int32_t changePosToRange(double position) {
    return platform::toInt(MIN + (MAX - MIN) * position);
}

double changeRangeToPos(double range) {
    return range < MIN ? 0 : (range - MIN) / (MAX - MIN);
}

std::string getRangeTxt(double position) {
    return std::to_string(changePosToRange(position)) + "码";
}

bool ifCanRelive() {
    const auto& saved = *AutoPlayCustomObj::getInstance().saveVo;
    return saved.reliveNum == 1 && saved.autoReliveNum > 0;
}

void ReliveNumMinus() {
    if (!ifCanRelive()) return;
    auto& settings = AutoPlayCustomObj::getInstance();
    // saveData() ignores a call outside an edit, so one is opened here. Restoring the flag
    // afterwards leaves a page's open edit open, and otherwise ends this one.
    const bool wasEditing = settings.ifChange;
    settings.startChange();
    settings.tmp->autoReliveNum = std::max(0, settings.tmp->autoReliveNum - 1);
    AutoNetAction::saveData();
    settings.ifChange = wasEditing;
}

} // namespace modules::autoPlay::AutoLogic
