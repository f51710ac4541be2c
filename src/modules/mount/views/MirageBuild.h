// The appearance page: the looks that the mount can take, and the details of the selected one.
#pragma once

#include "modules/mount/PageParts.h"
#include "widgets/SkillIcons.h"
#include "widgets/TextAreas.h"

namespace modules::mount {

class MirageBuild final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void addDetails(Area rest);
    void refresh() override;
    void onSelected();
    void showDetails();
    void onMriageClick();
    void onCancelMriageClick();

    const Layout layout_{"mount", "mirage"};
    Ref<ScrollList> list_;
    Ref<UiLabel> name_, skillName_;
    Ref<UiVScrollTextArea> introduction_, skillText_;
    Ref<SkillIcon> skill_;
    Ref<UiButton> putOn_, takeOff_;
};

} // namespace modules::mount
