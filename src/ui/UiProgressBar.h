// A progress bar that fills from the left, with an optional text over it.
#pragma once

#include "platform/display/Picture.h"
#include "ui/UiPage.h"
#include "ui/UiText.h"

namespace ui {

class UiProgressBar : public UiPage {
public:
    // Full until a progress is set. With a grid the picture stretches between fixed borders.
    UiProgressBar(platform::Ref<platform::Bitmap> picture, const platform::Rect& grid, double width,
                  double height);
    void construct() override;

    bool isTween = false; // changes of the progress take half a second, then raise COMPLETE
    bool isTweening() const { return tweening_; }

    // The fraction currently shown, also during a tween.
    double progress() const { return mask_->scaleX(); }
    void setProgress(double fraction);
    virtual void setSize(double width, double height);
    void moveProgressBar(double x, double y);
    // The target of the tween; removing its tweens stops the animation.
    platform::DisplayObject& barMask() { return *mask_; }

    // Creates the text over the bar; setTitle() has no effect before. Without an alignment it starts at the
    // left.
    void setTitleFormat(double size, uint32_t colour, std::optional<platform::TextAlign> align = {});
    void setTitle(std::string_view text);
    void dispose(bool flag = false) override;

protected:
    platform::Ref<platform::NineSlice> bar_;
    platform::Ref<platform::Container> mask_ = platform::make<platform::Container>();
    double progress_ = 0; // the last that was set

private:
    void resize(double width, double height);
    void placeTitle();

    platform::Ref<UiLabel> title_;
    bool tweening_ = false;
    double firstWidth_, firstHeight_;
};

} // namespace ui
