/*
 * Answers questions about the dice board and writes the texts of its page. Cells come from the
 * static table, while the rolls left, the refill time and the current task come from the stored
 * puzzle data. The direction helpers build on each other: cellOf finds the row, getDirNum the side
 * on which the next cell lies, and getActionDir the matching engine direction.
 */
#include "modules/puzzle/DiceLogic.h"

#include "config/CommonData.h"
#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "engine/Dir.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/task/TaskLogic.h"
#include "platform/core/Numbers.h"
#include "platform/utils/TimerUtils.h"
#include "stores/PuzzleData.h"
#include "stores/VipLevel.h"
#include "widgets/Refuse.h"
#include "widgets/Texts.h"

namespace modules::puzzle::DiceLogic {

using config::TaskVo;
using stores::CustomPools;
using widgets::inColour;
namespace colours = widgets::colours;

const config::PullzeVo* cellOf(int32_t id) {
    return config::Pools::staticData().pullzeCfg.find(id);
}

bool ifWalkDir(int32_t cell) {
    // Two links are a way in and a way out, so there is nothing to choose; a third makes a fork. A
    // cell that isn't in the table counts as plain path.
    return !cellOf(cell) || cellOf(cell)->linkNum <= 2;
}

int32_t getDirNum(int32_t cell, int32_t next) {
    const auto* const row = cellOf(cell);
    if (!row) return 0;
    const int32_t links[] = {row->link_id1, row->link_id2, row->link_id3, row->link_id4};
    // find gives the end, index 4, for a cell that is not linked, and the remainder turns that
    // into 0. With links 12, 0, 14, 0 a next cell of 14 gives 2, while 99 gives 4 % 4 = 0.
    return int32_t((std::ranges::find(links, next) - links) % std::ssize(links));
}

uint32_t getActionDir(int32_t cell, int32_t next) {
    using engine::Dir;
    // The order has to match link_id1 to link_id4. The remainder in getDirNum keeps the index
    // within these four.
    constexpr uint32_t facings[] = {Dir::TOP, Dir::RIGHT, Dir::BOTTOM, Dir::LEFT};
    return facings[getDirNum(cell, next)];
}

bool ifCanDice() {
    const stores::PuzzleData& hunt = CustomPools::puzzleData();
    if (!hunt.ifOpen) return widgets::refuse("地宫未开启");
    if (hunt.leftTimes() <= 0) return widgets::refuse("今天寻宝次数已用完");
    return hunt.curTaskId() <= 0;
}

int64_t untilRefill() {
    // canDoTime is in seconds and systemDate in milliseconds. The widening comes before the
    // multiplication, because 1700000000 * 1000 doesn't fit into 32 bits.
    return int64_t(CustomPools::puzzleData().canDoTime) * 1000 - config::CommonData::systemDate;
}

std::string getTimeTxt() {
    const auto* const vip = config::VipConfig::getVipStaticVo(stores::vipLevel());
    // No countdown is shown once the rolls left have reached the number that the VIP level allows.
    if (vip && vip->puzzle_count <= CustomPools::puzzleData().leftTimes()) return "";
    // Until the clock is set, the difference would be the whole of canDoTime, not a remaining
    // time.
    if (config::CommonData::systemDate == 0) return "";
    if (untilRefill() <= 0) return "00:00后次数+1";
    std::string time = platform::TimerUtils::showTime(untilRefill(), "mm:ss");
    // Makes "05:09" into "05分09秒后次数+1". It needs the colon that the format above puts in.
    return time.replace(time.find(':'), 1, "分") + "秒后次数+1";
}

const TaskVo* getCurTaskVo() {
    const int32_t id = stores::PuzzleData::curTaskId();
    return id > 0 ? config::TaskConfig::getTaskVo(id) : nullptr;
}

// The path begins with a map's id.
static std::string getTaskMap(const std::string& path) {
    // A path of "12*5*7" gives 12. Without an asterisk the whole path is read as the number, and a
    // result of 0 or less shows "无".
    const int32_t mapId = platform::toInt(platform::parseNumber(path.substr(0, path.find('*'))));
    return inColour(colours::title, "目标地图:") +
           inColour(colours::cyan, mapId > 0 ? map::CurrentMapLogic::getName(mapId) : "无");
}

std::string getTaskTxt(const TaskVo& task) {
    const std::string heading = inColour(colours::title, "任务描述：") + "\n";
    if (task.taskStatus == TaskVo::FINISH_STATUS)
        return heading + task.taskProcessFinish + "\n" + getTaskMap(task.taskFinishPath);
    return heading + "<u><a href='event:'>" + task.getProcessStr() + "</a></u>\n" +
           getTaskMap(task.taskProcessPath);
}

std::string getTaskAward(const TaskVo& task) {
    constexpr struct {
        const char* label;
        uint32_t colour;
    } kinds[] = {{"经验：", colours::green},
                 {"铜币：", colours::yellow},
                 {"声望：", colours::cyan},
                 {"礼金：", 0xff8a00}};
    std::string lines;
    for (const std::string& prize : {task.taskPrize1, task.taskPrize2, task.taskPrize3}) {
        const auto reward = task::TaskLogic::calc(prize);
        // Kinds count from 1, so kind 2 takes index 1, the copper coins. A prize that can't be
        // read, or whose kind lies outside 1 to 4, gets no line.
        if (!reward || reward->kind < 1 || reward->kind > std::ssize(kinds)) continue;
        const auto& kind = kinds[reward->kind - 1];
        lines += inColour(kind.colour, kind.label + std::to_string(reward->amount)) + "\n";
    }
    return lines;
}

} // namespace modules::puzzle::DiceLogic
