// The page of the league: its period, the standings and the rules.
#pragma once

#include "widgets/Sections.h"

namespace modules::guild {

class UnityRecordAlertRender;
class UnityScheduleAlertRender;

class UnityLeaguePage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void addHead(const Area& head);

    Ref<UiLabel> period_;
    Ref<Section> standings_;
    Ref<ScrollList> list_;
    WindowSlot<UnityRecordAlertRender> allMatches_;
    WindowSlot<UnityScheduleAlertRender> ownMatches_;
};

} // namespace modules::guild
