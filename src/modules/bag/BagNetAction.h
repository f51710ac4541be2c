// The requests about the hero's items: using, wearing, selling and buying them, and filling the health and
// mana packs. The answers reach the stores through ItemCommands.h.
#pragma once

#include <cstdint>

namespace modules::bag {

// Where a bag cell is shown, which decides what a tap and a double tap on it do.
struct ItemPosType {
    enum : uint32_t { BAG = 0, CHAT = 1, NPCSHOP = 2, BATCHSELL = 3, DEPOTPUTIN = 4, EQUIP = 5 };
};

namespace BagNetAction {

// Puts equipment on, drinks from a pack, or uses any other item. Tells the player why he cannot, and asks
// before the item that changes his sex.
void useItem(int32_t itemId);
// Uses several of a stack at once.
void operateItemPackage(int32_t itemId, int32_t amount);
void userEquipItem(int32_t itemId, int32_t slot = 0);
void unEquipItem(int32_t slot);
void dropItem(int32_t itemId);
void saleItem(int32_t itemId, int32_t amount = 1);
// Buys from the NPC shop that was opened last.
void buyItem(int32_t itemType, int32_t count);

void buyHpMpBag(int32_t hp, int32_t mp);
// Asks how much one use of each pack restores. BagEventList::DRUG_SINGLE_UPDATE brings the answer.
void requestDrugSingle();

} // namespace BagNetAction

} // namespace modules::bag
