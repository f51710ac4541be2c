// The page on which a mount is blessed, towards its next advance level or its next fly-up level.
#pragma once

#include "modules/mount/MountForms.h"
#include "modules/mount/MountPanels.h"
#include "modules/mount/PageParts.h"
#include "widgets/ProgressBars.h"
#include "widgets/SkillIcons.h"

namespace modules::mount {

struct BlessVariant;

// The level-1 record of a form's skill, or null if the form has none.
Ref<config::SkillVo> skillOfForm(const config::MriageStaticVo* form);

class AdvanceBuild final : public LivePage {
public:
    AdvanceBuild(const Area& area, BlessKind kind);
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void addFace(Area rest);
    void addBless(Area rest);
    void addBonuses(Area rest);
    void addSkill(Area rest);
    void addButtons(Area& rest);

    void refresh() override;
    void showFace(const BlessProgress& progress);
    void showBless(const BlessProgress& progress);
    void showBonuses(const BlessProgress& progress);
    void showLoop();

    void onStartHandler();
    void onAutoHandler();

    const BlessVariant& variant_;
    const Layout layout_{"mount", "advance"};

    Ref<UiLabel> title_, costCaption_;
    Ref<MarkupLabel> name_, chanceRule_, clearingRule_;
    Ref<MountPortrait> portrait_;
    Ref<YellowProgressBar> bar_;
    Ref<AdvanceItemButton> material_;
    std::vector<Ref<UiLabel>> current_, next_;
    Ref<SkillIcon> skill_;
    Ref<UiVScrollTextArea> skillText_;
    Ref<UiButton> automatic_;
};

} // namespace modules::mount
