// The large face of a card, sized to its place.
#pragma once

#include "modules/petCard/CardIcon.h"
#include "net/messages/PetCardMessages.h"
#include "widgets/View.h"

namespace modules::petCard {

// Adds a face that is as large as fits into the area, in its centre.
Ref<CardIcon> addCardFace(UiPage& page, const Area& area);
// Without a card the face shows the default picture.
void showOnFace(CardIcon& face, const net::PetCardVo* card);

} // namespace modules::petCard
