// Spirit pearls: smelting cards, merging pearls, setting them into cards and taking them out.

#include "config/FeatureLookups.h"
#include "stores/ItemHelpers.h"
#include "world/features/PetCards.h"

namespace world {

using config::ItemVo;

namespace {

// Handlers return these to answerCards, which takes 0 for success. The explicit numbers go out
// with the answer, so renumbering them changes what the client is told.
enum Result : int32_t {
    done = 0,
    failed = 1,
    bagFull = 3,
    notVice = 4,
    noPearl = 6,
    noCombo = 8,
    sameType = 9,
    cardFull = 10,
    notInCard = 13,
    emptyList = 16,
    levelTooLow = 18,
    atWork = 19,
    holdsPearls = 22,
    noPartner = 24,
    highestLevel = 25,
    notSmeltable = 26,
};
// Level 3 of type 672702 is stored as 67270203. The value 1 marks a slot that is free to fill, so
// anything above it is a pearl, and a slot with less than 1 is passed over by both embed and
// takeOut.
constexpr int32_t emptySlot = 1, mostLevel = 10; // a pearl in a slot is its type * 100 + its level

// The pointers lead into the card itself, so writing through them changes it, and they must not
// outlive it.
std::array<int32_t*, 3> slotsOf(Card& card) {
    return {&card.param2, &card.param3, &card.param4};
}

// The first slot that passes the test, or null.
template <class Test>
int32_t* findSlot(Card& card, Test test) {
    for (int32_t* slot : slotsOf(card))
        if (test(*slot)) return slot;
    return nullptr;
}

// The type needs a row in itemCfg, which is read without a test here; smelt and the pearl option
// look it up beforehand. Each pearl is an item of its own with an amount of 1, as its level
// belongs to the item.
void givePearl(Player& player, int32_t type, int32_t level) {
    const auto pearl = make<ItemVo>();
    pearl->type = type;
    pearl->level = std::clamp(level, 1, mostLevel);
    pearl->amount = pearl->maxAmount = 1;
    pearl->color = uint32_t(tables().itemCfg.find(type)->itemcolor);
    addItem(player, pearl);
}

// The id comes from the client and may name any item, so the sort, which is the type without its
// last four digits, decides whether it counts as a pearl.
Ref<ItemVo> findPearl(Player& player, int32_t id) {
    const Ref<ItemVo> item = findItem(player, id);
    return item && item->type / 10'000 == stores::ItemSortType::LZ_ITEMSORT ? item : nullptr;
}

// Turns a resting vice card into a pearl of the card's own type, with param1 as its level. All
// tests come before the first change, so a refusal costs nothing.
int32_t smelt(Player& player, const CardRequest& request) {
    constexpr int32_t lowestLevel = 30;
    const Ref<Card> card = findCard(player, request.data1);
    if (!card) return failed;
    if (isMainCard(*card)) return notVice;
    if (card->position != 0) return atWork;
    if (card->level < lowestLevel) return levelTooLow;
    // Pearls live only as numbers in the card's slots and would vanish with it, so they have to be
    // taken out first.
    if (findSlot(*card, [](int32_t slot) { return slot > emptySlot; })) return holdsPearls;
    if (!tables().itemCfg.find(card->cardType)) return notSmeltable;
    if (!hasRoom(player, {{card->cardType, 1}})) return bagFull;
    // The local reference keeps the card readable after its removal, which the next line needs for
    // type and level.
    removeCard(player, card->cardId);
    givePearl(player, card->cardType, card->param1);
    return done;
}

int32_t embed(Player& player, const CardRequest& request) {
    const Ref<Card> card = findCard(player, request.data1);
    const Ref<ItemVo> pearl = findPearl(player, request.data2);
    if (!card) return failed;
    if (!pearl) return noPearl;
    if (pearl->type == card->cardType ||
        !config::PokerConfig::isComboItem(uint32_t(pearl->type), uint32_t(card->cardType)))
        return noCombo;
    // Dividing by 100 strips the level, so a card takes one pearl of a type whatever the levels
    // are. An empty slot gives 0 and matches no pearl.
    if (findSlot(*card, [&](int32_t slot) { return slot / 100 == pearl->type; })) return sameType;
    int32_t* const slot = findSlot(*card, [](int32_t value) { return value == emptySlot; });
    if (!slot) return cardFull;
    *slot = pearl->type * 100 + std::clamp(pearl->level, 1, mostLevel);
    removeItem(player, *pearl, 1);
    updateCard(player, card);
    return done;
}

// Works in two rounds: first all slots are found and the bag is checked, then the pearls move. One
// bad value or a full bag thus leaves the card as it was.
int32_t takeOut(Player& player, const CardRequest& request) {
    const Ref<Card> card = findCard(player, request.data1);
    if (!card) return failed;
    if (request.params.empty()) return emptyList;
    // A value sent twice leads to the same slot and is kept once, so it cannot yield two pearls. A
    // value that no slot holds puts null into the set, which refuses the whole request.
    std::set<int32_t*> slots;
    for (const int32_t value : request.params)
        slots.insert(findSlot(*card, [&](int32_t slot) { return slot == value && slot > emptySlot; }));
    if (slots.contains(nullptr)) return notInCard;
    // Room is asked for all the pearls together, since each might fit alone when the sum does not.
    Goods pearls;
    for (const int32_t* slot : slots) pearls.emplace_back(*slot / 100, 1);
    if (!hasRoom(player, pearls)) return bagFull;
    for (int32_t* slot : slots) {
        // Splits the number again: 67270203 gives type 672702 and level 3. The slot may be emptied
        // only after this.
        givePearl(player, *slot / 100, *slot % 100);
        *slot = emptySlot;
    }
    updateCard(player, card);
    return done;
}

// Two pearls of the same type and level become one of the next level. Two go and one comes, so the
// bag's room is not asked.
int32_t merge(Player& player, const CardRequest& request) {
    const Ref<ItemVo> pearl = findPearl(player, request.data1);
    if (!pearl) return noPearl;
    if (pearl->level >= mostLevel) return highestLevel;
    const auto found = std::ranges::find_if(player.items, [&](const Ref<ItemVo>& item) {
        // Without the first comparison the pearl would find itself as its partner.
        return item != pearl && item->type == pearl->type && item->level == pearl->level;
    });
    if (found == player.items.end()) return noPartner;
    // Holds the partner by a reference of its own, because removing items may invalidate the
    // iterator.
    const Ref<ItemVo> partner = *found;
    removeItem(player, *partner, 1);
    removeItem(player, *pearl, 1);
    givePearl(player, pearl->type, pearl->level + 1);
    return done;
}

} // namespace

void addPetPearls(World& world) {
    answerCards(world, CardRequest::REQUEST_SMELTBEAD, smelt);
    answerCards(world, CardRequest::REQUEST_EMBEDBEAD, embed);
    answerCards(world, CardRequest::REQUEST_TAKEOUTBEAD, takeOut);
    answerCards(world, CardRequest::REQUEST_BEADUPLEV, merge);
    // pearl=TYPE,LEVEL
    world.heroOption("pearl", [](Player& player, const Word& value) {
        // Both numbers are needed. The type is looked up here because givePearl relies on its row.
        const Params numbers = numbersOf(value);
        if (!tables().itemCfg.find(numbers[0]))
            throw platform::script::Failure("no pearl type " + value.text);
        givePearl(player, numbers[0], numbers[1]);
    });
    // The two equal pearls can be merged into one of level 4; the third has no partner.
    world.veteran([](Player& player) {
        givePearl(player, 672702, 3);
        givePearl(player, 672702, 3);
        givePearl(player, 672707, 5);
    });
}

} // namespace world
