// The pop-up that sets a book into a slot of a skill, or takes the slot's book out.
#pragma once

#include "modules/skill/views/CheatsIcon.h"
#include "widgets/AlertPage.h"

namespace modules::skill {

class SelectCheatsAlert : public AlertRender {
public:
    struct Slot {
        int32_t skillId;
        int32_t index; // from 1
        int32_t color;
        int32_t type; // of the book in it; 0 while it is empty
    };

    explicit SelectCheatsAlert(const Slot& slot);
    void initUi() override;

private:
    void addTitle(const Area& bar);
    // Returns the bottom edge of the icons.
    double addIcons(Point corner);
    void addInfo(const Area& area);
    void select(size_t index);
    void use();

    Slot slot_;
    std::vector<int32_t> types_; // of the skill's books that have the slot's colour
    int32_t selected_ = 0;
    std::vector<Ref<CheatsIcon>> icons_;
    Ref<MarkupLabel> heading_;
    Ref<Paragraph> description_;
    Ref<UiButton> button_;
};

} // namespace modules::skill
