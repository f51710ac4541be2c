// The hero's bag as windows show it: four tabs beside a grid of its items, and how full it is. It follows
// the bag store by itself.
#pragma once

#include "widgets/LivePage.h"

namespace config {
struct ItemVo;
}
namespace ui {
class UiLabel;
class UiTabButton;
class UiTabButtons;
} // namespace ui

namespace modules::bag {

class BagTurnPages;

class Bag : public widgets::LivePage {
public:
    explicit Bag(const ui::Area& area);
    void construct() override;
    ~Bag() override;

protected:
    void refresh() override;
    // Whether the item is listed on its tab.
    virtual bool shows(const config::ItemVo& /*item*/) const { return true; }
    // The strip below the grid. The capacity stands at its left end.
    ui::Area footer() const;

    std::vector<platform::Ref<ui::UiTabButton>> tabButtons_;

private:
    platform::Ref<ui::UiTabButtons> tabs_;
    platform::Ref<BagTurnPages> grid_;
    platform::Ref<ui::UiLabel> capacity_;
};

} // namespace modules::bag
