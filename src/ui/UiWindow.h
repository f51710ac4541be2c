// Windows: what the window managers keep by name, and the usual one with background, content and close
// button.
#pragma once

#include "platform/data/Value.h"
#include "ui/UiButton.h"

namespace ui {

// A page that can be asked to show something and that can be closed.
class IUiWindow : public UiPage {
public:
    // For the owner, with whatever he has to tell; managers never call it.
    virtual void show(const platform::Value& /*argument*/ = {}) {}
    // Takes the window off the display, raises CLOSE, and ends it.
    virtual void close();
};

// Only the close button has its place from the start. Subclasses place the rest in initUi(), which runs when
// the window is made.
class UiWindow : public IUiWindow {
public:
    // The window ends its content and its close button with itself. With a grid the background stretches
    // between fixed borders.
    UiWindow(double width, double height, platform::Ref<UiPage> content,
             platform::Ref<platform::Bitmap> background, const platform::Rect& grid = {},
             platform::Ref<UiButton> closeButton = nullptr);
    void construct() override;

    virtual void setBgSeize(double width, double height);
    void dispose(bool flag = false) override;

protected:
    virtual void moveBg(double x, double y) { background_->moveTo(x, y); }
    virtual void moveCloseBtn(double x, double y);
    virtual void moveContainer(double x, double y) { content_->moveTo(x, y); }
    virtual void closeHandler() { close(); }

    platform::Ref<platform::NineSlice> background_;
    platform::Ref<UiButton> closeButton_;
    platform::Ref<UiPage> content_;

private:
    double firstWidth_, firstHeight_;
};

} // namespace ui
