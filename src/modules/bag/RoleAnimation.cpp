/*
 * Loads the figure for a sex and, once its bitmap has arrived, shrinks it to fit the area and
 * centres it.
 */
#include "modules/bag/RoleAnimation.h"

#include "widgets/View.h"

namespace modules::bag {

void RoleAnimation::construct() {
    UiPage::construct();
    setTouchable(false);
    setTouchChildren(false);
    picture_ = add<Image>();
    // Set before the first URL, so that no finished load goes unnoticed.
    picture_->completeFun = [this] { fitPicture(); };
    if (const auto* const hero = stores::hero()) showData(hero->sex);
}

void RoleAnimation::showData(int32_t sex) {
    picture_->setUrl(imageUrl("uiIcon/Player" + std::to_string(sex) + UiConfig::getStyle()));
}

void RoleAnimation::fitPicture() {
    const auto& bitmap = *picture_->bitmap();
    // A bitmap of 400 by 800 in an area of 300 by 400 gets min(1, 0.75, 0.5) and is shown as 200
    // by 400. The 1.0 keeps small pictures from being enlarged.
    const double scale = std::min({1.0, getWidth() / bitmap.width(), getHeight() / bitmap.height()});
    place(picture_).size(bitmap.width() * scale, bitmap.height() * scale).centre(area());
}

} // namespace modules::bag
