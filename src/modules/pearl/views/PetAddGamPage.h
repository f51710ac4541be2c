// The tab that sets a pearl into one of its combo partners.
#pragma once

#include "modules/pearl/views/PearlCells.h"

namespace modules::pearl {

class PetAddGamPage final : public PearlTabPage {
public:
    explicit PetAddGamPage(const Area& area) : PearlTabPage(area, stores::PearlTab::embed) {}
    void construct() override;

private:
    void reset() override;
    void onStageChanged(bool onStage) override;
    void showCard(petCard::PetCardVo* card);
    void showSlots() override;
    void chooseCard(petCard::PetCardVo& card) override { showCard(&card); }
    void choosePearl(const ItemVo& pearl, int32_t boxType);
    void dropPearl();
    void press();
    void returnBeadAction(const net::PetCardOperateReceVo& answer) override;

    Ref<UiPage> slots_;
    Ref<PearlIcon> pearl_;
    Ref<Paragraph> description_;
    Ref<UiPage> flying_; // the picture of the pearl that was set
};

} // namespace modules::pearl
