// The animal or cloud under a rider. It also stands alone where a window shows a mount.
#pragma once

#include "engine/AnimationUnit.h"

namespace modules::scene {

using platform::Ref;

// What a player has to do with his mount.
struct MountConfig {
    enum State : uint32_t {
        READING = 1, // getting on: the mount's pictures are on their way
        RIDERING = 2,
        IDEL = 3, // there is none
        HIDE = 4  // there is one, and it is not shown
    };
    // How far a rider moves: up onto a mount, and down again where there is none.
    static constexpr int getDepth(int32_t mountType) { return mountType == 0 ? 40 : -40; }
};

class Mount final : public engine::AnimationUnit {
public:
    explicit Mount(int32_t look = 0) : AnimationUnit(look, "mount") {}
    void construct() override;
    void dispose(bool flag = false) override;

    uint32_t state = MountConfig::IDEL;

    // Takes another mount, or none, and loads its pictures; riderComplete() shows it.
    void readyRider(int32_t look, uint32_t dir = 0);
    void riderComplete();
    void hide();
    // Turns the way that this kind of mount is drawn in.
    void activate(std::string_view action, uint32_t dir, bool reset, int first = 0);
    // The rider was pushed back, or died while he got on.
    void kickBack();
    // How much higher a rider's labels are.
    int offsetY() const { return state == MountConfig::HIDE || state == MountConfig::IDEL ? 0 : -40; }

    // While its rider jumps an arc, the mount follows on the ground: its picture slides from the one point to
    // the other, a step with each call, below everybody on the layer.
    void jump(platform::Point from, platform::Point to, uint32_t dir);
    void getTail(platform::Container& layer);
    void destoryTail();

protected:
    int rate() const override;

private:
    void appear();

    Ref<GameUnit> trail_;
    platform::Point trailAt_, trailEnd_;
    double lastDistance_ = 0;
    int step_ = 0;
};

} // namespace modules::scene
