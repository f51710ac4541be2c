// Skill books: learning and raising them, and setting them into the slots of the active skills.

#include "net/messages/GrowthMessages.h"
#include "world/Feature.h"
#include "world/features/Skills.h"

namespace world {

using config::CheatsInfoVo;
using net::CheatsSendVo;
using BookList = net::CheatsInfoReceVo;
using SlotList = net::CheatsSlotReceVo;

namespace {

// Keeps for each player the level of every book type learnt and the types set in the slots of
// three active skills. Setting, emptying, learning and raising all pass through answerOperation,
// which runs the operation, reports success or failure and refreshes the score. Learning and
// raising cost an item, or pages and ingots. withBooks and bookScore then turn the books that are
// set into damage and score; a book merely learnt adds to neither.
constexpr int32_t scripturePage = 610'017, firstBookId = 9000;

using Slots = std::array<int32_t, 8>;
// By the skill's place among the active ones; 0 is no slot. One more opens every ten levels.
constexpr Slots slotColours[] = {
    {3, 2, 3, 4, 3, 0, 0, 0}, {3, 2, 4, 0, 0, 0, 0, 0}, {3, 4, 5, 0, 0, 0, 0, 0}};
constexpr int32_t levelsPerSlot = 10;

struct Books {
    std::map<int32_t, int32_t> levels; // by type
    std::array<Slots, 3> slots{};      // the types of the books that are set
};

// Slots count from 0, so the first is open from the start. At level 25, 25 / 10 = 2 opens slots 0
// to 2; the fourth slot of the first skill gives 0 until level 30, then 4.
int32_t colourOf(const Player& player, size_t skill, size_t slot) {
    return int32_t(slot) <= player.role->level / levelsPerSlot ? slotColours[skill][slot] : 0;
}

// The levels are passed in, so one function sends the full list, a single change or the empty
// closing message.
void sendBooks(Player& player, int32_t action, const std::map<int32_t, int32_t>& levels) {
    player.send<BookList>(Protocol::MSG_SKILL_CHEATS_INFO, [&](auto& vo) {
        vo.action = action;
        for (const auto& entry : levels) {
            CheatsInfoVo& book = *vo.infos.emplace_back(make<CheatsInfoVo>());
            // The client knows a book by its id, the server by its type: type 101 is sent as 9101.
            // setSlot turns the id back.
            book.id = firstBookId + entry.first;
            book.type = entry.first;
            book.level = entry.second;
        }
    });
}

void sendSlots(Player& player, int32_t action, std::initializer_list<size_t> skills) {
    player.send<SlotList>(Protocol::MSG_SKILL_CHEATS_SLOT, [&](SlotList& vo) {
        vo.action = action;
        for (const size_t skill : skills) {
            SlotList::Skill& entry = vo.slots.emplace_back();
            entry.id = activeSkills(player)[skill];
            for (const int32_t type : player.state<Books>().slots[skill]) {
                // Has to be read before the slot is added, while the size of the list is still
                // this slot's index.
                const int32_t colour = colourOf(player, skill, entry.slots.size());
                config::CheatsSlotVo& slot = *entry.slots.emplace_back(make<config::CheatsSlotVo>());
                slot.color = colour;
                slot.cheatsId = type ? firstBookId + type : 0;
            }
        }
    });
}

// The parameters are the skill, the slot from 1, and the book's id unless the slot is to be emptied.
bool setSlot(Player& player, const Params& request) {
    const auto skills = activeSkills(player);
    const auto skill = size_t(std::ranges::find(skills, request[0]) - skills.begin());
    // A slot of 0 wraps round to the largest size_t, so the one upper bound below refuses it too.
    const auto slot = size_t(request[1]) - 1;
    if (skill >= skills.size() || slot >= Slots().size()) return false;
    Books& books = player.state<Books>();
    const int32_t type = request[2] ? int32_t(uint32_t(request[2]) - firstBookId) : 0;
    if (type != 0) {
        const config::CheatsCfgVo* const row = tables().skillCheats.find(type);
        // The book must be known, learnt, meant for this skill and of the slot's colour. skillType
        // counts from 1, skill from 0.
        if (!row || !books.levels.contains(type) || size_t(row->skillType) != skill + 1 ||
            row->color != colourOf(player, skill, slot))
            return false;
        // Takes the book out of its old slot first, so setting it again moves it and it never
        // counts twice.
        std::ranges::replace(books.slots[skill], type, 0);
    }
    books.slots[skill][slot] = type;
    sendSlots(player, SlotList::SLOT_ONE, {skill});
    return true;
}

// Takes the item itself, or else scripture pages and ingots for the pages that are missing.
bool payFor(Player& player, int32_t itemType) {
    if (takeItems(player, itemType)) return true;
    const config::ShopVo* const item = config::GoodsConfig::getShopVoByType(itemType);
    const config::ShopVo* const page = config::GoodsConfig::getShopVoByType(scripturePage);
    if (!item || !page) return false;
    // Rounds up to whole pages, but uses no more than the player has. At a price of 100 and 30 a
    // page, 129 / 30 = 4 pages are needed; with 2 at hand, 100 - 60 = 40 ingots are due. With all
    // 4 the rest would be -20, hence the lower bound of 0.
    const int32_t pages =
        std::min((item->price + page->price - 1) / page->price, countItems(player, scripturePage));
    // Ingots come first, so a player who cannot pay them keeps his pages.
    return pay(player, Money::ingots, std::max(item->price - pages * page->price, 0)) &&
           takeItems(player, scripturePage, pages);
}

bool raiseBook(Player& player, int32_t type, bool mustBeNew) {
    constexpr int32_t immortalLevel = 90; // from which a book has one more level
    auto& levels = player.state<Books>().levels;
    const config::CheatsCfgVo* const row = tables().skillCheats.find(type);
    // Looks before reading, as levels[type] would add an entry for an unlearnt book, and setSlot
    // takes an entry to mean that the book is learnt.
    const int32_t next = (levels.contains(type) ? levels[type] : 0) + 1;
    // Learning needs next to be 1 and raising needs it higher. Payment is tested last, so a
    // request refused for another reason costs nothing. Each level has its own item, numbered
    // useBase plus the level.
    if (!row || (next == 1) != mustBeNew || next > row->maxLevel + (player.role->level >= immortalLevel) ||
        !payFor(player, row->useBase + next))
        return false;
    levels[type] = next;
    sendBooks(player, BookList::CHEATS_UPDATE, {{type, next}});
    return true;
}

// The reply has the request's action plus 1.
void answerOperation(World& world, int32_t action, bool (*operation)(Player&, const Params&)) {
    world.answer<CheatsSendVo>(
        Protocol::MSG_SKILL_CHEATS_OPERATE, action,
        [action, operation](Player& player, const CheatsSendVo& request) {
            const bool done = operation(player, Params(request.params.begin(), request.params.end()));
            player.send<net::CheatsOperateReceVo>(Protocol::MSG_SKILL_CHEATS_OPERATE, [&](auto& vo) {
                vo.action = action + 1;
                vo.result = done ? 0 : 1;
            });
            // A refused operation has changed nothing, so the score stays as it is.
            if (done) sendSkillScore(player);
        });
}

} // namespace

// Adds up the books set for this skill; damage of a skill that is not active comes back unchanged.
// Points are added after the percentage and are not raised by it: damage 200 with 10 percent and
// 50 points gives 200 * 110 / 100 + 50 = 270.
double withBooks(Player& player, int32_t skillId, double damage) {
    constexpr int32_t addingPoints[] = {101, 103, 109}, addingPercent = 111, grows = 2;
    Books& books = player.state<Books>();
    const auto skills = activeSkills(player);
    const auto skill = size_t(std::ranges::find(skills, skillId) - skills.begin());
    if (skill >= skills.size()) return damage;
    double points = 0, percent = 100;
    for (const int32_t type : books.slots[skill]) {
        const config::CheatsCfgVo* const row = tables().skillCheats.find(type);
        const double value = row ? row->valueAt(grows, books.levels[type], 1) : 0;
        if (std::ranges::count(addingPoints, type)) points += value;
        if (type == addingPercent) percent += value;
    }
    return damage * percent / 100 + points;
}

int32_t bookScore(Player& player) {
    Books& books = player.state<Books>();
    int32_t score = 0;
    for (const Slots& slots : books.slots)
        for (const int32_t type : slots)
            if (const auto* const row = tables().skillCheats.find(type))
                score += row->score + row->score_add * (books.levels[type] - 1);
    return score;
}

void addSkillBooks(World& world) {
    world.answer<CheatsSendVo>(Protocol::MSG_SKILL_CHEATS_OPERATE, CheatsSendVo::QUERY_SLOTS,
                               [](Player& player, const CheatsSendVo&) {
                                   sendSlots(player, SlotList::SLOT_ALL, {0, 1, 2});
                               });
    world.answer<CheatsSendVo>(Protocol::MSG_SKILL_CHEATS_OPERATE, CheatsSendVo::QUERY_CHEATSLIST,
                               [](Player& player, const CheatsSendVo&) {
                                   sendBooks(player, BookList::CHEATS_LIST, player.state<Books>().levels);
                                   sendBooks(player, BookList::CHEATS_END, {});
                               });
    // Both actions share setSlot, which tells them apart by the third parameter and not by the
    // action.
    answerOperation(world, CheatsSendVo::USE_CHEATS, setSlot);
    answerOperation(world, CheatsSendVo::UNUSE_CHEATS, setSlot);
    answerOperation(world, CheatsSendVo::LEARN_CHEATS, [](Player& player, const Params& request) {
        return raiseBook(player, request[0], true);
    });
    answerOperation(world, CheatsSendVo::UPLEVEL_CHEATS, [](Player& player, const Params& request) {
        return raiseBook(player, request[0], false);
    });
    // A level that is a multiple of ten may open a slot, and its colour reaches the client with
    // this message.
    world.onLevelUp([](Player& player) { sendSlots(player, SlotList::SLOT_ONE, {0, 1, 2}); });

    world.veteran([](Player& player) {
        // Every type set in a slot here also has a level, because bookScore subtracts 1 from it
        // and a missing one would count as 0.
        player.state<Books>() = {
            .levels = {{101, 3}, {102, 1}, {103, 2}, {104, 2}, {105, 1}, {107, 1}, {109, 2}},
            .slots = {Slots{101, 104, 0, 105}, Slots{107, 0, 103}, Slots{0, 109}}};
        giveItem(player, scripturePage, 30);
    });
    world.heroOption("book", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        // Sets the level directly, without payment or the limits that raiseBook applies.
        player.state<Books>().levels[numbers[0]] = numbers[1];
        sendBooks(player, BookList::CHEATS_UPDATE, {{numbers[0], numbers[1]}});
    });
}

} // namespace world
