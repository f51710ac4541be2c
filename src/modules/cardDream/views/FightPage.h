// The card dream's list of bosses to fight, with the buttons that buy challenges and summon a boss.
#pragma once

#include "widgets/CollectItem.h"
#include "widgets/View.h"

namespace modules::cardDream {

class FightPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void buyChallenges();
    void summon();

    Ref<UiButton> count_, summon_;
    Ref<CollectItem> quick_;
    Ref<UiLabel> title_, span_;
    Ref<ScrollList> list_;
    Area top_;
};

} // namespace modules::cardDream
