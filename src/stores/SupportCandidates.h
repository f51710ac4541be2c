// The friends and guild members whom the hero can ask for help, in a kalpa or in a card battle.
#pragma once

#include "net/messages/CardBattleMessages.h"
#include "stores/RecordList.h"

namespace stores {

struct SupportCandidates {
    RecordList<net::PokerInviteVo, &net::PokerInviteVo::idUser> friends, unityMembers;

    // Looks among the friends first.
    net::PokerInviteVo* getInvite(int32_t id) const {
        return friends.has(id) ? friends.get(id) : unityMembers.get(id);
    }
    void clearInvite() {
        friends.clear();
        unityMembers.clear();
    }
};

} // namespace stores
