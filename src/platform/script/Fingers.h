// The fingers of a script. Each movement takes its time, in which frames pass.
#pragma once

#include "platform/display/Geometry.h"

#include <cstdint>
#include <map>

namespace platform::script {

class Player;

class Fingers {
public:
    explicit Fingers(Player& player) : player_(player) {}

    // Fingers count from 1; places are those of the stage.
    void press(int id, Point place);
    void move(int id, Point to, int64_t milliseconds);
    void release(int id);

private:
    Point& placeOf(int id);

    Player& player_;
    std::map<int, Point> pressing_;
};

} // namespace platform::script
