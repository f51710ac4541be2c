/*
 * Sends a typed gift code or a question about the rewards, and handles the two kinds of reply. The
 * result of a code becomes a hint, while the rewards go into NewCardData and are then announced
 * through NewCardManage.
 */
#include "modules/hall/NewCardNetLogic.h"

#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/hall/HallLinks.h"
#include "net/Requests.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "widgets/Ask.h"

namespace modules::hall::NewCardNetLogic {

static void showResult(const net::NewCardReceiveVo& reply) {
    constexpr uint32_t firstCode = 2000;
    constexpr std::string_view results[] = {"新手卡使用成功",       "新手卡领取失败", "已经领取过该类型卡号",
                                            "新手卡号错误",         "背包已满",       "操作太频繁",
                                            "此卡已被其他玩家使用", "平台错误"};
    // The subtraction is unsigned, so a code below 2000 wraps to a huge index and one test covers
    // both ends. 2005 gives index 5, and codes from 2008 on show nothing.
    if (const uint32_t index = reply.wrongType - firstCode; index < std::size(results))
        widgets::hint(results[index]);
}

static void keepRewards(const net::NewCardAwardReceiveVo& reply) {
    constexpr int32_t newcomerCard = 2;
    // Lists for other actions are dropped, so they cannot replace the stored rewards.
    if (reply.action != newcomerCard) return;
    NewCardData::getInstance().itemVec = reply.itemVec;
    NewCardManage::updateData();
}

void askAwardInfo() {
    constexpr int32_t cardType = 1;
    net::smallAction(net::PlayerSmallActionType::SEARCH_NEWCARD_AWARD, {cardType});
}

void getNewCardAward(const std::string& code) {
    // An empty code is answered here, without a request.
    if (code.empty()) return widgets::hint("请输入序列号");
    net::send(net::NewCardSendVo(code));
}

void addCommands(framework::Application& application) {
    application.addCommand(config::PlayerActionEvents::NEW_CARD, showResult);
    application.addCommand(config::PlayerActionEvents::NEW_CARD_AWARD, keepRewards);
}

} // namespace modules::hall::NewCardNetLogic
