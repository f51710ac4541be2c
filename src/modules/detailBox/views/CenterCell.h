// The middle of a piece of equipment's box: jewelry stars, attributes, effects, gem sockets and suit bonuses.
#pragma once

#include "modules/detailBox/views/BaseSuspendedCell.h"

namespace modules::detailBox {

class CenterBaseSuspendedCell final : public RequestCell {
public:
    using RequestCell::RequestCell;
    void construct() override;

private:
    void stackStars(const Layout& layout);
    void stackAttributes(const Layout& layout);
    void stackSockets();
    void stackSuit(const Layout& layout);
};

} // namespace modules::detailBox
