// The two bars of the story page: the entries left above the stages, and the meditation along the bottom.
#pragma once

#include "widgets/ProgressBars.h"
#include "widgets/Ticker.h"
#include "widgets/TipsNumber.h"
#include "widgets/View.h"

namespace modules::challenge {

class EnterTimeBar final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

    static double usualHeight();

private:
    void refresh() override;
    void showEntries(int32_t untilNext);
    void askToAdd();

    Ref<UiProgressBar> bar_;
    Ref<Ticker> recovery_;
};

class BottomInfo final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

    static double usualHeight();

private:
    void refresh() override;
    void meditate();

    Ref<UiLabel> coins_, exp_, left_, coolDown_;
    Ref<TipsNumber> bubble_;
    Ref<Ticker> ticker_;
};

} // namespace modules::challenge
