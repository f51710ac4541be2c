#include "platform/ScriptPlayer.h"

#include "platform/core/Log.h"
#include "platform/net/NetworkLoop.h"
#include "platform/script/Steps.h"
#include "platform/text/TextField.h"

#include <SDL_keyboard.h>
#include <SDL_timer.h>

#include <deque>
#include <sstream>

namespace platform {

namespace {

constexpr int64_t patience = 10'000; // how long a step waits for what it is aimed at
constexpr int64_t tapTime = 70, dragTime = 300;

using script::Failure;

struct Word {
    std::string text;
    bool quoted;
    std::string shown() const { return quoted ? "\"" + text + "\"" : text; }
};

// A place, or an object by its name or the text that it shows, perhaps in another object.
struct Target {
    std::vector<Word> path; // from the object outwards
    Point place;
    std::string shown() const {
        std::string all;
        for (const Word& word : path) all += (all.empty() ? "" : " in ") + word.shown();
        return all;
    }
};

class ScriptPlayer final : public script::Player {
public:
    ScriptPlayer(Runtime& runtime, const Folder& pictures) : runtime_(runtime), pictures_(pictures) {}

    using Step = std::function<void()>;
    Step read(std::string_view line);
    void run(const Step& step);
    Runtime& runtime() override { return runtime_; }
    void frame() override;
    bool until(const std::function<bool()>& condition, int64_t milliseconds) override {
        return until(milliseconds, condition);
    }
    void play(std::string_view lines) override {
        std::istringstream text{std::string(lines)};
        for (std::string line; std::getline(text, line);)
            if (const Step step = read(line)) step();
    }
    void takePicture(const std::string& name);

private:
    // Each reads the rest of the line and gives what is to be done.
    Step readTap();
    Step readPress();
    Step readMove();
    Step readRelease();
    Step readDrag();
    Step readType();
    Step readKey();
    Step readWait();
    Step readPicture();
    Step readServer();

    // The next word; `what` is expected there.
    Word word(std::string_view what);
    bool next(std::string_view word); // takes it if it is the next one
    Target target();
    int64_t duration();
    int64_t durationAfter(std::string_view word, int64_t otherwise);
    int finger();

    void pass(int64_t milliseconds);
    template <class Condition>
    bool until(int64_t milliseconds, Condition condition);
    DisplayObject* look(const Target& target) const;
    // Where a finger reaches the target, once it is there.
    Point reach(const Target& target);
    void press(int id, Point place);
    void move(int id, Point to, int64_t milliseconds);
    void release(int id);
    Point& place(int id);

