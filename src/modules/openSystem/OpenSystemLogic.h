// Which features are open to the hero, by his level and his progress in the tutorial, and how the opening of
// each is announced.
#pragma once

#include "config/OpeningLevels.h"

#include <cstdint>
#include <string_view>
#include <vector>

namespace modules::openSystem {

// The ids that UiEvent::OPEN_SYSTEM_SHOW carries.
enum class Feature : int32_t {
    petCards = 0,
    mount = 1,
    strengthen = 2,
    mountLooks = 4,
    diceBoard = 5,
    coinsTree = 6,
    equipMake = 7,
    ranking = 8,
    ratHunt = 9,
    equipAdvance = 10,
    stones = 11,
    shadowBoss = 12,
    market = 13,
    equipInherit = 14,
    multiplayer = 15,
};

// Where the icon of an announcement flies: the target of UiEvent::ADD_ITEM_TO_MAIN_BUTTON.
struct IconTarget {
    enum : int32_t { ROLE, STRENGTHEN, CHALLENGE, GUILD, SOCIAL, MARKET, STORE, NONE = 10, AWARD, ACTIVITY };
};

namespace OpenSystemLogic {

using namespace config::openingLevels;

// Without a hero, whatever needs a level is closed.
bool isOpenStrengthen();
bool isOpenMarket();
bool isOpenEquipMake();
bool isOpenStone();
bool isOpenPet();
bool isOpenMount();
bool isOpenMountChange();
bool isOpenUnity();
bool isOpenMultiplayer();
bool isOpenJewelry();
bool isOpenDjinni(); // he has the level for immortal ranks, and holds one
bool isOpenQlm();    // story dungeons
bool isOpenNtg();    // dice board
bool isOpenTzb();    // ranking challenge
bool isOpenXml();    // demon record
bool isOpenCoinsTree();

// Raises OPEN_SYSTEM_SHOW with the features and their lines.
void announce(const std::vector<Feature>& features);
// Announces the features that open at exactly this level, if there are any.
void announceLevel(int32_t level);
int32_t iconTarget(Feature feature);

} // namespace OpenSystemLogic

} // namespace modules::openSystem
