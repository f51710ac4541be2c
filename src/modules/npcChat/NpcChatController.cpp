// Opens the dialog window for what an NPC says and for a task that he offers or takes back.
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/NpcChatEvents.h"
#include "config/events/UnityEventLists.h"
#include "framework/Application.h"
#include "modules/npcChat/views/BaseDialogWindow.h"
#include "modules/scene/PipeDataProxy.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/TaskCommonData.h"
#include "widgets/Announce.h"
#include "widgets/Neighbours.h"

namespace modules::npcChat {

namespace {

// Pieces of dialog text and options gather in the shared proxy. NpcChatContentPage reads them from
// there when it is constructed, so the window is handed none of them.
void onPiece(const net::NpcChatReceiveVo& piece) {
    scene::PipeDataProxy::getInstance().addPiece(piece);
}

// Raises one of two events instead of opening a window directly. An id without a task record is
// dropped first.
void onTask(const net::PlayerSmallActionReceiveVo& answer) {
    const int32_t id = answer.params[0];
    const Ref<config::TaskVo> task(config::TaskConfig::getTaskVo(id));
    if (!task) return;
    // Integer division puts a thousand consecutive ids in one group: 12000 to 12999 all give 12.
    if (id / 1000 == stores::TaskCommonData::TASK_UNITY_CAR)
        return net::raise(config::UnityEventLists::OPEN_UNITYCAR_WINDOW);
    net::raise(config::NpcChatEvents::OPEN_TASK_DIALOG, task);
}

class NpcChatController final : public framework::Observer {
public:
    framework::EventList localEvents() override {
        return {handles(config::NpcChatEvents::OPEN_NPCCHAT_PANEL,
                        [this] { show(&BaseDialogWindow::showNpcChat); }),
                handles(config::NpcChatEvents::OPEN_TASK_DIALOG, &NpcChatController::openTask)};
    }

    std::optional<double> dialogTop() const {
        const auto window = window_.get();
        return window ? std::optional(window->y()) : std::nullopt;
    }

private:
    void openTask(Ref<config::TaskVo> task) {
        // The closure keeps the id, not the record, because it may run later; showTask looks the
        // record up again.
        if (task) show([id = task->id](BaseDialogWindow& window) { window.showTask(id); });
    }

    // A dialog may wait for the end of a cut-scene, but does not come back when the hero has left.
    void show(std::function<void(BaseDialogWindow&)> fill) {
        const auto open = [=, this]() -> Ref<UiPage> {
            // The fill functions add a content page and remove none, so the old window is closed
            // first and the new page goes into a freshly opened one.
            window_.close();
            fill(*window_.open());
            return nullptr;
        };
        announce(open, {.inTutorial = true, .name = "dialog"});
    }

    WindowSlot<BaseDialogWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    net::resetDialog = {&application, [] { scene::PipeDataProxy::getInstance().reset(); }};
    application.addCommand(UiEvent::MSG_NPC_CHAT, onPiece);
    using Small = net::PlayerSmallActionType;
    net::SmallActions::handlers[Small::MSG_SMALL_ACTION_OPENTASKDIALOG].on(&application, onTask);
    const auto controller = make<NpcChatController>();
    // A static hook must not prolong the controller's life, so it holds a weak reference. Once the
    // controller is gone it answers nullopt, the same as when no dialog is open.
    widgets::Neighbours::dialogTop = [dialogs = Weak<NpcChatController>(controller.get())] {
        const auto open = dialogs.lock();
        return open ? open->dialogTop() : std::nullopt;
    };
    application.addObserver(controller);
}

} // namespace modules::npcChat
