// The rows of the static tables. Field names are also the names under which the data files hold them. Texts
// that hold lists say so by the sign between the entries.
#pragma once

#include "platform/data/Fields.h"

namespace config {

using platform::Fields;
using platform::Ref;

struct DataBaseVo : platform::Described {
    // Fills the row from one of a source table, as the data files are made: columns by name, mostly texts.
    // Fields that follow from others are worked out here; the data files hold them ready.
    virtual void decode(const platform::Record& row);
};

// World and scene.

// How a model stands: tall is the height of the name above its feet, the offsets shift the body.
struct ModelInfoVo : DataBaseVo {
    int32_t id = 0;
    std::string name;
    int32_t tall = 0, offsetX = 0, offsetY = 0;

    void fields(Fields& f) override;
};

// rate is the frame rate, loop the number of rounds.
struct EffectVo : DataBaseVo {
    int32_t id = 0, loop = 0, rate = 0, offsetX = 0, offsetY = 0, effecttype = 0, repeat = 0;
    int32_t beAttackType = 0, attackType = 0, immediately = 0;

    void fields(Fields& f) override;
};

// beAttackType is the effect shown on whom it strikes, 0 for none.
struct SkillEffectVo : DataBaseVo {
    int32_t id = 0, effecttype = 0, repeat = 0, beAttackType = 0, attackType = 0;
    int32_t immediately = 0, position = 0;

    void fields(Fields& f) override;
};

// scene is the map whose resource folder is used. life is how many seconds a resource that nobody holds
// stays loaded here. An NPC's object id is its type plus offset. The transfer points lead to the connected
// maps.
struct MapConfigVo : DataBaseVo {
    int32_t id = 0;
    std::vector<std::string> npcs, monsters;
    int32_t life = 0;
    bool useTile = false;
    std::string connects, transPoints;
    int32_t levMin = 0, levMax = 0;
    std::vector<int32_t> connectsArray;
    std::map<int32_t, platform::Point> transPointArray;
    std::string name;
    int32_t scene = 0, sceneMusic = 0;
    uint32_t offset = 0;

    void decode(const platform::Record& row) override;
    void fields(Fields& f) override;
};

struct MapActivityVo : DataBaseVo {
    int32_t mapId = 0;
    std::string activityTypes;
    std::vector<std::string> activityArr;

    void decode(const platform::Record& row) override;
    void fields(Fields& f) override;
};

// model is the skin, lookface the portrait.
struct NpcInfoVo : DataBaseVo {
    int32_t id = 0;
    std::string name, title;
    int32_t level = 0, lookface = 0, model = 0, mapid = 0, cellx = 0, celly = 0;
    std::string role;

    void fields(Fields& f) override;
};

// A monsterType above 0 is a special monster, 1 a world boss. isStand: it never moves. chatType is the
// notice that it speaks.
struct MonsterInfoVo : DataBaseVo {
    int32_t id = 0;
    std::string title;
    int32_t level = 0, profession = 0, lookface = 0, model = 0, mapid = 0, cellx = 0;
    int32_t celly = 0, speed = 0, monsterType = 0, isStand = 0, chatType = 0;

    void fields(Fields& f) override;
};

struct TransporterRoadVo : DataBaseVo {
    int32_t id = 0, scene = 0, tileX = 0, tileY = 0;

    void fields(Fields& f) override;
};

// dir: 0 is drawn in one direction, 4 in four, else in the role's.
struct MountConfig : DataBaseVo {
    uint32_t id = 0, rate = 0, dir = 0;

    void fields(Fields& f) override;
};

// position lists places by "*"; each "&" in info takes a parameter.
struct NoticeVo : DataBaseVo {
    int32_t id = 0;
    std::string position;
    int32_t color = 0;
    std::string info;
    int32_t time = 0, intervalTime = 0;

    void fields(Fields& f) override;
};

// What the lite package shows in place of a resource.
struct InsteadVo : DataBaseVo {
    std::string id;
    int32_t instead = 0;

    void fields(Fields& f) override;
};

struct UnityLandStaticVo : DataBaseVo {
    int32_t mapId = 0;
    std::string des;
    int32_t flyX = 0, flyY = 0;

