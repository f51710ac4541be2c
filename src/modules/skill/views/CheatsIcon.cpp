/*
 * Turns the static row of a skill book into what the views show: its name and level as coloured
 * markup, and a picture cut round inside a ring. Ring and picture are set separately, so that an
 * empty slot can have a colour without a book; showing a book sets both.
 */
#include "modules/skill/views/CheatsIcon.h"

#include "config/LiteHandler.h"
#include "modules/skill/SkillLogic.h"
#include "stores/CustomPools.h"

namespace modules::skill {

const config::CheatsCfgVo* bookRow(int32_t type) {
    return stores::CustomPools::staticData().skillCheats.find(type);
}

std::string bookName(const config::CheatsCfgVo& book) {
    return inColour(GameConfig::noticeColor(book.color), book.name);
}

std::string bookLevel(const config::CheatsCfgVo& book, uint32_t learnedColour) {
    const int32_t level = CheatsLogic::levelOf(book.id);
    // Level 0 means not yet learned and is red, whatever colour the caller passes.
    return inColour(level > 0 ? learnedColour : colours::red, SkillLogic::levelText(level));
}

static Ref<platform::Bitmap> ring(int32_t colour, std::string_view state) {
    // A colour outside 1 to 6 is clamped: 0 gives SkillCheats1Normal and 9 gives
    // SkillCheats6Normal.
    constexpr int32_t white = 1, red = 6;
    return skin("SkillCheats" + std::to_string(std::clamp(colour, white, red)) + std::string(state));
}

CheatsIcon::CheatsIcon() : BaseIcon(4, ring(1, "Normal"), ring(1, "Down")) {}

double CheatsIcon::size() {
    return ring(1, "Normal")->width();
}

void CheatsIcon::construct() {
    BaseIcon::construct();
    const double radius = size() / 2;
    const auto circle = add<platform::Shape>();
    circle->graphics().beginFill(0);
    circle->graphics().drawCircle(radius, radius, radius - margins());
    getIcon().setMask(circle);
}

void CheatsIcon::setColor(int32_t colour) {
    normalSkin_ = ring(colour, "Normal");
    downSkin_ = ring(colour, "Down");
    // The present selection decides which of the two new skins is put on, so a selected icon stays
    // pressed when recoloured.
    setBgSkin(isSelected() ? downSkin_ : normalSkin_);
}

void CheatsIcon::showPicture(int32_t icon) {
    setIcon(imageUrl("icon/" + std::to_string(config::LiteHandler::iconInstead(icon))));
}

void CheatsIcon::showBook(const config::CheatsCfgVo& book) {
    setColor(book.color);
    showPicture(book.icon);
}

} // namespace modules::skill
