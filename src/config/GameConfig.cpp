/*
 * Copies the settings of this run into the static members of GameConfig, Config and CommonData, so
 * it must run before anything reads a server address or the channel from them.
 */
#include "config/GameConfig.h"

#include "config/CommonData.h"
#include "config/Config.h"
#include "config/Settings.h"
#include "platform/utils/StringUtils.h"

namespace config {

// A channel writes its id into the description of the package that it distributes.
static std::string idInPackage() {
    const auto descriptor = platform::folders().install.read("application.xml");
    // A package without the description file yields an empty text to search.
    const std::string text = descriptor ? std::string(descriptor->begin(), descriptor->end()) : "";
    return platform::StringUtils::between(text, "<description>", "</description>");
}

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
    // A given id wins; the package is read just when there is none.
    CommonData::channelId = given.channelId.empty() ? idInPackage() : given.channelId;
    // Other channels keep the root folder that Config already has.
    if (given.channel == "test") Config::FILEROOTNAME = "qlm_resource_dev/";
}

} // namespace config
