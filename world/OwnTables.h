// Gives the servers static tables of their own. They usually read the client's, but must not miss the rows
// that a script takes away from it.
#pragma once

#include "platform/script/Turn.h"

#include <functional>

namespace world {

// While an object lives, all lookups read the servers' tables. Each entry into the servers' code makes one.
class OwnTables {
public:
    OwnTables();
    OwnTables(const OwnTables&) = delete;
    ~OwnTables();

    // From now on the servers keep the rows that are loaded now.
    static void keep();
    // The task of a timer, made to read the servers' tables.
    static std::function<void()> around(std::function<void()> task);

private:
    // Benchmarks leave the servers' time out.
    platform::script::Turn turn_{platform::script::Party::servers};
};

} // namespace world
