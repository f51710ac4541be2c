// The red circle with a number on a button's corner. It follows the counter that its owner names.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Picture.h"
#include "ui/UiText.h"
#include "widgets/LinkManagers.h"

namespace widgets {

class NumInfoCircle : public platform::Container {
public:
    void construct() override;
    void setNum(int32_t count);

private:
    platform::Ref<platform::Picture> circle_;
    platform::Ref<ui::UiLabel> label_;
};

// A child of the widget that carries it. There is no circle while the counter is 0.
class Badge : public platform::Container {
public:
    // Where it lies on its widget: `along` is the part of the widget's width at which it begins, or END for
    // the right end.
    static constexpr double END = -1;
    explicit Badge(double along = END, double y = 0) : along_(along), y_(y) {}
    void construct() override;

    void setNumId(int32_t key); // of MsgInfoItems; 0: none
    void numUpdate(int32_t key);
    void place();

private:
    double along_, y_;
    int32_t key_ = 0;
    platform::Ref<NumInfoCircle> circle_;
};

// A widget with a badge.
template <class Widget>
class Badged : public Widget {
public:
    void construct() override {
        Widget::construct();
        this->addChild(badge_);
        badge_->place();
    }
    void setNumId(int32_t key) { badge_->setNumId(key); }

protected:
    template <class... Arguments>
    explicit Badged(platform::Ref<Badge> badge, Arguments&&... arguments)
        : Widget(std::forward<Arguments>(arguments)...), badge_(std::move(badge)) {}

    platform::Ref<Badge> badge_;
};

} // namespace widgets
