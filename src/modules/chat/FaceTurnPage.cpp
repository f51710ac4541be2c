/*
 * Divides the page into a fixed grid and puts one cell in it for each chat face. The cells work on
 * their own: each knows its number and raises it as an event when pressed, so the page keeps no
 * list of them.
 */
#include "modules/chat/FaceTurnPage.h"

#include "widgets/Faces.h"
#include "widgets/View.h"

namespace modules::chat {

namespace {

// The grid has 32 places. FaceFactory::COUNT must not exceed that, or further rows would start
// below the page.
constexpr int32_t columns = 8, rows = 4;

// The whole cell takes presses, so that a small face is easy to hit.
class FaceItem final : public UiPage {
public:
    FaceItem(const Area& area, int32_t number) : UiPage(area), number_(number) {}

    void construct() override {
        UiPage::construct();
        setName("face" + std::to_string(number_));
        const auto plate = add<Background>("SubBg9");
        place(plate).fill(area().inset(2));
        const auto face = add<BaseFace>(number_);
        const double room = std::min(area().width, area().height) * 0.8;
        // A face takes at most 80% of the cell's shorter side and is never drawn above its own
        // scaled size. A cell of 100 by 60 allows 48.
        const double side = std::min(std::floor(room), std::floor(BaseFace::SIZE * UiConfig::getScale()));
        place(face).size(side, side).centre(area());
        face->play();
        on(events::MOUSE_DOWN, this, [this](Event&) { net::raise(UiEvent::CHAT_INSERT_FACE, number_); });
    }

private:
    int32_t number_;
};

} // namespace

void FaceTurnPage::construct() {
    UiPage::construct();
    // Rounding down keeps the cells on whole coordinates: a width of 500 gives cells of 62 and
    // leaves 4 free at the right.
    const double width = std::floor(area().width / columns), height = std::floor(area().height / rows);
    for (int32_t number = 0; number < FaceFactory::COUNT; ++number)
        add<FaceItem>(Area(number % columns * width, number / columns * height, width, height), number);
}

} // namespace modules::chat
