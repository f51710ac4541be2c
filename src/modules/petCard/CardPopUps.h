// The pop-ups that show one card in full. Each replaces the pop-up that is open; a card of a type that the
// tables lack opens none.
#pragma once

#include "net/messages/PetCardMessages.h"

namespace modules::petCard {

// One of the hero's cards or the preview of a type, with buttons to strengthen it and put it to work.
void showCardDetail(const platform::Ref<net::PetCardVo>& card);
// Another player's card, or one from a chat link: only to look at.
void showForeignCard(const platform::Ref<net::PetCardVo>& card);
// With a button that raises UiEvent::CHAT_INSERT_PETCARD with the card.
void showChatCard(const platform::Ref<net::PetCardVo>& card);
// With the button " 使 用 ", which runs `use`. Without a function it is disabled.
void showCardToUse(const platform::Ref<net::PetCardVo>& card, std::function<void()> use);

// The cards of the last draw.
void showLotteryResult();

} // namespace modules::petCard
