// Plays a plain text script of touches, typing, checks and pictures against the running program, with the
// clock driven by hand: minutes of play take seconds, and every run is the same. scripts/README.md tells the
// language, and script/Steps.h how to add to it.
#pragma once

#include "platform/Runtime.h"
#include "platform/io/Folder.h"
#include "platform/script/Source.h"

namespace platform {

// False when a line makes no sense, a step failed or the program logged an error: the log names the line and
// lists what is on the screen, and a picture shows it.
bool playScene(Runtime& runtime, const script::Scene& scene, const Folder& pictures);
// The same for the text of a script with one scene; `name` is what its complaints begin with.
bool playScript(Runtime& runtime, std::string_view script, std::string_view name, const Folder& pictures);

// Takes a script's commands to the servers that it is played against; false when they do not know one. Set by
// a program that has the servers in it.
inline std::function<bool(const std::string& command)> tellServers;

} // namespace platform
