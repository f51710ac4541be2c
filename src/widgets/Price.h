// What something costs, and whether the hero can pay it. The servers take the money; the client only checks.
//
//     const Price price = Price::giftThenIngots(minutesLeft);
//     if (!affords(price)) return;                       // has shown "元宝不足"
//     ask(this, "花费" + price.text() + ",快速冷却吗?", …);
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace widgets {

class Price {
public:
    static Price coins(int64_t amount);
    static Price giftMoney(int64_t amount);
    // Payable with ingots only.
    static Price ingots(int64_t amount);
    // A price in ingots that gift money pays as far as it goes.
    static Price giftThenIngots(int64_t amount);
    // What it costs to end a wait at once: one for each minute that has begun, paid as giftThenIngots().
    static Price toSkipWait(int64_t seconds) { return giftThenIngots((seconds + 59) / 60); }
    // In a money type as tables and servers name it. A number that is no money type is an item type.
    static Price of(int32_t moneyType, int64_t amount) { return Price(moneyType, amount); }

    [[nodiscard]] Price times(int64_t count) const;
    int64_t amount() const { return amount_; }
    // What the hero has to pay it with.
    int64_t held() const;
    // Shows no hint: for colouring a price or enabling a button.
    bool affordable() const { return amount_ <= held(); }

    // "100铜币", "3 个 还魂丹". Gift money and ingots are named as they would be paid: "1礼金和2元宝".
    std::string text() const;
    // "元宝不足", "还魂丹数量不足".
    std::string shortageHint() const;

private:
    Price(int32_t type, int64_t amount, bool giftFirst = false)
        : type_(type), amount_(amount), giftFirst_(giftFirst) {}

    int32_t type_;
    int64_t amount_;
    bool giftFirst_;
};

// Whether the hero can pay. If not, the player sees the price's usual hint, or the one given here.
[[nodiscard]] bool affords(const Price& price, std::string_view otherHint = {});

} // namespace widgets
