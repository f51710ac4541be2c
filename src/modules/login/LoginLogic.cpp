/*
 * Holds the decisions of the login: what an answer of the account server means, which servers
 * there are, what the choice of one settles, and what a role may be called. The results go into
 * the static fields of LoginData and GameConfig, where the later steps find them. The server list
 * has to be set before getServer() can find an entry, and chooseServer() then settles the address
 * of the account server, whose answer goes to anaysisServerAcc().
 */
#include "modules/login/LoginLogic.h"

#include "config/GameConfig.h"
#include "config/TextHelpers.h"
#include "net/Hint.h"
#include "net/messages/LoginMessages.h"
#include "platform/core/Log.h"
#include "platform/core/Random.h"
#include "platform/text/Utf8.h"
#include "platform/utils/StringUtils.h"

namespace modules::login {

using config::GameConfig;
using platform::StringUtils;

// Error codes arrive in the same field as the ticket, so a number without a text here passes as a
// ticket. A new error code therefore needs its own case.
std::string_view LoginLogic::errorText(uint32_t code) {
    switch (code) {
    case ERROR_PASSWORD:
        return "密码错误或者账号不存在";
    case UNKNOW_SERVER:
        return "服务器未启动";
    case ERROR_BAN:
        return "账号被封停";
    case ERROR_BANPASSWOR:
        return "该帐号不能登录";
    case ERROR_BUSY:
        return "服务器忙请稍候";
    case ERROR_FULL:
        return "服务器暴满";
    case ERROR_DATABASE:
        return "数据库错误";
    default:
        return "";
    }
}

bool LoginLogic::isFinal(uint32_t code) {
    return code == ERROR_PASSWORD || code == ERROR_BAN || code == ERROR_BANPASSWOR;
}

bool LoginLogic::loginAccountError(uint32_t code) {
    const std::string_view error = errorText(code);
    if (!error.empty()) net::showHint(error);
    return error.empty();
}

bool LoginLogic::anaysisServerAcc(const net::AccLoginReceiveVo& answer) {
    // Stored before the check, so after a refusal loginTicket holds the error code.
    LoginData::loginTicket = answer.serverTicket;
    LoginData::loginIdAccount = answer.idAccount;
    if (!loginAccountError(answer.serverTicket)) return false;
    const auto servers = StringUtils::split(answer.gameListStr, ";");
    // The list separates servers by semicolons and their fields by colons: "1:host:8000:50" gives
    // the address host, port 8000 and 50 players. An index beyond the list gives an empty text,
    // which fails the test below.
    const std::string server = answer.gsIndex < servers.size() ? servers[answer.gsIndex] : "";
    auto fields = StringUtils::split(server, ":"); // number, address, port, players
    if (fields.size() < 2 || fields[1].empty()) {
        platform::logWarn("account server: no game server " + std::to_string(answer.gsIndex) + " in \"" +
                          answer.gameListStr + "\"");
        return false;
    }
    // Port and players may be absent; the padding keeps the reads of fields[2] and fields[3]
    // within bounds.
    fields.resize(4);
    GameConfig::gameSocketIP = fields[1];
    GameConfig::gameSocketPort = platform::toInt(platform::parseNumber(fields[2]));
    GameConfig::gameSocketPlayers = platform::toInt(platform::parseNumber(fields[3]));
    return true;
}

// Replaces the whole list, so pointers from getServer() must not be used after this. ids keeps the
// order of serverList.
void LoginLogic::setServerList(const platform::Value& list) {
    LoginData::serverList.clear();
    LoginData::ids.clear();
    LoginData::suggestionIds.clear();
    for (const platform::Value& entry : list.list()) {
        const ServerEntry& server = LoginData::serverList.emplace_back(entry);
        LoginData::ids.push_back(server.id);
        if (server.isSuggestion) LoginData::suggestionIds.push_back(server.id);
    }
}

const ServerEntry* LoginLogic::getServer(int32_t id) {
    for (const ServerEntry& server : LoginData::serverList)
        if (server.id == id) return &server;
    return nullptr;
}

void LoginLogic::chooseServer(const ServerEntry& server, const std::string& account,
                              const std::string& password) {
    LoginData::serverId = static_cast<uint32_t>(server.id);
    GameConfig::CHANNELMASK = static_cast<uint32_t>(server.voiceSwitch);
    // Reads CHANNELMASK, so it has to follow the line above.
    OpenLogic::ansisyOpen();
    GameConfig::userName = LoginData::ucId = account;
    // The form with name and password has found out the password before.
    if (LoginData::password.empty()) LoginData::password = password;
    GameConfig::passWord = LoginData::password;
    GameConfig::accSocketIp = server.domain;
    GameConfig::accSocketPort = server.port;
    if (server.forumHost.empty()) return;
    GameConfig::postBarIp = server.forumHost;
    GameConfig::postBarPort = server.forumPort;
}

void OpenLogic::ansisyOpen() {
    constexpr uint32_t limitedGoods = 1 << 7;
    // The switch works in reverse: a mask with bit 7 (128) set makes isUnlimited false, and a mask
    // of 0 makes it true.
    GameConfig::isUnlimited = !(GameConfig::CHANNELMASK & limitedGoods);
}

bool LoginLogic::createNameLimit(std::string_view name) {
    // The first problem found is the one shown. Length is counted in GB2312 bytes, so ten Latin
    // letters or five Chinese characters just fit.
    const std::string_view problem = name.empty()                                    ? "角色名不能为空"
                                     : !config::TextFilter::isPermitedRoleName(name) ? "名字不合法"
                                     : platform::gb2312BytesOf(name) > 10            ? "角色名字过长"
                                                                                     : "";
    if (!problem.empty()) net::showHint(problem);
    return problem.empty();
}

// The list must not be empty, since there would be no index to draw.
static const std::string& anyOf(const std::vector<std::string>& words) {
    return words[static_cast<size_t>(platform::randomBelow(static_cast<int>(words.size())))];
}

std::string LoginLogic::getRandomName(int32_t sex) {
    const config::Element words = GameConfig::configXML()["nameDic"];
    const auto list = [&](std::string_view name) { return StringUtils::split(words.text(name), ","); };
    const auto middle = list(sex == 0 ? "secName1" : "secName2"),
               end = list(sex == 0 ? "endName1" : "endName2");
    std::string name = anyOf(list("firstName"));
    // Draws of 3 to 9 take a word from both lists.
    if (platform::randomBelow(10) > 2) return name + anyOf(middle) + anyOf(end);
    // Three in ten have only one syllable, of either kind.
    const int any = platform::randomBelow(static_cast<int>(middle.size() + end.size()));
    const auto at = static_cast<size_t>(any);
    return name + (at < middle.size() ? middle[at] : end[at - middle.size()]);
}

} // namespace modules::login
