// The root of the display: the program's layers, one above the other.
#pragma once

#include "engine/debug/Stats.h"
#include "platform/display/Container.h"

namespace app {

class Main : public platform::Container {
public:
    // Layers come in ascending order, without gaps; any other index is an error. Without a layer an empty one
    // is made, without a name it is called "layer_" and the index.
    void registerLayer(int index, std::string name = "", platform::Ref<platform::Container> layer = nullptr);

    // Shows the figures for developers.
    void setDebug(bool flag);

private:
    platform::Ref<engine::Stats> stats_;
};

} // namespace app
