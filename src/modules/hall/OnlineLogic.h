// The lottery for time online and the week's gift money: what the client estimates between the server's
// replies, when a draw is allowed, and the requests.
#pragma once

#include "net/Pending.h"
#include "stores/Store.h"

#include <optional>

namespace framework {
class Application;
}

namespace modules::hall {

struct OnlineData {
    static OnlineData& getInstance() { return stores::theStore<OnlineData>(); }

    bool ifAwarding = false; // the lever is being pulled, or reels spin
    net::Pending ifCurAward; // a draw has been requested
    int32_t startIndex = 0;  // the first cell that the next draw spins
};

struct MinuteRecord {
    struct NextDraw {
        int64_t minutes; // until it opens
        size_t cell;     // from 1
    };

    int64_t today = 0, week = 0; // minutes online
    int64_t weekMoney = 0;
    double pct = 1;               // of the bar
    std::optional<NextDraw> next; // none when all are open
};

namespace OnlineLogic {

inline constexpr int32_t LEVELS = 5;

MinuteRecord minuteRecord();
// Asks the server again, and returns true, when the last reply is from another day.
bool ifResearchInfo();
// Shows the reason when no draw is allowed.
bool ifCanAward();

} // namespace OnlineLogic

namespace OnlineNetLogic {

void searchInfo();
void getHourAward();
void getWeekAward();
void addCommands(framework::Application& application);

} // namespace OnlineNetLogic

} // namespace modules::hall
