// A part of a detail box: as wide as the box, and as high as what has been stacked in it.
#pragma once

#include "widgets/SuspendeBoxVo.h"
#include "widgets/View.h"

namespace modules::detailBox {

class BaseSuspendedCell : public UiPage {
public:
    explicit BaseSuspendedCell(double width) : width_(width) {}

    Area area() const override { return {0, 0, width_, height_}; }
    double getWidth() const override { return width_; }
    double getHeight() const override { return height_; }

    // Adds a widget below everything else, at a distance from the left edge.
    template <class Widget>
    Ref<Widget> stack(Ref<Widget> widget, double left = 0) {
        addChild(widget);
        widget->moveTo(left, height_);
        growTo(Area(widget).bottom());
        return widget;
    }
    void skip(double space) { height_ += space; }

protected:
    void growTo(double bottom) { height_ = std::max(height_, std::ceil(bottom)); }
    void stackDivider(double margin) { stack(make<Background>(DivLine1, width_ - 2 * margin), margin); }

    // A label in the colour and size of a section of the layout values.
    static Ref<MarkupLabel> label(std::string_view section, std::string markup) {
        const Layout layout("suspendeBox", section);
        return make<MarkupLabel>(std::move(markup), layout.colour(), layout.fontSize());
    }

private:
    double width_, height_ = 0;
};

// A cell that shows one side of a request.
class RequestCell : public BaseSuspendedCell {
public:
    RequestCell(double width, Ref<SuspendeBoxVo> request)
        : BaseSuspendedCell(width), request_(std::move(request)) {}

protected:
    config::ItemVo& item() const { return *request_->itemVo; }
    uint32_t source() const { return request_->type; }

    Ref<SuspendeBoxVo> request_;
};

} // namespace modules::detailBox
