// The forge's window: four tabs at the left, their sub-tabs in a strip at the right edge.
#pragma once

#include "config/ItemRecords.h"
#include "widgets/View.h"

namespace modules::equip {

class ForgePage;

class EquipWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "EquipWindow";

    EquipWindow() : NormalWindow("炼器") {}
    void construct() override;

    // Each reaches the page that is shown.
    void equipAdd(const config::ItemVo& item);
    void equipStoneAdd(const config::ItemVo& gem);
    void equipChangeSuccess();
    void showBagData();

private:
    ForgePage& page() const;

    Ref<TabView> tabs_;
};

} // namespace modules::equip
