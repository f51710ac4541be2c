// The game's progress bars. Each shows a fraction; setTitle() adds a text.
#pragma once

#include "platform/core/Numbers.h"
#include "ui/UiProgressBar.h"

#include <string>

namespace widgets {

// A bar by the key of its skin. With a frame the bar lies in a groove that is larger on every side.
class SkinProgressBar : public ui::UiProgressBar {
public:
    enum Frame { none, fixed /* keeps its size */, following };
    static constexpr double frameWidth = 5;

    void construct() override;
    void setSize(double width, double height) override;

protected:
    SkinProgressBar(std::string_view key, double width, double height, Frame frame = none);

private:
    void sizeFrame(double width, double height);
    platform::Ref<platform::NineSlice> groove_;
    double firstWidth_, firstHeight_;
    Frame frame_;
};

struct KhakiProgressBar : SkinProgressBar { // experience
    KhakiProgressBar(double width, double height) : SkinProgressBar("KhakiProgressBar", width, height) {}
};
struct RedProgressBar : SkinProgressBar { // life
    RedProgressBar(double width, double height) : SkinProgressBar("RedProgressBar", width, height) {}
};
struct BlueProgressBar : SkinProgressBar { // mana
    BlueProgressBar(double width, double height) : SkinProgressBar("BlueProgressBar", width, height) {}
};
struct YellowProgressBar : SkinProgressBar {
    YellowProgressBar(double width, double height)
        : SkinProgressBar("ProgressBarYellow", width, height, fixed) {}
};
struct BlueProgressBar1 : SkinProgressBar { // yellow, too
    explicit BlueProgressBar1(double width, double height = 0)
        : SkinProgressBar("ProgressBarYellow", width, height > 0 ? platform::toInt(height) : 25, following) {}
};
struct HpProgressBar : SkinProgressBar { // a boss's life
    HpProgressBar(double width, double height)
        : SkinProgressBar("ProgressBarRed", width, height, following) {}
};

// In the colours of the qualities.
class ColorProgressBar : public SkinProgressBar {
public:
    static constexpr std::string_view WHITE = "ProgressBarWhite";
    static constexpr std::string_view GREEN = "ProgressBarGreen";
    static constexpr std::string_view BLUE = "ProgressBarBlue";
    static constexpr std::string_view PURPLE = "ProgressBarPurple";
    static constexpr std::string_view ORANGE = "ProgressBarOrange";
    static constexpr std::string_view YELLOW = "ProgressBarYellow";

    ColorProgressBar(double width, double height, std::string_view colour = WHITE)
        : SkinProgressBar(colour, width, height) {}
    void setBarColor(std::string_view colour);
};

// Fills while the hero gathers something.
class TimerProgressBar : public ui::BaseSprite {
public:
    TimerProgressBar(double width, double height);
    void construct() override;

    double progress() const { return bar_->progress(); }
    void setProgress(double fraction) { bar_->setProgress(fraction); }

private:
    platform::Ref<ui::UiProgressBar> bar_;
    platform::Ref<platform::NineSlice> frame_;
};

} // namespace widgets
