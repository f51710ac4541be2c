// The pairings of the current round, or the hero's own, in which he can vote for a player.
#pragma once

#include "modules/warfare/views/WarfareAlert.h"
#include "modules/warfare/views/WarfareTurnPage.h"
#include "widgets/Labels.h"

namespace modules::warfare {

class GroupVoteAlert final : public WarfareAlert {
public:
    GroupVoteAlert();
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void addFooter(Area& rest, double margin);
    void reload(bool ownPairings);
    void switchList();
    void updateList(int32_t page);

    bool asksForOwn_ = false;
    Ref<WarfareTurnPage> list_;
    Ref<InfoLabel> points_, rank_, backed_;
    Ref<YellowButton> switch_;
};

} // namespace modules::warfare
