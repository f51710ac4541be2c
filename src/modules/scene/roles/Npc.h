// People who only stand: those who talk and give tasks, and the statues of the best players.
#pragma once

#include "engine/Animal.h"

namespace modules::scene {

using platform::Ref;

class NPC final : public engine::Animal {
public:
    using Animal::Animal;
    // What he has for the hero: 1 a task to take, 2 one under way, 3 one to hand in. A mark only ever gives
    // way to a higher one; 0 takes it away.
    void showTask(uint32_t mark);
    uint32_t task() const { return task_; }

protected:
    std::string showname() const override;
    void idel(uint32_t dir, engine::StateVars vars) override;

private:
    uint32_t task_ = 0;
    Ref<engine::SimpleEffect> effect_;
};

class Portrait final : public engine::Animal {
public:
    using Animal::Animal;
    void initilize() override;
    void updateName() override;

protected:
    std::string showname() const override;
    void idel(uint32_t dir, engine::StateVars vars) override;

private:
    Ref<engine::TitleField> unityLabel_; // the guild's line
};

} // namespace modules::scene
