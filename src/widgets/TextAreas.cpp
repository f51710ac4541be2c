/*
 * Shows long texts whose surroundings follow their size. In the scrolling area, each change of
 * text, prizes or window ends in a new sliding range, and placeParts() first moves the prizes
 * below the text where its height may have changed. The bubble instead grows around its label.
 */
#include "widgets/TextAreas.h"

#include "config/UiConfig.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"
#include "widgets/PrizeItems.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using config::UiConfig;

static constexpr double barRoom = 8; // keeps the text clear of the scroll bar

UiVScrollTextArea::UiVScrollTextArea(double width, double height, uint32_t fontSize, bool touchable)
    : UiVScroll(make<ui::UiPage>(), width, height),
      text_(make<Paragraph>(width - barRoom, "", colours::white, UiConfig::getFontSize(fontSize))),
      touchable_(touchable) {}

void UiVScrollTextArea::construct() {
    UiVScroll::construct();
    // Holds for all that lies on the slider, so it governs links in the text as well as the
    // prizes.
    slider_->setTouchChildren(touchable_);
    slider_->addChild(text_);
}

void UiVScrollTextArea::setText(std::string_view markup) {
    // Stores the new markup and compares the old one with it. The same text again changes nothing,
    // so the reader's scroll position is kept.
    if (std::exchange(markup_, std::string(markup)) == markup) return;
    text_->setHtmlText(markup);
    toTop();
    placeParts();
}

void UiVScrollTextArea::placeParts() {
    if (prizes_) prizes_->moveTo(0, text_->height());
    adjustMaximumSlide();
}

void UiVScrollTextArea::setPrizes(const std::vector<std::string>& prizes) {
    if (prizes_) return;
    const auto row = make<PrizeItems>();
    row->showData(prizes);
    prizes_ = row;
    slider_->addChild(prizes_);
    placeParts();
}

void UiVScrollTextArea::clearPrizes() {
    if (!prizes_) return;
    ui::drop(prizes_);
    adjustMaximumSlide();
}

void UiVScrollTextArea::setMaskSize(double width, double height) {
    // The new width can wrap the text into more or fewer lines, so it is set before placeParts()
    // reads the height.
    text_->setWidth(width - barRoom);
    UiVScroll::setMaskSize(width, height);
    placeParts();
}

void UiVScrollTextArea::dispose(bool flag) {
    if (disposed()) return;
    UiVScroll::dispose(flag);
    // The text exists from the constructor on but joins the slider only in construct(), so it is
    // disposed of directly.
    text_->dispose();
    if (prizes_) prizes_->dispose();
}

void GuideText::construct() {
    UiPage::construct();
    setTouchable(false);
    setTouchChildren(false);
    bubble_ = make<Background>("GuideTextBg");
    label_ = make<ui::UiLabel>("", 0xffffff, UiConfig::getFontSize(18));
    addChild(bubble_);
    addChild(label_);
}

void GuideText::setText(std::string_view markup) {
    // The grid's corner serves as the margin on both sides. With a corner of (10, 8), a label of
    // 100 by 20 gives a bubble of 120 by 36.
    const Rect& grid = bubble_->grid();
    label_->setHtmlText(markup);
    label_->moveTo(grid.x, grid.y);
    bubble_->setWidth(2 * grid.x + label_->width());
    bubble_->setHeight(2 * grid.y + label_->height());
}

} // namespace widgets
