// The functions of Services.h that concern items.

#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "net/messages/ItemMessages.h"
#include "platform/utils/StringUtils.h"
#include "world/Equipment.h"
#include "world/Services.h"

namespace world {

using config::ItemVo;
using net::Protocol;
using Reply = net::ItemOperateReceive;

namespace {

constexpr int32_t weaponSlot = 4;
constexpr int32_t plainStack = 99; // for item types that the table lacks

struct ItemIds {
    int32_t last = 1'000'000;
};

void sendRecord(Player& player, int32_t action, const Ref<ItemVo>& item) {
    player.send<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
        vo.action = action;
        vo.items = {item};
    });
}

void sendMove(Player& player, int32_t action, const ItemVo& item, int32_t slot) {
    player.send<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
        vo.action = action;
        vo.param1 = item.id;
        vo.param3 = slot * 1000;
    });
    // A figure's weapon is the item's type with one more digit.
    if (slot == weaponSlot)
        setAttribute(player, Attribute::WEAPON, action == Reply::EQUIP ? item.type * 10 : 0);
    applyEquipment(player);
}

constexpr std::pair<int32_t, Money> monies[] = {{ItemVo::ITEM_COINS_TYPE, Money::coins},
                                                {ItemVo::ITEM_TIKETS_TYPE, Money::gift},
                                                {ItemVo::ITEM_CASH_TYPE, Money::ingots},
                                                {ItemVo::ITEM_MENTOR_SCORE, Money::mentorScore}};

bool payOut(Player& player, int32_t type, int32_t amount) {
    for (const auto& [moneyType, money] : monies) {
        if (type != moneyType) continue;
        give(player, money, amount);
        return true;
    }
    if (type == ItemVo::ITEM_EXP_TYPE) giveExp(player, amount);
    return type == ItemVo::ITEM_EXP_TYPE;
}

int32_t stackSize(int32_t type) {
    const auto* const row = config::Pools::staticData().itemCfg.find(type);
    return row ? std::max(row->amount_limit, 1) : plainStack;
}

Ref<ItemVo> emptyStack(World& world, int32_t type) {
    const auto item = platform::make<ItemVo>();
    item->id = ++world.state<ItemIds>().last;
    item->type = type;
    item->maxAmount = stackSize(type);
    if (const auto* const row = config::Pools::staticData().itemCfg.find(type))
        item->color = uint32_t(row->itemcolor);
    rollEquipment(*item);
    return item;
}

Ref<ItemVo> firstItem(const Player& player, const std::function<bool(const ItemVo&)>& fits) {
    for (const auto& item : player.items)
        if (fits(*item)) return item;
    return nullptr;
}

} // namespace

bool hasRoom(const Player& player, const Goods& goods) {
    const auto* const row = config::VipConfig::getVipStaticVo(vipLevel(player));
    int64_t cells = 0;
    for (const auto& [type, amount] : goods) {
        if (type == ItemVo::ITEM_EXP_TYPE ||
            std::ranges::count(monies, type, &std::pair<int32_t, Money>::first))
            continue;
        int32_t left = amount;
        for (const auto& item : player.items)
            if (item->type == type && item->position == IN_BAG) left -= item->maxAmount - item->amount;
        cells += (std::max(left, 0) + stackSize(type) - 1) / stackSize(type);
    }
    const auto taken =
        std::ranges::count(player.items, IN_BAG, [](const auto& item) { return item->position; });
    return cells == 0 || !row || taken + cells <= row->packageamounts;
}

bool checkRoom(Player& player, const Goods& goods) {
    const bool fits = hasRoom(player, goods);
    if (!fits) showHint(player, "背包已满");
    return fits;
}

Ref<ItemVo> giveItem(Player& player, int32_t type, int32_t amount) {
    if (payOut(player, type, amount)) return nullptr;
    Ref<ItemVo> stack;
    while (amount > 0) {
        stack = firstItem(player, [&](const ItemVo& item) {
            return item.type == type && item.position == IN_BAG && item.amount < item.maxAmount;
        });
        const bool isNew = !stack;
        if (isNew) stack = emptyStack(player.world, type);
        const int32_t added = std::min(amount, stack->maxAmount - stack->amount);
        stack->amount += added;
        amount -= added;
        if (isNew)
            addItem(player, stack);
        else
            sendRecord(player, Reply::SYNCNUM, stack);
    }
    return stack;
}

Goods prizesFor(const Player& player, std::string_view prizes) {
    using platform::StringUtils;
    Goods goods;
    for (const std::string& prize : StringUtils::split(prizes, "_")) {
        int32_t type = 0, amount = 1;
        if (std::sscanf(prize.c_str(), "%d*%d", &type, &amount) < 1 || type <= 0) continue;
        const auto* const row = config::Pools::staticData().itemCfg.find(type);
        const int32_t sex = player.role->sex == 0 ? 1 : 2;
        if (!row || row->req_sex == 0 || row->req_sex == sex) goods.emplace_back(type, amount);
    }
    return goods;
}

void givePrizes(Player& player, std::string_view prizes) {
    for (const auto& [type, amount] : prizesFor(player, prizes)) giveItem(player, type, amount);
}

void addItem(Player& player, const Ref<ItemVo>& item) {
    if (item->id <= 0) item->id = ++player.world.state<ItemIds>().last;
    item->position = IN_BAG;
    item->ownerid = uint32_t(player.id());
    player.items.push_back(item);
    sendItem(player, item);
}

void addGoods(Player& player, const Ref<ItemVo>& item) {
    if (item->maxAmount == 1)
        addItem(player, item);
    else
        giveItem(player, item->type, item->amount);
}

void sendItem(Player& player, const Ref<ItemVo>& item) {
    sendRecord(player, Reply::ADD, item);
    if (item->position != IN_BAG) applyEquipment(player);
}

Ref<ItemVo> findItem(const Player& player, int32_t id) {
    return firstItem(player, [&](const ItemVo& item) { return item.id == id; });
}

Ref<ItemVo> wornItem(const Player& player, int32_t slot) {
    return firstItem(player, [&](const ItemVo& item) { return item.position == slot && slot != IN_BAG; });
}

int32_t countItems(const Player& player, int32_t type) {
    int32_t count = 0;
    for (const auto& item : player.items)
        if (item->type == type && item->position == IN_BAG) count += item->amount;
    return count;
}

bool takeItems(Player& player, int32_t type, int32_t amount) {
    if (amount < 0 || countItems(player, type) < amount) return false;
    for (const auto& item : std::vector(player.items)) {
        if (item->type != type || item->position != IN_BAG) continue;
        const int32_t taken = std::min(amount, item->amount);
        removeItem(player, *item, taken);
        amount -= taken;
    }
    return true;
}

void removeItem(Player& player, ItemVo& item, int32_t amount) {
    if (amount <= 0) return;
    const Ref<ItemVo> stack(&item);
    if (amount >= item.amount) unequip(player, item.position);
    item.amount -= std::min(amount, item.amount);
    sendRecord(player, item.amount ? Reply::SYNCNUM : Reply::DROP, stack);
    if (item.amount == 0) std::erase(player.items, stack);
}

void equip(Player& player, ItemVo& item, int32_t slot) {
    if (slot == 0) slot = item.type / 10'000 - 10;
    unequip(player, slot);
    item.position = slot;
    sendMove(player, Reply::EQUIP, item, slot);
}

void unequip(Player& player, int32_t slot) {
    const auto worn = wornItem(player, slot);
    if (!worn) return;
    worn->position = IN_BAG;
    sendMove(player, Reply::UNEQUIP, *worn, slot);
}

} // namespace world
