/*
 * Answers remoting calls by looking up the service that the target names and running it on the
 * call's arguments. The constructor fills the table of services, and these read the list, the
 * versions and the accounts at the time of the call, so later changes show in the next answer. A
 * result and an exception both travel back as a remoting message; forms for the partner take a
 * separate path and get plain text.
 */
#include "world/Gateway.h"

#include "platform/data/Json.h"
#include "platform/data/Remoting.h"
#include "world/AccountServer.h"

namespace world {

using namespace platform;

static Value record(std::vector<std::pair<std::string, Value>> members) {
    const auto made = make<Record>();
    made->members = std::move(members);
    return made;
}

Gateway::Gateway(Ref<AccountServer> account) : account_(std::move(account)) {
    // As many as make tabs of several lengths, with a gap.
    for (int32_t id = 1; id <= 25; ++id)
        if (id != 13) list.push_back({id, std::to_string(id) + "区 青云"});
    // Positions and ids part at the gap: up to position 11 the id is one more, from 12 on two
    // more. Position 21 is thus id 23, and 23 is the last, id 25.
    list[0].name = "一区 清风明月";
    list[21].status = "维护中";
    list[22].status = "火爆";
    list[23] = {25, "二十五区 剑气如虹", "流畅", true};

    services["getServerList"] = [this](const List&) { return jsonText(serverList()); };
    versions->members = {{"status", 0},
                         {"clientVersion", "2.6"},
                         {"resourceVersion", 1},
                         {"is_enforce_update", 0},
                         {"a_int", 14}};
    services["getVersion"] = [this](const List&) { return jsonText(versions); };
    // Who was signed in by the channel plays under its id, who gave name and password under that name.
    services["login"] = [](const List& arguments) -> Value {
        // The argument is itself JSON text. If it is missing, at() throws and the caller gets an
        // onStatus answer.
        const Value signIn = parseJson(arguments.at(0).text());
        // The channel's id wins over a user name when both are there. With neither, the text is
        // empty and the sign-in is refused.
        const std::string name = (signIn["uid"].isNull() ? signIn["username"] : signIn["uid"]).text();
        if (name.empty()) return List{false, "没有登录"};
        return List{true, name, "password of " + name};
    };
    services["register"] = [this](const List& arguments) -> Value {
        // emplace() leaves an existing account as it is, so 2 means that the name is taken and its
        // password has not changed.
        return accounts.emplace(arguments.at(0).text(), arguments.at(1).text()).second ? 0 : 2;
    };
    services["verification"] = [this](const List& arguments) -> Value {
        const auto known = accounts.find(arguments.at(0).text());
        // An unknown name and a wrong password get the same answer.
        if (known == accounts.end() || known->second != arguments.at(1).text()) return List{0};
        return List{1, known->second};
    };
    services["getAnnouncement"] = [](const List&) {
        return Value("欢迎来到江湖！<br><br><font color='#FFE9B0'>本周活动</font><br>"
                     "一、每日签到，累计可领宝石与丹药。<br>二、每周六晚八点，武斗大会在长安开赛。<br>"
                     "三、帮派联赛每周日举行，由帮主报名。<br><br>如有疑问，请到论坛留言。");
    };
    services["getBlackSid"] = [](const List&) { return List{}; };
}

void Gateway::construct() {
    Object::construct();
    http_ = make<HttpServer>([this](const HttpQuery& query) { return answer(query); });
}

bool Gateway::listen(uint16_t port, const std::string& address) {
    return http_->listen(port, address);
}

Value Gateway::serverList() const {
    // The two are bits of one number: 14 | 64 = 78.
    constexpr int32_t chatChannels = 14, forumIcon = 64;
    List entries;
    for (const Entry& entry : list)
        entries.push_back(record({{"id", entry.id},
                                  {"name", entry.name},
                                  {"status", entry.status},
                                  {"is_suggestion", entry.suggested ? "Y" : "N"},
                                  {"domain", account_->address()},
                                  {"port", int32_t(account_->port())},
                                  {"voice_switch", chatChannels | forumIcon}}));
    return entries;
}

// The partner's account service lets everybody do what he likes, but for confirming it with a wrong code.
static HttpAnswer answerPartner(const std::string& form) {
    // A form without the code field succeeds; only one that has the field with another code fails.
    const bool wrong =
        form.find("verificationcode=") != form.npos && form.find("verificationcode=012345") == form.npos;
    return {wrong ? "<status>0</status><message>验证码错误</message>"
                  : "<status>1</status><message>操作成功</message>"};
}

std::optional<HttpAnswer> Gateway::answer(const HttpQuery& query) {
    if (silent) return {};
    if (query.path.ends_with("/common")) return answerPartner(query.body);
    const std::span body(reinterpret_cast<const uint8_t*>(query.body.data()), query.body.size());
    RemotingMessage call;
    try {
        // Only the first message of a packet is answered. If decoding throws, the call is still
        // empty and the error goes to "/onStatus" without an id in front.
        call = decodeRemoting(body).at(0);
        constexpr std::string_view prefix = "Qlm.";
        // "Qlm.getVersion" looks up "getVersion". The minimum keeps substr() from throwing on a
        // target shorter than the prefix; whether the prefix was really there is checked next.
        const auto service = services.find(call.target.substr(std::min(prefix.size(), call.target.size())));
        if (!call.target.starts_with(prefix) || service == services.end())
            throw std::runtime_error("there is no service " + call.target);
        // The client's response id becomes the target of the answer: "/1" is answered at
        // "/1/onResult".
        call = {call.response + "/onResult", "", service->second(call.body.list())};
    } catch (const std::exception& error) {
        call = {call.response + "/onStatus", "", record({{"description", error.what()}})};
    }
    const Bytes answer = encodeRemoting({call});
    // Errors go out with status 200 as well, since the client tells them apart by the message's
    // target.
    return HttpAnswer{{answer.begin(), answer.end()}, 200, "application/x-amf"};
}

} // namespace world
