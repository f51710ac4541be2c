// The card dream's rankings of this period and the last one, which the townsfolk fill.

#include "net/messages/RankMessages.h"
#include "world/features/CardDream.h"
#include "world/features/Social.h"

namespace world {

namespace {

using Code = net::RankReceive;
using Entries = std::vector<Ref<config::RankVo>>;

constexpr int32_t askOwnEntry = 101;

Ref<config::RankVo> entryOf(const Player& player, const dream::Record& record) {
    const auto entry = make<config::RankVo>();
    entry->playerName = player.role->name;
    entry->prop1 = record.fights;
    entry->prop2 = record.highestLevel;
    entry->id = record.score;
    return entry;
}

// Made up from a townsman's level and id, and different for each period.
dream::Record sampleRecord(const Player& player, int32_t code) {
    const int32_t level = player.role->level, fights = level / 3 + player.id() * code % 17;
    return {fights, level + fights, fights * level * 6};
}

// A player is on this period's list from his first fight on.
Entries rankingOf(Player& player, int32_t code) {
    Entries entries;
    for (const Player* const other : townsfolk(player.world))
        entries.push_back(entryOf(*other, sampleRecord(*other, code)));
    const auto& own = player.state<dream::Record>();
    if (code == Code::RANK_THIS_DREAM && own.fights > 0) entries.push_back(entryOf(player, own));
    std::ranges::stable_sort(entries, std::greater(), [](const auto& entry) { return entry->id; });
    return entries;
}

void answerPage(Player& player, const net::RankSendVo& request) {
    const Entries entries = rankingOf(player, request.action);
    std::optional<size_t> own;
    for (size_t i = 0; i < entries.size(); ++i)
        if (entries[i]->playerName == player.role->name) own = i;
    sendRanking(player, request.action, request.page, request.param2, entries, own);
}

void answerOwnEntry(Player& player, const net::RankSendVo&) {
    player.send<net::RankReceiveVo>(Protocol::MSG_TOPLIST, [&](auto& reply) {
        reply.action = Code::RANK_OWN_DREAM;
        reply.rankArr.push_back(entryOf(player, {})); // no player took part in the last period
    });
}

} // namespace

void addCardDreamRanks(World& world) {
    for (const int32_t code : {Code::RANK_THIS_DREAM, Code::RANK_LAST_DREAM})
        world.answer<net::RankSendVo>(Protocol::MSG_TOPLIST, code, answerPage);
    world.answer<net::RankSendVo>(Protocol::MSG_TOPLIST, askOwnEntry, answerOwnEntry);
    world.smallAction(Small::QUERY_DREAM_SCORE, [](Player& player, const Params&) {
        sendSmallAction(player, Small::MSG_DREAM_SCORE, {0, player.state<dream::Record>().score});
    });
}

} // namespace world
