// The prizes of a ranking activity, and who has won them.
#pragma once

#include "modules/detailBox/SuspendedBox.h"

namespace modules::detailBox {

struct RankActivityBox final : SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

} // namespace modules::detailBox
