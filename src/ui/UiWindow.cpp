#include "ui/UiWindow.h"

#include "platform/core/Clock.h"
#include "platform/display/Stage.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

// The second of two quick taps on a close button is not for what the window has covered.
static void shield(Stage& stage, const Rect& button) {
    constexpr int64_t quickTap = 300;
    const auto cover = UiUtils::getBaseSpriteRec(button.width, button.height, 0, 0);
    cover->moveTo(button.x, button.y);
    stage.addChild(cover);
    platform::clock().after(quickTap, cover.get(), [cover = cover.get()] { cover->removeFromParent(); });
}

void IUiWindow::close() {
    if (std::exchange(closing_, true)) return;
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
            const Ref<Stage> shownOn(stage());
            const Rect button = closeButton_->shownArea();
            closeHandler();
            if (closing() && shownOn) shield(*shownOn, button);
        });
        moveCloseBtn(firstWidth_ - closeButton_->width(), 0);
    }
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
