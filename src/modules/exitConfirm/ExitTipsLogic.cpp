/*
 * Puts counts into the texts of the reminders and turns a reminder's id into the place it leads
 * to. The destinations stand in a fixed table, where an entry either raises an event or names an
 * element for TreeStructManager, and ChallengeTab has to allow the visit first.
 */
#include "modules/exitConfirm/ExitTipsLogic.h"

#include "config/events/UiEvent.h"
#include "modules/openSystem/ChallengeTab.h"
#include "net/MessageTable.h"
#include "platform/text/Markup.h"
#include "widgets/TreeStructManager.h"

namespace modules::exitConfirm::ExitTipsLogic {

using config::UiEvent;
using openSystem::ChallengeTab;

namespace {

// An event to raise, or else an element of the UI tree.
struct Target {
    // One of the two is set for each entry; gotoPage() takes the element only when the event is
    // empty.
    std::string_view event = {}, element = {};
    int32_t challenge = ChallengeTab::STORY; // the tab to which it leads; this one is always open
};

// By reminder id, from 1.
constexpr Target targets[] = {
    {.event = UiEvent::MSG_ACTIVITY_DISPLAY},
    {.event = UiEvent::MSG_TASK_DETAILS_DISPLAY},
    {.event = UiEvent::CHALLENGE_SHOW_WINDOW},
    {.event = UiEvent::CHALLENGE_SHOW_WINDOW},
    {.element = "ChallengeWindow_MultiplayerPage", .challenge = ChallengeTab::ROOMS},
    {.element = "ChallengeWindow_SimpleChallengePage", .challenge = ChallengeTab::DEMON_RECORD},
    {.element = "PokerFightPage", .challenge = ChallengeTab::CARD_DREAM},
    {.element = "PuzzlePage", .challenge = ChallengeTab::DICE_BOARD},
    {.element = "RodeoBuild", .challenge = ChallengeTab::RANKING},
    {.event = UiEvent::COINS_TREE_SHOW},
    {.element = "LotteryPage"},
};

} // namespace

std::string withCount(std::string description, int32_t count) {
    // With a count of 3, "Boss&" becomes "Boss（3）" with the bracketed part in red. A text without
    // the mark comes back unchanged, and a second mark stays as it is.
    if (const size_t at = description.find('&'); at != std::string::npos)
        description.replace(at, 1, platform::coloured("#ff0000", "（" + std::to_string(count) + "）"));
    return description;
}

void gotoPage(int32_t reminderId) {
    // Ids start at 1 and the array at 0, so the eleven entries serve ids 1 to 11; this check keeps
    // the index inside them.
    if (reminderId < 1 || reminderId > std::ssize(targets)) return;
    const Target& target = targets[reminderId - 1];
    if (!ChallengeTab::mayVisit(target.challenge)) return;
    target.event.empty() ? widgets::TreeStructManager::gotoElement(target.element) : net::raise(target.event);
}

} // namespace modules::exitConfirm::ExitTipsLogic
