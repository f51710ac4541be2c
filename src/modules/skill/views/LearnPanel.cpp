/*
 * Lays out a heading, a scrolling description, a line of terms and a button, and passes presses on
 * to the page that owns the panel. The panel knows nothing of skills or books: the page fills it
 * through show(), and until the first such call the button is disabled.
 */
#include "modules/skill/views/LearnPanel.h"

#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::skill {

double LearnPanel::usualHeight() {
    return Layout("skill", "martial").number("infoHeight");
}

void LearnPanel::construct() {
    UiPage::construct();
    const Layout layout("skill", "martial");
    const double margin = layout.number("margin"), size = layout.fontSize("infoSize");
    place(add<Background>("SubBg7")).fill(area());
    Area rest = area().inset(2 * margin, margin);
    button_ = add<YellowButton>("  学 习  ", fontSize());
    button_->setName("learnButton");
    button_->setEnabled(false);
    // The button takes its width first, so that the texts are laid out in what remains and can't
    // run under it.
    place(button_).centre(rest.cutRight(button_->width(), margin));

    // The labels start with a blank because their heights are read just below to divide the room.
    // The description gets what is left between them.
    heading_ = add<MarkupLabel>(" ", layout.colour("nameColor"), fontSize());
    terms_ = add<MarkupLabel>(" ", layout.colour("captionColor"), size);
    place(heading_).left(rest).top(rest.cutTop(heading_->height(), margin / 2)).within(rest);
    place(terms_).left(rest).top(rest.cutBottom(terms_->height())).within(rest);
    description_ = addScrollText(*this, rest, uint32_t(layout.number("infoSize")));

    startThrottle(throttleKey_);
    button_->onClick(this, &LearnPanel::onPress);
}

void LearnPanel::show(const Entry& entry) {
    heading_->setHtmlText(entry.heading);
    description_->setText(entry.description);
    terms_->setHtmlText(entry.terms);
    button_->setLabel(entry.learned ? "  升 级  " : "  学 习  ");
    button_->setEnabled(entry.enabled);
}

void LearnPanel::onPress() {
    // A press that comes too soon ends here with a message, and the page's callback isn't run.
    if (isThrottled(throttleKey_, "操作过快")) return;
    pressed_();
}

} // namespace modules::skill
