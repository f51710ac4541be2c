/*
 * Shows the ranking of one of two periods page by page, under the hero's own figures. showPeriod()
 * starts every change of period: it empties the store and the list, resets the figures and asks
 * for new data. The answers arrive by two signals, one for a page of rows and one for the hero's
 * place and score, and both handlers read the store by the period in pageType_.
 */
#include "modules/cardDream/views/DreamRankPage.h"

#include "modules/social/RankLogic.h"
#include "stores/DreamLinkManage.h"
#include "stores/RankItems.h"

namespace modules::cardDream {

namespace RankLogic = social::RankLogic;
using RankLogic::DREAM_ROWS;
using stores::RankItems;

namespace {

constexpr Column rankColumns[] = {
    {"排名", 0.12}, {"名字", 0.28}, {"战斗总次数", 0.22}, {"最高遇怪等级", 0.22}, {"积分", 0.16}};

// The rows read the shown period from their page.
class DreamRankItem final : public ColumnRow {
public:
    // Binds to the page's field instead of copying its value, so rows already built follow a
    // change of period. The page must outlive them.
    DreamRankItem(Columns columns, double height, const int32_t* kind)
        : ColumnRow(std::move(columns), height, "SubBg27", "SubBg28"), kind_(*kind) {}

private:
    void show(uint32_t rank) override {
        constexpr uint32_t podium = 3;
        const auto* const row = RankItems::getInstance().getDataByRank(kind_, int32_t(rank));
        // Ranks that the store does not hold leave an invisible row, which appears again once it
        // is given a rank that is held.
        setVisible(row != nullptr);
        if (!row) return;
        const int32_t battles = row->prop1, highestBoss = row->prop2, score = row->id;
        setTexts({std::to_string(rank), row->playerName, std::to_string(battles), std::to_string(highestBoss),
                  std::to_string(score)});
        label(0).setTextColor(rank <= podium ? colours::yellow : colours::white);
    }

    const int32_t& kind_;
};

void forgetRows() {
    RankItems::getInstance().removeAll(RankItems::THIS_DREAM);
    RankItems::getInstance().removeAll(RankItems::LAST_DREAM);
}

} // namespace

void DreamRankPage::construct() {
    UiPage::construct();
    const double gap = Layout("cardDream", "rankPage").gap();
    ownRank_ = add<MarkupLabel>(" ", colours::title, fontSize(16));
    ownScore_ = add<MarkupLabel>(" ", colours::title, fontSize(16));
    const auto note =
        add<UiLabel>("每期活动结束时，按照排名奖励大量梦灵升星丹", colours::green, fontSize(14));
    period_ = add<YellowButton>("查看上期", fontSize());

    Area rest = area();
    const Area top = rest.cutTop(std::max(period_->height(), ownRank_->height() + note->height()), gap);
    place(ownRank_).left(top, gap).top(top);
    place(ownScore_).left(top, top.width / 4).top(top);
    place(note).left(top, gap).below(ownRank_);
    place(period_).right(top, gap).centreY(top);
    const Columns columns(rankColumns, rest.width);
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), gap / 2), columns);
    // Rounding down and taking 1 off keeps the rows together within the height. Ten rows in 405
    // would be 39 high each.
    const double rowHeight = std::floor(rest.height / DREAM_ROWS) - 1;
    GridOptions options = PagedGrid::LIST;
    options.maxRows = DREAM_ROWS;
    list_ = add<social::RankTurnPages>(rest, cells<DreamRankItem>(columns, rowHeight, &pageType_), options);
    list_->setName("dreamRanking");

    period_->onClick(this, [this] {
        showPeriod(pageType_ == RankItems::THIS_DREAM ? RankItems::LAST_DREAM : RankItems::THIS_DREAM);
    });
    stores::DreamLinkManage::updateDreamRank.on(this, &DreamRankPage::showData);
    stores::DreamLinkManage::updateDreamRankRoot.on(this, &DreamRankPage::showRoot);
    showPeriod(RankItems::THIS_DREAM);
}

void DreamRankPage::dispose(bool flag) {
    // Without this test a repeated call would empty the store again and lose rows fetched since
    // the first.
    if (disposed()) return;
    forgetRows();
    UiPage::dispose(flag);
}

void DreamRankPage::showPeriod(int32_t kind) {
    forgetRows();
    // The kind has to change before the request below, because the handlers of the answers look up
    // rows and rank by it.
    pageType_ = list_->kind = kind;
    period_->setLabel(kind == RankItems::THIS_DREAM ? "查看上期" : "查看本期");
    list_->setData({});
    // The store has one score for both periods, so the other period's score must not linger.
    RankItems::getInstance().dreamScore = 0;
    ownRank_->setHtmlText("我的排名：");
    ownScore_->setHtmlText("我的积分：");
    RankLogic::openDataHandler(kind);
}

void DreamRankPage::showData(int32_t page) {
    // The ids of the list are the ranks themselves, from the first of this page to the last one
    // held. With ten rows a page and 25 held, page 3 gives 21 to 25. Page 1 replaces the list even
    // when nothing is held; a later page without rows is ignored.
    const int32_t held = RankItems::getInstance().getNumToType(pageType_);
    Ids ranks;
    for (int32_t rank = (page - 1) * DREAM_ROWS + 1; rank <= held; ++rank) ranks->push_back(rank);
    if (page == 1)
        list_->setData(ranks);
    else if (ranks.size() > 0)
        list_->renderPageData(*ranks, page);
}

void DreamRankPage::showRoot() {
    const auto& ranks = RankItems::getInstance();
    const std::string rank = ranks.getMyRank(pageType_);
    // A place past the number of ranks means unranked, such as 101 of 100. The score is then
    // withheld for the last period only; for the current one it is still shown.
    const bool beyond = Value(rank).number() > ranks.getRankNum(pageType_);
    const bool noScore = beyond && pageType_ == RankItems::LAST_DREAM;
    ownRank_->setHtmlText("我的排名：" + inColour(colours::white, beyond ? "未上榜" : rank));
    ownScore_->setHtmlText("我的积分：" +
                           inColour(colours::white, noScore ? "无" : std::to_string(ranks.dreamScore)));
}

} // namespace modules::cardDream
