/*
 * Answers whether the hero may use a feature now, in two ways. Moving, jumping, attacking and
 * casting depend on the debuffs he carries, and the first two also need him alive. The other
 * features are looked up in a table that gives each a list of checks, where a check pairs a test
 * of the current state with the text of its refusal. allows goes through the list in order and
 * stops at the first refusal.
 */
#include "modules/scene/ShieldOperateManager.h"

#include "engine/Actions.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/roles/Hero.h"
#include "stores/BuffRoles.h"
#include "stores/BuffTypes.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/StoryCommon.h"
#include "stores/TaskCommonData.h"
#include "widgets/HintView.h"

#include <initializer_list>

namespace modules::scene {

using stores::CustomPools;
using stores::DebuffTypes;
using stores::TaskCommonData;
using widgets::HintView;

namespace {

bool hindered(DebuffTypes::Kind kind) {
    return CustomPools::buffRoles().hasBuffEffect(stores::heroId(), kind);
}

// Null both without a figure and for a dead hero, so callers need a single test.
const Hero* livingHero() {
    const auto* const hero = SceneController::currentHero();
    return hero && hero->state() != engine::Actions::DEAD ? hero : nullptr;
}

bool mayMove() {
    return livingHero() && !hindered(DebuffTypes::MOVE);
}

bool mayJump() {
    if (!livingHero() || hindered(DebuffTypes::JUMP)) return false;
    const auto* const record = stores::hero();
    if (!record) return false;
    // A tenth of the maximum is enough: with maxMp 500, a hero with 50 may jump and one with 49
    // may not.
    if (record->mp >= record->maxMp / 10) return true;
    HintView::hint("法力值不够"); // always told: nothing else shows why
    return false;
}

// The test is a plain function pointer, so it captures nothing and asks for the state anew at
// every call.
struct Check {
    bool (*refuses)();
    std::string_view text;
};
constexpr Check rodeo{[] { return SceneLogic::isInRodeoScene(); }, "竞技挑战中，不能使用该功能"};
constexpr Check storyFb{[] { return SceneLogic::isInStoryFb(); }, "副本中，不能使用该功能"};
constexpr Check car{[] { return TaskCommonData::getInstance().isHasTheTask(TaskCommonData::TASK_UNITY_CAR); },
                    "正在运镖中，不能使用该功能"};
// Two kinds of place share one check and one text.
constexpr Check entype{[] { return SceneLogic::isInFbScene() || SceneLogic::isInClique(); },
                       "副本中，不能使用该功能"};
constexpr Check sweep{[] { return stores::StoryCommon::getInstance().sweepTimeVo->time > 0; },
                      "剧情副本扫荡中，不能使用该功能"};
constexpr Check prison{[] { return SceneLogic::isPrisonScene(); }, "监狱中，不能使用该功能"};
constexpr Check cityWar{[] { return SceneLogic::isCityWarScene(); }, "城战中，不能使用该功能"};
constexpr Check fighting{[] { return SceneLogic::isAttackStatu(); }, "战斗中，不能使用该功能"};
constexpr Check marry{[] { return SceneLogic::isMateScene(); }, "结婚地图中，不能使用该功能"};
constexpr Check warfare{[] { return SceneLogic::isWarfareScene(); }, "武斗会中，不能使用该功能"};
constexpr Check league{[] { return SceneLogic::isInWarScene(); }, "帮派联赛中，不能使用该功能"};
constexpr Check unityActive{[] { return SceneLogic::isUnityActiveMap(); }, "帮派活动中，不能使用该功能"};
constexpr Check kapla{[] { return SceneLogic::isKalpaScene(); }, "雷劫地图中，不能使用该功能"};

// The first check that refuses is the one that the player reads.
struct Feature {
    std::string_view name;
    std::initializer_list<Check> checks;
};
// Order matters when several checks refuse: in prison with an escort task, MULT_FB gives the
// prison text, because prison stands before car. An initializer_list doesn't own its elements.
// Brace initialisation at namespace scope keeps them alive as long as the table; a list copied
// from a local one would dangle.
const Feature features[] = {
    {ShieldType::CHALLENGE,
     {rodeo, storyFb, car, entype, cityWar, marry, warfare, league, unityActive, kapla}},
    {ShieldType::CAR, {entype, storyFb, rodeo, sweep, prison, kapla}},
    {ShieldType::MAP, {prison, marry, warfare, kapla}},
    {ShieldType::ACTIVE, {prison, marry, warfare, league, unityActive, kapla}},
    {ShieldType::UNITYLAND, {prison, car, cityWar, fighting, warfare, league, unityActive}},
    {ShieldType::MULT_FB, {prison, car, warfare, league, unityActive}},
    {ShieldType::CITY_WAR, {prison, car, cityWar, warfare, league, unityActive, kapla}},
    {ShieldType::MARRY, {sweep, car, warfare, league, unityActive, kapla}},
    {ShieldType::THREEFB, {sweep, car, entype, warfare, league, unityActive, kapla}},
    {ShieldType::WARFARE_ENTER, {prison, car, cityWar, rodeo, league, unityActive, kapla}},
    {ShieldType::ENTYPE, {prison, car, cityWar, rodeo, warfare, league, unityActive, kapla}},
    {ShieldType::HP, {warfare, rodeo}},
    {ShieldType::MP, {warfare, rodeo}},
    {ShieldType::UNITY_LEAGUE,
     {sweep, car, entype, cityWar, rodeo, warfare, marry, prison, league, unityActive, kapla}},
    {ShieldType::UNITY_ACTIVITY, {sweep, car, entype, cityWar, rodeo, warfare, marry, prison, league, kapla}},
    {ShieldType::KAPLA, {sweep, car, warfare, league, unityActive, marry, kapla}},
};

} // namespace

bool ShieldOperateManager::allows(std::string_view feature, bool tell) {
    // These four have no row in the table and return before it is searched, so `tell` has no
    // effect on them.
    if (feature == ShieldType::MOVE) return mayMove();
    if (feature == ShieldType::JUMP) return mayJump();
    if (feature == ShieldType::ATTACK) return !hindered(DebuffTypes::ATTACK);
    if (feature == ShieldType::SKILL) return !hindered(DebuffTypes::SKILL);
    for (const auto& [name, checks] : features) {
        if (name != feature) continue;
        for (const Check& check : checks)
            if (check.refuses()) {
                // Without `tell` the answer is the same, so a caller can ask quietly, for instance
                // to decide what to display.
                if (tell) HintView::hint(check.text);
                return false;
            }
    }
    // A name without a row is allowed: a new feature is restricted only once it has one.
    return true;
}

} // namespace modules::scene
