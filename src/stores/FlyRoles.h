// Ascension: the records of the hero and of every player in view, and the kalpa, the trial between two
// orders.
#pragma once

#include "net/messages/GrowthMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "stores/CustomPools.h"
#include "stores/SupportCandidates.h"

namespace stores {

// By player id.
struct FlyRoles : RecordList<net::FlyRoleVo, &net::FlyRoleVo::userId> {
    Ref<net::PlayerSmallActionReceiveVo> flyPropVo; // the attributes that ascension gives the hero

    net::FlyRoleVo* getVoById(int32_t userId) const { return get(userId); }
};

// The latest replies about the kalpa, and who can help in it.
struct KaplaCustomPools : SupportCandidates {
    Ref<net::KaplaReceiveVo> kaplaInfoVo;
    Ref<net::KaplaInviteReceVo> kaplaInviteVo;
    Ref<net::PlayerSmallActionReceiveVo> kaplaSkillFreeVo; // free uses of the trial's skills
};

} // namespace stores
