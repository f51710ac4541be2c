// Loading screens and waiting overlays. There is at most one of each, made anew each time it is shown.
#pragma once

#include "platform/core/Clock.h"
#include "platform/display/Picture.h"
#include "ui/UiPage.h"
#include "ui/UiText.h"

#include <functional>

namespace widgets {

// The whole screen, while the program starts and while a map loads: a picture, a bar and tips.
struct LoadingView {
    LoadingView() = delete;

    // Shows the screen. If it is already up, only the text (markup) and the progress change.
    static void show(std::string_view text = "正在进入场景", double alpha = 1, double progress = 1);
    static void hide();
};

// A dimmed screen with a text, while a payment is under way. Nothing below it can be touched.
struct Loading {
    Loading() = delete;

    static void show(std::string_view text = "正在通信中。。");
    static void hide();
};

// The same, darker and without a text.
struct LoadingView2 {
    LoadingView2() = delete;

    static void show(double alpha = 0.6);
    static void hide();
};

// The overlay while a voice clip is recorded. It stops the recording after ten seconds.
struct ChatSoundLoading {
    ChatSoundLoading() = delete;

    static void show();
    static void hide();
    inline static std::function<void()> stopRecord; // set by the voice service
};

// The label in the corner that tells the versions of program and resources.
class VersionInfoPage final : public ui::UiPage {
public:
    void initUi() override;

    inline static int32_t resVersion = 0; // of the installed resources, as the updater keeps it
};

// The loading screen's progress bar, with a text over it.
class ProcessBar final : public ui::UiPage {
public:
    void construct() override;
    void show(std::string_view text, double progress = 1);

private:
    platform::Ref<platform::Container> bar_ = platform::make<platform::Container>();
    platform::Ref<platform::Container> mask_;
    platform::Ref<ui::UiLabel> label_;
};

// A strip with a tip that changes every five seconds.
class HintTip final : public ui::UiPage {
public:
    explicit HintTip(double width) : width_(width) {}
    void construct() override;
    void start();

private:
    void next();

    double width_;
    platform::Ref<ui::UiLabel> label_;
    platform::Clock::Timer timer_ = 0;
};

} // namespace widgets
