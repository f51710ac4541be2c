// A caption and how much the hero has of one kind of money. It follows his money by itself.
#pragma once

#include "widgets/Labels.h"

namespace modules::store {

class MoneyLabel final : public widgets::PropertyLabel {
public:
    enum class Digits { all, abbreviated };
    MoneyLabel(std::string caption, int32_t moneyType, Digits digits = Digits::all);
    void construct() override;

    void setMoney(std::string_view caption, int32_t moneyType);

private:
    void updateMoney();

    int32_t moneyType_;
    Digits digits_;
};

} // namespace modules::store
