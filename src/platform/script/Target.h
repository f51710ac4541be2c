// What a step is aimed at: a place, or an object by its name, its text or its kind, perhaps in other objects.
#pragma once

#include "platform/script/Player.h"
#include "platform/script/TextPattern.h"

#include <optional>

namespace platform::script {

// One link of a target such as `"Buy" in 2nd row in shop`.
struct Selector {
    std::string shown; // as the script wrote it
    Test fits;
    // Whether such an object was on the screen before. Null: that is not known.
    std::function<bool(const Sightings&)> wasSeen = nullptr;
    // Whether a touch at a place of the stage reaches the object. Null: when nothing else covers it there.
    std::function<bool(DisplayObject&, Point)> takesTouch = nullptr;
    int64_t ordinal = 0; // the n-th in reading order; 0: any
};
Selector textSelector(const TextPattern& pattern);

struct Place {
    std::string shown;
    // Sets the point on the stage. Returns what keeps a finger from it ("is covered"), or an empty text.
    std::function<std::string(Stage&, Point&)> locate;
};

// Upper rooms add the kinds of targets that only they know. A reader takes the words behind the keyword.
void addSelector(const std::string& keyword, std::function<Selector(Line&)> reader);
void addPlace(const std::string& keyword, std::function<Place(Line&)> reader);

// Reads two numbers with a comma between them; nothing when the word is something else.
std::optional<Point> pointOf(const Word& word);

class Target {
public:
    explicit Target(Line& line);
    // For steps to which a place makes no sense.
    static Target object(Line& line);

    std::string shown() const;
    // The objects that fit and can be seen, the topmost first.
    Objects findAll(DisplayObject& root) const;
    DisplayObject* find(DisplayObject& root) const;
    // The object in which the target is to be looked for, if it names one.
    std::optional<Target> holder() const;
    bool wasSeen(const Sightings& sightings) const;

    // These wait for the target, and fail when it does not come.
    DisplayObject& await(Player& player) const;
    Point reach(Player& player) const; // where a finger touches it

private:
    std::string locate(Stage& stage, Point& point) const;

    std::optional<Place> place_;
    std::vector<Selector> path_; // from the object outwards
};

} // namespace platform::script
