// The servers as a developer wants them: all maps of the sample resources have their inhabitants, and some
// travellers are on their way.
#pragma once

#include "world/Travellers.h"
#include "world/World.h"

namespace world {

class Playground : public World {
public:
    Playground(); // reads the tables of the install folder
    // Where a client with the settings of this run looks for them.
    static Ports portsOfSettings();

private:
    Ref<Travellers> travellers_;
};

} // namespace world
