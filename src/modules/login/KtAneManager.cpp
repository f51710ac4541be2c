/*
 * Passes sign-in and payment on to the channel's device service and turns its login report into a
 * JSON text for the caller. init() has to come before login(), because a login report that finds
 * no callback is dropped.
 */
#include "modules/login/KtAneManager.h"

#include "config/CommonData.h"
#include "config/Settings.h"
#include "platform/core/Log.h"
#include "platform/data/Json.h"

namespace modules::login {

using namespace platform;
using config::CommonData;
using config::settings;

KtAneManager& KtAneManager::getInstance() {
    static const Ref<KtAneManager> instance = make<KtAneManager>();
    return *instance;
}

void KtAneManager::construct() {
    Object::construct();
    platform_ = DeviceService::open("Nolva8ane");
    platform_->on(events::STATUS, this, &KtAneManager::onStatus);
}

void KtAneManager::init(LoginCallback callback) {
    callback_ = std::move(callback);
    platform_->call("init");
}

void KtAneManager::login() {
    platform_->call("login", {settings().platformAppId, settings().platformAppKey, CommonData::channelId});
}

void KtAneManager::pay(uint32_t amount, const std::string& serverId) {
    constexpr int32_t ingotsPerYuan = 10;
    // An amount of 6 gives "60yuanbao". The product is formed as a double, since a large amount
    // times ten would overflow 32 bits.
    const std::string goods = numberText(double(amount) * ingotsPerYuan) + "yuanbao";
    platform_->call("pay",
                    {settings().platformAppId, settings().platformAppKey, goods, "quillmoor",
                     std::to_string(amount), CommonData::channelId, serverId, "quillmoor", ingotsPerYuan});
}

void KtAneManager::onStatus(StatusEvent& report) {
    // The code of a login is the player's only credential.
    if (report.level != "loginInfo") return logInfo("channel: " + report.level + " " + report.code);
    if (!callback_) return;
    const auto player = make<Record>();
    player->set("uid", report.code);
    // The callback is emptied before it runs, so it serves one login, and a new init() made from
    // within it is not lost.
    std::exchange(callback_, {})(jsonText(player));
}

} // namespace modules::login
