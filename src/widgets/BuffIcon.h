// The icon of a buff, with the time that it still lasts on a strip below.
#pragma once

#include "config/SkillRecords.h"
#include "ui/UiText.h"
#include "widgets/BaseIcon.h"

namespace widgets {

class BuffIcon : public BaseIcon {
public:
    BuffIcon();
    void construct() override;

    config::BuffVo* buffVo() const { return buff_.get(); }
    void setBuffVo(platform::Ref<config::BuffVo> buff);

private:
    void timeUpdate();

    platform::Ref<config::BuffVo> buff_;
    platform::Ref<platform::DisplayObject> strip_;
    platform::Ref<ui::UiLabel> time_;
};

} // namespace widgets
