// The final ranking of the last tournament.
#pragma once

#include "modules/warfare/views/WarfareAlert.h"

namespace modules::warfare {

struct LastWeekRankAlert final : WarfareAlert {
    LastWeekRankAlert();
    void construct() override;
    void dispose(bool flag = false) override;
};

} // namespace modules::warfare
