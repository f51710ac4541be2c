// The whole program as the runtime shows it: the game, or a page for developers in place of its login.
#pragma once

#include "app/GameInit.h"

namespace app {

class KT2Gane final : public GameInit {
public:
    void construct() override;
};

} // namespace app
