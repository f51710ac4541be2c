// The guild's second tab: its members, and the ways to the applicants, the alliances and the rights.
#pragma once

#include "modules/guild/views/UnityJurisdiction.h"
#include "modules/guild/views/UnityRequestJoin.h"
#include "widgets/TipsNumber.h"

namespace modules::guild {

class UnityMemberManagement : public LivePage {
public:
    // Its panels cover `face`, the page that holds the tabs.
    UnityMemberManagement(const Area& area, UiPage* face) : LivePage(area), face_(*face) {}
    void construct() override;

protected:
    void onStageChanged(bool onStage) override;

private:
    void refresh() override;
    void quit();
    void showApplicants();

    UiPage& face_;
    Ref<UiButton> requests_;
    Ref<TipsNumber> requestCount_;
    Ref<UnityRequestJoin> applicants_;
    Ref<UnityJurisdiction> rights_;
};

} // namespace modules::guild
