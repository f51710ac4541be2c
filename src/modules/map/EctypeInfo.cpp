/*
 * Runs a countdown for each panel as a timer task and shows it on an exit button. updateTime()
 * stores the seconds and registers the task, whose ticks come back through updateFun to
 * showTime(). Leaving goes from the tap through quit() and the player's answer to confirmExit(),
 * which runs the server script. The tutorial's quit step ends either there or when the count
 * reaches its last second.
 */
#include "modules/map/EctypeInfo.h"

#include "config/TimeHelpers.h"
#include "config/events/ScriptEvent.h"
#include "modules/guide/GuideView.h"
#include "stores/ChallengeLinks.h"
#include "stores/EctypeRoles.h"
#include "widgets/View.h"

namespace modules::map {

using config::TimerTaskUtil;

namespace {

void endTutorialDungeon() {
    // Does nothing in other steps, so both ways out may call it.
    if (guide::GuideData::mainGuideStep != guide::GuideStepConst::GUIDE_CHALLANGE_QUIT) return;
    guide::GuideView::hide(guide::GuideName::MAIN_UI);
    guide::GuideData::advance();
}

} // namespace

void Countdown::construct() {
    UiPage::construct();
    timeVo_->updateFun = {this, [this] { showTime(time()); }};
}

void Countdown::dispose(bool flag) {
    UiPage::dispose(flag);
    // The task is registered outside the panel, so it has to be taken out by name when the panel
    // goes.
    TimerTaskUtil::getInstance().removeTask(taskName());
}

void Countdown::updateTime(int32_t seconds) {
    timeVo_->time = std::max(seconds, 0);
    TimerTaskUtil::getInstance().addTask(taskName(), timeVo_);
    showTime(time());
}

std::string Countdown::taskName() const {
    // The address of timeVo_ differs between living instances, so panels shown together do not
    // replace each other's task.
    return "ectypeInfo_cd" + std::to_string(reinterpret_cast<uintptr_t>(timeVo_.get()));
}

void EctypeInfo::construct() {
    Countdown::construct();
    // The button must exist before the first updateTime(), which reaches showTime() at once.
    exitBtn_ = add<ExitButton>(UiConfig::getStyle());
    exitBtn_->setName("exitButton");
    exitBtn_->onClick(this, &EctypeInfo::onExitHandler);
    stores::EctypeLinkManage::updateEctype.on(this, &EctypeInfo::updateEctype);
}

void EctypeInfo::quit() {
    ask(this, "确定离开？", [this] { confirmExit(); });
}

void EctypeInfo::confirmExit() {
    // With no script there is nothing to run, and the tutorial step stays open as well.
    if (exitScript_ == 0) return;
    endTutorialDungeon();
    net::runScript(exitScript_);
    net::raise(config::ScriptEvent::MSG_SCRIPT_LEAVE);
}

void EctypeInfo::updateEctype() {
    if (const auto* const record = stores::CustomPools::ectypeRoles().getCurEctype())
        updateTime(record->params[stores::EctypeRoles::SECONDS_LEFT]);
}

void EctypeInfo::updateTime(int32_t seconds) {
    // Set before the base's call, which shows the time immediately: a start at 1 ends the tutorial
    // step right away, while a start at 0 does not.
    awaitsLastSecond_ = seconds > 0;
    Countdown::updateTime(seconds);
}

void EctypeInfo::showTime(int32_t seconds) {
    exitBtn_->setTime(uint32_t(seconds));
    // A tick may come late, so the count may skip 1.
    if (seconds <= 1 && std::exchange(awaitsLastSecond_, false)) endTutorialDungeon();
}

} // namespace modules::map
