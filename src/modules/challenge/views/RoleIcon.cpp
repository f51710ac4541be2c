/*
 * Stacks a name, a framed portrait and a badge in a box of fixed width, then fills them from one
 * side of a duel. construct() must have run before show(), which writes to the pieces made there.
 */
#include "modules/challenge/views/RoleIcon.h"

#include "widgets/Portraits.h"

namespace modules::challenge {

constexpr double portraitSide = 100, badgeSide = 64, iconWidth = 140;

RoleIcon::RoleIcon()
    : UiPage(Area(0, 0, iconWidth, ListHeader::usualHeight() + portraitSide + badgeSide / 2)) {}

void RoleIcon::construct() {
    UiPage::construct();
    Area rest = area();
    name_ = add<UiLabel>("", colours::title, fontSize());
    place(name_).centre(rest.cutTop(ListHeader::usualHeight())).within(rest);
    const Area face = rest.cutTop(portraitSide).centred(portraitSide, portraitSide);
    place(add<Background>("SubBg8")).fill(face.inset(-3));
    portrait_ = add<FittedImage>(face);
    // The area has no height, so centring the badge on it puts 32 units above the portrait's lower
    // edge and 32 below. The constructor adds badgeSide / 2 for the lower half.
    badge_ = add<FittedImage>(Area(face.x, face.bottom(), portraitSide, 0).centred(badgeSide, badgeSide));
}

void RoleIcon::show(const DuelResult::Side& side) {
    name_->setText(side.name);
    if (side.face > 0) portrait_->show(portraitName(side.face));
    if (!side.badge.empty()) badge_->show("uiIcon/" + std::string(side.badge));
}

} // namespace modules::challenge
