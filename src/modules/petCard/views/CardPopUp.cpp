/*
 * Lays the pop-up out by cutting pieces off one shrinking area: the frame first, then the left
 * column, the button bar, and the values in what remains. Subclasses join in through addFrame and
 * addButtons, which initUi calls in that order, both before the card itself is drawn.
 * CardButtonPopUp fills the bar with a single button whose press runs the action and then closes.
 */
#include "modules/petCard/views/CardPopUp.h"

#include "modules/petCard/CardTexts.h"
#include "modules/petCard/views/CardFace.h"
#include "widgets/Panels.h"
#include "widgets/ProgressBars.h"

namespace modules::petCard {

void CardPopUp::initUi() {
    const PetLayout layout;
    const Area size = layout["detail"].stageShare();
    pageWidth_ = size.width;
    pageHeight_ = size.height;
    AlertRender::initUi();
    setName("cardPopUp");

    Area rest{0, 0, pageWidth_, pageHeight_};
    addFrame(layout, rest);
    const double margin = 2 * layout.gap();
    rest = rest.inset(margin);
    const Area left = rest.cutLeft(std::round(rest.width * layout["detail"].number("left")), margin);
    addLineLeftOf(*this, rest);
    rest.cutLeft(margin);
    if (look_ != Look::foreign) {
        const Area bar = rest.cutBottom(layout.barHeight, layout.gap());
        // Growing the bar by half a gap puts the line midway between the buttons and the values:
        // with a gap of 8, it stands 4 above the bar.
        addLineAbove(*this, bar.inset(0, -layout.gap() / 2));
        addButtons(layout, bar);
    }
    // addFace and addValues read the static record without a check, so they may run only past this
    // point.
    if (!card_ || !card_->getStaticInfo()) return;
    addFace(layout, left);
    addValues(layout, rest);
}

void CardPopUp::addFrame(const PetLayout&, Area& rest) {
    const auto close = add<CloseButton>();
    close->setName("closeCard");
    place(close).top(rest, 3).right(rest, 3);
    close->onClick(this, &CardPopUp::closeRender);
}

void CardPopUp::addFace(const PetLayout& layout, Area column) {
    constexpr double storyLines = 4.5;
    const Area story = column.cutBottom(storyLines * layout.noteSize, layout.gap());
    const auto face = addCardFace(*this, column);
    face->setTouchable(false);
    showOnFace(*face, card_.get());
    addScrollText(*this, story, uint32_t(layout.number("noteSize")))
        ->setText(inColour(colours::title, card_->getStaticInfo()->desc));
}

void CardPopUp::addValues(const PetLayout& layout, Area column) {
    const double gap = layout.gap(), lineHeight = layout.infoSize + 1.5 * gap;
    const std::string tag = look_ == Look::managed ? CardTexts::starTag(*card_) : "";
    place(add<MarkupLabel>(CardTexts::levelLine(*card_) + tag, colours::yellow, layout.titleSize))
        .centre(column.cutTop(lineHeight, gap));

    const Area barArea = column.cutTop(layout.infoSize, 2 * gap).inset(2 * gap, 0);
    const auto bar = add<BlueProgressBar1>(barArea.width, barArea.height);
    bar->moveTo(barArea.x, barArea.y);
    bar->setProgress(CardTexts::expFraction(*card_));

    Area line;
    for (size_t i = 0; const std::string& value : CardTexts::values(*card_, true)) {
        // Even entries start a new line and odd ones take its right half: values 0 and 1 share the
        // first line, 2 and 3 the second. Between the two, line holds what cutLeft has left over.
        if (i++ % 2 == 0) line = column.cutTop(lineHeight);
        const Area half = line.cutLeft(column.width / 2);
        place(add<UiLabel>(value, colours::white, layout.infoSize)).left(half, 2 * gap).centreY(half);
    }
    column.cutTop(gap);
    addLineAbove(*this, column);
    column.cutTop(gap);
    addScrollText(*this, column, uint32_t(layout.number("infoSize")))->setText(effectsText());
}

std::string CardPopUp::effectsText() const {
    const std::string combos = CardTexts::combos(*card_, look_ == Look::foreign);
    const std::string name = CardTexts::skillName(*card_);
    const std::string text = platform::coloured("#00fff0", combos);
    if (name.empty()) return text;
    // Outside the managed look a blank line parts combos and skill, and the description starts on
    // its own line.
    const std::string lineBreak = look_ == Look::managed ? "" : "\n";
    return (combos.empty() ? "" : text + "\n" + lineBreak) +
           platform::coloured("#cc00ff", name + "：" + lineBreak + CardTexts::skillDescription(*card_));
}

void CardButtonPopUp::addButtons(const PetLayout& layout, const Area& bar) {
    button_ = add<YellowButton>(label_, layout.titleSize);
    // press calls action_ without a check, so the button must not answer when there is none.
    button_->setEnabled(action_ != nullptr);
    place(button_).centre(bar);
    button_->onClick(this, &CardButtonPopUp::press);
}

void CardButtonPopUp::press() {
    // The action may drop the last reference to this pop-up, which closeRender still needs.
    const Ref<CardButtonPopUp> alive(this);
    action_();
    closeRender();
}

} // namespace modules::petCard
