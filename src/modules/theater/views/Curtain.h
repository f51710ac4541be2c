// The black bars around a cut-scene, and its skip button. It covers the stage, so no touch reaches the world.
#pragma once

#include "widgets/View.h"

namespace modules::theater {

class Curtain final : public UiPage {
public:
    explicit Curtain(bool skippable) : UiPage(stageArea()), skippable_(skippable) {}
    void construct() override;

    // Slide the bars in and out. The skip button is there only in between.
    void start(Callback<> done);
    void end(Callback<> done);

private:
    void slide(double depth, Callback<> done);
    void setDepth(double depth);

    bool skippable_;
    Ref<DisplayObject> top_, bottom_;
    Ref<YellowButton> skip_;
};

} // namespace modules::theater
