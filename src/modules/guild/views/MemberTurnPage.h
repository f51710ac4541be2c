// The depot's list of members, in which the leader ticks those who get a share.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class MemberTurnPage : public PagedGrid {
public:
    // Puts the titles of the columns on a bar of the page.
    static void addHeader(UiPage& page, const Area& bar);

    explicit MemberTurnPage(const Area& area);
    void construct() override;

protected:
    void prepareDataFront() override;
    void prepareDataBehind() override;

private:
    void updateMember(int32_t page);
    void redraw();

    bool lookedAhead_ = false;
};

} // namespace modules::guild
