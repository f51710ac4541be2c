// The rules of the immortal ranks: whether they are open to the hero, whether he may bless or begin the kalpa
// (the trial at the end of an order), and the texts of their rewards. The checks send nothing.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace config {
struct PlayerVo;
}

namespace modules::djinni::DjinniLogic {

// With `showHint`, a refusal tells its reason. All are false while the hero has no rank record.
bool isCanBless(bool showHint = false);
bool isCanTestTrouble(bool showHint = false); // the kalpa, apart from its items
bool isCanTrouble(bool showHint = false);     // with the items, or the ingots for them
bool isOrderBlessFull();
// Whether this is the point that the hero is filling.
bool isCurBlessPoint(uint32_t order, uint32_t level);

// The rewards of a point and the level that it needs, as markup.
std::string getPropStr(uint32_t order, uint32_t level);

// What all points so far have given; empty until the server has told.
// Health, mana, attack, defence, hit, dodge, critical hit, critical defence.
std::vector<std::string> getAccumulationProp1();
// Attack bonus, defence bonus, rebound, damage reduction, health pack, mana pack.
std::vector<std::string> getAccumulationProp2();
uint32_t getAccumulationAtt(); // combat power

// The experience of a player who has reached his level's limit, as markup.
std::string getFlyExpStr(const config::PlayerVo& player);

} // namespace modules::djinni::DjinniLogic
