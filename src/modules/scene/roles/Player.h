// A player's character: a body with a weapon, on a mount or on foot, under a plate with his name, guild, team
// and buffs. The hero is one, too.
//
// A rider stands still on his mount. A jump is an arc for riders; on foot it is a quick dash.
#pragma once

#include "config/RoleRecords.h"
#include "engine/Role.h"
#include "modules/scene/roles/Mount.h"
#include "modules/scene/roles/RoleParts.h"
#include "modules/scene/roles/Weapon.h"

namespace modules::scene {

class Player : public engine::Role {
public:
    using Point = platform::Point;
    static constexpr uint32_t JUMP_HEIGHT = 100;

    using Role::Role;
    void construct() override;
    void initilize() override;

    // Redraws the plate over the head and puts everything on it in its place.
    void updateName() override;
    // The flag beside the name: 1 leads a team, 2 is in the hero's, 3 in another one, 0 in none.
    void showTeam(int32_t teamType);
    void updateWeapon(uint32_t weapon);
    void avator(int skin) override;
    void hideable(bool visible) override;
    // The dead stay down: only reborn(), or a new state, lifts them up.
    void stopMove(bool reset = false) override;

    // He is on his mount now, or back on it after a jump.
    void showMount();
    // Has a mount that is not hidden.
    bool isMounted() const;
    Mount& mount() const { return *mount_; }
    const Ref<engine::TitleField>& unityLabel() const { return unityLabel_; } // the guild's line

    // To a point of the map. False when he cannot.
    virtual bool doJump(Point landing, uint32_t height = JUMP_HEIGHT);
    bool jumping() const { return jumping_; }
    // Nothing happens while he attacks, jumps or is dead.
    void doAttack(platform::Callback<> callback, uint32_t dir, int motion = 0) override;

protected:
    Ref<engine::Move> setMove() override;
    Ref<engine::BuffManager> setBuffManager() override;
    std::string showname() const override;

    virtual bool jumpsInArc() const; // else a jump is a dash
    void moveInitilize(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep) override;
    void endRoad(const std::string& action) override;
    void updatePosition(const std::string& action, uint32_t dir, bool hasStep = true) override;
    void updatePostionData(uint32_t dir) override;

    void idel(uint32_t dir, engine::StateVars vars) override;
    void run(uint32_t dir, engine::StateVars vars) override;
    void attack(uint32_t dir, engine::StateVars vars) override;
    void dead(uint32_t dir, engine::StateVars vars) override;
    void jump(uint32_t dir, engine::StateVars vars);

    config::PlayerVo* player() const;
    bool riding() const { return mount_ && mount_->state == MountConfig::RIDERING; }

private:
    void onSheet();
    void takeOff();
    void land();
    void showPlate(bool visible);

    Ref<Mount> mount_;
    Ref<Weapon> weapon_;
    Ref<engine::TitleField> unityLabel_;
    Ref<platform::Picture> teamFlag_;
    Ref<AdvanceBuffManager> buffIcons_;
    Ref<AdvanceMove> jumpMove_;
    bool jumping_ = false;
    bool inAir_ = false; // his plate is hidden
};

} // namespace modules::scene
