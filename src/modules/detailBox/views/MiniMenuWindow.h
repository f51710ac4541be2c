// The action menu beside a player's name: a title and one button for each entry of the request.
#pragma once

#include "widgets/SuspendedBox.h"

namespace modules::detailBox {

class MiniMenuWindow final : public widgets::SuspendedBox {
public:
    using SuspendedBox::SuspendedBox;
    void construct() override;

private:
    void choose(const config::DetailVo& entry);
};

} // namespace modules::detailBox
