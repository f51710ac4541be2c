// The market's rules for browsing, searching and selling.
#pragma once

#include "config/ItemRecords.h"

namespace modules::consign {

namespace ConsignLogic {

// Sets the filter to a category, unless a search is in force, and asks for the first two pages.
void changeBuyType(int32_t category);
// The pages of the market's list; at least 1.
int32_t pageCount();
// Milliseconds until an offer expires; 0 or less when it has.
int64_t timeLeft(const config::StallItemVo& offer);

// The first item types of the market whose name contains a text.
std::vector<int32_t> suggestions(std::string_view text);
// Searches for the item of exactly this name, or says why not.
void searchByName(std::string_view name, const std::vector<int32_t>& suggested);
void searchTypes(int32_t first, int32_t last);

// Whether a bag item may be put on sale.
bool sellFilter(const config::ItemVo& item);

} // namespace ConsignLogic

namespace DoSellLogic {

inline constexpr int64_t HIGHEST_TOTAL = 100'000;

// Puts a copy of a bag item into the sell pane, or with null takes it out, and redraws the bags.
void bagToConsign(const config::ItemVo* item);
// The lowest total price for so many of the item in the pane.
int64_t lowestTotal(int64_t count);
// Puts the item in the pane on sale, or says why not.
void sell(int64_t total, int64_t count);

} // namespace DoSellLogic

} // namespace modules::consign