    void fields(Fields& f) override;
};

// Items, skills and equipment.

// itemcolor is a colour code.
struct ItemStaticVo : DataBaseVo {
    int32_t id = 0;
    std::string name;
    int32_t req_profession = 0, req_userlevel = 0, req_sex = 0, amount_limit = 0, classify = 0;
    int32_t life = 0, mana = 0, itemBase1 = 0, itemBase2 = 0, itemAddition1 = 0;
    int32_t itemAddition2 = 0, itemAddition3 = 0, itemAddition4 = 0, itemAddition5 = 0;
    int32_t itemAddition6 = 0, itemAddition7 = 0, itemAddition8 = 0, itemGem1 = 0;
    int32_t itemGem2 = 0, itemGem3 = 0, suit_id = 0, monopoly = 0;
    std::string des;
    int32_t itemcd = 0, itemcolor = 0, icon = 0, model = 0, activiteLimit = 0;
    int32_t specialAttDes = 0, sort = 0, useSort = 3, price_out = 0;
    uint32_t price = 0;
    int32_t exchange = 0, initstar = 0, req_joblevel = 0;

    void fields(Fields& f) override;
};

struct SuitStaticVo : DataBaseVo {
    int32_t id = 0;
    std::string name;
    int32_t count = 0;
    std::string eId1, eId2, eId3, eId4, eId5, eId6;
    int32_t ceaaId1 = 0, ceaaId2 = 0, ceaaId3 = 0, ceaaId4 = 0, ceaaId5 = 0, ceaaId6 = 0;

    void fields(Fields& f) override;
};

// A recipe: up to four item types with their numbers make one.
struct EquipBuildStaticVo : DataBaseVo {
    int32_t Id = 0, spenditem1 = 0, spendnum1 = 0, spenditem2 = 0, spendnum2 = 0;
    int32_t spenditem3 = 0, spendnum3 = 0, spenditem4 = 0, spendnum4 = 0, getitem1 = 0;
    int32_t getnum1 = 0, craftlev = 0, dcLevel = 0, openLevel = 0;

    void fields(Fields& f) override;
};

// des takes the value at "@1@"; with a valueType of 1 the value is hundredths of a per cent sign.
struct EquipEffectVo : DataBaseVo {
    int32_t type = 0;
    std::string name, des;
    int32_t value = 0, valueType = 0;

    void fields(Fields& f) override;
};

// What grows with the level has a step beside it: power and power_add. skillEffectDes has placeholders, a
// number between two "@".
struct SkillCfgVo : DataBaseVo {
    int32_t skillid = 0;
    std::string skillName;
    int32_t skillSort = 0, distance = 0, target = 0, range = 0, power = 0, power_add = 0;
    int32_t power1 = 0, power1_add = 0, buffID = 0;
    std::string buffName;
    int32_t status_power = 0, status_add = 0, status_chance = 0, stay_sec = 0;
    int32_t stay_sec_add = 0, active_time = 0, action_time_add = 0, cdTime = 0, cdTimeAdd = 0;
    int32_t useMp = 0, useMpAdd = 0, needLevel = 0, needLevelAdd = 0, need_cose_money = 0;
    std::string skillEffectDes, skillDes;
    int32_t book_id = 0, icon = 0, isTarget = 0;
    uint32_t isGroup = 0, effectType = 0;

    void fields(Fields& f) override;
};

// buffTypes are the pieces of effectType.
struct BuffConfigVo : DataBaseVo {
    uint32_t id = 0;
    std::string name;
    uint32_t type = 0, skillId = 0, isShowed = 0, time = 0;
    std::string effectType;
    int32_t icon = 0;
    std::vector<int32_t> buffTypes;
    std::string effectName, desSelf, desOther;

    void decode(const platform::Record& row) override;
    void fields(Fields& f) override;
};

// A skill book.
struct CheatsCfgVo : DataBaseVo {
    int32_t id = 0, skillType = 0;
    std::string name;
    int32_t color = 0;
    std::string des;
    double baseProp1 = 0, addValue1 = 0, baseProp2 = 0, addValue2 = 0;
    int32_t useBase = 0, icon = 0, aboutTarget = 0, aboutTargetType = 0, aboutTargetValue = 0;
    int32_t maxLevel = 0, score = 0, score_add = 0;

