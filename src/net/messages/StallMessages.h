// The consignment market: putting goods up for sale, searching and buying.
#pragma once

#include "config/ItemRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

struct StallSend {
    static constexpr int32_t ADD_GOODS = 1;
    static constexpr int32_t DEL_GOODS = 2;
    static constexpr int32_t MODIFY_MONEY = 3;
    static constexpr int32_t MODIFY_BOOTH = 4;
    static constexpr int32_t BUY_GOODS = 5;
    static constexpr int32_t QUERY_BOOTH_INFO = 6; // the hero's own goods
    static constexpr int32_t QUERY_BOOTH_LIST = 7;
    static constexpr int32_t NOTIFY_USER_EXIT = 8;
    static constexpr int32_t NOTIFY_USER_ONLINE = 9;
    static constexpr int32_t OFFLINE_BOOTH = 10;
    static constexpr int32_t MODIFY_OWNER_LEV = 11;
    static constexpr int32_t SEARCH_LIST = 12;
    static constexpr int32_t RESELL = 13;
};

// Goods that one page of the buyer's list shows; 0 before it is built. The consignment store derives from
// this.
struct ConsignRows {
    inline static int32_t buyRows = 0;
};

struct StallHead {
    int32_t action = 0; // a StallSend code
    int32_t result = 0; // 2: failed; of a search: how many goods were found
    int32_t ownerID = 0, playerID = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0;

protected:
    void payload(Wire& w);
};
struct StallSendVo : SendVo, StallHead {
    StallSendVo() : SendVo(Protocol::MSG_STALL) {}
    platform::Ref<config::StallItemVo> item; // the goods, or the bounds of a search

    void layout(Wire& w) override;
};
struct StallReceiveVo : ReceiveVo, StallHead {
    Checked<platform::Ref<config::StallItemVo>> msg;

    void layout(Wire& w) override;
};

} // namespace net
