// Presents what the hero has gained: features as they open, and gifts of equipment, skills and pet cards.
#pragma once

#include "platform/core/Object.h"

#include <functional>

namespace modules::openSystem {

// The second parameter of UiEvent::GET_EQUIP_SHOW: what is to be done when the pop-up closes.
struct CloseCallback : platform::Object {
    explicit CloseCallback(std::function<void()> call) : call(std::move(call)) {}
    std::function<void()> call;
};

} // namespace modules::openSystem
