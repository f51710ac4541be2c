/*
 * Sets up the three lottery tiers and the box for ten draws. The box writes to isCosted in the
 * shared petCardData(), where the tiers read it; it is cleared first, so that a new page with an
 * unticked box starts with single draws.
 */
#include "modules/petCard/views/LotteryPage.h"

#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardNetAction.h"
#include "widgets/CollectItem.h"
#include "widgets/NewDay.h"

namespace modules::petCard {

void LotteryPage::construct() {
    UiPage::construct();
    const PetLayout layout;
    petCardData().isCosted = false;
    Area rest = area();
    layout.addTitle(*this, rest, "虔心“祈灵”，能拥有梦灵，有几率得到高品质梦灵。");
    const auto ten = add<CollectItem>("祈灵十次（九折）");
    ten->setName("drawTen");
    ten->setVisible(GameConfig::isUnlimited);
    place(ten).centre(rest.cutBottom(ten->height(), layout.gap()));

    const auto loading = add<UiLabel>("加载中，请稍等。。。", colours::white, layout.infoSize);
    place(loading).centre(rest);
    const double width = std::floor(rest.width / 3);
    for (const auto tier : {LotteryTier::HUNDRED, LotteryTier::THOUSAND, LotteryTier::TENHOUNDRED})
        tiers_.push_back(add<LotteryItem>(rest.cutLeft(width).inset(layout.gap(), 0), tier, loading));

    // The flag is stored before the tiers are refreshed, because their prices depend on it.
    ten->toggled.on(this, [this](bool ticked) {
        petCardData().isCosted = ticked;
        for (const auto& tier : tiers_) tier->refreshNow();
    });
    PetCardNetAction::requestLotteryInfo();
    onNewDay(this, PetCardNetAction::requestLotteryInfo);
}

} // namespace modules::petCard
