/*
 * Moves a picture between the centres of two areas while it shrinks to half size, then turns it
 * twice while it fades. Each stage is a tween of 0.75 seconds on the juggler, and the end of the
 * first starts the second. The page removes itself from its parent at the end.
 */
#include "widgets/InlayFlight.h"

#include "platform/animation/Juggler.h"
#include "ui/Place.h"

namespace widgets {

using namespace platform;
using namespace ui;

void InlayFlight::construct() {
    constexpr double landingScale = 0.5;
    UiPage::construct();
    setTouchable(false);
    addChild(picture_);
    place(picture_).centre(Area()); // so that it shrinks and spins around its centre

    // The areas are reduced to their centre points, which match the page's origin because the
    // picture is centred on it.
    const Area start = from_.centred(0, 0), end = to_.centred(0, 0);
    moveTo(start.x, start.y);
    const auto flight = animate({this, &InlayFlight::land});
    flight->moveTo(end.x, end.y);
    flight->scaleTo(landingScale);
}

Ref<Tween> InlayFlight::animate(Callback<> done) {
    constexpr double seconds = 0.75;
    const auto tween = make<Tween>(this, seconds, Transitions::EASE_IN);
    tween->setOnComplete(std::move(done));
    juggler().add(tween);
    return tween;
}

void InlayFlight::land() {
    constexpr double twoTurns = 720;
    const auto spin = animate({this, [this] { removeFromParent(); }});
    spin->animate("rotation", twoTurns);
    spin->fadeTo(0);
    landed_();
}

} // namespace widgets
