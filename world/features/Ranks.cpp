// The rankings of players and guilds.

#include "net/messages/RankMessages.h"
#include "world/Lists.h"
#include "world/features/Guild.h"
#include "world/features/PetCards.h"
#include "world/features/Social.h"

namespace world {

namespace {

using config::RankVo;
using Code = net::RankReceive;
using Entries = std::vector<Ref<RankVo>>;

// Limits the list before the player's own place is looked up, so anyone below the twentieth counts
// as unranked.
constexpr size_t longest = 20;

int32_t equipmentScore(Player& player) {
    int32_t sum = 0;
    for (const auto& item : player.items)
        if (wornItem(player, item->position) == item) sum += item->score;
    return sum;
}

// Gives the rated pet, or else the first mount among the animals. Null keeps the player off that
// list altogether.
Ref<config::PetVo> animalOf(Player& player, int32_t code) {
    if (code == Code::RANK_PET) return ratedPet(player);
    for (const auto& animal : player.pets)
        if (animal->sortType == config::PetVo::MOUNT_SORT_TYPE) return animal;
    return nullptr;
}

// A pet is called after its main card, a mount after its form.
std::string nameOf(const config::PetVo& animal) {
    if (const auto* const card = tables().pokerTypeCfg.find(animal.dwLookface)) return card->name;
    const auto* const form = tables().itemCfg.find(animal.dwLookface);
    return form ? form->name : animal.name;
}

// Townsfolk wear next to nothing, so their equipment's score is made up from their combat power.
Ref<RankVo> entryOf(Player& player, int32_t code, bool isTownsman) {
    const config::PlayerVo& role = *player.role;
    const auto entry = make<RankVo>();
    entry->id = role.id;
    entry->playerName = role.name;
    entry->level = role.level;
    // prop2 breaks ties in the sort: experience on the level list, combat power elsewhere. On the
    // RANK_SCORE list prop1 is left alone, so prop2 alone decides.
    entry->prop2 = int32_t(code == Code::RANK_LEVEL ? role.exp : role.score);
    if (code == Code::RANK_EQUIP) {
        // On this list the level field carries the role's id. The order is not affected, since
        // only the level list sorts by that field.
        entry->level = role.id;
        entry->exData2 = uint32_t(role.id);
        // A townsman with a combat power of 1000 gets an equipment score of 250.
        entry->prop1 = isTownsman ? role.score / 4 : equipmentScore(player);
    } else if (code == Code::RANK_PET || code == Code::RANK_MOUNT) {
        const auto animal = animalOf(player, code);
        if (!animal) return nullptr;
        entry->propName = nameOf(*animal);
        entry->prop1 = animal->dwScore;
        // Replaces the combat power set above, so animals with equal scores are ordered by id, the
        // higher first.
        entry->prop2 = animal->id;
    }
    return entry;
}

Entries rankPlayers(World& world, int32_t code) {
    const auto folk = townsfolk(world);
    Entries entries;
    for (const auto& player : world.game->players())
        if (const auto entry = entryOf(*player, code, std::ranges::count(folk, player.get()) > 0))
            entries.push_back(entry);
    // Sorts downwards by value, then by prop2: level 40 with 500 experience comes before level 40
    // with 300, and both before level 39. Full ties keep the order of the players.
    std::ranges::stable_sort(entries, std::greater(), [code](const auto& entry) {
        return std::pair(code == Code::RANK_LEVEL ? entry->level : entry->prop1, entry->prop2);
    });
    return entries;
}

// Guilds are ordered by level, then by the summed combat power of their members. A guild without
// members stays on the list with an empty player name.
Entries rankGuilds(World& world) {
    Entries entries;
    for (const auto& [id, record] : guild::guilds(world)) {
        const auto members = guild::membersOf(world, record);
        const auto& entry = entries.emplace_back(make<RankVo>());
        entry->id = id;
        entry->propName = record.name;
        entry->level = int32_t(record.level);
        entry->playerName = members.empty() ? "" : members.front()->role->name;
        for (const Player* const member : members) entry->prop1 += member->role->score;
    }
    std::ranges::stable_sort(entries, std::greater(),
                             [](const auto& entry) { return std::pair(entry->level, entry->prop1); });
    return entries;
}

void answerPage(Player& player, const net::RankSendVo& request) {
    const bool ofGuilds = request.action == Code::RANK_UNITY;
    Entries entries = ofGuilds ? rankGuilds(player.world) : rankPlayers(player.world, request.action);
    entries.resize(std::min(entries.size(), longest));
    // Counts from 0 and stays empty if the player or his guild is not among the rows kept.
    std::optional<size_t> own;
    for (size_t i = 0; i < entries.size(); ++i)
        if (entries[i]->id == (ofGuilds ? player.role->unityId : player.id())) own = i;
    sendRanking(player, request.action, request.page, request.param2, entries, own);
}

// Looks the guild up by rank in the full list, not the shortened one, so rank 25 is answered too
// if there are that many guilds.
void answerGuildValues(Player& player, const net::RankExtendSendVo& request) {
    const Entries entries = rankGuilds(player.world);
    player.send<net::RankExtendReceiveVo>(Protocol::MSG_RANKEXTEND, [&](auto& reply) {
        reply.action = request.action;
        reply.type = request.type;
        reply.rank = request.rank;
        // Ranks count from 1. Outside the list the result is 1 and no values follow; this test
        // also guards the index below.
        reply.result = request.rank < 1 || request.rank > entries.size();
        if (reply.result != 0) return;
        reply.params.push_back(uint32_t(entries[request.rank - 1]->level));
        reply.params.push_back(uint32_t(entries[request.rank - 1]->prop1));
    });
}

} // namespace

// Sends one page of a list that is already sorted. The message gives the total number of entries
// beside the page's rows, and the player's own place counted from 0, or 9999 if he has none.
void sendRanking(Player& player, int32_t code, int32_t page, int32_t rows, const Entries& entries,
                 std::optional<size_t> own) {
    constexpr size_t unranked = 9999;
    player.send<net::RankReceiveVo>(Protocol::MSG_TOPLIST, [&](auto& reply) {
        reply.action = code;
        reply.page = page;
        reply.type = int32_t(own.value_or(unranked));
        reply.param1 = uint32_t(entries.size());
        for (const auto& entry : pageOf(entries, page, rows)) reply.rankArr.push_back(entry);
    });
}

void addRanks(World& world) {
    // All six lists share one handler, which picks the ranking by the action of the request.
    for (const int32_t code : {Code::RANK_LEVEL, Code::RANK_SCORE, Code::RANK_PET, Code::RANK_MOUNT,
                               Code::RANK_EQUIP, Code::RANK_UNITY})
        world.answer<net::RankSendVo>(Protocol::MSG_TOPLIST, code, answerPage);
    world.answer<net::RankExtendSendVo>(Protocol::MSG_RANKEXTEND, answerGuildValues);
}

} // namespace world
