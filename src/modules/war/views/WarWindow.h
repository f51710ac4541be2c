// The ranking of the battlefield's players: all of them, or those of one legion.
#pragma once

#include "widgets/View.h"

namespace modules::war {

class WarWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "WarWindow";

    WarWindow() : NormalWindow("全部状态") {}
    void construct() override;

private:
    void addTabs(const Area& row);
    void chooseTab(uint32_t index);
    void updateWar();

    Ref<ScrollList> list_;
    Ref<UiLabel> counts_;
};

} // namespace modules::war
