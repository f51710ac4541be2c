/*
 * Turns the movements of a script's fingers into touch events on the stage, with frames in between
 * so that the program can react. The last place of each pressing finger is kept in pressing_, from
 * which a move starts and at which a release happens.
 */
#include "platform/script/Fingers.h"

#include "platform/core/Clock.h"
#include "platform/display/Stage.h"
#include "platform/script/Line.h"
#include "platform/script/Player.h"
#include "platform/script/Turn.h"

namespace platform::script {

Point& Fingers::placeOf(int id) {
    const auto found = pressing_.find(id);
    if (found == pressing_.end()) throw Failure("finger " + std::to_string(id) + " does not press");
    return found->second;
}

void Fingers::press(int id, Point place) {
    if (player_.stage().pressed(id)) throw Failure("finger " + std::to_string(id) + " presses already");
    pressing_[id] = place;
    asGame([&] { player_.stage().touchBegin(id, place); });
    player_.frame();
}

void Fingers::move(int id, Point to, int64_t milliseconds) {
    Point& place = placeOf(id);
    const Point from = place;
    const int64_t begin = clock().now();
    // The way follows the clock: 75 ms into a move of 300 ms the finger is a quarter along. With 0
    // ms, one frame and one event take it to the end.
    for (double way = 0; way < 1;) {
        player_.frame();
        way = milliseconds > 0 ? std::min(double(clock().now() - begin) / milliseconds, 1.0) : 1;
        place = {from.x + (to.x - from.x) * way, from.y + (to.y - from.y) * way};
        asGame([&] { player_.stage().touchMove(id, place); });
    }
}

void Fingers::release(int id) {
    // Copied, because the erase ends the life of the entry that placeOf refers to.
    const Point place = placeOf(id);
    pressing_.erase(id);
    asGame([&] { player_.stage().touchEnd(id, place); });
    player_.frame();
}

} // namespace platform::script
