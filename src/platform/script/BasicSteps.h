// The steps that need nothing but the platform. The table of steps adds them by itself.
#pragma once

namespace platform::script {

void addInputSteps();   // fingers, keys, the background, the servers' commands
void addExpectSteps();  // wait and expect
void addPictureSteps(); // picture and list

} // namespace platform::script
