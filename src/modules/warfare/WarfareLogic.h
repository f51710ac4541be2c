// The tournament's rules and texts. Without the server's schedule everything is refused, with no hint.
#pragma once

#include <cstdint>
#include <string>

namespace modules::warfare::WarfareLogic {

bool hasSignedUp();
bool isCanSignIn(bool showHint = false);
// These two show a hint when they refuse.
bool isCanVote();
bool isCanShowVoteGroup();

// The two lines that name a phase; empty for an unknown one.
std::string getStatusStr(int32_t status);
// Markup for a span of the week: "周六20:00 - 20:30间".
std::string getTimeStr(uint32_t begin, uint32_t end);

// The minutes until the sign-up closes if a reminder is due now, else 0. A due one counts as given.
int32_t judgeQuickSignIn();
// For every tick. On a new day it asks for the schedule again and allows new reminders.
void followCalendar();

} // namespace modules::warfare::WarfareLogic
