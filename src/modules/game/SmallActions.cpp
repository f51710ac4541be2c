/*
 * Passes each answer to the listeners of its action code and then looks the pair of action and
 * result up in a table of hint texts. One action carries the outcome of a server script. For that
 * one the same pattern runs again with the script number as the key: listeners first, then a table
 * of failure texts.
 */
#include "modules/game/SmallActions.h"

#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/RodeoNetAction.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "widgets/HintView.h"

namespace modules::game {

namespace CityWar = cityWar::CityWarNetLogic;
namespace Rodeo = challenge::RodeoNetAction;
namespace Story = challenge::StoryFbNetAction;
using config::ChallengeEventLists;
using widgets::HintView;
using Answer = net::PlayerSmallActionReceiveVo;
using Type = net::PlayerSmallActionType;

namespace {

constexpr int32_t failed = 1;

// What a result means to the player.
constexpr struct {
    // Both numbers have to match, and a pair without a row stays silent: UPDATEPKMODEL with result
    // 8 shows its text, with result 9 nothing.
    int32_t action, result;
    std::string_view text;
} hints[] = {
    {Type::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, failed, "技能学习失败"},
    {Type::MSG_SMALL_ACTION_BindEudemonMagic, failed, "宠物技能锁定失败"},
    {Type::MSG_SMALL_ACTION_UnBindEudemonMagic, failed, "宠物技能解锁失败"},
    {Type::PET_WASH, failed, "洗炼失败"},
    {Type::MSG_SMALL_ACTION_PETCALLUPACTION, 1, "没找到目标宠物或坐骑"},
    {Type::MSG_SMALL_ACTION_PETCALLUPACTION, 2, "目标宠物或坐骑已经是出战状态"},
    {Type::MSG_SMALL_ACTION_PETRECALLACTION, 1, "没找到目标宠物或坐骑"},
    {Type::MSG_SMALL_ACTION_PETRECALLACTION, 2, "目标宠物或坐骑已经是休息状态"},
    {Type::PET_SKILL_UPGRADE, failed, "宠物技能升级失败"},
    {Type::PET_RELEASE, failed, "宠物放生失败"},
    {Type::UPDATEPKMODEL, 7, "重复设置PK模式"},
    {Type::UPDATEPKMODEL, 8, "红名不能切换到和平模式"},
    {Type::UPDATEPKMODEL, 10, "请先加入帮派"},
    {Type::UPDATEPKMODEL, 12, "该地图不能切换至和平模式"},
};

// Server scripts whose failure the player is told.
constexpr int32_t claimGiftBag = 660010;
constexpr struct {
    int32_t script;
    std::string_view text;
} scriptFailures[] = {
    {claimGiftBag, "领取礼包失败"},
    {Story::ENTER_STORYFB, "进入剧情副本失败"},
    {Story::LEVY_STORYFB, "冥想失败"},
    {Story::CLEAR_LEVY_CD, "清除冥想冷却时间失败"},
    {Story::SWEEP_STORYFB, "扫荡失败"},
    {Story::CANNEL_SWEEP_STORYFB, "取消扫荡失败"},
    {Story::QUICK_SWEEP_STORYFB, "加速扫荡失败"},
    {Rodeo::ADD_ATTACKCOUNT, "增加挑战次数失败"},
    {Rodeo::CLEAR_ATTACKCD, "清除挑战冷却时间失败"},
    {net::LuaScriptActionType::ADD_STORY_TIMES, "增加次数失败"},
};

// Call it just for the script action, because params[0] is read as a script number.
void endScript(const Answer& answer) {
    const int32_t script = answer.params[0];
    net::SmallActions::scripts.tell(script, answer.result, answer);
    // This stands before the test for failure, so the panel opens whatever the result was.
    if (script == CityWar::OPEN_DUNGEON_SCRIPT) CityWar::openCityWarPanel();
    if (answer.result != failed) return;
    for (const auto& [number, text] : scriptFailures)
        if (number == script) HintView::hint(text);
    // A failed sweep raises this event in addition to the text from the table.
    if (script == Story::SWEEP_STORYFB) net::raise(ChallengeEventLists::CHALLENGE_STORY_SWEEP_CLOSE_STEP);
}

} // namespace

void playerSmallActionCommand(const Answer& answer) {
    net::SmallActions::handlers.tell(answer.action, answer);
    // The loop does not stop at a match, so a second row for the same pair would show a second
    // hint.
    for (const auto& hint : hints)
        if (hint.action == answer.action && hint.result == answer.result) HintView::hint(hint.text);
    if (answer.action == Type::MSG_SMALL_ACTION_PROCESSLUAACTION) endScript(answer);
}

} // namespace modules::game
