#include "config/GameConfig.h"

#include "config/Settings.h"

namespace config {

void GameConfig::takeSettings() {
    const Settings& given = settings();
    userName = given.user;
    passWord = given.password;
    httpUrl = given.gateway;
    accSocketIp = given.accountHost;
    accSocketPort = given.accountPort;
    debugSocketIp = given.debugHost;
    debugSocketPort = given.debugPort;
    postBarIp = given.forumHost;
    postBarPort = given.forumPort;
}

} // namespace config
