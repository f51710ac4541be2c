// The calendar's panel that describes one activity, with the button that joins it.
#pragma once

#include "modules/activity/DailyLogic.h"
#include "widgets/FittedImage.h"
#include "widgets/TextAreas.h"
#include "widgets/View.h"

namespace modules::activity {

class ActivityDetailItem final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showData(const config::ActivityVo& activity, const std::string& prefix, ShownDay day);

private:
    void join();

    int32_t activityId_ = 0;
    Ref<FittedImage> icon_;
    Ref<MarkupLabel> name_, time_;
    Ref<UiVScrollTextArea> description_;
    Ref<YellowButton> join_;
};

} // namespace modules::activity
