/*
 * Lays a centred digit field over a skin and passes its edits on as the view's own event.
 */
#include "widgets/AutoInput.h"

#include "ui/Place.h"
#include "widgets/Background.h"
#include "widgets/Layout.h"
#include "widgets/Texts.h"

namespace widgets {

void AutoInput::construct() {
    constexpr size_t mostDigits = 3;
    UiPage::construct();
    ui::place(add<Background>("SubBg9")).fill(area());
    field_ = add<ui::UiInput>(getWidth(), Layout("autoPlay", "cbxLabel").colour(), fontSize(30));
    platform::TextFormat format = field_->format();
    format.align = platform::TextAlign::center;
    field_->setFormat(format);
    field_->setAllowed("0-9");
    field_->setMaxChars(mostDigits);
    ui::place(field_).centre(area());
    // The field's event stops here and one from this view replaces it, so that listeners further
    // up hear each edit once.
    field_->on(platform::events::CHANGE, this, [this](platform::Event& edit) {
        edit.stopPropagation();
        dispatch(platform::events::CHANGE);
    });
}

} // namespace widgets
