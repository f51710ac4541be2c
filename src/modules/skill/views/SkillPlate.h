// An active skill in the middle of a round plate, with its slots for books in a ring around it.
#pragma once

#include "modules/skill/views/CheatsIcon.h"

namespace modules::skill {

class SkillPlate : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showSkill(int32_t skillId);

private:
    void addSlot(int32_t skillId, int32_t index, Point offset);

    Area plate_;
    Ref<UiPage> icons_;
};

} // namespace modules::skill
