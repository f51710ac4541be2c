/*
 * Plays steps by running the program frame by frame on a clock that is driven by hand. All waiting
 * rests on frame: until, require and pass repeat it until a condition holds or the clock has moved
 * far enough. After the program's own frame come the hook in Turn, the sightings, and a pause for
 * real time or for the network.
 */
#include "platform/script/Player.h"

#include "platform/Runtime.h"
#include "platform/ScriptPlayer.h"
#include "platform/net/NetworkLoop.h"
#include "platform/script/QuickPng.h"
#include "platform/script/Steps.h"
#include "platform/script/Turn.h"

#include <SDL_timer.h>

#include <sstream>

namespace platform::script {

Player::Player(Runtime& runtime, Folder pictures)
    : runtime_(runtime),
      pictures_(std::move(pictures)),
      realTime_(runtime.isOpen() && !runtime.options().headless) {
    if (!clock().drivenByHand()) clock().driveByHand();
    // Drawing is switched off unless a window shows the frames; the destructor switches it on
    // again for whatever runs after the script.
    runtime_.setDrawing(realTime_);
    sightings.note(stage());
}

Player::~Player() {
    runtime_.setDrawing(true);
}

Stage& Player::stage() {
    return runtime_.stage();
}

void Player::frame() {
    if (runtime_.quitting()) throw Failure("the program has ended");
    const int64_t before = clock().now();
    asGame([&] { runtime_.frame(); });
    if (Turn::frameEnded) Turn::frameEnded();
    // Noted after each frame, so that "wait without" knows of objects that were there only
    // briefly.
    sightings.note(stage());
    if (realTime_)
        SDL_Delay(static_cast<uint32_t>(clock().now() - before));
    else if (!tellServers) // servers outside this program answer in their own time
        waitForNetwork(1);
}

bool Player::until(const std::function<bool()>& condition, int64_t milliseconds) {
    constexpr int64_t lenientPatience = 1500; // many targets never come
    // While lenient, only a wait of exactly the default length is cut: 10000 ms become 1500, but
    // 2000 stay 2000.
    const int64_t end =
        clock().now() + (lenient && milliseconds == patience ? lenientPatience : milliseconds);
    // The condition is asked before the clock, so it is tested once even with 0 ms, and again
    // after the last frame.
    while (!condition()) {
        if (clock().now() >= end) return false;
        frame();
    }
    return true;
}

void Player::require(const std::function<std::string()>& complaint, int64_t milliseconds) {
    std::string last;
    if (!until([&] { return (last = complaint()).empty(); }, milliseconds)) throw Failure(last);
}

void Player::pass(int64_t milliseconds) {
    for (const int64_t end = clock().now() + milliseconds; clock().now() < end;) frame();
}

void Player::play(std::string_view lines) {
    std::istringstream stream{std::string(lines)};
    // A line is read only after the one before it was played, so a mistake in the third line shows
    // when two have already acted.
    for (std::string text; std::getline(stream, text);)
        if (Line line(text); !line.atEnd()) readStep(line)(*this);
}

PixelData Player::settledPicture() {
    // Some things take a few frames to be drawn in full, and the frames before this one were not drawn.
    constexpr int mostFrames = 10;
    PixelData picture = runtime_.picture();
    // The picture above was the first, so at most ten are taken, even if the stage never comes to
    // rest.
    for (int i = 1; i < mostFrames && stage().needsDrawing(); ++i) picture = runtime_.picture();
    return picture;
}

void Player::takePicture(const std::string& name) {
    const std::vector<uint8_t> file = quickPng(settledPicture());
    if (file.empty() || !pictures_.write(name + ".png", file))
        throw Failure("the picture " + name + " cannot be written");
}

} // namespace platform::script
