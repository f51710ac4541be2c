/*
 * Turns gain events into pop-ups that are announced one by one as tutorial steps. Each handler
 * wraps opening and filling its window in a closure and hands that to announce(), so the window is
 * made when the closure runs, not when the event arrives. A separate command checks the hero's
 * current level and, through OpenSystemLogic, may raise the feature event handled here.
 */
#include "modules/openSystem/OpenSystemController.h"

#include "framework/Application.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/openSystem/views/GiftWindows.h"
#include "modules/openSystem/views/OpenSystemWindow.h"
#include "widgets/Announce.h"

namespace modules::openSystem {

namespace {

void checkLevelUnlockCommand() {
    // Without a hero there is no level to check.
    if (const auto* const hero = stores::hero()) OpenSystemLogic::announceLevel(hero->level);
}

// Its windows are steps of the tutorial.
class OpenSystemController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::OPEN_SYSTEM_SHOW, &OpenSystemController::showFeatures),
                handles(UiEvent::GET_EQUIP_SHOW, &OpenSystemController::showEquip),
                handles(UiEvent::GET_SKILL_SHOW, &OpenSystemController::showSkill),
                handles(UiEvent::GET_PET_SHOW,
                        [this] { announce([this] { return pet_.open(); }, {.inTutorial = true}); })};
    }

    void showFeatures(const std::vector<int32_t>& ids, const std::vector<std::string>& lines) {
        // The lists are copied into the closure, since the event's own may be gone by the time it
        // runs.
        const auto open = [=, this] {
            const auto window = features_.open();
            window->addItem(ids, lines);
            return window;
        };
        std::string name = "features";
        // The ids make the name differ for different sets of features: 5 and 7 give "features 5
        // 7".
        for (const int32_t id : ids) name += " " + std::to_string(id);
        announce(open, {.inTutorial = true, .name = name});
    }

    void showEquip(int32_t itemType, Ref<CloseCallback> closed) {
        const auto open = [=, this] {
            const auto window = equip_.open();
            // Assigned in either case, so a pop-up without a callback holds an empty function.
            // Whoever calls it has to test it first.
            window->closed = closed ? closed->call : nullptr;
            window->addItem(itemType);
            return window;
        };
        announce(open, {.inTutorial = true});
    }

    void showSkill(int32_t skillId) {
        const auto open = [=, this] {
            const auto window = skill_.open();
            window->addItem(skillId);
            return window;
        };
        announce(open, {.inTutorial = true});
    }

    WindowSlot<OpenSystemWindow> features_;
    WindowSlot<GetEquipWindow> equip_;
    WindowSlot<GetSkillWindow> skill_;
    WindowSlot<GetPetWindow> pet_;
};

} // namespace

void addController(framework::Application& application) {
    application.addCommand(UiEvent::CHECK_LEVEL_UNLOCK, checkLevelUnlockCommand);
    application.addObserver(make<OpenSystemController>());
}

} // namespace modules::openSystem
