/*
 * Turns item types, amounts and effects into what the views show. The digits of a type carry its
 * meaning: division picks out the kind, and the remainder by 100 gives a gem's grade. heldAmount()
 * is the one place that decides where an amount comes from, a money field or the bag, and
 * getNumByType() only adds the wording.
 */
#include "stores/ItemHelpers.h"

#include "config/CommonData.h"
#include "config/StaticLookups.h"
#include "platform/core/Numbers.h"
#include "platform/utils/StringUtils.h"
#include "stores/BagCustomItems.h"
#include "stores/CityWarCustomData.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/MentorPools.h"
#include "stores/StoreLimitItems.h"
#include "stores/UnityCustonRoles.h"

namespace stores {

std::string MoneyUtils::coinsChange(int64_t coins) {
    // Exactly 1,000,000 is still written out. 12,345,678 becomes 1234万, as the division drops the
    // rest.
    return coins > 1'000'000 ? std::to_string(coins / 10'000) + "万" : std::to_string(coins);
}

bool ItemSortUtil::isItemJewelry(int32_t type) {
    // The first two digits of a six-digit type, so 150000 to 169999 and 210000 to 249999 match.
    const int32_t kind = type / 10'000;
    return kind == 15 || kind == 16 || (kind >= 21 && kind <= 24);
}

bool ItemSortUtil::isItemJewelryById(int32_t id) {
    const ItemVo* item = CustomPools::bagCustomItems().getAllItemVoById(id);
    return item && isItemJewelry(item->type);
}

std::string EquipUtil::getEquipValueString(int32_t type, int32_t value) {
    static constexpr int32_t percentages[] = {5, 6, 7, 8, 17, 18, 32, 33, 39, 41, 42};
    if (std::find(std::begin(percentages), std::end(percentages), type) == std::end(percentages))
        return std::to_string(value);
    // These values are in hundredths of a percent: 1234 gives 12.34%, and 5 gives 0.05% through
    // the padding zero. For -5 the whole part is 0 and loses its sign, so the minus is added
    // separately.
    const std::string digits = std::to_string(std::abs(value % 100));
    return (value < 0 && value > -100 ? "-" : "") + std::to_string(value / 100) +
           (digits.size() < 2 ? ".0" : ".") + digits + "%";
}

std::string EquipUtil::getEquipEffectString(int32_t effectId) {
    const auto& effects = CustomPools::staticData().equipEffect;
    const config::EquipEffectVo* own = effects.find(effectId);
    if (!own) return "";
    // The first of each hundred describes them all.
    const config::EquipEffectVo* first = effects.find(effectId / 100 * 100 + 1);
    // Effect 305 takes its description from 301 but keeps its own name and value; without a 301
    // the description is empty.
    std::string text = own->name + "：" + (first ? first->des : "");
    // With `valueType` 1 the value is in hundredths of a percent, so 250 means 2.5%.
    const std::string value =
        own->valueType == 1 ? platform::numberText(own->value / 100.0) + "%" : std::to_string(own->value);
    platform::StringUtils::fill(text, "@1@", value);
    return text;
}

int64_t ItemUtil::heldAmount(int32_t type) {
    // An empty record stands in until the hero's arrives, so that the table below needs no null
    // checks.
    static const auto nobody = platform::make<PlayerVo>();
    const config::PlayerVo* known = stores::hero();
    const PlayerVo& hero = known ? *known : *nobody;
    const auto& guild = CustomPools::unityCustomRoles().unityInfo;
    // Built anew at each call, because the amounts change. A type that is not listed here is
    // counted in the bag.
    const std::pair<int32_t, int64_t> amounts[] = {
        {1, hero.exp},
        {2, hero.coins},
        {3, guild ? guild->proffer : 0},
        {4, hero.ticket},
        {5, hero.cash},
        {7, CustomPools::mentorPools().curMentorScore},
        {8, StoreLimitItems::getInstance().moneyScore},
        {54, CityWarCustomData::getInstance().cityWarValue},
    };
    for (const auto& [kind, amount] : amounts)
        if (kind == type) return amount;
    return CustomPools::bagCustomItems().getNumByType(type);
}

std::string ItemUtil::getNumByType(int32_t type) {
    const int64_t amount = heldAmount(type);
    const std::string_view money = config::moneyTypeName(type);
    // Coins are the only money that is shortened. Other money is written in full, and a type that
    // is neither money nor a known item gives an empty text.
    if (type == 2) return MoneyUtils::coinsChange(amount).append(money);
    if (!money.empty()) return std::to_string(amount).append(money);
    const config::ItemStaticVo* item = config::ItemConfig::getItemStaticData(type);
    return item ? std::to_string(amount) + " 个 " + item->name : "";
}

Ref<ItemVo> ItemUtil::moneyToItem(int32_t amount, int32_t moneyType) {
    static constexpr std::pair<int32_t, int32_t> types[] = {{2, ItemVo::ITEM_COINS_TYPE},
                                                            {4, ItemVo::ITEM_TIKETS_TYPE},
                                                            {5, ItemVo::ITEM_CASH_TYPE},
                                                            {7, ItemVo::ITEM_MENTOR_SCORE}};
    const auto item = platform::make<ItemVo>();
    item->amount = amount;
    // A money type outside the table leaves the item with the type of a new ItemVo.
    for (const auto& [money, type] : types)
        if (money == moneyType) item->type = type;
    return item;
}

Ref<ItemVo> ItemUtil::expToItem(int32_t amount) {
    const auto item = platform::make<ItemVo>();
    item->amount = amount;
    item->type = ItemVo::ITEM_EXP_TYPE;
    return item;
}

std::optional<int32_t> ItemUtil::rightTopNum(const ItemVo& item) {
    if (ItemSortUtil::isEquip(item.type) || ItemSortUtil::isPetStone(item.type)) return item.level;
    // The last two digits are the grade: 400105 gives 5.
    if (ItemSortUtil::isStone(item.type) || ItemSortUtil::isShowNumItem(item.type)) return item.type % 100;
    return std::nullopt;
}

bool ItemUtil::isTimeOut(const ItemVo& item) {
    // `lifeTime` is in seconds and the server's clock in milliseconds. An item with 0 does not
    // expire; others do as soon as that second is reached.
    return item.lifeTime != 0 && item.lifeTime <= config::CommonData::systemDate / 1000;
}

} // namespace stores
