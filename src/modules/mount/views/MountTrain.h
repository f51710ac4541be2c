// The training strip: level and experience, the choice of a mode, its cost, and the train button.
#pragma once

#include "modules/mount/MountFormulaLogic.h"
#include "modules/mount/PageParts.h"
#include "widgets/CheckBoxes.h"
#include "widgets/Effects.h"
#include "widgets/Labels.h"
#include "widgets/ProgressBars.h"

namespace modules::mount {

class MountTrain final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void addPrivileges(Area rest);
    void addPrivilege(const Area& row, std::string_view column, std::string_view text,
                      Ref<AutoCheckBox> box = nullptr);
    Ref<AutoCheckBox> addBox(const Area& row, std::string_view column, std::string_view text);
    void addCosts(Area rest);

    void refresh() override;
    void showExperience(const config::PetVo& mount);
    void onBarStopped();
    void showPrivileges();
    void showMode();
    TrainMode mode() const;
    bool isCoolingDown() const;

    void train();
    void offerToClearCooldown();
    void flyThenTrain(int32_t mountId, TrainMode mode);

    Ref<UiLabel> level_;
    Ref<YellowProgressBar> bar_;
    struct Privilege {
        int32_t vipLevel;
        std::string text;
        Ref<MarkupLabel> label;
        Ref<AutoCheckBox> box; // may be null
    };
    std::vector<Privilege> privileges_;
    Ref<AutoCheckBox> fiftyFold_, withIngots_;
    Ref<PropertyLabel> cooldown_, cost_, gain_;
    Ref<UiButton> train_;
    Ref<BaseEffect> light_; // on its way from the button to the bar

    int32_t shownLevel_ = 0;
    std::optional<double> afterLevelUp_; // the fraction to show once the bar has run to its end
};

} // namespace modules::mount
