/*
 * Builds a small menu from the request's title and entries, as wide as its widest part. A click
 * runs the entry's function with its data and then closes the menu.
 */
#include "modules/detailBox/views/MiniMenuWindow.h"

#include "widgets/View.h"

namespace modules::detailBox {

static Ref<UiButton> makeButton(const config::DetailVo& entry) {
    constexpr int32_t blue = 2, red = 3;
    if (entry.btnType == blue) return make<BlueButton2>(entry.label);
    if (entry.btnType == red) return make<RedButton>(entry.label);
    return make<YellowButton>(entry.label);
}

void MiniMenuWindow::construct() {
    widgets::SuspendedBox::construct();
    constexpr double border = 2, titleHeight = 40;
    const double pad = UiConfig::isLarge() ? 20 : 10;
    // With no entries there is nothing to measure, so a panel of fixed size is set.
    if (request_->details.empty()) return setPanel("SuspendedBg", 50, 100);

    const auto strip = add<Background>("TitleBg");
    const auto title = add<UiLabel>(request_->title, colours::yellow, fontSize(16));
    std::vector<Ref<UiButton>> buttons;
    double inner = title->width(); // the widest button or a long name decides
    for (const auto& entry : request_->details) {
        buttons.push_back(makeButton(*entry));
        addChild(buttons.back());
        buttons.back()->onClick(this, [this, entry] { choose(*entry); });
        inner = std::max(inner, buttons.back()->width());
    }
    inner = std::ceil(inner);
    // A second pass, because the common width is known only once every button has been made.
    for (const auto& button : buttons) place(button).size(inner, button->height());

    // Leaves the border free on both sides: with inner 100 and pad 10 the panel is 120 wide, and
    // the strip runs from 2 to 118.
    place(strip).fill({border, border, inner + 2 * (pad - border), titleHeight});
    place(title).centre(strip);
    const Area column = placeColumn(buttons, pad / 2).at(pad, Area(strip).bottom() + pad);
    setPanel("SuspendedBg", column.right() + pad, column.bottom() + pad);
}

void MiniMenuWindow::choose(const config::DetailVo& entry) {
    const Ref<MiniMenuWindow> keepAlive(this); // the callback may ask for another box
    entry.fun(entry.data);
    close();
}

} // namespace modules::detailBox
