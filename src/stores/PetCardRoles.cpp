/*
 * Sorts the hero's cards into main and vice cards by camp and answers which are placed, resting or
 * at work in the current lineup. A card's position drives most of this: 0 means resting, and for
 * vice cards it encodes lineup and slot. create() builds the lists of open types from the static
 * table, and getRestMainTypes() starts from one of them, so it has to run first. Main cards are
 * held twice, by card id and by type, and are added and removed in both places together.
 */
#include "stores/PetCardRoles.h"

#include "stores/IdLists.h"
#include "stores/Store.h"

namespace stores {

using net::PetCardType;

static bool isResting(const PetCardVo& card) {
    return card.position == 0;
}

PetCardRoles& CustomPools::petCardsPools() {
    return theStore<PetCardRoles>();
}

void PetCardRoles::create() {
    const auto openTypes = [](uint32_t camp) {
        Ids types;
        for (const auto& [type, row] : CustomPools::staticData().pokerTypeCfg)
            if (row->camp == camp && row->unOpen <= 0) types->push_back(type);
        // The id breaks ties between equal stars, so the order is fully determined.
        std::ranges::sort(*types, sortTypes);
        return types;
    };
    staticMainIds = openTypes(PetCardType::PET_CARD_CAMP_MAGIC);
    staticGodIds = openTypes(PetCardType::PET_CARD_CAMP_GOD);
    staticEarthIds = openTypes(PetCardType::PET_CARD_CAMP_EARTH);
    staticHumanIds = openTypes(PetCardType::PET_CARD_CAMP_HUMAN);
}

bool PetCardRoles::sortTypes(int32_t a, int32_t b) {
    const auto stars = [](int32_t type) {
        const auto* const row = CustomPools::staticData().pokerTypeCfg.find(type);
        // A type without a row ranks with those of 0 stars.
        return row ? row->star_init : 0;
    };
    return stars(a) != stars(b) ? stars(a) > stars(b) : a < b;
}

void PetCardRoles::addCard(Ref<PetCardVo> card) {
    myCardTypes.insert(card->cardType);
    const config::PokerTypeCfgVo* const row = card->getStaticInfo();
    // A card whose type has no row is filed as a vice card.
    if (row && row->camp == PetCardType::PET_CARD_CAMP_MAGIC)
        addMainCard(std::move(card));
    else
        addViceCard(std::move(card));
}

void PetCardRoles::addMainCard(Ref<PetCardVo> card) {
    // The first list gets a copy of the reference, as the second call moves it away.
    mainByType_.add(card);
    mainCards_.add(std::move(card));
}

void PetCardRoles::removeCard(int32_t cardId) {
    removeMainCard(cardId);
    removeViceCard(cardId);
}

void PetCardRoles::removeMainCard(int32_t cardId) {
    // The type has to be read from the record before the next line removes it from the main cards.
    if (const PetCardVo* const card = mainCards_.get(cardId)) mainByType_.remove(card->cardType);
    mainCards_.remove(cardId);
}

PetCardVo* PetCardRoles::getCardById(int32_t cardId) const {
    PetCardVo* const main = mainCards_.get(cardId);
    return main ? main : viceCards_.get(cardId);
}

PetCardVo* PetCardRoles::getMainByType(int32_t type) const {
    return mainByType_.get(type);
}

std::vector<int32_t> PetCardRoles::getAllCards() const {
    std::vector<int32_t> ids = *mainCardIds();
    ids.insert(ids.end(), viceCardIds().begin(), viceCardIds().end());
    // Stable, so main cards stay ahead of vice cards within both the placed and the resting part.
    // The lookup finds every id, since they all come from the two lists that it searches.
    std::stable_partition(ids.begin(), ids.end(),
                          [this](int32_t id) { return getCardById(id)->position > 0; });
    return ids;
}

std::vector<int32_t> PetCardRoles::getRestMainIds() const {
    return mainCards_.idsWhere(isResting);
}

std::vector<int32_t> PetCardRoles::getRestViceIds() const {
    return viceCards_.idsWhere(isResting);
}

std::vector<int32_t> PetCardRoles::getRestMainTypes() const {
    // Starts from all open main types, so types that the hero does not own stay in the result too.
    std::vector<int32_t> types = *staticMainIds;
    for (const auto& card : mainCards_.records())
        if (!isResting(*card)) std::erase(types, card->cardType);
    return types;
}

std::vector<int32_t> PetCardRoles::getWorkTypes() const {
    Ids types;
    if (const PetCardVo* const main = getCardById(workMainCard)) types->push_back(main->cardType);
    for (const auto& [position, cardId] : workViceCards) {
        const PetCardVo* const card = getCardById(cardId);
        // Integer division gives the lineup: position 23 is slot 3 of lineup 2. Ids without a card
        // are passed over, and a type that is already listed, even by the main card, is not
        // repeated.
        if (card && card->position / TEAM_STRIDE == currentTeamIndex) appendOnce(types, card->cardType);
    }
    return *types;
}

int32_t PetCardRoles::getNullPosition() const {
    for (int32_t slot = 1; slot <= VICE_SLOTS; ++slot) {
        // Lineup 1 tries 11 to 18. Slots start at 1, so no valid position is 0 and that value can
        // mean a full lineup.
        const auto position = int32_t(int64_t(currentTeamIndex) * TEAM_STRIDE + slot);
        if (!workViceCards.contains(position)) return position;
    }
    return 0;
}

void PetCardRoles::addLottery(int32_t cardId) {
    appendOnce(lotteryCardIds, cardId);
}

void PetCardRoles::removeLottery(int32_t cardId) {
    removeFirst(lotteryCardIds, cardId);
}

std::map<uint32_t, int32_t> embeddedPearls(const PetCardVo& card) {
    constexpr uint32_t emptySlot = 1; // 0 is a closed slot; a pearl is its type * 100 + its level
    std::map<uint32_t, int32_t> pearls;
    // A value of 305 is a pearl of type 3 at level 5. emplace() leaves an existing key alone,
    // which is why the first slot wins.
    for (const int32_t slot : {card.param2, card.param3, card.param4})
        if (const auto value = uint32_t(slot); value > emptySlot) pearls.emplace(value / 100, value % 100);
    return pearls;
}

} // namespace stores
