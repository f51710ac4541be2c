/*
 * Shows the time left in a dungeon on an exit button and handles the way out. Countdown registers
 * its time record as a timer task, and each update of the record leads to showTime(), where
 * EctypeInfo passes the seconds to its button. The page must be constructed before updateTime() is
 * called, since that draws at once and needs the button.
 */
#include "modules/mainUi/EctypeInfo.h"

#include "config/TimeHelpers.h"
#include "config/events/ScriptEvent.h"
#include "modules/challenge/ChallengeLinks.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/mainUi/views/Tutorial.h"
#include "stores/EctypeRoles.h"
#include "widgets/View.h"

namespace modules::mainUi {

using config::TimerTaskUtil;

namespace {

void endTutorialDungeon() {
    if (GuideData::mainGuideStep == Step::GUIDE_CHALLANGE_QUIT) finishStep(GuideName::MAIN_UI);
}

} // namespace

void Countdown::construct() {
    UiPage::construct();
    timeVo_->updateFun = {this, [this] { showTime(time()); }};
}

void Countdown::dispose(bool flag) {
    UiPage::dispose(flag);
    TimerTaskUtil::getInstance().removeTask(taskName());
}

void Countdown::updateTime(int32_t seconds) {
    timeVo_->time = std::max(seconds, 0);
    TimerTaskUtil::getInstance().addTask(taskName(), timeVo_);
    showTime(time());
}

std::string Countdown::taskName() const {
    // The record's address keeps the names of live countdowns apart. The record must stay the same
    // until dispose(), or the task would not be found by its name.
    return "ectypeInfo_cd" + std::to_string(reinterpret_cast<uintptr_t>(timeVo_.get()));
}

void EctypeInfo::construct() {
    Countdown::construct();
    exitBtn_ = add<ExitButton>(UiConfig::getStyle());
    exitBtn_->setName("exitButton");
    exitBtn_->onClick(this, &EctypeInfo::onExitHandler);
    challenge::EctypeLinkManage::updateEctype.on(this, &EctypeInfo::updateEctype);
}

void EctypeInfo::quit() {
    ask(this, "确定离开？", [this] { confirmExit(); });
}

void EctypeInfo::confirmExit() {
    // Without an exit script, even a confirmed question changes nothing.
    if (exitScript_ == 0) return;
    endTutorialDungeon();
    MainUiLogic::exitCall(exitScript_);
    net::raise(config::ScriptEvent::MSG_SCRIPT_LEAVE);
}

void EctypeInfo::updateEctype() {
    if (const auto* const record = stores::CustomPools::ectypeRoles().getCurEctype())
        updateTime(record->params[stores::EctypeRoles::SECONDS_LEFT]);
}

void EctypeInfo::updateTime(int32_t seconds) {
    // Set before the base call, which already shows the first value. A start at 0 leaves it false,
    // so that it does not pass for a countdown that has run out.
    awaitsLastSecond_ = seconds > 0;
    Countdown::updateTime(seconds);
}

void EctypeInfo::showTime(int32_t seconds) {
    exitBtn_->setTime(uint32_t(seconds));
    // A tick may come late, so the count may skip 1.
    if (seconds <= 1 && std::exchange(awaitsLastSecond_, false)) endTutorialDungeon();
}

} // namespace modules::mainUi
