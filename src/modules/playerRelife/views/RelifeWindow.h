// Stands over the field while the hero is dead: names his killer, gives advice, and counts down to his
// return.
#pragma once

#include "modules/playerRelife/RelifeMath.h"
#include "widgets/View.h"

namespace modules::playerRelife {

class StrongsLinkPage;

class RelifeWindow final : public TitleWindow {
public:
    static constexpr std::string_view NAME = "RelifeWindow";

    RelifeWindow();
    ~RelifeWindow() override;
    void construct() override;

    void updateStrongInfo();

private:
    Area addTitleBar();
    void showCountdown();
    void onSecond();
    void endCountdown();
    void onButton();
    void reviveAndClose(Payment payment);

    int64_t opened_ = platform::clock().now();
    int32_t secondsLeft_;
    platform::Clock::Timer countdown_ = 0;
    Ref<StrongsLinkPage> links_;
    Ref<YellowButton> button_;
    Ref<MarkupLabel> outlook_;
};

} // namespace modules::playerRelife
