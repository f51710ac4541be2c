// Pet cards: their lists and values, and the three lineups.

#include "world/features/PetCards.h"

#include "config/FeatureLookups.h"
#include "net/messages/PetMessages.h"
#include "platform/utils/StringUtils.h"
#include "world/features/Guide.h"
#include "world/features/Skills.h"

namespace world {

using config::PetVo;
using List = net::PetCardListReceVo;
using Answer = net::PetCardOperateReceVo;

namespace {

// Keeps the pet cards a player owns, places them in three teams, and turns them into the values of
// a single pet and through it into the player's bonus. Nothing is added up piecemeal: a card that
// changes is rated itself, and then the pet is worked out again from all the cards. Position 0
// means resting; a vice card's position is its team times ten plus its slot, so 13 is slot 3 of
// team 1, while the working main card stands at 1 in a numbering of its own. Requests that move
// cards check the rules first and then go through one common step that stores, rates and sends.
constexpr int32_t refused = 1, teams = 3, teamStride = 10, mainPosition = 1;
constexpr int32_t petStep = 10; // of the tutorial
// The player level that opens each slot, from slot 1 on: the first two are open from the start,
// the third opens at 25 and the eighth at 65.
constexpr int32_t slotLevels[] = {0, 0, 25, 33, 41, 49, 57, 65};

// The cards and the id are both optional, since end marks carry neither and a deletion carries
// only the id, in userId.
void sendCards(Player& player, int32_t action, std::vector<Ref<Card>> cards = {}, int32_t userId = 0) {
    player.send<List>(Protocol::MSG_PETCARD, [&](List& list) {
        list.action = action;
        list.userId = userId;
        list.cards = cards;
    });
}

// The cards go out in one message and an empty one with the end action closes the list, also when
// there are no cards.
void sendList(Player& player, bool main) {
    std::vector<Ref<Card>> cards;
    for (const auto& [id, card] : player.state<PetCards>().cards)
        if (isMainCard(*card) == main) cards.push_back(card);
    sendCards(player, main ? List::MSG_MAINCARDLIST : List::MSG_OTHERCARDLIST, cards);
    sendCards(player, main ? List::MSG_MAINCARDEND : List::MSG_OTHERCARDEND);
}

// Rating happens on the way, so this also renews the player's bonus. Without a pet nothing is
// sent.
void sendPet(Player& player) {
    if (const Ref<PetVo> pet = ratedPet(player))
        player.send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL, [&](auto& vo) { vo.record = pet; });
}

// Does not look for an existing pet, so callers have to make sure that there is none.
void addPet(Player& player) {
    constexpr int32_t petIds = 2'100'000'000, petType = 401, resting = 1;
    const auto pet = player.pets.emplace_back(make<PetVo>());
    pet->action = PetVo::ACTION_NORMAL;
    pet->sortType = PetVo::PET_SORT_TYPE;
    pet->id = petIds + player.id() % 1'000'000;
    pet->ownerId = player.id();
    pet->type = petType;
    pet->name = "梦灵";
    pet->dwState = resting;
    // The base to which the main cards add their growth; it has to be set before sendPet, which
    // rates the pet.
    pet->firstr = pet->firint = pet->firsta = pet->firspi = 300;
    sendPet(player);
}

// What the card's pearls add to its values, in hundredths of a percent.
int64_t pearlBonus(const Card& card) {
    int64_t bonus = 0;
    // A slot holds 0 while closed, 1 when open and empty, and otherwise a pearl, whose last two
    // digits choose the row of the table. A value of 1205 is read from row 5, which has to exist.
    for (const int32_t slot : {card.param2, card.param3, card.param4})
        if (slot > 1) bonus += int64_t(tables().levPearl.find(slot % 100)->pearl);
    return bonus;
}

// The percentage of its values that a working vice card gives: less when others of its type are in its team.
int32_t shareInTeam(const PetCards& held, const Card& card) {
    constexpr int32_t cutPerDuplicate = 10, mostDuplicates = 3;
    const auto ofItsType = std::ranges::count_if(held.cards, [&](const auto& entry) {
        const Card& other = *entry.second;
        // The check for a position above 0 is needed because resting cards would otherwise fall
        // into team 0, as 0 / 10 is 0.
        return other.cardType == card.cardType && other.position > 0 &&
               other.position / teamStride == card.position / teamStride;
    });
    // One is taken off for the card itself. A lone card gives 100, each of two alike gives 90, and
    // from four alike on it stays at 70.
    return 100 - cutPerDuplicate * std::min(int32_t(ofItsType) - 1, mostDuplicates);
}

void rate(Card& card) {
    constexpr int64_t whole = 10'000;
    const auto& type = *card.getStaticInfo();
    const auto grown = [&](uint32_t base, uint32_t growth) {
        // One star gives the plain value, and each further star a tenth more. Base 100 with growth
        // 10 at level 11 is 200, and three stars make it 200 * 12 / 10 = 240.
        const int32_t plain = int32_t(base + growth * uint32_t(card.level - 1)) * (9 + card.star) / 10;
        // With pearls worth 500, 240 becomes 240 * 10,500 / 10,000 = 252.
        return int32_t(plain * (whole + pearlBonus(card)) / whole);
    };
    card.hp = grown(type.hp_base, type.hp_grow);
    card.mp = grown(type.mp_base, type.mp_grow);
    card.att = grown(type.atk_base, type.atk_grow);
    card.def = grown(type.def_base, type.def_grow);
    card.param1 = card.level / 10;
    // A vice card has one pearl slot, and gains one more at three and at five stars.
    int32_t* const slots[] = {&card.param2, &card.param3, &card.param4};
    // Only a closed slot is opened, so a pearl already in place is kept however often the card is
    // rated. Main cards get no slots.
    for (int32_t i = 0; i < 3 && !isMainCard(card); ++i)
        if (*slots[i] == 0 && card.star > 2 * i) *slots[i] = 1;
}

// Main and vice cards are numbered separately, so position 1 can be held by one of each and the
// kind has to be given. The result is null for an empty place.
Ref<Card> cardAt(Player& player, int32_t position, bool main) {
    for (const auto& [id, card] : player.state<PetCards>().cards)
        if (card->position == position && isMainCard(*card) == main) return card;
    return nullptr;
}

// The pet looks like its main card, and its record lists the current team for other players to see.
void describeLineup(Player& player, PetVo& pet) {
    constexpr int32_t lookWithoutCard = 12700;
    const auto describe = [](auto& poker, const Ref<Card>& held) {
        // An empty slot is described by a blank card instead of being left out, so that the place
        // in the list still tells the slot.
        const Card none;
        const Card& card = held ? *held : none;
        poker.pokerId = card.cardId, poker.pokerType = card.cardType;
        poker.pokerLev = card.level, poker.pokerStar = card.star, poker.pokerExp = card.exp;
        poker.pokerHp = card.hp, poker.pokerMp = card.mp, poker.pokerAtk = card.att,
        poker.pokerDef = card.def;
    };
    const Ref<Card> main = cardAt(player, mainPosition, true);
    describe(pet, main);
    pet.dwLookface = main ? main->cardType : lookWithoutCard;
    // The list is built anew at each rating; without clearing, it would grow by eight entries
    // every time.
    pet.pokers.clear();
    for (int32_t slot = 1; slot <= std::ssize(slotLevels); ++slot)
        describe(*pet.pokers.emplace_back(make<config::PetPokerVo>()),
                 cardAt(player, player.state<PetCards>().team * teamStride + slot, false));
}

// Accepts null, so callers can pass on whatever they find in a place that may be empty. Whether
// the place is free or open is for them to check.
void move(Player& player, const Ref<Card>& card, int32_t position) {
    if (!card) return;
    card->position = position;
    // A main card brings its battle skill when it is put to work, not while it rests.
    if (position > 0 && isMainCard(*card)) teachSkill(player, int32_t(card->getStaticInfo()->battle_skill));
    updateCard(player, card);
}

bool isOpen(Player& player, int32_t position) {
    // Position 10 has slot 0 and 29 has slot 9, so both are refused although they lie in the range
    // of the teams.
    const int32_t slot = position % teamStride;
    return position > 0 && position < teams * teamStride && slot >= 1 && slot <= std::ssize(slotLevels) &&
           player.role->level >= slotLevels[slot - 1];
}

int32_t putMainToWork(Player& player, const CardRequest& request) {
    const Ref<Card> card = findCard(player, request.data1);
    if (!card || !isMainCard(*card)) return refused;
    // The card now at work steps down first, so that two main cards do not end up in one place. If
    // it is the requested card itself, the next line puts it back.
    move(player, cardAt(player, mainPosition, true), 0);
    move(player, card, mainPosition);
    return 0;
}

int32_t putViceToWork(Player& player, const CardRequest& request) {
    const Ref<Card> card = findCard(player, request.data1);
    // Only a resting card can be placed this way; one that is already in a team moves through
    // swapPlaces.
    if (!card || isMainCard(*card) || card->position != 0) return refused;
    if (!isOpen(player, request.data2) || cardAt(player, request.data2, false)) return refused;
    move(player, card, request.data2);
    return 0;
}

int32_t sendToRest(Player& player, int32_t position, bool main) {
    // Position 0 has to be stopped here, since cardAt would then find some resting card.
    const Ref<Card> card = position > 0 ? cardAt(player, position, main) : nullptr;
    // A vice card that leaves its team needs room among the resting ones; main cards are not
    // counted.
    if (!card || (!main && restingViceCards(player) >= CARD_SPACE)) return refused;
    move(player, card, 0);
    return 0;
}

// The sender states where the card stands, and a request that no longer matches is refused. The
// target may be in any team and may be empty.
int32_t swapPlaces(Player& player, const CardRequest& request) {
    const int32_t to = request.data2, from = request.data3;
    const Ref<Card> card = findCard(player, request.data1);
    if (!card || isMainCard(*card) || from == 0 || card->position != from || !isOpen(player, to))
        return refused;
    // The card at the target has to be found and moved away first; afterwards two cards would
    // stand there and the search could return the wrong one.
    move(player, cardAt(player, to, false), from);
    move(player, card, to);
    return 0;
}

void changeTeam(Player& player, int32_t team) {
    // A team out of range is ignored, and the answer then names the team that is still current.
    if (team >= 0 && team < teams) player.state<PetCards>().team = team;
    // Only the current team counts for the bonus, so a change of team has to be followed by a new
    // rating.
    sendPet(player);
    sendCardAnswer(player, Answer::MSG_TEAM_INDEX, {player.state<PetCards>().team});
}

// card=TYPE,LEVEL,STAR,POSITION; all but the type may be left out.
void giveByOption(Player& player, const Word& value) {
    const Params numbers = numbersOf(value);
    // Checked before the card is made, because rating a card reads the entry of its type.
    if (!tables().pokerTypeCfg.find(numbers[0]))
        throw platform::script::Failure("no card type " + value.text);
    // A star of 0 becomes the type's initial number in giveCard, and position 0 leaves the card
    // resting.
    move(player, giveCard(player, numbers[0], std::max(numbers[1], 1), numbers[2]), numbers[3]);
}

void furnishVeteran(Player& player) {
    constexpr struct {
        // Entries without a position rest. Positions 1 to 6 fill team 0, while 11 and 12 belong to
        // team 1.
        int32_t type, level, star, position = 0;
    } cards[] = {
        {602704, 86, 5, mainPosition},
        {602701, 40, 2},
        {602703, 52, 4},
        {672701, 100, 5, 1},
        {672702, 60, 3, 2},
        {672703, 104, 6, 3},
        {672706, 72, 4, 4},
        {672707, 65, 4, 5},
        {672713, 48, 3, 6},
        {672710, 50, 5, 11},
        {672711, 40, 2, 12},
        {672704, 45, 4},
        {672702, 32, 3},
        {672708, 60, 3},
        {672709, 30, 3},
        {672709, 12, 3},
        {672708, 5, 3},
        {672712, 40, 2},
        {672711, 8, 2},
        {672711, 1, 2},
        {672714, 20, 1},
        {672714, 3, 1},
        {672712, 1, 1},
        {Card::PEACH3, 20, 1},
        {Card::PEACH3, 20, 1},
        {Card::PEACH6, 40, 2},
        {Card::PEACH9, 60, 3},
    };
    constexpr int32_t expPerLevel = 19; // part of the way to the next level
    for (const auto& card : cards) {
        const Ref<Card> given = giveCard(player, card.type, card.level, card.star);
        // Set before the move, which sends the card and so carries the experience along; a card of
        // level 86 gets 85 * 19 = 1615.
        given->exp = (card.level - 1) * expPerLevel;
        move(player, given, card.position);
    }
}

// What the working cards give for standing beside each other: each combo once, whose partners may also be
// pearls in a card, and the bond of two cards.
void addPartnerBonuses(PetVo& pet, const std::vector<Ref<Card>>& working) {
    constexpr int32_t packing = 1'000'000, whole = 10'000;
    // The effect types that have a field in the pet. Effects of other types are dropped.
    static const std::map<uint32_t, int32_t PetVo::*> values = {
        {1, &PetVo::dwStaChg}, {3, &PetVo::dwSpiChg}, {5, &PetVo::dwhit},     {6, &PetVo::dwDoge},
        {7, &PetVo::dwCrit},   {8, &PetVo::dwTough},  {15, &PetVo::dwStrChg}, {16, &PetVo::dwIntChg}};
    const auto works = [&](int32_t type) {
        return std::ranges::count(working, type, [](const auto& card) { return card->cardType; }) > 0;
    };
    // Gains are collected here and applied at the end, so a percentage is taken of the values
    // before any partner bonus and the order of the cards does not matter.
    std::map<uint32_t, int32_t> gains;
    std::set<uint32_t> combos;
    for (const auto& card : working) {
        const auto& type = *card->getStaticInfo();
        // The bond is counted for each card whose partner works, so two cards that name each other
        // both give theirs. The value packs type and amount: 15,000,200 means type 15 and 200
        // points.
        if (works(type.ladder_poker_type))
            gains[uint32_t(type.ladder_effect_value / packing)] += type.ladder_effect_value % packing;
        const auto helps = [&](const std::string& partner) {
            // The partner is a card type, and a pearl stands in for it when its value without the
            // last two digits is the same number.
            const int32_t other = platform::toInt(platform::parseNumber(partner));
            return works(other) || card->param2 / 100 == other || card->param3 / 100 == other ||
                   card->param4 / 100 == other;
        };
        for (const uint32_t id : {type.combo1, type.combo2, type.combo3, type.combo4}) {
            const auto* const combo = config::PokerConfig::getPokerComboVo(id / 100);
            // The insertion comes last, so an id is marked only once its combo is complete. A
            // combo that fails for one card can still succeed for another whose pearls supply the
            // missing partner.
            if (!combo || !values.contains(combo->type) ||
                !std::ranges::all_of(platform::StringUtils::split(combo->cardIds, "_"), helps) ||
                !combos.insert(id).second)
                continue;
            // Types 5 to 8 add their effect as plain points. The others add a share in hundredths
            // of a percent: an effect of 500 on a value of 2000 gives 100.
            const bool isRate = combo->type >= 5 && combo->type <= 8;
            gains[combo->type] +=
                int32_t(combo->effect1) * (isRate ? whole : pet.*values.at(combo->type)) / whole;
        }
    }
    for (const auto& [type, gain] : gains)
        if (values.contains(type)) pet.*values.at(type) += gain;
}

} // namespace

