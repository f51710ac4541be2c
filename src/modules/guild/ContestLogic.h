// The guild's activities, its league and its territories: their rules, texts and commands.
#pragma once

#include "platform/core/Signal.h"

#include <string>

namespace framework {
class Application;
}
namespace net {
struct LeagueProcessVo;
struct UnityLandVo;
} // namespace net

namespace modules::guild {

struct ContestLinks {
    inline static platform::Signal<> updateMatches; // one of the league's two lists of matches
    inline static platform::Signal<> updateLands;
};

void addContestCommands(framework::Application& application);

namespace UnityActivityLogic {

// The kind that is running, by the latest information and its end time; 0 for none.
uint32_t runningKind();
// Why a kind is still closed to the guild; empty if it is open.
std::string gateText(int32_t kind);
bool isPerOpenActivity(); // shows the reason of a refusal
void start(int32_t kind);

} // namespace UnityActivityLogic

namespace LeagueLogic {

inline constexpr char LEAGUE_ENTER_CD[] = "LEAGUE_ENTER_CD";
inline constexpr uint32_t RED = 0xff0000, BLUE = 0x1fb3ff;

// Markup.
std::string groupText(uint32_t group);
std::string resultText(uint32_t result);
std::string dayText(uint32_t time); // "1月5日"
std::string periodText(uint32_t start, uint32_t end);

// Whether the button for a bet on this side of the match is enabled.
bool offersBet(const net::LeagueProcessVo& match, uint32_t guildId);
// Each sends its request, or shows why not.
void bet(const net::LeagueProcessVo& match, uint32_t guildId);
void enter();

} // namespace LeagueLogic

void flyToAltar(const net::UnityLandVo& land);

} // namespace modules::guild
