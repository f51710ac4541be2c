// The button of the main screen that opens three skills, and the bar that shows them: those of the escort
// cart, or those of the city's seal.
#pragma once

#include "modules/escort/UnityCarLogic.h"
#include "modules/map/EctypeInfo.h"
#include "widgets/View.h"
#include "widgets/WindowManagers.h"

namespace modules::escort {

struct SkillSet {
    int32_t firstSkill;
    std::optional<SkillUses> (*uses)(int32_t skillId);
    bool showsCartHealth = false;
};

class CarSkillPage final : public IUiWindow {
public:
    using Manager = MiniWindowManager;
    static constexpr std::string_view NAME = "CarSkillPage";

    // `button`: the rectangle of the opening button on the stage.
    CarSkillPage(const SkillSet& skills, const Rect& button) : skills_(skills), button_(button) {}
    void construct() override;

    // Opens the bar, or closes it if it is open.
    static void toggle(WindowSlot<CarSkillPage>& slot, const SkillSet& skills, const Rect& button);
    // Starts the sweep of every skill that is cooling down.
    void showCd() { coolDownBegan_(); }

private:
    void addHealthBar(const Area& where);
    void onStageClick(platform::PointerEvent& event);

    SkillSet skills_;
    Rect button_;
    platform::Signal<> coolDownBegan_;
};

// Counts an activity's time down, and raises an event with its own rectangle when it is tapped.
class SkillsButton : public map::EctypeInfo {
public:
    SkillsButton(const framework::Event<Rect>& event, std::vector<int32_t> activities)
        : event_(event), activities_(std::move(activities)) {}
    void construct() override;

protected:
    void onExitHandler() override;
    void setSkins(Ref<platform::Bitmap> normal, Ref<platform::Bitmap> down);

private:
    framework::Event<Rect> event_;
    std::vector<int32_t> activities_;
};

} // namespace modules::escort
