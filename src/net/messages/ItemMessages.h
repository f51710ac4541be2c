// Items: what the hero does with them, what he gets and loses, the forge, the mall's limited goods and NPC
// shops.
#pragma once

#include "config/ItemRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// Kinds of money, in requests, costs and prices.
struct MoneyType {
    static constexpr int32_t COINS_TYPE = 2;  // copper coins
    static constexpr int32_t TIKETS_TYPE = 4; // gift money
    static constexpr int32_t CASH_TYPE = 5;   // ingots
    static constexpr int32_t MENTOR_SCORE = 7;
    static constexpr int32_t PET_SCORE = 10;
};

// Keys of the static table of given items.
struct GiveItemType {
    static constexpr int32_t GIVEITEM_MENTORFB = 1; // drops shown for the mentorship dungeon: "type*amount_…"
    static constexpr int32_t GIVEEXP_COUNT_DAY = 2;
    static constexpr int32_t GIVE_INTEGRAL_SHOWITEM =
        3; // goods of the weekly consumption points, of the same form
    static constexpr int32_t POSTBAR_VIEW_LEVEL = 4;    // level for reading the forum
    static constexpr int32_t POSTBAR_SENDMSG_LEVEL = 5; // level for writing in it
    static constexpr int32_t JEWELRY_STRENGTH_TIME = 6; // strengthening levels that jewelry for sale shows
};

struct ItemChildSendVo {
    int32_t id = 0;
    int32_t amont = 0;
};
struct ItemSendVo : SendVo {
    static constexpr int32_t BUY_ITEM = 1;  // from the open shop; params: item type, NPC, amount
    static constexpr int32_t SALE_ITEM = 2; // params: item, none, amount
    static constexpr int32_t DROP_ITEM = 3;
    static constexpr int32_t USE = 4; // also puts on; param1: the slot
    static constexpr int32_t EQUIP = 5;
    static constexpr int32_t UNEQUIP = 6; // one element without id; param1: the position
    static constexpr int32_t SYNCHRO_UNLOCK = 47;
    static constexpr int32_t VIEWITEMINFO = 65;
    static constexpr int32_t GETINFO = 101;     // param2: the owner
    static constexpr int32_t ANIMALINFO = 105;  // a pet's or mount's record; param2: the owner
    static constexpr int32_t REQUEST_BAG = 120; // the reservoirs of health and mana
    static constexpr int32_t BUYHPMPBAG = 121;  // params: health and mana to add
    static constexpr int32_t USEHPMPBAG = 122;  // param1: 1 health, 2 mana

    explicit ItemSendVo(int32_t action = 0) : SendVo(Protocol::OPERATE_ITEMS), action(action) {}
    int32_t action;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0;
    std::vector<ItemChildSendVo> itemChildSendVos;

    void layout(Wire& w) override;
};

struct OperateItemReceiveVo : ReceiveVo {
    int32_t action = 0;                                     // an ItemOperateReceive code
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0; // put on and taken off: the item, its position
    Checked<platform::Ref<config::ItemVo>> items;

    void layout(Wire& w) override;
};
struct ItemOperateReceive {
    static constexpr int32_t USE = 4;
    static constexpr int32_t DROP = 3;
    static constexpr int32_t EQUIP = 5;
    static constexpr int32_t UNEQUIP = 6;
    static constexpr int32_t REQUEST_SPLITITEM = 7;
    static constexpr int32_t REQUEST_COMBINEITEM = 8;
    static constexpr int32_t DROPEQUIP = 18;
    static constexpr int32_t SYNCNUM = 25;
    static constexpr int32_t TRADEPACKIDX = 43;
    static constexpr int32_t CHGPACKIDX = 44;
    static constexpr int32_t SYNCHRO_UNLOCK = 47;
    static constexpr int32_t USESCUESS = 57;
    static constexpr int32_t VIEWITEMINFO = 65;
    static constexpr int32_t SEND_END = 99;
    static constexpr int32_t ADD = 100;
    static constexpr int32_t GETINFO = 101;
    static constexpr int32_t DEAL = 102;
    static constexpr int32_t PETEQUIP = 113;
    static constexpr int32_t CHGPOSFAIL = 116;
};

// An item's details.
struct ItemDetailReceive : RecordVo<config::ItemVo> {
    void layout(Wire& w) override;
};

