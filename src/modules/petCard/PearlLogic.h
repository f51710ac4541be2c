// The rules of spirit pearls: bag items that are smelted from vice cards and set into their combo partners.
// A pearl's item type is the type of the card that it was made from. Unknown ids give 0, false or no entries.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace config {
struct ItemVo;
}

namespace modules::petCard {

// The value of one of a card's pearl slots.
struct BeadSlot {
    uint32_t value = 0;

    bool isOpen() const { return value >= 1; } // with or without a pearl
    bool hasPearl() const { return value > 1; }
    int32_t type() const { return int32_t(value / 100); }
    int32_t level() const { return int32_t(value % 100); }
};

namespace PearlLogic {

inline constexpr int32_t MAXBEAD = 3, MAX_LEVEL = 10;

// The ids of the pearls in the bag.
std::vector<int32_t> getPearlArr();
// The same, with the pearls that fit the card's combos first.
std::vector<int32_t> getPearlArrAddGam(int32_t cardId);
// How many other stacks in the bag have the pearl's type and level.
int32_t getUpLevBeadItemNum(const config::ItemVo& pearl);
bool isCanPearlUpLev(int32_t itemId);

std::vector<BeadSlot> getEmbleIds(int32_t cardId); // the open slots
int32_t getCardBeadNum(int32_t cardId);            // slots with a pearl
int32_t getCardBeadMax(int32_t cardId);            // open slots
bool isHadEmblePearl(int32_t cardId, int32_t pearlType);
bool isComboPearl(int32_t cardId, int32_t pearlType);

bool isCanCardSmelt(int32_t cardId);
bool isCanCardEmble(int32_t cardId);
bool isCanCardTakeOut(int32_t cardId);

// Whether the tab that is shown can use the card, or the pearl.
bool suitsTab(int32_t cardId);
bool suitsTab(const config::ItemVo& pearl);
// Whether a request is outstanding. If so, the player is told to wait.
bool mustWait();
// The hint that says why the pearl cannot be chosen for the card (0 for none); empty when it can.
std::string_view embedRefusal(int32_t cardId, int32_t pearlType);
// Markup for what a pearl of this level adds; "" when the table lacks the level.
std::string bonusText(int32_t level);

} // namespace PearlLogic

} // namespace modules::petCard
