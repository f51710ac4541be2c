// Talking to NPCs. What they offer comes from the features that listen with onTalk().

#include "net/messages/ChatMessages.h"
#include "world/Feature.h"

namespace world {

using net::NpcChatReceiveVo;
using net::NpcChatSendVo;

static void sendPiece(Player& player, int32_t action, int32_t option, const std::string& text) {
    player.send<NpcChatReceiveVo>(Protocol::MSG_NPCDIALOG, [&](auto& vo) {
        vo.action = action;
        vo.param1 = option;
        vo.text = text;
    });
}

static void talk(Player& player, const NpcChatSendVo& request) {
    const Figure* const npc = player.world.scene->find(request.param1);
    if (!npc) return;
    Dialog& dialog = player.state<Dialog>() = {};
    if (const auto* const row = tables().npcInfo.find(npc->type)) dialog.texts = {row->role};
    player.world.signals.talk(player, Figure(*npc), dialog);
    if (!dialog.shown) return;
    for (const std::string& text : dialog.texts) sendPiece(player, NpcChatReceiveVo::MSGDIALOG_TEXT, 0, text);
    for (const Dialog::Option& option : dialog.options)
        sendPiece(player, NpcChatReceiveVo::MSGDIALOG_LINK, option.id, option.label);
    sendPiece(player, NpcChatReceiveVo::MSGDIALOG_SHOW, 0, "");
}

static void choose(Player& player, const NpcChatSendVo& request) {
    for (const Dialog::Option& option : std::vector(player.state<Dialog>().options))
        if (option.id == request.param1 && option.chosen) return option.chosen(player);
}

void addDialogs(World& world) {
    world.answer<NpcChatSendVo>(Protocol::MSG_NPCDIALOG, NpcChatSendVo::SELECTED_NPC_ACTION, talk);
    world.answer<NpcChatSendVo>(Protocol::MSG_NPCDIALOG, NpcChatSendVo::SELECTED_ITEM_NPC_ACTION, choose);
}

} // namespace world
