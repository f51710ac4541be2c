/*
 * Builds prices, compares them with what the hero holds and words them for the player. The factory
 * functions here fix the money type, and only giftThenIngots() sets the flag that lets gift money
 * count beside ingots; held() and text() both read that flag. affords() is the step that shows a
 * hint, so the other calls can be made freely while drawing.
 */
#include "widgets/Price.h"

#include "net/messages/ItemMessages.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "widgets/HintView.h"
#include "widgets/ItemLooks.h"

namespace widgets {

using net::MoneyType;
using stores::ItemUtil;

namespace {

constexpr int32_t HONOUR = 54; // the one money type whose hint does not use its plain name

} // namespace

Price Price::coins(int64_t amount) {
    return Price(MoneyType::COINS_TYPE, amount);
}

Price Price::giftMoney(int64_t amount) {
    return Price(MoneyType::TIKETS_TYPE, amount);
}

Price Price::ingots(int64_t amount) {
    return Price(MoneyType::CASH_TYPE, amount);
}

Price Price::giftThenIngots(int64_t amount) {
    return Price(MoneyType::CASH_TYPE, amount, true);
}

Price Price::times(int64_t count) const {
    int64_t total = 0;
    // A product too large for 64 bits becomes INT64_MAX instead of wrapping round to a small or
    // negative price that would look affordable.
    if (__builtin_mul_overflow(amount_, count, &total)) total = INT64_MAX;
    return Price(type_, total, giftFirst_);
}

int64_t Price::held() const {
    return ItemUtil::heldAmount(type_) + (giftFirst_ ? ItemUtil::heldAmount(MoneyType::TIKETS_TYPE) : 0);
}

std::string Price::text() const {
    const int64_t gift = giftFirst_ ? std::min(amount_, ItemUtil::heldAmount(MoneyType::TIKETS_TYPE)) : 0;
    // With 1 gift money held, a price of 3 is worded as 1 gift money and 2 ingots. Both parts are
    // built without the flag, so the recursion ends after one level.
    if (gift > 0)
        return giftMoney(gift).text() + (gift < amount_ ? "和" + ingots(amount_ - gift).text() : "");
    const std::string money(config::moneyTypeName(type_));
    return std::to_string(amount_) + (money.empty() ? " 个 " + itemName(type_) : money);
}

std::string Price::shortageHint() const {
    if (type_ == HONOUR) return "荣誉值不足";
    const std::string money(config::moneyTypeName(type_));
    return money.empty() ? itemName(type_) + "数量不足" : money + "不足";
}

bool affords(const Price& price, std::string_view otherHint) {
    if (price.affordable()) return true;
    // While the line is lost nobody knows what the hero has.
    if (stores::hero()) HintView::hint(otherHint.empty() ? price.shortageHint() : std::string(otherHint));
    return false;
}

} // namespace widgets
