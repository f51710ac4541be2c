/*
 * Looks up an item's full record and hands it to a listener. The hero's own items come straight
 * from the bag; for others the listener is stored under owner and item id, and a request goes to
 * the server. The answer then takes the stored listeners out and calls them, so each one is called
 * at most once.
 */
#include "widgets/ItemDetailManager.h"

#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagCustomItems.h"
#include "stores/Hero.h"

#include <map>

namespace widgets {

using config::ItemVo;
using platform::Ref;

namespace {

struct WaitingListeners {
    std::map<std::pair<int32_t, int32_t>, std::vector<ItemDetailManager::Listener>> byOwnerAndItem;
};

auto& waiting() {
    return stores::theStore<WaitingListeners>().byOwnerAndItem;
}

void requestItemDetail(int32_t itemId, int32_t ownerId) {
    net::ItemSendVo request(net::ItemSendVo::GETINFO);
    request.param2 = ownerId;
    request.itemChildSendVos = {{.id = itemId}};
    net::send(request);
}

void requestOtherItemDetail(int32_t itemId) {
    net::smallAction(net::PlayerSmallActionType::MSG_REQUEST_OTHER_ITEMDETAIL, {itemId});
}

} // namespace

void ItemDetailManager::addItemListener(int32_t ownerId, int32_t itemId, Listener listener) {
    if (itemId == 0) return;
    if (ownerId == stores::heroId()) {
        if (const Ref<ItemVo> item{stores::CustomPools::bagCustomItems().getAllItemVoById(itemId)})
            listener(item);
        return;
    }
    // Two calls for the same item send two requests; the first answer serves both listeners, and
    // the second finds none waiting.
    waiting()[{ownerId, itemId}].push_back(std::move(listener));
    if (ownerId < 0)
        requestOtherItemDetail(itemId);
    else
        requestItemDetail(itemId, ownerId);
}

void ItemDetailManager::onScuessProcess(const Ref<ItemVo>& item) {
    // Both lists are taken out first, since a listener may ask for the same item again.
    const auto byOwner = waiting().extract({int32_t(item->ownerid), item->id});
    // An answer can name a real owner although the item was asked for without one, so that key is
    // tried too. If the answer's owner is NO_OWNER itself, the first extract has emptied the
    // entry, and no listener runs twice.
    const auto byItem = waiting().extract({NO_OWNER, item->id});
    for (const auto* const entry : {&byOwner, &byItem})
        if (*entry)
            for (const Listener& listener : entry->mapped()) listener(item);
}

} // namespace widgets
