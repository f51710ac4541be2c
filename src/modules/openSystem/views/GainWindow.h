// The frame of the pop-ups that present something new. It dims the stage, and closes on any press or after
// five seconds.
#pragma once

#include "widgets/View.h"

namespace modules::openSystem {

class GainWindow : public IUiWindow, public IShowsScene {
public:
    using Manager = NormalWindowManager;

    void construct() override;
    void close() override;

protected:
    explicit GainWindow(std::string_view frameSkin) : frameSkin_(frameSkin) {}

    // Gives the frame a size in the centre of the stage, and returns its rectangle.
    Area setFrameSize(double width, double height);
    void addCloseButton();
    // Called once before the window goes, unless something interrupts it and it will come back.
    virtual void onClosing() {}
    // Asks the main screen to fly a picture from where it stands now to a button or a skill slot.
    static void fly(const framework::Event<platform::Bitmap, double, double, int32_t>& event,
                    const Picture& picture, int32_t target);

private:
    std::string_view frameSkin_;
    Ref<Background> frame_;
};

} // namespace modules::openSystem
