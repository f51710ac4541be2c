/*
 * Judges from the data already in the stores what the hero may do in his guild, and sends nothing
 * itself. Questions of rank go through holds, which finds the row of the hero's job and reads one
 * column of it. The longer checks test their conditions in order and stop at the first that fails;
 * refuse shows the reason and yields false, so its result can be returned directly. Checks that
 * need the guild's record fail quietly until it has arrived. The lookups at the end search only
 * the lists that are stored at that moment.
 */
#include "modules/guild/UnityLogic.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/TextHelpers.h"
#include "modules/guild/UnityMathLogic.h"
#include "modules/scene/SceneLogic.h"
#include "stores/ActivityMask.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

namespace modules::guild {

stores::UnityCustonRoles& unityStore() {
    return stores::CustomPools::unityCustomRoles();
}

// The blank record is made once, on first use, and shared by later calls, so callers can read
// fields without a null check. Where a missing record must be told from a guild with zeros, test
// unityStore().unityInfo instead.
const net::GetUnityInfoReceiveVo& unityRecord() {
    static const auto blank = platform::make<net::GetUnityInfoReceiveVo>();
    return unityStore().unityInfo ? *unityStore().unityInfo : *blank;
}

} // namespace modules::guild

namespace modules::guild::UnityLogic {

using stores::isActivitying;
using Activity = stores::ActivityConstType;
using config::ItemVo;
using config::RankPowerVo;
using stores::CustomPools;
using widgets::refuse;

namespace {

constexpr std::string_view noSupplies = "帮派物资不足";

// Yields 0 while there is no hero record.
int32_t heroJob() {
    return stores::hero() ? int32_t(stores::hero()->unityJob) : 0;
}

// Takes the right as a pointer to a column of the table, so each public check only names its
// column. A job without a row has no rights, and only the value 1 grants one.
bool holds(int32_t RankPowerVo::*right) {
    const RankPowerVo* const rights = getUnityJurisdiction(heroJob());
    return rights && rights->*right == 1;
}

// The array follows the order of Building, so a new building needs an entry at the same place
// here. The library has no fixed limit: it may rise as far as the guild's own level.
uint32_t topLevel(const net::GetUnityInfoReceiveVo& guild, Building building) {
    return std::array<uint32_t, BUILDINGS.size()>{30, guild.unityLevel, 5, 20}[size_t(building)];
}

// Every ten guild levels ask for the next item of a series.
int32_t donationItemType() {
    // Guild level 25 gives 600001 + 2 = 600003. From level 90 on the result stays at 600010, and
    // without a guild record the level counts as 0, which gives 600001.
    constexpr uint32_t first = 600001, last = 600010;
    return int32_t(std::min(first + unityRecord().unityLevel / 10, last));
}

// Shared by the lookups below: a list that has not been received is treated like one without the
// id, and both give null.
template <class Page, class Entry, class Key>
Entry* findIn(const platform::Ref<Page>& page, Key Entry::*key, int32_t id) {
    return page ? stores::findRecord(page->list, key, id) : nullptr;
}

} // namespace

const RankPowerVo* getUnityJurisdiction(int32_t job) {
    // The table is keyed by something other than the job, so the rows are searched for the
    // matching syn_rank.
    for (const auto& [key, row] : CustomPools::staticData().rankPower)
        if (row->syn_rank == job) return row;
    return nullptr;
}

bool isCanAdd() {
    return holds(&RankPowerVo::user_add);
}

bool isCanRemove() {
    return holds(&RankPowerVo::user_del);
}

bool isCanModi() {
    return holds(&RankPowerVo::rank_modfy);
}

bool isBuildUpgrade() {
    return holds(&RankPowerVo::building_uplev);
}

bool isModiPost() {
    return holds(&RankPowerVo::notice_modify);
}

bool isCanAllyRequest() {
    return holds(&RankPowerVo::union_power);
}

bool isCanManageStore() {
    return holds(&RankPowerVo::store_manage);
}

// Counts the entries of the stored guild list that are marked as requested. While no list has
// arrived the answer is yes, and the decision is left to the server.
bool isCanAllySendRequest() {
    constexpr int32_t mostPending = 5;
    const auto& guilds = unityStore().unityListReceiveVo;
    return !guilds ||
           std::ranges::count(guilds->list, 1u, &net::UnityListItemVo::isRequestAlly) < mostPending;
}

// Without a guild record the answer is no. For the library the answer can turn back to no when the
// guild gains a level, since its limit moves along.
bool isBuildMaxLevel(Building building) {
    const auto& guild = unityStore().unityInfo;
    return guild && UnityMathLogic::levelOf(*guild, building) >= topLevel(*guild, building);
}

bool canFound(const std::string& name, const std::string& notice) {
    // The limits are bytes, not characters: a Chinese character takes three bytes in UTF-8, so 15
    // bytes hold 5 of them and 255 bytes hold 85.
    constexpr size_t nameBytes = 15, noticeBytes = 255;
    if (name.empty()) return refuse("请输入帮派名称");
    if (!config::TextFilter::isPermitedRoleName(name)) return refuse("名字不合法");
    if (notice.empty()) return refuse("请输入帮派公告");
    if (name.size() > nameBytes) return refuse("帮派名字不能超过5个汉字或15个英文字符");
    if (notice.size() > noticeBytes) return refuse("帮派公告不能超过85个汉字或255个英文字符");
    // The fee is checked last, so the player hears about his coins only once the texts are
    // acceptable.
    return widgets::affords(widgets::Price::coins(FOUNDING_FEE), "需要500000铜币,当前铜币不足");
}

bool canQuit() {
    if (heroJob() == UnityJobType::LEADER) {
        // A leader may go only when he is the last member, himself included in totalCount. The
        // member list must have been loaded for this; until then the answer is a quiet no.
        const auto& members = unityStore().unityMemberReceiveVo;
        if (!members) return false;
        if (members->totalCount > 1) return refuse("帮派没有其他人帮主才能退出帮派");
    }
    // Leaving is barred during the same activities as kicking, so both share one check.
    return isCanKillPerson();
}

bool canBuy(const config::UnityStoreItemVo& entry) {
    const auto& guild = unityStore().unityInfo;
    if (!guild) return false;
    if (!unityStore().isStoreOpen) return refuse(STORE_CLOSED);
    // A purchase is measured against two balances: the hero's contribution has to cover the price,
    // and the guild's supplies have to cover the good. Having exactly the required amount is
    // enough.
    if (int64_t(guild->proffer) < entry.price) return refuse("帮派贡献不足");
    return int64_t(guild->unityMoney) >= entry.good || refuse(noSupplies);
}

// Looks at the job itself and not at the table of rights, so no column there can open the depot to
// another job.
bool canOperateDepot() {
    return heroJob() == UnityJobType::LEADER || refuse("只有帮主有权限操作");
}

// Gives the reason of the first activity or scene that stands in the way. canQuit relies on it
// too, so a condition added here also keeps members from leaving.
bool isCanKillPerson() {
    if (isActivitying(Activity::ACTIVITY_UNITY_LAND)) return refuse("帮派领地战活动时间不可踢人和退帮");
    if (isActivitying(Activity::ACTIVITY_WAR)) return refuse("帮派联赛活动时间不可踢人和退帮");
    if (curCarActivityType() != 0) return refuse("运镖活动时间不可踢人和退帮");
    if (scene::SceneLogic::isCityWarScene() || scene::SceneLogic::isFbCityWar())
        return refuse("城战与城战副本中不可踢人和退帮");
    return true;
}

bool isUnityMeritUpLev(const net::UnityMeritVo* merit, bool showHints) {
    const auto& guild = unityStore().unityInfo;
    if (!merit || !guild) return false;
    // Yields false either way; with showHints off, the short circuit skips refuse, so a view can
    // ask quietly whether to enable a button.
    const auto no = [showHints](std::string_view reason) { return showHints && refuse(reason); };
    // The skill has to be below the library's level before the step: with a library of level 5, a
    // skill of level 4 may rise and one of level 5 may not.
    if (merit->level >= guild->buildBookstoreLevel) return no("可学技能等级不能超过藏经阁等级");
    if (merit->unNeedProff > guild->proffer) return no("帮贡不足");
    if (merit->unNeedGood > guild->unityMoney) return no(noSupplies);
    return true;
}

bool isCanBuildUpLevel(Building building) {
    const auto& guild = unityStore().unityInfo;
    if (!guild) return false;
    // Comes before the cost, which is of no interest for a building that cannot grow further. The
    // library gets its own text because its limit is the guild's level.
    if (isBuildMaxLevel(building))
        return refuse(building == Building::library ? "藏经阁等级不能超过帮派等级" : "已经到达最高等级");
    // Integer division gives the store one more level for every ten guild levels. At guild level
    // 19 the bound is 19 / 10 + 1 = 2, so a store of level 2 passes this test and one of level 3
    // is refused.
    if (building == Building::store && guild->buildShopLevel > guild->unityLevel / 10 + 1)
        return refuse("帮派等级不够升级商店");
    if (guild->unityMoney < UnityMathLogic::getUpLevelNeedNum(*guild, building))
        return refuse(building == Building::hall ? "帮派物资不够升级" : noSupplies);
    return true;
}

bool isCanEnterLeague() {
    // Outside the league's time the answer is no without a hint; the later conditions do tell the
    // player why.
    if (!isInLeagueTime()) return false;
    if (!unityStore().isHasUnity()) return refuse("尚无帮派");
    return unityStore().leagueSigns.has(stores::hero()->unityId) || refuse("贵帮未满足帮派联赛的参与条件");
}

// Every chosen share must find its item type in the stock, in at least the share's amount. A type
// that is missing fails the check, and an empty choice passes it.
bool canAddMember() {
    const stores::UnityDepot& depot = unityStore().depot;
    return std::ranges::all_of(depot.depotSelectItems().records(), [&](const auto& share) {
        const ItemVo* const left = depot.depotItems().get(share->type);
        return left && left->amount >= share->amount;
    });
}

int32_t getMaxItemCount(int32_t itemType) {
    const ItemVo* const left = unityStore().depot.depotItems().get(itemType);
    const int32_t members = unityStore().depot.getDepotSelectNum();
    // Integer division leaves the remainder in the depot: 17 items for 5 members give 3 each, and
    // 2 stay. With nobody chosen the result is 0, which also avoids dividing by zero.
    return left && members > 0 ? left->amount / members : 0;
}

std::string getDonateCountStr(Donation kind) {
    if (kind == Donation::coins) return "【捐献5000铜币=1帮贡+1帮派建设度】";
    if (kind == Donation::ingots) return "【捐献1元宝=5帮贡+5帮派建设度+5帮派物资】";
    const auto* const item = config::ItemConfig::getItemStaticData(donationItemType());
    return "【捐献一个" + (item ? item->name : "") + "=1帮贡+1帮派物资】";
}

// Makes a new item on each call, with the amount 1, to stand for one unit of the donation. The
// third kind follows the guild's level through donationItemType.
platform::Ref<ItemVo> getDonateItem(Donation kind) {
    const auto item = platform::make<ItemVo>();
    item->type = kind == Donation::coins    ? ItemVo::ITEM_COINS_TYPE
                 : kind == Donation::ingots ? ItemVo::ITEM_CASH_TYPE
                                            : donationItemType();
    item->amount = 1;
    return item;
}

// Coins are limited by what the hero owns, ingots also by a fixed ceiling: 250000 ingots give
// 100000. Items are counted for the type that the present guild level asks for.
int64_t getMaxDonateNum(Donation kind) {
    constexpr int64_t mostIngots = 100'000;
    const auto* const hero = stores::hero();
    if (!hero) return 0;
    if (kind == Donation::coins) return hero->coins;
    if (kind == Donation::ingots) return std::min<int64_t>(hero->cash, mostIngots);
    return stores::ItemUtil::heldAmount(donationItemType());
}

bool isMoveCaring() {
    return stores::TaskCommonData::getInstance().isHasTheTask(stores::TaskCommonData::TASK_UNITY_CAR);
}

// The private escort is asked first and wins if both run at once. Callers use 0 as the sign that
// no escort activity is on.
int32_t curCarActivityType() {
    for (const int32_t type : {Activity::ACTIVITY_PRIVATE_CAR, Activity::ACTIVITY_UNITY_CAR})
        if (isActivitying(type)) return type;
    return 0;
}

// No clock is read: the league counts as on for as long as its sign-up record is in the store.
bool isInLeagueTime() {
    return bool(unityStore().leagueSignInfoVo);
}

// This and the lookups below return a pointer to the entry, not a copy. Fetch it again after the
// list has been replaced instead of keeping it.
net::UnityListItemVo* getUnityInfo(int32_t guildId) {
    return findIn(unityStore().unityListReceiveVo, &net::UnityListItemVo::id, guildId);
}

net::UnityListItemVo* getUnityAllyRequest(int32_t guildId) {
    return findIn(unityStore().unityAllyRequestVo, &net::UnityListItemVo::id, guildId);
}

net::UnityRequestJoinListItemVo* getUnityMemberInfo(int32_t playerId) {
    return findIn(unityStore().unityMemberReceiveVo, &net::UnityRequestJoinListItemVo::id, playerId);
}

net::UnityRequestJoinListItemVo* getUnityRequestListInfo(int32_t playerId) {
    return findIn(unityStore().unityRequestJoinReceiveVo, &net::UnityRequestJoinListItemVo::id, playerId);
}

stores::UnityInviteVo* getInviteJoinUnityData(int32_t guildId) {
    return stores::findRecord(unityStore().inviteJoinUnity, &stores::UnityInviteVo::unityId, guildId);
}

config::UnityLogsVo* getUnityLog(int32_t index) {
    return findIn(unityStore().logs, &config::UnityLogsVo::index, index);
}

} // namespace modules::guild::UnityLogic
