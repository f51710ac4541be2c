/*
 * Covers the area with two panels, fades a picture in to half strength over them, then fades it
 * out while the panels slide off the top and bottom edges.
 */
#include "modules/cardDream/views/Curtain.h"

namespace modules::cardDream {

constexpr int32_t curtainPicture = 10000;
constexpr double fadeSeconds = 1, slideSeconds = 2;

void Curtain::construct() {
    UiPage::construct();
    const double half = std::ceil(area().height / 2);
    addChild(top_ = UiUtils::getSpriteRect(area().width, half));
    addChild(bottom_ = UiUtils::getSpriteRect(area().width, half));
    bottom_->setY(half);
    picture_ = addPicture(*this, curtainPicture, {this, &Curtain::fadeIn});
    picture_->setAlpha(0);
}

void Curtain::fadeIn() {
    // A picture without a bitmap cannot flash, so the panels open at once and the page still
    // finishes.
    if (!picture_->bitmap()) return open();
    place(picture_).size(area().width, picture_->height() + byStyle(0, 100)).centre(area());
    startTween(*picture_, fadeSeconds, {this, &Curtain::open})->fadeTo(0.5);
}

void Curtain::open() {
    const auto fade = startTween(*picture_, fadeSeconds);
    fade->fadeTo(0);
    fade->setDelay(0.2);
    // The two slides share this callback, so finished_ waits for both.
    const Done slid = afterAll(2, finished_);
    startTween(*top_, slideSeconds, slid)->animate("y", -top_->height());
    startTween(*bottom_, slideSeconds, slid)->animate("y", area().height);
}

} // namespace modules::cardDream
