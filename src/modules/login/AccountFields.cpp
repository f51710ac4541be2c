#include "modules/login/AccountFields.h"

#include "config/UiConfig.h"
#include "config/events/HintEventList.h"
#include "net/MessageTable.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace modules::login {

using namespace platform;
using widgets::Background;

bool NameCheckLogic::check(std::string_view name) {
    return !name.empty() && std::ranges::all_of(name, [](char c) {
        return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') || c == '_';
    });
}

void AccountField::construct() {
    UiPage::construct();
    const auto label = make<Picture>(widgets::skin(label_));
    field_ = make<Background>("InputBg", 320, 45);
    field_->setX(label->width() + 10);
    label->setY(ui::halved(field_->height() - label->height()));
    input_ = make<widgets::HintInput>(300, HINT, 26, secret_);
    input_->setMaxChars(20);
    input_->moveTo(field_->x() + 10, ui::halved(field_->height() - input_->height()));
    addChild(label);
    addChild(field_);
    addChild(input_);
}

void TipLabel::construct() {
    UiPage::construct();
    ground_ = make<Background>("SubBg21");
    label_ = make<ui::UiLabel>("", 0xff0000, config::UiConfig::getFontSize(18));
    label_->moveTo(5, 5);
    addChild(ground_);
    addChild(label_);
    setText("");
}

void TipLabel::setText(std::string_view text) {
    label_->setText(text);
    setVisible(!text.empty());
    ground_->setWidth(label_->width() + 10);
    ground_->setHeight(label_->height() + 10);
}

void showBanner(std::string_view text) {
    net::raise(config::HintEventList::GLOBAL_HINT_SHOW, text);
}

bool passes(std::initializer_list<std::pair<bool, const char*>> problems,
            const std::function<void(std::string_view)>& tell) {
    for (const auto& [wrong, text] : problems) {
        if (!wrong) continue;
        tell(text);
        return false;
    }
    return true;
}

} // namespace modules::login
