// A pet. The hero's own follows him and reports where it goes; others go where they are told.
#pragma once

#include "engine/Role.h"

namespace modules::scene {

class Pet final : public engine::Role {
public:
    using Cell = engine::Cell;

    using Role::Role;
    void construct() override;

    // Another player's pet runs there; false when it cannot.
    bool doRun(Cell cell);
    // The hero is at that cell: his pet comes near, or stops when it is.
    void setPosition(Cell hero);
    // The hero has jumped away.
    void setPositionByJump(Cell landing);
    void changeSkin(int32_t skin);

    void hideable(bool visible) override;

protected:
    std::string showname() const override;
    void syncServer(const std::string& action) override;
    void moveComplete(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep) override;
    void updatePosition(const std::string& action, uint32_t dir, bool hasStep = true) override;

private:
    bool isOwn() const; // the hero's
    void runTo(Cell cell);
};

} // namespace modules::scene
