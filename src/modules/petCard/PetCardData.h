// The state that the pet-card pages share, and the signals that tell them of changes.
#pragma once

#include "platform/core/Signal.h"
#include "stores/Store.h"

#include <vector>

namespace modules::petCard {

// The sub-pages of the pet-card tab, by their index.
enum class PetTab : uint32_t { lineup, wash, strengthen, pearls, collection, lottery };

// The values are the tab indexes of the strengthen page.
enum class UpType : int32_t { level = 0, star = 1 };

struct PetCardData {
    int32_t CARDBAGMAX = 80; // how many resting vice cards the hero may hold; the server tells it at login

    // The strengthen selection.
    int32_t strengCardId = 0;         // the target, 0 for none
    std::vector<int32_t> materialIds; // the cards that it is to eat, in the order chosen
    UpType upType = UpType::level;
    bool useItem = false; // a star is paid with pills instead of cards

    bool isCosted = false; // the lottery's ten-draw box is ticked
    PetTab curPetIndex = PetTab::lineup;

    void clearData() {
        strengCardId = 0;
        materialIds.clear();
    }
};

inline PetCardData& petCardData() {
    return stores::theStore<PetCardData>();
}

// A lineup position is the team index * 10 + the slot.
struct PetCardLinkManager {
    inline static platform::Signal<> updateCardList;                 // cards came, went, or changed places
    inline static platform::Signal<int32_t, int32_t> updateWorkList; // a card moved: from and to position
    inline static platform::Signal<int32_t> updateCard;              // the record with this id was replaced
    inline static platform::Signal<> updateTeamIndex;

    // A card entered or left the strengthen selection. The id 0 stands for the selection as a whole.
    inline static platform::Signal<int32_t> putInStreng, putOutStreng;

    inline static platform::Signal<> updateLottery;     // the free draws have arrived
    inline static platform::Signal<> showLotteryResult; // the drawn cards have arrived
};

} // namespace modules::petCard
