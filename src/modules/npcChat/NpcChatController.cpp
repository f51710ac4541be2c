#include "modules/npcChat/NpcChatController.h"

#include "config/StaticRecords.h"
#include "config/events/NpcChatEvents.h"
#include "framework/Application.h"
#include "modules/npcChat/PipeDataProxy.h"
#include "modules/npcChat/views/BaseDialogWindow.h"

namespace modules::npcChat {

namespace {

void onPiece(const net::NpcChatReceiveVo& piece) {
    PipeDataProxy::getInstance().addPiece(piece);
}

class NpcChatController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "NpcChatController";

    NpcChatController() : Observer(std::string(NAME)) {}

    framework::EventList localEvents() override {
        return {handles(config::NpcChatEvents::OPEN_NPCCHAT_PANEL, &NpcChatController::openNpcChat),
                handles(config::NpcChatEvents::OPEN_TASK_DIALOG, &NpcChatController::openTask)};
    }

private:
    void openNpcChat() { newWindow()->showNpcChat(); }

    void openTask(Ref<config::TaskVo> task) {
        if (task) newWindow()->showTask(task->id);
    }

    Ref<BaseDialogWindow> newWindow() {
        window_.close();
        return window_.open();
    }

    WindowSlot<BaseDialogWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    net::resetDialog = {&application, [] { PipeDataProxy::getInstance().reset(); }};
    application.addCommand(UiEvent::MSG_NPC_CHAT, onPiece);
    application.addObserver(make<NpcChatController>());
}

} // namespace modules::npcChat
