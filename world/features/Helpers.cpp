// The lists of friends and guild members whom a player can ask for help, in a kalpa or in the card dream.

#include "net/messages/CardBattleMessages.h"
#include "world/features/Guild.h"
#include "world/features/PetCards.h"
#include "world/features/Social.h"

namespace world {

namespace {

// Answers a request for helpers with two messages, the first with the candidates and the second an
// empty one that marks the end. Friends and guild members differ only in where the list comes
// from; both go through sendCandidates. The action of the request is returned in the answer, so
// one handler can serve both the kalpa and the card dream.
void sendCandidates(Player& player, int32_t action, const std::vector<Player*>& candidates) {
    constexpr uint32_t batch = 1, complete = 2;
    for (const uint32_t part : {batch, complete})
        player.send<net::PokerInviteReceVo>(Protocol::MSG_POKER_INVITE, [&](auto& vo) {
            vo.sAction = uint32_t(action);
            vo.nParam1 = part;
            for (Player* const other : candidates) {
                // The player is left out because the guild's member list contains him too.
                if (part == complete || other == &player) continue;
                const auto entry = vo.vos.emplace_back(make<net::PokerInviteVo>());
                entry->idUser = uint32_t(other->id());
                entry->nLookface = uint32_t(other->role->face);
                entry->onLine = isPresent(*other);
                entry->nLev = uint32_t(other->role->level);
                entry->nWarScore = uint32_t(other->role->score);
                entry->szName = other->role->name;
            }
        });
}

void sendFriends(Player& player, const CardRequest& request) {
    sendCandidates(player, request.action, friendsOf(player));
}

void sendGuildMembers(Player& player, const CardRequest& request) {
    const auto* const own = guild::guildOf(player);
    // Without a guild the list is empty, but both messages are still sent, so the request gets its
    // end mark.
    sendCandidates(player, request.action,
                   own ? guild::membersOf(player.world, *own) : std::vector<Player*>());
}

} // namespace

void addHelpers(World& world) {
    for (const int32_t action :
         {CardRequest::REQUEST_KAPLA_FRIENDLIST, CardRequest::REQUEST_POKER_FRIENDLIST})
        world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, action, sendFriends);
    for (const int32_t action : {CardRequest::REQUEST_KAPLA_UNITYLIST, CardRequest::REQUEST_POKER_UNITYLIST})
        world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, action, sendGuildMembers);
}

} // namespace world
