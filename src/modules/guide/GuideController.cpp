// Keeps the tutorial's steps, performs what each step begins with, and shows the first picture.
#include "framework/Application.h"
#include "modules/guide/GuideView.h"
#include "modules/guide/views/FristGuideWindow.h"
#include "net/Handlers.h"
#include "stores/TaskCommonData.h"
#include "widgets/Neighbours.h"

namespace modules::guide {

namespace {

// Only the third and fourth parameters are handed to GuideData.
void onTempData(const net::PlayerSmallActionReceiveVo& data) {
    GuideData::sync(data.params[2], data.params[3]);
}

// Runs when the task list is complete, as the test for the task needs it. Once isHasCar is set,
// the cart is not pointed at again.
void pointAtUnseenCart() {
    using Tasks = stores::TaskCommonData;
    if (Tasks::getInstance().isHasTheTask(Tasks::TASK_UNITY_CAR) && !GuideData::isHasCar)
        GuideManager::execute({GuideStepConst::GUIDE_CAR, GuideStepConst::CAR_SHOW});
}

// An NPC dialog would cover the buttons of these steps.
bool pointsBelowDialog() {
    constexpr int32_t steps[] = {GuideStepConst::GUIDE_USE_FIRST_SKILL,
                                 GuideStepConst::GUIDE_USE_SECOND_SKILL,
                                 GuideStepConst::GUIDE_OPEN_CHALLENGE};
    // Both have to hold: the guide is showing and the main line is at one of the three steps. A
    // count of 0 turns into false.
    return GuideView::isShow() && std::ranges::count(steps, GuideData::mainGuideStep);
}

// Opens its window on the event that UpdateGuideCommand raises for the step GUIDE_LEARN_ONE.
class FristGuideController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::SHOW_FRIST_GUIDE, [this] { window_.open(); })};
    }

    WindowSlot<FristGuideWindow> window_;
};

} // namespace

// Subscribes to the synchronised steps and the task list, and registers the window's observer.
void addController(framework::Application& application) {
    net::SyncInfo::handlers[net::SyncInfoType::GUIDE].on(&application, onTempData);
    stores::TaskCommonData::getInstance().listCompleted.on(&application, pointAtUnseenCart);
    // These two are plain assignments and not subscriptions: each holds one function, and a later
    // assignment would replace it. Through them the widgets can ask the guide without knowing its
    // module.
    widgets::Neighbours::guideForbidsDialog = pointsBelowDialog;
    widgets::Neighbours::isHighlighted = GuideView::isDimmed;
    application.addObserver(make<FristGuideController>());
}

} // namespace modules::guide
