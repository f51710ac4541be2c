#include "modules/playerRelife/RelifeController.h"

#include "config/events/PlayerActionEvents.h"
#include "config/events/RelifeEventList.h"
#include "framework/Application.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/netActions/SmallActions.h"
#include "modules/playerRelife/RelifeCommon.h"
#include "net/MessageTable.h"
#include "stores/Hero.h"

namespace modules::playerRelife {

using config::RelifeEventList;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

void RelifeDeadCommand(platform::Ref<config::DeadVo> death) {
    if (!death || int32_t(death->idBeKILL) != stores::heroId()) return;
    RelifeCommon::getInstance().deadVo = death;
    RelifeCommon::getInstance().isLife = false;
    mainUi::ReliveManage::updateData();
    net::raise(RelifeEventList::RELIFE_EVENT_SHOW);
}

// Counts also while the hero has no figure, between two maps.
void onRevived(const Answer& answer) {
    if (answer.params[0] == stores::heroId()) RelifeCommon::getInstance().isLife = true;
}

void onAdvice(const Answer& answer) {
    RelifeCommon::getInstance().strongVo.emplace(answer.params.begin(), answer.params.end());
}

class RelifeController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "RelifeController";

    RelifeController() : Observer(std::string(NAME)) {}
};

} // namespace

void addController(framework::Application& application) {
    using netActions::SmallActions;
    SmallActions::handlers[net::PlayerSmallActionType::MSG_RELIFE].on(&application, onRevived);
    SmallActions::handlers[net::PlayerSmallActionType::MSG_DEAD_STRONG].on(&application, onAdvice);
    application.addCommand(RelifeEventList::RELIFE_DEAD_COMMAND, RelifeDeadCommand);
    application.addObserver(platform::make<RelifeController>());
}

} // namespace modules::playerRelife
