// A number picker in the form of a drum: it coasts after a drag and stops with one number in the middle. The
// numbers wrap around.
#pragma once

#include "platform/core/Clock.h"
#include "platform/display/Picture.h"
#include "ui/UiPage.h"
#include "ui/UiText.h"

namespace ui {

// Raises CHANGE when it has come to rest after a press, and whenever a value is set.
class UiNumberList : public UiPage {
public:
    inline static int32_t DELTA = 33, DELTA_TOUCH = 33; // milliseconds between steps
    inline static double DECAY = 0.95;                  // fraction of the speed that remains after each step

    // Both numbers are included. The background lies behind the middle row.
    UiNumberList(uint32_t min, uint32_t max, double fontSize = 24,
                 platform::Ref<platform::Bitmap> background = nullptr, const platform::Rect& grid = {},
                 uint32_t fontColor = 0xFFFFFF);
    void construct() override;

    uint32_t min() const { return min_; }
    uint32_t max() const { return max_; }
    uint32_t value() const { return rows_[rows_.size() / 2].number; }
    void setValue(int32_t value);
    // The visible part begins one row above the picker's y; owners add this offset when they place it.
    double numBgY() const { return rowHeight(); }
    double getWidth() const override { return background_->bitmap() ? background_->width() : plainWidth; }
    double getHeight() const override { return 3 * rowHeight(); }
    void dispose(bool flag = false) override;

protected:
    void onStageChanged(bool onStage) override;

private:
    static constexpr double plainWidth = 100;

    struct Row {
        platform::Ref<UiLabel> label;
        uint32_t number;
    };
    double rowHeight() const { return rows_[0].label->height(); }
    int half() const { return static_cast<int>(rows_.size()) / 2; }
    uint32_t around(uint32_t number, int offset) const; // the number some places further
    void show(Row& row, uint32_t number);
    double dragged();
    void press();
    void release();
    void endPress();
    void coast();
    void stopCoasting();
    void step(double way);

    uint32_t min_, max_;
    double fontSize_;
    uint32_t fontColor_;
    platform::Ref<platform::NineSlice> background_;
    platform::Ref<platform::Container> mask_;
    std::vector<Row> rows_; // from the top down
    double mark_ = 0, step_ = 0;
    bool pressed_ = false;
    platform::Clock::Timer dragging_ = 0, coasting_ = 0;
};

} // namespace ui
