// What the engine asks of the things that it moves, picks and frees.
#pragma once

#include "platform/display/Geometry.h"

#include <string>

namespace config {
struct BaseVo;
}

namespace engine {

// Stands for a record of the role store and can be picked with a touch.
class IObject {
public:
    virtual config::BaseVo* data() const = 0;
    // Whether a press at that point picks it.
    virtual bool canSelected(platform::Point /*point*/) { return true; }

protected:
    ~IObject() = default;
};

// Has a place on the map, in whole pixels.
class IMove {
public:
    virtual void move(int x, int y) = 0;
    virtual platform::Point place() const = 0;

protected:
    ~IMove() = default;
};

// A cache that can let go of a resource at once.
class IDead {
public:
    virtual void doDelete(const std::string& url) = 0;

protected:
    ~IDead() = default;
};

// Marks the control by which a finger steers the hero.
class IJoystick {
protected:
    virtual ~IJoystick() = default;
};

} // namespace engine
