// The depot's list of members, in which the leader ticks those who get a share.
#pragma once

#include "modules/guild/views/UnityView.h"
#include "widgets/ServerPages.h"

namespace modules::guild {

class MemberTurnPage : public ServerPages {
public:
    // Puts the titles of the columns on a bar of the page.
    static void addHeader(UiPage& page, const Area& bar);

    explicit MemberTurnPage(const Area& area);
    void construct() override;

private:
    void requestPage(int32_t page) override;
    bool hasPageAfter(int32_t page) const override;
    void updateMember(int32_t page);
    void redraw();

    bool lookedAhead_ = false;
};

} // namespace modules::guild
