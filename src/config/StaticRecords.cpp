/*
 * Turns raw records of the data files into typed rows and computes texts, values and lists from
 * them. DataBaseVo::decode copies the columns whose names a class lists in fields(). Classes that
 * extend it run it first, because their lists, points and counts are made from the copied columns.
 * The lookup methods further down work from the stored columns on each call and keep no results.
 * Packed cells use different separators, so each split has to name the one of its column.
 */
#include "config/StaticRecords.h"

#include "config/Descriptions.h"
#include "platform/utils/StringUtils.h"

namespace config {

using platform::StringUtils;
using platform::Value;

namespace {

// Turns "3&7&12" with "&" into 3, 7, 12. No piece of the split is dropped, so an index in the list
// is also the index of the piece; MapConfigVo and FlyOrderCfgVo depend on that.
std::vector<int32_t> numbers(std::string_view text, std::string_view separator) {
    std::vector<int32_t> list;
    for (const std::string& piece : StringUtils::split(text, separator))
        list.push_back(Value(piece).integer());
    return list;
}

// A field of a row by its name and number, split at "_".
std::vector<std::string> entriesOf(const DataBaseVo& row, std::string_view field, uint32_t number,
                                   uint32_t first, uint32_t last) {
    // Both bounds are included and have to match the numbered columns in fields(). Number 3 with
    // "strongLev" reads strongLev3; outside the bounds no field is asked for.
    if (number < first || number > last) return {};
    return StringUtils::split(row.field(std::string(field) + std::to_string(number)).text(), "_");
}

platform::Point pointOf(std::string_view text, int32_t step, const char* column) {
    // Tested before parsing, so that the error names the script step and the column. A full-width
    // comma is a different character and fails here too.
    if (!StringUtils::contains(text, ","))
        throw std::invalid_argument("step = " + std::to_string(step) + ", " + column + "逗号打错了");
    return StringUtils::parsePoint(text);
}

} // namespace

void DataBaseVo::decode(const platform::Record& row) {
    for (const auto& [name, value] : row.members) {
        // Columns without a field of the same name are skipped, and members without a column keep
        // the value they had.
        if (!hasField(name)) continue;
        std::string text = value.isText() ? value.text() : "";
        // One pair of enclosing quotes is taken off. The size test keeps a lone quote mark from
        // counting as both ends.
        const bool quoted = text.size() >= 2 && text.front() == '"' && text.back() == '"';
        update(name, quoted ? Value(text.substr(1, text.size() - 2)) : value);
    }
}

void MapConfigVo::decode(const platform::Record& row) {
    DataBaseVo::decode(row);
    connectsArray = numbers(connects, "&");
    // Cleared, so that decoding into the same row again leaves no old points behind.
    transPointArray.clear();
    if (!transPoints.empty()) {
        const auto points = StringUtils::split(transPoints, "&");
        // Pairs the two lists by position: connects "1002&1005" with transPoints "10,20&30,40"
        // puts 10,20 under 1002. Surplus entries on either side are dropped, and of two points to
        // the same map the later one stays.
        for (size_t i = 0; i < std::min(points.size(), connectsArray.size()); ++i)
            transPointArray[connectsArray[i]] = StringUtils::parsePoint(points[i]);
    }
    // The columns are called npc and monster, unlike the members, so the raw record is read. An
    // empty cell leaves the list as it was.
    if (const std::string npc = row["npc"].text(); !npc.empty()) npcs = StringUtils::split(npc, ":");
    if (const std::string monster = row["monster"].text(); !monster.empty())
        monsters = StringUtils::split(monster, ":");
    useTile = row["tile"].number() == 1;
}

void MapActivityVo::decode(const platform::Record& row) {
    DataBaseVo::decode(row);
    activityArr = StringUtils::split(activityTypes, "_");
}

void BuffConfigVo::decode(const platform::Record& row) {
    DataBaseVo::decode(row);
    buffTypes = numbers(effectType, "&");
}

void PullzeVo::decode(const platform::Record& row) {
    DataBaseVo::decode(row);
    // Counts the links in use: ids 5, 0, 9, 0 give 2. Coming after the base decode, it overrides a
    // linkNum column.
    linkNum = (link_id1 != 0) + (link_id2 != 0) + (link_id3 != 0) + (link_id4 != 0);
}

void SignInVo::decode(const platform::Record& row) {
    itemsArr.clear();
    // Takes the cells whatever their column is called, so more items need no new member. "1001*5"
    // becomes the pieces "1001" and "5".
    for (const auto& [name, value] : row.members)
        if (name != "id" && value.isText() && value.truth())
            itemsArr.push_back(StringUtils::split(value.text(), "*"));
}

void ScriptVo::decode(const platform::Record& row) {
    DataBaseVo::decode(row);
    // The word null means no point and leaves the member alone. An empty text is not that word and
    // has no comma, so it throws.
    if (appear != "null") appearPoint = pointOf(appear, step, "appear");
    if (target != "null") targetPoint = pointOf(target, step, "target");
}

std::string CheatsCfgVo::getDesByType(int32_t code, int32_t level, int32_t number) const {
    return shownValue(valueAt(code, level, number));
}

double CheatsCfgVo::valueAt(int32_t code, int32_t level, int32_t number) const {
    if (level == 0 || (code != 1 && code != 2) || number > 2) return 0;
    const double base = number == 1 ? baseProp1 : baseProp2;
    // Level 1 has the bare base value, hence level - 1. With base 30 and an added value of 2,
    // level 4 gives 24 for code 1, which lowers, and 36 for code 2, which raises. A falling value
    // stops at 0.
    const double step = (level - 1) * (number == 1 ? addValue1 : addValue2);
    return std::max(0.0, code == 1 ? base - step : base + step);
}

// Level 0 shows the values of level 1 without a bracket. From 1 to maxLevel the bracket holds the
// change to the next level, taken from valueAt so that the stop at 0 counts: base 5 falling by 2
// is 1 at level 3 and 0 at level 4, a change of -1, not -2.
std::string CheatsCfgVo::getDes(int32_t level) const {
    const int32_t shown = level == 0 ? 1 : level;
    return fillPlaceholders(des, [&](int32_t code, int32_t number) {
        std::string text = getDesByType(code, shown, number);
        if (level >= 1 && level <= maxLevel)
            text += "(" + shownStep(valueAt(code, shown + 1, number) - valueAt(code, shown, number)) + ")";
        return text;
    });
}

std::vector<std::string> JewelryCfgVo::getItemArr(uint32_t number) const {
    return entriesOf(*this, "strongLev", number, 0, 10);
}

std::vector<std::string> JewelryParmVo::getItemArr(uint32_t color) const {
    return entriesOf(*this, "resolveColor", color, 3, 6);
}

std::string PokerTypeCfgVo::getActiveDesc() const {
    // Counts the bytes that begin a UTF-8 character; continuation bytes have the form 10xxxxxx. A
    // single Chinese character of three bytes thus counts as 1 and gives "", as an empty cell
    // does.
    const bool oneCharacter =
        std::count_if(activeDesc.begin(), activeDesc.end(), [](char c) { return (c & 0xc0) != 0x80; }) <= 1;
    return oneCharacter ? "" : activeDesc;
}

// For id 12 and "101*5_102*3" the ids are 12000 and 12001. What is added to id * 1000 is the index
// that getPressById takes, so both have to split press alike.
std::vector<int32_t> PokerTypeCfgVo::getPressIds() const {
    std::vector<int32_t> ids;
    if (StringUtils::contains(press, "*"))
        for (size_t i = 0; i < StringUtils::split(press, "_").size(); ++i)
            ids.push_back(static_cast<int32_t>(id * 1000 + i));
    return ids;
}

std::string PokerTypeCfgVo::getPressById(size_t index) const {
    // Without a "*" the answer is "0*0" for every index, which still has two parts to split; an
    // index past the end gives "" instead.
    if (!StringUtils::contains(press, "*")) return "0*0";
    const auto pieces = StringUtils::split(press, "_");
    return index < pieces.size() ? pieces[index] : "";
}

uint32_t FlyOrderCfgVo::getPosByLev(uint32_t level) const {
    const auto positions = numbers(levels, "_");
    // Levels count from 1, the list from 0: in "3_5_8" level 2 gives 5. Testing for level 0 first
    // matters, as level - 1 would wrap round in unsigned arithmetic.
    return level >= 1 && level <= positions.size() ? static_cast<uint32_t>(positions[level - 1]) : 0;
}

std::string TaskVo::getProcessStr() const {
    return StringUtils::remove(taskProcess, "$");
}

// The base decode looks for exactly these names among the columns: a member left out is not filled
// by it, and one renamed here needs the same new name in the data.
void ModelInfoVo::fields(Fields& f) {
    FIELDS(f, id, name, tall, offsetX, offsetY);
}

void EffectVo::fields(Fields& f) {
    FIELDS(f, id, loop, rate, offsetX, offsetY, effecttype, repeat, beAttackType, attackType, immediately);
}

void SkillEffectVo::fields(Fields& f) {
    FIELDS(f, id, effecttype, repeat, beAttackType, attackType, immediately, position);
}

// The class's own decode sets npcs, monsters, useTile, connectsArray and transPointArray after the
// columns have been copied.
void MapConfigVo::fields(Fields& f) {
    FIELDS(f, id, npcs, monsters, life, useTile, connects, transPoints, levMin, levMax, connectsArray,
           transPointArray, name, scene, sceneMusic, offset);
}

void MapActivityVo::fields(Fields& f) {
    FIELDS(f, mapId, activityTypes, activityArr);
}

void NpcInfoVo::fields(Fields& f) {
    FIELDS(f, id, name, title, level, lookface, model, mapid, cellx, celly, role);
}

void MonsterInfoVo::fields(Fields& f) {
    FIELDS(f, id, title, level, profession, lookface, model, mapid, cellx, celly, speed, monsterType, isStand,
           chatType);
}

void TransporterRoadVo::fields(Fields& f) {
    FIELDS(f, id, scene, tileX, tileY);
}

void MountConfig::fields(Fields& f) {
    FIELDS(f, id, rate, dir);
}

void NoticeVo::fields(Fields& f) {
    FIELDS(f, id, position, color, info, time, intervalTime);
}

void InsteadVo::fields(Fields& f) {
    FIELDS(f, id, instead);
}

void UnityLandStaticVo::fields(Fields& f) {
    FIELDS(f, mapId, des, flyX, flyY);
}

void ItemStaticVo::fields(Fields& f) {
    FIELDS(f, id, name, req_profession, req_userlevel, req_sex, amount_limit, classify, life, mana, itemBase1,
           itemBase2, itemAddition1, itemAddition2, itemAddition3, itemAddition4, itemAddition5,
           itemAddition6, itemAddition7, itemAddition8, itemGem1, itemGem2, itemGem3, suit_id, monopoly, des,
           itemcd, itemcolor, icon, model, activiteLimit, specialAttDes, sort, useSort, price_out, price,
           exchange, initstar, req_joblevel);
}

void SuitStaticVo::fields(Fields& f) {
    FIELDS(f, id, name, count, eId1, eId2, eId3, eId4, eId5, eId6, ceaaId1, ceaaId2, ceaaId3, ceaaId4,
           ceaaId5, ceaaId6);
}

void EquipBuildStaticVo::fields(Fields& f) {
    FIELDS(f, Id, spenditem1, spendnum1, spenditem2, spendnum2, spenditem3, spendnum3, spenditem4, spendnum4,
           getitem1, getnum1, craftlev, dcLevel, openLevel);
}

void EquipEffectVo::fields(Fields& f) {
    FIELDS(f, type, name, des, value, valueType);
}

void SkillCfgVo::fields(Fields& f) {
    FIELDS(f, skillid, skillName, skillSort, distance, target, range, power, power_add, power1, power1_add,
           buffID, buffName, status_power, status_add, status_chance, stay_sec, stay_sec_add, active_time,
           action_time_add, cdTime, cdTimeAdd, useMp, useMpAdd, needLevel, needLevelAdd, need_cose_money,
           skillEffectDes, skillDes, book_id, icon, isTarget, isGroup, effectType);
}

void BuffConfigVo::fields(Fields& f) {
    FIELDS(f, id, name, type, skillId, isShowed, time, effectType, icon, buffTypes, effectName, desSelf,
           desOther);
}

// valueAt pairs baseProp1 with addValue1 and baseProp2 with addValue2; maxLevel ends the brackets
// of getDes.
void CheatsCfgVo::fields(Fields& f) {
    FIELDS(f, id, skillType, name, color, des, baseProp1, addValue1, baseProp2, addValue2, useBase, icon,
           aboutTarget, aboutTargetType, aboutTargetValue, maxLevel, score, score_add);
}

// getItemArr builds these names from "strongLev" and a number, so the numbering has to stay whole
// from 0 to 10.
void JewelryCfgVo::fields(Fields& f) {
    FIELDS(f, id, strongLev0, strongLev1, strongLev2, strongLev3, strongLev4, strongLev5, strongLev6,
           strongLev7, strongLev8, strongLev9, strongLev10);
}

void JewelryParmVo::fields(Fields& f) {
    FIELDS(f, index, strongBaseRate, strongNextParm, resolveColor3, resolveColor4, resolveColor5,
           resolveColor6);
}

void JewelryAddAttVo::fields(Fields& f) {
    FIELDS(f, id, data1, data2, data3, data4, data5, des);
}

void LevelVo::fields(Fields& f) {
    FIELDS(f, level, exp);
}

void LevelPearlVo::fields(Fields& f) {
    FIELDS(f, level, pearl);
}

// press and activeDesc hold the text of the data; the getters above give it its meaning.
void PokerTypeCfgVo::fields(Fields& f) {
    FIELDS(f, id, name, sex, only_fighter, lotteryrand, lev_init, eat_exp_param, star_init, star_limit, camp,
           hp_base, hp_grow, mp_base, mp_grow, atk_base, atk_grow, def_base, def_grow, combo1, combo2, combo3,
           combo4, battle_skill, battle_skill_lev, battle_td_type, battle_td_effect, ladder_poker_type,
           ladder_effect_value, icon, desc, lookFace, ladderDes, unOpen, press, activeDesc, maxImmortal);
}

void PokerStarCfgVo::fields(Fields& f) {
    FIELDS(f, star, level_max, up_star_spend_poker, up_star_spend_item, eat_exp_param, uplev_exp_param,
           fly_star_spend_poker);
}

void PokerComboCfgVo::fields(Fields& f) {
    FIELDS(f, id, index, type, effect1, effect2, effect3, cardIds, name, desr);
}

void MriageStaticVo::fields(Fields& f) {
    FIELDS(f, id, name, introduce, getMode, skillId, level, amount, itemType, rate, immortalId);
}

void FlyOrderCfgVo::fields(Fields& f) {
    FIELDS(f, id, name, icon, normalIcon, activeIcon, normalSkillIcon, activeSkillIcon, selectIcon, levels,
           troubleDes, troubleIcon, troubleName);
}

void FlyPosCfgVo::fields(Fields& f) {
    FIELDS(f, index, vx, vy, hx, hy);
}

void FlyLevCfgVo::fields(Fields& f) {
    FIELDS(f, lev, need_exp, need_exp_item, need_trouble_lev, need_user_lev, bless_max, once_add_bless,
           start_hit_bless, hit_param1, hit_param2, user_lev_max, baseattr1, baseattr2, baseattr3, baseattr4,
           baseattr5, magicin1, magicin2, itemType, isTrouble);
}

// taskProcess keeps its "$" signs here; getProcessStr gives it without them.
void TaskVo::fields(Fields& f) {
    FIELDS(f, id, taskName, taskType, taskLevel, taskTarget, taskNpcId, taskCommitNpcId, taskDes,
           taskCommitDes, taskUnFinishDes, taskProcess, taskProcessFinish, taskPrize1, taskPrize2, taskPrize3,
           taskPrizeItem1, taskPrizeItem2, taskPrizeItem3, taskPrizeItem4, taskPrizeItem5, taskPrizeItem6,
           taskUnFinishPath, taskFinishPath, taskProcessPath, taskStatus, action);
}

void StoryStaticVo::fields(Fields& f) {
    FIELDS(f, id, name, time, normalMoney, hardMoney, normalExp, hardExp, fbInfo, foeInfo, fbType, mapid,
           mapName, icon, limitLevel, desSimple, desHard, map);
}

void FbStaticVo::fields(Fields& f) {
    FIELDS(f, mapId, name, icon, startLevel, endLevel, des, prize, type, sort);
}

void SimpleFbCfgVo::fields(Fields& f) {
    FIELDS(f, id, name, des, img, level, count, prizeItem1, prizeItem2, prizeItem3, totalPass);
}

void SimpleFbPrizesVo::fields(Fields& f) {
    FIELDS(f, id, prizes, p1, p2, jumpPass);
}

void ActivityVo::fields(Fields& f) {
    FIELDS(f, id, type, name, des, startTime, endTime, icon, minLev, maxLev, mode, special, param1, param2);
}

void worldBossVo::fields(Fields& f) {
    FIELDS(f, id, info, level, name, mapid, x, y, equip1, equip2, equip3, equip4, equip5, equip6);
}

void PullzeVo::fields(Fields& f) {
    FIELDS(f, id, id_action, tileX, tileY, icon, link_id1, link_id2, link_id3, link_id4, linkNum, bg, circle);
}

void UnityActivityVo::fields(Fields& f) {
    FIELDS(f, id, title, des, score, level, state, choose);
}

void ExitTipsVo::fields(Fields& f) {
    FIELDS(f, id, name, des, giveitem);
}

void RankStaticVo::fields(Fields& f) {
    FIELDS(f, id, title, des, prizeDes, prize);
}

void RankPrizeVo::fields(Fields& f) {
    FIELDS(f, id, rankNumMin, rankNumMax, prize);
}

void ShopVo::fields(Fields& f) {
    FIELDS(f, id, itemtype, price, time, paytype, discount, shoptype, pageIndex, position, buycount);
}

// VipConfig asks for privileges by these names as strings, for example "makeequipmoney" in
// getDCVipLevelOpen(). A rename that misses such a string still compiles, so change both together.
void VipStaticVo::fields(Fields& f) {
    FIELDS(f, level, maxexp, storymaxtimesadd, storybuytimes, wavemoneytimes, packageamounts, levyincome,
           signinmoney, learnmagicnocd, vasupcarlev, vaswashpet, wavemoneyonekey, enhancequipnocd, storynocd,
           wateringonekey, arinanocd, highvasupcarlev, enhancequipcritetwolev, arinacanbuytimes,
           enhancequiponekey, moneyupcarlevnocd, composegemonekey, levynocd, specialpetcard, specialcarcard,
           makeequipmoney, vipMailLev, dayPrize1, dayPrize2, dayPrize3, vipPrize1, vipPrize2, vipPrize3,
           vipPrize4, vipPrize5, vipPrize6, puzzle_count, wash_pet_times, vip_growup_points, cooltime, card);
}

void VipDesVo::fields(Fields& f) {
    FIELDS(f, des, name, type, sort, isShow);
}

void RankPowerVo::fields(Fields& f) {
    FIELDS(f, syn_rank, rank_num, rank_modfy, user_add, truck_get, user_del, notice_modify, building_uplev,
           goods_giveout, union_power, store_manage);
}

// itemsArr is collected by decode from the text columns other than id.
void SignInVo::fields(Fields& f) {
    FIELDS(f, id, itemsArr);
}

void LoginPrizeVo::fields(Fields& f) {
    FIELDS(f, id, prizes);
}

void RefreshmanVo::fields(Fields& f) {
    FIELDS(f, type, level, items);
}

void RechargeVo::fields(Fields& f) {
    FIELDS(f, id, rmb, cash, addCash, des, rmb1, cash1, addCash1, des1);
}

void GiveItemsVo::fields(Fields& f) {
    FIELDS(f, id, items);
}

void ConsignHotItemVo::fields(Fields& f) {
    FIELDS(f, id, title, minType, maxType, color);
}

void UnityStoreItemStaticVo::fields(Fields& f) {
    FIELDS(f, id, price, limitLevel, count);
}

void HintTipVo::fields(Fields& f) {
    FIELDS(f, id, desTip, param1, param2);
}

void UsefulWordVo::fields(Fields& f) {
    FIELDS(f, id, word);
}

void TextCfgVo::fields(Fields& f) {
    FIELDS(f, id, text);
}

void ScriptMapVo::fields(Fields& f) {
    FIELDS(f, id, theaterID, startScriptID, endScriptID, skip);
}

// decode parses appearPoint and targetPoint from the texts appear and target, so changing a text
// later does not move its point.
void ScriptVo::fields(Fields& f) {
    FIELDS(f, step, action, playerid, playertype, playername, appearPoint, appear, targetPoint, target, foucs,
           scripTiming, scripAction, effectType, talk, face, startDir, endDir, timer);
}

} // namespace config