    Runtime& runtime_;
    const Folder& pictures_;
    std::deque<Word> words_;
    std::vector<std::pair<int, Point>> fingers_; // those that press
};

std::deque<Word> wordsOf(std::string_view line) {
    std::deque<Word> words;
    for (size_t i = 0; i < line.size();) {
        if (line[i] == '#') break;
        if (line[i] == ' ' || line[i] == '\t' || line[i] == '\r') {
            ++i;
        } else if (line[i] == '"') {
            std::string text;
            for (++i; i < line.size() && line[i] != '"'; ++i) {
                if (line[i] == '\\' && i + 1 < line.size()) ++i;
                text += line[i];
            }
            if (i++ == line.size()) throw Failure("a text does not end");
            words.push_back({text, true});
        } else {
            const size_t end = std::min(line.find_first_of(" \t\r", i), line.size());
            words.push_back({std::string(line.substr(i, end - i)), false});
            i = end;
        }
    }
    return words;
}

// The topmost object that fits and can be seen, in an object.
DisplayObject* search(DisplayObject& in, const Word& word) {
    if (!in.visible()) return nullptr;
    if (auto* const container = dynamic_cast<Container*>(&in))
        for (size_t i = container->children().size(); i-- > 0;)
            if (DisplayObject* const found = search(*container->children()[i], word)) return found;
    const auto* const text = word.quoted ? dynamic_cast<TextField*>(&in) : nullptr;
    const bool fits =
        word.quoted ? text && text->text().find(word.text) != std::string::npos : in.name() == word.text;
    return fits && !in.shownArea().empty() ? &in : nullptr;
}

ScriptPlayer::Step ScriptPlayer::read(std::string_view line) {
    static const std::pair<std::string_view, Step (ScriptPlayer::*)()> kinds[] = {
        {"tap", &ScriptPlayer::readTap},         {"press", &ScriptPlayer::readPress},
        {"move", &ScriptPlayer::readMove},       {"release", &ScriptPlayer::readRelease},
        {"drag", &ScriptPlayer::readDrag},       {"type", &ScriptPlayer::readType},
        {"key", &ScriptPlayer::readKey},         {"wait", &ScriptPlayer::readWait},
        {"picture", &ScriptPlayer::readPicture}, {"server", &ScriptPlayer::readServer},
    };
    words_ = wordsOf(line);
    if (words_.empty()) return nullptr;
    const std::string kind = word("a step").text;
    for (const auto& [name, reader] : kinds) {
        if (name != kind) continue;
        Step step = (this->*reader)();
        if (!words_.empty()) throw Failure(words_.front().shown() + " is one word too many");
        return step;
    }
    script::Line words(line);
    return [this, step = script::readStep(words)] { step(*this); };
}

Word ScriptPlayer::word(std::string_view what) {
    if (words_.empty()) throw Failure(std::string(what) + " is missing");
    const Word word = words_.front();
    words_.pop_front();
    return word;
}

bool ScriptPlayer::next(std::string_view word) {
    if (words_.empty() || words_.front().quoted || words_.front().text != word) return false;
    words_.pop_front();
    return true;
}

Target ScriptPlayer::target() {
    Target target;
    do target.path.push_back(word("a place, a name or a text"));
    while (next("in"));
    int length = 0;
    const Word& first = target.path.front();
    if (!first.quoted && target.path.size() == 1 &&
        std::sscanf(first.text.c_str(), "%lf,%lf%n", &target.place.x, &target.place.y, &length) == 2 &&
        size_t(length) == first.text.size())
        target.path.clear();
    return target;
}

int64_t ScriptPlayer::duration() {
    const Word given = word("a time");
    double count = 0;
    char unit[4] = "";
    if (std::sscanf(given.text.c_str(), "%lf%3s", &count, unit) == 2 && count >= 0)
        for (const auto& [name, length] : {std::pair{"ms", 1}, {"s", 1000}, {"min", 60000}})
            if (std::string_view(unit) == name) return std::llround(count * length);
    throw Failure(given.shown() + " is no time such as 500ms, 2s or 1min");
}

int64_t ScriptPlayer::durationAfter(std::string_view word, int64_t otherwise) {
    return next(word) ? duration() : otherwise;
}

int ScriptPlayer::finger() {
    if (!next("finger")) return 1;
    const Word given = word("a finger's number");
    const int id = std::atoi(given.text.c_str());
    if (id < 1) throw Failure(given.shown() + " is no finger: they count from 1");
    return id;
}

ScriptPlayer::Step ScriptPlayer::readTap() {
    return [this, at = target(), id = finger()] {
        press(id, reach(at));
        pass(tapTime);
        release(id);
        frame();
    };
}

ScriptPlayer::Step ScriptPlayer::readPress() {
    return [this, at = target(), id = finger()] { press(id, reach(at)); };
}

ScriptPlayer::Step ScriptPlayer::readMove() {
    const Target to = target();
    const int64_t time = durationAfter("during", dragTime);
    return [this, to, time, id = finger()] { move(id, reach(to), time); };
}

ScriptPlayer::Step ScriptPlayer::readRelease() {
    return [this, id = finger()] {
        release(id);
        frame();
    };
}

ScriptPlayer::Step ScriptPlayer::readDrag() {
    const Target from = target();
    if (!next("to")) throw Failure("\"to\" is missing");
    const Target to = target();
    const int64_t time = durationAfter("during", dragTime);
    return [this, from, to, time, id = finger()] {
        const Point end = reach(to);
        press(id, reach(from));
        move(id, end, time);
        release(id);
        frame();
    };
}

ScriptPlayer::Step ScriptPlayer::readType() {
    return [this, text = word("a text")] {
        if (!runtime_.stage().focus()) throw Failure("nothing takes the text: tap a text field first");
        runtime_.stage().textInput(text.text);
        frame();
    };
}

ScriptPlayer::Step ScriptPlayer::readKey() {
    const Word name = word("a key");
    const int code = name.text == "Back" ? keys::BACK : SDL_GetKeyFromName(name.text.c_str());
    if (!code) throw Failure("there is no key " + name.shown());
    return [this, code] {
        runtime_.key(events::KEY_DOWN, code);
        frame();
        runtime_.key(events::KEY_UP, code);
        frame();
    };
}

ScriptPlayer::Step ScriptPlayer::readWait() {
    const bool away = next("without");
    if (!away && !next("for")) return [this, time = duration()] { pass(time); };
    const Target what = target();
    if (what.path.empty()) throw Failure("a place is always there");
    return [this, away, what, time = durationAfter("within", patience)] {
        if (!until(time, [&] { return !look(what) == away; }))
            throw Failure(what.shown() + (away ? " is still on the screen" : " is not on the screen"));
    };
}

ScriptPlayer::Step ScriptPlayer::readPicture() {
    return [this, name = word("a name").text] { takePicture(name); };
}

ScriptPlayer::Step ScriptPlayer::readServer() {
    return [command = word("a command").text] {
        if (!tellServers) throw Failure("no servers take commands");
        if (!tellServers(command)) throw Failure("the servers do not know \"" + command + "\"");
    };
}

void ScriptPlayer::run(const Step& step) {
    const int errors = uncaughtErrors();
    step();
    script::runChecks();
    if (uncaughtErrors() != errors) throw Failure("the program reported an error");
}

void ScriptPlayer::frame() {
    if (runtime_.quitting()) throw Failure("the program has ended");
    const int64_t before = clock().now();
    runtime_.frame();
    if (runtime_.isOpen() && !runtime_.options().headless)
        SDL_Delay(static_cast<uint32_t>(clock().now() - before)); // somebody may be watching
    else
        waitForNetwork(1); // servers answer in their own time
}

template <class Condition>
bool ScriptPlayer::until(int64_t milliseconds, Condition condition) {
    const int64_t end = clock().now() + milliseconds;
    while (!condition()) {
        if (clock().now() >= end) return false;
        frame();
    }
    return true;
}

void ScriptPlayer::pass(int64_t milliseconds) {
    until(milliseconds, [] { return false; });
}

DisplayObject* ScriptPlayer::look(const Target& target) const {
    DisplayObject* found = &runtime_.stage();
    for (size_t i = target.path.size(); i-- > 0 && found;) found = search(*found, target.path[i]);
    return found;
}

Point ScriptPlayer::reach(const Target& target) {
    if (target.path.empty()) return target.place;
    std::string wrong;
    Point place;
    const auto tryIt = [&] {
        const DisplayObject* const object = look(target);
        wrong = " is not on the screen";
        if (!object) return false;
        const Rect area = object->shownArea();
        // From the middle outwards: a part may be covered, or hollow.
        for (const double far : {0.0, 0.25, 0.45})
            for (const double x : {0.0, -far, far})
                for (const double y : {0.0, -far, far}) {
                    place = {area.x + area.width * (0.5 + x), area.y + area.height * (0.5 + y)};
                    const DisplayObject* const hit = runtime_.stage().objectUnder(place);
                    if (hit->isInside(object) || object->isInside(hit)) return true;
                    wrong = " is covered" + (hit->name().empty() ? "" : " by " + hit->name());
                }
        return false;
    };
    if (!until(patience, tryIt)) throw Failure(target.shown() + wrong);
    return place;
}

Point& ScriptPlayer::place(int id) {
    for (auto& [finger, place] : fingers_)
        if (finger == id) return place;
    throw Failure("finger " + std::to_string(id) + " does not press");
}

void ScriptPlayer::press(int id, Point place) {
    if (runtime_.stage().pressed(id)) throw Failure("finger " + std::to_string(id) + " presses already");
    fingers_.emplace_back(id, place);
    runtime_.stage().touchBegin(id, place);
    frame();
}

void ScriptPlayer::move(int id, Point to, int64_t milliseconds) {
    const Point from = place(id);
    const int64_t begin = clock().now();
    double way = 0;
    while (way < 1) {
        frame();
        way = milliseconds > 0 ? std::min(double(clock().now() - begin) / milliseconds, 1.0) : 1;
        place(id) = {from.x + (to.x - from.x) * way, from.y + (to.y - from.y) * way};
        runtime_.stage().touchMove(id, place(id));
    }
}

void ScriptPlayer::release(int id) {
    const Point at = place(id);
    std::erase_if(fingers_, [id](const auto& finger) { return finger.first == id; });
    runtime_.stage().touchEnd(id, at);
}

void ScriptPlayer::takePicture(const std::string& name) {
    if (!pictures_.write(name + ".png", encodePng(runtime_.picture())))
        throw Failure("the picture " + name + " cannot be written");
}

} // namespace

bool playScript(Runtime& runtime, std::string_view script, std::string_view name, const Folder& pictures) {
    if (!clock().drivenByHand()) clock().driveByHand();
    ScriptPlayer player(runtime, pictures);
    int number = 0;
    bool playing = false;
    try {
        // A mistake in the last line shall not wait until all others were played.
        std::vector<std::pair<int, ScriptPlayer::Step>> steps;
        while (!script.empty()) {
            const size_t end = std::min(script.find('\n'), script.size());
            ++number;
            if (auto step = player.read(script.substr(0, end))) steps.emplace_back(number, std::move(step));
            script.remove_prefix(std::min(end + 1, script.size()));
        }
        playing = true;
        for (const auto& [line, step] : steps) {
            number = line;
            player.run(step);
        }
        return true;
    } catch (const Failure& failure) {
        logError(std::string(name) + ", line " + std::to_string(number) + ": " + failure.what());
    }
    try {
        if (playing) player.takePicture("failed-line-" + std::to_string(number));
    } catch (const Failure& failure) {
        logError(failure.what());
    }
    return false;
}

} // namespace platform
