// Counts the objects that are alive, class by class, so that tests can find leaks.
#pragma once

#include <map>
#include <string>
#include <unordered_set>

namespace platform {

class Object;

// It knows the objects that were made since it began. There is one at a time at most.
class Census {
public:
    using Counts = std::map<std::string, int>; // by the name of the class

    Census();
    Census(const Census&) = delete;
    ~Census();

    Counts count() const;

private:
    friend class Object;
    static void enter(const Object* object);
    static void leave(const Object* object);

    std::unordered_set<const Object*> alive_;
};

} // namespace platform