    // The description at a level; up to the last one with what the next level adds.
    std::string getDes(int32_t level) const;
    // One value of it: code 1 falls with the level, 2 grows; `number` is 1 or 2, the property meant.
    std::string getDesByType(int32_t code, int32_t level, int32_t number) const;
    double valueAt(int32_t code, int32_t level, int32_t number) const;

    void fields(Fields& f) override;
};

struct JewelryCfgVo : DataBaseVo {
    uint32_t id = 0;
    std::string strongLev0, strongLev1, strongLev2, strongLev3, strongLev4, strongLev5;
    std::string strongLev6, strongLev7, strongLev8, strongLev9, strongLev10;

    // The entries of strongLev0 to strongLev10.
    std::vector<std::string> getItemArr(uint32_t number) const;

    void fields(Fields& f) override;
};

struct JewelryParmVo : DataBaseVo {
    uint32_t index = 0;
    double strongBaseRate = 0;
    uint32_t strongNextParm = 0;
    std::string resolveColor3, resolveColor4, resolveColor5, resolveColor6;

    // The entries of resolveColor3 to resolveColor6.
    std::vector<std::string> getItemArr(uint32_t color) const;

    void fields(Fields& f) override;
};

struct JewelryAddAttVo : DataBaseVo {
    int32_t id = 0, data1 = 0, data2 = 0, data3 = 0, data4 = 0, data5 = 0;
    std::string des;

    void fields(Fields& f) override;
};

struct LevelVo : DataBaseVo {
    int32_t level = 0, exp = 0;

    void fields(Fields& f) override;
};

struct LevelPearlVo : DataBaseVo {
    int32_t level = 0, pearl = 0;

    void fields(Fields& f) override;
};

// Pet cards, mounts and flight.

// A card type. combo1 to combo4 are a combo's id * 100. ladder_poker_type is the partner of the ladder
// bonus, ladder_effect_value the bonus: attribute * 1000000 + value.
struct PokerTypeCfgVo : DataBaseVo {
    uint32_t id = 0;
    std::string name;
    int32_t sex = 0, only_fighter = 0, lotteryrand = 0, lev_init = 0, eat_exp_param = 0;
    uint32_t star_init = 0, star_limit = 0, camp = 0, hp_base = 0, hp_grow = 0, mp_base = 0;
    uint32_t mp_grow = 0, atk_base = 0, atk_grow = 0, def_base = 0, def_grow = 0, combo1 = 0;
    uint32_t combo2 = 0, combo3 = 0, combo4 = 0, battle_skill = 0;
    int32_t battle_skill_lev = 0, battle_td_type = 0, battle_td_effect = 0;
    int32_t ladder_poker_type = 0, ladder_effect_value = 0;
    uint32_t icon = 0;
    std::string desc;
    int32_t lookFace = 0;
    std::string ladderDes;
    int32_t unOpen = 0;
    std::string press, activeDesc;
    int32_t maxImmortal = 0;

    std::string getActiveDesc() const; // "" when it says nothing
    std::vector<int32_t> getPressIds() const;
    std::string getPressById(size_t index) const;

    void fields(Fields& f) override;
};

// A card of this star grows up to level_max; what a level needs is multiplied by uplev_exp_param / 100.
struct PokerStarCfgVo : DataBaseVo {
    uint32_t star = 0, level_max = 0, up_star_spend_poker = 0, up_star_spend_item = 0;
    double eat_exp_param = 0, uplev_exp_param = 0;
    int32_t fly_star_spend_poker = 0;

    void fields(Fields& f) override;
};

// Cards that help each other, listed by "_" in cardIds; desr takes their names at "@1@".
struct PokerComboCfgVo : DataBaseVo {
    uint32_t id = 0, index = 0, type = 0, effect1 = 0, effect2 = 0, effect3 = 0;
    std::string cardIds, name, desr;

