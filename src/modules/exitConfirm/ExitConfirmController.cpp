// Opens the reminder of what is left to do today, for a player who is about to leave the game.
#include "config/CommonData.h"
#include "config/StaticRecords.h"
#include "framework/Application.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/ActivityNumCommon.h"
#include "modules/exitConfirm/views/ExitWindow.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"

namespace modules::exitConfirm {

namespace {

// Opening the window makes it ask the server for its counts. The answer passes through
// keepReminders(), which raises MSG_EXIT_TIPS_NUM, and that fills the window only if it is still
// open.
class ExitConfirmController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::SHOW_EXIT_TIPS, [this] { window_.open(); }),
                handles(UiEvent::MSG_EXIT_TIPS_NUM, [this] { window_.ifOpen(&ExitWindow::updateTips); })};
    }

    WindowSlot<ExitWindow> window_;
};

int32_t countActivitiesLeftToday() {
    using namespace activity;
    int32_t count = 0;
    for (const int32_t id : ActivityLogic::activityRank(config::CommonData::systemDate)) {
        // Every id that activityRank() returns must have a record in activityCfg, since the result
        // of find() is used without a check.
        const ActivityStatus status =
            ActivityLogic::checkActivityStatus(*stores::CustomPools::staticData().activityCfg.find(id));
        // The comparison adds 1 for an activity that is still to come or running, and 0 for one in
        // another state.
        count += status == ActivityStatus::notStarted || status == ActivityStatus::running;
    }
    return count;
}

// Reminder 1 is counted here, and the server's numbers follow from 2 on: params of 3, 0, 5 become
// reminders 2, 3 and 4, of which 3 is dropped again for its zero. The assignment discards what an
// earlier answer left.
void keepReminders(const net::PlayerSmallActionReceiveVo& answer) {
    constexpr int32_t activitiesReminder = 1, firstServerReminder = 2;
    auto& reminders = activity::ActivityNumCommon::getInstance().nums;
    reminders = {{activitiesReminder, countActivitiesLeftToday()}};
    for (size_t i = 0; i < answer.params.size(); ++i)
        reminders[firstServerReminder + int32_t(i)] = answer.params[i];
    std::erase_if(reminders, [](const auto& reminder) { return reminder.second <= 0; });
    // Raised last, because the window reads nums as soon as it hears this.
    net::raise(UiEvent::MSG_EXIT_TIPS_NUM);
}

} // namespace

void addController(framework::Application& application) {
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_RECE_EXIT_TIPS].on(&application,
                                                                                   keepReminders);
    application.addObserver(make<ExitConfirmController>());
}

} // namespace modules::exitConfirm
