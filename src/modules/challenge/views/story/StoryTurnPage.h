// The stages of the story dungeon, one chapter on each page, above the arrows that turn the pages.
#pragma once

#include "widgets/View.h"

namespace modules::challenge {

class StoryTurnPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

    // A negative page stands for the last one that the hero can play.
    void turnTo(int32_t page);
    // Acts as a tap on a stage of the page that is shown.
    void setSelectIcon(int32_t position);

private:
    int32_t shownMap() const;

    std::vector<int32_t> maps_;
    Ref<UiTurnPages> pages_;
    Ref<UiLabel> mapName_;
};

} // namespace modules::challenge
