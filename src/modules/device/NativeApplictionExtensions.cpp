#include "modules/update/NativeApplictionExtensions.h"

#include "config/Config.h"
#include "platform/Runtime.h"
#include "platform/device/DeviceInfo.h"
#include "platform/utils/StringUtils.h"
#include "ui/Alert.h"

namespace modules::update {

using namespace platform;
using ui::Alert;
using ui::CloseEvent;

void NativeApplictionExtensions::construct() {
    Object::construct();
    Stage& stage = runtime().stage();
    // A desktop whose mouse stands for a finger shows the program as a phone does.
    if (processorArchitecture() != "ARM" && !stage.touchSupported) return;
    runtime().keepAwake(true);
    stage.on(events::ACTIVATE, this, [](Event&) { runtime().keepAwake(true); });
    stage.on(events::KEY_DOWN, this, &NativeApplictionExtensions::onKey);
}

void NativeApplictionExtensions::exit() {
    runtime().quit();
}

void NativeApplictionExtensions::alertExit(std::string_view text) {
    needAlert = true;
    if (!Alert::show("提示", std::string(text), Alert::OK, {this, [this](CloseEvent&) { exit(); }})) exit();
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
    Alert::show("提示", "是否确定要退出游戏？", Alert::YES | Alert::NO,
                {this, [this](CloseEvent& answer) {
                     if (answer.buttonType == Alert::YES) exit();
                 }});
}

} // namespace modules::update
