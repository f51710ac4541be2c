// What the servers tell about items: in bags, on the ground, in shops and on the market.
#pragma once

#include "config/BaseVo.h"

namespace config {

struct ItemStaticVo;

// One item of a package that lies on the map.
struct PickItemVo : BaseVo {
    static constexpr uint32_t MONEY = 100;

    int32_t posX = -1; // pixels, after it is scattered
    int32_t posY = -1;
    int32_t packageID = -1;
    uint32_t color = 0; // quality, or MONEY
    uint32_t index = 0; // in the package
    bool lock = false;  // flies to its place, or was asked for
    int64_t lockedAt = 0;

    void setLock();

    void fields(Fields& f) override;
};

// An item in a bag, depot, equipment slot, mail, prize list or shop.
struct ItemVo : BaseItemVo {
    // Item types that stand for money and points in lists of prizes.
    static constexpr int32_t ITEM_CASH_TYPE = 350006;
    static constexpr int32_t ITEM_COINS_TYPE = 350004;
    static constexpr int32_t ITEM_TIKETS_TYPE = 350005;
    static constexpr int32_t ITEM_EXP_TYPE = 350010;
    static constexpr int32_t ITEM_MENTOR_SCORE = 510050;

    int32_t maxAmount = 0;
    int32_t position = -1; // slot, -1 for none
    int32_t level = 0;     // strengthening
    // Two random attributes: code and value.
    int32_t baseAttType = 0, baseAttValue = 0;
    int32_t baseAttType1 = 0, baseAttValue1 = 0;
    int32_t equipEffect1 = 0, equipEffect2 = 0;
    int32_t price = 0;
    int32_t score = 0;
    int32_t sex = 0;
    uint32_t timeType = 0;
    uint32_t lifeTime = 0;               // ends at this server time in seconds, 0: never
    uint32_t dwJewelryStrengthInfo = 0;  // bit i: step i + 1 succeeded
    uint32_t dwJewelryStrengthCount = 0; // steps in all * 100 + steps tried
    std::vector<int32_t> stones;         // gem sockets: a gem's type, ItemConfig::OPEN_STONE or CLOSE_STONE

    // The row of its type, or null.
    ItemStaticVo* itemStaticVo() const;
    bool isHasStone() const;
    int32_t getNullStone() const; // open, empty sockets
    // Of one step, from 1: -1 there is none, 0 not tried yet, 1 succeeded, 2 failed.
    int32_t getJewelryStrengthStatu(int32_t step) const;
    int32_t getJewelryStrengthSusLevvel() const; // steps that succeeded
    int32_t getJewelryCurLevel() const { return static_cast<int32_t>(dwJewelryStrengthCount % 100); }
    int32_t getJewelryTotalLevel() const { return static_cast<int32_t>(dwJewelryStrengthCount / 100); }

    void fields(Fields& f) override;
    Ref<ItemVo> clone() const { return copyOf(*this); }
};

// An NPC shop's entry.
struct NpcShopItemVo : ItemVo {
    int32_t buyPrice = 0;
    int32_t labelType = 0;
    int32_t leftAmount = 0;
    int32_t moneyType = 0;
    int32_t money2Type = 0;
    int32_t buyPrice2 = 0;

    // Name of its currency, which may itself be an item; "" when there is none.
    std::string getMoneyTypeString() const;

    void fields(Fields& f) override;
};

// Name of a kind of money, and of an attribute of equipment; "" for another number.
std::string_view moneyTypeName(int32_t moneyType);
std::string_view attributeName(int32_t attribute);

// An entry of a stall or of the market. The pairs of min and max bound a buy order or a search.
struct StallItemVo : BaseItemVo {
    enum StallType : int32_t { SELL = 1, BUY = 2 };

    int32_t stallId = 0;
    std::string ownerName;
    int32_t price = 0;
    int32_t count = 0, maxCount = 0;
    int32_t index = 0;
    int32_t stoneCount = 0;
    uint32_t startTime = 0;
    int32_t stallType = 0;
    int32_t moneyType = 0;
    int32_t deposit = 0;
    int32_t fusionCount = 0;
    int32_t grow = 0;
    int32_t level = 0;
    uint32_t goodsType = 0;
    int32_t sex = 0;
    int32_t minLev = 0, maxLev = 0;
    int32_t minColor = 0, maxColor = 0;
    int32_t minJob = 0, maxJob = 0;
    int32_t minType = 0, maxType = 0, maxItemType = 0;
    int32_t nAddLev = 0;

    ItemStaticVo* itemStaticVo() const;

    void fields(Fields& f) override;
};

// A limited offer of the mall.
struct StoreSellVo : BaseItemVo {
    uint32_t num = 0;   // on offer
    bool isBuy = false; // the player has bought it

    void fields(Fields& f) override;
};

} // namespace config
