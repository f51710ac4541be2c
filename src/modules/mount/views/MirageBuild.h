// The appearance page: the looks that the mount can take, and the details of the selected one.
#pragma once

#include "modules/mount/PageParts.h"
#include "widgets/SkillIcons.h"
#include "widgets/TextAreas.h"

namespace modules::mount {

class MirageBuild final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void addDetails(Area rest);
    void refreshList();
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
