#include "config/GameConfig.h"

#include "config/CommonData.h"
#include "config/Config.h"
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

    Config::os = given.os;
    CommonData::channel = given.channel;
    CommonData::channelId = given.channelId;
    if (given.channel == "test") Config::FILEROOTNAME = "qlm_resource_dev/";
}

} // namespace config
