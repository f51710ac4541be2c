// The eight rankings with the hero's own place and values, and the ranking activities.
#pragma once

#include "config/FeatureRecords.h"
#include "stores/RecordList.h"
#include "stores/Store.h"

#include <array>

namespace stores {

using config::RankActivityVo;
using config::RankVo;

// Ranks count from 1 in order of arrival, so pages must be added in order. An unknown kind is an empty list
// that ignores writes.
class RankItems {
public:
    enum Kind : int32_t { LEVEL, SCORE, PET, MOUNT, EQUIP, UNITY, THIS_DREAM, LAST_DREAM, KIND_COUNT };
    static constexpr int32_t ALL_KINDS = -1;

    static RankItems& getInstance() { return theStore<RankItems>(); }

    void add(int32_t kind, Ref<RankVo> row); // sets the row's `rank`
    void addItems(int32_t kind, const std::vector<Ref<RankVo>>& rows);
    RankVo* getDataByRank(int32_t kind, int32_t rank) const;
    RankVo* getDataById(int32_t kind, int32_t id) const;
    int32_t getNumToType(int32_t kind) const; // rows held
    void remove(int32_t kind, int32_t rank);  // the rows behind it move up, but keep their `rank`
    void removeAll(int32_t kind = ALL_KINDS); // the rows only

    void setMyRank(int32_t kind, int32_t position); // as the server counts: from 0, and 9999 for none
    std::string getMyRank(int32_t kind) const;      // as it is shown
    void setRankNun(int32_t kind, uint32_t size);   // rows of the whole list on the server
    uint32_t getRankNum(int32_t kind) const;

    // The hero's own values, and those of his guild.
    uint32_t ownExp = 0, playerLevel = 0, playerScore = 0;
    uint32_t petScore = 0, mountScore = 0, equitScore = 0, dreamScore = 0;
    uint32_t unityLevel = 0, unityAttack = 0;

private:
    struct Ranking {
        std::vector<Ref<RankVo>> rows;
        int64_t myRank = 0;
        uint32_t size = 0;
    };
    static bool isKind(int32_t kind) { return kind >= 0 && kind < KIND_COUNT; }

    std::array<Ranking, KIND_COUNT> rankings_;
};

// Timed contests that a ranking decides, by id. Its page empties it when it closes; a logout does not.
class RankActivityData : public RecordList<RankActivityVo> {
public:
    static RankActivityData& getInstance();

    int32_t curTipType = 0; // the activity whose details the player asked for last, 0 for none

    void add(Ref<RankActivityVo> activity); // a known activity moves to the end
    void update(int32_t id, std::vector<std::string> names);
    RankActivityVo* getItemById(int32_t id) const { return get(id); }
    void sortByEndTime();
    void clearAllData() { *this = {}; }
};

} // namespace stores
