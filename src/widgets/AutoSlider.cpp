/*
 * Stacks a slider built from skins under a row of three labels. The labels exist from the
 * constructor on, so their texts can be set early. The slider is made in construct(), which must
 * have run before a position is read or set; its events are raised again from this view.
 */
#include "widgets/AutoSlider.h"

#include "embedded/Embedded.h"
#include "ui/Place.h"
#include "ui/UiSlider.h"
#include "widgets/Background.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

static Ref<UiLabel> label(std::string text) {
    constexpr uint32_t colour = 0xe6d9b8;
    return make<UiLabel>(std::move(text), colour, fontSize(15));
}

AutoSlider::AutoSlider(double width, std::string leftText, std::string rightText)
    : width_(width),
      left_(label(std::move(leftText))),
      middle_(label("")),
      right_(label(std::move(rightText))) {}

// Defaulted here, where UiSlider is a complete type; the header only declares it.
AutoSlider::~AutoSlider() = default;

void AutoSlider::construct() {
    UiPage::construct();
    for (const auto& text : {left_, middle_, right_}) addChild(text);
    // Only the left text at this moment counts: one set later gets no row of its own, as the
    // slider is already placed.
    const Area texts{0, 0, width_, left_->text().empty() ? 0 : fontSize(15) + 4.0};
    place(middle_).centreX(texts);
    place(right_).right(texts);

    const auto knob = make<UiButton>(skin("AutoSliderBtnNormal"), skin("AutoSliderBtnDown"));
    knob->setName("knob");
    const auto track = make<Background>("AutoSliderBg");
    const auto fill = skin("AutoSliderPro");
    const auto bar =
        make<UiProgressBar>(fill, embedded::skinGrid("AutoSliderPro"), width_, double(fill->height()));
    // At either end, half of the knob reaches beyond the track.
    const double overhang = std::floor(knob->width() / 2);
    // With a width of 200 and a knob 31 wide, the overhang is 15, so the slider is 170 long and
    // starts at x = 15.
    slider_ = add<UiSlider>(track, bar, knob, width_ - 2 * overhang, track->height());
    slider_->moveTo(overhang, texts.height);
    for (const auto type : {events::CHANGE, events::COMPLETE})
        slider_->on(type, this, [this, type](Event&) { dispatch(type); });
}

double AutoSlider::pos() const {
    return slider_->pos();
}

void AutoSlider::setPos(double position) {
    slider_->setPos(position);
}

void AutoSlider::setPosRange(double min, double max) {
    slider_->setPosRange(min, max);
}

} // namespace widgets
