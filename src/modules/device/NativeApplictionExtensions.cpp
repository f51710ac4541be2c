#include "modules/device/NativeApplictionExtensions.h"

#include "config/Config.h"
#include "modules/sound/SoundManager.h"
#include "modules/storage/LocalStorageManager.h"
#include "modules/voice/TalkAneManager.h"
#include "platform/Runtime.h"
#include "platform/device/DeviceInfo.h"
#include "platform/utils/StringUtils.h"
#include "ui/Alert.h"

namespace modules::device {

using namespace platform;
using sound::SoundManager;
using storage::LocalStorageManager;
using ui::Alert;
using ui::CloseEvent;

void showLast(const std::string& title, const std::string& text, uint32_t button, const std::string& label) {
    using config::Common;
    static Weak<Alert> shown;
    // What follows from the first cause needs no words.
    if (const Ref<Alert> before = shown.lock(); before && before->stage()) return;
    Common::nativeAppExtentions->needAlert = true;
    const Ref<Alert> box =
        Alert::show(title, text, button, {nullptr, [](CloseEvent&) { Common::nativeAppExtentions->exit(); }});
    if (!box) return Common::nativeAppExtentions->exit();
    if (!label.empty()) box->resetBtnLbl(button, label);
    box->insist();
    shown = box;
}

void NativeApplictionExtensions::construct() {
    Object::construct();
    Stage& stage = runtime().stage();
    runtime().keepAwake(true);
    stage.on(events::ACTIVATE, this, [](Event&) {
        runtime().keepAwake(true);
        SoundManager::getInstance().setEnanble(true);
    });
    stage.on(events::DEACTIVATE, this, [](Event&) {
        SoundManager::getInstance().setEnanble(false);
        voice::TalkAneManager::getInstance().stopPlaying();
        LocalStorageManager::getInstance().savaData();
    });
    stage.on(events::EXITING, this, [](Event&) { LocalStorageManager::getInstance().savaData(); });
    stage.on(events::KEY_DOWN, this, &NativeApplictionExtensions::onKey);
}

void NativeApplictionExtensions::exit() {
    runtime().quit();
}

void NativeApplictionExtensions::alertExit(std::string_view text) {
    showLast("提示", std::string(text), Alert::OK);
}

bool NativeApplictionExtensions::isWifi() const {
    if (config::Config::os == "ios") return false;
    const auto all = networkInterfaces();
    return std::ranges::any_of(all, [](const NetworkInterface& one) {
        return one.active && StringUtils::toLowerCase(one.name) == "wifi";
    });
}

void NativeApplictionExtensions::onKey(Event& event) {
    if (static_cast<KeyEvent&>(event).key != keys::BACK || needAlert) return;
    event.preventDefault();
    if (question_.lock()) return;
    // Another question that is on the screen comes back when this one is answered.
    const Ref<Alert> interrupted = Alert::setAside();
    const Ref<Alert> question = Alert::show("提示", "是否确定要退出游戏？", Alert::YES | Alert::NO,
                                            {this, [this, interrupted](CloseEvent& answer) {
                                                 if (answer.buttonType == Alert::YES) return exit();
                                                 Alert::putBack(interrupted);
                                             }});
    question_ = question;
    // What replaces this question replaces the other one, too.
    if (question && interrupted) question->unanswered = {nullptr, [interrupted] { interrupted->dispose(); }};
}

} // namespace modules::device
