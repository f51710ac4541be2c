// The combat buttons in the lower right corner: attack, skills, the pet's skill, potions, and hiding roles.
#pragma once

#include "modules/mainUi/views/QuickIcons.h"
#include "net/messages/CombatMessages.h"

namespace modules::mainUi {

// Its origin is the corner of the screen. It is hidden until the hero is known.
class SkillButtons final : public UiPage {
public:
    void construct() override;

    // Gives the buttons the hero's skills. They stay grey until setSkillStatu() names them.
    void createButtons();
    void setSkillStatu(int32_t skillId);
    void showCD(Ref<net::CDReceiveVo> notice);
    void updateDrugs();
    void refreshShowBtn();
    void showLowFlow(bool on);
    // The button for a skill of either sex; null for other ids.
    const DisplayObject* buttonFor(int32_t skillId) const;

private:
    template <class Icon, class... Args>
    Ref<Icon> addIcon(const std::string& name, Args... args);
    void executeGuide();

    std::vector<Ref<SkillQuickIcon>> skills_; // the hero's three, then the pet's
    std::vector<Ref<DrugIcon>> drugs_;
    Ref<ShowQuickIcon> showHide_;
    Ref<LowFlowBtn> lowFlow_;
};

} // namespace modules::mainUi
