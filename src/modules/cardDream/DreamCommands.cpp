// The commands for the card dream's answers: the sides and steps of a battle, and the lists of bosses.
#include "config/events/ChallengeEventLists.h"
#include "framework/Application.h"
#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/PokerNetAction.h"
#include "modules/cardDream/views/VirtualAlertRender.h"
#include "net/Handlers.h"
#include "net/messages/PetCardMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/DreamLinkManage.h"
#include "stores/MsgInfoItems.h"
#include "stores/PokerDreamRoles.h"
#include "stores/RankItems.h"
#include "widgets/Ask.h"
#include "widgets/TreeStructManager.h"

namespace modules::cardDream {

using Events = config::ChallengeEventLists;
using Reply = net::PokerBossReceVo;
using Request = net::PetCardSendVo;
using stores::CustomPools;
using stores::DreamLinkManage;
using stores::MsgInfoItems;

namespace {

// nParam1 of a reply that belongs to a list.
constexpr uint32_t LIST_ROWS = 1, LIST_END = 2;

void keepSide(Ref<net::PokerFightReceVo> side) {
    CustomPools::pokerDreamRoles().addFight(std::move(side));
}

void onStep(Ref<net::PokerStepVo> step) {
    // Steps are gathered in the store until a PLAY record starts the replay. Records with any
    // other action are dropped.
    if (step->action == net::PokerStepVo::STEP)
        return CustomPools::pokerDreamRoles().addStep(std::move(step));
    if (step->action != net::PokerStepVo::PLAY) return;
    net::raise(Events::CLOSE_CHALLENGE_WINDOW);
    VirtualAlertRender::show();
}

void setBadges(const Reply& reply) {
    auto& counters = MsgInfoItems::getInstance();
    // The outer counter is the sum of the other two: 2 fights and 3 awards waiting set 5, 2 and 3.
    counters.setMsgNum(MsgInfoItems::INFO_CHALLENGE_XMY,
                       int32_t(reply.waitingFights() + reply.waitingAwards()));
    counters.setMsgNum(MsgInfoItems::INFO_DREAMBOSS_FIGHT, int32_t(reply.waitingFights()));
    counters.setMsgNum(MsgInfoItems::INFO_DREAMBOSS_AWARD, int32_t(reply.waitingAwards()));
}

int64_t timeAfter(uint32_t seconds) {
    // Widened before the multiplication, since in 32 bits the milliseconds would overflow after
    // about 49 days.
    return platform::clock().now() + int64_t{seconds} * 1000;
}

void keepFight(const Ref<net::PokerBossVo>& boss) {
    CustomPools::pokerDreamRoles().addDreamFight(boss);
    // The server gives the seconds that remain, so they are turned into a fixed time on arrival. A
    // later record for the same discoverer replaces the earlier time.
    DreamPokerCommon::getInstance().escapesAt[int32_t(boss->idDiscoverer)] = timeAfter(boss->unEscape_Kill);
}

void keepAward(const Ref<net::PokerBossVo>& boss) {
    CustomPools::pokerDreamRoles().awards.add(boss);
    // Here the key is the award, so several awards can run down side by side.
    DreamPokerCommon::getInstance().expiresAt[int32_t(boss->idAward)] = timeAfter(boss->unAward_DAMAGE);
}

// Another player was quicker, or the boss has fled.
void onRefusedFight() {
    widgets::hint("目标已逃跑");
    PokerNetAction::getFightList();
    // Reading the flag also resets it, so one closed replay leads back to the fight page at most
    // once. A fight refused at another time just gives the hint and a new list.
    if (std::exchange(DreamPokerCommon::getInstance().fightsAgain, false))
        widgets::TreeStructManager::gotoElement("PokerFightPage");
}

void onBossReply(Ref<Reply> reply) {
    // Of the failed requests, a refused fight is the one that is handled; any other failure leaves
    // the store and the views untouched.
    if (reply->sResult != 0)
        return reply->sAction == Request::REQUEST_POKER_FIGHT ? onRefusedFight() : void();
    auto& dream = CustomPools::pokerDreamRoles();
    switch (reply->sAction) {
    case Request::REQUEST_POKER_FIGHT:
        // An answer without a boss keeps the earlier result, yet the views are still told.
        if (!reply->vos.empty()) dream.dreamResult = reply->vos.front();
        return DreamLinkManage::updateDream();
    case Request::REQUEST_POKER_AWARD:
        // The award list and the counters of waiting fights and awards are asked for anew, as this
        // answer changes neither by itself.
        PokerNetAction::getAwardList();
        return PokerNetAction::getBubble();
    case Request::REQUEST_POKER_FIGHTLIST:
        // getFightList sets the flag, and the first answer after it empties the list. Later parts
        // of the same list find the flag down and add their rows. An end without rows also empties
        // it, so an empty list does not leave old bosses behind.
        if (std::exchange(dream.fightsOutdated, false)) dream.fights.clear();
        // The views are told once at the end, not for each part of the list.
        if (reply->nParam1 == LIST_END) DreamLinkManage::updateDreamFight();
        if (reply->nParam1 == LIST_ROWS)
            for (const auto& boss : reply->vos) keepFight(boss);
        return;
    case Request::REQUEST_POKER_AWARDLIST:
        // The same protocol as for the fights, with the flag that getAwardList sets.
        if (std::exchange(dream.awardsOutdated, false)) dream.awards.clear();
        if (reply->nParam1 == LIST_END) DreamLinkManage::updateDreamAward();
        if (reply->nParam1 == LIST_ROWS)
            for (const auto& boss : reply->vos) keepAward(boss);
        return;
    case Request::REQUEST_POKER_BUBBLE:
        dream.dreamBubble = reply;
        DreamLinkManage::updateDream();
        // Comes after the reply is stored, and sets the counters shown on the tab buttons.
        return setBadges(*reply);
    case Request::REQUEST_POKER_ACTIVE:
        dream.dreamActive = reply;
        return DreamLinkManage::updateDream();
    case Request::REQUSET_POKER_FIGHTCOUNT:
        dream.dreamFightCount = reply;
        return DreamLinkManage::updateDream();
    }
}

void keepScore(const net::PlayerSmallActionReceiveVo& answer) {
    if (answer.result != 0) return;
    // The score is the second parameter; a failed answer has left the old score in place above.
    stores::RankItems::getInstance().dreamScore = uint32_t(answer.params[1]);
    DreamLinkManage::updateDreamRankRoot();
}

} // namespace

void addCommands(framework::Application& application) {
    CustomPools::pokerDreamRoles().cleared.on(&application, [] {
        DreamPokerCommon& common = DreamPokerCommon::getInstance();
        // With the store's steps gone, neither a replay in progress nor a wish to fight again may
        // carry over.
        common.isSteping = common.fightsAgain = false;
    });
    application.addCommand(Events::CHALLENGE_DREAM_COMMAND_FIGHT, keepSide);
    application.addCommand(Events::CHALLENGE_DREAM_COMMAND_STEP, onStep);
    application.addCommand(Events::CHALLENGE_DREAM_COMMAND_POKERBOSS, onBossReply);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_DREAM_SCORE].on(&application, keepScore);
}

} // namespace modules::cardDream
