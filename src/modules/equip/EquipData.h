// What the forge's pages share: the strengthening cool-down, the items in their slots, and their signals.
#pragma once

#include "platform/core/Signal.h"
#include "stores/Store.h"

#include <cstdint>
#include <optional>

namespace config {
struct ItemVo;
}
namespace net {
struct BuildEquipReceiveVo;
}

namespace modules::equip {

struct EquipData {
    uint32_t strengthenCoolDownStatus = 0; // 1 while strengthening is locked
    uint32_t strengthenCoolDownTime = 0;   // its end, in the server's seconds; 0: none
    int32_t curEquipId = 0;                // the item that was put into the window last
    int32_t extend1Id = 0, extend2Id = 0;  // the source and the target on the inherit page
    int32_t making = 0;                    // the recipe that the server was asked to make
};

inline EquipData& equipData() {
    return stores::theStore<EquipData>();
}

struct EquipLinkManager {
    // A wash offers two effects, as ids of their table (0 is none), for the item with the third id.
    inline static platform::Signal<int32_t, int32_t, int32_t> updateCZResult;
    // These reach the pages also while another one is shown.
    inline static platform::Signal<int32_t> made; // the recipe
    inline static platform::Signal<> inherited;
    // The second parameter of these is the page: SuspendeBoxType::JEWELRY_QH, JEWELRY_CZ or JEWELRY_FJ.
    inline static platform::Signal<platform::Ref<config::ItemVo>, uint32_t> addSuspendItem; // was chosen
    inline static platform::Signal<const net::BuildEquipReceiveVo&, uint32_t> respondJewelry;
};

namespace EquipLogic {

// How often the hero can strengthen before the cool-down locks. None if the badge is to stay as it is.
std::optional<int32_t> strengthensLeft(const EquipData& data, int64_t nowSeconds);
// Writes that number to the forge's badge.
void setEquipCanTime();

} // namespace EquipLogic

} // namespace modules::equip
