// The bar that fills while the hero gathers something.
#pragma once

namespace modules::scene {

struct PickHandler {
    PickHandler() = delete;
    static void breakPick(); // he does something else
};

} // namespace modules::scene
