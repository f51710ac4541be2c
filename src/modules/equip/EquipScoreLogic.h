// The score of equipment that nobody owns, for which the server sends none, and the bonuses of suits.
#pragma once

#include "config/ItemRecords.h"

namespace config {
struct SuitStaticVo;
}

namespace modules::equip {

namespace EquipScoreLogic {

// From the first attribute, the gems and the piece's share of its suit. 0 for an item that is no equipment.
uint32_t getItemScore(const config::ItemVo& item);
// The value of a packed attribute (type * 1000000 + value) as the suit's lines show it: "300", "2.5%".
std::string getValueString(int32_t code);

} // namespace EquipScoreLogic

namespace SuitLogic {

struct Bonus {
    int32_t num;       // how many pieces must be worn
    std::string type;  // the attribute's name
    std::string value; // its value as text
    bool operator==(const Bonus&) const = default;
};
std::vector<Bonus> getAttArr(const config::SuitStaticVo& suit);

// The suit that an item type belongs to, or null.
const config::SuitStaticVo* suitOf(int32_t itemType);

} // namespace SuitLogic

} // namespace modules::equip
