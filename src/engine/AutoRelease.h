// Counts who uses a loaded resource, by its address, and frees it some seconds after the last one let go.
#pragma once

#include "platform/core/Clock.h"

#include <string>
#include <unordered_map>
#include <vector>

namespace engine {

class AutoRelease final : public platform::Object {
public:
    static AutoRelease& getInstance();
    void construct() override;

    // Takes a reference. The life, in seconds, is that of whoever took the first one; 0 is the default life.
    void addCount(const std::string& url, int life = 0);
    void subCount(const std::string& url);
    // Frees all sprite sheets now, also those in use: their pictures last as long as they are shown.
    void clear(bool all = false);

    int life = 60; // the default; does not change releases that are on their way

private:
    struct Count {
        int count = 0, life = 0;
    };
    struct Death {
        std::string url;
        int timeout;
    };
    void tick();
    // False when there is no sprite sheet of that address.
    static bool freeSheet(const std::string& url);

    std::unordered_map<std::string, Count> counts_;
    std::vector<Death> deaths_;
};

} // namespace engine
