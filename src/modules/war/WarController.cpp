#include "modules/war/WarController.h"

#include "config/events/WarEventLists.h"
#include "framework/Application.h"
#include "modules/war/views/WarWindow.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"
#include "widgets/WindowManagers.h"

namespace modules::war {

using config::WarEventLists;

namespace {

class WarController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(WarEventLists::WAR_SEEABOUT_SCORE, [this] { window_.open(); })};
    }

    WindowSlot<WarWindow> window_;
};

void keepRanking(Ref<net::WarRankReceiveVo> ranking) {
    stores::WarRoles& store = stores::CustomPools::warRoles();
    store.add(ranking);
    store.redLen = ranking->param3;
    store.blueLen = ranking->param4;
    WarLinkManage::updateWar();
}

} // namespace

void addController(framework::Application& application) {
    application.addCommand(WarEventLists::WAR_COMMAND_RANK, keepRanking);
    application.addObserver(make<WarController>());
}

} // namespace modules::war
