// The kinds of prepaid cards, the texts for the gateway's order states, and the account's card orders.
#pragma once

#include "platform/data/Value.h"
#include "stores/Store.h"

#include <cstdint>
#include <string>
#include <vector>

namespace modules::recharge {

struct RechargeVo {
    int32_t id;                        // also the number of its picture
    std::string_view card;             // the gateway's code
    std::vector<int32_t> supportValue; // face values in yuan; none: any amount
    std::string des;                   // markup
};

struct RechargeHistoryVo {
    int32_t id = 0;
    std::string orderId; // the card number
    std::string createData, orderStaus;
};

struct RechargeData {
    static RechargeData& getInstance() { return stores::theStore<RechargeData>(); }

    // The ids of the kinds that accept an amount, ascending. There is always one.
    static std::vector<int32_t> getShowCards(int32_t amount);
    static const RechargeVo* getRechargeVoById(int32_t id);
    // The gateway's state of an order. What is neither a number nor its text is an unknown error, and must
    // not read as 0, which means paid.
    static int32_t statusCode(const platform::Value& status);
    static std::string statusText(int32_t code);

    const RechargeHistoryVo* getHistory(int32_t id) const;

    int32_t currentValue = 0; // the amount of a card payment, in yuan
    std::vector<RechargeHistoryVo> historyArr;
};

} // namespace modules::recharge
