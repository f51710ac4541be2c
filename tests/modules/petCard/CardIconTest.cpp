/*
 * Checks how a card icon picks its stars and name from the type row, and how it tells one tap from
 * two. The type tests edit a row, then set star and type in varying order. The tap test moves the
 * clock between clicks.
 */
#include "modules/petCard/CardIcon.h"

#include "modules/ItemTest.h"

namespace modules::petCard {

struct CardIconTest : ItemTest {
    Ref<CardIcon> card = platform::make<CardIcon>(0.5);
};

TEST_F(CardIconTest, StarsBeyondTheLimitChangeTheName) {
    auto& type = rowIn(tables().pokerTypeCfg, 7);
    type.name = "火灵";
    type.star_init = 2;
    type.star_limit = 5;
    type.maxImmortal = 3;
    card->setStar(4);
    card->setType(8); // no row
    // A type without a row falls back to type 0 and the default name, and the star 4 set before is
    // lost: type 7 then starts from its star_init of 2.
    EXPECT_EQ(std::tuple(card->type(), card->cardName(), card->width()), std::tuple(0, "梦灵", 120.0));
    card->setType(7);
    EXPECT_EQ(std::pair(card->star(), card->cardName()), std::pair(2, std::string("火灵")));
    card->setStar(7);
    card->setType(7);
    // Star 7 is two above the limit of 5, so five stars are drawn and the rest becomes the name's
    // prefix.
    EXPECT_EQ(std::pair(card->star(), card->cardName()), std::pair(5, std::string("鬼·火灵")));
}

TEST_F(CardIconTest, AnOddRowMakesNoEndlessColumnOfStars) {
    auto& type = rowIn(tables().pokerTypeCfg, 7);
    type.star_init = type.star_limit = INT32_MAX;
    type.maxImmortal = INT32_MAX;
    card->setType(7);
    EXPECT_EQ(card->star(), 10);
}

TEST_F(CardIconTest, TwoQuickTapsAreOneDoubleTap) {
    std::string heard;
    card->on(CardIcon::CARD_CLICK, card.get(), [&](platform::Event&) { heard += "1"; });
    card->on(CardIcon::CARD_DOUBLECLICK, card.get(), [&](platform::Event&) { heard += "2"; });
    // The taps fall at 0, 250, 400 and 650 ms. The first stands alone, the next two are 150 ms
    // apart and make a double tap, and clear() at 750 drops the last before it is reported.
    for (const int pause : {250, 150, 250, 100}) {
        card->dispatch(platform::events::CLICK);
        wait(pause);
    }
    card->clear(); // the last tap was meant for the card that has gone
    wait(500);
    EXPECT_EQ(heard, "12");
}

} // namespace modules::petCard
