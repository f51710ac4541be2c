// The strip along the bottom of the skill pages: what is selected, what its next level costs, and the button
// that learns or raises it.
#pragma once

#include "widgets/TextAreas.h"
#include "widgets/View.h"

namespace modules::skill {

class LearnPanel : public UiPage {
public:
    // All texts are markup.
    struct Entry {
        std::string heading, description, terms;
        bool learned = false;
        bool enabled = true;
    };

    // `pressed` runs at most once a second; `throttleKey` names that limit.
    LearnPanel(const Area& area, std::string throttleKey, Callback<> pressed)
        : UiPage(area), throttleKey_(std::move(throttleKey)), pressed_(std::move(pressed)) {}
    void construct() override;

    static double usualHeight();
    void show(const Entry& entry);

private:
    void onPress();

    std::string throttleKey_;
    Callback<> pressed_;
    Ref<MarkupLabel> heading_, terms_;
    Ref<UiVScrollTextArea> description_;
    Ref<UiButton> button_;
};

} // namespace modules::skill
