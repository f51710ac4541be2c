/*
 * Sends the mall's requests and applies the server's answers to the shared StoreLimitItems. A full
 * list replaces the held offers, while a purchase changes one of them in place. After each answer,
 * STORE_LIMIT_SHOW makes an open mall draw its offers again from that store.
 */
#include "modules/store/StoreNetLogic.h"

#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "stores/MsgInfoItems.h"
#include "stores/StoreLimitItems.h"
#include "widgets/Ask.h"

namespace modules::store {

using net::StoreActionType;
using stores::MsgInfoItems;
using widgets::hint;

void StoreNetLogic::getLimitData() {
    net::send(net::StoreLimitSendVo(StoreActionType::GET_LIMIT_INFO));
}

void StoreNetLogic::buy(int32_t goodsId, uint32_t bundles, int32_t itemType, int32_t payType) {
    // The request does not carry the pay type itself; payment in score is told apart by its own
    // action.
    net::StoreLimitSendVo request(payType == PayType::SCORE ? StoreActionType::BUY_SHOP_MONEY_SCORE
                                                            : StoreActionType::BUY_SHOP);
    request.id = uint32_t(goodsId);
    request.num = bundles;
    request.type = uint32_t(itemType);
    net::send(request, net::once);
}

static void applySuccess(const net::StoreLimitReceiveVo& answer) {
    auto& offers = stores::StoreLimitItems::getInstance();
    const bool bought =
        answer.action == StoreActionType::BUY_SHOP || answer.action == StoreActionType::BUY_SHOP_MONEY_SCORE;
    if (answer.action == StoreActionType::GET_LIMIT_INFO) {
        offers.clear();
        for (const auto& offer : answer.items) offers.add(offer);
    } else if (bought && !answer.items.empty()) {
        hint("你成功购得物品");
        const config::StoreSellVo& changed = *answer.items.front();
        // Goods that are not among the held offers, such as ordinary catalogue goods, change
        // nothing here.
        if (auto* const held = offers.get(changed.id)) {
            held->num = changed.num;
            held->isBuy = changed.isBuy;
        }
    }
    // Counted after both branches, as either may change what can still be bought. The offers tab
    // shows this number as its badge.
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_STORE, offers.getCanBuyLimit());
}

void storeLimitInfoCommand(const net::StoreLimitReceiveVo& answer) {
    enum Error : uint32_t { none, failed, tooOften };
    if (answer.error == none) applySuccess(answer);
    if (answer.error == failed) hint("购买失败");
    if (answer.error == tooOften) hint("查询过快");
    // Raised after an error too; the page then shows the offers as they were held before.
    net::raise(config::UiEvent::STORE_LIMIT_SHOW);
}

} // namespace modules::store
