// Gives the servers static tables of their own. They usually read the client's, but must not miss the rows
// that a script takes away from it.
#pragma once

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
};

} // namespace world
