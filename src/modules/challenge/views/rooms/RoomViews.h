// The parts of the rooms page: the list of rooms, the seats of one, and the choice of a dungeon.
#pragma once

#include "widgets/View.h"

namespace modules::challenge {

// The id that the player has tapped, which stays selected when its cell shows another.
struct Selection : platform::Object {
    uint32_t id = 0;
    platform::Signal<> changed;

    void select(uint32_t newId) { id = newId, changed(); }
};

// Shows the rooms of the current dungeon, and asks for the page beside the one that is turned to.
class MultiplayerRoomTurnPage final : public PagedGrid {
public:
    MultiplayerRoomTurnPage(const Area& area, Ref<Selection> selection = make<Selection>());

    // Starts again at the first page.
    void getList();
    void refresh() { request(currentPage() + 1); }
    void updateList();
    // 0 for none.
    uint32_t selectedRoom() const;

private:
    void prepareDataFront() override;
    void prepareDataBehind() override;
    void request(int32_t page) const;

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
