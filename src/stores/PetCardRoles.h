// The pet cards: the types that exist, the hero's main and vice cards, and his three lineups.
#pragma once

#include "net/messages/PetCardMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

#include <map>
#include <set>

namespace stores {

using net::PetCardVo;

class PetCardRoles {
public:
    // A vice card in lineup t (0 to 2) and slot s (1 to 8) has the position t * 10 + s.
    static constexpr int32_t TEAM_STRIDE = 10, VICE_SLOTS = 8;

    // The open card types of each camp, ordered by sortTypes. create() builds them after each login.
    Ids staticMainIds, staticGodIds, staticEarthIds, staticHumanIds;
    void create();
    // Whether type a comes before type b: more initial stars first, then the lower id.
    static bool sortTypes(int32_t a, int32_t b);

    std::set<int32_t> myCardTypes; // every type that the hero owns or has owned

    void addCard(Ref<PetCardVo> card); // as main or vice card by its camp; also notes its type
    void addMainCard(Ref<PetCardVo> card);
    void addViceCard(Ref<PetCardVo> card) { viceCards_.add(std::move(card)); }
    void removeCard(int32_t cardId);
    void removeMainCard(int32_t cardId);
    void removeViceCard(int32_t cardId) { viceCards_.remove(cardId); }

    PetCardVo* getCardById(int32_t cardId) const;
    PetCardVo* getMainByType(int32_t type) const; // the one added last
    const Ids& mainCardIds() const { return mainCards_.ids(); }
    const Ids& viceCardIds() const { return viceCards_.ids(); }
    std::vector<int32_t> getAllCards() const; // placed cards first
    // Cards that are not placed, and the main types of which no card is placed.
    std::vector<int32_t> getRestMainIds() const;
    std::vector<int32_t> getRestViceIds() const;
    std::vector<int32_t> getRestMainTypes() const;

    int32_t workMainCard = 0;                   // its card id, 0 for none; it serves all lineups
    std::map<int32_t, int32_t> workViceCards;   // card ids by position
    inline static int32_t currentTeamIndex = 0; // the lineup that is shown; survives a logout
    // The types that work in the current lineup, the main card's first.
    std::vector<int32_t> getWorkTypes() const;
    int32_t getNullPosition() const; // the first free one of the current lineup, 0 when it is full

    Ids lotteryCardIds; // the cards of the last draw
    Ref<net::PetCardOperateReceVo> lotteryInfoVo;
    void addLottery(int32_t cardId);
    void removeLottery(int32_t cardId);
    void clearLottery() { lotteryCardIds->clear(); }

private:
    RecordList<PetCardVo, &PetCardVo::cardId> mainCards_, viceCards_;
    RecordList<PetCardVo, &PetCardVo::cardType> mainByType_;
};

// The pearls that are set in a card: their level by pearl type. Of two of one type the first slot counts.
std::map<uint32_t, int32_t> embeddedPearls(const PetCardVo& card);

} // namespace stores
