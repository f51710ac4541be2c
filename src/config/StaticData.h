// The game's reference data: one table for each kind, loaded once at start and only read afterwards. The name
// of a table is also its key in the data files. StaticRecords.h has the classes of the rows; what is asked of
// the tables beyond a row by its key stands in StaticLookups.h and FeatureLookups.h.
#pragma once

#include "config/Table.h"
#include "platform/data/Fields.h"

namespace config {

struct ActivityVo;
struct BuffConfigVo;
struct CheatsCfgVo;
struct ConsignHotItemVo;
struct EffectVo;
struct EquipBuildStaticVo;
struct EquipEffectVo;
struct ExitTipsVo;
struct FbStaticVo;
struct FlyLevCfgVo;
struct FlyOrderCfgVo;
struct FlyPosCfgVo;
struct GiveItemsVo;
struct HintTipVo;
struct InsteadVo;
struct ItemStaticVo;
struct JewelryAddAttVo;
struct JewelryCfgVo;
struct JewelryParmVo;
struct LevelPearlVo;
struct LevelVo;
struct LoginPrizeVo;
struct MapActivityVo;
struct MapConfigVo;
struct ModelInfoVo;
struct MonsterInfoVo;
struct MountConfig;
struct MriageStaticVo;
struct NoticeVo;
struct NpcInfoVo;
struct PokerComboCfgVo;
struct PokerStarCfgVo;
struct PokerTypeCfgVo;
struct PullzeVo;
struct RankPowerVo;
struct RankPrizeVo;
struct RankStaticVo;
struct RechargeVo;
struct RefreshmanVo;
struct ShopVo;
struct SignInVo;
struct SimpleFbCfgVo;
struct SimpleFbPrizesVo;
struct SkillCfgVo;
struct SkillEffectVo;
struct StoryStaticVo;
struct SuitStaticVo;
struct TaskVo;
struct TextCfgVo;
struct TransporterRoadVo;
struct UnityActivityVo;
struct UnityLandStaticVo;
struct UnityStoreItemStaticVo;
struct UsefulWordVo;
struct VipDesVo;
struct VipStaticVo;
struct worldBossVo;

struct StaticData : platform::Described {
    // World and scene.
    Table<ModelInfoVo> modelInfo;             // by skin
    Table<EffectVo> effect;                   // by effect id
    Table<SkillEffectVo> skillEffect;         // by skill id
    Table<MapConfigVo> mapConfig;             // by map id
    Table<MapActivityVo> mapActivity;         // by map id
    Table<NpcInfoVo> npcInfo;                 // by type
    Table<MonsterInfoVo> monsterInfo;         // by type
    Table<TransporterRoadVo> transporterRoad; // by road id
    Table<MountConfig> mountConfig;           // by mount type
    Table<NoticeVo> notice;                   // by notice id
    // Kind and resource id, as in "R230001": R role, E effect, W weapon, M mount, I icon, F face, B buff,
    // CARD card, STORY story picture.
    Table<InsteadVo, std::string> insteadConfig;
    Table<UnityLandStaticVo> unityLandCfg; // by map id

    // Items, skills and equipment.
    Table<ItemStaticVo> itemCfg;             // by item type
    Table<SuitStaticVo> suitCfg;             // by suit id
    Table<EquipBuildStaticVo> peifangtype;   // by recipe id
    Table<EquipEffectVo> equipEffect;        // by effect id; the row ending in 01 heads its hundred
    Table<SkillCfgVo> skillCfg;              // by skill id
    Table<BuffConfigVo> buffCfg;             // by buff id
    Table<CheatsCfgVo> skillCheats;          // by skill-book type
    Table<JewelryCfgVo> jewelryCfg;          // by jewelry id
    Table<JewelryParmVo> jewelryParmCfg;     // by index
    Table<JewelryAddAttVo> jewelryAddAttCfg; // by id; the row ending in 0 heads its ten
    // Level alone for roles; 1000 + level mount, 2000 + skill base money, 4000 + money tree, 5000 + guild,
    // 6000 + pet card.
    Table<LevelVo> levexp;
    Table<LevelPearlVo> levPearl; // by level

    // Pet cards, mounts and flight.
    Table<PokerTypeCfgVo> pokerTypeCfg;   // by card type
    Table<PokerStarCfgVo> pokerStarCfg;   // by star
    Table<PokerComboCfgVo> pokerComboCfg; // by combo id
    Table<platform::Record> pokerImmortalCfg;
    Table<MriageStaticVo> mriageCfg;   // by stage id
    Table<MriageStaticVo> immortalCfg; // by the id of the mriageCfg row that it stands in for
    Table<FlyOrderCfgVo> flyOrderCfg;  // by order id
    Table<FlyPosCfgVo> flyPosCfg;      // by index
    Table<FlyLevCfgVo> flyLevCfg;      // by order * 100 + level

    // Quests, dungeons and activities.
    Table<TaskVo> taskInfo; // by chain * 1000 + step
    Table<platform::Record> plotCfg;
    Table<StoryStaticVo> storyFbCfg;           // by story-dungeon id
    Table<FbStaticVo> fbConfig;                // by map id
    Table<SimpleFbCfgVo> simpleFbCfg;          // by dungeon id
    Table<SimpleFbPrizesVo> simpleFbPrizesCfg; // by dungeon id * 1000 + wave
    Table<ActivityVo> activityCfg;             // by activity id
    Table<worldBossVo> worldBoss;              // by boss id
    Table<PullzeVo> pullzeCfg;                 // by square of the treasure-hunt board
    Table<UnityActivityVo> unityActivity;      // by guild activity id
    Table<ExitTipsVo> exitTipsCfg;             // by tip id
    Table<RankStaticVo> rank;                  // by ranking activity id
    Table<RankPrizeVo> rankPrize;              // by prize row id

    // Shop, VIP, guild rights, rewards and texts.
    Table<ShopVo> goods;                         // by goods id
    Table<ShopVo> goodsLimit;                    // takes the place of goods where the shop is limited
    Table<VipStaticVo> vipConfig;                // by VIP level
    Table<VipDesVo> vipDesConfig;                // walked
    Table<VipDesVo> rankDesPower;                // walked
    Table<RankPowerVo> rankPower;                // walked
    Table<SignInVo> signInCfg;                   // by days of signing in; 99 is the VIP award
    Table<LoginPrizeVo> loginPrizeCfg;           // by prize set id
    Table<RefreshmanVo> freshmanGiftCfg;         // by gift type
    Table<RechargeVo> recharge;                  // by top-up id
    Table<GiveItemsVo> giveItems;                // by kind of gift
    Table<ConsignHotItemVo> consignHotCfg;       // by hot-search id
    Table<UnityStoreItemStaticVo> unityStoreCfg; // read by nobody
    Table<HintTipVo> hintTip;                    // from 1, without gaps
    Table<UsefulWordVo> usefulWord;              // by phrase id
    Table<TextCfgVo, std::string> textConfig;    // text id, or text id + "_" + channel

    StaticData();
    ~StaticData() override;
    // Each table is a field: update("itemCfg", rows) replaces it whole.
    void fields(platform::Fields& f) override;

    // Calls f(name, table) for each table.
    template <class Visitor>
    void tables(Visitor& f);
};

} // namespace config
