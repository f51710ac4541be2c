// The hero's guild. Its record and its five paged lists are in net::UnityLists, where the messages fill them.
#pragma once

#include "net/messages/ContestMessages.h"
#include "net/messages/GuildMessages.h"
#include "net/messages/GuildServiceMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "stores/CustomPools.h"
#include "stores/Store.h"
#include "stores/UnityDepot.h"

#include <map>

namespace config {
struct VipDesVo;
}

namespace stores {

// The hero's escort cart.
struct UnityCarTempVo : platform::Object {
    uint32_t id = 0, level = 0;        // the id is the hero's
    std::map<int32_t, int32_t> counts; // free uses left, by skill id
};

// An invitation to join a guild.
struct UnityInviteVo : platform::Object {
    uint32_t unityId = 0;
    std::string unityName, unityLeaderName;
};

// What the hero knows as a member of one particular guild.
struct UnityMembership {
    int32_t guildId = 0; // that guild, for UnityLists, too; 0 for none
    UnityDepot depot;
    RecordList<net::UnityMeritVo, &net::UnityMeritVo::type> merits; // guild skills
    RecordList<config::UnityStoreItemVo> storeItems;                // the guild shop
    bool isStoreOpen = false;
    RecordList<net::UnityHelpVo, &net::UnityHelpVo::idUser> helps; // members whose carts are attacked
    Ref<net::UnityActivityInfoReceVo> unityActivityInfo;
};

// What does not depend on the guild that he is in.
struct UnityWorld {
    // The guilds allied with his own, see isMyUnityJoin. They may be told before he is in that guild.
    std::vector<int32_t> myUnityJoinList;

    // Invitations in order of arrival, and their guild ids. A guild may stand there twice.
    std::vector<Ref<UnityInviteVo>> inviteJoinUnity;
    Ids inviteJoinUnityData;

    std::vector<Ref<net::UnityLandVo>> lands;
    int32_t unityLandWarState = 0; // the war for territory: 0 not open, 1 altars can be attacked, 2 guarded

    uint32_t carCurBlood = 0, carMaxBlood = 0; // the health of the hero's cart
    Ref<UnityCarTempVo> unityCarTempVo;
    Ref<net::PlayerSmallActionReceiveVo> unityCarAwardVo;

    Ref<net::LeagueSignInfoReceVo> leagueSignInfoVo;
    RecordList<net::LeagueSignInfoVo, &net::LeagueSignInfoVo::idSyn> leagueSigns; // guilds that signed up
    Ref<net::LeagueProcessReceVo> leagueRecordVo, leagueScheduleVo;
};

class UnityCustonRoles : public net::UnityLists, public UnityMembership, public UnityWorld, public Store {
public:
    bool isHasUnity() const;
    bool isMyUnityJoin(int32_t unityId) const; // whether a guild is the hero's own or allied with it
    uint32_t getMyLandNum() const;
    std::vector<int32_t> getMeritIds() const; // ascending
    // The descriptions of the guild rights, in display order.
    static std::vector<config::VipDesVo*> unityJurisdictionConfigData();

    void addInvite(Ref<UnityInviteVo> invite);
    void removeInviteData(int32_t unityId); // the first invitation of that guild
    void clearInvites();
    void removeJoinData(int32_t playerId); // an applicant

    void clearLeagueSign();
    // The positions of the matches in leagueRecordVo and leagueScheduleVo, by which views address them.
    std::vector<int32_t> getRecordIds() const;
    std::vector<int32_t> getScheduleIds() const;

    // Empties UnityLists and UnityMembership if the hero is no longer in the guild that they are about.
    bool followHero(); // whether he has moved
    void dispose() override;
};

} // namespace stores
