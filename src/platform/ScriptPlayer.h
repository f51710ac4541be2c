// Plays a plain text script of touches, typing, waits and pictures against the running program, with the
// clock driven by hand: minutes of play take seconds, and every run is the same. scripts/README.md tells the
// language.
#pragma once

#include "platform/Runtime.h"
#include "platform/io/Folder.h"

namespace platform {

// Plays the lines of a script; `name` is what its complaints begin with. False when the script makes no
// sense, a step failed or the program reported an error: the log names the line, and a picture shows the
// screen.
bool playScript(Runtime& runtime, std::string_view script, std::string_view name, const Folder& pictures);

// Takes a script's commands to the servers that it is played against; false when they do not know one. Set by
// a program that has servers.
inline std::function<bool(const std::string& command)> tellServers;

} // namespace platform
