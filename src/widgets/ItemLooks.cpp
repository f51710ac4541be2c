/*
 * Turns an item type into what the player sees, through the type's row in the static item table.
 * When the table has no row, each lookup returns a neutral value instead of failing. The coloured
 * markup builds on the quality lookup, and the parser of table entries builds on the plain record
 * maker.
 */
#include "widgets/ItemLooks.h"

#include "config/GameConfig.h"
#include "config/LiteHandler.h"
#include "config/StaticLookups.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "stores/ItemHelpers.h"
#include "widgets/Background.h"
#include "widgets/LoadedPicture.h"
#include "widgets/Portraits.h"

namespace widgets {

using namespace platform;
using config::ItemConfig;
using config::ItemVo;
using config::LiteHandler;

std::string itemName(int32_t type) {
    const auto* const row = ItemConfig::getItemStaticData(type);
    return row ? row->name : "";
}

int32_t itemQuality(int32_t type) {
    const auto* const row = ItemConfig::getItemStaticData(type);
    return row ? row->itemcolor : 0;
}

// Only the text is escaped, so a name with markup characters is shown literally inside the font
// tag.
std::string inItemColour(int32_t type, std::string_view text) {
    const std::string colour(config::GameConfig::channelColor(itemQuality(type)));
    return "<font color=\"" + colour + "\">" + escapeMarkup(text) + "</font>";
}

std::string itemIconUrl(int32_t type) {
    const auto* const row = ItemConfig::getItemStaticData(type);
    if (!row) return "";
    if (stores::ItemSortUtil::isItemPearl(type)) return portraitUrl(row->icon);
    return imageUrl("icon/" + std::to_string(LiteHandler::iconInstead(row->icon)));
}

double itemIconSize() {
    return skin("BagItemBgNormal")->width();
}

Ref<ItemVo> itemOfType(int32_t type, int32_t amount) {
    const auto item = make<ItemVo>();
    item->type = type;
    item->amount = amount;
    return item;
}

// "500102*3" gives type 500102 and amount 3. "500102*3*1" gives the same, because the text from a
// second star on is cut off before parsing.
Ref<ItemVo> itemOfEntry(std::string_view entry) {
    const size_t star = entry.find('*');
    if (star == entry.npos) return nullptr;
    const int32_t type = toInt(parseNumber(entry.substr(0, star)));
    const std::string_view rest = entry.substr(star + 1);
    if (!ItemConfig::getItemStaticData(type)) return nullptr;
    return itemOfType(type, toInt(parseNumber(rest.substr(0, rest.find('*')))));
}

} // namespace widgets
