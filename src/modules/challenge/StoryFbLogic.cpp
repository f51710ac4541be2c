/*
 * Answers questions about the story dungeons from the stores and the static tables: which chapters
 * to list, what a meditation or a sweep yields, and whether an action is allowed. The functions
 * keep no state, so their answers are as fresh as the records that the commands of
 * StoryFbNetAction have stored. The checks test their conditions in order and stop at the first
 * refusal, so that one reason is given.
 */
#include "modules/challenge/StoryFbLogic.h"

#include "config/FeatureLookups.h"
#include "config/GameConfig.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "modules/scene/SceneLogic.h"
#include "platform/text/Markup.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "stores/StoryFbRoles.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

#include <cmath>

namespace modules::challenge::StoryFbLogic {

using config::StoryFbStaticConfig;
using stores::CustomPools;
using widgets::affords;
using widgets::Price;
using widgets::refuse;

namespace {

constexpr int32_t UNLISTED_MAP = 9999;
constexpr int32_t COOL_DOWN_TOKEN = 610004;
constexpr int32_t ENTRY_PRICE = 10;
constexpr size_t LEVY_END = 2, LEVY_USED = 4; // parameters of the meditation record

constexpr std::string_view modeClosed = "该模式未开启", noEntries = "今天次数已使用完毕";

// Reads as 0 until the meditation's record has arrived. A record that is there must be long enough
// for the index.
int32_t levyParameter(size_t index) {
    const auto& record = CustomPools::storyFbRoles().levySmallVo;
    return record ? record->params[index] : 0;
}

// Null without a hero, so callers have to test it before they read a column.
const config::VipStaticVo* vipRow() {
    return stores::hero() ? config::VipConfig::getVoByExp(stores::hero()->vip) : nullptr;
}

// A stage without a record counts as uncleared. With state 1, mode 1 is cleared and mode 2 is not.
// A mode other than these two is never reported as uncleared.
bool isUncleared(int32_t stageId, int32_t mode) {
    const net::StoryFbVo* const stage = CustomPools::storyFbRoles().stories.get(stageId);
    return (mode == NIGHTMARE || mode == SWEET_DREAM) && !(stage && (stage->state & uint32_t(mode)));
}

// The levels that a chapter's first and last stage need.
std::pair<int32_t, int32_t> levelsOf(int32_t map) {
    const auto stages = StoryFbStaticConfig::getStoryInfoByMapid(map);
    if (stages.empty()) return {};
    return {stages.front()->limitLevel, stages.back()->limitLevel};
}

} // namespace

std::vector<int32_t> listedMaps(int32_t level) {
    std::vector<int32_t> listed;
    for (const int32_t map : StoryFbStaticConfig::storyMapids()) {
        if (map == UNLISTED_MAP) continue;
        // Take chapters for levels 10-20, 21-30, 31-40 and 41-50. At level 25 the list ends after
        // the second, as 31 and 30 are both above 25. At level 30 the second is within reach to
        // its end, so the third is listed as a preview, and the fourth ends the loop. The first
        // chapter is listed at any level. This relies on storyMapids() being in order of level.
        if (!listed.empty() && levelsOf(map).first > level && levelsOf(listed.back()).second > level) break;
        listed.push_back(map);
    }
    return listed;
}

int32_t getOpenIndex(const std::vector<int32_t>& maps, int32_t level) {
    if (maps.size() <= 1) return 0;
    // Only the last listed chapter can be a preview. With the levels above, level 30 lists three
    // chapters and gives 3 - 2 = 1, and level 25 lists two and gives 2 - 1 = 1.
    return int32_t(maps.size()) - (levelsOf(maps.back()).first > level ? 2 : 1);
}

int32_t meditationsLeft() {
    const int64_t allowed = config::GameConfig::configXML()["challenge"]["storyFb"].integer("levyMaxCount");
    // With 5 allowed and 7 used the result is 0, not -2. The configured maximum must not be
    // negative, because std::clamp needs its bounds in order.
    return int32_t(std::clamp<int64_t>(allowed - levyParameter(LEVY_USED), 0, allowed));
}

int32_t getTotalSecond() {
    return int32_t(config::UtcUtil::getSeconds(uint32_t(levyParameter(LEVY_END))));
}

// A stage with both bits set adds both its normal and its hard reward. Stages without a static row
// are skipped.
Reward getMeditationData() {
    Reward sum;
    for (const auto& stage : CustomPools::storyFbRoles().stories.records()) {
        const config::StoryStaticVo* const row = StoryFbStaticConfig::getCfgById(stage->id);
        if (!row) continue;
        if (stage->state & NIGHTMARE) sum = {sum.money + row->normalMoney, sum.exp + row->normalExp};
        if (stage->state & SWEET_DREAM) sum = {sum.money + row->hardMoney, sum.exp + row->hardExp};
    }
    // The bonus is a percentage applied to the whole sum and rounded down once: a levyincome of 50
    // gives the factor 1.5 and turns 101 into 151. Rounding stage by stage could lose more.
    const double factor = vipRow() ? vipRow()->levyincome / 100.0 + 1 : 1;
    return {int64_t(std::floor(double(sum.money) * factor)), int64_t(std::floor(double(sum.exp) * factor))};
}

bool ifCanMeditation() {
    const Reward reward = getMeditationData();
    if (reward.money == 0 && reward.exp == 0) return refuse("没有可领取的奖励");
    return meditationsLeft() > 0 || refuse("今天冥想次数已用完");
}

bool ifCanClearTime(int64_t price) {
    // The token is tested first, so the price is not looked at while one is in the bag.
    return stores::countInBag(COOL_DOWN_TOKEN) > 0 || affords(Price::giftThenIngots(price));
}

bool ifCanEnter(int32_t stageId, int32_t mode) {
    const config::StoryStaticVo* const row = StoryFbStaticConfig::getCfgById(uint32_t(stageId));
    if (!row || !stores::hero()) return refuse(modeClosed);
    if (CustomPools::storyFbRoles().canTimes() <= 0) return refuse(noEntries);
    // The level is demanded only for a mode not yet cleared; a cleared one stays open whatever the
    // row asks.
    if (isUncleared(stageId, mode) && int64_t(stores::hero()->level) < row->limitLevel)
        return refuse(platform::coloured("#ff0000", std::to_string(row->limitLevel)) + "级才可以进入");
    return true;
}

bool ifCanSweep(int32_t stageId, int32_t mode) {
    if (!scene::SceneLogic::isMainScene()) return refuse("扫荡只能在长安城中进行");
    if (CustomPools::teamCustomRoles().isInTeam()) return refuse("组队中不能扫荡");
    // Unlike entering, sweeping needs the mode to be cleared already. The level is therefore not
    // tested here.
    if (!StoryFbStaticConfig::getCfgById(uint32_t(stageId)) || isUncleared(stageId, mode))
        return refuse(modeClosed);
    return CustomPools::storyFbRoles().canTimes() > 0 || refuse(noEntries);
}

bool ifOpenSweep(int32_t stageId, int32_t mode) {
    return CustomPools::storyFbRoles().stories.has(stageId) && !isUncleared(stageId, mode);
}

bool ifCanAdd() {
    const stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    // The VIP row caps how often entries are bought. Having no row at all counts as having reached
    // the cap.
    if (!vipRow() || story.addTimes >= vipRow()->storybuytimes)
        return refuse("当前VIP等级可增加的次数已用完");
    if (story.canTimes() == story.totalTimes) return refuse("次数已达上限");
    return affords(Price::giftThenIngots(ENTRY_PRICE));
}

int32_t runsEnded(int32_t before, int32_t now, int32_t runTime) {
    if (runTime <= 0) return 0;
    // Rounds up, so a run that has begun still counts as unfinished. With runTime 60, going from
    // 130 to 60 seconds is 3 - 1 = 2 runs ended, while going to 61 is 3 - 2 = 1. Negative times
    // count as 0, and a countdown that has grown yields 0 instead of a negative count.
    const auto runsIn = [&](int64_t seconds) {
        return (std::max<int64_t>(seconds, 0) + runTime - 1) / runTime;
    };
    return int32_t(std::max<int64_t>(runsIn(before) - runsIn(now), 0));
}

std::string getAwardTxt(const net::SweepVo& run) {
    std::string text = "  经验值+" + std::to_string(run.exp) + "  铜币+" + std::to_string(run.money) + "\n";
    // A type1 of 0 means no item. An item without static data is left out as well, and the rest of
    // the text is still built.
    if (const auto* const item =
            run.type1 ? config::ItemConfig::getItemStaticData(int32_t(run.type1)) : nullptr)
        text += "额外获得：[" +
                platform::coloured(config::GameConfig::channelColor(item->itemcolor), item->name) + "] x " +
                std::to_string(run.num1);
    if (run.randomMoney > 0) text += "  额外铜币+" + std::to_string(run.randomMoney);
    if (run.randomExp > 0) text += "  额外经验值+" + std::to_string(run.randomExp);
    return text;
}

// Follows the ids in sweepAwardIds and not the full set of stored awards; an id without a run adds
// nothing.
Reward getMoneyExp() {
    const stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    Reward sum;
    for (const int32_t index : story.sweepAwardIds)
        if (const net::SweepVo* const run = story.getSweepAwardById(index))
            sum = {sum.money + run->money, sum.exp + run->exp};
    return sum;
}

} // namespace modules::challenge::StoryFbLogic
