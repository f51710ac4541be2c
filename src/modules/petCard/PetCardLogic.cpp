/*
 * Holds the rules for strengthening cards and the orders in which card lists are shown. The
 * selection in PetCardData drives most of it: without a target, cards are judged and sorted as
 * possible targets, and with one, as its food. Refusals are worked out as optional texts, and
 * allowed turns them into a yes or no with an optional hint. Limits and costs come from the type
 * and star tables, where a missing row is replaced by a default one.
 */
#include "modules/petCard/PetCardLogic.h"

#include "config/FeatureLookups.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/petCard/PearlLogic.h"
#include "modules/petCard/PetCardData.h"
#include "platform/core/Numbers.h"
#include "stores/PetCardRoles.h"
#include "stores/Queries.h"
#include "widgets/Ask.h"

#include <array>
#include <optional>

namespace modules::petCard::PetCardLogic {

using config::PokerConfig;
using stores::CustomPools;
using stores::PetCardRoles;

namespace {

// A type without a row gets a shared default row, so callers can read fields without a null test.
const config::PokerTypeCfgVo& typeRow(int32_t type) {
    static const config::PokerTypeCfgVo none;
    const auto* const row = PokerConfig::getPokerTypeVo(uint32_t(type));
    return row ? *row : none;
}

const config::PokerStarCfgVo& starRow(int32_t star) {
    static const config::PokerStarCfgVo none;
    const auto* const row = PokerConfig::getPokerStarVo(uint32_t(star));
    return row ? *row : none;
}

bool isVice(const PetCardVo& card) {
    return !checkIsMainCard(card.cardType);
}

// The next star of such a card is paid with cards of its own type.
bool fliesUpAsVice(const PetCardVo& card) {
    return isVice(card) && card.star >= int32_t(typeRow(card.cardType).star_limit);
}

bool hasPearl(const PetCardVo& card) {
    return PearlLogic::getCardBeadNum(card.cardId) > 0;
}

// No value allows the card; an empty text refuses it without a hint.
using Refusal = std::optional<std::string>;

Refusal targetRefusal(const PetCardVo& card) {
    if (petCardData().upType == UpType::level)
        return isExpFull(card) ? Refusal("该梦灵等级已达上限，提升星级可提升等级上限") : std::nullopt;
    // The cap is tested before the level, so a card that can gain no more stars is not told to
    // gain levels.
    if (card.star >= starCap(card)) return "星级已达上限";
    if (card.level < levelMax(card)) return "梦灵等级达到当前最高等级才能升星";
    return std::nullopt;
}

Refusal starFoodRefusal(const PetCardVo& card, const PetCardVo& target) {
    // With pills as payment no card is accepted, and the empty text keeps the refusal silent.
    if (petCardData().useItem) return "";
    if (hasPearl(card)) return "升星不能消耗镶嵌了灵珠的梦灵";
    if (card.star != target.star) return "升星需消耗同星级梦灵";
    if (fliesUpAsVice(target) && card.cardType != target.cardType)
        return "飞升需要同星级的" + starFoodName(target);
    const int32_t need = getUpStarNeedCard();
    // The count comes last, so an unsuitable card gets its own reason even when enough are chosen.
    // If 3 are needed, the third is accepted and a fourth refused.
    if (std::ssize(materials()) < need) return std::nullopt;
    return "升至" + std::to_string(target.star + 1) + "星只需" + std::to_string(need) + "张同星" +
           starFoodName(target);
}

Refusal foodRefusal(const PetCardVo& card, const PetCardVo& target) {
    if (petCardData().upType == UpType::star) {
        if (Refusal refusal = starFoodRefusal(card, target)) return refusal;
    } else if (hasPearl(card)) {
        return "升级不能消耗镶嵌了灵珠的梦灵";
    }
    // This limit holds for level-ups and star-ups alike, after the rules of the mode.
    return materials().size() >= MAX_MATERIALS ? Refusal("单次放入数量已达上限") : std::nullopt;
}

bool allowed(const Refusal& refusal, bool showHint) {
    if (refusal && showHint && !refusal->empty()) widgets::hint(*refusal);
    return !refusal;
}

// The lower key comes first.
using SortKey = std::array<int64_t, 3>;
// The first number outweighs the rest, so ids without a card sort behind all real cards.
constexpr SortKey LAST = {INT64_MAX};

// Keys are computed once per id and compared number by number, the first difference deciding.
// Equal keys keep their incoming order because the sort is stable.
template <class KeyOf>
std::vector<int32_t> sortedBy(std::vector<int32_t> ids, KeyOf keyOf) {
    std::vector<std::pair<SortKey, int32_t>> keyed;
    for (const int32_t id : ids) keyed.emplace_back(keyOf(id), id);
    std::stable_sort(keyed.begin(), keyed.end(), [](auto& a, auto& b) { return a.first < b.first; });
    for (size_t i = 0; i < ids.size(); ++i) ids[i] = keyed[i].second;
    return ids;
}

std::vector<int32_t> sortedCards(std::vector<int32_t> ids, SortKey (*keyOf)(const PetCardVo&)) {
    return sortedBy(std::move(ids), [keyOf](int32_t id) { return card(id) ? keyOf(*card(id)) : LAST; });
}

SortKey sortUpLevCards(const PetCardVo& card) {
    // False sorts before true: cards at work come first, then main cards before vice cards, then
    // higher stars.
    return {card.position <= 0, isVice(card), -int64_t(card.star)};
}

SortKey sortUpLevNeeds(const PetCardVo& card) {
    // Peach cards lead, in the order of their types. All others share the key PEACH9 + 1 and are
    // ordered by fewest stars, so the cheapest food is offered first.
    const bool isPeach = card.cardType >= PetCardVo::PEACH3 && card.cardType <= PetCardVo::PEACH9;
    return {isPeach ? card.cardType : PetCardVo::PEACH9 + 1, card.star, card.cardType};
}

SortKey sortUpStarCards(const PetCardVo& card) {
    // Cards that can gain a star now come first, then those at work, then main cards.
    return {!canUpStar(card), card.position <= 0, isVice(card)};
}

SortKey sortUpStarNeeds(const PetCardVo& card) {
    // Food with the target's star count leads. This key needs a target, which getCanPutStrengIds
    // has checked before using it.
    return {card.star != target()->star, -int64_t(card.star), card.cardType};
}

} // namespace

PetCardVo* card(int32_t cardId) {
    return CustomPools::petCardsPools().getCardById(cardId);
}

bool checkIsMainCard(int32_t type) {
    constexpr uint32_t firstViceCamp = 10;
    const auto* const row = PokerConfig::getPokerTypeVo(uint32_t(type));
    // Camps below 10 are main cards. An unknown type gives false, so callers that negate the
    // result treat it as a vice card.
    return row && row->camp < firstViceCamp;
}

int32_t getFlyCardStar(int32_t type, int32_t star) {
    const auto* const row = PokerConfig::getPokerTypeVo(uint32_t(type));
    // Counts the stars beyond the type's limit: with a limit of 5, star 7 gives 2 and star 5 gives
    // 0.
    return row && star > int64_t(row->star_limit) ? star - int32_t(row->star_limit) : 0;
}

std::string_view namePrefix(int32_t flyLevel) {
    static constexpr std::string_view NAMEPREFIX[] = {"", "真", "鬼", "神"};
    // Levels above 3 keep the last prefix, and negative ones get none.
    return NAMEPREFIX[std::clamp(flyLevel, 0, int32_t(std::size(NAMEPREFIX)) - 1)];
}

std::string cardName(int32_t type, int32_t star) {
    const std::string prefix(namePrefix(getFlyCardStar(type, star)));
    return prefix + (prefix.empty() ? "" : "·") + typeRow(type).name;
}

int32_t positionLimit(int32_t slot) {
    // Slots 1 and 2 need no level, and slot 3 opens at hero level 25. A slot outside the range
    // also gives 0.
    static constexpr int32_t levels[PetCardRoles::VICE_SLOTS] = {0, 0, 25, 33, 41, 49, 57, 65};
    return slot >= 1 && slot <= PetCardRoles::VICE_SLOTS ? levels[slot - 1] : 0;
}

bool isSlotOpen(int32_t slot) {
    return stores::heroLevel() >= positionLimit(slot);
}

bool isCardBagFull() {
    // Only resting vice cards fill the bag; main cards and cards at work take no room.
    return std::ssize(CustomPools::petCardsPools().getRestViceIds()) >= petCardData().CARDBAGMAX;
}

int32_t getHasWork(int32_t cardId) {
    const PetCardVo* const own = card(cardId);
    if (!own) return 0;
    // Integer division leaves the team: position 13 is slot 3 of team 1. The same type in another
    // team does not count as a duplicate.
    const auto team = [](const PetCardVo& card) { return card.position / PetCardRoles::TEAM_STRIDE; };
    int32_t count = 0;
    for (const auto& [position, id] : CustomPools::petCardsPools().workViceCards) {
        const PetCardVo* const other = card(id);
        if (other && other->cardType == own->cardType && team(*other) == team(*own)) ++count;
    }
    return count;
}

int32_t getPropCut(int32_t count) {
    constexpr int32_t percentPerDuplicate = 10, mostDuplicates = 3;
    // One card of a type costs nothing, three cost 20%, and from four on the cut stays at 30%.
    return std::clamp(count - 1, 0, mostDuplicates) * percentPerDuplicate;
}

std::string starFoodName(const PetCardVo& target) {
    const std::string name = fliesUpAsVice(target) ? "[" + cardName(target.cardType, target.star) + "]"
                                                   : std::string(namePrefix(target.getImmortalLev()));
    return name + "梦灵";
}

int32_t levelMax(const PetCardVo& card) {
    return int32_t(starRow(card.star).level_max);
}

int64_t needExp(const PetCardVo& card) {
    constexpr int64_t cardRows = 6000;
    // The rows for cards are keyed by 6000 plus the level, so level 25 reads row 6025. A missing
    // row gives 0, and isExpFull then depends on the level alone.
    const auto* const row = CustomPools::staticData().levexp.find(int32_t(cardRows + card.level));
    return row ? platform::toUint(row->exp * (starRow(card.star).uplev_exp_param / 100)) : 0;
}

bool isExpFull(const PetCardVo& card) {
    // One point short already counts as full: with 500 needed, 499 is enough.
    return card.level >= levelMax(card) && card.exp >= needExp(card) - 1;
}

int32_t starCap(const PetCardVo& card) {
    const auto& type = typeRow(card.cardType);
    const auto limit = int32_t(type.star_limit);
    // The cap grows only once the card has reached its type's limit and the djinni system is open.
    // With a limit of 5 and maxImmortal 3, star 4 has a cap of 5 and star 5 a cap of 8.
    return card.star >= limit && openSystem::OpenSystemLogic::isOpenDjinni() ? limit + type.maxImmortal
                                                                             : limit;
}

bool canUpStar(const PetCardVo& card) {
    return card.star < starCap(card) && card.level >= levelMax(card);
}

PetCardVo* target() {
    return petCardData().strengCardId > 0 ? card(petCardData().strengCardId) : nullptr;
}

// Returns a copy without the ids whose card has left the store; the stored selection is not
// changed. getCurEatExp relies on this when it dereferences each card.
std::vector<int32_t> materials() {
    std::vector<int32_t> ids = petCardData().materialIds;
    std::erase_if(ids, [](int32_t id) { return !card(id); });
    return ids;
}

int32_t getUpStarNeedCard() {
    const PetCardVo* const chosen = target();
    if (!chosen) return 0;
    const auto& row = starRow(chosen->star);
    // A vice card at its type's limit pays the flying price from the row of its current star.
    // Without a target the need is 0.
    return fliesUpAsVice(*chosen) ? row.fly_star_spend_poker : int32_t(row.up_star_spend_poker);
}

int64_t getCurEatExp() {
    int64_t sum = 0;
    for (const int32_t id : materials()) {
        const PetCardVo& food = *card(id);
        const int64_t value = platform::toInt(food.level * starRow(food.star).eat_exp_param *
                                              (typeRow(food.cardType).eat_exp_param / 100.0));
        // A card at its level maximum counts double. Level 10, a star factor of 5 and a type
        // factor of 150 give 75, or 150 at the maximum. The value is made whole before it is
        // doubled.
        sum += food.level >= levelMax(food) ? 2 * value : value;
    }
    return sum;
}

bool canPutin(const PetCardVo& card, bool showHint) {
    // The same call serves both steps: the first card is tested as a target, later ones as food
    // for it.
    return allowed(target() ? foodRefusal(card, *target()) : targetRefusal(card), showHint);
}

bool canBeTarget(const PetCardVo& card) {
    return allowed(targetRefusal(card), true);
}

std::vector<int32_t> getCanPutStrengIds() {
    const PetCardRoles& cards = CustomPools::petCardsPools();
    const PetCardData& data = petCardData();
    const bool levels = data.upType == UpType::level;
    // Until a target is chosen all cards are listed, including those at work, since they may be
    // strengthened too.
    if (!target()) return sortedCards(cards.getAllCards(), levels ? sortUpLevCards : sortUpStarCards);

    std::set<int32_t> taken(data.materialIds.begin(), data.materialIds.end());
    // The target, the cards already chosen and the cards at work must not be offered as food.
    taken.insert({data.strengCardId, cards.workMainCard});
    for (const auto& [position, id] : cards.workViceCards) taken.insert(id);
    std::vector<int32_t> ids = *cards.viceCardIds();
    std::erase_if(ids, [&](int32_t id) { return taken.contains(id); });
    return sortedCards(std::move(ids), levels ? sortUpLevNeeds : sortUpStarNeeds);
}

std::vector<int32_t> sortViceCards(std::vector<int32_t> ids) {
    return sortedCards(std::move(ids), [](const PetCardVo& card) {
        return SortKey{-int64_t(card.star), -int64_t(card.level), card.cardType};
    });
}

std::vector<int32_t> sortMainCards(std::vector<int32_t> types, bool ownedFirst) {
    return sortedBy(std::move(types), [ownedFirst](int32_t type) {
        const PetCardVo* const owned = CustomPools::petCardsPools().getMainByType(type);
        // The ids here are card types. One that is not owned is ranked by the stars it starts
        // with, and comes after the owned ones only when ownedFirst is set.
        return SortKey{ownedFirst && !owned,
                       owned ? -int64_t(owned->star) : -int64_t(typeRow(type).star_init), type};
    });
}

} // namespace modules::petCard::PetCardLogic
