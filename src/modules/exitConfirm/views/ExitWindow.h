// Lists what the player can still do today, and asks whether he really wants to leave the game.
#pragma once

#include "widgets/View.h"

namespace modules::exitConfirm {

class ExitWindow final : public PopUp {
public:
    static constexpr std::string_view NAME = "ExitWindow";
    using Manager = NormalWindowManager; // the windows that its rows open have to come in front of it

    ExitWindow();
    void construct() override;
    void dispose(bool flag = false) override;

    void updateTips();

private:
    Ref<ScrollList> list_;
};

} // namespace modules::exitConfirm
