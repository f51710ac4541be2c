/*
 * Opens the pop-ups for a single card and for the result of a draw. The card pop-ups all pass
 * through isKnown() first, so their views receive a card that exists and whose type has a row.
 */
#include "modules/petCard/CardPopUps.h"

#include "modules/petCard/views/CardDetailAlert.h"
#include "modules/petCard/views/DrawResults.h"
#include "stores/PetCardRoles.h"
#include "widgets/Alerts.h"

namespace modules::petCard {

static bool isKnown(const CardRef& card) {
    return card && card->getStaticInfo();
}

void showCardDetail(const CardRef& card) {
    if (isKnown(card)) showAlert<CardDetailAlert>(card);
}

void showForeignCard(const CardRef& card) {
    if (isKnown(card)) showAlert<CardPopUp>(card, CardPopUp::Look::foreign);
}

void showChatCard(const CardRef& card) {
    // The lambda holds its own reference, so the card lives until the button is pressed.
    const auto insert = [card] { net::raise(UiEvent::CHAT_INSERT_PETCARD, card); };
    if (isKnown(card)) showAlert<CardButtonPopUp>(card, "发送至聊天栏", std::function<void()>(insert));
}

void showCardToUse(const CardRef& card, std::function<void()> use) {
    if (isKnown(card)) showAlert<CardButtonPopUp>(card, " 使 用 ", use);
}

// One drawn card opens the single view, two or more the list view, and an empty draw nothing.
void showLotteryResult() {
    const auto& cards = stores::CustomPools::petCardsPools();
    const std::vector<int32_t> drawn = *cards.lotteryCardIds;
    if (drawn.size() == 1) showAlert<SingleCardAlertRender>(CardRef(cards.getCardById(drawn.front())));
    if (drawn.size() > 1) showAlert<TenCardAlertRender>(drawn);
}

} // namespace modules::petCard
