#include "modules/scene/PipeDataProxy.h"

#include "config/GameConfig.h"
#include "config/events/NpcChatEvents.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "platform/core/Numbers.h"
#include "platform/utils/StringUtils.h"

namespace modules::scene {

using net::NpcChatReceiveVo;
using net::NpcChatSendVo;

namespace {

// A label may begin with a code in brackets: its tens are a colour, its last digit the option's kind.
NpcChatItemVo readOption(const std::string& label, int32_t param) {
    static constexpr std::string_view symbols[] = {"",
                                                   "symbol_talk",
                                                   "symbol_finish",
                                                   "symbol_unFinish",
                                                   "symbol_unAccpet",
                                                   "symbol_transfer",
                                                   "symbol_shop",
                                                   "symbol_ask",
                                                   "symbol_fb",
                                                   ""};
    NpcChatItemVo option;
    option.param = param;
    option.des = label;
    const size_t open = label.find('['), close = label.find(']');
    if (open == label.npos || close == label.npos) return option;

    const std::string digits = open < close ? label.substr(open + 1, close - open - 1) : "";
    const uint32_t code = platform::toUint(platform::parseNumber(digits));
    const auto& colours = config::GameConfig::NOTICE_COLORS;
    option.textColor = code / 10 < std::size(colours) ? colours[code / 10] : 0;
    option.type = int32_t(code % 10);
    option.icon = symbols[option.type];
    option.des = label.substr(close + 1);
    return option;
}

constexpr int otherRank = 2;

int rank(const NpcChatItemVo& option) {
    return option.type == NpcChatItemVo::HAND_IN ? 0 : option.type == NpcChatItemVo::ACCEPT ? 1 : otherRank;
}

} // namespace

void PipeDataProxy::reset() {
    desText.clear();
    linkArr.clear();
    isFlag = false;
}

void PipeDataProxy::addPiece(const NpcChatReceiveVo& piece) {
    if (piece.action == NpcChatReceiveVo::MSGDIALOG_TEXT) desText += piece.text;
    if (piece.action == NpcChatReceiveVo::MSGDIALOG_LINK && !piece.text.empty())
        linkArr.push_back(readOption(piece.text, piece.param1));
    if (piece.action != NpcChatReceiveVo::MSGDIALOG_SHOW) return;

    std::ranges::stable_sort(linkArr, {}, rank);
    if (std::ranges::count_if(linkArr, [](const auto& option) { return rank(option) != otherRank; }) == 1)
        return NpcChatNetLogic::choose(linkArr.front().param);
    std::ranges::replace(desText, '|', '\n');
    net::raise(config::NpcChatEvents::OPEN_NPCCHAT_PANEL);
}

void NpcChatNetLogic::talkTo(int32_t npcId) {
    PipeDataProxy& dialog = PipeDataProxy::getInstance();
    dialog.reset();
    dialog.selectedNpcId = npcId;
    net::send(NpcChatSendVo(NpcChatSendVo::SELECTED_NPC_ACTION, npcId));
}

void NpcChatNetLogic::choose(int32_t optionParam) {
    net::send(NpcChatSendVo(NpcChatSendVo::SELECTED_ITEM_NPC_ACTION, optionParam));
}

} // namespace modules::scene
