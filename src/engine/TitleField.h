// The name over a figure's head: outlined, centred, and able to flash in several colours.
#pragma once

#include "platform/animation/IAnimatable.h"
#include "platform/text/TextField.h"
#include "platform/utils/TimerUtils.h"

namespace engine {

class TitleField final : public platform::TextField, public platform::IAnimatable {
public:
    TitleField();

    // A new text is centred on x; y is the owner's.
    void setText(std::string_view text) override;
    void setHtmlText(std::string_view markup) override;

    // The colours through which it flashes, and flashing on or off.
    std::vector<uint32_t> refreshArea;
    void flashName(bool on);
    void advanceTime(double seconds) override;

protected:
    void draw(platform::Painter& painter) override;

private:
    void layOut();

    platform::TimerUtils rate_{5};
    size_t colour_ = 0;
    bool drawn_ = false;
};

} // namespace engine
