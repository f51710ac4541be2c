// The arena: the ranked challengers by player id, the two fight logs, and the hero's counters.
#pragma once

#include "net/messages/ChatMessages.h"
#include "net/messages/RodeoMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

namespace stores {

// The hero's counters in the arena. Times are server seconds.
struct RodeoTempVo : platform::Object {
    uint32_t point = 0;
    uint32_t cdTime = 0;                    // when he may challenge again
    uint32_t maskType = 0;                  // 1 once the award is claimed
    uint32_t cdAwardTime = 0;               // when it can be claimed
    uint32_t attackCount = 0, addCount = 0; // challenges made and bought today
};

class RodeoCustomRoles : public RecordList<net::RodeoVo> {
public:
    net::RodeoVo* getCurRodeo() const;       // the hero's own entry
    std::vector<int32_t> getSortIds() const; // by ascending rank

    Ref<net::RodeoLogRecVo> kingLogVo, selfLogVo;
    std::vector<int32_t> getKingIds() const;
    std::vector<int32_t> getSelfIds() const;
    net::RodeoLogVo* getKingObject(int32_t id) const;
    net::RodeoLogVo* getSelfObject(int32_t id) const;

    Ref<net::GameHintVo> resultVo; // of the hero's last fight

    RodeoTempVo* userTempVo() const { return userTempVo_.get(); }
    void setUserTempVo(Ref<RodeoTempVo> counters); // also sets the badge
    int32_t getChallengeTime() const;              // challenges left today; 0 without the counters

private:
    Ref<RodeoTempVo> userTempVo_;
};

} // namespace stores
