// Opens the activity window, and passes news of the world bosses on to it.
#include "config/events/ActivityEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/activity/BossNetLogic.h"
#include "modules/activity/RankActivityCommands.h"
#include "modules/activity/views/ActivityWindow.h"
#include "modules/activity/views/BossPage.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/cityWar/CityWarLogic.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/warfare/WarfareNetAction.h"
#include "modules/warfare/WarfarePrompts.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityLinkManage.h"
#include "stores/ActivityMask.h"
#include "stores/ChallengeLinks.h"
#include "stores/StoryCommon.h"
#include "stores/UnityCustonRoles.h"
#include "stores/WarfareCommon.h"
#include "widgets/TreeStructManager.h"

namespace modules::activity {

using Events = config::ActivityEventList;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

class ActivityController final : public framework::Observer {
public:
    void construct() override {
        Observer::construct();
        TreeStructManager::root("ActivityController").on(this, &ActivityController::activityDisplay);
    }

    framework::EventList localEvents() override {
        using Self = ActivityController;
        return {handles(UiEvent::MSG_ACTIVITY_DISPLAY, &Self::activityDisplay),
                handles(Events::SHOW_BOSS_DETAIL,
                        [this](int32_t boss) { tellBosses(&BossPage::showBossDetail, boss); }),
                handles(Events::GET_BOSS_TIME, [this] { tellBosses(&BossPage::getBossTime); }),
                handles(Events::GET_BOSS_DETAIL, [this] { tellBosses(&BossPage::getBossDetail); }),
                handles(Events::CLOSE_ACTIVITY, [this] { window_.close(); }),
                handles(config::PlayerActionEvents::CHANGE_SCENE_COMPLETE, &Self::stopSweepInTournament)};
    }

private:
    void activityDisplay(bool staysOpen) {
        if (scene::ShieldOperateManager::allows(scene::ShieldType::ACTIVE))
            window_.open()->penetrateabled = staysOpen;
    }

    // There is no page before its tab has been selected.
    template <class... Args>
    void tellBosses(void (BossPage::*news)(Args...), Args... args) {
        const auto window = window_.get();
        if (BossPage* const page = window ? window->tabs().page<BossPage>() : nullptr) (page->*news)(args...);
    }

    void stopSweepInTournament() {
        if (scene::SceneLogic::isWarfareScene() && stores::StoryCommon::getInstance().sweepTimeVo->time > 0)
            challenge::StoryFbNetAction::cannelSweepStoryFb();
    }

    WindowSlot<ActivityWindow> window_;
};

void keepActivityTime(const Answer& answer) {
    using Activity = stores::ActivityConstType;
    using stores::WarfareCommon;
    const int32_t type = answer.params[0];
    int32_t secondsLeft = answer.params[1];
    switch (type) {
    case Activity::ACTIVITY_UNITY_LAND:
        stores::CustomPools::unityCustomRoles().unityLandWarState = answer.params[2];
        break;
    case Activity::ACTIVITY_CITY_WAR:
        cityWar::CityWarLogic::keepPhase(answer.params[2], answer.params[3]);
        break;
    case Activity::ACTIVITY_CITY_WAR_FB:
    case Activity::ACTIVITY_KALPA:
        secondsLeft = answer.params[3];
        break;
    case Activity::ACTIVITY_WARFARE:
        stores::WarfareCommon::getInstance().activityVo = net::copyOf(answer);
        stores::EctypeLinkManage::updateEctype();
        break;
    }
    stores::ActivityLinkManage::updateActivityTime(type, secondsLeft);
}

} // namespace

void addController(framework::Application& application) {
    BossNetLogic::addCommands(application);
    addRankActivityCommands(application);
    warfare::WarfareNetAction::addCommands(application);
    warfare::addPrompts(application);
    using Small = net::PlayerSmallActionType;
    auto& answers = net::SmallActions::handlers;
    answers[Small::MSG_ACTIVITY_TIME].on(&application, keepActivityTime);
    answers[Small::MSG_ACTIVITY_CAMP].on(&application, [](const Answer& answer) {
        stores::ActivityLinkManage::updateActivityCamp(answer.params[0], answer.params[1], answer.params[2]);
    });
    answers[Small::MSG_ACTIVITY_INTEGRAL].on(&application, [](const Answer& answer) {
        stores::ActivityLinkManage::updateActivityIntegral(answer.params[0], answer.params[1]);
    });
    application.addObserver(make<ActivityController>());
}

} // namespace modules::activity
