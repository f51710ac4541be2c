// The card dream's list of bosses to fight, with the buttons that buy challenges and summon a boss.
#pragma once

#include "widgets/View.h"

namespace modules::cardDream {

class FightPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void updateDream();
    void buyChallenges();
    void summon();

    Ref<UiButton> count_, summon_;
    Ref<UiPage> quick_;
    Ref<UiLabel> title_, span_;
    Ref<ScrollList> list_;
    Area top_;
};

} // namespace modules::cardDream
