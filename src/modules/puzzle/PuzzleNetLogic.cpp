/*
 * Connects the puzzle board with the server. The methods of PuzzleNetLogic send requests, and the
 * handlers below store the answers in CustomPools::puzzleData and notify the view through
 * PuzzleLinkManage. Answers come in separately from the requests, so addCommands has to register
 * the handlers before one can take effect. When a puzzle task ends or is finished quickly, the log
 * and the board are requested again.
 */
#include "modules/puzzle/PuzzleNetLogic.h"

#include "config/StaticRecords.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/task/TaskLogic.h"
#include "net/Handlers.h"
#include "net/Requests.h"
#include "net/messages/RodeoMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/PuzzleData.h"
#include "stores/TaskCommonData.h"
#include "widgets/Ask.h"

namespace modules::puzzle {

using net::PuzzleActionType;
using stores::CustomPools;

static constexpr int32_t QUICK_PUZZLE_TASK = 1310, failure = 1;

void PuzzleNetLogic::searchPuzzleInfo() {
    net::send(net::PuzzleSendVo(PuzzleActionType::SEARCH_PUZZLE_INFO));
}

void PuzzleNetLogic::searchPuzzleLog() {
    net::send(net::PuzzleSendVo(PuzzleActionType::SEARCH_PUZZLE_LOG));
}

void PuzzleNetLogic::requestDice() {
    net::send(net::PuzzleSendVo(PuzzleActionType::REQUEST_DICE), net::once);
}

void PuzzleNetLogic::quickTask() {
    net::runScript(QUICK_PUZZLE_TASK, {}, net::once);
}

void PuzzleNetLogic::commitTask() {
    constexpr int32_t stepsInChain = 1000;
    // The id holds the chain and the step in one number: 1310005 is sent as 1310 and 5. An id of 0
    // means that there is no task, and nothing is sent.
    if (const int32_t id = stores::PuzzleData::curTaskId())
        net::smallAction(net::PlayerSmallActionType::MSG_SMALL_ACTION_COMMIT_TASK,
                         {id / stepsInChain, id % stepsInChain, 0});
}

namespace {

void keepBoardState(const net::PuzzleReceiveVo& reply) {
    constexpr size_t valueCount = 6;
    if (reply.result == failure) return widgets::hint("地宫信息获取失败");
    // The values are read by position, so an answer of another length is dropped and the stored
    // state stays as it was.
    if (reply.params.size() != valueCount) return;
    stores::PuzzleData& hunt = CustomPools::puzzleData();
    hunt.ifOpen = reply.params[0] != 0;
    hunt.curPos = reply.params[1];
    hunt.prePos = reply.params[2];
    hunt.canDoTime = uint32_t(reply.params[3]);
    hunt.setLeftTimes(reply.params[4]);
    // Comes last, so that the view finds the whole new state when it is notified.
    PuzzleLinkManage::getPuzzleInfo();
}

void puzzleCommand(const net::PuzzleReceiveVo& reply) {
    const bool ofRoll =
        reply.action == PuzzleActionType::REQUEST_DICE || reply.action == PuzzleActionType::START_DICE;
    // Stops a failed roll before it can replace the stored positions. A failed board request is
    // left to keepBoardState, which has its own message.
    if (ofRoll && reply.result == failure) return widgets::hint("地宫寻宝失败");
    if (reply.action == PuzzleActionType::GET_PUZZLE_INFO) keepBoardState(reply);
    // A roll arrives in two parts. START_DICE only stores the positions, and the view hears
    // nothing until END_DICE.
    if (reply.action == PuzzleActionType::START_DICE)
        CustomPools::puzzleData().posVec = platform::Ids::List(reply.params.begin(), reply.params.end());
    if (reply.action == PuzzleActionType::END_DICE) PuzzleLinkManage::showDice();
}

void puzzleLogCommond(const net::PuzzleLogReceiveVo& reply) {
    // A full log replaces the stored one, while a single new entry is added to it. Other actions
    // leave the log untouched.
    if (reply.action == net::PuzzleLogType::GET_ALL_PUZZLE_LOG)
        CustomPools::puzzleData().removeAllLog();
    else if (reply.action != net::PuzzleLogType::GET_ONE_PUZZLE_LOG)
        return;
    for (const auto& entry : reply.logVec) CustomPools::puzzleData().addLog(entry);
}

void onQuickFinish(int32_t result) {
    // Only the code 1 counts as failure here; any other result brings the log and the board up to
    // date.
    if (result == failure) return;
    PuzzleNetLogic::searchPuzzleLog();
    PuzzleNetLogic::searchPuzzleInfo();
}

void followTask(const config::TaskVo& task, bool ended) {
    using Tasks = stores::TaskCommonData;
    // An ended task of the puzzle chain can change both the board and the log, so both are fetched
    // again.
    if (ended && Tasks::chainOf(task.id) == Tasks::TASK_PUZZLE) {
        PuzzleNetLogic::searchPuzzleLog();
        PuzzleNetLogic::searchPuzzleInfo();
    }
    // Independent of the check above: a change to the current task updates its display whether or
    // not the task has ended.
    if (task.id == stores::PuzzleData::curTaskId()) PuzzleLinkManage::updateTask();
}

} // namespace

void addCommands(framework::Application& application) {
    task::TaskLinks::changed.on(&application, followTask);
    application.addCommand(config::PlayerActionEvents::PUZZLE_ACTION, puzzleCommand);
    application.addCommand(config::PlayerActionEvents::PUZZLE_LOG, puzzleLogCommond);
    // The answer to quickTask is expected under the script number it was sent with, so both places
    // must use the same constant.
    net::SmallActions::scripts[QUICK_PUZZLE_TASK].on(&application, onQuickFinish);
}

} // namespace modules::puzzle
