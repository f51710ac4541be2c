// The panel in which the hero blesses his current meridian point, once or automatically.
#pragma once

#include "modules/mount/PageParts.h"
#include "widgets/CheckBoxes.h"
#include "widgets/ProgressBars.h"

namespace modules::djinni {

class BlessStatus final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void addButtons(Area column);
    void addCosts(Area row);
    void refresh() override;
    void blessOnce();
    void toggleLoop();
    void switchPayMode();

    const Layout layout_{"djinni", "bless"};
    Ref<YellowProgressBar> bar_;
    Ref<MarkupLabel> experience_, item_;
    Ref<AutoCheckBox> withItem_;
    Ref<UiButton> automatic_;
};

} // namespace modules::djinni
