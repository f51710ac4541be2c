/*
 * Opens a keypad in an alert and passes the confirmed number to the caller. Keys edit value_, and
 * confirm() brings it within the question's limits, stores it in params_ and closes the pad. The
 * alert's answer carries params_ back to askNumber(), which calls the caller only if it holds a
 * number. Closing in another way leaves no number there, so the caller hears nothing.
 */
#include "widgets/InputNumberRender.h"

#include "ui/Place.h"
#include "widgets/Ask.h"
#include "widgets/Background.h"
#include "widgets/Buttons.h"
#include "widgets/Layout.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

namespace {

constexpr uint32_t keyColumns = 3;

Layout padLayout() {
    return Layout("inputNum");
}

} // namespace

void askNumber(const Object* owner, NumberQuestion question, std::function<void(uint32_t)> confirmed) {
    const auto answered = [confirmed = std::move(confirmed)](const AlertAnswer& answer) {
        if (answer.itemParams.isNumber()) confirmed(uint32_t(answer.itemParams.number()));
    };
    // `owned` is kept beside the weak reference because an empty reference alone could mean either
    // that no owner was given or that the owner has ended. Only a pad that was given an owner is
    // tied to one.
    const auto pad = [question = std::move(question), owned = owner != nullptr,
                      weak = Weak<const Object>(owner)] {
        const auto shown = make<InputNumberRender>(question);
        if (owned) closeWithOwner(*shown, weak, [pad = shown.get()] { pad->closeRender(); });
        return shown;
    };
    AlertPage::show(pad, {.callback = {owner, answered}});
}

void InputNumberRender::initUi() {
    AlertRender::initUi();
    setName("numberPad");
    const Layout layout = padLayout();
    const double marginX = layout.number("marginX"), marginY = layout.number("marginY");
    const double pad = layout.number("pad"), cellPad = layout.number("cellPad");

    // Backspace is made first, without a size, because its natural width and height set the size
    // of the other keys. Integer division drops the last digit: 125 becomes 12, and 5 becomes 0.
    const auto backspace = addKey("  退 格  ", "backspace");
    backspace->onClick(this, [this] { setValue(value_ / 10); });
    const Point keySize{backspace->width(), backspace->height() + pad};
    std::vector<Ref<UiButton>> keys;
    for (const uint32_t digit : {1, 2, 3, 4, 5, 6, 7, 8, 9, 0}) {
        keys.push_back(addKey(std::to_string(digit), "num_" + std::to_string(digit), keySize));
        keys.back()->onClick(this, [this, digit] { type(digit); });
    }
    const auto ok = addKey("  确 认  ", "confirm", keySize);
    ok->onClick(this, &InputNumberRender::confirm);
    const auto close = add<CloseButton>();
    close->onClick(this, &InputNumberRender::closeRender);

    // The keys decide the page's width. With margins of 20, keys 80 wide and gaps of 5 it is 40 +
    // 240 + 10 = 290, which leaves columns of 250.
    pageWidth_ = 2 * marginX + keyColumns * keySize.x + (keyColumns - 1) * cellPad;
    const Area columns{marginX, marginY, pageWidth_ - 2 * marginX, 0};
    const auto heading =
        add<Paragraph>(columns.width - close->width(), question_.title, colours::title, layout.fontSize());
    const auto upperLine = add<Background>(LineHorizontal, columns.width);
    // The field leaves one key and one gap free on its right, where backspace stands: 250 - 80 - 5
    // = 165.
    const auto field = add<Background>("SubBg9", columns.width - keySize.x - cellPad, backspace->height());
    number_ = add<UiLabel>("0", colours::white, layout.fontSize("lblSize"));
    number_->setName("number");
    const auto lowerLine = add<Background>(LineHorizontal, columns.width);

    place(heading).left(columns).top(columns);
    place(upperLine).left(columns).below(heading, pad);
    place(field).left(columns).below(upperLine, pad);
    place(number_).centre(field);
    place(backspace).right(columns).top(field);
    place(lowerLine).left(columns).below(field, pad);
    const Area grid = placeGrid(keys, keyColumns, cellPad, cellPad).left(columns).below(lowerLine, pad);
    // Ten digits in three columns leave only the 0 in the fourth row, so the confirm key fits in
    // that row's right corner.
    place(ok).right(grid).bottom(grid);

    pageHeight_ = grid.bottom() + marginY;
    place(background_).size(pageWidth_, pageHeight_);
    place(close).right(background_, pad).centreY(heading);
    setValue(question_.defaultNum);
}

// Without a size the key is as large as its label.
Ref<UiButton> InputNumberRender::addKey(const std::string& label, std::string name, Point size) {
    const auto key = add<YellowButton>(label, padLayout().fontSize());
    key->setName(std::move(name));
    if (size.x > 0) {
        key->setIsAutoSize(false);
        key->setSize(size.x, size.y);
    }
    return key;
}

void InputNumberRender::setValue(uint32_t value) {
    value_ = value;
    number_->setText(std::to_string(value));
}

// The first digit starts from 0 in place of the default: with 50 shown, 7 gives 7, and then 3
// gives 73. The sum is made in 64 bits and capped, so 429496729 followed by 6 stays at 4294967295
// and doesn't wrap round to 0.
void InputNumberRender::type(uint32_t digit) {
    const uint64_t before = std::exchange(typed_, true) ? value_ : 0;
    setValue(uint32_t(std::min<uint64_t>(before * 10 + digit, UINT32_MAX)));
}

// Limits are applied here and not while typing. With min 1 and max 99, 150 is confirmed as 99 and
// 0 as 1; a max of 0 skips the upper check. params_ must be set before closeRender(), which ends
// the pad.
void InputNumberRender::confirm() {
    const bool tooLarge = question_.max > 0 && value_ > question_.max;
    params_ = double(tooLarge ? question_.max : std::max(value_, question_.min));
    closeRender();
}

} // namespace widgets
