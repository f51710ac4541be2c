/*
 * Draws one side's panel and keeps its current health. The parts are given in the hero's layout
 * and turned by half a turn for the opponent, while the texts stay upright. Health arrives either
 * as an absolute value or as a change to the current one, and both ways end in setHp(), which
 * limits it and redraws the bar.
 */
#include "modules/cardDream/views/BattleInfo.h"

#include "widgets/Formats.h"
#include "widgets/ProgressBars.h"

namespace modules::cardDream {

BattleInfo::BattleInfo(const Area& area, Side side, Ref<Fighter> fighter, Done entered)
    : UiPage(area), side_(side), fighter_(std::move(fighter)), entered_(std::move(entered)) {}

// Defined here because the header only declares the progress bar's class, and destroying its Ref
// needs the full type.
BattleInfo::~BattleInfo() = default;

Area BattleInfo::turned(const Area& part) const {
    if (side_ == PLAYER) return part;
    return {area().width - part.right(), area().height - part.bottom(), part.width, part.height};
}

void BattleInfo::construct() {
    UiPage::construct();
    const double width = area().width, height = area().height;
    const Area groove = turned(byStyle<Area>({43, 22, width - 50, 14}, {63, 33, width - 74, 21}));
    const Area medallion = turned({0, 0, height, height});
    Area values = turned({height, byStyle(-3.0, 0.0), width - height, byStyle(21.0, 32.0)});

    place(add<Background>("SliderSubBg")).fill(groove);
    bar_ = add<RedProgressBar>(groove.width, groove.height);
    bar_->moveTo(groove.x, groove.y);
    bar_->setTitleFormat(byStyle(12, 14), colours::white, platform::TextAlign::center);
    const auto frame = add<Background>("RoleInfoBg", width, height);
    if (side_ == BOSS) {
        frame->setRotation(180);
        // The rotation turns the frame about its own origin, out of the panel; the move brings it
        // back over it.
        frame->moveTo(width, height);
    }
    const auto level = add<UiLabel>(std::to_string(fighter_->level), colours::white, byStyle(16, 20));
    place(level).centre(medallion);
    attack_ = add<UiLabel>("攻击：", colours::green, fontSize(16));
    defence_ = add<UiLabel>("防御：", colours::green, fontSize(16));
    // cutLeft() also removes the left half from values, so the defence label below is centred in
    // the right half.
    place(attack_).centre(values.cutLeft(values.width / 2));
    place(defence_).centre(values);

    setHp(fighter_->hp);
    setStrength(fighter_->atk, fighter_->def);
    playEffect(*this, entranceBurst(2, {medallion.x + height / 2, height / 2}), entered_);
}

void BattleInfo::setHp(int64_t hp) {
    const int64_t maxHp = fighter_->hp;
    // What exceeds the limits is forgotten: 30 health less 50 gives 0, and a later gain of 20
    // gives 20, not 0.
    curHp_ = std::clamp<int64_t>(hp, 0, maxHp);
    // A fighter that began with no health gets a full bar without a title, which also avoids a
    // division by zero.
    bar_->setProgress(maxHp > 0 ? double(curHp_) / double(maxHp) : 1);
    bar_->setTitle(maxHp > 0 ? outOf(curHp_, maxHp) : "");
}

void BattleInfo::setStrength(int64_t attack, int64_t defence) {
    attack_->setText("攻击：" + std::to_string(attack));
    defence_->setText("防御：" + std::to_string(defence));
}

} // namespace modules::cardDream
