/*
 * Shows one icon with a cool-down sweep for each known skill of one owner. Both construct() and
 * the signal of the cool-down manager lead to updateCd(), which ignores other owners, adds icons
 * for skills that are new, and then starts the sweeps from the running cool-downs.
 */
#include "modules/mainUi/views/AnimalSkills.h"

#include "modules/skill/CoolDownManager.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"
#include "widgets/SkillIcons.h"

namespace modules::mainUi {

namespace {

constexpr uint32_t margin = 3;
constexpr double pictureSize = 32, gap = 10;

} // namespace

void AnimalSkills::construct() {
    UiPage::construct();
    setName("targetSkills");
    setTouchable(false);
    skill::AnimalSkillCdManager::updateAnimalCd.on(this, &AnimalSkills::updateCd);
    updateCd(uint32_t(ownerId_));
}

void AnimalSkills::addNewSkills() {
    const auto* const skills = stores::CustomPools::skills().animalSkills(ownerId_);
    // The skills may not be known yet; a later signal for this owner tries again.
    if (!skills) return;
    for (const int32_t id : *skills->ids()) {
        if (sweeps_.contains(id)) continue;
        const auto icon = add<SkillIcon>(margin);
        icon->setIconSize(pictureSize, pictureSize);
        icon->showIcon(Ref<config::SkillVo>(skills->get(id)));
        const double cell = pictureSize + 2 * margin;
        // The icons made so far give the place: a cell is 32 + 2 * 3 = 38 wide, so the third icon
        // stands at 2 * 48 = 96.
        icon->setX((cell + gap) * double(sweeps_.size()));
        const auto sweep = icon->add<CoolTimerRect>(pictureSize / 2);
        sweep->moveTo(cell / 2, cell / 2);
        sweeps_[id] = sweep;
    }
}

void AnimalSkills::updateCd(uint32_t ownerId) {
    if (ownerId != uint32_t(ownerId_)) return;
    addNewSkills();
    for (const auto& [skill, sweep] : sweeps_)
        if (const auto* const running =
                skill::CoolDownManager::getInstance().getAnimalCdData(ownerId, uint32_t(skill)))
            sweep->play(double(running->totalTime), double(running->time()));
}

} // namespace modules::mainUi