    void fields(Fields& f) override;
};

// A stage of a mount, reached at level (0: never); immortalId is its immortal form.
struct MriageStaticVo : DataBaseVo {
    uint32_t id = 0;
    std::string name, introduce, getMode;
    uint32_t skillId = 0, level = 0, amount = 0, itemType = 0;
    std::string rate;
    int32_t immortalId = 0;

    void fields(Fields& f) override;
};

// levels lists a position for each level.
struct FlyOrderCfgVo : DataBaseVo {
    uint32_t id = 0;
    std::string name;
    uint32_t icon = 0, normalIcon = 0, activeIcon = 0, normalSkillIcon = 0;
    uint32_t activeSkillIcon = 0, selectIcon = 0;
    std::string levels, troubleDes;
    uint32_t troubleIcon = 0;
    std::string troubleName;

    // The position for a level, counted from 1; 0 when there is none.
    uint32_t getPosByLev(uint32_t level) const;

    void fields(Fields& f) override;
};

struct FlyPosCfgVo : DataBaseVo {
    uint32_t index = 0;
    double vx = 0, vy = 0, hx = 0, hy = 0;

    void fields(Fields& f) override;
};

// lev is order * 100 + level. magicin1 and magicin2 are the skill books that come with it. isTrouble: the
// level at which the order's trouble waits. need_exp_item counts items of itemType.
struct FlyLevCfgVo : DataBaseVo {
    uint32_t lev = 0, need_exp = 0, need_exp_item = 0, need_trouble_lev = 0, need_user_lev = 0;
    uint32_t bless_max = 0, once_add_bless = 0, start_hit_bless = 0, hit_param1 = 0;
    uint32_t hit_param2 = 0, user_lev_max = 0, baseattr1 = 0, baseattr2 = 0, baseattr3 = 0;
    uint32_t baseattr4 = 0, baseattr5 = 0, magicin1 = 0, magicin2 = 0, itemType = 0;
    uint32_t isTrouble = 0;

    void fields(Fields& f) override;
};

// Quests, dungeons and activities.

// A quest and, in the quest table of the running client, how far the player is with it. taskPrize1 and
// taskPrize2 are amount "*" kind, the prize items type "*" number. The paths are "*" lists for the quest's
// status.
struct TaskVo : DataBaseVo {
    enum Status : uint32_t { INIT_STATUS = 1, PROCESS_STATUS, FINISH_STATUS, COMMITED_STATUS, FAIL_STATUS };

    int32_t id = 0;
    std::string taskName = "测试任务";
    int32_t taskType = 0, taskLevel = 0;
    std::string taskTarget = "测试任务目标";
    int32_t taskNpcId = 0, taskCommitNpcId = 0;
    std::string taskDes = "测试接任务时的任务描述", taskCommitDes = "测试提交任务时的任务描述";
    std::string taskUnFinishDes = "测试任务未完成时的任务描述", taskProcess = "任务进度中  （1/6）";
    std::string taskProcessFinish = "任务进度已经完成", taskPrize1 = "33000*1", taskPrize2 = "20005*2";
    std::string taskPrize3 = "4324234*3", taskPrizeItem1, taskPrizeItem2, taskPrizeItem3;
    std::string taskPrizeItem4, taskPrizeItem5, taskPrizeItem6, taskUnFinishPath;
    std::string taskFinishPath, taskProcessPath;
    uint32_t taskStatus = INIT_STATUS, action = 0;

    std::string getProcessStr() const; // taskProcess without its "$"
    void resetStatus() { taskStatus = INIT_STATUS; }

    void fields(Fields& f) override;
};

// A story dungeon: mapid is the story map that holds it, limitLevel the hero's level that opens it.
struct StoryStaticVo : DataBaseVo {
    uint32_t id = 0;
    std::string name;
    uint32_t time = 0, normalMoney = 0, hardMoney = 0, normalExp = 0, hardExp = 0;
    std::string fbInfo, foeInfo;
    uint32_t fbType = 0, mapid = 0;
    std::string mapName;
    int32_t icon = 0, limitLevel = 0;
    std::string desSimple, desHard, map;

