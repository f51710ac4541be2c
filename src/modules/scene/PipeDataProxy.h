// The dialog that an NPC holds with the hero, as the server sends it piece by piece.
#pragma once

#include "net/messages/ChatMessages.h"
#include "stores/Store.h"

namespace modules::scene {

// An option of the dialog.
struct NpcChatItemVo {
    static constexpr int32_t HAND_IN = 2, ACCEPT = 4; // the kinds that count as task options

    int32_t type = 0;
    std::string icon;  // the name of the kind's symbol; empty for none
    int32_t param = 0; // goes back to the server when the option is chosen
    std::string des;
    uint32_t textColor = 0;
};

struct PipeDataProxy : net::DialogState {
    static PipeDataProxy& getInstance() { return stores::theStore<PipeDataProxy>(); }

    std::string desText; // markup
    std::vector<NpcChatItemVo> linkArr;
    int32_t selectedNpcId = 0; // the NPC of the last talk

    // Forgets the dialog, but not the NPC.
    void reset();
    // Adds a piece. The last one opens the dialog window, or chooses a lone task option at once.
    void addPiece(const net::NpcChatReceiveVo& piece);
};

namespace NpcChatNetLogic {
// Begins a new dialog with an NPC in view.
void talkTo(int32_t npcId);
void choose(int32_t optionParam);
} // namespace NpcChatNetLogic

} // namespace modules::scene
