// The icons of skills: one that opens the skill's detail box, and one that uses the skill and cools down.
#pragma once

#include "config/SkillRecords.h"
#include "ui/UiText.h"
#include "widgets/BaseIcon.h"
#include "widgets/CoolTimer.h"

namespace widgets {

// The path of a skill's picture; empty for a skill that the tables lack.
std::string skillIconUrl(const config::SkillVo& skill);

// A skill with its level. It is veiled while the skill is not learned, and has a lock when a pet owns it.
class SkillIcon : public BaseIcon {
public:
    explicit SkillIcon(uint32_t margin = 4);
    void construct() override;

    void showIcon(platform::Ref<config::SkillVo> skill); // null clears the icon
    config::SkillVo* skillVo() const { return skill_.get(); }
    void setLevel(int32_t level); // 0 shows no text
    void setLevelFlag(bool flag) { level_->setVisible(flag); }

    void setBgSize(double width, double height) override; // also empties the level
    void clicked() override;
    void clear() override;

private:
    platform::Ref<config::SkillVo> skill_;
    platform::Ref<ui::UiLabel> level_;
};

class SkillRectCDIcon : public ui::UiPage {
public:
    void construct() override;

    config::SkillVo* skillVo() const { return skill_.get(); }
    void setSkillVo(platform::Ref<config::SkillVo> skill);
    // Starts the sweep, unless one runs or the skill is another than the one shown.
    void showCd(int32_t skillId, double milliseconds);
    platform::Callback<> callBackFun; // a tap outside the cool-down

private:
    void onTap();

    platform::Ref<config::SkillVo> skill_;
    platform::Ref<BaseIcon> icon_;
    platform::Ref<CoolTimerRect> sweep_;
};

} // namespace widgets
