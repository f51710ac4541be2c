/*
 * Shows the round's pairings page by page and lets the hero switch to his own. asksForOwn_ picks
 * the request, and the store's isGroupShowTarget tells which list an answer belongs to; the two
 * must agree before an answer is shown. Both lists use the same pool, so it is emptied whenever
 * the view reloads or closes.
 */
#include "modules/warfare/views/GroupVoteAlert.h"

#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "modules/warfare/views/GroupItem.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"
#include "stores/WarfareCommon.h"

namespace modules::warfare {

using stores::CustomPools;
using stores::WarfarePools;

GroupVoteAlert::GroupVoteAlert() : WarfareAlert("当前轮数", Layout("warfare", "group").stageShare()) {}

void GroupVoteAlert::construct() {
    WarfareAlert::construct();
    const Layout layout("warfare", "group");
    const double margin = layout.number("margin");
    Area rest = area().inset(margin, 0);
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), margin), GroupItem::columns(rest.width));
    addFooter(rest, margin);

    // The cells are stretched to fill the list.
    const double height = std::floor(rest.height / fit(rest.height, GroupItem::usualHeight()).count);
    // A row is a pairing, but the request counts players, hence twice the rows: 6 rows ask for 12.
    // The flag is read at each call, so one list widget serves both kinds.
    const auto request = [this](int32_t page, int32_t rows) {
        asksForOwn_ ? WarfareNetAction::requestTarget(2 * rows)
                    : WarfareNetAction::requestGroup(page, 2 * rows);
    };
    list_ = add<WarfareTurnPage>(rest, cells<GroupItem>(rest.width, height), PagedGrid::LIST, request);
    list_->setName("warfareGroups");

    stores::WarfareLinkManage::updateGroupList.on(this, &GroupVoteAlert::updateList);
    // Sent after an accepted vote and also when a page reveals a new round. Either way the current
    // kind of list starts over.
    stores::WarfareLinkManage::updateVoteRes.on(this, [this] { reload(asksForOwn_); });
    reload(false);
}

void GroupVoteAlert::dispose(bool flag) {
    // A second call must not empty the pool again, as another view may be using it by then.
    if (disposed()) return;
    CustomPools::warfarePools().groups.clear();
    stores::WarfareCommon::getInstance().isGroupShowTarget = false;
    WarfareAlert::dispose(flag);
}

// Cuts the footer off the caller's area, so it has to run before the list's height is worked out.
void GroupVoteAlert::addFooter(Area& rest, double margin) {
    const uint32_t captionColour = Layout("warfare", "warfarePage").colour("captionColor");
    points_ = add<InfoLabel>("当前积分：", "", fontSize(), captionColour);
    rank_ = add<InfoLabel>("当前名次：", "", fontSize(), captionColour);
    backed_ = add<InfoLabel>("支持玩家：", "", fontSize(), captionColour);
    switch_ = add<YellowButton>("查看对手", fontSize());

    const Area footer = rest.cutBottom(2 * points_->height() + margin, margin).inset(margin, 0);
    placeColumn({points_, rank_}, 0).left(footer).centreY(footer);
    place(backed_).left(footer, footer.width / 3).top(points_);
    place(switch_).right(footer).centreY(footer);
    switch_->onClick(this, &GroupVoteAlert::switchList);
}

// The flag comes first because the list's request reads it. The pool is emptied before the reload,
// since the two lists use the same positions.
void GroupVoteAlert::reload(bool ownPairings) {
    asksForOwn_ = ownPairings;
    CustomPools::warfarePools().groups.clear();
    list_->reload();
}

void GroupVoteAlert::switchList() {
    if (!WarfareLogic::hasSignedUp()) return hint("你没有报名");
    // While an answer about pairings is awaited, the switch is refused, so that the two lists'
    // answers do not cross.
    if (!net::beginWaitingOrHint({.id = net::Protocol::MSG_WARFARE_GROUP})) return;
    reload(!asksForOwn_);
    // The label names what the next tap will do, not the list on show.
    switch_->setLabel(asksForOwn_ ? "返　　回" : "查看对手");
}

void GroupVoteAlert::updateList(int32_t page) {
    const stores::WarfareCommon& tournament = stores::WarfareCommon::getInstance();
    auto& groups = CustomPools::warfarePools().groups;
    // By now the answer has been filed in the pool, so ignoring it is not enough: its pairings
    // must be removed.
    if (tournament.isGroupShowTarget != asksForOwn_) return groups.clear(); // asked for before the switch
    // The hero's own pairings are only ever one page.
    list_->updateList(page, groups.ids(), asksForOwn_ ? 0 : tournament.maxGroupCount);
    points_->setValue(std::to_string(WarfarePools::myPoint));
    rank_->setValue(std::to_string(WarfarePools::myRank));
    // The name is player text, so it is escaped to be shown literally and not read as markup.
    backed_->setValue(escapeMarkup(WarfarePools::myVoteName));
    setTitle(WarfarePools::roundCount <= 0 ? "未分组"
                                           : "第" + std::to_string(WarfarePools::roundCount) + "轮");
}

} // namespace modules::warfare
