// The bag of the role window, with the buttons for refilling the packs and for selling.
#pragma once

#include "modules/bag/Bag.h"

namespace modules::bag {

class RoleBag : public Bag {
public:
    using Bag::Bag;
    void construct() override;
};

} // namespace modules::bag
