/*
 * Files the top-up awards into paged lists and finds them again by page, kind or id. Each kind is
 * first turned into a list index by listOf; an unknown one gives an empty result or changes
 * nothing. Set rowCount before storing or reading pages, since both use it as the page size.
 */
#include "stores/RechAwardPools.h"

#include "stores/Store.h"

#include <optional>

namespace stores {

using Request = net::RechAwardSendVo;

// The position of a kind here is its index in lists_, so both must keep the same length.
constexpr std::array kinds = {Request::REQUEST_FIRSTRECH, Request::REQUEST_DAYRECH,
                              Request::REQUEST_INTIMERECH};

static std::optional<size_t> listOf(int64_t kind) {
    if (kind == Request::REQUEST_FIRSTRECHGUIDE) kind = Request::REQUEST_FIRSTRECH;
    for (size_t i = 0; i < kinds.size(); ++i)
        if (kinds[i] == kind) return i;
    return std::nullopt;
}

RechAwardPools& CustomPools::rechAwardPools() {
    return theStore<RechAwardPools>();
}

void RechAwardPools::addPageData(const net::RechAwardReceiveVo& reply) {
    // Widened before the subtraction, so that an action of 0 gives -1 and does not wrap.
    const auto list = listOf(int64_t(reply.action) - 1); // a reply's action follows that of its request
    if (!list) return;
    lists_[*list].setPage(reply.page, rowCount, reply.activityArr);
    lists_[*list].total = reply.totalNum;
}

int32_t RechAwardPools::totalCount(int32_t kind) const {
    const auto list = listOf(kind);
    return list ? lists_[*list].total : 0;
}

Ids RechAwardPools::getPageIds(int32_t page, int32_t kind) const {
    const auto list = listOf(kind);
    return list ? pageOf(lists_[*list].ids(), page, rowCount) : Ids();
}

net::RechAwardVo* RechAwardPools::getReceById(int32_t id) const {
    // An id that is in several lists is taken from the first one that has it.
    const auto list = listOf(getTypeById(id));
    return list ? lists_[*list].get(id) : nullptr;
}

int32_t RechAwardPools::getTypeById(int32_t id) const {
    for (size_t i = 0; i < kinds.size(); ++i)
        if (lists_[i].get(id)) return kinds[i];
    return 0;
}

void RechAwardPools::remove(int32_t kind, int32_t id) {
    if (const auto list = listOf(kind)) lists_[*list].remove(id);
}

void RechAwardPools::removeAll() {
    for (auto& list : lists_) list.clear();
    integralVo = nullptr;
}

} // namespace stores
