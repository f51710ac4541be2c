#include "modules/puzzle/PuzzleNetLogic.h"

#include "net/Requests.h"
#include "net/messages/RodeoMessages.h"

namespace modules::puzzle::PuzzleNetLogic {

void searchPuzzleInfo() {
    net::send(net::PuzzleSendVo(net::PuzzleActionType::SEARCH_PUZZLE_INFO));
}

void searchPuzzleLog() {
    net::send(net::PuzzleSendVo(net::PuzzleActionType::SEARCH_PUZZLE_LOG));
}

} // namespace modules::puzzle::PuzzleNetLogic
