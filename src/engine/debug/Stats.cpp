/*
 * Counts frames while on the stage and, about four times a second, turns the count into new
 * figures and one more column of the graph. onFrame updates the frame time and the number of roles
 * itself; refresh does the rest and starts the count again.
 */
#include "engine/debug/Stats.h"

#include "config/Pools.h"
#include "platform/Runtime.h"
#include "platform/device/DeviceInfo.h"

#include <SDL_version.h>

namespace engine {

using namespace platform;

namespace {

constexpr int panelWidth = 65, graphHeight = 60;
constexpr uint32_t background = 0x000033, yellow = 0xffff00, green = 0x00ff00, cyan = 0x00ffff,
                   red = 0xff0000;

Ref<TextField> line(Container* owner, double y, uint32_t colour) {
    auto field = make<TextField>(TextFormat{{9, colour}});
    // Takes off the field's margin, so that the letters themselves begin at 0 and y.
    field->moveTo(-TextField::margin, y - TextField::margin);
    owner->addChild(field);
    return field;
}

} // namespace

void Stats::construct() {
    Container::construct();
    graphics().beginFill(background);
    graphics().drawRect(0, 0, panelWidth, 50);
    fps_ = line(this, 0, yellow);
    ms_ = line(this, 10, green);
    mem_ = line(this, 20, cyan);
    objects_ = line(this, 30, yellow);

    graph_ = Bitmap::create(panelWidth, graphHeight, 0xff000000 | background);
    auto graph = make<Picture>(graph_);
    graph->setY(50);
    addChild(graph);

    version_ = make<Container>();
    version_->graphics().beginFill(background);
    version_->graphics().drawRect(0, 0, panelWidth, 30);
    SDL_version sdl;
    // Asks the library that is running, not the headers used for building.
    SDL_GetVersion(&sdl);
    line(version_.get(), 0, 0xffffff)
        ->setText("SDL\n" + std::to_string(sdl.major) + '.' + std::to_string(sdl.minor) + '.' +
                  std::to_string(sdl.patch));
    version_->setY(120);
    version_->setVisible(false);
    addChild(version_);
    on(events::ROLL_OVER, this, [this](Event&) { version_->setVisible(true); });
    on(events::ROLL_OUT, this, [this](Event&) { version_->setVisible(false); });
}

void Stats::onStageChanged(bool onStage) {
    if (onStage)
        stage()->on(events::ENTER_FRAME, this, &Stats::onFrame);
    else if (stage())
        stage()->off(events::ENTER_FRAME, this, &Stats::onFrame);
}

void Stats::onFrame() {
    const int64_t now = platform::clock().now();
    ++frames_;
    // Comes before frameTime_ is set, so the graph shows the time of the frame before.
    if (now - 250 > refreshed_) refresh(now);
    frameTime_ = static_cast<int>(now - previous_);
    previous_ = now;
    objects_->setText("objects：" +
                      std::to_string(config::Pools::roles ? config::Pools::roles->length() : 0));
    ms_->setText("MS: " + std::to_string(frameTime_));
}

void Stats::refresh(int64_t now) {
    // At least 1, as the rate is a divisor below.
    const int rate = std::max(runtime().options().frameRate, 1);
    const double memory = std::round(static_cast<double>(memoryUsed()) * 9.54e-7 * 1000) / 1000;
    // At a rate of 60, 15 frames give 50 * 15 / 60 = 12, the height above the graph's lower edge.
    const int framePoint = std::min(50, 50 * frames_ / rate);
    // The fourth root flattens large values: 200 gives 1000000, then 31 after the roots, and 29 in
    // the end.
    const int memoryPoint = static_cast<int>(std::min(50.0, std::sqrt(std::sqrt(memory * 5000)))) - 2;

    // Shifts the picture one pixel to the right, so the oldest column drops out and column 0 is
    // free for the new values.
    graph_->copyPixels(*graph_, {0, 0, panelWidth - 1, graphHeight}, 1, 0);
    graph_->fill({0, 0, 1, graphHeight}, 0xff000000 | (frameTime_ > 100 ? red : background));
    graph_->setPixel(0, graphHeight - framePoint, 0xff000000 | yellow);
    graph_->setPixel(0, graphHeight - frameTime_ / 2, 0xff000000 | green);
    // Where points meet, the later one wins: cyan covers green, and green covers yellow.
    graph_->setPixel(0, graphHeight - memoryPoint, 0xff000000 | cyan);
    redraw();

    // A refresh covers about a quarter of a second, hence the 4: 15 frames read as 60.
    fps_->setText("FPS: " + std::to_string(frames_ * 4) + " / " + std::to_string(rate));
    mem_->setText("MEM: " + numberText(memory));
    refreshed_ = now;
    frames_ = 0;
}

} // namespace engine
