/*
 * Decides which features the hero may use and announces new ones. Most of the checks compare his
 * level with a threshold through hasLevel(); others look at the tutorial step, his mount or his
 * rank. One table joins a feature to its line, its icon's target and, where the level triggers it,
 * that level. announceLevel() picks the table's entries for a level and passes them to announce(),
 * which raises the event that shows them.
 */
#include "modules/openSystem/OpenSystemLogic.h"

#include "config/events/UiEvent.h"
#include "modules/guide/GuideData.h"
#include "net/MessageTable.h"
#include "net/messages/GrowthMessages.h"
#include "stores/ActivityData.h"
#include "stores/CustomPools.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"
#include "stores/MountCustomRoles.h"

namespace modules::openSystem::OpenSystemLogic {

using config::UiEvent;
using guide::GuideData;
using guide::GuideStepConst;

namespace {

constexpr int32_t equipMakeLevel = 28, unityLevel = 32, stoneLevel = 33, marketLevel = 40;

struct Announcement {
    Feature feature;
    std::string_view line;
    int32_t target;
    // The -1 matches no real level, so announceLevel() passes over such entries, but their line
    // and target can still be looked up.
    int32_t level = -1; // without one, the tutorial or the mount announces it
};

// Entries may share a level; they are then announced together, in the order of this table. A level
// changed here does not change the isOpen functions unless both use the same constant.
constexpr Announcement announcements[] = {
    {Feature::petCards, "恭喜您激活了梦灵系统!", IconTarget::ROLE},
    {Feature::mount, "恭喜您激活了坐骑系统!", IconTarget::ROLE},
    {Feature::strengthen, "恭喜你激活装备强化系统", IconTarget::STRENGTHEN},
    {Feature::mountLooks, "恭喜你激活坐骑幻化系统", IconTarget::NONE},
    {Feature::diceBoard, "恭喜你激活闯天宫系统", IconTarget::CHALLENGE, OPEN_NTG_LEVEL},
    {Feature::coinsTree, "恭喜你激活摇钱树系统", IconTarget::AWARD, OPEN_COINS_TREE_LEVEL},
    {Feature::equipMake, "恭喜你激活装备打造系统", IconTarget::STRENGTHEN, equipMakeLevel},
    {Feature::ranking, "恭喜你激活挑战榜", IconTarget::SOCIAL, OPEN_TZB_LEVEL},
    {Feature::ratHunt, "恭喜你可参加长安抓鼠活动", IconTarget::ACTIVITY, 30},
    {Feature::equipAdvance, "恭喜你激活装备进阶系统", IconTarget::STRENGTHEN, 31},
    {Feature::stones, "恭喜你激活宝石系统", IconTarget::STRENGTHEN, stoneLevel},
    {Feature::shadowBoss, "恭喜你可参加首席邪影活动", IconTarget::ACTIVITY, 35},
    {Feature::market, "恭喜你激活市场系统", IconTarget::MARKET, marketLevel},
    {Feature::equipInherit, "恭喜你激活装备继承系统", IconTarget::STRENGTHEN, 50},
    {Feature::multiplayer, "恭喜你激活三人行系统", IconTarget::ACTIVITY, OPEN_MULTIPLAYER},
};

Announcement announcementOf(Feature feature) {
    const auto* const found = std::ranges::find(announcements, feature, &Announcement::feature);
    // A feature missing from the table gets an empty line and the ROLE target, so callers need no
    // check of their own.
    return found == std::end(announcements) ? Announcement{feature, "", IconTarget::ROLE} : *found;
}

bool hasLevel(int32_t level) {
    return stores::hero() && stores::hero()->level >= level;
}

} // namespace

bool isOpenStrengthen() {
    constexpr int32_t levelWithoutTutorial = 15;
    // From level 15 the tutorial no longer matters. Below that, the hero needs STRENGTHENLEVEL and
    // must be past the step that opens the feature; being at that step is not enough.
    return hasLevel(levelWithoutTutorial) ||
           (hasLevel(STRENGTHENLEVEL) && GuideData::mainGuideStep > GuideStepConst::GUIDE_OPEN_STRENGTHEN);
}

bool isOpenMarket() {
    return hasLevel(marketLevel);
}

bool isOpenEquipMake() {
    return hasLevel(equipMakeLevel);
}

bool isOpenStone() {
    return hasLevel(stoneLevel);
}

bool isOpenPet() {
    // Here the tutorial step alone decides, and unlike in isOpenStrengthen() the named step itself
    // already counts.
    return GuideData::mainGuideStep >= GuideStepConst::GUIDE_TASK_FIVE_FINISH;
}

bool isOpenMount() {
    return GuideData::mainGuideStep >= GuideStepConst::GUIDE_TASK_TEN_COMPLETE;
}

bool isOpenMountChange() {
    const auto& mount = stores::CustomPools::mountCustomRols().curMount;
    // Without a current mount this is closed. An understand of 0 is not enough; 1 is.
    return mount && mount->understand >= 1;
}

bool isOpenUnity() {
    return hasLevel(unityLevel);
}

bool isOpenMultiplayer() {
    return hasLevel(OPEN_MULTIPLAYER);
}

bool isOpenJewelry() {
    return hasLevel(OPEN_JEWELRY_LEVEL);
}

static bool isOpenDjinji() {
    return hasLevel(OPEN_DJINNI_LEVEL);
}

bool isOpenDjinni() {
    const net::FlyRoleVo* const rank = stores::CustomPools::flyRoles().getVoById(stores::heroId());
    // The rank record may be missing, so it is tested before its order is read. An order of 0
    // counts as holding no rank.
    return isOpenDjinji() && rank && rank->order > 0;
}

bool isOpenQlm() {
    return hasLevel(OPEN_QLM_LEVEL);
}

bool isOpenNtg() {
    return hasLevel(OPEN_NTG_LEVEL);
}

bool isOpenTzb() {
    return hasLevel(OPEN_TZB_LEVEL);
}

bool isOpenXml() {
    return hasLevel(OPEN_XML_LEVEL);
}

bool isOpenCoinsTree() {
    return hasLevel(OPEN_COINS_TREE_LEVEL);
}

void announce(const std::vector<Feature>& features) {
    std::vector<int32_t> ids;
    std::vector<std::string> lines;
    for (const Feature feature : features) {
        // Both lists grow together, so the line at each index belongs to the id at the same index.
        ids.push_back(int32_t(feature));
        lines.emplace_back(announcementOf(feature).line);
    }
    net::raise(UiEvent::OPEN_SYSTEM_SHOW, ids, lines);
}

void announceLevel(int32_t level) {
    std::vector<Feature> features;
    for (const Announcement& announcement : announcements)
        if (announcement.level == level) features.push_back(announcement.feature);
    if (features.empty()) return;
    // At this level the activity's entry is switched on instead of raising OPEN_MAIN_BUTTON, and
    // this holds for whatever else opens at the same level.
    if (level == OPEN_COINS_TREE_LEVEL)
        stores::ActivityData::getInstance().setShown(stores::ActivityData::ACTIVITY_YAOQIAN_INDEX, true);
    else
        net::raise(UiEvent::OPEN_MAIN_BUTTON);
    announce(features);
}

int32_t iconTarget(Feature feature) {
    return announcementOf(feature).target;
}

} // namespace modules::openSystem::OpenSystemLogic
