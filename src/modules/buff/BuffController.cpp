// Applies the server's buff records, and opens the list of the hero's buffs.
#include "config/events/BuffEventLists.h"
#include "framework/Application.h"
#include "modules/buff/BuffActionManage.h"
#include "modules/buff/BuffLinkManage.h"
#include "modules/buff/views/BuffSubWindow.h"
#include "stores/BuffRoles.h"
#include "stores/Hero.h"

namespace modules::buff {

using config::BuffEventLists;

namespace {

class BuffController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(BuffEventLists::BUFF_OPEN_SUBWINDOW, &BuffController::toggle),
                handles(BuffEventLists::BUFF_CLOSE_SUBWINDOW, [this] { window_.close(); }),
                handles(BuffEventLists::BUFF_UPDATE_POSITION,
                        [this](Rect icon) { window_.ifOpen(&BuffSubWindow::anchorTo, icon); }),
                handles(BuffEventLists::BUFF_CHANGE_SCENE_RESET,
                        [] { BuffActionManage::doAllActions(stores::heroId()); })};
    }

    void toggle(Rect icon) {
        if (window_.isOpen()) return window_.close();
        window_.open()->anchorTo(icon);
    }

    WindowSlot<BuffSubWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    stores::BuffRoles::endEffect = BuffActionManage::doAction;
    stores::BuffRoles::changed = [](const config::BuffVo& buff) { BuffLinkManage::updateBuff(buff); };
    application.addCommand(BuffEventLists::BUFF_COMMAND, BuffCommand);
    application.addObserver(platform::make<BuffController>());
}

} // namespace modules::buff
