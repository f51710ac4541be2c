// The script step `long texts`: names, texts and numbers become as long as they get in the real game.
#pragma once

#include "world/World.h"

namespace world {

class LongTexts {
public:
    explicit LongTexts(World& world);
    ~LongTexts();
    LongTexts(const LongTexts&) = delete;

private:
    void begin();

    World& world_;
};

} // namespace world
