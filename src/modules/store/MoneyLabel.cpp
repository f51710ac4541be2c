/*
 * Shows the held amount of one money type as a labelled number. It reads the amount once when
 * built, then again at each updateMoney event and whenever setMoney switches the type. The digits
 * mode picks the full number or the shortened text.
 */
#include "modules/store/MoneyLabel.h"

#include "stores/BagLinks.h"
#include "stores/ItemHelpers.h"
#include "widgets/View.h"

namespace modules::store {

static constexpr double captionGap = 6, widthInLetters = 5;

MoneyLabel::MoneyLabel(std::string caption, int32_t moneyType, Digits digits)
    : PropertyLabel(std::move(caption), "0", fontSize(), colours::title, colours::white, captionGap),
      moneyType_(moneyType),
      digits_(digits) {}

void MoneyLabel::construct() {
    PropertyLabel::construct();
    setShowValueBg(true);
    setBgWidth(widthInLetters * fontSize());
    // The event tells of later changes; the direct call below fills in the first amount.
    stores::RoleLinkManager::updateMoney.on(this, &MoneyLabel::updateMoney);
    updateMoney();
}

void MoneyLabel::setMoney(std::string_view caption, int32_t moneyType) {
    moneyType_ = moneyType;
    setLabel(caption);
    // Reads moneyType_, so the new type has to be stored before this call.
    updateMoney();
}

void MoneyLabel::updateMoney() {
    const int64_t held = stores::ItemUtil::heldAmount(moneyType_);
    setValue(digits_ == Digits::all ? std::to_string(held) : stores::MoneyUtils::coinsChange(held));
}

} // namespace modules::store
