// The box in which the player ticks friends and guild members to ask for help, in a kalpa or in a card
// battle. It redraws at DreamLinkManage::updateInvite; the caller requests both lists after showing it.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace stores {
struct SupportCandidates;
}

namespace modules::djinni {

struct HelperChoice {
    std::string renderId;                  // for AlertPage::closeRender
    stores::SupportCandidates* candidates; // emptied when the box opens and when it closes
    uint32_t limit = 5;
    // Gets at least one id, in the order of the ticks. The box closes if it returns true.
    std::function<bool(const std::vector<int32_t>&)> request;
};

void showHelperPicker(HelperChoice choice);

} // namespace modules::djinni
