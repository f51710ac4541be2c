#include "modules/djinni/DjinniLogic.h"

#include "config/FeatureLookups.h"
#include "config/RoleRecords.h"
#include "config/StaticLookups.h"
#include "modules/djinni/DjinniData.h"
#include "modules/djinni/DjinniOrders.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "platform/core/Numbers.h"
#include "platform/text/Markup.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"
#include "widgets/Ask.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

namespace modules::djinni::DjinniLogic {

using config::FlyLevCfgVo;
using config::FlyStaticConfig;
using platform::coloured;
using stores::CustomPools;
using stores::EquipUtil;

namespace {

// The point at which the hero stands, or null.
const FlyLevCfgVo* heroPoint() {
    const net::FlyRoleVo* const rank = heroRank();
    return rank ? FlyStaticConfig::getLevByOrderLev(rank->order, rank->level) : nullptr;
}

bool hasItems(const FlyLevCfgVo& point) {
    return std::cmp_greater_equal(stores::countInBag(int32_t(point.itemType)), point.need_exp_item);
}

bool hasExperience(const FlyLevCfgVo& point) {
    return std::cmp_greater_equal(stores::hero()->exp, point.need_exp);
}

bool hasLevel(const FlyLevCfgVo& point) {
    return std::cmp_greater_equal(stores::hero()->level, point.need_user_lev);
}

std::string itemShortage(const FlyLevCfgVo& point) {
    return widgets::itemName(int32_t(point.itemType)) + "数量不足";
}

std::string heading(std::string_view text) {
    return coloured("#fffc00", text);
}

std::string attributeLines(const FlyLevCfgVo& point) {
    std::string lines;
    for (const uint32_t code :
         {point.baseattr1, point.baseattr2, point.baseattr3, point.baseattr4, point.baseattr5}) {
        if (code == 0) continue;
        const auto [type, value] = EquipUtil::getEquipTypeValue(code);
        lines += std::string(EquipUtil::getEquipAttString(int32_t(type))) + " +" +
                 EquipUtil::getEquipValueString(int32_t(type), int32_t(value)) + "\n";
    }
    return lines;
}

std::string bookLines(const FlyLevCfgVo& point) {
    std::string lines;
    if (point.magicin1 == 0) return lines;
    for (const uint32_t id : {point.magicin1, point.magicin2})
        if (const auto* const book = CustomPools::staticData().skillCheats.find(int32_t(id)))
            lines += book->getDes(1);
    return lines;
}

std::vector<std::string> bonusTexts(std::initializer_list<size_t> numbers,
                                    std::initializer_list<size_t> percentages) {
    std::vector<std::string> texts;
    const auto& reply = CustomPools::flyRoles().flyPropVo;
    if (!reply) return texts;
    for (const size_t index : numbers) texts.push_back(std::to_string(reply->params[index]));
    for (const size_t index : percentages)
        texts.push_back(platform::numberText(reply->params[index] / 100.0) + "%");
    return texts;
}

} // namespace

bool isCanBless(bool showHint) {
    const FlyLevCfgVo* const point = heroPoint();
    if (!point) return false;
    const net::FlyRoleVo& rank = *heroRank();
    if (rank.level >= FlyStaticConfig::getTroubleLevByOrder(rank.order))
        return widgets::refuse("对应级的祝福值已满", showHint);
    if (rank.bless >= point->bless_max) {
        const bool isLastPoint = rank.level >= FlyStaticConfig::getOrderMaxLev(rank.order) &&
                                 rank.order >= FlyStaticConfig::getMaxOrder();
        return widgets::refuse(isLastPoint ? "进阶祝福值已满" : "对应级的祝福值已满", showHint);
    }
    if (djinniData().isCostItem && !hasItems(*point)) return widgets::refuse(itemShortage(*point), showHint);
    if (!djinniData().isCostItem && !hasExperience(*point)) return widgets::refuse("经验不足", showHint);
    return hasLevel(*point) || widgets::refuse("人物等级不足", showHint);
}

bool isCanTestTrouble(bool showHint) {
    const net::FlyRoleVo* const rank = heroRank();
    if (!rank) return false;
    if (rank->level < FlyStaticConfig::getTroubleLevByOrder(rank->order))
        return widgets::refuse("渡劫等级不足", showHint);
    const FlyLevCfgVo* const point = heroPoint();
    if (!point) return false;
    if (!hasLevel(*point)) return widgets::refuse("人物等级不足", showHint);
    if (point->need_trouble_lev > rank->order) return widgets::refuse("请先开启仙位再进行雷劫", showHint);
    return hasExperience(*point) || widgets::refuse("经验不足", showHint);
}

bool isCanTrouble(bool showHint) {
    if (!isCanTestTrouble(showHint)) return false;
    const FlyLevCfgVo& point = *heroPoint();
    if (hasItems(point)) return true;
    const config::ShopVo* const goods = config::GoodsConfig::getShopVoByType(int32_t(point.itemType));
    if (!goods) return widgets::refuse(itemShortage(point), showHint);
    // The price is that of all the items, whatever the bag holds of them.
    const int64_t price = int64_t(goods->price) * point.need_exp_item;
    return widgets::Price::ingots(price).affordable() || widgets::refuse("元宝不足", showHint);
}

bool isOrderBlessFull() {
    const net::FlyRoleVo* const rank = heroRank();
    if (!rank) return false;
    const uint32_t top = FlyStaticConfig::getOrderMaxLev(rank->order);
    if (rank->level != top) return rank->level > top;
    return heroPoint() && rank->bless >= heroPoint()->bless_max;
}

bool isCurBlessPoint(uint32_t order, uint32_t level) {
    const net::FlyRoleVo* const rank = heroRank();
    return heroPoint() && rank->order == order && rank->level == level &&
           rank->bless < heroPoint()->bless_max;
}

std::string getPropStr(uint32_t order, uint32_t level) {
    const FlyLevCfgVo* const point = FlyStaticConfig::getLevByOrderLev(order, level);
    std::string text;
    if (!point) return text;
    if (const std::string lines = attributeLines(*point); !lines.empty())
        text += heading("增加属性：") + "\n" + coloured("#00fe00", lines) + "\n";
    if (const std::string lines = bookLines(*point); !lines.empty())
        text += heading("技能奖励：") + "\n" + coloured("#00fcff", lines) + "\n\n";
    if (point->need_user_lev > 0)
        text += heading("需要等级：") + coloured("#ffffff", "LV " + std::to_string(point->need_user_lev));
    return text;
}

std::vector<std::string> getAccumulationProp1() {
    return bonusTexts({0, 1, 2, 3}, {4, 5, 6, 7});
}

std::vector<std::string> getAccumulationProp2() {
    return bonusTexts({}, {8, 9, 10, 15, 16, 17});
}

uint32_t getAccumulationAtt() {
    constexpr size_t combatPower = 14;
    const auto& reply = CustomPools::flyRoles().flyPropVo;
    return reply ? uint32_t(reply->params[combatPower]) : 0;
}

std::string getFlyExpStr(const config::PlayerVo& player) {
    const net::FlyRoleVo* const rank = heroRank();
    if (const auto* const order = rank ? FlyStaticConfig::getOrderById(rank->order) : nullptr)
        return "成功渡劫" + coloured("#ff0000", "[" + order->name + "]") + "可升级";
    return widgets::outOf(player.exp, config::LevelExpConfig::getRoleUpLevelExp(player.level));
}

} // namespace modules::djinni::DjinniLogic
