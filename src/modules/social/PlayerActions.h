// What the hero can do with another player, from the target panel, a player's card and the menu of a name.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace modules::social {

struct OtherPlayer {
    int32_t id = 0;
    std::string name;
    int32_t level = 0; // 0 where it is not known
};

inline constexpr int32_t MASTER_LEVEL = 70;

// What a tap on the mentorship button does: a request to send, or else a hint.
struct MentorChoice {
    int32_t request = 0;
    std::string_view refusal = {};
};
MentorChoice mentorChoice(int32_t heroLevel, int32_t playerLevel);

namespace PlayerActions {

void inspect(const OtherPlayer& player);
void whisper(const OtherPlayer& player);
void befriend(const OtherPlayer& player);
void inviteToTeam(const OtherPlayer& player);
// Asks to become his disciple or his master, as the two levels allow. Otherwise a hint says why not.
void offerMentorship(const OtherPlayer& player);
void passExperience(const OtherPlayer& player);
// Shows a hint if his level is too low for a guild.
[[nodiscard]] bool canJoinGuild(const OtherPlayer& player);

} // namespace PlayerActions

} // namespace modules::social
