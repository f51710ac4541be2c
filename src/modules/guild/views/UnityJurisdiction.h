// The table of what each guild job may do.
#pragma once

#include "modules/guild/views/Overlay.h"

namespace modules::guild {

class UnityJurisdiction : public Overlay {
public:
    explicit UnityJurisdiction(const Area& host) : Overlay(host, "帮派职位权限", 0.62) {}
    void construct() override;
};

} // namespace modules::guild
