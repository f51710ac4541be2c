/*
 * Turns a numbered hint into a text for the player and into news for the features concerned.
 * gameHintCommand looks the number up in the table, enters an activity's change in the activity
 * mask, tells the handlers registered for the number, and finally raises an event or announces a
 * new guild member. These steps do not exclude each other: a hint with a text still reaches the
 * handlers.
 */
#include "modules/game/GameHints.h"

#include "config/events/ActivityEventList.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/HintEventList.h"
#include "modules/chat/MsgCommands.h"
#include "net/Handlers.h"
#include "net/LoginNetActions.h"
#include "net/MessageTable.h"
#include "net/Once.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "stores/ActivityMask.h"
#include "widgets/HintView.h"

#include <algorithm>

namespace modules::game {

using net::GameHintType;

namespace {

// The search runs from the front and stops at the first match, so the order is free, but a second
// entry with the same code would never be shown. The texts are shown as they stand, without the
// hint's own numbers or strings.
constexpr struct {
    int32_t code;
    std::string_view text;
} hints[] = {
    {3, "对方不在线或在副本中"},
    {4, "对方不在线或在副本中"},
    {5, "你已经有队伍了"},
    {6, "目标队伍不存在"},
    {7, "队伍已满"},
    {GameHintType::EM_TEAM_QU_LIST_FULL, "该队伍申请人数已经达到上限"},
    {9, "该玩家或队长已打开拒绝组队开关"},
    {11, "你不是队长"},
    {12, "该玩家已有队伍"},
    {14, "建立队伍失败"},
    {16, "该队伍邀请列表已满"},
    {17, "对方拒绝了你的请求"},
    {GameHintType::LACK_AMOUNT_STALL, "物品数量不足 , 请重新搜索"},
    {GameHintType::NO_ADD_TO_STALL, "此物品不能上架"},
    {GameHintType::MOUSE_PICK_OTHERS, "该物品不属于你，无法拾取"},
    {50, "你被GM禁言了"},
    {56, "消息中包括非法字符"},
    {GameHintType::SKILL_IS_CDING, "技能冷却中"},
    {GameHintType::ITEM_DETAIL_FAIL, "查询物品详细信息失败"},
    {GameHintType::PET_DETAIL_FAIL, "查询宠物详细信息失败"},
    {GameHintType::MOUNT_MIRAGE_FAIL, "幻化失败,没有有效幻化卡"},
    {GameHintType::PLAYER_SWEEPING, "对方扫荡中"},
};

// The hint's second number is the activity's type, its second text the server second of its end.
void noteActivity(const net::GameHintVo& hint) {
    using stores::ActivityMask;
    if (hint.param2 == stores::ActivityConstType::ACTIVITY_UNITY_LAND)
        net::LoginNetActions::requestUnityLandState();
    // Whatever is neither start nor end counts as running. This holds because the caller passes on
    // only hints from the range of activities.
    const auto state = hint.action == GameHintType::ACTIVITY_START ? ActivityMask::ACTIVITY_START
                       : hint.action == GameHintType::ACTIVITY_END ? ActivityMask::ACTIVITY_END
                                                                   : ActivityMask::ACTIVITY_ING;
    const auto endTime = platform::toUint(platform::parseNumber(hint.paramStr2));
    ActivityMask::getInstance().update(hint.param2, state, endTime);
}

void welcomeToGuild(const std::string& name) {
    // The name is escaped because it goes into a line of markup, where its characters could
    // otherwise be read as tags.
    chat::announce(net::ChannelType::TXTATR_SYNDICATE,
                   "欢迎【" + platform::escapeMarkup(name) + "】加入本帮，我们又变得更加强大了！");
}

} // namespace

void gameHintCommand(platform::Ref<net::GameHintVo> hint) {
    const auto* const text = std::ranges::find(hints, hint->action, [](const auto& h) { return h.code; });
    if (text != std::end(hints)) {
        widgets::HintView::hint(text->text);
        net::endWaiting();
    }

    // The test relies on the activity codes lying next to each other, with ACTIVITY_START the
    // lowest and ACTIVITY_ING the highest.
    const bool ofActivity =
        hint->action >= GameHintType::ACTIVITY_START && hint->action <= GameHintType::ACTIVITY_ING;
    if (ofActivity) noteActivity(*hint);
    // The mask is already up to date here, so handlers and the listeners of UPDATE_ACTIVITY_STATE
    // can read the new state from it.
    net::GameHints::handlers.tell(hint->action, *hint);
    // An activity is named by its type alone in the event, and its hint does not go on to the
    // switch below.
    if (ofActivity) return net::raise(config::ActivityEventList::UPDATE_ACTIVITY_STATE, hint->param2);
    switch (hint->action) {
    case GameHintType::LUA_HINT:
        return net::raise(config::HintEventList::LUA_NOTICE_COMMAND, hint);
    case GameHintType::RODEO_RESLUT_DATA:
        return net::raise(config::ChallengeEventLists::CHALLENGE_RODEO_ATTACK_RESULT, hint);
    case GameHintType::UNITY_ADD_PERSON_HINT:
        return welcomeToGuild(hint->paramStr1);
    }
}

} // namespace modules::game
