#include "modules/exitConfirm/ExitConfirmController.h"

#include "framework/Application.h"
#include "modules/exitConfirm/views/ExitWindow.h"

namespace modules::exitConfirm {

namespace {

class ExitConfirmController final : public framework::Observer {
public:
    ExitConfirmController() : Observer("ExitConfirmController") {}

    framework::EventList localEvents() override {
        return {handles(UiEvent::SHOW_EXIT_TIPS, &ExitConfirmController::show),
                handles(UiEvent::MSG_EXIT_TIPS_NUM, &ExitConfirmController::updateTips)};
    }

private:
    void show() { window_.open(); }
    void updateTips() { window_.ifOpen(&ExitWindow::updateTips); }

    WindowSlot<ExitWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<ExitConfirmController>());
}

} // namespace modules::exitConfirm
