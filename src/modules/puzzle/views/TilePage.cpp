/*
 * Draws the board and plays a roll from the tap to the last cell. roll sends the request, and
 * showDice takes the path from the store and throws the die. After that walkOn and step take
 * turns, one tween for each cell, with the wheel between them at a fork, until the path is empty
 * and the new state is asked for. busy_ is set from the throw to that end, and meanwhile taps are
 * refused and PuzzlePage does not refresh the board. During the walk curPos_ follows the token,
 * not the store.
 */
#include "modules/puzzle/views/TilePage.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "engine/Body.h"
#include "engine/Dir.h"
#include "modules/puzzle/DiceLogic.h"
#include "modules/puzzle/PuzzleNetLogic.h"
#include "modules/puzzle/views/PuzzleDirection.h"
#include "net/Protocol.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "stores/PuzzleData.h"
#include "widgets/Alerts.h"
#include "widgets/LinkManagers.h"

namespace modules::puzzle {

using std::to_string;

static constexpr int32_t columns = 7, rows = 6;

static stores::PuzzleData& hunt() {
    return stores::CustomPools::puzzleData();
}

// The server names the first cell 0 as well.
static int32_t cellId(int32_t position) {
    return position == 0 ? 1 : position;
}

TilePage::TilePage(const Area& area) : UiPage(area), facing_(engine::Dir::BOTTOM) {}
TilePage::~TilePage() = default;

void TilePage::construct() {
    constexpr double tokenScale = 0.75;
    UiPage::construct();
    addCells();
    addDie();
    token_ = add<UiPage>();
    token_->setName("token");
    token_->setTouchable(false);
    token_->setTouchChildren(false);
    token_->setScaleX(tokenScale);
    token_->setScaleY(tokenScale);
    figure_ = make<engine::Body>(stores::hero() ? stores::hero()->skin() : 0);
    token_->addChild(figure_);
    figure_->play();
    platform::juggler().add(figure_);
    figure_->activate(engine::Actions::RUN, int(facing_), false); // so that its pictures are there in time
    stand();
    // Needs token_, because centreOf falls back on its present position.
    setSelfPos(hunt().curPos);

    PuzzleLinkManage::showDice.on(this, &TilePage::showDice);
    TimeUpdateLinkManager::updateTime.on(this, &TilePage::timeUpdate);
}

void TilePage::dispose(bool flag) {
    if (disposed()) return;
    // The juggler was given the figure in construct, so it must let go before the figure is
    // disposed of.
    platform::juggler().remove(figure_.get());
    figure_->dispose();
    UiPage::dispose(flag);
}

Area TilePage::gridCell(int32_t column, int32_t row) const {
    const Layout layout("puzzle");
    const double width = layout.number("cellWidth"), height = layout.number("cellHeight");
    // Dividing by one less than the count puts the last column at the right edge. With a width of
    // 733 and cells of 100 the step is floor(633 / 6) = 105, so column 6 runs from 630 to 730.
    return {column * std::floor((getWidth() - width) / (columns - 1)),
            row * std::floor((getHeight() - height) / (rows - 1)), width, height};
}

// For a cell that the table lacks, the token stays where it is.
Point TilePage::centreOf(int32_t cell) const {
    const auto* const row = DiceLogic::cellOf(cell);
    if (!row) return {token_->x(), token_->y()};
    const Area centre = gridCell(row->tileX, row->tileY).centred(0, 0);
    return {centre.x, centre.y};
}

// Row by row, so that nearer cells cover those behind them.
void TilePage::addCells() {
    for (int32_t row = 0; row < rows; ++row)
        for (const auto& [id, cell] : config::Pools::staticData().pullzeCfg) {
            if (cell->tileY != row) continue;
            const Area spot = gridCell(cell->tileX, row);
            // The order is that of the layers: the stone lowest, then the circle, then the icon.
            for (const std::string& picture :
                 {"Stone" + to_string(cell->bg), "PuzzleCircle" + to_string(cell->circle),
                  "PuzzleIcon" + to_string(cell->icon)}) {
                const auto image = add<Image>();
                image->moveTo(spot.x, spot.y);
                image->setUrl(imageUrl("uiDny/" + picture + UiConfig::getStyle()));
            }
        }
}

// The die stands in the hollow that the paths enclose at the right.
void TilePage::addDie() {
    const Area first = gridCell(4, 1), last = gridCell(5, 3);
    // Spans from the top left corner of column 4, row 1 to the bottom right corner of column 5,
    // row 3.
    die_ = add<DiceCell>(Area(first.x, first.y, last.right() - first.x, last.bottom() - first.y));
    count_ = add<UiLabel>("投掷次数：", colours::white, fontSize(16));
    countdown_ = add<UiLabel>("", colours::title, fontSize(14));
    count_->setName("rollsLeft");
    countdown_->setName("refillTime");
    for (const auto& label : {count_, countdown_}) label->setFilters(UiUtils::stroke());
    place(count_).below(die_).centreX(die_);
    place(countdown_).below(count_).centreX(die_);
    die_->on(events::CLICK, this, &TilePage::roll);
}

void TilePage::setSelfPos(int32_t cell) {
    curPos_ = cellId(cell);
    const Point centre = centreOf(curPos_);
    token_->moveTo(centre.x, centre.y);
}

void TilePage::shwoInfo() {
    setSelfPos(hunt().curPos);
    count_->setText("投掷次数：" + to_string(hunt().leftTimes()));
    die_->showTaskNote(hunt().curTaskId() > 0);
    // Noted before timeUpdate, which asks for the state once a refill that was pending has come
    // due.
    awaitsRefill_ = DiceLogic::untilRefill() > 0;
    timeUpdate();
}

void TilePage::timeUpdate() {
    countdown_->setText(hunt().ifOpen ? DiceLogic::getTimeTxt() : "");
    // The flag is cleared only when the time is up, so one request goes out and not one at every
    // tick. The next shwoInfo sets it again if another refill is pending.
    if (DiceLogic::untilRefill() <= 0 && std::exchange(awaitsRefill_, false))
        PuzzleNetLogic::searchPuzzleInfo();
}

void TilePage::roll() {
    // busy_ is not yet set between the request and its answer, so the waiting request is checked
    // too.
    if (busy_ || net::isWaiting({.id = net::Protocol::PUZZLE_ACTION})) return hint("掷骰子中...");
    if (DiceLogic::ifCanDice()) PuzzleNetLogic::requestDice();
}

void TilePage::showDice() {
    // Emptying the store keeps a later signal from playing the same path again.
    const Ids path = std::exchange(hunt().posVec, {});
    if (path->empty()) return;
    // Tests and sets the flag in one go. A path that comes during a roll is dropped, and the state
    // asked for at the end of the walk puts the token in its right place.
    if (std::exchange(busy_, true)) return hint("掷骰子中...");
    path_.assign(path.begin(), path.end());
    // The number on the die is the length of the path. From cell 12 with the path 13, 14 it shows
    // 2, and two steps follow.
    die_->show(path.size(), [this] { walkOn(); });
}

void TilePage::walkOn() {
    if (path_.empty()) {
        stand();
        // Cleared before the request, since PuzzlePage ignores the answer while the board is busy.
        busy_ = false;
        return PuzzleNetLogic::searchPuzzleInfo();
    }
    if (DiceLogic::ifWalkDir(curPos_) || !stage()) return step(); // no wheel over another tab
    stand();
    // The next cell is already fixed, so the wheel only shows the way to it. The cell stays in
    // path_ until step takes it.
    const int32_t way = DiceLogic::getDirNum(curPos_, cellId(path_.front()));
    showAlert<PuzzleDirection>(way, Callback<>(this, &TilePage::step));
}

void TilePage::step() {
    // The path must not be empty here; walkOn has checked that.
    const int32_t next = cellId(path_.front());
    path_.pop_front();
    // curPos_ changes when the move starts, not when it ends, and the exchange hands over the old
    // cell for the direction.
    facing_ = DiceLogic::getActionDir(std::exchange(curPos_, next), next);
    figure_->activate(engine::Actions::RUN, int(facing_), false);
    const Point goal = centreOf(next);
    const auto move = make<platform::Tween>(token_.get(), Layout("puzzle").number("stepSeconds"));
    move->moveTo(goal.x, goal.y);
    move->setOnComplete({this, &TilePage::walkOn});
    platform::juggler().add(move);
}

void TilePage::stand() {
    figure_->activate(engine::Actions::IDEL, int(facing_), true);
}

} // namespace modules::puzzle
