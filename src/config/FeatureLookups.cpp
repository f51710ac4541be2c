/*
 * Answers the features' questions about cards, flight, mounts, stories, recipes and jewelry from
 * the static tables. Each call searches the tables anew and keeps nothing, and the rows handed out
 * are the tables' own, not copies. What depends on the player comes in through callbacks for the
 * held card, the current mount and whether the djinni is open; one that is not set counts as no
 * card, no mount or not open. Texts are built in two stages: a row supplies the template, then its
 * placeholders are filled with names or computed values.
 */
#include "config/FeatureLookups.h"

#include "config/Descriptions.h"
#include "config/ItemRecords.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "platform/text/Markup.h"
#include "platform/utils/StringUtils.h"

#include <cmath>
#include <set>

namespace config {

using platform::coloured;
using platform::StringUtils;
using platform::Value;

namespace {

StaticData& data() {
    return Pools::staticData();
}

bool contains(const PokerConfig::Types& types, uint32_t type) {
    return std::find(types.begin(), types.end(), type) != types.end();
}

// The last two digits of a combo field are not part of the combo's key: 1203 leads to combo 12. A
// field of 0 is an empty slot, and a number outside 1 to 4 is treated the same way.
const PokerComboCfgVo* comboOf(const PokerTypeCfgVo& card, uint32_t number) {
    const uint32_t combos[] = {card.combo1, card.combo2, card.combo3, card.combo4};
    const uint32_t combo = number >= 1 && number <= 4 ? combos[number - 1] : 0;
    return combo ? PokerConfig::getPokerComboVo(combo / 100) : nullptr;
}

// Describes a combo from the point of view of one card, so that card is left out of the list of
// partners. An unknown card or an empty slot gives a single space, not an empty text.
std::string comboText(uint32_t cardType, uint32_t number, const PokerConfig::Types& highlighted,
                      const std::map<uint32_t, int32_t>& pearls) {
    const PokerTypeCfgVo* card = PokerConfig::getPokerTypeVo(cardType);
    const PokerComboCfgVo* combo = card ? comboOf(*card, number) : nullptr;
    if (!combo) return " ";

    std::string names;
    for (const std::string& piece : StringUtils::split(combo->cardIds, "_")) {
        const uint32_t type = static_cast<uint32_t>(Value(piece).integer());
        if (type == cardType) continue;
        if (!names.empty()) names += "、";
        const PokerTypeCfgVo* partner = PokerConfig::getPokerTypeVo(type);
        if (!partner) continue;
        // A pearl entry wins over the highlighting: such a partner is red with its number, the
        // others green or grey.
        if (const auto pearl = pearls.find(type); pearl != pearls.end())
            names += coloured("#ff0000", partner->name + "[+" + std::to_string(pearl->second) + "]");
        else
            names += coloured(contains(highlighted, type) ? "#00ff00" : "#666666", partner->name);
    }
    std::string text = combo->name + "：" + combo->desr;
    StringUtils::fill(text, "@1@", names);
    return text;
}

std::optional<PokerConfig::HeldCard> held(uint32_t cardId) {
    return PokerConfig::heldCard ? PokerConfig::heldCard(cardId) : std::nullopt;
}

} // namespace

PokerTypeCfgVo* PokerConfig::getPokerTypeVo(uint32_t cardType) {
    return data().pokerTypeCfg.find(cardType);
}

PokerComboCfgVo* PokerConfig::getPokerComboVo(uint32_t comboId) {
    return data().pokerComboCfg.find(comboId);
}

PokerStarCfgVo* PokerConfig::getPokerStarVo(uint32_t star) {
    return data().pokerStarCfg.find(star);
}

std::string PokerConfig::getComboDesr(uint32_t cardType, uint32_t combo, const Types& highlighted) {
    return comboText(cardType, combo, highlighted, {});
}

// Starts from a card the player holds, which supplies both its type and the pearls; a card that is
// not held gives the same single space as an empty slot.
std::string PokerConfig::getComboDesrById(uint32_t cardId, uint32_t combo, const Types& highlighted) {
    const auto card = held(cardId);
    return card ? comboText(card->cardType, combo, highlighted, card->pearls) : " ";
}

bool PokerConfig::isComboItem(uint32_t typeId, uint32_t cardType) {
    const PokerTypeCfgVo* card = getPokerTypeVo(cardType);
    for (uint32_t number = 1; card && number <= 4; ++number) {
        const PokerComboCfgVo* combo = comboOf(*card, number);
        if (!combo) continue;
        const auto types = StringUtils::split(combo->cardIds, "_");
        // Whole pieces are compared, so 12 is not found in "112_45". Unlike in the description,
        // the card's own type counts as well if the combo lists it.
        if (std::find(types.begin(), types.end(), std::to_string(typeId)) != types.end()) return true;
    }
    return false;
}

std::string PokerConfig::getLadderDes(uint32_t cardType, const Types& highlighted) {
    const PokerTypeCfgVo* card = getPokerTypeVo(cardType);
    if (!card || card->ladder_poker_type == 0) return "无";
    // The partner's type is also what the highlighting is looked up by, so the colour is right
    // even if the partner has no row and its name stays empty.
    const uint32_t partnerType = static_cast<uint32_t>(card->ladder_poker_type);
    const PokerTypeCfgVo* partner = getPokerTypeVo(partnerType);
    const uint32_t effect = static_cast<uint32_t>(card->ladder_effect_value);

    std::string text = card->ladderDes;
    StringUtils::fill(
        text, "@1@",
        coloured(contains(highlighted, partnerType) ? "#00ff00" : "#666666", partner ? partner->name : ""));
    // One number holds both attribute and amount: 3000250 is attribute 3 with an amount of 250.
    // The amount must therefore stay below a million.
    StringUtils::fill(text, "@2@",
                      std::string(attributeName(static_cast<int32_t>(effect / 1'000'000))) +
                          std::to_string(effect % 1'000'000));
    return text;
}

std::string PokerConfig::getPokerSkillDes(uint32_t cardId, uint32_t cardType, uint32_t skillId) {
    const auto card = held(cardId);
    const PokerTypeCfgVo* type = getPokerTypeVo(cardType);
    // The star of the held card decides; for a card the player lacks it is the star its type
    // begins with, and 0 if the type is unknown too.
    return getOtherPokerSkillDes(card ? card->star : type ? type->star_init : 0, skillId);
}

std::string PokerConfig::getOtherPokerSkillDes(uint32_t star, uint32_t skillId) {
    const SkillCfgVo* skill = data().skillCfg.find(skillId);
    if (!skill) return "";
    // The number in each placeholder is a code for getPokerSkillPropByType, so "@100@" shows the
    // star itself.
    return fillPlaceholders(skill->skillEffectDes, [&](int32_t code, int32_t) {
        return platform::numberText(getPokerSkillPropByType(static_cast<uint32_t>(code), star, *skill));
    });
}

// Computes one value of a skill at a given star. With base 2000, step field 10050 and star 3, code
// 101 gives (2000 + 2 * 50) / 100 = 21.
double PokerConfig::getPokerSkillPropByType(uint32_t code, uint32_t star, const SkillCfgVo& skill) {
    // A step field says in its first digit whether the value grows (1) or falls (2), and in its last four by
    // how much with each star.
    const auto value = [star](int32_t base, int32_t growth, double stepUnit, bool whole, double unit) {
        const uint32_t field = static_cast<uint32_t>(growth);
        const char mode = std::to_string(field).front();
        // The first star is the base, so star 3 adds two steps. Star 0 is caught because the
        // subtraction is unsigned and would wrap round to a huge number.
        double step = field % 10'000 * double(star > 1 ? star - 1 : 0) / stepUnit;
        // The sum of the steps is cut, not each step: at star 4 a step of 400 in units of 1000
        // makes 1.2 and counts as 1, where cutting each one first would give 0.
        if (whole) step = std::trunc(step);
        const double start = static_cast<uint32_t>(base);
        return mode == '1' ? (start + step) / unit : mode == '2' ? (start - step) / unit : start;
    };
    switch (code) {
    case 100:
        return star;
    case 101:
        return value(skill.status_power, skill.status_add, 1, false, 100);
    case 102:
        return value(skill.stay_sec, skill.stay_sec_add, 1, true, 1);
    case 103:
        return value(skill.cdTime, skill.cdTimeAdd, 1000, true, 1);
    case 104:
        return value(skill.active_time, skill.action_time_add, 1, true, 1);
    default:
        return 0;
    }
}

FlyOrderCfgVo* FlyStaticConfig::getOrderById(uint32_t order) {
    return data().flyOrderCfg.find(order);
}

FlyPosCfgVo* FlyStaticConfig::getPosByIndex(uint32_t index) {
    return data().flyPosCfg.find(index);
}

FlyLevCfgVo* FlyStaticConfig::getLevByOrderLev(uint32_t order, uint32_t level) {
    // Order and level share one key: order 3, level 7 is row 307. Levels must stay below 100 or
    // they would run into the next order.
    return data().flyLevCfg.find(order * 100 + level);
}

bool FlyStaticConfig::isSkilled(uint32_t order, uint32_t level) {
    const FlyLevCfgVo* row = getLevByOrderLev(order, level);
    return row && row->magicin1 > 0;
}

// Looks for the order's trouble row and returns its level without the order: row 311 gives 11 for
// order 3. 0 means that the order has none.
uint32_t FlyStaticConfig::getTroubleLevByOrder(uint32_t order) {
    for (const auto& [key, row] : data().flyLevCfg)
        if (row->lev / 100 == order && row->isTrouble == 1) return row->lev % 100;
    return 0;
}

uint32_t FlyStaticConfig::getOrderMaxLev(uint32_t order) {
    const uint32_t trouble = getTroubleLevByOrder(order);
    // The trouble row comes right after the last ordinary level, so trouble at 11 means a maximum
    // of 10. Without one the answer is 0, which is not a usable level.
    return trouble ? trouble - 1 : 0;
}

uint32_t FlyStaticConfig::getMaxOrder() {
    uint32_t most = 0;
    for (const auto& [key, row] : data().flyOrderCfg) most = std::max(most, row->id);
    return most;
}

// The immortal form of a stage that the mount has outgrown; the stage itself where the table has none.
static MriageStaticVo* grown(MriageStaticVo* row, bool djinniOpen, const PetVo* mount) {
    constexpr uint32_t firstMount = 661'090; // never reached by advancing
    const auto immortal = [&] {
        // The immortal table is searched by the id of the ordinary stage, not by its immortalId.
        MriageStaticVo* form = data().immortalCfg.find(row->id);
        if (form) row = form;
    };
    if (!row) return nullptr;
    // The first mount has level 0, which the test by level below leaves out, so it depends on the
    // djinni being open instead.
    if (row->level == 0 && row->id == firstMount && djinniOpen) immortal();
    // A mount given by the caller, such as another player's, takes precedence over the current
    // one. With neither, no stage counts as outgrown.
    if (!mount && MriageStaticConfig::curMount) mount = MriageStaticConfig::curMount();
    // With a djinni of 3, the stages of level 1 to 3 turn immortal and level 4 does not. The level
    // is widened so that the comparison stays signed.
    if (mount && row->level > 0 && int64_t(row->level) <= mount->djinni) immortal();
    return row;
}

MriageStaticVo* MriageStaticConfig::getMriageById(uint32_t id, bool djinniOpen, const PetVo* mount) {
    MriageStaticVo* found = data().mriageCfg.find(id);
    // An immortal id is accepted as well and leads back to its ordinary stage. Which form is
    // returned is still decided by `grown`, so the row's id may differ from the one asked for.
    if (!found)
        for (const auto& [key, row] : data().mriageCfg)
            if (!found && static_cast<uint32_t>(row->immortalId) == id) found = row;
    return grown(found, djinniOpen, mount);
}

MriageStaticVo* MriageStaticConfig::getMriageByLevel(uint32_t level, bool djinniOpen, const PetVo* mount) {
    // Compares the level of the ordinary stage and takes the first match; only then may the
    // immortal form replace it.
    for (const auto& [key, row] : data().mriageCfg)
        if (row->level == level) return grown(row, djinniOpen, mount);
    return nullptr;
}

// The name, like the texts and the skill below, is that of the form `grown` picks, so it can
// change for the same id as the mount advances.
std::string MriageStaticConfig::getNameById(uint32_t id, bool djinniOpen, const PetVo* mount) {
    const MriageStaticVo* row = getMriageById(id, djinniOpen, mount);
    return row ? row->name : "";
}

std::string MriageStaticConfig::getIntroduceById(uint32_t id, bool djinniOpen, const PetVo* mount) {
    const MriageStaticVo* row = getMriageById(id, djinniOpen, mount);
    return row ? row->introduce : "";
}

std::string MriageStaticConfig::getModeById(uint32_t id, bool djinniOpen, const PetVo* mount) {
    const MriageStaticVo* row = getMriageById(id, djinniOpen, mount);
    return row ? row->getMode : "";
}

uint32_t MriageStaticConfig::getSkillId(uint32_t id, bool djinniOpen, const PetVo* mount) {
    const MriageStaticVo* row = getMriageById(id, djinniOpen, mount);
    return row ? row->skillId : 0;
}

uint32_t MriageStaticConfig::getMaxLevel() {
    uint32_t most = 0;
    for (const auto& [key, row] : data().mriageCfg) most = std::max(most, row->level);
    return most;
}

// Level 0 is left out, so the first mount is not among them.
std::vector<uint32_t> MriageStaticConfig::getLowLevelIds(uint32_t level) {
    std::vector<uint32_t> ids;
    for (const auto& [key, row] : data().mriageCfg)
        if (row->level > 0 && row->level <= level) ids.push_back(row->id);
    return ids;
}

// Picks the same rows in the same order as getLowLevelIds, so the two lists match entry by entry.
std::vector<uint32_t> MriageStaticConfig::getLowImmortalIds(uint32_t level) {
    std::vector<uint32_t> ids;
    for (const auto& [key, row] : data().mriageCfg)
        if (row->level > 0 && row->level <= level) ids.push_back(row->immortalId);
    return ids;
}

std::vector<int32_t> MriageStaticConfig::getMriageIds(uint32_t kind) {
    std::vector<int32_t> ids;
    // The last three digits of the id tell the kinds apart: 661090 ends in 90 and is kind 0, while
    // an id ending in 500 or more is kind 1. Any other kind finds nothing.
    for (const auto& [key, row] : data().mriageCfg)
        if (kind == (row->id % 1000 < 500 ? 0 : 1)) ids.push_back(row->id);
    std::sort(ids.begin(), ids.end());
    return ids;
}

// Kind 0 comes first and kind 1 after it, each in ascending order; the list as a whole need not be
// sorted.
std::vector<int32_t> MriageStaticConfig::getAllIds() {
    std::vector<int32_t> ids = getMriageIds(0);
    const std::vector<int32_t> special = getMriageIds(1);
    ids.insert(ids.end(), special.begin(), special.end());
    return ids;
}

std::vector<int32_t> MriageStaticConfig::getAdvanceUpOneIds(uint32_t level) {
    std::vector<int32_t> ids = getAllIds();
    const bool open = isOpenDjinni && isOpenDjinni();
    // Keeps everything up to one level above the given one, level 0 included: for level 4 that is
    // 0 to 5. The level is read from the form getMriageById returns, while the id kept is the
    // ordinary one.
    std::erase_if(ids, [&](int32_t id) {
        const MriageStaticVo* row = getMriageById(static_cast<uint32_t>(id), open);
        return !row || row->level > level + 1;
    });
    return ids;
}

StoryStaticVo* StoryFbStaticConfig::getCfgById(uint32_t id) {
    return data().storyFbCfg.find(id);
}

std::vector<int32_t> StoryFbStaticConfig::storyIds() {
    // Several rows may share a value; the set leaves each once and in ascending order, here and
    // for the maps below.
    std::set<int32_t> ids;
    for (const auto& [key, row] : data().storyFbCfg) ids.insert(row->id);
    return {ids.begin(), ids.end()};
}

std::vector<int32_t> StoryFbStaticConfig::storyMapids() {
    std::set<int32_t> ids;
    for (const auto& [key, row] : data().storyFbCfg) ids.insert(row->mapid);
    return {ids.begin(), ids.end()};
}

std::string StoryFbStaticConfig::getBigMapName(int32_t mapId) {
    const auto stories = getStoryInfoByMapid(mapId);
    // The first row speaks for the whole map; a map without stories gets a fixed text, so the
    // result is not empty for lack of a row.
    return stories.empty() ? "地图名字" : stories.front()->mapName;
}

std::vector<StoryStaticVo*> StoryFbStaticConfig::getStoryInfoByMapid(int32_t mapId) {
    std::vector<StoryStaticVo*> rows;
    for (const auto& [key, row] : data().storyFbCfg)
        if (static_cast<int32_t>(row->mapid) == mapId) rows.push_back(row);
    return rows;
}

// Each icon appears once, in the order in which the map's stories first use it; unlike the lists
// of ids above, it is not sorted.
std::vector<int32_t> StoryFbStaticConfig::getLittleMap(int32_t mapId) {
    std::vector<int32_t> icons;
    for (const StoryStaticVo* story : getStoryInfoByMapid(mapId))
        if (std::find(icons.begin(), icons.end(), story->icon) == icons.end()) icons.push_back(story->icon);
    return icons;
}

EquipBuildStaticVo* EquipBuildConfig::getEquipBuildStaticVoById(int32_t recipeId) {
    return data().peifangtype.find(recipeId);
}

JewelryCfgVo* JewelryConfig::getJewelryCfgById(uint32_t id) {
    return data().jewelryCfg.find(id);
}

// Searched by the row's index, not by the id of a piece of jewelry as above.
JewelryParmVo* JewelryConfig::getJewelryParamCfgByIndex(uint32_t index) {
    return data().jewelryParmCfg.find(index);
}

} // namespace config
