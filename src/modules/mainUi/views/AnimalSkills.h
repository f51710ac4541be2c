// The row of a selected monster's skills, each with its cool-down.
#pragma once

#include "widgets/CoolTimer.h"
#include "widgets/View.h"

namespace modules::mainUi {

class AnimalSkills final : public UiPage {
public:
    explicit AnimalSkills(int32_t ownerId) : ownerId_(ownerId) {}
    void construct() override;

private:
    void addNewSkills();
    void updateCd(uint32_t ownerId);

    int32_t ownerId_;
    std::map<int32_t, Ref<CoolTimer>> sweeps_; // by skill
};

} // namespace modules::mainUi
