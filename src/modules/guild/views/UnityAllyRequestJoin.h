// The panel of the guilds that ask the hero's guild for an alliance.
#pragma once

#include "modules/guild/views/Overlay.h"

namespace modules::guild {

class UnityAllyRequestJoin : public Overlay {
public:
    explicit UnityAllyRequestJoin(const Area& host) : Overlay(host, "联盟申请列表", 0.66) {}
    void construct() override;
};

} // namespace modules::guild