// The id comes from a request and may be unknown, so callers have to expect null.
Ref<Card> findCard(Player& player, int32_t id) {
    const auto& cards = player.state<PetCards>().cards;
    return cards.contains(id) ? cards.at(id) : nullptr;
}

// Follows from the type alone and is not stored with the card, so the type needs an entry in the
// configuration.
bool isMainCard(const Card& card) {
    return card.getStaticInfo()->camp == net::PetCardType::PET_CARD_CAMP_MAGIC;
}

// Only these take up the card space; main cards and cards placed in any team do not count.
int32_t restingViceCards(Player& player) {
    return int32_t(std::ranges::count_if(player.state<PetCards>().cards, [](const auto& entry) {
        return entry.second->position == 0 && !isMainCard(*entry.second);
    }));
}

// Does not check the space for cards, which is left to the caller. The card comes back resting.
Ref<Card> giveCard(Player& player, int32_t type, int32_t level, int32_t star) {
    PetCards& held = player.state<PetCards>();
    const auto card = make<Card>();
    // The counter only goes up, so the id of a removed card is not given out again.
    card->cardId = ++held.lastId;
    card->cardType = type;
    card->level = level;
    card->star = star > 0 ? star : int32_t(card->getStaticInfo()->star_init);
    rate(*card);
    held.cards[card->cardId] = card;
    // Kept apart from the cards, so a type stays known after its last card is gone.
    held.everOwned.insert(type);
    // The first card brings the pet along. Later a new main card changes the pet at once, because
    // main cards count even while resting; a new vice card rests and changes nothing.
    if (!ratedPet(player))
        addPet(player);
    else if (isMainCard(*card))
        sendPet(player);
    sendCards(player, List::MSG_ADDCARD, {card});
    return card;
}

