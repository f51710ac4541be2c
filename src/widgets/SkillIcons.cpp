/*
 * Draws two kinds of skill icon. SkillIcon shows the level and the lock, and a click on it
 * requests the detail box; SkillRectCDIcon lays a cool-down sweep over a plain icon and calls its
 * owner back on a tap only while no sweep is playing. Both hold the skill in skill_, where null
 * means that there is nothing to act on, and both get the picture's path from skillIconUrl().
 */
#include "widgets/SkillIcons.h"

#include "config/LiteHandler.h"
#include "config/StaticRecords.h"
#include "config/UiConfig.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"
#include "widgets/HintView.h"
#include "widgets/Layout.h"
#include "widgets/SuspendeBoxVo.h"

namespace widgets {

using namespace platform;
using config::SkillVo;
using config::UiConfig;

std::string skillIconUrl(const SkillVo& skill) {
    const config::SkillCfgVo* row = skill.getInfo();
    return row ? imageUrl("icon/" + std::to_string(config::LiteHandler::iconInstead(row->icon))) : "";
}

SkillIcon::SkillIcon(uint32_t margin)
    : BaseIcon(margin, skin("BagItemBgNormal"), skin("BagItemBgDown")),
      level_(make<ui::UiLabel>("", 0x00ff00, UiConfig::getFontSize(16))) {}

void SkillIcon::construct() {
    BaseIcon::construct();
    level_->setFilters(ui::UiUtils::stroke());
    addChild(level_);
    const double size = Layout("skillIcon").number("size");
    setBgSize(size, size);
    on(CANCEL_SELECTED, this, &SkillIcon::clicked);
}

void SkillIcon::showIcon(Ref<SkillVo> skill) {
    if (!skill) return clear();
    skill_ = std::move(skill);
    setData(skill_->id);
    setIcon(skillIconUrl(*skill_));
    setEnabled(skill_->level != 0);
    if (skill_->level == 0) return;
    setLock(skill_->bindPetId > 0);
    setLevel(skill_->level);
}

void SkillIcon::setLevel(int32_t level) {
    constexpr double rightMargin = 2;
    level_->setText(level ? std::to_string(level) : "");
    // Placed by the label's own width, so this must come after setText(): on a background 60 wide,
    // a text 18 wide starts at 60 - 18 - 2 = 40.
    level_->moveTo(bgWidth_ - level_->width() - rightMargin, bgHeight_ - level_->height());
}

void SkillIcon::setBgSize(double width, double height) {
    BaseIcon::setBgSize(width, height);
    // The level's place depends on the background's size. The text is emptied, so a caller that
    // resizes a filled icon has to set the level again.
    setLevel(0);
}

void SkillIcon::clicked() {
    if (!skill_) return;
    const auto request = make<SuspendeBoxVo>(SuspendeBoxType::SKILL, this);
    // The request holds its own reference to the skill, so it keeps its subject even if this icon
    // is cleared or given another skill.
    request->skillVo = skill_;
    showSuspendedBox(request);
}

void SkillIcon::clear() {
    setLevel(0);
    // From here on clicked() returns at once and skillVo() gives null.
    skill_ = nullptr;
    BaseIcon::clear();
}

void SkillRectCDIcon::construct() {
    UiPage::construct();
    icon_ = make<BaseIcon>(4, skin("BagItemBgNormal"), skin("BagItemBgDown"));
    icon_->on(BaseIcon::CANCEL_SELECTED, this, &SkillRectCDIcon::onTap);
    // Sized by half the side that is left within the margins, since it is placed at the icon's
    // centre: an icon 60 wide with margins of 4 gives half of 52.
    sweep_ = make<CoolTimerRect>(ui::halved(icon_->width() - 2 * icon_->margins()));
    sweep_->moveTo(icon_->width() / 2, icon_->height() / 2);
    addChild(icon_);
    // Added after the icon, so that the sweep is drawn over it.
    addChild(sweep_);
}

void SkillRectCDIcon::setSkillVo(Ref<SkillVo> skill) {
    skill_ = std::move(skill);
    // Kept in step with the skill shown; 0 stands for none.
    sweep_->cdID = skill_ ? skill_->id : 0;
    icon_->setIcon(skill_ ? skillIconUrl(*skill_) : "");
}

void SkillRectCDIcon::showCd(int32_t skillId, double milliseconds) {
    if (skill_ && skill_->id == skillId && !sweep_->playing()) sweep_->play(milliseconds);
}

void SkillRectCDIcon::onTap() {
    if (!skill_) return;
    if (sweep_->playing()) return HintView::hint("冷却中");
    callBackFun();
}

} // namespace widgets
