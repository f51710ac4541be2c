// The base of every view, from a list's cell to a window. A page builds its children in construct() and
// disposes them with itself.
//
//     struct SignInPage : UiPage {
//         using UiPage::UiPage;
//         void construct() override { UiPage::construct(); place(add<UiLabel>("签到")).centre(area()); }
//     };
//     add<SignInPage>(area());   // in its parent
#pragma once

#include "platform/display/Container.h"
#include "ui/Area.h"

#include <optional>

namespace ui {

// A container that is not a page: plain backgrounds, layers.
using BaseSprite = platform::Container;

class UiPage : public BaseSprite {
public:
    // A page that is as large as its content.
    UiPage() = default;
    // A page that covers an area of its parent.
    explicit UiPage(const Area& area);

    // Makes a child and puts it on top of the others.
    template <class Child, class... Args>
    platform::Ref<Child> add(Args&&... args) {
        auto child = platform::make<Child>(std::forward<Args>(args)...);
        addChild(child);
        return child;
    }
    // Where the children go, in the page's own coordinates. Asking a page that was given no area is an error.
    virtual Area area() const;

    virtual Container& getView() { return *this; }
    // The size by which the page is laid out.
    virtual double getWidth() const { return size_ ? size_->x : width(); }
    virtual double getHeight() const { return size_ ? size_->y : height(); }

    // A second building step, for pages that are made early and built when they are first shown. UiTabPages
    // calls it then; cells and windows call it from construct().
    virtual void initUi() { init_ = true; }
    virtual bool isInit() const { return init_; }

    // Removes and disposes all children, also those inside plain containers. To keep one, remove it first.
    void disposeChildren();
    // Disposes the children too. The page stays in its parent until it is removed: see ui::drop().
    void dispose(bool flag = false) override;

private:
    std::optional<platform::Point> size_;
    bool init_ = false;
};

} // namespace ui
