// Brings the installed resources up to date when the program starts, and loads what the game begins with.
#pragma once

namespace modules::update {

struct UpdateFecade {
    UpdateFecade() = delete;

    // Ends with Messages::APPSTART.
    static void start();
};

} // namespace modules::update
