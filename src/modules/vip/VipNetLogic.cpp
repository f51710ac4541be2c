#include "modules/vip/VipNetLogic.h"

#include "framework/Application.h"
#include "modules/vip/VipData.h"
#include "net/Handlers.h"
#include "net/Requests.h"
#include "net/messages/CharacterMessages.h"

namespace modules::vip {

// The code of a level gift is its level; those of the daily gifts follow.
static void getAward(int32_t code) {
    constexpr int32_t giftScript = 1205;
    net::runScript(giftScript, {code});
}

void VipNetLogic::getLevelAward(int32_t level) {
    getAward(level);
}

void VipNetLogic::getDayAward(int32_t level) {
    constexpr int32_t levelGifts = 10;
    getAward(levelGifts + level);
}

void addCommands(framework::Application& application) {
    using net::UserAttVo;
    auto& handlers = net::Attributes::handlers;
    handlers[net::UserAttType::DAY_MASK_HI].on(
        &application, [](const UserAttVo& change) { vipData().vipGiftState = change.attValue; });
    handlers[net::UserAttType::VIP_LEVEL_GIFT].on(
        &application, [](const UserAttVo& change) { vipData().vipLevelGiftState = change.attValue; });
}

} // namespace modules::vip
