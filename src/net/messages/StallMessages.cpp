#include "net/messages/StallMessages.h"

#include "config/events/ConsignEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::StallItemVo;

void StallHead::payload(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(ownerID, playerID, param1, param2, param3, param4);
}

void StallSendVo::layout(Wire& w) {
    payload(w);
    if (!item) item = platform::make<StallItemVo>();
    StallItemVo& goods = *item;
    switch (action) {
    case StallSend::ADD_GOODS: {
        uint32_t sell = StallItemVo::SELL;
        w.u32s(goods.goodsType, goods.id, goods.price);
        w.u16(goods.count);
        w.skip(6);
        w.u32s(goods.moneyType, sell);
        w.skip(12);
        break;
    }
    case StallSend::DEL_GOODS:
        w.u32s(goods.id, goods.goodsType);
        w.skip(12);
        break;
    case StallSend::BUY_GOODS:
        w.u32s(goods.type, goods.id, goods.count, goods.price);
        w.closing(goods.name);
        break;
    case StallSend::SEARCH_LIST:
        w.u16(goods.goodsType);
        w.u16(goods.stallType);
        w.u32s(goods.minLev, goods.maxLev, goods.minColor, goods.maxColor);
        w.u32s(goods.minJob, goods.maxJob, goods.minType, goods.maxType);
        w.skip(4);
        w.u32s(goods.type, goods.maxItemType);
        break;
    }
}

void StallReceiveVo::layout(Wire& w) {
    const bool list = action == StallSend::SEARCH_LIST || action == StallSend::QUERY_BOOTH_INFO;
    if (!w.reading() && list) param4 = static_cast<int32_t>(msg.size());
    payload(w);
    switch (action) {
    case StallSend::ADD_GOODS:
        w.entries(msg, 1, [&](StallItemVo& goods) {
            w.u32s(goods.goodsType, goods.id, goods.price);
            w.u16(goods.count);
            w.skip(5); // one byte less than in the request
            w.u32s(goods.moneyType, goods.stallType, goods.deposit, goods.startTime, goods.stallId);
        });
        break;
    case StallSend::DEL_GOODS:
        w.entries(msg, 1, [&](StallItemVo& goods) {
            w.u32s(goods.id, goods.goodsType, goods.startTime);
            w.skip(4);
            w.u32(goods.deposit);
        });
        break;
    case StallSend::BUY_GOODS:
        w.entries(msg, 1, [&](StallItemVo& goods) {
            w.skip(4);
            w.u32s(goods.price, goods.id);
            w.skip(44);
            w.u32(goods.count);
        });
        break;
    case StallSend::SEARCH_LIST:
    case StallSend::QUERY_BOOTH_INFO:
        w.entries(msg, param4, [&](StallItemVo& goods) {
            w.u32s(goods.stallId, goods.ownerid, goods.id, goods.type, goods.price);
            w.u16(goods.count);
            w.u16(goods.maxCount);
            w.skip(1);
            w.i8(goods.color);
            w.i8(goods.quality);
            w.i8(goods.stoneCount);
            w.u32s(goods.startTime, goods.stallType);
            w.u16(goods.moneyType);
            w.u16(goods.nAddLev);
            w.text(goods.name, 16);
        });
        break;
    }
}

void stallMessages(Tables& t) {
    t.game.request<StallSendVo>(Protocol::MSG_STALL);
    t.game.answer<StallReceiveVo>(Protocol::MSG_STALL, [](StallReceiveVo& vo) {
        // The place of each in the whole list, of which this is a page.
        if (vo.action != StallSend::DEL_GOODS && vo.action != StallSend::BUY_GOODS) {
            const int64_t first = (int64_t(vo.param1) - 1) * ConsignRows::buyRows;
            for (size_t i = 0; i < vo.msg.size(); ++i)
                vo.msg[i]->index = static_cast<int32_t>(first + int64_t(i));
        }
        raise(config::ConsignEvent::CONSIGN_DATA_RECEIVE, Ref<StallReceiveVo>(&vo));
    });
}

} // namespace net
