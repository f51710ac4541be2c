// The panel of the players who have applied to the hero's guild.
#pragma once

#include "modules/guild/views/Overlay.h"

namespace modules::guild {

class UnityRequestJoin : public Overlay {
public:
    explicit UnityRequestJoin(const Area& host) : Overlay(host, "申请列表", 0.6) {}
    void construct() override;
};

} // namespace modules::guild
