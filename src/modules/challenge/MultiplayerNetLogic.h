// The requests of the rooms for three, and the command for a page of their list.
#pragma once

#include <cstdint>

namespace config {
struct FbStaticVo;
}
namespace framework {
class Application;
}

namespace modules::challenge::MultiplayerNetLogic {

// Pages count from 1.
void getRoomList(const config::FbStaticVo& dungeon, uint32_t page, uint32_t pageSize);
void createRoom(const config::FbStaticVo& dungeon);
void fastJoinRoom(const config::FbStaticVo& dungeon);
void joinRoom(uint32_t roomId);

void quitRoom();
void removePlayer(uint32_t playerId);
void ready();
void cancelReady();
void start();
// Invites everybody to the hero's room with a link in the world chat, or hints why not.
void callPlayers();

void addCommands(framework::Application& application);

} // namespace modules::challenge::MultiplayerNetLogic
