// Applies the server's buff records, and opens the list of the hero's buffs.
#include "config/events/BuffEventLists.h"
#include "framework/Application.h"
#include "modules/buff/BuffActionManage.h"
#include "modules/buff/BuffLinkManage.h"
#include "modules/buff/views/BuffSubWindow.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"

namespace modules::buff {

using config::BuffEventLists;

namespace {

void addPowers(const net::PlayerSmallActionReceiveVo& answer) {
    // The answer holds the role's id, the buff's id and then the strengths: 7, 12, 30, 40 adds 30
    // and 40 to buff 12 of role 7.
    auto* const buff = stores::CustomPools::buffRoles().getBuff(answer.params[0], uint32_t(answer.params[1]));
    if (!buff || answer.params.size() <= 2) return;
    // Appended, not replaced, and in the order of arrival, because BuffLogic::describe hands the
    // strengths to the markers by position.
    buff->powers.insert(buff->powers.end(), answer.params.begin() + 2, answer.params.end());
    BuffLinkManage::updatePowers();
}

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
        // One event serves for both directions; an open window is closed without being moved to
        // the new rectangle.
        if (window_.isOpen()) return window_.close();
        window_.open()->anchorTo(icon);
    }

    WindowSlot<BuffSubWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    // doAction goes by the action code of the record, so a buff passed to this hook loses its
    // effect only if it carries ACTION_DELETE.
    stores::BuffRoles::endEffect = BuffActionManage::doAction;
    // Changes that the store reports by itself thus reach the same listeners as those made by
    // BuffCommand.
    stores::BuffRoles::changed = [](const config::BuffVo& buff) { BuffLinkManage::updateBuff(buff); };
    application.addCommand(BuffEventLists::BUFF_COMMAND, BuffCommand);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_BUFF_POWER].on(&application, addPowers);
    application.addObserver(platform::make<BuffController>());
}

} // namespace modules::buff
