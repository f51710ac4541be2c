// Fingers that tap, drag and type at random on whatever takes touches. The same seed gives the same gestures;
// each is logged, and so is each view when it is first seen.
#pragma once

#include "app/script/Curiosity.h"
#include "platform/script/Target.h"

#include <random>

namespace app {

class WildFinger {
public:
    using Player = platform::script::Player;

    void seed(uint64_t seed) { random_.seed(seed); }
    // The finger never presses the button on which the target stands.
    void spare(platform::script::Target target) { spared_.push_back(std::move(target)); }

    // Makes one gesture and pauses. A finger may stay down for the next ones.
    void gesture(Player& player);
    void liftAll(Player& player);
    // Taps a close button. False when none can be reached.
    bool closeSomething(Player& player);

    // A whole number from 0 to below `count`.
    int below(int count) { return int(random_() % uint64_t(count)); }

private:
    using Point = platform::Point;

    double unit();
    size_t weighted(const std::vector<double>& weights);
    Point anywhereIn(const platform::Rect& area);
    Point anywhere();

    void look();
    bool isSpared(Point point);
    std::optional<Point> reach(const Touchable& touchable);
    Point choose();

    void press(int finger, Point point);
    void lift(int finger);
    void slide(int finger, Point to);
    void tapAt(Point point);
    void key(int code);
    void frames(int count);

    void tap();
    void doubleTap();
    void hammer();
    void longPress();
    void drag();
    void swipe();
    void twoFingers();
    void restFinger();
    void tapAnywhere();
    void backKey();
    void type();
    void pause();

    Player* player_ = nullptr; // during a gesture
    std::mt19937_64 random_;
    Curiosity curiosity_;
    std::vector<Touchable> touchables_;
    std::vector<platform::script::Target> spared_;
    std::map<int, Point> pressing_;
    std::set<std::string> views_;
};

} // namespace app
