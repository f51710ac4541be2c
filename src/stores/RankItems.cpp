/*
 * Stores the rows of each kind of ranking with the hero's place and the size of the full list, and
 * separately the timed activities by id. Look-ups by rank go by position in the rows, not by the
 * rank stored in a row. The kind is checked before it indexes the array.
 */
#include "stores/RankItems.h"

namespace stores {

void RankItems::add(int32_t kind, Ref<RankVo> row) {
    if (!isKind(kind)) return;
    row->rank = getNumToType(kind) + 1;
    rankings_[kind].rows.push_back(std::move(row));
}

void RankItems::addItems(int32_t kind, const std::vector<Ref<RankVo>>& rows) {
    for (const Ref<RankVo>& row : rows) add(kind, row);
}

RankVo* RankItems::getDataByRank(int32_t kind, int32_t rank) const {
    // An unknown kind has 0 rows, so the range test fails for it and the array is not touched.
    // Rank 3 is row 2.
    return rank >= 1 && rank <= getNumToType(kind) ? rankings_[kind].rows[rank - 1].get() : nullptr;
}

RankVo* RankItems::getDataById(int32_t kind, int32_t id) const {
    return isKind(kind) ? findRecord(rankings_[kind].rows, &RankVo::id, id) : nullptr;
}

int32_t RankItems::getNumToType(int32_t kind) const {
    return isKind(kind) ? int32_t(rankings_[kind].rows.size()) : 0;
}

void RankItems::remove(int32_t kind, int32_t rank) {
    if (!getDataByRank(kind, rank)) return;
    auto& rows = rankings_[kind].rows;
    rows.erase(rows.begin() + (rank - 1));
}

void RankItems::removeAll(int32_t kind) {
    for (int32_t each = 0; each < KIND_COUNT; ++each)
        if (kind == ALL_KINDS || kind == each) rankings_[each].rows.clear();
}

void RankItems::setMyRank(int32_t kind, int32_t position) {
    // Widened before the addition, so that the largest position cannot overflow.
    if (isKind(kind)) rankings_[kind].myRank = int64_t(position) + 1;
}

std::string RankItems::getMyRank(int32_t kind) const {
    // The server's 9999 for no place has become 10000 in setMyRank. An unknown kind gets the same
    // text.
    constexpr int64_t unranked = 10'000;
    const int64_t rank = isKind(kind) ? rankings_[kind].myRank : unranked;
    return rank == unranked ? "未上榜" : std::to_string(rank);
}

void RankItems::setRankNun(int32_t kind, uint32_t size) {
    if (isKind(kind)) rankings_[kind].size = size;
}

uint32_t RankItems::getRankNum(int32_t kind) const {
    return isKind(kind) ? rankings_[kind].size : 0;
}

RankActivityData& RankActivityData::getInstance() {
    static RankActivityData data;
    return data;
}

void RankActivityData::add(Ref<RankActivityVo> activity) {
    // The base keeps the position of a known id, so only removing it first moves the activity to
    // the end.
    remove(activity->id);
    RecordList::add(std::move(activity));
}

void RankActivityData::update(int32_t id, std::vector<std::string> names) {
    if (RankActivityVo* const activity = get(id)) activity->names = std::move(names);
}

void RankActivityData::sortByEndTime() {
    // Only the ids are reordered. Activities that end together keep their order.
    std::ranges::stable_sort(*ids(), {}, [this](int32_t id) { return get(id)->endTime; });
}

} // namespace stores
