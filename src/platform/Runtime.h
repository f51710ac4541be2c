// What runs the program: the screen or a picture in memory, the frame loop, and the device's events.
#pragma once

#include "platform/core/Clock.h"
#include "platform/display/Stage.h"

#include <deque>
#include <functional>
#include <string>

struct SDL_Window;
struct SDL_Surface;
union SDL_Event;

namespace platform {

struct ScreenOptions {
    std::string title;
    int width = 0, height = 0; // either 0: the whole screen of the device
    double density = 0;        // pixels in an inch; 0: as the device says
    bool touch = true;         // the mouse counts as a finger where there is no touch screen
    bool headless = false;     // no window and no sound: frames are drawn in memory
    int frameRate = 30;
};

class Runtime {
public:
    Runtime();
    ~Runtime();

    // Opens the screen. False, with a log line, when there is none to open.
    bool open(const ScreenOptions& options);
    bool isOpen() const { return open_; }
    const ScreenOptions& options() const { return options_; }
    Stage& stage() { return *stage_; }
    double density() const { return options_.density; }

    // Runs frames until quit(). Returns the status given there.
    int run();
    void quit(int status = 0);
    bool quitting() const { return quitting_; }
    // One frame: events, timers, pollers, ENTER_FRAME, drawing when something changed. With a clock driven by
    // hand, the clock first moves on by a frame's time.
    void frame();
    uint64_t framesDrawn() const { return framesDrawn_; }
    // Frames that nobody looks at need not be drawn; picture() draws in any case.
    void setDrawing(bool drawing) { drawing_ = drawing; }

    // Called once a frame, between input and ENTER_FRAME: sockets, finished background work. Ends with its
    // owner.
    void addPoller(const Object* owner, std::function<void()> poll);

    // What is on the screen now.
    PixelData picture();

    void keepAwake(bool awake);
    // For a text field. A keyboard on the screen stays for the next one, and goes when nothing has the focus.
    void showKeyboard(bool show);
    // The line being written: the keyboard leaves it free, and input methods show their choices beside it.
    void writeAt(const Rect& line);
    void setClipboard(const std::string& text);
    // A key of the keyboard or the device (events::KEY_DOWN, events::KEY_UP). The back key ends the program,
    // unless a handler prevents it.
    void key(std::string_view type, int key, bool shift = false, bool control = false);
    // The program is put away or comes back, as the device's events say it too.
    void setActive(bool active);
    bool active() const { return active_; }

private:
    struct Poller {
        Weak<Object> owner;
        bool owned;
        std::function<void()> poll;
    };
    void close();
    // The mouse's places come in points, each of which is several pixels wide on a dense screen.
    Matrix fromPoints() const;
    void handle(const SDL_Event& event);
    void pollEvents();

    ScreenOptions options_;
    Ref<Stage> stage_;
    SDL_Window* window_ = nullptr;
    SDL_Surface* memory_ = nullptr;
    bool open_ = false, quitting_ = false, active_ = true, keyboardShown_ = false, drawing_ = true;
    int status_ = 0;
    int lineTop_ = 0; // of the line being written
    uint64_t frames_ = 0, framesDrawn_ = 0;
    std::deque<Poller> pollers_; // one that runs stays in its place while others come
    static constexpr int64_t noFinger = INT64_MIN;
    std::vector<int64_t> fingers_; // the device's finger ids, each at its own id less 1
};

// The program's runtime.
Runtime& runtime();

} // namespace platform
