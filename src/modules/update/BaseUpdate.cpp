/*
 * Tells the player why the updater cannot go on, and notes damage for the next run. The messages
 * go through fatal(), which simply returns when there are no native extensions, so its callers
 * must stop by themselves.
 */
#include "modules/update/BaseUpdate.h"

#include "config/Common.h"
#include "config/Config.h"
#include "config/Settings.h"
#include "modules/update/EnvironmentLog.h"

namespace modules::update {

void fatal(std::string_view text) {
    if (config::Common::nativeAppExtentions) config::Common::nativeAppExtentions->alertExit(text);
}

bool hasPackageKey() {
    return !config::settings().packageKey.empty();
}

void storageFull() {
    fatal(config::Config::os == "ios" ? "解压失败，请检查是存储空间不足" : "SD卡空间可能不足了，请检查SD卡");
}

void resourcesDamaged(std::string_view reason) {
    const bool wereSetUp = config::Config::FILEROOT.path("") == EnvironmentLog::root().path("");
    // Environment::start() reads this entry in the next run and has the resources set up again. It
    // is written first because fatal() may end the program.
    if (wereSetUp) EnvironmentLog::log("isDamaged", true);
    fatal(std::string(reason) + (wereSetUp ? "，请重新进入游戏" : "，请重新安装游戏"));
}

} // namespace modules::update
