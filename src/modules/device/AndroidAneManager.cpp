#include "modules/device/AndroidAneManager.h"

#include "platform/data/Json.h"

namespace modules::device {

using namespace platform;

AndroidAneManager& AndroidAneManager::getInstance() {
    static const Ref<AndroidAneManager> instance = make<AndroidAneManager>();
    return *instance;
}

void AndroidAneManager::construct() {
    Object::construct();
    device_ = DeviceService::open("android");
    device_->on(events::STATUS, this, &AndroidAneManager::onStatus);
}

std::optional<std::string> AndroidAneManager::getMac() {
    const Value address = device_->call("getMac");
    return address.isText() ? std::optional(address.text()) : std::nullopt;
}

uint32_t AndroidAneManager::getSystemVer() {
    return static_cast<uint32_t>(device_->call("getSystemVer").integer());
}

uint32_t AndroidAneManager::getAvailableSdCardSize() {
    return static_cast<uint32_t>(device_->call("getAvailableSdCardSize").integer());
}

void AndroidAneManager::showAlert(std::string message, std::string title, std::string button, Closed closed) {
    if (!device_->available()) return;
    alerts_.push_back({std::move(message), std::move(title), std::move(button), std::move(closed)});
    if (alerts_.size() == 1) showFirst();
}

void AndroidAneManager::showFirst() {
    const NativeAlert& alert = alerts_.front();
    device_->call("showAlert", {alert.message, alert.title, alert.button});
}

void AndroidAneManager::onStatus(StatusEvent& event) {
    if (event.level != "alertClosed" || alerts_.empty()) return;
    const Closed closed = std::move(alerts_.front().closed);
    alerts_.pop_front();
    if (!alerts_.empty()) showFirst();
    closed(event.code);
}

bool AndroidAneManager::insallApk(const std::string& path) {
    // A device either gives no answer, or reports that it has no installer.
    const Value done = device_->call("intallApk", {path});
    return device_->available() && (done.isNull() || done.truth());
}

void AndroidAneManager::idFilter(const List& ids) {
    const auto message = make<Record>();
    message->set("count", static_cast<int32_t>(ids.size()));
    for (size_t i = 0; i < ids.size(); ++i) message->set("id" + std::to_string(i), ids[i]);
    device_->call("idFilter", {jsonText(message)});
}

} // namespace modules::device
