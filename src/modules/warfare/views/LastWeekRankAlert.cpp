/*
 * Shows the previous tournament's ranking in pages. The list widget asks for a page, the answer is
 * filed in the shared pool by position, and the signal makes the list take the pool's ids and the
 * total. Each row then fetches its player by id. The pool is emptied on opening and on closing, so
 * a list starts without old entries.
 */
#include "modules/warfare/views/LastWeekRankAlert.h"

#include "modules/warfare/WarfareNetAction.h"
#include "modules/warfare/views/WarfareTurnPage.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"
#include "stores/WarfareCommon.h"

namespace modules::warfare {

namespace {

// The order must match the texts in LastWeekRankItem::show; the shares add up to 1.
constexpr Column rankColumns[] = {{"比武排名", 0.15}, {"上届积分", 0.15}, {"名字", 0.2},
                                  {"等级", 0.1},      {"战斗力", 0.2},    {"伤害量", 0.2}};

auto& ranks() {
    return stores::CustomPools::warfarePools().ranks;
}

struct LastWeekRankItem final : ColumnRow {
    explicit LastWeekRankItem(Columns columns)
        : ColumnRow(std::move(columns), ListHeader::usualHeight(), "SubBg9", {}) {}

    void show(uint32_t id) override {
        using std::to_string;
        const net::WarfarePlayerVo* const player = ranks().get(int32_t(id));
        // An id without a player blanks the row, so that a reused cell does not keep another
        // player's texts.
        if (!player) return setTexts({});
        // Printed as unsigned, so a value with its top bit set does not appear as a negative
        // number.
        const auto power = uint32_t(player->score), damage = uint32_t(player->param1);
        // The stored index counts from zero: the first player of page 2, with 14 rows a page, has
        // index 14 and shows rank 15.
        setTexts({to_string(player->index + 1), to_string(player->point), player->name,
                  to_string(player->level), to_string(power), to_string(damage)});
    }
};

} // namespace

LastWeekRankAlert::LastWeekRankAlert() : WarfareAlert("上届排名", Layout("warfare", "group").stageShare()) {}

void LastWeekRankAlert::construct() {
    WarfareAlert::construct();
    const double margin = Layout("warfare", "group").number("margin");
    Area rest = area().inset(margin, 0);
    const Columns columns(rankColumns, rest.width);
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), margin), columns);
    GridOptions options = PagedGrid::LIST;
    options.minGap = 4;
    options.maxRows = 14;
    // requestRank fits the list's callback as it is, because one row is one player and the number
    // of rows needs no doubling.
    const auto list =
        add<WarfareTurnPage>(rest, cells<LastWeekRankItem>(columns), options, WarfareNetAction::requestRank);
    list->setName("warfareRanks");

    stores::WarfareLinkManage::updateRankList.on(this, [list = list.get()](int32_t page) {
        list->updateList(page, ranks().ids(), stores::WarfareCommon::getInstance().maxRankCount);
    });
    ranks().clear(); // a late page may have arrived after the last closing
    // Comes last, when the subscription is in place and the pool is empty, as it starts the first
    // request.
    list->reload();
}

// Empties the pool on the first call alone, while the base class is called each time.
void LastWeekRankAlert::dispose(bool flag) {
    if (!disposed()) ranks().clear();
    WarfareAlert::dispose(flag);
}

} // namespace modules::warfare
