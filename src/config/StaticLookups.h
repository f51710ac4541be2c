// What the features ask of the static tables beyond a row by its key: items, quests, levels, VIP, shop and
// texts.
#pragma once

#include "config/StaticRecords.h"

#include <span>

namespace config {

struct ItemConfig {
    static constexpr int32_t CLOSE_STONE = 99999; // a locked gem socket
    static constexpr int32_t OPEN_STONE = 88888;  // an open, empty one

    static ItemStaticVo* getItemStaticData(int32_t type);
    static SuitStaticVo* getSuitStaticData(int32_t id);

    // A place on the picture of the world.
    struct WorldMapPlace {
        int32_t id, x, y;
        std::string_view name; // markup, from top to bottom
        bool ifField;          // else a town
    };
    static std::span<const WorldMapPlace> getWorldMapDic();

    struct TransferPoint {
        int32_t cellx, celly;
        int32_t id; // the map that it leads to
    };
    // Who and what stands on a map.
    struct Region {
        std::vector<Ref<NpcInfoVo>> npcs;
        std::vector<Ref<MonsterInfoVo>> monsters;
        std::vector<TransferPoint> transferPoints;
    };
    // By map id; gathered once, on first request.
    static const std::map<int32_t, Region>& getRegionMapDic();
};

struct TaskConfig {
    // A quest's row, or null. It is this lookup's own copy, in which the quest's status is kept.
    static TaskVo* getTaskVo(int32_t id);
    // Sets every quest back to its initial status, for the next role.
    static void resetStatuses();
};

struct BuffConfig {
    static BuffConfigVo* getBuffCfgVo(int32_t id);
};

struct GoodsConfig {
    static ShopVo* getShopVo(int32_t id);
    // The first goods of an item type: in one shop, in any, or for points.
    static ShopVo* getShopVoById(int32_t itemType, int32_t shopType = 1);
    static ShopVo* getShopVoByType(int32_t itemType);
    static ShopVo* getScoreShopVoByType(int32_t itemType);
    // Ids of a page of the mall, in the order of their slots.
    static std::vector<int32_t> getGoodsByPageIndex(int32_t page);
};

// Experience and prices by level; 0 for levels that the table does not have.
struct LevelExpConfig {
    static int32_t getRoleUpLevelExp(int32_t level) { return exp(level); } // needed to leave the level
    static int32_t getMountLevelExp(int32_t level) { return exp(1000 + level); }
    static int32_t getSkillBaseMoney(int32_t level) { return exp(2000 + level); }
    static int32_t getCoinsTreeLevelExp(int32_t level) { return exp(4000 + level); }
    static int32_t getUnityLevelUp(int32_t level) { return exp(5000 + level); }
    static int32_t getMountMaxLevel(); // at most 199

private:
    static int32_t exp(int32_t key);
};

struct VipConfig {
    static constexpr int32_t MAX_LEVEL = 10;

    // Fields of VipStaticVo that are privileges.
    static constexpr std::string_view CDTYPE_learnmagicnocd = "learnmagicnocd";
    static constexpr std::string_view CDTYPE_enhancequipnocd = "enhancequipnocd";
    static constexpr std::string_view CDTYPE_storynocd = "storynocd";
    static constexpr std::string_view CDTYPE_arinanocd = "arinanocd";
    static constexpr std::string_view CDTYPE_moneyupcarlevnocd = "moneyupcarlevnocd";
    static constexpr std::string_view CDTYPE_levynocd = "levynocd";
    static constexpr std::string_view TYPE_PETWASHTIMES = "wash_pet_times";
    static constexpr std::string_view TYPE_PETVASWASHPET = "vaswashpet";
    static constexpr std::string_view TYPE_MONEYUPCARLEVNOCD = "moneyupcarlevnocd";
    static constexpr std::string_view TYPE_VASUPCARLEV = "vasupcarlev";
    static constexpr std::string_view TYPE_HIGHVASUPCARLEV = "highvasupcarlev";
    static constexpr std::string_view TYPE_SPECIALCARCARD = "specialcarcard";
    static constexpr std::string_view TYPE_VIPMAILLEV = "vipMailLev";

    static VipStaticVo* getVipStaticVo(int32_t level); // levels above the last have its row
    static int32_t getVipLevel(int32_t exp);
    static VipStaticVo* getVoByExp(int32_t exp) { return getVipStaticVo(getVipLevel(exp)); }
    // The lowest level with a privilege; 0 when none has it.
    static int32_t getNoneCdVipLevel(std::string_view field);
    static int32_t getDCVipLevelOpen() { return getNoneCdVipLevel("makeequipmoney"); }
};

// Rows of the table of texts.
struct TextCfgType {
    enum : uint32_t {
        WARFARE_SIGNIN = 1,
        WARFARE_INTRODUCE = 2,
        MAIL_VIPINFO = 3,
        UNITY_LEAGUE_INFO = 7,
        UNITY_LEAGUE_RECORD = 8,
        POSTBAR_RULES = 9
    };
};

struct TextConfig {
    // The channel's own wording, else the common one, else "".
    static std::string getTextById(uint32_t id);
};

struct WorldBossConfig {
    static std::vector<int32_t> getBossIds();
};

struct RefreshmanConfig {
    static RefreshmanVo* getVoByType(int32_t type);
    // Types of the gifts open at a level, lowest level first.
    static std::vector<int32_t> getLowLevelIds(int32_t level);
};

struct HintTipConfig {
    static std::string getRandomTip();
};

} // namespace config
