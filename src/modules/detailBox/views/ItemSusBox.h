// The boxes that describe an item, a piece of equipment or a skill.
#pragma once

#include "widgets/SuspendedBox.h"

namespace modules::detailBox {

struct ItemSusBox final : widgets::SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

struct EquipSusBox final : widgets::SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

struct SkillSusBox final : widgets::SuspendedBox {
    using SuspendedBox::SuspendedBox;
    void construct() override;
};

} // namespace modules::detailBox
