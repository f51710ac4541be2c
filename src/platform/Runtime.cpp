#include "platform/Runtime.h"

#include "platform/core/Log.h"
#include "platform/display/Painter.h"

#include <SDL.h>

namespace platform {

static bool findDisplay() {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    // SDL also takes drivers that show their windows to nobody.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if (driver != "offscreen" && driver != "dummy" && driver != "evdev") return true;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_SetError("there is no display");
    return false;
}

Runtime::Runtime() : stage_(make<Stage>()) {}

Runtime::~Runtime() {
    stage_ = nullptr;
    close();
}

void Runtime::close() {
    if (!open_) return;
    open_ = false;
    SDL_Renderer* const renderer = Painter::renderer();
    Painter::setRenderer(nullptr);
    SDL_DestroyRenderer(renderer);
    SDL_DestroyWindow(window_);
    SDL_FreeSurface(memory_);
    window_ = nullptr;
    memory_ = nullptr;
}

static SDL_Renderer* createRenderer(SDL_Window* window) {
    SDL_Renderer* const renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
    return renderer ? renderer : SDL_CreateRenderer(window, -1, SDL_RENDERER_SOFTWARE);
}

// A phone that is held upright turns its screen only once the window is there, and some desktops tell the
// size only after the first picture. Waits for a wide screen that keeps its size, but not for ever.
static void awaitWideScreen(SDL_Renderer* renderer) {
    SDL_Point size{};
    for (int looks = 0, same = 0; looks < 40 && same < 4; ++looks) {
        const SDL_Point before = size;
        SDL_RenderClear(renderer);
        SDL_RenderPresent(renderer);
        SDL_Delay(50);
        SDL_PumpEvents();
        SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
        same = size.x > size.y && size.x == before.x && size.y == before.y ? same + 1 : 0;
    }
}

bool Runtime::open(const ScreenOptions& options) {
    close();
    options_ = options;
    const bool whole = !options.width || !options.height;
    SDL_Renderer* renderer = nullptr;
    if (options.headless) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
        if (whole) options_.width = 960, options_.height = 640;
        memory_ =
            SDL_CreateRGBSurfaceWithFormat(0, options_.width, options_.height, 32, SDL_PIXELFORMAT_XRGB8888);
        renderer = memory_ ? SDL_CreateSoftwareRenderer(memory_) : nullptr;
    } else {
        SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
        SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
        SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
        SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
        SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        if (findDisplay()) {
            // Only the whole screen asks for all pixels: in a window, they would make the interface smaller.
            window_ = SDL_CreateWindow(options_.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                       whole ? 960 : options_.width, whole ? 640 : options_.height,
                                       whole ? SDL_WINDOW_FULLSCREEN_DESKTOP | SDL_WINDOW_ALLOW_HIGHDPI
                                             : SDL_WINDOW_RESIZABLE);
        }
        if (window_) renderer = createRenderer(window_);
        if (renderer && whole) awaitWideScreen(renderer);
        if (renderer) SDL_GetRendererOutputSize(renderer, &options_.width, &options_.height);
    }
    if (!renderer) {
        logWarn(std::string("no screen: ") + SDL_GetError());
        SDL_DestroyWindow(window_);
        window_ = nullptr;
        return false;
    }
    float diagonal = 0, across = 0;
    if (!options_.density && window_ &&
        SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window_), &diagonal, &across, nullptr) == 0)
        // An iPhone's screen has the same density in all directions, but SDL tells 1.4 times as much here.
        options_.density = std::string_view(SDL_GetPlatform()) == "iOS" ? across : diagonal;
    if (!options_.density) options_.density = 160;
    Painter::setRenderer(renderer);
    open_ = true;
    stage_->touchSupported = options_.touch;
    stage_->resize(options_.width, options_.height);
    return true;
}

int Runtime::run() {
    const double step = 1000.0 / options_.frameRate;
    double next = static_cast<double>(clock().now());
    while (!quitting_) {
        const double now = static_cast<double>(clock().now());
        if (clock().drivenByHand() || now >= next) {
            // After a long pause frames go on from now: what was missed is not made up for.
            next = std::max(next + step, now - step);
            frame();
        } else {
            SDL_Delay(static_cast<uint32_t>(std::max<int64_t>(clock().untilNext(int64_t(next - now)), 1)));
            clock().runTimers();
        }
    }
    return status_;
}

