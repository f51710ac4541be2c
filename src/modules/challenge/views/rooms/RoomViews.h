// The parts of the rooms page: the list of rooms, the seats of one, and the choice of a dungeon.
#pragma once

#include "widgets/ServerPages.h"
#include "widgets/View.h"

namespace modules::challenge {

// The id that the player has tapped, which stays selected when its cell shows another.
struct Selection : platform::Object {
    uint32_t id = 0;
    platform::Signal<> changed;

    void select(uint32_t newId) { id = newId, changed(); }
};

// Shows the rooms of the current dungeon.
class MultiplayerRoomTurnPage final : public ServerPages {
public:
    MultiplayerRoomTurnPage(const Area& area, Ref<Selection> selection = make<Selection>());

    // Starts again at the first page.
    void getList();
    void refresh() { requestPage(shownPage()); }
    void updateList();
    // 0 for none.
    uint32_t selectedRoom() const;

private:
    void requestPage(int32_t page) override;
    bool hasPageAfter(int32_t page) const override;

    Ref<Selection> selection_;
    bool prefetched_ = false;
};

class MultiplayerRoomInfo final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void refresh();
    // 0 for none.
    uint32_t selectedPlayer() const { return selection_->id; }

private:
    Ref<Selection> selection_ = make<Selection>();
};

// Covers the page. Raises CHANGE when the player has chosen another dungeon, and hides itself.
class MultiplayerSelectMap final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void choose(int32_t id);
};

} // namespace modules::challenge
