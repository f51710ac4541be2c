// The layer of the world's figures: keeps them in the order in which they stand behind each other, and knows
// the one that the player has selected.
#pragma once

#include "engine/Canvas.h"
#include "engine/GameObject.h"
#include "platform/animation/IAnimatable.h"
#include "platform/utils/TimerUtils.h"

namespace modules::scene {

using platform::Ref;

class RoleCanvas final : public engine::Canvas, public platform::IAnimatable {
public:
    // The layer that Pools names, or null before the application has started.
    static RoleCanvas* current();
    // The figure with this id; null if there is none of that class.
    template <class Figure>
    static Figure* figure(int32_t id) {
        const RoleCanvas* const canvas = current();
        return canvas ? canvas->getObject<Figure>(id) : nullptr;
    }

    // Sorts the figures every twelfth frame: those further down are in front. Riders are above all
    // others, and so are carts, and big monsters while the hero rides.
    void advanceTime(double seconds) override;

    // Selects a figure, or none, and tells everybody. What lies on the ground is never selected.
    void setSelectRole(engine::GameObject* object);
    bool isSelectedObj(int32_t id) const;
    void selectNearMonster();

    // Whether figures take touches; the joystick turns it off while it is held.
    void setEnable(bool enable) { setTouchChildren(enable); }
    // Takes a figure off without disposing it.
    void removeChildByID(int32_t id);

private:
    void sortByDepth();

    platform::TimerUtils rate_{12};
    Ref<engine::GameObject> curObject_;
};

} // namespace modules::scene
