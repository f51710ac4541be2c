/*
 * Stacks the middle of an equipment box in a fixed order: divider, stars for jewelry, attributes
 * and effects, sockets, suit bonuses. Each step appends below the previous one, so the order of
 * the calls in construct is the order on screen. The texts and counts come from BoxTexts, which
 * picks between table row and record by the request's type, and parts with no data take up little
 * or no room.
 */
#include "modules/detailBox/views/CenterCell.h"

#include "config/StaticRecords.h"
#include "modules/detailBox/BoxTexts.h"
#include "modules/equip/EquipScoreLogic.h"
#include "stores/ItemHelpers.h"
#include "widgets/Formats.h"
#include "widgets/InsertItem.h"
#include "widgets/ItemLooks.h"
#include "widgets/Stars.h"

namespace modules::detailBox {

static constexpr double lineGap = 5;

void CenterBaseSuspendedCell::construct() {
    RequestCell::construct();
    const Layout layout("suspendeBox");
    stackDivider(layout["attrib"].number("padding"));
    skip(lineGap);
    if (stores::ItemSortUtil::isItemJewelry(item().type)) stackStars(layout["attrib"]);
    stackAttributes(layout["attrib"]);
    stackSockets();
    stackSuit(layout["suit"]);
}

// One star for each attempt to strengthen the piece, spread over the cell's width.
void CenterBaseSuspendedCell::stackStars(const Layout& layout) {
    constexpr int32_t mostStars = 99; // the record counts the attempts in two digits
    const double margin = layout.number("padding");
    const auto [made, allowed] = BoxTexts::attempts(item(), source());
    const int32_t stars = std::min(allowed, mostStars);
    // The bar keeps 2 * margin free on either side, and what the stars leave over is split into
    // the gaps between them. With width 300, margin 10 and five stars 20 wide, 160 is left for
    // four gaps of 40. Fewer than two stars have no gap, which also avoids dividing by zero.
    const double room = getWidth() - 4 * margin - stars * skin("StarDisabled")->width();
    const auto bar = make<StarNumBar>(stars, stars > 1 ? room / (stars - 1) : 0);
    for (int32_t attempt = 1; attempt <= made; ++attempt)
        bar->setStarStatus(attempt, item().getJewelryStrengthStatu(attempt));
    stack(bar, 2 * margin);

    const std::string count = "【强化次数" + outOf(made, allowed) + "】";
    place(stack(make<UiLabel>(count, colours::yellow, layout.fontSize()))).centreX(area());
    skip(3);
    stackDivider(margin);
    skip(lineGap);
}

void CenterBaseSuspendedCell::stackAttributes(const Layout& layout) {
    const double margin = layout.number("padding");
    for (const std::string& line : BoxTexts::attributeLines(item(), source()))
        stack(label("attrib", line), margin);
    if (const std::string effects = BoxTexts::effects(item(), source()); !effects.empty())
        stack(make<Paragraph>(getWidth() - 2 * margin, effects, colours::green, layout.fontSize()), margin);
    skip(lineGap);
}

void CenterBaseSuspendedCell::stackSockets() {
    constexpr size_t sockets = 6;
    constexpr double indent = 30;
    // This writes into the request's own item, and it must come before the loop, which would
    // otherwise miss the sockets that it opens.
    if (BoxTexts::isGoods(source())) BoxTexts::checkStone(item(), itemQuality(item().type));
    for (size_t index = 0; index < std::min(sockets, item().stones.size()); ++index) {
        const int32_t socket = item().stones[index];
        // Empty entries and closed sockets take no row, yet they still count towards the limit of
        // six.
        if (socket == 0 || socket == config::ItemConfig::CLOSE_STONE) continue;
        stack(make<InsertItem>(), indent)->showData(socket);
        skip(lineGap);
    }
}

// A bonus is grey until enough pieces are worn.
void CenterBaseSuspendedCell::stackSuit(const Layout& layout) {
    constexpr uint32_t inactiveColour = 0x666666;
    const config::SuitStaticVo* const suit = equip::SuitLogic::suitOf(item().type);
    // Pieces that belong to no suit end the cell here.
    if (!suit) return;
    const int32_t worn = BoxTexts::wornPieces(suit->id, source());
    stack(make<UiLabel>(suit->name, layout.colour("titleColor"), layout.fontSize("titleSize")),
          layout.number("titlePadding"));
    for (const auto& bonus : equip::SuitLogic::getAttArr(*suit)) {
        const std::string line = "[" + std::to_string(bonus.num) + "]  " + bonus.type + "  +" + bonus.value;
        // A bonus for four pieces has the active colour with four or five worn, and is grey with
        // three.
        const uint32_t colour = bonus.num <= worn ? layout.colour("cellColor") : inactiveColour;
        stack(make<UiLabel>(line, colour, layout.fontSize("cellSize")), layout.number("cellPadding"));
        skip(lineGap);
    }
}

} // namespace modules::detailBox
