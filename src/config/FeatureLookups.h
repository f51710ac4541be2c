// What the windows of pet cards, flight, mounts, story dungeons, the forge and jewelry ask of the static
// tables.
#pragma once

#include "config/StaticRecords.h"

#include <functional>

namespace config {

struct PetVo;

struct PokerConfig {
    using Types = std::vector<uint32_t>; // card types, whose names a text shows in green

    // What the lookups need to know of a card that the player holds. The store of cards answers.
    struct HeldCard {
        uint32_t cardType = 0, star = 0;
        std::map<uint32_t, int32_t> pearls; // partners with an embedded pearl, and its level
    };
    inline static std::function<std::optional<HeldCard>(uint32_t cardId)> heldCard;

    static PokerTypeCfgVo* getPokerTypeVo(uint32_t cardType);
    static PokerComboCfgVo* getPokerComboVo(uint32_t comboId);
    static PokerStarCfgVo* getPokerStarVo(uint32_t star);

    // One of the four combos of a card type, with its partners; of a card that the player holds, with the
    // levels of its pearls. A blank when there is none.
    static std::string getComboDesr(uint32_t cardType, uint32_t combo, const Types& highlighted);
    static std::string getComboDesrById(uint32_t cardId, uint32_t combo, const Types& highlighted);
    static bool isComboItem(uint32_t typeId, uint32_t cardType);
    static std::string getLadderDes(uint32_t cardType, const Types& highlighted);

    // A card's skill at its star; for a card that the player does not hold, at the star that its type begins
    // with.
    static std::string getPokerSkillDes(uint32_t cardId, uint32_t cardType, uint32_t skillId);
    static std::string getOtherPokerSkillDes(uint32_t star, uint32_t skillId);
    static double getPokerSkillPropByType(uint32_t code, uint32_t star, const SkillCfgVo& skill);
};

struct FlyStaticConfig {
    static FlyOrderCfgVo* getOrderById(uint32_t order);
    static FlyPosCfgVo* getPosByIndex(uint32_t index);
    static FlyLevCfgVo* getLevByOrderLev(uint32_t order, uint32_t level);
    static bool isSkilled(uint32_t order, uint32_t level);
    static uint32_t getTroubleLevByOrder(uint32_t order);
    static uint32_t getOrderMaxLev(uint32_t order);
    static uint32_t getMaxOrder();
};

// The stages of mounts. A stage that a mount has outgrown is answered as its immortal form.
struct MriageStaticConfig {
    // The mount that counts where none is given, and whether djinnis are open to the player. Their features
    // answer.
    inline static std::function<const PetVo*()> curMount;
    inline static std::function<bool()> isOpenDjinni;

    static MriageStaticVo* getMriageById(uint32_t id, bool djinniOpen, const PetVo* mount = nullptr);
    static MriageStaticVo* getMriageByLevel(uint32_t level, bool djinniOpen, const PetVo* mount = nullptr);
    static std::string getNameById(uint32_t id, bool djinniOpen, const PetVo* mount = nullptr);
    static std::string getIntroduceById(uint32_t id, bool djinniOpen, const PetVo* mount = nullptr);
    static std::string getModeById(uint32_t id, bool djinniOpen, const PetVo* mount = nullptr);
    static uint32_t getSkillId(uint32_t id, bool djinniOpen, const PetVo* mount = nullptr);

    static uint32_t getMaxLevel();
    // Stages reached up to a level, and their immortal forms.
    static std::vector<uint32_t> getLowLevelIds(uint32_t level);
    static std::vector<uint32_t> getLowImmortalIds(uint32_t level);
    static std::vector<int32_t> getMriageIds(uint32_t kind = 0); // 0 common, 1 special
    static std::vector<int32_t> getAllIds();
    static std::vector<int32_t> getAdvanceUpOneIds(uint32_t level); // those up to the next level
};

struct StoryFbStaticConfig {
    static StoryStaticVo* getCfgById(uint32_t id);
    static std::vector<int32_t> storyIds();
    static std::vector<int32_t> storyMapids();
    static std::string getBigMapName(int32_t mapId);
    static std::vector<StoryStaticVo*> getStoryInfoByMapid(int32_t mapId); // first stage first
    static std::vector<int32_t> getLittleMap(int32_t mapId);
};

// Recipes for equipment.
struct EquipBuildConfig {
    static EquipBuildStaticVo* getEquipBuildStaticVoById(int32_t recipeId);
};

struct JewelryConfig {
    static JewelryCfgVo* getJewelryCfgById(uint32_t id);
    static JewelryParmVo* getJewelryParamCfgByIndex(uint32_t index);
};

} // namespace config
