/*
 * Binds the public step references to one stored record, asks the server's scripts to move a line
 * on, and writes down the numbers that come back. No step is counted up here.
 */
#include "modules/guide/GuideData.h"

#include "config/events/GuideEvent.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "stores/Store.h"

namespace modules::guide {

namespace {

struct Steps {
    int32_t mainStep = 0, petStep = 0;
    bool hasCar = false, synced = false;
};

Steps& steps() {
    return stores::theStore<Steps>();
}

} // namespace

// Bound once, during static initialization, so the store must keep this record at the same
// address.
int32_t& GuideData::mainGuideStep = steps().mainStep;
int32_t& GuideData::secGuideStep = steps().petStep;
bool& GuideData::isHasCar = steps().hasCar;

void GuideData::advance() {
    net::runScript(LUA_ID_GUIDE);
}

void GuideData::advancePetLine() {
    net::runScript(LUA_ID_GUIDE_SEC);
}

bool GuideData::isFinished() {
    // Main 47 with pet 13 is still unfinished; main 48 with pet 13 is finished.
    return mainGuideStep > GuideStepConst::GUIDE_TASK_FOURTEEN_COMPLETE &&
           secGuideStep > GuideStepConst::GUIDE_PET_THIRTEEN;
}

void GuideData::sync(int32_t mainStep, int32_t petStep) {
    mainGuideStep = mainStep;
    secGuideStep = petStep;
    if (std::exchange(steps().synced, true)) net::raise(config::GuideEvent::UPDATE_GUIDE);
}

} // namespace modules::guide
