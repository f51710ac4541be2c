// The growth wash: four bars with the pet's growth values, and what the last wash changed.
#pragma once

#include "modules/petCard/PetLayout.h"
#include "widgets/CollectItem.h"
#include "widgets/ProgressBars.h"

namespace modules::petCard {

class GrowPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    struct Row {
        Ref<ColorProgressBar> bar;
        Ref<MarkupLabel> change, attribute;
    };
    // A check box that is open from a VIP level on.
    struct Option {
        Ref<CollectItem> line;
        int32_t vipLevel = 0;
        bool checked() const { return line->ifSelect(); }
    };

    void refresh() override;
    void onStageChanged(bool onStage) override;
    void addRows(const PetLayout& layout, Area rest);
    void addControls(const PetLayout& layout, Area rest);
    Option addOption(const PetLayout& layout, const Area& line, std::string caption,
                     std::string_view privilege);
    int32_t times() const;
    void showVip();
    void setNeedMoney();
    void updateProp();

    std::vector<Row> rows_;
    Option tenTimes_, withCash_;
    Ref<UiLabel> cost_;
};

} // namespace modules::petCard
