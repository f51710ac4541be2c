// The two pages on which skills are learned and raised.
#pragma once

#include "modules/skill/views/LearnPanel.h"
#include "modules/skill/views/SkillList.h"

namespace modules::skill {

class SkillPlate;

// A list of skills above the panel of the selected one.
class SkillListPage : public UiPage {
public:
    using UiPage::UiPage;

protected:
    // Adds the panel and returns the room above it.
    Area addPanel(std::string throttleKey);
    void addList(const Area& area, uint32_t columns, Ids skillIds);
    virtual void showSkill() { showTerms(); }
    int32_t selectedId() const { return list_->selectedData; }

private:
    void showTerms();
    void learn();

    Ref<SkillList> list_;
    Ref<LearnPanel> panel_;
};

// The active skills, with the books that are set into the selected one.
class MartialPage : public SkillListPage {
public:
    explicit MartialPage(const Area& area);
    void construct() override;
    ~MartialPage() override;

protected:
    void showSkill() override;

private:
    Ref<SkillPlate> plate_;
};

// All other skills.
class StrengthPage : public SkillListPage {
public:
    using SkillListPage::SkillListPage;
    void construct() override;
};

} // namespace modules::skill
