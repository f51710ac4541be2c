// One of the eight vice slots of the lineup. A double tap sends its card to rest; held for a moment, the card
// can be dragged to another slot.
#pragma once

#include "modules/petCard/PetCardIcon.h"
#include "widgets/View.h"

namespace modules::petCard {

class ViceSlot final : public PetCardIcon {
public:
    explicit ViceSlot(int32_t slot); // 1 to 8
    void construct() override;

    // Shows the card that stands in this slot of the current team.
    void refresh();

protected:
    void mouseDownHandler() override;
    void released() override;
    void onStageChanged(bool onStage) override;

private:
    void setLevelLimit();
    void forgetTouch();
    void beginDrag();
    void moveGhost();
    void dropCard(platform::PointerEvent& event);
    void endDrag();

    int32_t slot_;
    Ref<UiLabel> limit_;
    Ref<Picture> ghost_; // follows the finger during a drag
    Weak<platform::Stage> dragStage_;
    platform::Clock::Timer holdTimer_ = 0;
};

} // namespace modules::petCard
