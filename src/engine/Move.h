// Carries an object straight to a point, a fixed number of pixels a tick.
#pragma once

#include "engine/Interfaces.h"
#include "platform/core/Callback.h"

#include <map>

namespace engine {

// What a mover tells of.
struct MoveEvent {
    static constexpr std::string_view INITILIZE = "move_initilize";
    static constexpr std::string_view COMPLETE = "move_complete";
    static constexpr std::string_view STEP = "move_step";
};

class Move : public platform::Object {
public:
    // Speed, direction, action, and whether a further step follows before the end.
    using Handler = platform::Callback<uint32_t, uint32_t, const std::string&, bool>;

    explicit Move(IMove* target) : target_(target) {}

    // One handler for each kind of event.
    void addEventListener(std::string_view name, Handler handler);

    // Starts from where the target stands; a move that is under way is dropped without completing.
    void doMove(std::string action, platform::Point endPoint, int step);
    void stop() { moving_ = false; }
    // The target was moved so far, and its way with it.
    void shift(platform::Point by) {
        start_ = start_ + by;
        end_ = end_ + by;
    }
    void update(); // one tick

    bool moving() const { return moving_; }
    uint32_t dir() const { return dir_; }
    const std::string& action() const { return action_; }
    virtual uint32_t getDir() const;

    void dispose(bool flag = false) override;

private:
    void initilize();
    void doRun();
    void tell(std::string_view name, bool hasStep);
    platform::Point along(double distance) const; // from the start, in whole pixels

    IMove* target_;
    platform::Point start_, end_;
    std::map<std::string_view, Handler> handlers_;
    std::string action_;
    double distance_ = 0, moved_ = 0;
    int step_ = 0;
    uint32_t dir_ = 0;
    bool moving_ = false;
};

} // namespace engine
