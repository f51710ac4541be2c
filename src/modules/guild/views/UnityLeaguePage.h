// The page of the league: its period, the standings and the rules.
#pragma once

#include "widgets/Sections.h"

namespace modules::guild {

class UnityRecordAlertRender;
class UnityScheduleAlertRender;

class UnityLeaguePage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addHead(const Area& head);
    void updateLeague();

    Ref<UiLabel> period_;
    Ref<Section> standings_;
    Ref<ScrollList> list_;
    WindowSlot<UnityRecordAlertRender> allMatches_;
    WindowSlot<UnityScheduleAlertRender> ownMatches_;
};

} // namespace modules::guild
