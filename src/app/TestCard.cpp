/*
 * Builds a scene in layers: ground, circling balls, title, boxes. The order of the calls in
 * construct() matters, as later children lie over earlier ones. onFrame() places the balls from
 * the clock alone, while the three touch handlers share grips_, which ties a finger to the box it
 * holds from press to release.
 */
#include "app/TestCard.h"

#include "platform/core/Clock.h"
#include "platform/display/Picture.h"
#include "platform/text/TextField.h"

namespace app {

using namespace platform;

namespace {

constexpr double screenWidth = 960, screenHeight = 640;

// Speckles the tile: in each row every 23rd pixel is dark, and three rows further down the pattern
// has moved one pixel to the right. So (0, 0) is dark, and (1, 3) too, since 7 + 39 = 46.
Ref<Bitmap> tile(uint32_t light, uint32_t dark) {
    auto bitmap = Bitmap::create(64, 64, light);
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 64; ++x)
            if ((x * 7 + y * 13) % 23 == 0) bitmap->setPixel(x, y, dark);
    return bitmap;
}

Ref<Bitmap> ball() {
    constexpr int size = 48;
    auto bitmap = Bitmap::create(size, size);
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            // 23.5 is the middle of pixels 0 to 47. The light sits up and to the left at (16, 14),
            // and its distance is measured in ball widths.
            const double r = std::hypot(x - 23.5, y - 23.5), light = std::hypot(x - 16, y - 14) / size;
            if (r >= 23) continue;
            // At the light 1.1 is cut to 1 and gives 255; at a distance of 0.6 the shade is 127.
            const uint32_t shade = uint32_t(255 * std::clamp(1.1 - light, 0.0, 1.0));
            // Red takes the whole shade, green three quarters and blue one quarter: 200 becomes
            // 200, 150, 50, a golden tone.
            bitmap->setPixel(x, y, 0xff000000u | shade << 16 | shade * 3 / 4 << 8 | shade / 4);
        }
    return bitmap;
}

} // namespace

void TestCard::construct() {
    Container::construct();
    setName("testCard");
    addGround();
    addSprites();
    auto title = make<TextField>(TextFormat{{34, 0xffe9b0}});
    title->setText("DiziRuvo 江湖");
    title->setFilters({{Filter::glow, 0x402000}});
    title->moveTo((screenWidth - title->width()) / 2, 190);
    addChild(title);
    addBoxes();
}

void TestCard::addGround() {
    // All the pictures share these two bitmaps. x and y go in steps of 64, so the parity of (x +
    // y) / 64 makes a chequerboard of 15 by 10 tiles.
    const auto even = tile(0xff35603a, 0xff4c7a4a), odd = tile(0xff315a37, 0xff456f44);
    for (int y = 0; y < screenHeight; y += 64)
        for (int x = 0; x < screenWidth; x += 64)
            addChild(make<Picture>((x + y) / 64 % 2 ? odd : even))->moveTo(x, y);
}

void TestCard::addSprites() {
    const auto look = ball();
    for (int i = 0; i < 12; ++i) {
        sprites_.push_back(make<Picture>(look));
        addChild(sprites_.back());
    }
    // Spreads the balls at once; until the first frame they would all lie on one spot.
    onFrame();
    // The frame handler hangs on the stage, so it can be registered only when the card has been
    // added to one.
    on(events::ADDED_TO_STAGE, this,
       [this](Event&) { stage()->on(events::ENTER_FRAME, this, &TestCard::onFrame); });
}

void TestCard::addBoxes() {
    const uint32_t colours[] = {0xc0392b, 0x2980b9, 0xf1c40f};
    for (int i = 0; i < 3; ++i) {
        auto box = make<Container>();
        box->setName("box" + std::to_string(i + 1));
        auto& g = box->graphics();
        g.lineStyle(3, 0xffffff);
        g.beginFill(colours[i]);
        g.drawRoundRect(0, 0, 150, 100, 24, 24);
        auto label = make<TextField>(TextFormat{{22, 0xffffff}});
        label->setHtmlText("Box <b>" + std::to_string(i + 1) + "</b>");
        label->setFilters({{Filter::glow, 0}});
        label->moveTo((150 - label->width()) / 2, (100 - label->height()) / 2);
        box->addChild(label);
        // The boxes start at 185, 405 and 625. The last one ends at 775, which leaves 185 on the
        // right as well.
        box->moveTo(185 + i * 220, 440);
        box->on(events::TOUCH_BEGIN, this, &TestCard::onPress);
        addChild(box);
    }
    // Move and release are heard on the whole card, so a drag goes on when the finger runs ahead
    // of its box.
    on(events::TOUCH_MOVE, this, &TestCard::onMove);
    on(events::TOUCH_END, this, &TestCard::onRelease);
}

void TestCard::onFrame() {
    // One round takes 6000 on the clock; at 1500 the turn is a quarter circle.
    const double turn = double(platform::clock().now() % 6000) / 6000 * 2 * M_PI;
    for (size_t i = 0; i < sprites_.size(); ++i) {
        const double angle = turn + i * 2 * M_PI / sprites_.size();
        // 24 is half a ball, which centres the ellipse across the screen. Angle 0 gives x = 456 +
        // 320 = 776 and y = 210.
        sprites_[i]->moveTo(screenWidth / 2 - 24 + 320 * std::cos(angle), 210 + 130 * std::sin(angle));
    }
}

void TestCard::onPress(PointerEvent& touch) {
    // currentTarget is the box that the handler hangs on, even when the finger hits the label
    // inside.
    Ref<DisplayObject> box(static_cast<DisplayObject*>(touch.currentTarget));
    // Adding the box again brings it to the front.
    addChild(box);
    // Keeps where in the box the finger went down, so the box doesn't jump to it. A press at (200,
    // 460) on a box at (185, 440) keeps (15, 20); a move to (300, 500) puts the box at (285, 480).
    grips_[touch.id] = {box, touch.in(*this) - Point{box->x(), box->y()}};
}

void TestCard::onMove(PointerEvent& touch) {
    const auto found = grips_.find(touch.id);
    // This finger went down beside the boxes.
    if (found == grips_.end()) return;
    const Point to = touch.in(*this) - found->second.at;
    found->second.box->moveTo(to.x, to.y);
}

void TestCard::onRelease(PointerEvent& touch) {
    grips_.erase(touch.id);
}

} // namespace app
