// What a player holds in his hand, drawn over his body in step with it.
#pragma once

#include "engine/AnimationUnit.h"

namespace modules::scene {

class Weapon final : public engine::AnimationUnit {
public:
    // A weapon is told as an item's type and one more digit, which does not change its look; 0 is none.
    explicit Weapon(uint32_t weapon = 0, int32_t playerId = 0);
    void construct() override;

    void changeWeapon(uint32_t weapon);
    // A dead player's weapon is gone until he moves again.
    void activate(std::string_view action, uint32_t dir, bool reset, int first = 0);
    void update() override;
    // Not every body can hold one, and the hero's own is always shown.
    void hideableWeapon(bool visible, int32_t skin);

private:
    static int32_t modelOf(uint32_t weapon);

    int32_t playerId_;
    bool dead_ = false;
};

} // namespace modules::scene
