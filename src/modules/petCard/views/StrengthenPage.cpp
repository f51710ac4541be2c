/*
 * Joins the level-up and star-up tabs with a bag of cards from which both are fed. A double tap in
 * the bag goes to StrengthenLogic, which holds the selection; the resulting signals refresh this
 * page and the tab at the left. A change of tab starts the selection afresh.
 */
#include "modules/petCard/views/StrengthenPage.h"

#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/StrengthenLogic.h"
#include "modules/petCard/views/LevelUpPage.h"
#include "modules/petCard/views/StarUpPage.h"
#include "stores/PetCardRoles.h"

namespace modules::petCard {

void StrengthenPage::construct() {
    LivePage::construct();
    const PetLayout layout;
    const double gap = layout.gap();
    Area right = area();
    const Area left = right.cutLeft(std::round(getWidth() * layout["strengthen"].number("left")), gap);
    const Area buttons = right.cutBottom(layout.barHeight);
    // The tab buttons stand below the right column, level with the bar at the foot of the left
    // page, so one line across the full width serves both.
    addLineAbove(*this, {0, buttons.y, getWidth(), 0});
    addLineLeftOf(*this, right);
    right.cutLeft(gap);
    tabs_ = add<FreeTabView>(left, buttons,
                             std::vector{tab<LevelUpPage>("  升 级  ").withId("PetLevelUpPage"),
                                         tab<StarUpPage>("  升 星  ").withId("PetStarUpPage")});

    title_ = layout.addTitle(*this, right, "");
    info_ = add<UiLabel>("", colours::cyan, layout.noteSize);
    place(info_).centre(right.cutBottom(layout.noteSize + 2 * gap));
    const CardCellRules rules{
        .onTap = showCardDetail,
        .onDoubleTap = [](const CardRef& card) { StrengthenLogic::choose(*card); },
        .isBright = [](const PetCardVo& card) { return PetCardLogic::canPutin(card, false); }};
    bag_ = add<CardBag>(right, rules);
    bag_->setName("strengthenBag");

    tabs_->on(events::CHANGE, this, &StrengthenPage::reset);
    using Links = PetCardLinkManager;
    follow(Links::updateCardList, Links::updateCard, Links::putInStreng, Links::putOutStreng);
}

void StrengthenPage::reset() {
    // The tab index is cast to UpType, so the tabs must keep its order.
    StrengthenLogic::reset(UpType(tabs_->selectIndex()));
}

void StrengthenPage::refresh() {
    const auto& cards = stores::CustomPools::petCardsPools();
    // The title counts all the main and vice cards in the pools, while the bag lists only those
    // that can be put in now. The two numbers may differ.
    title_->setText("梦灵空间(" + std::to_string(cards.mainCardIds().size() + cards.viceCardIds().size()) +
                    ")");
    // The same double tap serves both choices, so the hint depends on whether a target has been
    // chosen yet.
    info_->setText(PetCardLogic::target() ? "双击选择需消耗的梦灵" : "双击选择要强化的梦灵");
    bag_->setData(PetCardLogic::getCanPutStrengIds());
}

} // namespace modules::petCard
