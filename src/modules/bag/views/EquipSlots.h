// Six slots of what the hero wears, three down each side of an area. A tap opens the piece's detail box, a
// double tap takes it off.
#pragma once

#include "modules/bag/BagItem.h"
#include "widgets/View.h"

namespace modules::bag {

class EquipSlots : public UiPage {
public:
    using Positions = std::array<int32_t, 6>; // the left column from the top, then the right one

    EquipSlots(const Area& area, const Positions& positions) : UiPage(area), positions_(positions) {}
    void construct() override;

    void showData();

private:
    void onTap(size_t slot);
    void showBox(size_t slot);

    Positions positions_;
    std::vector<Ref<BagItem>> cells_;
    platform::Clock::Timer singleTap_ = 0; // shared by the slots: a second tap on any is the double tap
};

} // namespace modules::bag
