// The stick that steers the hero in eight directions. While it is held it hands him one short road after the
// other.
#pragma once

#include "engine/Interfaces.h"
#include "engine/StageProxy.h"
#include "widgets/View.h"

namespace modules::mainUi {

// Its origin is the stick's centre at rest.
class Joystick final : public UiPage, public engine::IJoystick {
public:
    void construct() override;
    void dispose(bool flag = false) override;

    void onTouchBegin(engine::StagePress press);
    // The hero has ended a road or landed a blow.
    void toBeContinue();

private:
    void onTouchMove(platform::PointerEvent& touch);
    void onTouchEnd(platform::PointerEvent& touch);
    void wake();
    void release();

    Ref<UiPage> stick_;
    Ref<Picture> face_;
    std::optional<int> touchId_; // of the finger that holds the stick
    uint32_t direction_ = 0;     // a keypad code; 0: not steering
    platform::Clock::Timer pendingRoad_ = 0, waking_ = 0;
};

} // namespace modules::mainUi
