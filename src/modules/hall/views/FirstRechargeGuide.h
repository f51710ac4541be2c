// The pop-up with which the server shows the reward for a first top-up, and leads to the packages.
#pragma once

#include "net/messages/AwardMessages.h"
#include "widgets/View.h"

namespace modules::hall {

class FirstRechargeGuide final : public PopUp, public IShowsScene {
public:
    using Manager = NormalWindowManager;
    static constexpr std::string_view NAME = "FirstRechargeGuide";

    // Without a reward it shows no icons.
    explicit FirstRechargeGuide(Ref<net::RechAwardVo> reward)
        : PopUp("首次充值送大礼", Layout("rechAward", "guide").stageShare()), reward_(std::move(reward)) {}
    void construct() override;

private:
    Ref<net::RechAwardVo> reward_;
};

} // namespace modules::hall
