// Whom the hero may attack, by his PK mode and the place.
#pragma once

namespace modules::scene {

struct PkModelState {
    PkModelState() = delete;
    static void initilize();
};

} // namespace modules::scene
