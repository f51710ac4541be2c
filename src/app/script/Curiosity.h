// What the wild finger remembers: how often it has touched each object, and which objects a touch brought up.
#pragma once

#include "app/script/Touchables.h"

#include <map>
#include <set>

namespace app {

class Curiosity {
public:
    // Takes note of the screen. What is new on it is put down to the last touch.
    void see(const std::vector<Touchable>& touchables);
    void touched(const Touchable& touchable);

    // How much each object attracts: most if it was never touched, or has led to others that were not.
    std::vector<double> weights(const std::vector<Touchable>& touchables);

private:
    struct Memory {
        int touches = 0;
        std::set<Memory*> broughtUp;
    };
    static int untouchedBehind(const Memory& start);

    std::map<std::string, Memory> memories_;
    std::map<std::string, int> familyTouches_;
    std::set<Memory*> onScreen_;
    Memory* last_ = nullptr;
};

} // namespace app
