/*
 * Builds small text widgets whose parts are positioned from the measured size of their labels. The
 * caption and value pairs therefore run a virtual layout step again after each change that goes
 * through their own setters, and the variant with backgrounds overrides that step. The title strip
 * measures once while it is built, whereas the column titles are thrown away and rebuilt on each
 * change of size or data.
 */
#include "widgets/Labels.h"

#include "ui/UiUtils.h"

namespace widgets {

using namespace platform;
using ui::UiLabel;

static constexpr double backgroundPadding = 2;

InfoLabel::InfoLabel(std::string caption, std::string value, double size, uint32_t captionColour,
                     uint32_t valueColour, double gap, uint32_t direction)
    : caption_(make<UiLabel>(std::move(caption), captionColour, size)),
      value_(make<UiLabel>(std::move(value), valueColour, size)),
      gap_(gap),
      direction_(direction) {}

// The layout waits until here because a virtual call from the constructor would not reach a
// subclass's layOut().
void InfoLabel::construct() {
    UiPage::construct();
    addChild(caption_);
    addChild(value_);
    layOut();
}

void InfoLabel::setLabel(std::string_view markup) {
    caption_->setHtmlText(markup);
    layOut();
}

void InfoLabel::setValue(std::string_view markup) {
    value_->setHtmlText(markup);
    layOut();
}

void InfoLabel::layOut() {
    caption_->moveTo(0, 0);
    if (direction_ == ui::UiFrameworkConfig::DIR_H)
        value_->moveTo(caption_->width() + gap_, 0);
    else
        value_->moveTo(0, caption_->height() + gap_);
}

void PropertyLabel::setLabel(std::string_view text) {
    caption_->setText(text);
    layOut();
}

// The width is read before auto-sizing changes and is put back afterwards, so a new input starts
// as wide as the text was.
void PropertyLabel::setValueType(ValueType type) {
    const bool input = type == INPUT;
    const double width = value_->width();
    value_->setEditable(input);
    value_->setTouchable(input);
    value_->setAutoSize(!input);
    value_->setWidth(width);
    layOut();
}

// A new background goes in at index 0, behind the texts. Showing one that already exists only
// repeats the layout, and hiding clears the width that both backgrounds share.
void PropertyLabel::showBackground(Ref<Background>& slot, bool flag) {
    if (!flag) {
        ui::drop(slot);
        bgWidth_ = 0;
    } else if (!slot) {
        slot = make<Background>("SubBg9");
        addChildAt(slot, 0);
    }
    layOut();
}

void PropertyLabel::setBgWidth(double width) {
    bgWidth_ = width;
    layOut();
}

void PropertyLabel::setBg(const NineSlice& look) {
    for (const auto& background : {valueBg_, allBg_}) {
        if (!background) continue;
        background->setGrid(look.grid());
        background->setBitmap(look.bitmap());
    }
    layOut();
}

// The direction has no effect here: the value stands to the right of the caption. Both texts must
// be moved before enclose(), which reads their positions.
void PropertyLabel::layOut() {
    const double left = allBg_ ? backgroundPadding : 0;
    const double top = allBg_ || valueBg_ ? backgroundPadding : 0;
    caption_->moveTo(left, top);
    value_->moveTo(left + caption_->width() + gap_, top);
    if (valueBg_) enclose(*valueBg_, *value_);
    if (allBg_) enclose(*allBg_, *caption_);
}

// Lays a background behind everything from `first` to the end of the value.
void PropertyLabel::enclose(Background& background, const UiLabel& first) {
    // What the background needs apart from the value's own width. With a caption 40 wide, a gap of
    // 5 and a background behind both texts, the value is at 47 and the caption at 2, which gives
    // 47 - 2 + 4 = 49. A fixed width of 150 then leaves 101 for the value.
    const double besidesValue = value_->x() - first.x() + 2 * backgroundPadding;
    if (bgWidth_ > 0) value_->setWidth(bgWidth_ - besidesValue); // only an input takes a width
    background.moveTo(first.x() - backgroundPadding, 0);
    background.setSize(bgWidth_ > 0 ? bgWidth_ : besidesValue + value_->width(),
                       first.height() + 2 * backgroundPadding);
}

TitleStrip::TitleStrip(const Look& look, std::string title, uint32_t colour, double size, double width)
    : look_(look), width_(width), label_(make<UiLabel>(std::move(title), colour, size, TextAlign::center)) {}

// The strip is added before the label and so lies behind it. A TitleLabel of width 200 has a strip
// 180 wide that starts at 10 and is 10 higher than the text.
void TitleStrip::construct() {
    UiPage::construct();
    label_->setWidth(width_);
    label_->setY(look_.padding);
    add<Background>(look_.skin, width_ - 2 * look_.inset, label_->height() + 2 * look_.padding)
        ->setX(look_.inset);
    addChild(label_);
}

void TitleGrid::setSize(double width, double height) {
    size_ = {width, height};
    // The argument is a copy, which survives the clear() in setDatas() that empties columns_.
    setDatas(columns_);
}

void TitleGrid::setDatas(std::vector<TitleGridVo> columns) {
    clear();
    columns_ = std::move(columns);
    double start = 0;
    for (const TitleGridVo& column : columns_) {
        // The shares are not normalised. At width 400, shares of 0.25 and 0.75 give columns from 0
        // to 100 and from 100 to 400; a sum below 1 leaves the right end empty.
        const double columnWidth = size_.x * column.precent;
        const auto label = make<UiLabel>("", column.fontColor, column.fontSize);
        label->setHtmlText(column.title);
        label->moveTo(start + ui::halved(columnWidth - label->width()),
                      ui::halved(size_.y - label->height()));
        addChild(label);
        labels_.push_back(label);
        start += columnWidth;
    }
}

void TitleGrid::clear() {
    for (auto& label : labels_) ui::drop(label);
    labels_.clear();
    columns_.clear();
}

} // namespace widgets
