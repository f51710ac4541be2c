// The heads of the detail boxes: the icon, with the name and the main facts around it.
#pragma once

#include "modules/detailBox/views/BaseSuspendedCell.h"

namespace modules::detailBox {

class TopBaseSuspendedCell final : public RequestCell {
public:
    using RequestCell::RequestCell;
    void construct() override;
};

class SkillTopSuspendedCell final : public RequestCell {
public:
    using RequestCell::RequestCell;
    void construct() override;
};

} // namespace modules::detailBox
