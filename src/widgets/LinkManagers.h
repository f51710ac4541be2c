// Signals that views of many features listen to. Every listener gets every call, and compares the id with its
// own.
//
//     TimeUpdateLinkManager::updateTime.on(this, &Countdown::refresh);
#pragma once

#include "platform/core/Signal.h"
#include "stores/MsgInfoItems.h"

namespace net {
struct CityWarReceiveVo;
struct RenameInfoReceVo;
} // namespace net

namespace widgets {

struct TimeUpdateLinkManager {
    // Once a second, except during a reconnection and in the second that requests a heartbeat.
    inline static platform::Signal<> updateTime;
};

struct TaskUpdateLinkManager {
    // The quest with this id has changed.
    inline static platform::Signal<int32_t> refresh;
};

struct NumInfoManager {
    // The badge counter with this key has been set.
    static constexpr platform::Signal<int32_t>& refresh = stores::MsgInfoItems::changed;
};

struct ChatSoundLinkManager {
    // The voice clip with this id has ended, or cannot be played.
    inline static platform::Signal<std::string_view> refresh;
};

struct CityWarManager {
    // A city-war message has been written to the store.
    inline static platform::Signal<const net::CityWarReceiveVo&> refresh;
};

struct RenameLinkMange {
    // A role or a guild has a new name.
    inline static platform::Signal<const net::RenameInfoReceVo&> updateRename;
};

} // namespace widgets
