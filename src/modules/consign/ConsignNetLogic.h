// The market's requests, and the command for their answers.
#pragma once

#include <cstdint>

namespace net {
struct StallReceiveVo;
}

namespace modules::consign {

namespace ConsignNetLogic {
void askBuyData(int32_t page); // from 1, with the filter of BuyData
void askSellData();
void resell(int32_t id, int32_t price);
void buyItem(int32_t sellerId, int32_t id, int32_t count);
void delItem(int32_t id);
// False when an earlier offer still waits for its answer.
bool addItem(int32_t bagItemId, int32_t totalPrice, int32_t count);
} // namespace ConsignNetLogic

void consignCommond(const net::StallReceiveVo& answer);

} // namespace modules::consign
