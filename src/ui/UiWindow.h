// The interface that the window managers work with, and the basic window with background, content and close
// button.
#pragma once

#include "platform/data/Value.h"
#include "ui/UiButton.h"

namespace ui {

// A page that can be closed.
class IUiWindow : public UiPage {
public:
    // A hook through which the owner passes an argument; managers never call it.
    virtual void show(const platform::Value& /*argument*/ = {}) {}
    // Removes the window from the display, raises CLOSE and disposes it. Further calls do nothing.
    virtual void close();
    // True from the moment close() is called, so also for the listeners of CLOSE.
    bool closing() const { return closing_; }

private:
    bool closing_ = false;
};

// Only the close button is placed by this class. initUi() runs from construct().
class UiWindow : public IUiWindow {
public:
    // With a grid the background stretches between fixed borders.
    UiWindow(double width, double height, platform::Ref<UiPage> content,
             platform::Ref<platform::Bitmap> background, const platform::Rect& grid = {},
             platform::Ref<UiButton> closeButton = nullptr);
    void construct() override;

    // The size of the background, whatever reaches beyond it.
    double getWidth() const override { return background_->width(); }
    double getHeight() const override { return background_->height(); }
    Area area() const override { return *background_; }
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
