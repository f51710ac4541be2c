// Every view of the game is a page, from a list's cell to a window: it is built once by initUi(), shown and
// moved by its owner, and disposed by him.
#pragma once

#include "platform/display/Container.h"

namespace ui {

// Something that can be placed and that is no page: plain backgrounds, layers.
using BaseSprite = platform::Container;

class UiPage : public BaseSprite {
public:
    // The page's display, and the size that others lay it out by.
    virtual Container& getView() { return *this; }
    virtual double getWidth() const { return width(); }
    virtual double getHeight() const { return height(); }

    // Builds the content. Whoever first shows a page runs it, but for cells and windows, which run it when
    // they are made.
    virtual void initUi() { init_ = true; }
    virtual bool isInit() const { return init_; }

    // Takes all children out. The page itself stays where it is until its owner removes it.
    void dispose(bool flag = false) override;

private:
    bool init_ = false;
};

} // namespace ui
