// The guild members who call for help with their carts, each for twenty seconds.
#pragma once

#include "widgets/View.h"
#include "widgets/WindowManagers.h"

namespace modules::escort {

class CarSOSWindow final : public PopUp {
public:
    static constexpr std::string_view NAME = "CarSOSWindow";

    CarSOSWindow() : PopUp("运镖求助", Layout("contests", "carSOS").stageShare()) {}
    void construct() override;

    // Forgets the requests that have run out. False when none is left.
    static bool keepCurrent();
    // Shows the stored requests, and asks to be closed when none is left.
    void refresh();

private:
    void refreshTime();

    Ref<ScrollList> list_;
    std::vector<int32_t> answered_; // these do not bring the window back after the journey to the cart
};

} // namespace modules::escort
