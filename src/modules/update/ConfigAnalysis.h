// Loads the game's static data when the program starts, and then starts the game: Messages::APPSTART.
#pragma once

#include "engine/LoaderMax.h"

namespace modules::update {

class ConfigAnalysis final : public platform::Object {
public:
    // Reads the tables, the scripts of cut-scenes and the forbidden words. What else is missing, the game
    // starts without; without the tables a message ends the program.
    void load();

private:
    void onFile(engine::LoaderEvent& event);
    void onError(engine::LoaderEvent& event);
    void finish();

    platform::Ref<engine::LoaderMax> queue_;
};

} // namespace modules::update
