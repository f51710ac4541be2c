// Nine covered cards, of which the player flips as many as his consecutive logins allow.
#pragma once

#include "widgets/View.h"

namespace config {
struct ItemVo;
}

namespace modules::loginPrize {

class LoginPrizeCell;

class LoginPrizeWindow final : public NoTileWindow, public IShowsScene {
public:
    using Manager = NormalWindowManager;
    static constexpr std::string_view NAME = "LoginPrizeWindow";

    LoginPrizeWindow();
    void construct() override;

    void refresh();
    void openSinglePrizeItem(const Ref<config::ItemVo>& item);

private:
    void addCards(Area half);
    void addLegend(Area half);
    void addExtraPrize(Area where);
    void showFlipsLeft();
    void flip(LoginPrizeCell& card);
    void lock(bool flag);
    void uncoverAll();

    Ref<UiPage> page_;
    Ref<MarkupLabel> flips_;
    std::vector<LoginPrizeCell*> cards_; // children of the page
    LoginPrizeCell* waiting_ = nullptr;  // for the server's prize
    platform::Clock::Timer unlock_ = 0, ending_ = 0;
};

} // namespace modules::loginPrize
