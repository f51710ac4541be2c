// The furnace: smelts a card into a pearl, or merges two equal pearls into one of the next level.
#pragma once

#include "modules/pearl/views/PearlCells.h"

namespace modules::pearl {

class PetPearlPage final : public PearlTabPage {
public:
    explicit PetPearlPage(const Area& area) : PearlTabPage(area, stores::PearlTab::furnace) {}
    void construct() override;

private:
    enum Mode { smelt, merge };

    void addCells(const PetLayout& layout, Area rest);
    void reset() override;
    void onStageChanged(bool onStage) override;
    void setMode(Mode mode);
    void chooseCard(petCard::PetCardVo& card) override;
    void choosePearl(const ItemVo& pearl, int32_t boxType);
    void showResult(int32_t type, int32_t colour, int32_t level);
    void returnBeadAction(const net::PetCardOperateReceVo& answer) override;
    void press();

    Mode mode_ = smelt;
    Ref<PearlIcon> pearl_, result_;
    Ref<MarkupLabel> leftName_, rightName_;
    std::vector<Ref<UiLabel>> notes_;
    Ref<YellowButton> button_;
};

} // namespace modules::pearl
