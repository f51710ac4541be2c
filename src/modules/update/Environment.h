// Finds out whether the documents folder holds whole resources.
#pragma once

#include "modules/update/BaseUpdate.h"

#include <string>
#include <vector>

namespace modules::update {

class Environment final : public BaseUpdate {
public:
    // What GameConfig::GAMETYPE may be.
    static constexpr std::string_view FULL = "full", LITE = "lite", SMIFULL = "smiFull";
    enum Next {
        TYPE1 = 1, // the resources can be used
        TYPE2 = 2, // they have to be set up
    };
    Next next = TYPE2;

    void start() override;

private:
    static Next checkFiles();
};

} // namespace modules::update
