/*
 * Turns server notices and the clock's ticks into the tournament's prompts. The call to enter and
 * the countdown name a player and are shown to that hero alone, while a result is shown as it
 * comes. Each tick first follows the calendar and then considers a reminder, so a new day's
 * cleared count already holds for that same tick.
 */
#include "modules/warfare/WarfarePrompts.h"

#include "framework/Application.h"
#include "modules/scene/SceneLogic.h"
#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/views/Prompts.h"
#include "net/Handlers.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/Hero.h"
#include "widgets/LinkManagers.h"

namespace modules::warfare {

using scene::SceneLogic;
using Answer = net::PlayerSmallActionReceiveVo;
using Type = net::PlayerSmallActionType;

namespace {

// Parameters: the round, the seconds to enter, the player.
void onCall(const Answer& call) {
    if (call.result == 0 && call.params[2] == stores::heroId()) showEntryHint(call.params[0], call.params[1]);
}

// Parameters: the player, his opponent.
void onCoolDown(const Answer& start) {
    // The countdown also requires that the hero already stands in the tournament's scene.
    if (start.result == 0 && SceneLogic::isWarfareScene() && start.params[0] == stores::heroId())
        showCoolDown(start.params[1]);
}

void onResult(const net::GameHintVo& hint) {
    showResult({.outcome = hint.param1,
                .opponentFace = hint.param3,
                .points = hint.param4,
                .giftMoney = hint.param5,
                .opponentName = hint.paramStr1});
}

// Runs on each tick, so the check is made without its hint. It must come before judgeQuickSignIn,
// which counts a due reminder as given even if nothing were shown.
void remindToSignUp() {
    if (!WarfareLogic::isCanSignIn()) return;
    if (const int32_t minutes = WarfareLogic::judgeQuickSignIn()) showQuickSignIn(minutes);
}

} // namespace

// Registers with the application as the listener, since no view needs to be open for these
// prompts.
void addPrompts(framework::Application& application) {
    net::SmallActions::handlers[Type::MSG_WARFARE_REMINDENTER].on(&application, onCall);
    net::SmallActions::handlers[Type::MSG_WARFARE_COOLDOWN].on(&application, onCoolDown);
    net::GameHints::handlers[net::GameHintType::WARFARE_RESULT_DATA].on(&application, onResult);
    widgets::TimeUpdateLinkManager::updateTime.on(&application, [] {
        WarfareLogic::followCalendar();
        remindToSignUp();
    });
}

} // namespace modules::warfare