void Runtime::quit(int status) {
    if (quitting_) return;
    quitting_ = true;
    status_ = status;
    stage_->dispatch(events::EXITING);
}

void Runtime::frame() {
    ++frames_;
    if (clock().drivenByHand()) {
        const auto timeOf = [&](uint64_t n) { return static_cast<int64_t>(n * 1000 / options_.frameRate); };
        clock().advance(timeOf(frames_) - timeOf(frames_ - 1));
    }
    pollEvents();
    clock().runTimers();
    for (size_t i = 0; i < pollers_.size(); ++i) {
        const Ref<Object> owner = pollers_[i].owner.lock();
        if (owner || !pollers_[i].owned) guarded("poller", pollers_[i].poll);
    }
    std::erase_if(pollers_, [](const Poller& p) { return p.owned && !p.owner.lock(); });
    stage_->dispatch(events::ENTER_FRAME);
    if (!drawing_ || !active_ || !stage_->needsDrawing() || !open_) return;
    if (!stage_->drawFrame()) return;
    SDL_RenderPresent(Painter::renderer());
    ++framesDrawn_;
}

void Runtime::addPoller(const Object* owner, std::function<void()> poll) {
    pollers_.push_back({Weak<Object>(const_cast<Object*>(owner)), owner != nullptr, std::move(poll)});
}

PixelData Runtime::picture() {
    PixelData data{stage_->stageWidth(), stage_->stageHeight(), {}};
    data.pixels.resize(size_t(data.width) * data.height);
    stage_->invalidate(); // a presented frame cannot be read back everywhere
    stage_->drawFrame();
    ++framesDrawn_;
    SDL_RenderReadPixels(Painter::renderer(), nullptr, SDL_PIXELFORMAT_ARGB8888, data.pixels.data(),
                         data.width * 4);
    SDL_RenderPresent(Painter::renderer());
    for (uint32_t& p : data.pixels) p |= 0xff000000u;
    return data;
}

void Runtime::setActive(bool active) {
    if (active_ == active) return;
    active_ = active;
    if (!active) stage_->touchesLost();
    stage_->dispatch(active ? events::ACTIVATE : events::DEACTIVATE);
    stage_->invalidate();
}

void Runtime::keepAwake(bool awake) {
    if (awake)
        SDL_DisableScreenSaver();
    else
        SDL_EnableScreenSaver();
}

Matrix Runtime::fromPoints() const {
    int points = 0, pixels = 0;
    if (window_) SDL_GetWindowSize(window_, &points, nullptr);
    if (window_) SDL_GetWindowSizeInPixels(window_, &pixels, nullptr);
    const double scale = points ? double(pixels) / points : 1;
    return {.a = scale, .d = scale};
}

void Runtime::showKeyboard(bool show) {
    if (!window_) return;
    // One on the screen may have been put away with a key of its own, of which Android tells nobody.
    const bool onScreen = SDL_HasScreenKeyboardSupport();
    if (show && (onScreen || !SDL_IsTextInputActive())) SDL_StartTextInput();
    if (!show && !onScreen) SDL_StopTextInput();
}

void Runtime::writeAt(const Rect& line) {
    if (!window_) return;
    const SDL_Rect area = wholePixels(fromPoints().inverted().apply(line));
    SDL_SetTextInputRect(&area);
    // Android moves the picture for it only when asked for the keyboard.
    if (std::exchange(lineTop_, area.y) != area.y && keyboardShown_) SDL_StartTextInput();
}

void Runtime::setClipboard(const std::string& text) {
    SDL_SetClipboardText(text.c_str());
}

void Runtime::key(std::string_view type, int key, bool shift, bool control) {
    const bool goOn = stage_->key(type, key, shift, control);
    if (goOn && type == events::KEY_DOWN && key == keys::BACK) quit();
}

