/*
 * Holds the small parts of the login forms: a check for names, a labelled input, a red tip, a
 * banner and a helper that reports the first problem in a list.
 */
#include "modules/login/AccountFields.h"

#include "config/events/HintEventList.h"

namespace modules::login {

using namespace platform;

bool NameCheckLogic::check(std::string_view name) {
    // all_of is true for an empty range, so emptiness is tested apart. Bytes outside ASCII are
    // refused, and with them Chinese letters.
    return !name.empty() && std::ranges::all_of(name, [](char c) {
        return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') || c == '_';
    });
}

void AccountField::construct() {
    UiPage::construct();
    constexpr double gap = 10;
    const auto label = add<Picture>(skin(label_));
    field_ = add<Background>("InputBg", 320, 45);
    input_ = add<HintInput>(field_->width() - 2 * gap, HINT, 26, secret_);
    input_->setMaxChars(20);

    // The field goes first, since the label and the input are aligned to it.
    place(field_).rightOf(label, gap);
    place(label).centreY(field_);
    place(input_).left(field_, gap).centreY(field_);
}

static constexpr double tipMargin = 5;

void TipLabel::construct() {
    UiPage::construct();
    ground_ = add<Background>("SubBg21");
    label_ = add<UiLabel>("", colours::red, fontSize());
    place(label_).at(tipMargin, tipMargin);
    setText("");
}

void TipLabel::setText(std::string_view text) {
    label_->setText(text);
    setVisible(!text.empty());
    // Follows the new text, because the ground is sized from the label, with 5 to spare on each
    // side.
    place(ground_).fill(Area(label_).inset(-tipMargin));
}

void showBanner(std::string_view text) {
    net::raise(config::HintEventList::GLOBAL_HINT_SHOW, text);
}

bool passes(std::initializer_list<std::pair<bool, const char*>> problems,
            const std::function<void(std::string_view)>& tell) {
    // Only the first true condition is told, so the order of the list sets which message wins. All
    // conditions are evaluated by the caller beforehand, so a later one cannot rely on an earlier
    // one having held.
    for (const auto& [wrong, text] : problems) {
        if (!wrong) continue;
        tell(text);
        return false;
    }
    return true;
}

} // namespace modules::login
