// The animation of setting a gem or a pearl: its picture flies to the target, then spins there and fades.
#pragma once

#include "platform/animation/Tween.h"
#include "platform/display/Picture.h"
#include "ui/UiPage.h"

namespace widgets {

class InlayFlight final : public ui::UiPage {
public:
    // The areas are in the parent. `landed` runs between the flight and the spin.
    InlayFlight(platform::Ref<platform::Picture> picture, const ui::Area& from, const ui::Area& to,
                platform::Callback<> landed = {})
        : picture_(std::move(picture)), from_(from), to_(to), landed_(std::move(landed)) {}
    void construct() override;

private:
    platform::Ref<platform::Tween> animate(platform::Callback<> done);
    void land();

    platform::Ref<platform::Picture> picture_;
    ui::Area from_, to_;
    platform::Callback<> landed_;
};

} // namespace widgets