    void fields(Fields& f) override;
};

// A dungeon for three, open to heroes from startLevel to endLevel.
struct FbStaticVo : DataBaseVo {
    int32_t mapId = 0;
    std::string name, icon;
    int32_t startLevel = 0, endLevel = 0;
    std::string des, prize;
    int32_t type = 0, sort = 0;

    void fields(Fields& f) override;
};

// totalPass is the number of waves.
struct SimpleFbCfgVo : DataBaseVo {
    int32_t id = 0;
    std::string name, des;
    int32_t img = 0, level = 0, count = 0;
    std::string prizeItem1, prizeItem2, prizeItem3;
    int32_t totalPass = 0;

    void fields(Fields& f) override;
};

// What reaching a wave earns: a "#" list.
struct SimpleFbPrizesVo : DataBaseVo {
    int32_t id = 0;
    std::string prizes, p1, p2;
    int32_t jumpPass = 0;

    void fields(Fields& f) override;
};

struct ActivityVo : DataBaseVo {
    int32_t id = 0, type = 0;
    std::string name, des, startTime, endTime;
    int32_t icon = 0, minLev = 0, maxLev = 0, mode = 0, special = 0, param1 = 0, param2 = 0;

    void fields(Fields& f) override;
};

struct worldBossVo : DataBaseVo {
    uint32_t id = 0;
    std::string info;
    int32_t level = 0;
    std::string name;
    int32_t mapid = 0, x = 0, y = 0;
    std::string equip1, equip2, equip3, equip4, equip5, equip6;

    void fields(Fields& f) override;
};

// A square of the treasure-hunt board and the squares that it leads to.
struct PullzeVo : DataBaseVo {
    int32_t id = 0, id_action = 0, tileX = 0, tileY = 0, icon = 0, link_id1 = 0, link_id2 = 0;
    int32_t link_id3 = 0, link_id4 = 0, linkNum = 0, bg = 0, circle = 0;

    void decode(const platform::Record& row) override;
    void fields(Fields& f) override;
};

struct UnityActivityVo : DataBaseVo {
    int32_t id = 0;
    std::string title, des;
    int32_t score = 0, level = 0, state = 0, choose = 0;

    void fields(Fields& f) override;
};

// des takes a number at "&".
struct ExitTipsVo : DataBaseVo {
    int32_t id = 0;
    std::string name, des, giveitem;

    void fields(Fields& f) override;
};

// A ranking activity (RankVo is a row of a ranking); prize lists rows of RankPrizeVo by "_".
struct RankStaticVo : DataBaseVo {
    int32_t id = 0;
    std::string title, des, prizeDes, prize;

    void fields(Fields& f) override;
};

struct RankPrizeVo : DataBaseVo {
    int32_t id = 0, rankNumMin = 0, rankNumMax = 0;
    std::string prize;

    void fields(Fields& f) override;
};

// Shop, VIP, guild rights, rewards and texts.

// paytype 8 is paid in points.
struct ShopVo : DataBaseVo {
    int32_t id = 0, itemtype = 0, price = 0, time = 0, paytype = 0, discount = 0, shoptype = 0;
    int32_t pageIndex = 0, position = 0, buycount = 0;

    void fields(Fields& f) override;
};

// The privileges of one VIP level. Prizes are item entries: type "*" number.
struct VipStaticVo : DataBaseVo {
    int32_t level = 0, maxexp = 0, storymaxtimesadd = 0, storybuytimes = 0, wavemoneytimes = 0;
    int32_t packageamounts = 0, levyincome = 0, signinmoney = 0, learnmagicnocd = 0;
    int32_t vasupcarlev = 0, vaswashpet = 0, wavemoneyonekey = 0, enhancequipnocd = 0;
    int32_t storynocd = 0, wateringonekey = 0, arinanocd = 0, highvasupcarlev = 0;
    int32_t enhancequipcritetwolev = 0, arinacanbuytimes = 0, enhancequiponekey = 0;
    int32_t moneyupcarlevnocd = 0, composegemonekey = 0, levynocd = 0, specialpetcard = 0;
    int32_t specialcarcard = 0, makeequipmoney = 0, vipMailLev = 0;
    std::string dayPrize1, dayPrize2, dayPrize3, vipPrize1, vipPrize2, vipPrize3, vipPrize4;
    std::string vipPrize5, vipPrize6;
    int32_t puzzle_count = 0, wash_pet_times = 0, vip_growup_points = 0, cooltime = 0;
    int32_t card = 0;

