// What a step of a script can do while it is played: let frames pass, wait for a condition, use the fingers.
#pragma once

#include "platform/io/Folder.h"
#include "platform/script/ErrorWatch.h"
#include "platform/script/Fingers.h"
#include "platform/script/Screen.h"

#include <cstdint>
#include <functional>
#include <string_view>

namespace platform {
class Runtime;
class Stage;
struct PixelData;
} // namespace platform

namespace platform::script {

// How long a step waits for what it is aimed at, in milliseconds.
inline constexpr int64_t patience = 10'000;

class Player {
public:
    Player(Runtime& runtime, Folder pictures);
    Player(const Player&) = delete;
    ~Player();

    Runtime& runtime() { return runtime_; }
    Stage& stage();
    const Folder& pictures() const { return pictures_; }
    void frame();
    // Runs frames until the condition holds. False when the time is over first.
    bool until(const std::function<bool()>& condition, int64_t milliseconds = patience);
    // Runs frames until `complaint` returns an empty text. When the time is over, the step fails with it.
    void require(const std::function<std::string()>& complaint, int64_t milliseconds = patience);
    void pass(int64_t milliseconds);
    // Plays other steps as a part of this one, one on each line: play("tap loginButton").
    void play(std::string_view lines);
    // What is on the screen, drawn in full.
    PixelData settledPicture();
    // Writes what is on the screen to NAME.png in the folder of pictures.
    void takePicture(const std::string& name);

    // From now on frames take as long as they would for a person, as they do in a window.
    void keepRealTime() { realTime_ = true; }

    // While set, a step that fails is left out and logged errors are accepted, but no exception of a handler.
    bool lenient = false;
    // What pictures have shown meanwhile. It fails the scene at its end.
    std::string faultsInPictures;
    // While set, the step `picture` calls this with the picture's name and does nothing else.
    std::function<void(Player&, const std::string& name)> insteadOfPicture;

    Fingers fingers{*this};
    ErrorWatch errors;
    Sightings sightings;

private:
    Runtime& runtime_;
    Folder pictures_;
    bool realTime_;
};

} // namespace platform::script
