// For views whose figures the servers reset at midnight.
#pragma once

#include "config/ServerClock.h"
#include "widgets/LinkManagers.h"

namespace widgets {

// Runs a task whenever the servers' date changes, for as long as the owner lives.
inline void onNewDay(platform::Object* owner, std::function<void()> task) {
    const auto day = std::make_shared<int>(config::serverDate().day);
    TimeUpdateLinkManager::updateTime.on(owner, [day, task = std::move(task)] {
        const int today = config::serverDate().day;
        if (std::exchange(*day, today) != today) task();
    });
}

} // namespace widgets
