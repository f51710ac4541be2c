// The task that a square gave: its description and rewards, and the buttons that end it.
#pragma once

#include "widgets/View.h"

namespace modules::puzzle {

class TaskPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showInfo();

private:
    Area addButtons(const Area& rest);
    void askToFinish();
    void askToGiveUp();

    Ref<UiLabel> name_;
    Ref<Paragraph> description_, rewards_;
    Ref<UiButton> finish_, giveUp_, commit_;
};

} // namespace modules::puzzle
