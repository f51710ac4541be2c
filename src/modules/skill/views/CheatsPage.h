// The page on which skill books are learned and raised: a column of books for each active skill.
#pragma once

#include "modules/skill/views/LearnPanel.h"
#include "modules/skill/views/SkillList.h"

namespace modules::skill {

class CheatsPage : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addColumn(Area area, int32_t skillId);
    void onSelect(const SkillList& list);
    void showBook();
    void learn();

    std::vector<Ref<SkillList>> columns_;
    Ref<LearnPanel> panel_;
    int32_t selected_ = 0; // a book's type
};

} // namespace modules::skill
