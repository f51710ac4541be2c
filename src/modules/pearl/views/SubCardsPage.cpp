/*
 * Joins the three pearl tabs on the left with the lists of cards and pearls on the right. The two
 * sides talk through PearlLinkManager signals and the shared pearl data, which holds the current
 * tab and the card being embedded. A change of tab updates that data and then refreshes the lists,
 * because refresh() and the cells read it.
 */
#include "modules/pearl/views/SubCardsPage.h"

#include "modules/pearl/views/PetAddGamPage.h"
#include "modules/pearl/views/PetPearlPage.h"
#include "modules/pearl/views/PetRemoveGamPage.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardLogic.h"
#include "stores/BagLinks.h"
#include "stores/PetCardRoles.h"

namespace modules::pearl {

namespace PearlLogic = petCard::PearlLogic;
using petCard::CardRef;

namespace {

void chooseCard(const CardRef& card) {
    // Cards that the current tab cannot use are dropped here, before the signal goes out.
    if (PearlLogic::suitsTab(card->cardId)) stores::PearlLinkManager::cardPearItem(card->cardId);
}

void offerCard(const CardRef& card) {
    // The card is captured by value, so the callback keeps its own handle after this function
    // returns.
    const std::function<void()> use = [card] { chooseCard(card); };
    petCard::showCardToUse(card, PearlLogic::suitsTab(card->cardId) ? use : nullptr);
}

bool suitsTab(const petCard::PetCardVo& card) {
    return PearlLogic::suitsTab(card.cardId);
}

} // namespace

void SubCardsPage::construct() {
    LivePage::construct();
    const PetLayout layout;
    const double gap = layout.gap();
    Area right = area();
    Area left = right.cutLeft(std::round(getWidth() * layout["subCards"].number("scale")), gap);
    const Area buttons = left.cutBottom(layout.barHeight);
    petCard::addLineAbove(*this, buttons);
    // The order of the tabs must match the PearlTab values, since tabChanged() casts the selected
    // index to that enum.
    tabs_ = add<FreeTabView>(left, buttons,
                             std::vector{tab<PetPearlPage>("灵 珠").withId("PetPearlPage"),
                                         tab<PetAddGamPage>("镶 嵌").withId("PetAddGamPage"),
                                         tab<PetRemoveGamPage>("摘 取").withId("PetRemoveGamPage")});

    petCard::addLineLeftOf(*this, right);
    right.cutLeft(gap);
    Area upper = right.cutTop(std::round(right.height * layout["subCards"].number("cards")));
    layout.addTitle(*this, upper, "可操作梦灵");
    cards_ = add<petCard::CardBag>(upper, petCard::CardCellRules{offerCard, chooseCard, suitsTab});
    cards_->setName("pearlCards");
    layout.addTitle(*this, right, "双击放入，合成高级灵珠");
    pearls_ = add<petCard::DottedGrid>(right, cells<SubCardItem>());
    pearls_->setName("pearlBag");

    tabs_->on(events::CHANGE, this, &SubCardsPage::tabChanged);
    using CardLinks = petCard::PetCardLinkManager;
    // The lists depend on the embed card, the bag and the cards, so the page follows signals for
    // all three.
    follow(stores::PearlLinkManager::embedCardChanged, stores::BagLinkManager::updateBag,
           CardLinks::updateCardList, CardLinks::updateCard);
    stores::pearlData() = {};
}

void SubCardsPage::dispose(bool flag) {
    // The check keeps a second dispose() from wiping the shared data that a newer page may already
    // be using.
    if (!disposed()) stores::pearlData() = {};
    LivePage::dispose(flag);
}

void SubCardsPage::tabChanged() {
    // The tab is stored before the refresh, which picks both lists by it.
    stores::pearlData().pearlType = stores::PearlTab(tabs_->selectIndex());
    refreshNow();
}

void SubCardsPage::refresh() {
    const auto& cards = stores::CustomPools::petCardsPools();
    const bool smelts = stores::pearlData().pearlType == stores::PearlTab::furnace;
    // The furnace is offered the cards from getRestViceIds(), while the other tabs get the whole
    // viceCardIds() list.
    cards_->setData(
        petCard::PetCardLogic::sortViceCards(smelts ? cards.getRestViceIds() : *cards.viceCardIds()));
    const bool embeds = stores::pearlData().pearlType == stores::PearlTab::embed;
    // The card's id narrows the pearls on the embed tab alone; the other tabs pass 0, even if an
    // id is still stored.
    pearls_->setData(PearlLogic::getPearlArrAddGam(embeds ? stores::pearlData().addGamCardId : 0));
}

} // namespace modules::pearl
