// The summary of the player who is looked at, above the buttons for dealing with him.
#pragma once

#include "modules/playerDetails/views/PropTable.h"

namespace modules::playerDetails {

class CatalPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addButtons(const Area& row);
    void updateDetail();

    Ref<Image> face_;
    Ref<UiLabel> name_, level_;
    Ref<PropTable> facts_;
};

} // namespace modules::playerDetails
