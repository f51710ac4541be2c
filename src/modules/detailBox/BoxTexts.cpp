/*
 * Turns an item record, its table row and the hero's state into the strings that the detail boxes
 * show. Views ask for one part at a time, and an empty string or list tells them to leave that
 * part out. isGoods decides whether attributes and effects come from the table row or from the
 * item's own fields. Colours are put into the markup here, so names that come from data are
 * escaped before they are joined to it. The functions only read their records, except checkStone,
 * which writes sockets into the item it is given.
 */
#include "modules/detailBox/BoxTexts.h"

#include "config/CommonData.h"
#include "config/StaticLookups.h"
#include "config/TimeHelpers.h"
#include "modules/equip/EquipFormulaLogic.h"
#include "modules/equip/EquipScoreLogic.h"
#include "modules/skill/EatFilterLogic.h"
#include "net/messages/ItemMessages.h"
#include "stores/BagCustomItems.h"
#include "stores/DetailsCommon.h"
#include "stores/ItemHelpers.h"
#include "stores/RankItems.h"
#include "widgets/Formats.h"
#include "widgets/SuspendeBoxVo.h"
#include "widgets/View.h"

namespace modules::detailBox::BoxTexts {

using config::ItemConfig;
using config::ItemStaticVo;
using config::ItemVo;
using config::PlayerVo;
using std::to_string;
using stores::CustomPools;
using stores::EquipUtil;
using stores::ItemSortType;
using stores::ItemSortUtil;

namespace {

// The item's row, or an empty one.
const ItemStaticVo& rowOf(const ItemVo& item) {
    // One shared empty row stands in for a missing one, so callers can read its fields without a
    // null check and the returned reference outlives the call.
    static const auto none = make<ItemStaticVo>();
    const ItemStaticVo* const row = item.itemStaticVo();
    return row ? *row : *none;
}

std::string title(const ItemVo& item) {
    // Jewelry takes its plus from its strengthening record, other items from their level. Level 7
    // appends "  +7", while 0 appends nothing.
    const int32_t plus =
        ItemSortUtil::isItemJewelry(item.type) ? item.getJewelryStrengthSusLevvel() : item.level;
    return escapeMarkup(rowOf(item).name) + (plus > 0 ? "  +" + to_string(plus) : "");
}

// With the difference to the piece that the hero wears in the same slot.
std::string score(const ItemVo& item) {
    const auto& equipment = CustomPools::roleCustomsItmes();
    // A worn piece would be compared with itself, so it shows its stored score and no difference.
    if (equipment.isEquipInRole(item.id)) return "评分:" + to_string(item.score);
    // Without an owner the score is worked out by the score logic, otherwise the one stored in the
    // record counts.
    const int64_t own = item.ownerid == 0 ? int64_t(equip::EquipScoreLogic::getItemScore(item)) : item.score;
    const std::string text = "评分:" + to_string(own);
    const ItemVo* const worn = equipment.getItemVoByPos(ItemSortUtil::getEquipPos(item.type));
    if (!worn) return text;
    // The arrow carries the sign and std::abs drops it from the number: 120 against a worn 100
    // gives "↑20", 80 gives "↓20".
    const int64_t gain = own - worn->score;
    return text + inColour(colours::green, (gain > 0 ? "↑" : "↓") + to_string(std::abs(gain)));
}

std::string requiredSex(const ItemStaticVo& row, const PlayerVo* hero) {
    if (row.req_sex == 0) return "";
    // The table counts the sexes from 1 and the hero's record from 0, hence the + 1: a row with 1
    // fits a hero with 0. With no hero loaded the text is not marked red.
    return redIf(hero && row.req_sex != int32_t(hero->sex) + 1, row.req_sex == 1 ? "男" : "女");
}

std::string expiry(const ItemVo& item) {
    // A lifeTime of 0 stands for an item that does not expire, and the empty text hides the line.
    if (item.lifeTime == 0) return "";
    const std::string date = config::UtcUtil::getDateStr(item.lifeTime, "YY年MM月DD日hh:mm");
    return "过期时间：" + inColour(stores::ItemUtil::isTimeOut(item) ? colours::red : colours::green, date);
}

// Reuses three texts of the head for the amounts of a life or mana pack. It overwrites them, so it
// has to run after head has filled in the usual level and binding.
void describePack(Head& head, const std::string& name, int32_t perUse, int64_t stored, int64_t capacity) {
    head.level = name + " +" + to_string(perUse) + "/次";
    head.bind = "不可出售";
    head.score = "当前：" + inColour(colours::green, outOf(stored, capacity));
}

// The amount of an item that stands for money or experience; empty for others.
std::string moneyAmount(const ItemVo& item) {
    switch (item.type) {
    case ItemVo::ITEM_CASH_TYPE:
        return to_string(item.amount) + "元宝";
    case ItemVo::ITEM_COINS_TYPE:
        return stores::MoneyUtils::coinsChange(item.amount) + "铜";
    case ItemVo::ITEM_TIKETS_TYPE:
        return to_string(item.amount) + "礼金";
    case ItemVo::ITEM_MENTOR_SCORE:
        return to_string(item.amount) + "师德";
    case ItemVo::ITEM_EXP_TYPE:
        return to_string(item.amount) + "经验";
    }
    // Empty tells head to keep the required level in place of an amount.
    return "";
}

// Empty for an attribute without a name.
std::string attributeLine(int32_t type, int32_t value) {
    const std::string name(EquipUtil::getEquipAttString(type));
    return name.empty() ? "" : name + ": +" + EquipUtil::getEquipValueString(type, value);
}

std::string attributeOfGoods(const ItemVo& item, int32_t packed, int32_t attribute) {
    // The packed table value supplies just the attribute's type. The amount comes from the formula
    // for the item's level and type, where `attribute` is 1 for the first and 2 for the second.
    const auto type = int32_t(EquipUtil::getEquipTypeValue(uint32_t(packed)).first);
    return attributeLine(type, equip::EquipFormulaLogic::getBaseAtt(item.level, item.type, attribute));
}

std::string winners(const config::RankActivityVo& ranking, const config::RankPrizeVo& prize) {
    // endTime is in seconds and systemDate in milliseconds. The cast comes before the
    // multiplication because the product would not fit into 32 bits.
    if (int64_t(ranking.endTime) * 1000 > config::CommonData::systemDate) return "尚未截止";
    std::string names;
    // Ranks count from 1 and the list from 0, so both ends are clamped to keep rank - 1 inside the
    // list. A prize for ranks 4 to 10 with six names reads ranks 4 to 6, which are indexes 3 to 5.
    // Ranks with an empty name are passed over.
    const int32_t last = std::min(prize.rankNumMax, int32_t(ranking.names.size()));
    for (int32_t rank = std::max(prize.rankNumMin, 1); rank <= last; ++rank)
        if (const std::string& name = ranking.names[size_t(rank - 1)]; !name.empty())
            names += (names.empty() ? "" : "，") + escapeMarkup(name);
    return names;
}

} // namespace

Head head(const ItemVo& item, uint32_t source) {
    const ItemStaticVo& row = rowOf(item);
    const PlayerVo* const hero = stores::hero();
    Head head;
    head.title = title(item);
    // A colour of 0 in the record means that it has none of its own, and the row's colour is used.
    head.quality = item.color != 0 ? int32_t(item.color) : row.itemcolor;
    head.level = redIf(hero && row.req_userlevel > int32_t(hero->level), "Lv" + to_string(row.req_userlevel));
    // Values other than 0 and 1 leave the text empty, so nothing is said about binding.
    head.bind = item.isBind == 0 ? "非绑定" : item.isBind == 1 ? "绑定" : "";
    head.expiry = expiry(item);
    if (ItemSortUtil::isEquip(item.type)) {
        head.score = score(item);
        head.sex = requiredSex(row, hero);
    }
    if (hero && item.type == ItemSortType::HP_ITEMSORT)
        describePack(head, "生命", skill::EatFilterLogic::getHpEveryTime(), hero->curHpBag,
                     hero->curMaxHpBag);
    if (hero && item.type == ItemSortType::MP_ITEMSORT)
        describePack(head, "法力", skill::EatFilterLogic::getMpEvetyTime(), hero->curMpBag,
                     hero->curMaxMpBag);
    // This step comes last because it overrides what was set above: mail and store items say
    // nothing about binding, and money or experience shows its amount where the required level
    // would stand.
    if (source == SuspendeBoxType::ITEM_MAIL || source == SuspendeBoxType::STORE_ITEM) {
        head.bind.clear();
        if (std::string amount = moneyAmount(item); !amount.empty()) head.level = std::move(amount);
    }
    return head;
}

bool isGoods(uint32_t source) {
    return source == SuspendeBoxType::STORE_ITEM || source == SuspendeBoxType::ITEM_MAIL ||
           source == SuspendeBoxType::NPC_SHOP || source == SuspendeBoxType::UNITY_STOCK ||
           source == SuspendeBoxType::UNITY_STOCK_OPERA;
}

std::vector<std::string> attributeLines(const ItemVo& item, uint32_t source) {
    const ItemStaticVo& row = rowOf(item);
    std::vector<std::string> lines;
    if (isGoods(source))
        lines = {attributeOfGoods(item, row.itemBase1, 1), attributeOfGoods(item, row.itemBase2, 2)};
    else
        lines = {attributeLine(item.baseAttType, item.baseAttValue),
                 attributeLine(item.baseAttType1, item.baseAttValue1)};
    // attributeLine returns an empty text for an attribute without a name. Dropping those here
    // keeps blank lines out of the box and lets a piece with one attribute yield one line.
    std::erase(lines, "");
    return lines;
}

std::string effects(const ItemVo& item, uint32_t source) {
    const int32_t first = isGoods(source) ? rowOf(item).itemAddition2 : item.equipEffect1;
    const int32_t second = isGoods(source) ? rowOf(item).itemAddition3 : item.equipEffect2;
    // The second effect depends on the first: without a first one nothing is shown.
    if (first <= 0) return "";
    return EquipUtil::getEquipEffectString(first) +
           (second > 0 ? "<br>" + EquipUtil::getEquipEffectString(second) : "");
}

void checkStone(ItemVo& item, int32_t quality) {
    const auto isUsable = [](int32_t socket) { return socket > 0 && socket != ItemConfig::CLOSE_STONE; };
    // Quality 3 calls for two sockets, 4 for four, and 5 or more for six; below 3 the result is
    // not positive and nothing changes. With quality 4, one gem and one closed socket, three are
    // missing: the closed one is opened and two are appended.
    auto missing = (std::min(quality, 5) - 2) * 2 - std::ranges::count_if(item.stones, isUsable);
    for (int32_t& socket : item.stones)
        if (socket == ItemConfig::CLOSE_STONE && missing > 0) {
            socket = ItemConfig::OPEN_STONE;
            --missing;
        }
    for (; missing > 0; --missing) item.stones.push_back(ItemConfig::OPEN_STONE);
}

int32_t wornPieces(int32_t suitId, uint32_t source) {
    const auto belongs = [suitId](const auto& item) {
        return item->id > 0 && rowOf(*item).suit_id == suitId;
    };
    // Only the details of another player count that player's pieces, and they count as 0 while no
    // player is loaded. Other requests look at the hero's own equipment.
    if (source != SuspendeBoxType::PLAYERDETAIL)
        return int32_t(std::ranges::count_if(CustomPools::roleCustomsItmes().items(), belongs));
    const auto& player = stores::detailsCommon().player;
    return player ? int32_t(std::ranges::count_if(player->equips, belongs)) : 0;
}

Attempts attempts(const ItemVo& jewel, uint32_t source) {
    // Mail counts as goods elsewhere, but its jewelry shows the attempts kept in its own record.
    // Other goods have none made yet, and the number allowed is read from a table text, or is 0 if
    // the row is missing.
    if (!isGoods(source) || source == SuspendeBoxType::ITEM_MAIL)
        return {jewel.getJewelryCurLevel(), jewel.getJewelryTotalLevel()};
    const auto* const row =
        CustomPools::staticData().giveItems.find(net::GiveItemType::JEWELRY_STRENGTH_TIME);
    return {0, row ? toInt(platform::parseNumber(row->items)) : 0};
}

// A pearl's description holds placeholders, any text between two "@", for the rate of its level.
std::string getRealDes(const ItemVo& item) {
    // A copy, so that filling in the rate leaves the table row as it is.
    std::string text = rowOf(item).des;
    const auto* const pearl = CustomPools::staticData().levPearl.find(item.level);
    if (!pearl || !ItemSortUtil::isItemPearl(item.type)) return text;
    // Dividing by 100.0 instead of 100 keeps the fraction: a table value of 150 is a rate of 1.5.
    const std::string rate = inColour(0x06b3fb, "+" + platform::numberText(pearl->pearl / 100.0) + "%");
    for (size_t start = text.find('@'); start != text.npos; start = text.find('@', start)) {
        const size_t end = text.find('@', start + 1);
        // A last "@" without a partner ends the search and stays in the text.
        if (end == text.npos) break;
        text.replace(start, end - start + 1, rate);
    }
    return text;
}

std::string price(const ItemVo& item, uint32_t source) {
    if (source == SuspendeBoxType::ITEM_MAIL) return "";
    // The cast yields null for a record that is not a shop entry, and such an item falls back to
    // the row's price_out even in an NPC shop.
    const auto* const goods = dynamic_cast<const config::NpcShopItemVo*>(&item);
    if (goods && source == SuspendeBoxType::NPC_SHOP)
        return to_string(goods->buyPrice) + escapeMarkup(goods->getMoneyTypeString());
    return to_string(rowOf(item).price_out) + "铜";
}

std::string rankingPrizes(int32_t rankingId) {
    constexpr int32_t mostPlacesNamed = 10;
    const auto* const ranking = stores::RankActivityData::getInstance().getItemById(rankingId);
    const auto* const row = CustomPools::staticData().rank.find(rankingId);
    if (!ranking || !row) return "";
    std::string text =
        "获奖名单：<br>" + platform::TimerUtils::getDateTime(ranking->endTime * 1000.0) + "截止";
    // The prize column joins the ids of prize rows with "_". An id without a row is skipped and
    // the others still appear.
    for (const std::string& id : StringUtils::split(row->prize, "_")) {
        const auto* const prize = CustomPools::staticData().rankPrize.find(toInt(platform::parseNumber(id)));
        if (!prize) continue;
        const int32_t first = prize->rankNumMin, last = prize->rankNumMax;
        const std::string places = to_string(first) + (first == last ? "" : " - " + to_string(last));
        text += "<br><br>第" + places + "名奖励：" + prize->prize;
        // The difference is one less than the number of places: ranks 1 to 10 differ by 9 and get
        // their winners listed, ranks 1 to 11 differ by 10 and do not.
        if (last - first < mostPlacesNamed) text += "<br>获奖者：" + winners(*ranking, *prize);
    }
    return text;
}

} // namespace modules::detailBox::BoxTexts
