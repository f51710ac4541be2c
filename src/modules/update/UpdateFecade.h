// Brings the program and its resources up to date when the program starts, and loads what the game begins
// with: asks the gateway for the versions, offers a new program, sees to it that the documents folder holds
// whole resources, fetches the packages that are missing. Without a gateway the resources are read where the
// program was installed.
#pragma once

#include "modules/update/BaseUpdate.h"

#include <string>

namespace modules::update {

class ConfigAnalysis;
class UpdateGame;

class UpdateFecade final : public platform::Object {
public:
    // Ends with Messages::APPSTART, or with a message that ends the program.
    static void start();
    // The game ends before the updater did.
    static void stop();

    // What the gateway said.
    inline static std::string gameUrl, resUrl; // where the program's packages are, and those of the resources
    inline static std::string serverStatu, serverStatuDers; // "1" and "2": closed, for the reason given
    inline static std::string serverLog;                    // markup: what is new in the program
    inline static bool usedAlert = false; // the player was asked about the network's cost in this run

    static constexpr const char *installName = "install", *installFixName = "installfix",
                                *updateName = "update";

    void dispose(bool flag = false) override;

private:
    void getVersion();
    void updateGame();
    void checkEnvironment();
    void setUp();
    void updateResources();
    void finish();
    void loadGame();
    // Makes a step and says what follows it.
    template <class Step>
    Step& begin(void (UpdateFecade::*next)());

    platform::Ref<BaseUpdate> step_;
    platform::Ref<UpdateGame> game_; // the new program, when there is one
    platform::Ref<ConfigAnalysis> data_;
};

} // namespace modules::update
