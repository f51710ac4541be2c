// The rating of a cleared stage, and five cards of which the player turns one.
#pragma once

#include "widgets/View.h"

namespace modules::challenge {

class StoryScorePage;

class StoryScoreWindow final : public IUiWindow, public IShowsScene {
public:
    using Manager = NormalWindowManager;
    static constexpr std::string_view NAME = "StoryScoreWindow";

    StoryScoreWindow();
    ~StoryScoreWindow() override;
    void construct() override;
    void close() override;

    // Deals the cards of StoryCommon::storyPassAward, unless they are dealt already.
    void showData();

private:
    Ref<StoryScorePage> page_;
};

} // namespace modules::challenge
