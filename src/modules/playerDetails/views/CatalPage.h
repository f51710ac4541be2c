// The summary of the player who is looked at, above the buttons for dealing with him.
#pragma once

#include "modules/playerDetails/views/PropTable.h"

namespace modules::playerDetails {

class CatalPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void addButtons(const Area& row);

    Ref<Image> face_;
    Ref<UiLabel> name_, level_;
    Ref<PropTable> facts_;
};

} // namespace modules::playerDetails
