// A bar of which a fraction is seen from its left end, perhaps with a text over it.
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

    // The fraction that is seen now, also in the middle of a change.
    double progress() const { return mask_->scaleX(); }
    virtual void setProgress(double fraction);
    virtual void setSize(double width, double height);
    void moveProgressBar(double x, double y);
    // What a running change moves: taking its tweens out ends the change.
    platform::DisplayObject& barMask() { return *mask_; }

    // A text over the bar; there is none before its format was set. Without an alignment it starts at the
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
