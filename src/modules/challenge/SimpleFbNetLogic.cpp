/*
 * Sends the dungeon requests and files their answers in the simpleFb store. A single command
 * receives the answers and branches on the action; it updates the store first and then signals or
 * opens a view, because the views read the store. enter() also touches that store, since the last
 * result kept there serves as the side panel's title.
 */
#include "modules/challenge/SimpleFbNetLogic.h"

#include "framework/Application.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/views/demon/SimpleFbAlerts.h"
#include "stores/EctypeRoles.h"
#include "widgets/View.h"

namespace modules::challenge::SimpleFbNetLogic {

namespace {

enum Action : int32_t { ASK_LIST = 1, LIST, ENTER, WAVE_RESULT, PROGRESS };

void simpleFbCommand(Ref<net::SimpleFbReceVo> reply) {
    stores::SimpleFbCustom& store = stores::CustomPools::simpleFb();
    switch (reply->action) {
    case LIST:
        if (reply->result != 0) return hint("查询副本数据失败");
        store.removeAll();
        for (const auto& dungeon : reply->infos) store.add(dungeon);
        return StoryFbManage::refreshSimpleFb();
    case WAVE_RESULT:
        // A result without entries is dropped before it is stored, because enter() and the side
        // panel call infos.front() on the stored one without a check.
        if (reply->infos.empty()) return;
        store.curStepVo = reply;
        return showWaveResult(*reply->infos.front());
    case PROGRESS:
        if (reply->result != 0) return hint("关卡进度失败数据");
        store.monsters.clear();
        for (const auto& monsters : reply->infos) store.monsters.add(monsters);
        return StoryFbManage::refreshSimpleFbProcess();
    }
}

} // namespace

void requestData() {
    net::send(net::SimpleFbSendVo(ASK_LIST));
}

void enter(int32_t id, int32_t from, int32_t wave) {
    // The side panel names the wave of the last result. Only a run that goes on begins with it.
    Ref<net::SimpleFbReceVo>& last = stores::CustomPools::simpleFb().curStepVo;
    // After a result for dungeon 7, entering 7 from the window with wave 0 keeps it, while wave 1
    // or dungeon 8 clears it. `last` is a reference, so this empties the store itself.
    if (from == FROM_WINDOW && last && (wave > 0 || last->infos.front()->id != id)) last = nullptr;
    const auto entry = make<config::SimpleFbVo>();
    entry->id = id;
    // The record is only a carrier here: time holds the origin of the request and passNum the
    // wave.
    entry->time = from;
    entry->passNum = std::max(wave, 1);
    net::SimpleFbSendVo request(ENTER);
    request.params = {entry};
    net::send(request);
}

void resetCard(int32_t id) {
    net::runScript(RESET_SCRIPT, {id}, net::once);
}

void addCommands(framework::Application& application) {
    application.addCommand(UiEvent::SIMPLE_FB_MSG, simpleFbCommand);
}

} // namespace modules::challenge::SimpleFbNetLogic
