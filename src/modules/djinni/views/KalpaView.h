// The page that presents the kalpa of the hero's order, and starts it.
#pragma once

#include "modules/djinni/views/Artery.h"
#include "widgets/TextAreas.h"

namespace modules::djinni {

class KalpaView final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addLord(Area rest);
    void addCostBar(Area rest);
    Ref<UiVScrollTextArea> addText(Area rest, std::string title);
    void refresh();
    void start();

    const Layout layout_{"djinni", "kalpa"};
    Ref<FittedImage> portrait_;
    Ref<MarkupLabel> lord_, experience_;
    Ref<mount::AdvanceItemButton> material_;
    Ref<UiVScrollTextArea> rewards_, description_;
};

} // namespace modules::djinni
