// How an item type appears to the player: its name, its colour and its picture. A type that the tables lack
// has an empty name, white as its colour and no picture.
#pragma once

#include "config/ItemRecords.h"

namespace widgets {

std::string itemName(int32_t type);
// The quality of the type, which selects the colour of its name and frame.
int32_t itemQuality(int32_t type);
// Markup that shows a text in the colour of the type's quality.
std::string inItemColour(int32_t type, std::string_view text);
std::string itemIconUrl(int32_t type);
// The side of an item's cell in the current style.
double itemIconSize();

// A record of an item that nobody owns, for showing prizes and goods.
platform::Ref<config::ItemVo> itemOfType(int32_t type, int32_t amount = 0);
// The same from a table's entry, "type*amount". Null if a field is missing or the tables lack the type.
platform::Ref<config::ItemVo> itemOfEntry(std::string_view entry);

} // namespace widgets
