// The state that the pages of the immortal rank share, and the signals that tell them of changes. The hero's
// rank itself is in stores::FlyRoles.
#pragma once

#include "net/AutoRepeat.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

#include <optional>

namespace modules::djinni {

// A meridian point: the order, and the point's number in it, from 1.
struct ArteryVo {
    uint32_t order = 0, lev = 0;
};

// What has changed about the hero's rank.
enum class FlyRoleType : uint32_t {
    NONE = 0,  // another player's record; never signalled
    PORP = 1,  // the accumulated bonuses have arrived
    INIT = 2,  // the first record has arrived
    LEVEL = 3, // another point of the same order
    ORDER = 4,
    BLESS = 5, // only the bless value, or the automatic bless has stopped
};

struct DjinniData {
    std::optional<ArteryVo> curArteryVo; // the point whose details the advance page shows
    net::AutoRepeat autoBlessing;
    bool isCostItem = false; // a bless is paid with items instead of experience
};

inline DjinniData& djinniData() {
    return stores::theStore<DjinniData>();
}

struct DjinniLinkManager {
    inline static platform::Signal<FlyRoleType> updateFlyRole;
    inline static platform::Signal<> gotoPoint;   // curArteryVo has changed
    inline static platform::Signal<> updateKapla; // the state of the kalpa dungeon has changed
};

} // namespace modules::djinni