void Runtime::pollEvents() {
    if (!SDL_WasInit(SDL_INIT_EVENTS)) return;
    SDL_Event event;
    while (SDL_PollEvent(&event)) handle(event);
    // The player may put the keyboard away by himself: then he has finished writing.
    const bool shown = window_ && SDL_HasScreenKeyboardSupport() && SDL_IsScreenKeyboardShown(window_);
    if (std::exchange(keyboardShown_, shown) && !shown) stage_->setFocus(nullptr);
    // Not as soon as a field loses the focus: where the next one gets it at once, an iPhone's keyboard would
    // stay, but count as put away. An iPhone also shows it again by itself when the program comes back.
    if (window_ && !stage_->focus() && (shown || SDL_IsTextInputActive())) SDL_StopTextInput();
}

void Runtime::handle(const SDL_Event& event) {
    const auto place = [&](double x, double y) { return fromPoints().apply(Point{x, y}); };
    switch (event.type) {
    case SDL_QUIT:
        quit();
        break;
    case SDL_APP_TERMINATING:
        quit();
        break;
    case SDL_APP_WILLENTERBACKGROUND:
        setActive(false);
        break;
    case SDL_APP_DIDENTERFOREGROUND:
        setActive(true);
        break;
    case SDL_RENDER_TARGETS_RESET:
        stage_->invalidate();
        break;
    case SDL_RENDER_DEVICE_RESET: {
        // The renderer belongs to a context that Android has taken away: it would draw nothing any more.
        SDL_Renderer* const lost = Painter::renderer();
        Painter::setRenderer(nullptr);
        SDL_DestroyRenderer(lost);
        Painter::setRenderer(createRenderer(window_));
        stage_->invalidate();
        break;
    }
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_EXPOSED) stage_->invalidate();
        if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
            int width = 0, height = 0;
            SDL_GetRendererOutputSize(Painter::renderer(), &width, &height);
            if (width != stage_->stageWidth() || height != stage_->stageHeight())
                stage_->resize(width, height);
        }
        if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) setActive(false);
        if (event.window.event == SDL_WINDOWEVENT_RESTORED) setActive(true);
        break;
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT)
            stage_->touchBegin(1, place(event.button.x, event.button.y));
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            stage_->touchEnd(1, place(event.button.x, event.button.y));
        break;
    case SDL_MOUSEMOTION:
        stage_->touchMove(1, place(event.motion.x, event.motion.y));
        break;
    case SDL_MOUSEWHEEL:
        stage_->wheel(stage_->pointer(), event.wheel.y);
        break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
        // The device's finger ids are any numbers; ours count from 1 by order of arrival.
        const Point point{event.tfinger.x * stage_->stageWidth(), event.tfinger.y * stage_->stageHeight()};
        const auto found = std::find(fingers_.begin(), fingers_.end(), event.tfinger.fingerId);
        const bool known = found != fingers_.end();
        if (event.type == SDL_FINGERDOWN && !known) {
            const auto free = std::find(fingers_.begin(), fingers_.end(), noFinger);
            const int index = static_cast<int>(free - fingers_.begin());
            if (free == fingers_.end())
                fingers_.push_back(event.tfinger.fingerId);
            else
                *free = event.tfinger.fingerId;
            stage_->touchBegin(index + 1, point);
        } else if (known) {
            const int id = static_cast<int>(found - fingers_.begin()) + 1;
            if (event.type == SDL_FINGERUP) {
                *found = noFinger;
                stage_->touchEnd(id, point);
            } else {
                stage_->touchMove(id, point);
            }
        }
        break;
    }
    case SDL_KEYDOWN:
    case SDL_KEYUP: {
        const int code = event.key.keysym.sym == SDLK_ESCAPE ? keys::BACK : event.key.keysym.sym;
        key(event.type == SDL_KEYDOWN ? events::KEY_DOWN : events::KEY_UP, code,
            event.key.keysym.mod & KMOD_SHIFT, event.key.keysym.mod & KMOD_CTRL);
        break;
    }
    case SDL_TEXTINPUT:
        stage_->textInput(event.text.text);
        break;
    default:
        break;
    }
}

Runtime& runtime() {
    static Runtime instance;
    return instance;
}

} // namespace platform
