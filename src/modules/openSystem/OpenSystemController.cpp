#include "modules/openSystem/OpenSystemController.h"

#include "framework/Application.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/openSystem/views/GiftWindows.h"
#include "modules/openSystem/views/OpenSystemWindow.h"

namespace modules::openSystem {

namespace {

struct CheckLevelUnlockCommand final : framework::SimpleCommand {
    void execute(const Value&) override {
        if (const auto* const hero = stores::hero()) OpenSystemLogic::announceLevel(hero->level);
    }
};

class OpenSystemController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "OpenSystemController";

    OpenSystemController() : Observer(std::string(NAME)) {}

    framework::EventList localEvents() override {
        return {handles(UiEvent::OPEN_SYSTEM_SHOW, &OpenSystemController::showFeatures),
                handles(UiEvent::GET_EQUIP_SHOW, &OpenSystemController::showEquip),
                handles(UiEvent::GET_SKILL_SHOW, &OpenSystemController::showSkill),
                handles(UiEvent::GET_PET_SHOW, &OpenSystemController::showPet)};
    }

private:
    void showFeatures(const Value& ids, const Value& lines) {
        features_.open()->addItem(ids.list(), lines.list());
    }

    void showEquip(int32_t itemType, Ref<CloseCallback> closed) {
        const auto window = equip_.open();
        window->closed = closed ? closed->call : nullptr;
        window->addItem(itemType);
    }

    void showSkill(int32_t skillId) { skill_.open()->addItem(skillId); }
    void showPet() { pet_.open(); }

    WindowSlot<OpenSystemWindow> features_;
    WindowSlot<GetEquipWindow> equip_;
    WindowSlot<GetSkillWindow> skill_;
    WindowSlot<GetPetWindow> pet_;
};

} // namespace

void addController(framework::Application& application) {
    application.addCommand<CheckLevelUnlockCommand>(UiEvent::CHECK_LEVEL_UNLOCK);
    application.addObserver(make<OpenSystemController>());
}

} // namespace modules::openSystem
