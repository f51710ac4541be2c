/*
 * Performs what the tutorial's current steps begin with. Two step numbers in GuideData drive it,
 * one for the main line and one for the pet line, and the highlights are refreshed after both.
 * Some steps only start something, such as a walk or a window, and stay current; others move the
 * main line on by themselves. The command can run again during the same step, and the step's
 * opening is then repeated.
 */
#include "modules/game/UpdateGuideCommand.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/ATTEventList.h"
#include "config/events/UiEvent.h"
#include "modules/bag/BagNetAction.h"
#include "modules/guide/GuideData.h"
#include "modules/mount/MountNetAction.h"
#include "modules/openSystem/OpenSystemController.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/task/TaskLogic.h"
#include "net/MessageTable.h"
#include "stores/BagCustomItems.h"
#include "stores/Hero.h"
#include "stores/MountCustomRoles.h"
#include "widgets/GuideManager.h"
#include "widgets/TreeStructManager.h"

namespace modules::game {

using config::UiEvent;
using openSystem::Feature;
using openSystem::OpenSystemLogic::announce;
using stores::CustomPools;
using Step = guide::GuideStepConst;
using guide::GuideData;

namespace {

void walk(int32_t taskId) {
    task::TaskLogic::doTaskProcessPath(taskId);
}

// Does nothing for an unknown task or one that has left its initial status, so a repeated command
// does not send the hero off again for a task he already has.
void walkIfNotAccepted(int32_t taskId) {
    const config::TaskVo* const task = config::TaskConfig::getTaskVo(taskId);
    if (task && task->taskStatus == config::TaskVo::INIT_STATUS) walk(taskId);
}

// Sex 0 picks the first value and any other sex the second. Needs a hero, since the pointer is not
// tested.
int32_t bySex(int32_t forMan, int32_t forWoman) {
    return stores::hero()->sex == 0 ? forMan : forWoman;
}

void presentEquipment(int32_t itemType) {
    // This runs only when the receiver of the event calls it. The item is looked up at that moment
    // and not before, so it is the bag's content at the time of closing that counts.
    const auto putOn = [itemType] {
        const int32_t id = CustomPools::bagCustomItems().getIdByType(itemType);
        // If no such item is in the bag, the step stays where it is and nothing is worn.
        if (id == 0) return;
        bag::BagNetAction::useItem(id);
        GuideData::advance();
    };
    net::raise(UiEvent::GET_EQUIP_SHOW, itemType, platform::make<openSystem::CloseCallback>(putOn));
}

// No callback goes along here, unlike with equipment, so showing a skill does not advance the step
// from this side.
void presentSkill(int32_t skillId) {
    net::raise(UiEvent::GET_SKILL_SHOW, skillId);
}

void presentPetCards() {
    announce({Feature::petCards});
    net::raise(UiEvent::OPEN_MAIN_BUTTON);
    GuideData::advance();
}

void presentMount() {
    constexpr int32_t notShown = 1;
    announce({Feature::mount});
    // There may be no current mount yet. The feature is announced all the same, and
    // updateGuideCommand then stops early.
    const auto& mount = CustomPools::mountCustomRols().curMount;
    // The request is limited to the notShown state, so a repeat of this step does not ask again
    // for a mount in another state.
    if (mount && mount->dwState == notShown) mount::MountNetAction::doMountRideUp(mount->id);
}

// The numbers mean different things: tasks for walk, item types for presentEquipment, skills for
// presentSkill. With bySex(141001, 142001), sex 0 is given 141001 and sex 1 is given 142001. A
// step without a case begins with nothing.
void beginMainStep(int32_t step) {
    // clang-format off
    switch (step) {
    case Step::GUIDE_LEARN_ONE:               return net::raise(UiEvent::SHOW_FRIST_GUIDE);
    case Step::GUIDE_TASK_ONE:                return walk(1001);
    case Step::GUIDE_TASK_ONE_FINISH:         return walk(1002);
    case Step::GUIDE_TASK_TWO_FINISH:         return presentEquipment(bySex(141001, 142001));
    case Step::GUIDE_TASK_THREE:              return walk(1003);
    case Step::GUIDE_TASK_THREE_FINISH:       return presentSkill(bySex(1001, 1004));
    case Step::GUIDE_TASK_FOUR:               return walk(1004);
    case Step::GUIDE_TASK_FOUR_FINISH:        return presentEquipment(120001);
    case Step::GUIDE_TASK_FIVE:               return walk(1005);
    case Step::GUIDE_TASK_FIVE_FINISH:        return presentPetCards();
    // Nothing has to be started for this step, so it is passed over at once.
    case Step::GUIDE_SHOW_PET_VIEW:           return GuideData::advance();
    case Step::GUIDE_TASK_SIX:                return walkIfNotAccepted(1006);
    case Step::GUIDE_TASK_SIX_COMPLETE:       return presentEquipment(130001);
    case Step::GUIDE_TASK_SERVEN:             return walk(1007);
    case Step::GUIDE_TASK_SERVER_COMPLETE:    return walkIfNotAccepted(1008);
    case Step::GUIDE_TASK_EIGHT_COMPLETE:     return presentSkill(bySex(1002, 1005));
    case Step::GUIDE_TASK_NINE:               return walk(1009);
    case Step::GUIDE_TASK_NINE_COMPLETE:      return presentEquipment(180001);
    case Step::GUIDE_TASK_TEN:                return walk(1010);
    case Step::GUIDE_TASK_TEN_COMPLETE:       return presentMount();
    case Step::GUIDE_TASK_ELEVEN:             return walk(1011);
    case Step::GUIDE_TASK_ELEVEN_COMPLETE:    return presentSkill(bySex(1003, 1006));
    case Step::GUIDE_TASK_TWELVE:             return walk(1012);
    case Step::GUIDE_BAG_BUY_ITEM:            return net::raise(config::ATTEventList::ROLE_ATT_LEVEL, stores::heroId());
    case Step::GUIDE_TASK_THIRTEEN:           return walk(1013);
    // These three steps happen in the same window, so starting at any one of them asks for it.
    case Step::GUIDE_SHOW_CHALLENEG_VIEW:
    case Step::GUIDE_CHALLANGE_SELECT_MODE:
    case Step::GUIDE_CHALLANGE_ENTER:         return net::raise(UiEvent::CHALLENGE_SHOW_WINDOW);
    case Step::GUIDE_OPEN_STRENGTHEN_SUCCESS: return GuideData::advance();
    case Step::GUIDE_TASK_THIRTEEN_COMPLETE:  return presentEquipment(170001);
    case Step::GUIDE_TASK_FOURTEEN_COMPLETE:  return presentEquipment(190001);
    default:                                  return;
    }
    // clang-format on
}

// Opens the page a pet step points at. Steps not named here open none, and the step itself is not
// changed.
void beginPetStep(int32_t step) {
    using widgets::TreeStructManager;
    if (step == Step::GUIDE_PET_FOUR || step == Step::GUIDE_PET_SIX)
        TreeStructManager::gotoElement("PetPropertyPage");
    if (step == Step::GUIDE_PET_FIVE || step == Step::GUIDE_PET_SERVER)
        TreeStructManager::gotoElement("MainCardBag");
    if (step == Step::GUIDE_PET_EIGHT) TreeStructManager::gotoElement("LotteryPage");
}

} // namespace

void updateGuideCommand() {
    // The helpers read the hero without a test of their own, so no step may begin before he is
    // there.
    if (!stores::hero()) return;
    beginMainStep(GuideData::mainGuideStep);
    // The step is read again because beginMainStep may have moved it on. Without a current mount
    // this step's highlight has nothing to refer to, so the pet line and the highlights are left
    // to a later call.
    if (GuideData::mainGuideStep == Step::GUIDE_TASK_TEN_COMPLETE && !CustomPools::mountCustomRols().curMount)
        return;
    beginPetStep(GuideData::secGuideStep);
    widgets::GuideManager::execute({});
}

} // namespace modules::game