    void fields(Fields& f) override;
};

// A line of a list of privileges, shown in the order of sort.
struct VipDesVo : DataBaseVo {
    std::string des, name;
    int32_t type = 0, sort = 0, isShow = 0;

    void fields(Fields& f) override;
};

// The rights of one guild job, syn_rank: 1 where granted.
struct RankPowerVo : DataBaseVo {
    int32_t syn_rank = 0, rank_num = 0, rank_modfy = 0, user_add = 0, truck_get = 0;
    int32_t user_del = 0, notice_modify = 0, building_uplev = 0, goods_giveout = 0;
    int32_t union_power = 0, store_manage = 0;

    void fields(Fields& f) override;
};

// Each entry is an item type and a number, and a third text where the data has one.
struct SignInVo : DataBaseVo {
    int32_t id = 0;
    std::vector<std::vector<std::string>> itemsArr;

    void decode(const platform::Record& row) override;
    void fields(Fields& f) override;
};

// A "#" list of item entries.
struct LoginPrizeVo : DataBaseVo {
    int32_t id = 0;
    std::string prizes;

    void fields(Fields& f) override;
};

struct RefreshmanVo : DataBaseVo {
    uint32_t type = 0, level = 0;
    std::string items;

    void fields(Fields& f) override;
};

struct RechargeVo : DataBaseVo {
    int32_t id = 0, rmb = 0, cash = 0, addCash = 0;
    std::string des;
    int32_t rmb1 = 0, cash1 = 0, addCash1 = 0;
    std::string des1;

    void fields(Fields& f) override;
};

// A "_" list of item entries, or one number.
struct GiveItemsVo : DataBaseVo {
    int32_t id = 0;
    std::string items;

    void fields(Fields& f) override;
};

struct ConsignHotItemVo : DataBaseVo {
    int32_t id = 0;
    std::string title;
    int32_t minType = 0, maxType = 0, color = 0;

    void fields(Fields& f) override;
};

struct UnityStoreItemStaticVo : DataBaseVo {
    int32_t id = 0, price = 0, limitLevel = 0, count = 0;

    void fields(Fields& f) override;
};

struct HintTipVo : DataBaseVo {
    int32_t id = 0;
    std::string desTip, param1, param2;

    void fields(Fields& f) override;
};

struct UsefulWordVo : DataBaseVo {
    int32_t id = 0;
    std::string word;

    void fields(Fields& f) override;
};

struct TextCfgVo : DataBaseVo {
    std::string id, text;

    void fields(Fields& f) override;
};

// Cut-scene scripts.

// One plot: the script that plays and the server scripts run before and after it, 0 for none. skip 0: it must
// be watched to the end.
struct ScriptMapVo : DataBaseVo {
    int32_t id = 0, theaterID = 0, startScriptID = 0, endScriptID = 0, skip = 0;

    void fields(Fields& f) override;
};

// One step of a script. The points are those written in appear and target, absent for "null". foucs: the
// camera turns to the actor. scripTiming: scripAction runs when the step starts (1) or ends (2).
struct ScriptVo : DataBaseVo {
    int32_t step = 0;
    std::string action;
    int32_t playerid = 0, playertype = 0;
    std::string playername;
    std::optional<platform::Point> appearPoint;
    std::string appear;
    std::optional<platform::Point> targetPoint;
    std::string target;
    int32_t foucs = 0, scripTiming = 0, scripAction = 0, effectType = 0;
    std::string talk;
    uint32_t face = 0;
    int32_t startDir = 0, endDir = 0, timer = 0;

    void decode(const platform::Record& row) override;
    void fields(Fields& f) override;
};

} // namespace config
