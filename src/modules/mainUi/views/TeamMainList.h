// The other members of the hero's team, stacked below his own panel. events::CHANGE tells that their number
// has changed.
#pragma once

#include "widgets/TeamPlayerInfo.h"
#include "widgets/View.h"

namespace modules::mainUi {

class TeamMainList final : public UiPage {
public:
    void construct() override;

    void refresh();
    // Refreshes the list if the role is a member.
    void refreshFor(int32_t roleId);

private:
    void updateRename(const net::RenameInfoReceVo& rename);

    std::vector<Ref<TeamPlayerInfo>> cells_;
};

} // namespace modules::mainUi
