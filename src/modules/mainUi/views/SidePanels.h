// Holds and arranges the panels at the left and right edge of the main screen. MainUiPanels.cpp makes them.
#pragma once

#include "modules/mainUi/MainUiPanels.h"
#include "modules/map/EctypeInfo.h"
#include "widgets/View.h"

namespace modules::mainUi {

class SidePanels final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    // The left panels stand between these heights.
    void setLeftRoom(double top, double bottom);
    // The team's list stands beside them and ends here.
    void setTeamBottom(double y);
    // What they take up of the screen's width; events::CHANGE tells when that may have changed.
    double leftWidth() const;

    // Replaces the panels that belong to a map.
    void enterScene();
    void taskRefresh();
    void showTaskFollow();
    void showEscort() { ectypeAlwaysShow(Spot::escort); }
    void cityWarShow(bool flag);
    void removeAlwaysShown();
    void refreshmanShow(bool flag) { show(Spot::refreshman, flag); }
    void showChallangeQuitGuide();

private:
    // Makes the spot's panel unless it is there, or removes it.
    void show(Spot spot, bool flag);
    void ectypeAlwaysShow(Spot spot);
    void doLayOut();
    template <class Panel = UiPage>
    Panel* at(Spot spot) const {
        const auto found = panels_.find(spot);
        return found == panels_.end() ? nullptr : dynamic_cast<Panel*>(found->second.get());
    }
    map::EctypeInfo* alwaysShown() const;

    std::map<Spot, Ref<UiPage>> panels_;
    double leftTop_ = 0, leftBottom_ = 0, teamBottom_ = 0;
};

} // namespace modules::mainUi
