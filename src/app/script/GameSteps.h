// The parts of the script language that know the game: its widgets, its world and its events.
#pragma once

namespace app {

// Adds all of them to the tables of platform/script.
void addScriptSteps();

void addWidgetSteps();   // rows, states, scrolling
void addToastSteps();    // expect toast
void addWorldSteps();    // cells and figures
void addScreenSteps();   // remembering and comparing screens
void addLeakSteps();     // live objects
void addPictureChecks(); // placeholders, texts beyond the screen
void addWildSteps();     // random gestures

} // namespace app
