// The prizes of a ranking activity, and who has won them.
#pragma once

#include "widgets/SuspendedBox.h"

namespace modules::detailBox {

struct RankActivityBox final : widgets::SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

} // namespace modules::detailBox
