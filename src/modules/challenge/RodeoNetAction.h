// The requests of the ranking challenge, and the commands for their answers.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::challenge::RodeoNetAction {

// The numbers of the server's scripts.
enum Script : int32_t {
    RODEO_INFO = 1014,
    ATTACK_USER = 1015,
    ADD_ATTACKCOUNT = 1017,
    CLEAR_ATTACKCD = 1018,
    GET_ATTACKAWARD = 1019,
};

inline constexpr int32_t LADDER_ROWS = 6, KING_LOG_ROWS = 3;

// The ladder and the hero's counters.
void requestEodeoInfo();
void requestAttackUser(int32_t playerId);
void addAttackCount();
// With a player's id he is attacked at once.
void clearAttackCd(int32_t playerId = 0);
void getAttackAward();
void lookAttackLog();

// In the arena: the duel may begin, and the hero leaves.
void callRodeoStartUp();
void levelRodeoEctype();

void addCommands(framework::Application& application);

} // namespace modules::challenge::RodeoNetAction
