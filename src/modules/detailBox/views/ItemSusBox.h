// The boxes that describe an item, a piece of equipment or a skill.
#pragma once

#include "modules/detailBox/SuspendedBox.h"

namespace modules::detailBox {

struct ItemSusBox final : SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

struct EquipSusBox final : SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

struct SkillSusBox final : SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

} // namespace modules::detailBox
