// A page on which developers see widgets side by side, each under a caption.
#pragma once

#include "config/Config.h"
#include "config/UiConfig.h"
#include "platform/data/Ids.h"
#include "ui/UiPage.h"
#include "ui/UiText.h"

#include <cmath>
#include <numeric>

namespace app {

// Lengths are those of the small style.
inline double scaled(double length) {
    return std::round(length * (config::UiConfig::isLarge() ? 1.35 : 1));
}
inline double font(uint32_t size) {
    return config::UiConfig::getFontSize(size);
}

// What a list shows as an example: 1, 2, 3 …
inline platform::Ids upTo(int32_t count) {
    platform::Ids::List ids(static_cast<size_t>(count));
    std::iota(ids.begin(), ids.end(), 1);
    return ids;
}

// Puts widgets side by side, and below each other where the row is full.
class Sheet : public ui::UiPage {
public:
    void initUi() override {
        fill();
        UiPage::initUi();
    }

protected:
    virtual void fill() = 0;
    void put(std::string_view caption, platform::Ref<platform::DisplayObject> widget, double width = 0,
             double height = 0) {
        const auto title = platform::make<ui::UiLabel>(std::string(caption), 0xb8a888, font(11));
        const auto* page = dynamic_cast<UiPage*>(widget.get());
        if (!width) width = page ? page->getWidth() : widget->width();
        if (!height) height = page ? page->getHeight() : widget->height();
        width = std::max(width, title->width());
        if (x_ > 0 && x_ + width > config::Config::STAGEWIDTH - scaled(40)) newRow();
        title->moveTo(x_, y_);
        widget->moveTo(x_, y_ + title->height() + 4);
        addChild(title);
        addChild(widget);
        x_ += width + scaled(18);
        rowHeight_ = std::max(rowHeight_, title->height() + height);
    }
    void newRow() {
        y_ += rowHeight_ + scaled(18);
        x_ = rowHeight_ = 0;
    }

private:
    double x_ = 0, y_ = 0, rowHeight_ = 0;
};

} // namespace app
