// A monster. Its name tells how strong it is for the hero, and some of them talk.
#pragma once

#include "engine/Role.h"
#include "modules/scene/roles/RoleParts.h"

namespace config {
struct MonsterInfoVo;
}

namespace modules::scene {

class Monster final : public engine::Role {
public:
    using Role::Role;
    void construct() override;
    void advanceTime(double seconds) override;

    void updateName() override;
    void refreshName(); // redraws the name only when its colour has changed
    void refreshUnityName();
    const Ref<engine::TitleField>& unityLabel() const { return unityLabel_; } // the guild's line
    bool isBig() const; // a special monster, such as a world boss

protected:
    Ref<engine::BuffManager> setBuffManager() override { return platform::make<AdvanceBuffManager>(this); }
    std::string showname() const override;
    void idel(uint32_t dir, engine::StateVars vars) override;
    void dead(uint32_t dir, engine::StateVars vars) override;

private:
    const config::MonsterInfoVo* info() const;
    bool isStand() const; // it never moves, not even when it dies
    void speak();

    Ref<engine::TitleField> unityLabel_;
    Ref<ChatBubble> bubble_;
    platform::TimerUtils speech_{300};
    int32_t chatType_ = 0; // the block of lines that it knows; 0: none
    mutable std::string colour_;
};

} // namespace modules::scene
