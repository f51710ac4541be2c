/*
 * Adds a card picture scaled to its place and fills it from a card record.
 */
#include "modules/petCard/views/CardFace.h"

namespace modules::petCard {

Ref<CardIcon> addCardFace(UiPage& page, const Area& area) {
    constexpr double largest = 1.25; // beyond this the picture blurs
    const auto face = page.add<CardIcon>();
    // The smallest ratio wins, so the face keeps its proportions and fits both ways.
    face->setScaleXY(
        std::min({area.width / CardIcon::CARD_WIDTH, area.height / CardIcon::CARD_HEIGHT, largest}));
    place(face).centre(area);
    return face;
}

void showOnFace(CardIcon& face, const net::PetCardVo* card) {
    // A card whose type has no static record is treated like no card.
    if (!card || !card->getStaticInfo()) return face.reset();
    face.setType(card->cardType);
    face.setStar(card->star);
}

} // namespace modules::petCard
