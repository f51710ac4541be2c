// Opens and closes the forum's window, and passes page switches and faces on to it.
#include "config/events/PostBarEventList.h"
#include "framework/Application.h"
#include "modules/postBar/PostBarCommands.h"
#include "modules/postBar/views/PostBarWindow.h"

namespace modules::postBar {

namespace {

using config::PostBarEventList;

// Keeps the window in one slot and turns four events into calls on it. Page switches and faces go
// through ifOpen, so they do not open a window themselves.
class PostBarController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(PostBarEventList::POSTBAR_DISPLAY, &PostBarController::display),
                handles(PostBarEventList::POSTBAR_CLOSE, [this] { window_.close(); }),
                handles(PostBarEventList::SHOW_PAGE, &PostBarController::showPage),
                handles(UiEvent::CHAT_INSERT_FACE,
                        [this](int32_t face) { window_.ifOpen(&PostBarWindow::insertFace, face); })};
    }

    // The level gate is asked at each display event, and an empty refusal lets the window open.
    void display() {
        if (passes(PostBarLogic::viewRefusal())) window_.open();
    }
    void showPage(int32_t pageId, int32_t index) { window_.ifOpen(&PostBarWindow::testShow, pageId, index); }

    WindowSlot<PostBarWindow> window_;
};

} // namespace

// Sets up both halves: the commands handle the servers' answers, and the observer handles window
// events, including the close that onConnectKey raises.
void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<PostBarController>());
}

} // namespace modules::postBar
