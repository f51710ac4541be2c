// What NPCs say and the tasks that they give, as the static tables have them, and the players' chat.
#pragma once

#include "net/messages/ChatMessages.h"
#include "world/Scene.h"

namespace world {

class Talk : public platform::Object {
public:
    Talk(GameServer& server, Scene& scene);

    // What an NPC says, by his id, in place of what the tables know.
    struct Option {
        int32_t id;
        std::string label; // "[14]…": colour 1, kind 4
    };
    struct Dialog {
        std::vector<std::string> texts;
        std::vector<Option> options;
    };
    std::map<int32_t, Dialog> dialogs;

private:
    Dialog dialogOf(const Player& player, const Figure& npc) const;
    void onDialog(Player& player, const net::NpcChatSendVo& said);
    void setTask(Player& player, int32_t task, int32_t status, int32_t count = 0);
    // The player has talked to, fought or gathered something of this type.
    void progress(Player& player, int32_t type);

    GameServer& server_;
    Scene& scene_;
};

} // namespace world
