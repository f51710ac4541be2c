// Levels and stars of pet cards, and the growth wash of the pet.

#include "config/StaticLookups.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/PetMessages.h"
#include "world/features/PetCards.h"

namespace world {

using config::PetVo;

namespace {

constexpr int32_t refused = 1, starPill = 610008, washPill = 610003;

// The row is used without a test, so each star that a card can reach must have one in
// pokerStarCfg.
const config::PokerStarCfgVo& starRow(const Card& card) {
    return *tables().pokerStarCfg.find(card.star);
}

int32_t levelMax(const Card& card) {
    return int32_t(starRow(card).level_max);
}

// Experience for the step from the present level to the next. The cards' rows of the level table
// begin after 6000, so a card of level 25 reads row 6025; the star's percentage then scales it.
int32_t needExp(const Card& card) {
    constexpr int32_t cardRows = 6000;
    return int32_t(tables().levexp.find(cardRows + card.level)->exp * (starRow(card).uplev_exp_param / 100));
}

// The request's materials; none when one of them cannot be eaten.
std::vector<Ref<Card>> food(Player& player, const CardRequest& request) {
    std::vector<Ref<Card>> cards;
    // The set drops repeated ids, so a card sent twice counts as one material.
    for (const int32_t id : std::set(request.params.begin(), request.params.end())) {
        const Ref<Card> card = findCard(player, id);
        // Refuses unknown cards, the card to be strengthened itself, main cards and cards at work.
        // One such id empties the whole list, which the callers take for a refusal.
        if (!card || id == request.data1 || isMainCard(*card) || card->position != 0) return {};
        // A slot above 1 holds a pearl, which would be lost with the eaten card.
        if (std::max({card->param2, card->param3, card->param4}) > 1) return {};
        cards.push_back(card);
    }
    return cards;
}

int32_t levelUp(Player& player, const CardRequest& request) {
    constexpr int64_t coinsPerLevelAndCard = 1000;
    const Ref<Card> card = findCard(player, request.data1);
    const auto eaten = food(player, request);
    // The order matters: the card is tested before its level is read, and payment comes last so
    // that a refusal costs nothing. Three materials for a card of level 20 cost 3 * 20 * 1000 =
    // 60,000 coins.
    if (!card || eaten.empty() ||
        !pay(player, Money::coins, std::ssize(eaten) * card->level * coinsPerLevelAndCard))
        return refused;
    for (const auto& meal : eaten) {
        // The material's level times the factor of its star, times the percentage of its type, cut
        // to a whole number. A material at the highest level of its star counts double.
        const auto exp = int32_t(meal->level * starRow(*meal).eat_exp_param *
                                 (meal->getStaticInfo()->eat_exp_param / 100.0));
        card->exp += meal->level >= levelMax(*meal) ? 2 * exp : exp;
    }
    // The body runs before the level rises, so the price of the present level is taken off and the
    // rest carries over. needExp is asked anew each round, as it depends on the level.
    for (; card->level < levelMax(*card) && card->exp >= needExp(*card); ++card->level)
        card->exp -= needExp(*card);
    // Matters only at the highest level, where the loop stops with experience left over: the
    // surplus is cut to one point below the next step. Below that level the loop has already
    // brought it there.
    card->exp = std::min(card->exp, needExp(*card) - 1);
    updateCard(player, card);
    for (const auto& meal : eaten) removeCard(player, meal->cardId);
    return 0;
}

// A card can gain a star only at the highest level of its present star, and only below the sum of
// the type's two limits. With limits of 5 and 3, the last step leads from 7 to 8. Null stands for
// all refusals.
Ref<Card> readyForStar(Player& player, int32_t id) {
    const Ref<Card> card = findCard(player, id);
    if (!card || card->level < levelMax(*card)) return nullptr;
    const auto& type = *card->getStaticInfo();
    return card->star < int32_t(type.star_limit) + type.maxImmortal ? card : nullptr;
}

int32_t addStar(Player& player, const Ref<Card>& card) {
    ++card->star;
    updateCard(player, card);
    return 0;
}

int32_t starUpByCards(Player& player, const CardRequest& request) {
    const Ref<Card> card = readyForStar(player, request.data1);
    if (!card) return refused;
    // From the type's star_limit on, a vice card's materials must also be of its own type, and
    // their number comes from another column. Main cards keep to the ordinary rule.
    const bool flies = !isMainCard(*card) && card->star >= int32_t(card->getStaticInfo()->star_limit);
    const auto eaten = food(player, request);
    const auto fits = [&](const Ref<Card>& meal) {
        return meal->star == card->star && (!flies || meal->cardType == card->cardType);
    };
    const int64_t need =
        flies ? starRow(*card).fly_star_spend_poker : int64_t(starRow(*card).up_star_spend_poker);
    // The number must match exactly, so surplus cards are refused and not eaten for nothing. An
    // empty list from food also fails here whenever cards are needed.
    if (std::ssize(eaten) != need || !std::ranges::all_of(eaten, fits)) return refused;
    for (const auto& meal : eaten) removeCard(player, meal->cardId);
    return addStar(player, card);
}

int32_t starUpByPills(Player& player, const CardRequest& request) {
    const Ref<Card> card = readyForStar(player, request.data1);
    if (!card) return refused;
    // Pills go first and ingots replace the missing ones: with 5 needed and 3 at hand, 3 pills and
    // twice the shop price are taken. The cap by the count keeps takeItems from being asked for
    // more than he has.
    const auto need = int32_t(starRow(*card).up_star_spend_item),
               used = std::min(need, countItems(player, starPill));
    const int64_t ingots = int64_t(need - used) * config::GoodsConfig::getShopVoByType(starPill)->price;
    return pay(player, Money::ingots, ingots) && takeItems(player, starPill, used) ? addStar(player, card)
                                                                                   : refused;
}

// Without cash, one pill is asked for each time, and if that fails, coins for the full number: ten
// washes cost 10 pills or 500,000 coins. With cash they cost 100.
bool payWash(Player& player, bool withCash, int32_t times) {
    constexpr int64_t ingots = 10, coins = 50'000;
    if (withCash) return payGiftOrIngots(player, ingots * times);
    return takeItems(player, washPill, times) || pay(player, Money::coins, coins * times);
}

// Parameters: the pet, the money type, how many times.
void wash(Player& player, const Params& params) {
    constexpr int32_t mostGrowth = 1200, mostTimes = 10;
    // The growth is changed through this reference, which relies on ratedPet handing out the
    // player's own pet.
    const Ref<PetVo> pet = ratedPet(player);
    const bool withCash = params[1] == net::MoneyType::CASH_TYPE;
    const int32_t times = params[2];
    // The limits on times are tested before payWash multiplies by it and spends anything.
    if (!pet || pet->id != params[0] || times < 1 || times > mostTimes || !payWash(player, withCash, times))
        return sendSmallAction(player, Small::PET_WASH, {}, refused);

    // The client gets success, the pet's id and then four differences in the order of the loop
    // below.
    std::vector<int32_t> report = {0, pet->id};
    for (int32_t* growth : {&pet->firstr, &pet->firint, &pet->firsta, &pet->firspi}) {
        const int32_t before = *growth;
        // Each wash moves a growth by 1 to 3 points: with cash upwards, otherwise downwards in 4
        // of 10 cases. The difference is taken after clamping, so a step of 3 from 1199 is
        // reported as 1.
        for (int32_t i = 0; i < times && *growth < mostGrowth; ++i) {
            const int32_t step = 1 + platform::randomBelow(3);
            const bool falls = !withCash && platform::randomUnit() < 0.4;
            *growth = std::clamp(*growth + (falls ? -step : step), 0, mostGrowth);
        }
        report.push_back(*growth - before);
    }
    // The action marks this one message as the result of a wash, so it is set back right after
    // sending. ratedPet runs again inside, to send values that match the new growth.
    pet->action = PetVo::ACTION_WASH_RES;
    player.send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL,
                                    [&](auto& vo) { vo.record = ratedPet(player); });
    pet->action = PetVo::ACTION_NORMAL;
    sendSmallAction(player, Small::GET_DATA_AFTER_WASH, report);
}

// growth=LIFE,MANA,ATTACK,DEFENCE, after the first card.
void setGrowth(Player& player, const Params& values) {
    // Needs four values in the order of the option. The second call of ratedPet only works out the
    // pet's values from them; its result is not needed.
    const Ref<PetVo> pet = ratedPet(player);
    if (!pet) throw platform::script::Failure("the pet comes with the first card");
    pet->firstr = values[0], pet->firint = values[1], pet->firsta = values[2], pet->firspi = values[3];
    ratedPet(player);
}

} // namespace

void addPetStrengthening(World& world) {
    answerCards(world, CardRequest::REQUEST_UPLEVBYCARD, levelUp);
    answerCards(world, CardRequest::REQUEST_UPSTARBYCARD, starUpByCards);
    answerCards(world, CardRequest::REQUEST_UPSTARBYITEM, starUpByPills);
    // The wash is a small action and not a card request, so it sends its own answers, refusals
    // included.
    world.smallAction(Small::PET_WASH, wash);
    world.heroOption("growth",
                     [](Player& player, const Word& value) { setGrowth(player, numbersOf(value)); });
    // The pet must exist by now, as setGrowth throws without one; a card has to be given earlier.
    world.veteran([](Player& player) {
        setGrowth(player, {1040, 560, 880, 710});
        giveItem(player, starPill, 12);
    });
}

} // namespace world
