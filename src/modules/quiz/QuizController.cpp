// Invites the player when a quiz begins, and opens and closes its window as the server says.
#include "config/events/ActivityEventList.h"
#include "config/events/QuizEvents.h"
#include "framework/Application.h"
#include "modules/quiz/QuizLogic.h"
#include "modules/quiz/views/QuizJoinAlertRender.h"
#include "modules/quiz/views/QuizWindow.h"
#include "stores/ActivityMask.h"
#include "widgets/Announce.h"

#include <limits>

namespace modules::quiz {

namespace {

class QuizController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(config::QuizEvents::DISPLAY_QUIZ, &QuizController::show),
                handles(config::QuizEvents::CLOSE_QUIZ, [this] { window_.close(); }),
                handles(config::ActivityEventList::UPDATE_ACTIVITY_STATE, &QuizController::invite)};
    }

    // Raised for each status in the question stage, so it comes again while the window is open.
    // The invitation is closed by name first, as it has no more use once the window is there.
    void show() {
        AlertPage::closeRender({platform::Value(std::string(QuizJoinAlertRender::NAME))});
        if (!window_.isOpen()) window_.open();
    }
    void invite(int32_t type) {
        constexpr int32_t dailyQuiz = 2100, weeklyQuiz = 2101;
        // The event also comes for other activities and for ones that are not running; neither
        // gets an invitation.
        if ((type != dailyQuiz && type != weeklyQuiz) || !stores::isActivitying(type)) return;
        // Its time begins when the player first sees it, and goes on while something else hides it.
        const auto end = std::make_shared<int64_t>(std::numeric_limits<int64_t>::max());
        // May run more than once. The first run sets the end 30 seconds ahead, and later ones keep
        // it, as min prefers the earlier time. Shown again after 12.4 seconds, 17.6 are left,
        // which rounds up to 18. Both functions share the end through the pointer.
        const auto open = [=] {
            constexpr int64_t second = 1000, time = 30 * second;
            const int64_t now = platform::clock().now();
            *end = std::min(*end, now + time);
            return make<QuizJoinAlertRender>(type, int32_t((*end - now + second - 1) / second));
        };
        // Until the first showing the end is the largest number, so waiting in line uses up no
        // time.
        announce(open, {.valid = [=, this] {
                     return stores::isActivitying(type) && !window_.isOpen() &&
                            platform::clock().now() < *end;
                 }});
    }

    WindowSlot<QuizWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<QuizController>());
}

} // namespace modules::quiz
