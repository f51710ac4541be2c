/*
 * Lays out two columns of offer tiles and fills them from StoreLimitItems. The tiles are built
 * hidden, and the last step of construct asks the server for the offers. The answer comes back
 * through the window as a call to showData, which hands each tile an id.
 */
#include "modules/store/views/LimitBuy.h"

#include "modules/store/StoreNetLogic.h"
#include "stores/StoreLimitItems.h"
#include "widgets/LoadedPicture.h"

namespace modules::store {

static constexpr int places = 3;

void LimitBuy::construct() {
    UiPage::construct();
    const double gap = Layout("market").gap();
    Area right = area();
    // With a width of 600 and a gap of 10, the left column gets 290, the space between takes 20
    // and the right column keeps 290.
    const Area left = right.cutLeft(std::floor(right.width / 2) - gap, 2 * gap);
    addColumn(left, "BuyTitle", flashSales_, places);
    // One tile fewer than the left column, so the third place is left for the note.
    const Area note = addColumn(right, "TreasureTitle", treasures_, places - 1);
    place(add<Background>("LineVertical")).fill(area().centred(2, getHeight()));

    place(add<Background>("SubBg7")).fill(note);
    place(add<Paragraph>(
              note.width - 2 * gap,
              "稀世珍宝和限时抢购商品有数量限制，每种商品玩家只能购买一个！\n每天0:00刷新，先买先得哦！",
              colours::title, fontSize(15)))
        .centre(note);
    StoreNetLogic::getLimitData();
}

Area LimitBuy::addColumn(Area column, const std::string& heading, Cells& cells, int count) {
    const Layout layout("market");
    const Area top = column.cutTop(layout.number("bar"));
    const auto title = add<Image>();
    // The picture's size is known once it has loaded, so it is centred then. The handler is set
    // before the address and holds a plain pointer, as a Ref would make the image own itself.
    title->completeFun = [picture = title.get(), top] { place(Ref<Image>(picture)).centre(top); };
    title->setUrl(imageUrl("uiIcon/" + heading + (UiConfig::isLarge() ? "Large" : "Small")));

    // Divides by places and not by count, so the tiles of both columns line up.
    const double height = std::floor((column.height - (places - 1) * layout.gap()) / places);
    for (int i = 0; i < count; ++i) {
        const Area spot = column.cutTop(height, layout.gap());
        cells.push_back(add<LimitTileItem>(spot.width, spot.height));
        place(cells.back()).at(spot.x, spot.y);
        cells.back()->setVisible(false);
    }
    return column;
}

void LimitBuy::showData() {
    const auto fill = [](const Cells& cells, const std::vector<int32_t>& ids) {
        // Ids beyond the last tile are dropped. Spare tiles get 0, and a tile hides itself when it
        // finds no goods or no offer for its id.
        for (size_t i = 0; i < cells.size(); ++i) cells[i]->setData(i < ids.size() ? uint32_t(ids[i]) : 0);
    };
    const auto& offers = stores::StoreLimitItems::getInstance();
    fill(flashSales_, offers.getLimitData());
    fill(treasures_, offers.getFewData());
}

} // namespace modules::store