// The forge's requests, each followed by its success and its failure.
struct BuildEquipActionType {
    static constexpr int32_t MSGCOMPOUND_EQUIPCREATE = 5;
    static constexpr int32_t MSGCOMPOUND_EQUIPCREATE_SUC = 6;
    static constexpr int32_t MSGCOMPOUND_EQUIPCREATE_FAL = 7;
    static constexpr int32_t MSGCOMPOUND_EQUIP_LEVUP = 62;
    static constexpr int32_t MSGCOMPOUND_EQUIP_LEVUP_SUC = 63;
    static constexpr int32_t MSGCOMPOUND_EQUIP_LEVUP_FAIL = 64;
    static constexpr int32_t MSGCOMPOUND_EMBED_TAKEOUTGEM = 70;
    static constexpr int32_t MSGCOMPOUND_EMBED_TAKEOUTGEM_SUC = 71;
    static constexpr int32_t MSGCOMPOUND_EMBED_TAKEOUTGEM_FAIL = 72;
    static constexpr int32_t SGCOMPOUND_GEM_LEVUP = 73;
    static constexpr int32_t MSGCOMPOUND_GEM_LEVUP_SUC = 74;
    static constexpr int32_t MSGCOMPOUND_GEM_LEVUP_FAIL = 75;
    static constexpr int32_t MSGCOMPOUND_EQUIP_BLEND = 104;
    static constexpr int32_t MSGCOMPOUND_EQUIP_BLEND_SUC = 105;
    static constexpr int32_t MSGCOMPOUND_EQUIP_BLEND_FAIL = 106;
    static constexpr int32_t MSGCOMPOUND_EQUIP_EVOLVE = 116;
    static constexpr int32_t MSGCOMPOUND_EQUIP_EVOLVE_SUCC = 117;
    static constexpr int32_t MSGCOMPOUND_EQUIP_EVOLVE_FAIL = 118;
    static constexpr int32_t MSGCOMPOUND_EQUIP_EMBED = 122;
    static constexpr int32_t MSGCOMPOUND_EQUIP_EMBED_SUCC = 123;
    static constexpr int32_t MSGCOMPOUND_EQUIP_EMBED_FAIL = 124;
    static constexpr int32_t MSGCOMPOUND_EQUIP_NEEDLEV_UP = 130;
    static constexpr int32_t MSGCOMPOUND_EQUIP_NEEDLEV_SUC = 131;
    static constexpr int32_t MSGCOMPOUND_EQUIP_NEEDLEV_FAIL = 132;
    static constexpr int32_t MSGCOMPOUND_EQUIP_WASH = 133;
    static constexpr int32_t MSGCOMPOUND_EQUIP_WASH_SUC = 134;
    static constexpr int32_t MSGCOMPOUND_EQUIP_WASH_FAIL = 135;
    static constexpr int32_t MSGCOMPOUND_EQUIP_WASH_SAVE = 136;
    static constexpr int32_t MSGCOMPOUND_EQUIP_WASH_SAVE_SUC = 137;
    static constexpr int32_t MSGCOMPOUND_EQUIP_WASH_SAVE_FAIL = 138;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_STRONG = 140;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_STRONG_SUCCESS = 141;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_STRONG_FAIL1 = 142;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_STRONG_FAIL2 = 143;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG = 144;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG_SUCCESS = 145;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG_FAIL = 146;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE = 147;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE_SUCCESS = 148;
    static constexpr int32_t MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE_FAIL = 149;
};

struct BuildEquipItem {
    int32_t id = 0, amount = 0;
};
struct BuildEquip {
    int32_t action = 0;
    int32_t eId = 0; // what is worked on
    int32_t param = 0;
    Checked<BuildEquipItem> items; // of a recast: the result

protected:
    void payload(Wire& w);
};
struct BuildEquipSendVo : SendVo, BuildEquip {
    BuildEquipSendVo(int32_t action = 0, int32_t eId = 0, int32_t param = 0) : SendVo(Protocol::MSG_EQUIP) {
        this->action = action;
        this->eId = eId;
        this->param = param;
    }
    void layout(Wire& w) override { payload(w); }
};
struct BuildEquipReceiveVo : ReceiveVo, BuildEquip {
    void layout(Wire& w) override { payload(w); }
};

struct StoreActionType {
    static constexpr uint32_t GET_LIMIT_INFO = 1;
    static constexpr uint32_t BUY_SHOP = 2;
    static constexpr uint32_t BUY_SHOP_MONEY_SCORE = 4; // paid with consumption points
};
struct StoreLimitSendVo : SendVo {
    explicit StoreLimitSendVo(int32_t action = 0) : SendVo(Protocol::MSG_GET_LIMIT_DATA), action(action) {}
    int32_t action;
    uint32_t id = 0; // key of the goods in their static table
    uint32_t num = 0;
    uint32_t type = 0; // of the item that they sell

    void layout(Wire& w) override;
};
struct StoreLimitReceiveVo : ReceiveVo {
    uint32_t action = 0;
    uint32_t error = 0; // 0 success, 1 not bought, 2 asked too often
    std::vector<platform::Ref<config::StoreSellVo>> items;

    bool askedTooOften() const { return action == StoreActionType::GET_LIMIT_INFO && error == 2; }
    void layout(Wire& w) override;
};

struct NpcShopReceiveVo : ReceiveVo {
    static constexpr int32_t UPDATE_SHOP = 2;
    static constexpr int32_t NORMAL_SHOP_OPEN = 3;

    int32_t action = 0;
    int32_t npcId = 0, npcType = 0;
    std::string npcName;
    std::vector<platform::Ref<config::NpcShopItemVo>> items;

    void layout(Wire& w) override;
};

} // namespace net
