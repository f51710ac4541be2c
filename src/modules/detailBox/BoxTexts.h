// What the detail boxes say about an item or a ranking. All texts are markup. A row that the tables lack
// leaves its part empty.
#pragma once

#include "config/ItemRecords.h"

namespace modules::detailBox::BoxTexts {

// `source` is the request's SuspendeBoxType throughout.

// The head of the box. An empty text is not shown.
struct Head {
    std::string title;
    int32_t quality = 0; // selects the colour of the title and of the icon's frame
    std::string level, sex, bind, score, expiry;
};
Head head(const config::ItemVo& item, uint32_t source);

// Whether the box describes goods by their table row, since nobody owns the item yet.
bool isGoods(uint32_t source);

// "攻击: +35", for the first attribute and for the second if there is one.
std::vector<std::string> attributeLines(const config::ItemVo& item, uint32_t source);
// The special effects, one on each line.
std::string effects(const config::ItemVo& item, uint32_t source);
// Opens as many sockets as goods of this quality come with. It changes the record.
void checkStone(config::ItemVo& item, int32_t quality);

// How many pieces of a suit the hero wears, or the player whose details are open.
int32_t wornPieces(int32_t suitId, uint32_t source);

// The attempts to strengthen a piece of jewelry.
struct Attempts {
    int32_t made, allowed;
};
Attempts attempts(const config::ItemVo& jewel, uint32_t source);

std::string getRealDes(const config::ItemVo& item);
std::string price(const config::ItemVo& item, uint32_t source);

// The prizes of a ranking activity, with the winners of the first places.
std::string rankingPrizes(int32_t rankingId);

} // namespace modules::detailBox::BoxTexts
