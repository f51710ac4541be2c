#include "platform/script/Target.h"

#include "platform/display/Stage.h"
#include "platform/script/Table.h"
#include "platform/text/TextField.h"

#include <algorithm>

namespace platform::script {

namespace {

Table<std::function<Selector(Line&)>> selectors;
Table<std::function<Place(Line&)>> places;

// The number of a word such as 1st or 12th; 0 for any other word.
int64_t ordinalOf(const Word& word) {
    const size_t digits = word.text.find_first_not_of("0123456789");
    if (word.quoted || digits == 0 || digits == std::string::npos) return 0;
    const std::string ending = word.text.substr(digits);
    const bool isOrdinal = ending == "st" || ending == "nd" || ending == "rd" || ending == "th";
    return isOrdinal ? std::atoi(word.text.c_str()) : 0;
}

Selector readKind(Line& line) {
    if (TextPattern::comesNext(line)) return textSelector(TextPattern(line));
    if (const auto* const reader = selectors.take(line)) return (*reader)(line);
    const std::string name = line.word("a place, a name or a text").shown();
    return {name, [name](DisplayObject& object) { return object.name() == name; },
            [name](const Sightings& seen) { return seen.names.contains(name); }};
}

// Narrows a selector to the objects that show another one.
Selector with(Selector outer, const Selector& inner) {
    outer.shown += " with " + inner.shown;
    outer.fits = [fits = outer.fits, inner](DisplayObject& object) {
        return fits(object) && !findShown(object, inner.fits).empty();
    };
    outer.wasSeen = [first = outer.wasSeen, second = inner.wasSeen](const Sightings& seen) {
        return first && second && first(seen) && second(seen);
    };
    return outer;
}

Selector readSelector(Line& line) {
    const int64_t ordinal = line.atEnd() ? 0 : ordinalOf(*line.peek());
    const std::string prefix = ordinal ? line.word("a number").text + " " : "";
    Selector selector = readKind(line);
    while (line.take("with")) selector = with(std::move(selector), readKind(line));
    selector.shown.insert(0, prefix);
    selector.ordinal = ordinal;
    return selector;
}

Objects select(const Objects& holders, const Selector& selector) {
    Objects found;
    for (DisplayObject* holder : holders)
        for (DisplayObject* object : findShown(*holder, selector.fits))
            if (std::ranges::find(found, object) == found.end()) found.push_back(object);
    if (!selector.ordinal) return found;
    if (selector.ordinal > std::ssize(found)) return {};
    return {inReadingOrder(found)[selector.ordinal - 1]};
}

// The name of an object, or of the nearest one around it that has a name.
std::string nameAround(const DisplayObject* object) {
    while (object && object->name().empty()) object = object->parent();
    return object ? object->name() : "";
}

} // namespace

Selector textSelector(const TextPattern& pattern) {
    return {pattern.shown(),
            [pattern](DisplayObject& object) {
                const auto* const field = dynamic_cast<const TextField*>(&object);
                return field && pattern.fits(field->text());
            },
            [pattern](const Sightings& seen) {
                return std::ranges::any_of(seen.texts, [&](const auto& text) { return pattern.fits(text); });
            }};
}

void addSelector(const std::string& keyword, std::function<Selector(Line&)> reader) {
    selectors.enter(keyword, std::move(reader));
}

void addPlace(const std::string& keyword, std::function<Place(Line&)> reader) {
    places.enter(keyword, std::move(reader));
}

std::optional<Point> pointOf(const Word& word) {
    Point point;
    int length = 0;
    const bool read = std::sscanf(word.text.c_str(), "%lf,%lf%n", &point.x, &point.y, &length) == 2;
    if (word.quoted || !read || size_t(length) != word.text.size()) return {};
    return point;
}

Target::Target(Line& line) {
    if (const auto* const reader = places.take(line)) {
        place_ = (*reader)(line);
    } else if (const auto pixel = line.atEnd() ? std::nullopt : pointOf(*line.peek())) {
        place_ = Place{line.word("a place").text, [at = *pixel](Stage&, Point& point) {
                           point = at;
                           return std::string();
                       }};
    } else {
        do path_.push_back(readSelector(line));
        while (line.take("in"));
    }
}

Target Target::object(Line& line) {
    Target target(line);
    if (target.place_) throw Failure(target.shown() + " is a place, and an object is needed here");
    return target;
}

std::string Target::shown() const {
    if (place_) return place_->shown;
    std::string all;
    for (const Selector& selector : path_) all += (all.empty() ? "" : " in ") + selector.shown;
    return all;
}

Objects Target::findAll(DisplayObject& root) const {
    Objects found{&root};
    for (size_t i = path_.size(); i-- > 0;) found = select(found, path_[i]);
    return found;
}

DisplayObject* Target::find(DisplayObject& root) const {
    const Objects found = findAll(root);
    return found.empty() ? nullptr : found.front();
}

std::optional<Target> Target::holder() const {
    if (path_.size() < 2) return {};
    Target outer = *this;
    outer.path_.erase(outer.path_.begin());
    return outer;
}

bool Target::wasSeen(const Sightings& sightings) const {
    return std::ranges::all_of(path_, [&](const Selector& s) { return s.wasSeen && s.wasSeen(sightings); });
}

DisplayObject& Target::await(Player& player) const {
    if (!player.until([&] { return find(player.stage()) != nullptr; }))
        throw Failure(shown() + " is not on the screen");
    return *find(player.stage());
}

std::string Target::locate(Stage& stage, Point& point) const {
    if (place_) return place_->locate(stage, point);
    DisplayObject* const object = find(stage);
    if (!object) return "is not on the screen";
    const auto& takesTouch = path_.front().takesTouch;
    const Rect area = object->shownArea();
    const DisplayObject* hit = nullptr;
    // From the middle outwards: a part may be covered, or hollow.
    for (const double far : {0.0, 0.25, 0.45, 0.12, 0.35})
        for (const double x : {0.0, -far, far})
            for (const double y : {0.0, -far, far}) {
                point = {area.x + area.width * (0.5 + x), area.y + area.height * (0.5 + y)};
                hit = stage.objectUnder(point);
                if (takesTouch ? takesTouch(*object, point) : hit->isInside(object) || object->isInside(hit))
                    return "";
            }
    const std::string cover = nameAround(hit);
    return "is covered" + (cover.empty() ? "" : " by " + cover);
}

Point Target::reach(Player& player) const {
    Point point;
    player.require([&] {
        const std::string obstacle = locate(player.stage(), point);
        return obstacle.empty() ? "" : shown() + " " + obstacle;
    });
    return point;
}

} // namespace platform::script
