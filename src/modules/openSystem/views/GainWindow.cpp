/*
 * Draws a dimmed pop-up that subclasses fill in. construct() ties a press and a timer to close(),
 * which runs the subclass's onClosing() and then the base close. fly() turns a picture's position
 * into a stage point and raises an event with it, so it must be called while the picture is still
 * in place.
 */
#include "modules/openSystem/views/GainWindow.h"

#include "ui/Input.h"
#include "ui/Resize.h"
#include "widgets/Announce.h"

namespace modules::openSystem {

void GainWindow::construct() {
    IUiWindow::construct();
    constexpr double dimOpacity = 0.3;
    constexpr int64_t lifeMs = 5000;
    const Area stage = stageArea();
    graphics().beginFill(colours::black, dimOpacity);
    graphics().drawRect(stage.x, stage.y, stage.width, stage.height);
    graphics().endFill();
    frame_ = add<Background>(frameSkin_);
    setName("gainWindow");
    setTouchChildren(false);

    on(Input::press(), this, [this](Event&) { close(); });
    platform::clock().after(lifeMs, this, [this] { close(); });
}

void GainWindow::close() {
    if (closing()) return;
    // onClosing() can run callbacks that let go of the window, so this reference keeps it alive
    // until the base close() has returned.
    const Ref<GainWindow> alive(this);
    if (!widgets::isInterrupted()) onClosing();
    IUiWindow::close();
}

Area GainWindow::setFrameSize(double width, double height) {
    return place(frame_).size(std::ceil(width), std::ceil(height)).centre(stageArea());
}

// It needs no listener: a press on it is a press on the window.
void GainWindow::addCloseButton() {
    place(add<CloseButton>()).top(frame_).right(frame_);
}

void GainWindow::fly(const framework::Event<platform::Bitmap, double, double, int32_t>& event,
                     const Picture& picture, int32_t target) {
    Point from = picture.toStage({});
    Resize::getStagePoint(from);
    net::raise(event, Ref<platform::Bitmap>(picture.bitmap()), from.x, from.y, target);
}

} // namespace modules::openSystem
