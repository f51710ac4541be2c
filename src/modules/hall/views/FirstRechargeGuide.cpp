/*
 * Lays out the pop-up by cutting rows from one area: the button's row from the bottom, the offer
 * from the top, and the rest for the reward's icons. The button leads on to the recharge view.
 */
#include "modules/hall/views/FirstRechargeGuide.h"

#include "modules/hall/RechAwardLogic.h"
#include "widgets/PrizeStrip.h"

namespace modules::hall {

void FirstRechargeGuide::construct() {
    constexpr double gap = 6;
    PopUp::construct();
    setName("FirstRechargeGuide");
    Area rest = area().inset(gap);
    const auto topUp = add<SkinButton>(SkinButton::Skins{"RechNormal", "RechDown"});
    topUp->setName("goTopUp");
    placeRow({add<UiLabel>("心动不如行动，现在就去", colours::title, fontSize(16)), topUp}, gap)
        .right(rest)
        .centreY(rest.cutBottom(topUp->height(), gap));
    const auto offer =
        add<MarkupLabel>("充值任意金额就可领取价值2888元宝的礼物哦！", colours::yellow, fontSize(14));
    place(offer).centre(rest.cutTop(offer->height(), gap));
    place(add<Background>("SubBg14")).fill(rest);
    // The reward is null when the server's reply had no entry for the first top-up.
    if (reward_) add<PrizeStrip>(rest, PrizeStrip::EVEN)->show(RechAwardLogic::getShowItems(*reward_));
    topUp->onClick(this, [this] {
        // Closes itself first, so that it does not remain open over what the event opens.
        close();
        net::raise(UiEvent::SHOW_RECHARGE);
    });
}

} // namespace modules::hall
