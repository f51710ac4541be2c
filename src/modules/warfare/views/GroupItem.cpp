/*
 * Draws one pairing as two player rows beside a picture, with a mark for the result. construct
 * builds the parts once, and show refills them from the pool whenever the cell gets a pairing's
 * id. A tap on a vote button checks the rules, then whether a vote is still pending, and only then
 * sends the request. The new vote count does not come back here but through the pool.
 */
#include "modules/warfare/views/GroupItem.h"

#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"

namespace modules::warfare {

namespace {

constexpr double rowGap = 3, markShare = 0.75; // of a row's height

Ref<YellowButton> makeVoteButton() {
    return make<YellowButton>("顶一下", fontSize(16));
}

void voteFor(int32_t userId) {
    if (!WarfareLogic::isCanVote()) return;
    if (net::isWaiting({.script = net::PlayerSmallActionType::MSG_WARFARE_VOTE})) return hint("投票中...");
    WarfareNetAction::vote(userId);
}

} // namespace

// The other shares add up to 1, so the picture's share is set against the width left for them.
// With a width of 800 and a picture of 80 it is 80 / 720, which keeps the ratio 80 to 720.
Columns GroupItem::columns(double width) {
    const double picture = Layout("warfare", "group").number("pictureWidth");
    const Column table[] = {{"", picture / (width - picture)},
                            {"名字", 0.2},
                            {"等级", 0.1},
                            {"所在帮派", 0.2},
                            {"战斗力", 0.15},
                            {"积分", 0.15},
                            {"投票", 0.2}};
    return {table, width};
}

// Measures a temporary button. With a button of 30 and a margin of 5, the height is 2 * 40 + 4 * 3
// = 92, from which construct gets back rows of 40.
double GroupItem::usualHeight() {
    const double margin = Layout("warfare", "group").number("margin");
    return 2 * (makeVoteButton()->height() + 2 * margin) + 4 * rowGap;
}

void GroupItem::construct() {
    ListCell::construct();
    const double rowHeight = std::floor((getHeight() - 4 * rowGap) / 2), markSize = rowHeight * markShare;
    Area rest = area().inset(0, rowGap);
    Area picture = rest.cutLeft(columns(getWidth()).cell(0, 0).width);
    // Leaves room for the left half of the mark, which straddles the border between picture and
    // rows.
    picture.cutRight(markSize / 2);
    add<FittedImage>(picture, "uiIcon/WarfareVsIcon");
    for (Row& row : rows_) addRow(row, rest.cutTop(rowHeight, rowGap));
    place(add<Background>(LineHorizontal)).fillX(area()).bottom(area());
    // The area has no width, so centring puts the middle of the mark exactly on the rows' left
    // edge.
    mark_ = add<FittedImage>(Area(rest.x, rowGap, 0, rowHeight).centred(markSize, markSize),
                             FittedImage::keepShape);
    upperMarkY_ = mark_->y();
}

void GroupItem::addRow(Row& row, const Area& area) {
    place(add<Background>("SubBg9")).fill(area);
    const Columns table = columns(getWidth());
    // Starts at 1 because column 0 belongs to the picture, which spans both rows.
    for (size_t column = 1; column < table.count(); ++column) {
        row.labels.push_back(add<UiLabel>("", colours::white, fontSize()));
        Area cell = table.cell(column, 0);
        if (column == 1) cell.cutLeft(area.height * markShare / 2); // for half of the mark
        place(row.labels.back()).centreX(cell).centreY(area).within(cell.inset(2, 0));
    }
    row.vote = makeVoteButton();
    addChild(row.vote);
    // The button shares the last column with the vote count; showPlayer lets one of them appear at
    // a time.
    place(row.vote).centreX(table.cell(table.count() - 1, 0)).centreY(area);
    // The row is an element of a member array, so the reference stays valid as long as the cell.
    // Its userId is read at the tap, hence the vote goes to the player shown then.
    row.vote->onClick(this, [&row] { voteFor(row.userId); });
}

// A missing group or player gives null, which empties the row and hides the mark.
void GroupItem::show(uint32_t warId) {
    const stores::WarfareGroup* const group = stores::CustomPools::warfarePools().groups.get(int32_t(warId));
    showPlayer(rows_[0], group ? group->player1.get() : nullptr);
    showPlayer(rows_[1], group ? group->player2.get() : nullptr);
    showResult(group && group->player1 ? group->player1->fightResult : 0);
}

void GroupItem::showPlayer(Row& row, const net::WarfarePlayerVo* player) {
    using std::to_string;
    row.userId = player ? player->userId : 0;
    const bool present = row.userId > 0, voting = stores::WarfarePools::voteStatus == 1;
    // Starts with one empty text per label, so a reused cell loses its former player. The six
    // texts below must match the six labels.
    std::vector<std::string> texts(row.labels.size());
    if (present)
        texts = {player->name,
                 to_string(player->level),
                 player->unityName,
                 to_string(uint32_t(player->score)),
                 to_string(player->point),
                 voting ? "" : to_string(player->voteCount)};
    for (size_t i = 0; i < texts.size(); ++i) row.labels[i]->setText(texts[i]);
    row.vote->setVisible(present && voting);
}

// The mark stands at the winner's row, or for a draw between the two.
void GroupItem::showResult(int32_t result) {
    constexpr int32_t firstWon = 2, draw = 3, secondWon = 4;
    // Any other value means there is no result to show yet or at all.
    mark_->setVisible(result >= firstWon && result <= secondWon);
    if (!mark_->visible()) return;
    mark_->show(result == draw ? "uiIcon/PeaceSkin" : "uiIcon/WinSkin");
    const double rowStep = rows_[1].vote->y() - rows_[0].vote->y();
    // Result 2 adds nothing, 3 half a step and 4 a whole one. With rows 43 apart, a draw moves the
    // mark by floor(21.5) = 21.
    mark_->setY(upperMarkY_ + std::floor((result - firstWon) * rowStep / 2));
}

} // namespace modules::warfare
