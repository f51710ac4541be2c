// The fixture for rules about pet cards: a few types and stars, and a short way to give the hero cards.
#pragma once

#include "modules/ItemTest.h"
#include "modules/petCard/PetCardData.h"
#include "stores/FlyRoles.h"
#include "stores/PetCardRoles.h"

namespace modules {

// The constructor fills the card tables, so a test only has to add cards with own() and call the
// rules. Row values are small and regular, so that expected costs and limits can be worked out by
// hand.
class CardTest : public ItemTest {
protected:
    // FOX and SCHOLAR form a combo.
    static constexpr int32_t MAIN = 600001, FOX = 670001, SCHOLAR = 670002, DOG = 670003;
    static constexpr int32_t PEACH = net::PetCardVo::PEACH3;

    // Every type has five stars and three fly-up stars. Star s allows level 10 * s.
    CardTest() {
        for (const int32_t type : {MAIN, FOX, SCHOLAR, DOG, PEACH}) {
            auto& row = rowIn(tables().pokerTypeCfg, type);
            row.id = uint32_t(type);
            row.name = type == FOX ? "狐仙" : "别的";
            row.camp = type == MAIN ? 1 : 12;
            row.star_limit = 5;
            row.maxImmortal = 3;
            row.eat_exp_param = 150;
            // Only the two combo cards carry a combo value; the combo row below lists the same two
            // types, joined by an underscore.
            row.combo1 = type == FOX || type == SCHOLAR ? 700 : 0;
        }
        rowIn(tables().pokerComboCfg, 7).cardIds = "670001_670002";
        // Eight rows are the five stars plus the three fly-up stars. Star 3, for example, gets
        // level_max 30 and the experience row 6030; levels between the tens get no row here.
        for (int32_t star = 1; star <= 8; ++star) {
            auto& row = rowIn(tables().pokerStarCfg, star);
            row.level_max = uint32_t(10 * star);
            row.up_star_spend_poker = 2;
            row.fly_star_spend_poker = 1;
            row.up_star_spend_item = 5;
            row.eat_exp_param = 3;
            row.uplev_exp_param = 150;
            rowIn(tables().levexp, 6000 + 10 * star).exp = 100;
        }
        // The team index is static and outlives a test, so it is reset both here and in the
        // destructor.
        stores::PetCardRoles::currentTeamIndex = 0;
    }
    ~CardTest() override { stores::PetCardRoles::currentTeamIndex = 0; }

    static stores::PetCardRoles& cards() { return stores::CustomPools::petCardsPools(); }
    static petCard::PetCardData& data() { return petCard::petCardData(); }

    // Builds a card that no store holds yet; own() adds it to the hero's cards.
    static Ref<net::PetCardVo> cardRecord(int32_t id, int32_t type, int32_t star, int32_t level,
                                          int32_t position) {
        const auto card = platform::make<net::PetCardVo>();
        card->cardId = id;
        card->cardType = type;
        card->star = star;
        card->level = level;
        card->position = position;
        return card;
    }
    // A position above 0 also puts the card to work: MAIN becomes the main card, any other type
    // takes the vice slot with that index. Position 0 leaves it idle. The result is looked up in
    // the store, so changes made through it reach the stored card.
    static net::PetCardVo& own(int32_t id, int32_t type, int32_t star = 1, int32_t level = 1,
                               int32_t position = 0) {
        cards().addCard(cardRecord(id, type, star, level, position));
        if (position > 0) (type == MAIN ? cards().workMainCard : cards().workViceCards[position]) = id;
        return *cards().getCardById(id);
    }
    // Adds a fly role under the hero's own id with order 1, and raises the hero to level 90.
    static void openDjinni() {
        const auto rank = platform::make<net::FlyRoleVo>();
        rank->userId = HERO;
        rank->order = 1;
        stores::CustomPools::flyRoles().add(rank);
        hero().level = 90;
    }
};

} // namespace modules
