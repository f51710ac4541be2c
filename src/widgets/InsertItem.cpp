/*
 * Shows one socket as a small icon box with a line of text to its right. The socket's number
 * selects the content: an open socket gets an invitation to fill it, and an item type gets its
 * icon, name and bonus. The row takes no touches itself; a subclass can turn them on.
 */
#include "widgets/InsertItem.h"

#include "platform/text/Markup.h"
#include "stores/ItemHelpers.h"
#include "widgets/Background.h"
#include "widgets/ItemLooks.h"
#include "widgets/Layout.h"

namespace widgets {

using config::ItemConfig;
using stores::EquipUtil;

// "红宝石  攻击 +20"
static std::string describe(const config::ItemStaticVo& gem) {
    const auto [attribute, value] = EquipUtil::getEquipTypeValue(uint32_t(gem.itemBase1));
    return gem.name + "  " + std::string(EquipUtil::getEquipAttString(int32_t(attribute))) + " +" +
           EquipUtil::getEquipValueString(int32_t(attribute), int32_t(value));
}

InsertItem::InsertItem() : BaseIcon(2, skin("InsertItemBg"), nullptr, {3, 3, 13, 13}, true) {}

void InsertItem::construct() {
    BaseIcon::construct();
    constexpr double gap = 5;
    const Layout layout("suspendeBox", "insertItem");
    // The blank gives the label a height to measure, which becomes the side of the square box.
    label_ = add<MarkupLabel>(" ", layout.colour(), layout.fontSize());
    const double side = std::ceil(label_->height());
    setSize(side, side);
    label_->setX(side + gap);
    setTouchable(false);
}

void InsertItem::showData(int32_t socket) {
    status_ = socket == 0 ? ItemConfig::CLOSE_STONE : socket;
    if (status_ == ItemConfig::OPEN_STONE) {
        setIcon("");
        setTitle("可镶嵌");
    } else if (const auto* const gem = ItemConfig::getItemStaticData(status_)) {
        setIcon(itemIconUrl(status_));
        setTitle(platform::escapeMarkup(describe(*gem)));
    }
}

} // namespace widgets
