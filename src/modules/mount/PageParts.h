// What the pages of the mount and of the immortal rank have in common.
#pragma once

#include "widgets/FreeTabView.h"
#include "widgets/Panels.h"
#include "widgets/View.h"

namespace modules::mount {

// Fills a page with tabs whose buttons stand in a strip at the right.
Ref<FreeTabView> addSideTabs(UiPage& page, std::vector<Tab> tabs);

// Cuts a title bar off the top of `rest`, and returns its label.
Ref<UiLabel> addHeading(UiPage& page, Area& rest, std::string title, std::string_view skinKey = "TitleBg");
// The caption of a button that starts and stops an automatic loop.
void showLoopState(UiButton& button, bool running, std::string_view start, std::string_view stop);

// A text that names a material. A tap opens the material's detail box.
class AdvanceItemButton : public SkinButton {
public:
    explicit AdvanceItemButton(uint32_t colour = colours::green, double size = fontSize(16));
    void construct() override;

    // With type 0 taps do nothing.
    void show(int32_t itemType, std::string_view markup);

private:
    void showDetails();

    int32_t itemType_ = 0;
};

} // namespace modules::mount
