// Tabs like those of TabView, for pages whose buttons stand below them or at their right. It has no frame.
#pragma once

#include "widgets/TabView.h"

namespace widgets {

// Raises CHANGE at every selection. Tab 0 is selected while the view is made.
class FreeTabView : public ui::UiTabPages {
public:
    // Both areas are in the parent. The buttons form a centred row in a wide area, a column in a tall one.
    FreeTabView(const ui::Area& pageArea, const ui::Area& buttonArea, std::vector<Tab> tabs);
    void construct() override;

    void setSelectIndex(uint32_t index) override;
    ui::UiTabButton& button(uint32_t index) const { return *buttons_.at(index); }

protected:
    void arrangeButtons() override;

private:
    bool isColumn() const { return buttonArea_.height > buttonArea_.width; }
    platform::Ref<ui::UiTabButton> textButton(const std::string& label) const;

    ui::Area pageArea_, buttonArea_;
    std::vector<Tab> tabs_;
};

} // namespace widgets