// An unknown id erases nothing, but the message is sent all the same.
void removeCard(Player& player, int32_t id) {
    player.state<PetCards>().cards.erase(id);
    sendCards(player, List::MSG_DELETECARD, {}, id);
}

// The order matters: the card's own values come first, because the pet is worked out from them.
void updateCard(Player& player, const Ref<Card>& card) {
    rate(*card);
    sendCards(player, List::MSG_UPDATECARD, {card});
    sendPet(player);
}

// Every main card adds to the growth; the vice cards of the current team add their values. The player gets
// the sum.
Ref<PetVo> ratedPet(Player& player) {
    const auto found =
        std::ranges::find_if(player.pets, [](auto& pet) { return pet->sortType == PetVo::PET_SORT_TYPE; });
    if (found == player.pets.end()) return nullptr;
    const PetCards& held = player.state<PetCards>();
    Card mains, vices;
    std::vector<Ref<Card>> working;
    for (const auto& [id, card] : held.cards) {
        const bool main = isMainCard(*card);
        // Resting has to be tested apart from the team, since position 0 divided by ten would pass
        // for team 0.
        if (!main && (card->position == 0 || card->position / teamStride != held.team)) continue;
        Card& sum = main ? mains : vices;
        const int32_t share = main ? 100 : shareInTeam(held, *card);
        // The share is applied card by card and rounded down: 155 points at 90 percent give 139.
        for (const auto value : {&Card::hp, &Card::mp, &Card::att, &Card::def})
            sum.*value += (*card).*value * share / 100;
        // Resting main cards have given their values above, but only cards at work bring stars and
        // partners.
        if (card->position == 0) continue;
        // Despite the name of the sum, the stars of the working main card are counted here too.
        vices.star += card->star;
        working.push_back(card);
    }
    PetVo& pet = **found;
    describeLineup(player, pet);
    pet.level = player.role->level;
    pet.stradd = mains.hp, pet.intadd = mains.mp, pet.staadd = mains.att, pet.spiadd = mains.def;
    // The main cards' part grows with the player's level, the vice cards' part does not. At level
    // 40, with 200 from main cards and 150 from vice cards, this is (300 + 200) * 40 / 10 + 150 =
    // 2150.
    pet.dwStrChg = (pet.firstr + pet.stradd) * pet.level / 10 + vices.hp;
    pet.dwIntChg = (pet.firint + pet.intadd) * pet.level / 20 + vices.mp;
    pet.dwStaChg = (pet.firsta + pet.staadd) * pet.level / 30 + vices.att;
    pet.dwSpiChg = (pet.firspi + pet.spiadd) * pet.level / 40 + vices.def;
    // These depend on stars alone: 20 working stars give 700, 600, 500 and 400.
    pet.dwCrit = 35 * vices.star, pet.dwTough = 30 * vices.star, pet.dwhit = 25 * vices.star,
    pet.dwDoge = 20 * vices.star;
    // Needs the finished values, as combos take percentages of them, and has to come before the
    // score and the bonus, which include its gains.
    addPartnerBonuses(pet, working);
    pet.dwScore = (pet.dwStrChg + pet.dwIntChg) / 5 + 2 * (pet.dwStaChg + pet.dwSpiChg) + 10 * vices.star;
    setBonus(player, Source::cards,
             {{Attribute::MAX_HP, pet.dwStrChg},
              {Attribute::MAX_MP, pet.dwIntChg},
              {Attribute::ATTACK_POWER, pet.dwStaChg},
              {Attribute::DEFENSE_POWER, pet.dwSpiChg},
              {Attribute::CRIT, pet.dwCrit},
              {Attribute::DEFENSE_CRIT, pet.dwTough},
              {Attribute::HIT_POWER, pet.dwhit},
              {Attribute::DODGE, pet.dwDoge},
              {Attribute::SCORE, pet.dwScore}});
    return *found;
}

