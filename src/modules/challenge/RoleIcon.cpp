/*
 * Stacks a name line, a framed portrait and a result badge by cutting strips off the page's area.
 * construct() must run before show() or setResult(), which write to the children it adds.
 */
#include "modules/challenge/RoleIcon.h"

#include "modules/challenge/views/Parts.h"

namespace modules::challenge {

constexpr double portraitSide = 100, badgeSide = 64, iconWidth = 140;

RoleIcon::RoleIcon()
    : UiPage(Area(0, 0, iconWidth, ListHeader::usualHeight() + portraitSide + badgeSide / 2)) {}
RoleIcon::~RoleIcon() = default;

void RoleIcon::construct() {
    UiPage::construct();
    Area rest = area();
    name_ = add<UiLabel>("", colours::title, fontSize());
    place(name_).centre(rest.cutTop(ListHeader::usualHeight()));
    const Area face = rest.cutTop(portraitSide).centred(portraitSide, portraitSide);
    place(add<Background>("SubBg8")).fill(face.inset(-3));
    portrait_ = add<FittedImage>(face);
    // The strip has no height, so the badge is centred on the portrait's lower edge and half of
    // its 64 units hang below. The constructor's badgeSide / 2 is the room for that half.
    badge_ = add<FittedImage>(Area(face.x, face.bottom(), portraitSide, 0).centred(badgeSide, badgeSide));
}

void RoleIcon::show(std::string_view name, int32_t lookFace) {
    name_->setText(name);
    portrait_->show(faceOf(lookFace));
}

void RoleIcon::setResult(std::string_view badge) {
    badge_->show("uiIcon/" + std::string(badge));
}

} // namespace modules::challenge
