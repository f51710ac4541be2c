/*
 * Small pieces shared by the challenge views: a row of stars, names of styled pictures, dividing
 * lines and a check on the hero's situation. The picture names contain the current UI style, so
 * they have to be built anew after the style changes.
 */
#include "modules/challenge/views/Parts.h"

#include "config/LiteHandler.h"
#include "modules/scene/SceneLogic.h"
#include "widgets/Refuse.h"

namespace modules::challenge {

constexpr double lineThickness = 2;

void StarNum::construct() {
    UiPage::construct();
    setTouchable(false);
    for (auto& star : stars_) star = add<Picture>(skin("StarDisabled"));
    placeRow(stars_, gap_);
}

// Sweet dream stars take precedence over nightmare stars at the same place. show(2, 1) gives one
// StarNormal, then one Star1, and leaves the others disabled. Counts beyond the row simply fill
// it.
void StarNum::show(int64_t nightmare, int64_t sweetDream) {
    for (int64_t i = 0; i < std::ssize(stars_); ++i)
        stars_[size_t(i)]->setBitmap(skin(sweetDream > i  ? "StarNormal"
                                          : nightmare > i ? "Star1"
                                                          : "StarDisabled"));
}

std::string styledIcon(std::string_view name) {
    return "uiIcon/" + std::string(name) + std::string(UiConfig::getStyle());
}

std::string styledPicture(std::string_view folder, int32_t number) {
    return std::string(folder) + "/" + std::string(UiConfig::getStyle()) + "/" + std::to_string(number);
}

std::string storyPicture(int32_t icon) {
    return styledPicture("story", config::LiteHandler::storyInstead(icon));
}

void addLineAbove(UiPage& page, const Area& area) {
    // The line lies just outside the area, from y - 2 to y, so it takes no room from the content.
    place(page.add<Background>(DivLine1, area.width, lineThickness)).at(area.x, area.y - lineThickness);
}

void addLineBeside(UiPage& page, const Area& area) {
    place(page.add<Background>("LineVertical", lineThickness, area.height))
        .at(area.x - lineThickness, area.y);
}

// The deed is appended to the hint's sentence, so pass a verb phrase that can end it.
bool isFreeTo(std::string_view deed) {
    if (scene::SceneLogic::isAttackStatu()) return refuse("战斗中不能" + std::string(deed));
    if (scene::SceneLogic::isUnityActiveMap()) return refuse("帮派活动中不能" + std::string(deed));
    return true;
}

} // namespace modules::challenge