// The first five numbers of data have fixed places in the answer; lists of any length go into
// params.
void sendCardAnswer(Player& player, int32_t action, const Params& data, const std::vector<int32_t>& params,
                    int32_t result) {
    player.send<Answer>(Protocol::MSG_PETCARD_OPERATE, [&](Answer& answer) {
        answer.action = action;
        answer.result = result;
        answer.data1 = data[0], answer.data2 = data[1], answer.data3 = data[2];
        answer.data4 = data[3], answer.data5 = data[4];
        answer.params.assign(params.begin(), params.end());
    });
}

// For requests whose handler only returns a result, 0 for done. The handler is captured by value
// because it is called long after this function has returned.
void answerCards(World& world, int32_t action, std::function<int32_t(Player&, const CardRequest&)> handler) {
    world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, action,
                              [handler](Player& player, const CardRequest& request) {
                                  const int32_t result = handler(player, request);
                                  // The answer's action is the request's plus one, so this fits
                                  // only actions that are numbered in such pairs. The request's
                                  // data is sent back with the result.
                                  sendCardAnswer(player, request.action + 1,
                                                 {request.data1, request.data2, request.data3}, {}, result);
                              });
}

void addPetCards(World& world) {
    // For requests that send their own answer or none of the common form.
    const auto answer = [&](int32_t action, auto handler) {
        world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, action, handler);
    };
    answer(CardRequest::REQUEST_MYCARDS, [](Player& player, auto&) {
        const std::set<int32_t>& types = player.state<PetCards>().everOwned;
        // The set yields the types in ascending order, each once.
        sendCardAnswer(player, Answer::MSG_MYCARDS, {1}, {types.begin(), types.end()});
    });
    answer(CardRequest::REQUEST_MAINCARDLIST, [](Player& player, auto&) { sendList(player, true); });
    answer(CardRequest::REQUEST_OTHERCARDSLIST, [](Player& player, auto&) { sendList(player, false); });
    answer(CardRequest::REQUEST_TEAM_INDEX, [](Player& player, auto&) {
        sendCardAnswer(player, Answer::MSG_TEAM_INDEX, {player.state<PetCards>().team});
    });
    answer(CardRequest::REQUEST_CHANGE_TEAMINDEX,
           [](Player& player, auto& request) { changeTeam(player, request.data1); });
    world.smallAction(Small::MSG_REQUEST_PETCARD_MAXBAG, [](Player& player, const Params&) {
        sendSmallAction(player, Small::MSG_PETCARD_MAXBAG, {0, CARD_SPACE});
    });

    answerCards(world, CardRequest::REQUEST_MAINCARDWORK, putMainToWork);
    answerCards(world, CardRequest::REQUEST_OTHERCARDWORK, putViceToWork);
    answerCards(world, CardRequest::REQUEST_MAINCARDREST,
                [](Player& player, auto&) { return sendToRest(player, mainPosition, true); });
    answerCards(world, CardRequest::REQUEST_OTHERCARDREST,
                [](Player& player, auto& request) { return sendToRest(player, request.data1, false); });
    answerCards(world, CardRequest::REQUEST_CHANGECARD, swapPlaces);

    world.heroOption("card", giveByOption);
    world.veteran(furnishVeteran);
    onMainStep(world, petStep, [](Player& player) {
        // A card given earlier may already have brought the pet, so it is looked for first.
        if (!ratedPet(player)) addPet(player);
    });
    world.onLogin([](Player& player) {
        // The rating stands first in the condition, so a pet that exists is rated at each login
        // whatever the step.
        if (!ratedPet(player) && guideSteps(player).main >= petStep) addPet(player);
    });
    // The pet takes the player's level, and its values grow with it.
    world.onLevelUp(sendPet);
}

} // namespace world
