/*
 * Places the worn pieces in two columns and turns taps on them into actions. The taps of each cell
 * arrive in onTap, which uses one timer to tell a single tap from a double one: the first ends in
 * showBox, the second in a request to take the piece off. showData fills the cells from the store
 * of worn items, looked up by position.
 */
#include "modules/bag/views/EquipSlots.h"

#include "stores/BagCustomItems.h"

namespace modules::bag {

namespace {

// Behind its item lies a dim picture of what belongs there.
class EquipItem final : public BagItem {
public:
    explicit EquipItem(int32_t position) : position_(position) {}

    void construct() override {
        constexpr double margin = 2;
        BagItem::construct();
        setName("slot" + std::to_string(position_));
        const auto outline = make<Background>("EquipSlot" + std::to_string(position_));
        addChildAt(outline, 1);
        place(outline).fill(area().inset(margin));
    }
    void clicked() override {} // the slots handle taps together

private:
    int32_t position_;
};

} // namespace

void EquipSlots::construct() {
    constexpr size_t rows = 3;
    UiPage::construct();
    // The last row ends at the bottom edge: with a height of 300 and icons of 60 the step is 120,
    // so the rows start at 0, 120 and 240.
    const double size = itemIconSize(), step = std::floor((getHeight() - size) / (rows - 1));
    for (size_t slot = 0; slot < positions_.size(); ++slot) {
        const auto cell = add<EquipItem>(positions_[slot]);
        cell->moveTo(slot < rows ? 0 : getWidth() - size, double(slot % rows) * step);
        cell->on(UiItem::CANCEL_SELECTED, this, [this, slot](Event&) { onTap(slot); });
        cells_.push_back(cell);
    }
}

void EquipSlots::showData() {
    for (size_t slot = 0; slot < cells_.size(); ++slot)
        cells_[slot]->setItemVo(stores::CustomPools::roleCustomsItmes().getItemVoByPos(positions_[slot]));
}

void EquipSlots::onTap(size_t slot) {
    platform::Clock& clock = platform::clock();
    // The first tap just starts the timer, so the box waits until the time for a second tap is
    // over.
    if (!clock.pending(singleTap_)) {
        singleTap_ = clock.after(UiTurnPages::DOUBLE_TIME_INTERVAL, this, [this, slot] { showBox(slot); });
        return;
    }
    clock.cancel(singleTap_);
    // The slot of the second tap counts, and an empty one sends nothing.
    if (cells_[slot]->itemVo()) BagNetAction::unEquipItem(positions_[slot]);
}

// The store may hold a newer record of the piece than the cell.
void EquipSlots::showBox(size_t slot) {
    if (auto* const piece = stores::CustomPools::roleCustomsItmes().getItemVoByPos(positions_[slot]))
        showSuspendedBox(make<SuspendeBoxVo>(SuspendeBoxType::ROLE_EQUIP, cells_[slot].get(), piece));
}

} // namespace modules::bag
