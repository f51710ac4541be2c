// The awards for top-ups, in three paged lists, and the hero's top-up points.
#pragma once

#include "config/FeatureRecords.h"
#include "net/messages/AwardMessages.h"
#include "stores/CustomPools.h"
#include "stores/PagedList.h"

#include <array>

namespace stores {

// A kind is the request that brings a list: REQUEST_FIRSTRECH, REQUEST_DAYRECH or REQUEST_INTIMERECH of
// net::RechAwardSendVo. REQUEST_FIRSTRECHGUIDE also names the first list. Other kinds have no entries.
class RechAwardPools {
public:
    int32_t rowCount = 0; // entries on a page; the view that asks sets it
    Ref<config::IntegralVo> integralVo;

    // Stores a page, and the total, in the list that the reply's action names.
    void addPageData(const net::RechAwardReceiveVo& reply);
    int32_t totalCount(int32_t kind) const;
    Ids getPageIds(int32_t page, int32_t kind) const; // a negative page gives the whole live list
    // These two look through the lists in the order given above.
    net::RechAwardVo* getReceById(int32_t id) const;
    int32_t getTypeById(int32_t id) const; // the kind, or 0

    void remove(int32_t kind, int32_t id);
    void removeAll(); // keeps rowCount

private:
    std::array<PagedList<net::RechAwardVo>, 3> lists_;
};

} // namespace stores
