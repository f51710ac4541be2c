// The game's ready-made buttons, panels, icons and windows in their states: ./run --show gallery
#pragma once

#include "framework/Observer.h"

namespace app {

class Gallery final : public framework::Observer {
public:
    Gallery() : Observer("Gallery") {}
    void construct() override;
};

} // namespace app
