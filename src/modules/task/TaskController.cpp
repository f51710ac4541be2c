// Applies task messages, plays their effects, and opens the task window and the assistant.
#include "config/Layers.h"
#include "config/LiteHandler.h"
#include "config/events/NpcChatEvents.h"
#include "config/events/TaskEventList.h"
#include "engine/SimpleEffect.h"
#include "framework/Application.h"
#include "modules/scene/SceneTaskLogic.h"
#include "modules/task/TaskLogic.h"
#include "modules/task/views/TaskDetails.h"
#include "modules/task/views/TaskGuideWindow.h"
#include "net/messages/ChatMessages.h"
#include "platform/animation/Juggler.h"
#include "stores/TaskCommonData.h"
#include "widgets/LinkManagers.h"

namespace modules::task {

using config::TaskEventList;

namespace {

// Plays the words that tell that a task was accepted or handed in, one effect at a time.
class TaskEffectView final : public platform::Object {
public:
    void showTask(int32_t kind) {
        constexpr int32_t acceptEffect = 300004, handInEffect = 300005;
        constexpr double heightShare = 0.2; // above the pop-up of a reward
        clear();
        Container* const layer = config::Layers::get(config::Layers::MASK);
        if (!layer || (kind != ACCEPT_EFFECT && kind != HAND_IN_EFFECT)) return;
        const Area stage = stageArea();
        const auto effect = effect_ = make<engine::SimpleEffect>(
            config::LiteHandler::effectInstead(kind == ACCEPT_EFFECT ? acceptEffect : handInEffect),
            Point{std::floor(stage.width / 2), std::floor(stage.height * heightShare)});
        effect->effectMovieComplete = {this, &TaskEffectView::clear};
        layer->addChild(effect);
        platform::juggler().add(effect);
        effect->show();
    }

    void clear() {
        const auto effect = std::exchange(effect_, nullptr);
        if (!effect) return;
        platform::juggler().remove(effect.get());
        effect->removeFromParent();
        effect->dispose();
    }

private:
    Ref<engine::SimpleEffect> effect_;
};

class TaskController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(config::NpcChatEvents::MSG_TASK_PROCESS, &TaskController::onTaskMessage),
                handles(UiEvent::MSG_TASK_DETAILS_DISPLAY, [this] { details_.open(); }),
                handles(TaskEventList::SHOW_EFFECT, [this](int32_t kind) { effect_->showTask(kind); }),
                handles(TaskEventList::TASK_INFO_REFRESH, &TaskController::tellOfChange),
                handles(UiEvent::MSG_TASK_FOLLOW_REFRESH, &TaskController::refresh),
                handles(TaskEventList::TASK_GUIDE_SHOW, [this] { assistant_.open(); }),
                handles(TaskEventList::TASK_GUIDE_CLOSE, [this] { assistant_.close(); })};
    }

    void onTaskMessage(Ref<net::TaskInfoReceiveVo> message) {
        TaskLogic::processTask(*message);
        tellOfChange();
        TaskUpdateLinkManager::refresh(message->id);
    }

    void tellOfChange() { net::raise(UiEvent::MSG_TASK_FOLLOW_REFRESH); }

    // The hero's tasks have changed, or his level and with it those that he may accept.
    void refresh() {
        scene::SceneTaskLogic::setSceneNpcTaskStatus();
        details_.ifOpen(&TaskDetails::showTaskData);
    }

    WindowSlot<TaskDetails> details_;
    WindowSlot<TaskGuideWindow> assistant_;
    Ref<TaskEffectView> effect_ = make<TaskEffectView>();
};

} // namespace

void addController(framework::Application& application) {
    // The store offers the first task of each chain by itself, without a message.
    stores::TaskCommonData::getInstance().listCompleted.on(
        &application, [] { net::raise(UiEvent::MSG_TASK_FOLLOW_REFRESH); });
    application.addObserver(make<TaskController>());
}

} // namespace modules::task
