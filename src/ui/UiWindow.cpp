/*
 * Assembles a window from background, content and close button, and takes it down again once,
 * however often closing is asked for. The parts are handed to the constructor but joined in
 * construct().
 */
#include "ui/UiWindow.h"

#include "platform/display/Stage.h"
#include "ui/TapShield.h"

namespace ui {

using namespace platform;

void IUiWindow::close() {
    if (std::exchange(closing_, true)) return;
    // A listener of CLOSE may let go of the last other reference.
    const Ref<Object> alive(this);
    removeFromParent();
    dispatch(events::CLOSE);
    dispose();
}

UiWindow::UiWindow(double width, double height, Ref<UiPage> content, Ref<Bitmap> background, const Rect& grid,
                   Ref<UiButton> closeButton)
    : background_(make<NineSlice>(std::move(background), grid)),
      closeButton_(std::move(closeButton)),
      content_(std::move(content)),
      firstWidth_(width),
      firstHeight_(height) {}

void UiWindow::construct() {
    IUiWindow::construct();
    addChild(background_);
    setBgSeize(firstWidth_, firstHeight_);
    addChild(content_);
    if (closeButton_) {
        addChild(closeButton_);
        closeButton_->on(UiButton::CLICKED, this, [this](Event&) {
            const Ref<Object> alive(this);
            // Stage and button area are read before closeHandler(), since a closed window has left
            // the stage. An override may also keep the window open, and then no shield is set.
            const Ref<Stage> shownOn(stage());
            const Rect button = closeButton_->shownArea();
            closeHandler();
            if (closing() && shownOn) shieldFromTaps(*shownOn, button); // what the window has covered
        });
        moveCloseBtn(firstWidth_ - closeButton_->width(), 0);
    }
    // Last, so that an override finds all parts in place.
    initUi();
}

void UiWindow::setBgSeize(double width, double height) {
    background_->setWidth(width);
    background_->setHeight(height);
}

void UiWindow::moveCloseBtn(double x, double y) {
    if (closeButton_) closeButton_->moveTo(x, y);
}

void UiWindow::dispose(bool flag) {
    if (disposed()) return;
    IUiWindow::dispose(flag);
    background_->setBitmap(nullptr);
}

} // namespace ui
