/*
 * Draws two kinds of star row. StarGroup keeps value_ <= shown_ <= slots() and redraws its whole
 * row through refresh(). StarNumBar keeps one state per star, with states_ and stars_ matched by
 * index once it is constructed, and redraws a single star when its state is set.
 */
#include "widgets/Stars.h"

#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace widgets {

using namespace platform;

StarGroup::StarGroup(uint32_t stars) : PictureRow(stars, skin("StarNormal")), shown_(stars), value_(stars) {}

void StarGroup::setMax(int32_t stars) {
    // Negative numbers are raised to 0 before the conversion, as -1 would otherwise become a huge
    // unsigned number and show every slot.
    shown_ = std::min(uint32_t(std::max(stars, 0)), slots());
    // Cuts the lit stars to the new limit: 5 lit with a maximum of 3 become 3. The cut value is
    // stored, so raising the maximum later does not light them again.
    setValue(value_);
}

void StarGroup::setValue(uint32_t lit) {
    value_ = std::min(lit, shown_);
    refresh();
}

void StarGroup::setSkin(std::string lit, std::string unlit) {
    litSkin_ = std::move(lit);
    unlitSkin_ = std::move(unlit);
    refresh();
}

void StarGroup::refresh() {
    std::vector stars(value_, skin(litSkin_));
    // With 5 shown and 3 lit, this appends 2 unlit skins.
    stars.resize(shown_, skin(unlitSkin_));
    show(stars);
}

void StarNumBar::construct() {
    Container::construct();
    // The constructor only sized states_; the pictures are made here, from that size.
    setMaxNum(int32_t(states_.size()));
}

void StarNumBar::setMaxNum(int32_t stars) {
    for (auto& star : stars_) ui::drop(star);
    stars_.clear();
    states_.assign(size_t(std::max(stars, 0)), UNTRIED);
    for (int32_t i = 0; i < stars; ++i) {
        const auto star = make<Picture>(skin(normalSkin));
        star->setX(i * (star->width() + gap_));
        addChild(star);
        stars_.push_back(star);
    }
}

void StarNumBar::setStarStatus(int32_t position, int32_t status) {
    if (position < 1 || size_t(position) > states_.size()) return;
    states_[position - 1] = status;
    showStar(position - 1);
}

void StarNumBar::refreshSkin() {
    for (size_t i = 0; i < stars_.size(); ++i) showStar(i);
}

void StarNumBar::showStar(size_t index) {
    Picture& star = *stars_[index];
    switch (states_[index]) {
    case UNTRIED:
        return star.setBitmap(skin(normalSkin));
    case SUCCEEDED:
        return star.setBitmap(skin(status1Skin));
    case FAILED:
        return star.setBitmap(skin(status2Skin));
    }
}

} // namespace widgets
