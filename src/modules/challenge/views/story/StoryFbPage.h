// The story dungeon's tab: the chapters with their stages, the entries left, and the meditation.
#pragma once

#include "widgets/View.h"

namespace modules::challenge {

class RightInfo;
class StoryTurnPage;

class StoryFbPage final : public UiPage {
public:
    explicit StoryFbPage(const Area& area);
    ~StoryFbPage() override;
    void construct() override;

    // Counts from 0. A negative page is the default one; a negative cell or mode changes nothing.
    void goToPage(int32_t page, int32_t cell, int32_t mode);

private:
    void onStageChanged(bool onStage) override;
    void executeGuide();

    Ref<StoryTurnPage> maps_;
    Ref<RightInfo> details_;
    int32_t finishedStep_ = 0; // of the tutorial, so that none is reported twice
};

} // namespace modules::challenge
