#include "modules/login/WQSDKManager.h"

#include "config/Settings.h"
#include "platform/core/Log.h"
#include "platform/data/Bytes.h"
#include "platform/data/Crypto.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;
using config::settings;

std::string RSAManager::getRSAPassword(const std::string& password) {
    const std::string& key = settings().partnerKey;
    const bool encrypted = !password.empty() && !key.empty() && password.size() % key.size() == 0 &&
                           password.find_first_not_of("0123456789abcdefABCDEF") == password.npos;
    return encrypted ? password : rsaEncryptHex(password, key);
}

// Its answers are elements side by side, without one around them.
class WQSDKManager::WQHttpRequest final : public net::HttpRequest {
public:
    WQHttpRequest(std::string url, Callback<Ref<XmlDocument>> receive)
        : HttpRequest(std::move(url)), receive_(std::move(receive)) {}

private:
    void onData(std::string_view text) override {
        Ref<XmlDocument> answer;
        try {
            answer = parseXml("<root>" + std::string(text) + "</root>");
        } catch (const DataError& error) {
            return onLoadError(error.what());
        }
        receive_(answer);
    }
    void onLoadError(std::string_view problem) override {
        HttpRequest::onLoadError(problem);
        receive_(nullptr);
    }

    Callback<Ref<XmlDocument>> receive_;
};

WQSDKManager::WQSDKManager(std::string url) : url_(std::move(url)) {}
WQSDKManager::~WQSDKManager() = default;

WQSDKManager& WQSDKManager::getInstance() {
    static const Ref<WQSDKManager> instance = make<WQSDKManager>(settings().partnerUrl + "/common");
    return *instance;
}

void WQSDKManager::construct() {
    Object::construct();
    proxy_ = make<WQHttpRequest>(url_, Callback<Ref<XmlDocument>>(this, &WQSDKManager::receive));
}

void WQSDKManager::sendRequest(std::string_view code, HttpFields vars, WQResponder responder) {
    vars.emplace_back("type", code);
    vars.emplace_back("appid", "20");
    requests_.push_back({std::move(vars), std::move(responder)});
    if (requests_.size() == 1) sendNext();
}

void WQSDKManager::sendNext() {
    proxy_->send(requests_.front().vars);
    widgets::LoadingView2::show();
}

void WQSDKManager::receive(Ref<XmlDocument> answer) {
    widgets::LoadingView2::hide();
    const WQResponder responder = std::move(requests_.front().responder);
    if (!answer)
        responder.fail("网络连接失败，请检查网络");
    else if (std::string_view(answer->root().child_value("status")) == "1")
        responder.result(*answer);
    else
        responder.fail(answer->root().child_value("message"));
    requests_.pop_front();
    if (!requests_.empty()) sendNext();
}

// The operations by their codes. The device's address is the same for everybody.

static HttpFields entry(const std::string& account, const std::string& password) {
    return {{"mac", "12:11:12:12:12:11"},
            {"channel", "0"},
            {"username", account},
            {"password", RSAManager::getRSAPassword(password)},
            {"ostype", "6"},
            {"logintype", "0"}};
}

void WQSDKManager::register_(Text account, Text password, WQResponder responder) {
    sendRequest("1", entry(account, password), std::move(responder));
}

void WQSDKManager::login(Text account, Text password, WQResponder responder) {
    sendRequest("2", entry(account, password), std::move(responder));
}

void WQSDKManager::modifyPassword(Text account, Text oldPassword, Text newPassword, WQResponder responder) {
    sendRequest("3",
                {{"username", account},
                 {"oldpwd", RSAManager::getRSAPassword(oldPassword)},
                 {"newpwd", RSAManager::getRSAPassword(newPassword)}},
                std::move(responder));
}

void WQSDKManager::getBindKey(Text account, Text password, Text phone, WQResponder responder) {
    sendRequest("22", {{"username", account}, {"password", password}, {"msisdn", phone}},
                std::move(responder));
}

void WQSDKManager::bindHandSet(Text account, Text password, Text code, WQResponder responder) {
    sendRequest("23",
                {{"username", account},
                 {"password", RSAManager::getRSAPassword(password)},
                 {"verificationcode", code}},
                std::move(responder));
}

void WQSDKManager::getRemoveBindKey(Text account, Text password, Text phone, WQResponder responder) {
    sendRequest("24", {{"username", account}, {"password", password}, {"msisdn", phone}},
                std::move(responder));
}

void WQSDKManager::removeBindHandSet(Text account, Text password, Text code, WQResponder responder) {
    sendRequest("25", {{"username", account}, {"password", password}, {"verificationcode", code}},
                std::move(responder));
}

void WQSDKManager::getPassword(Text phone, WQResponder responder) {
    sendRequest("26", {{"msisdn", phone}}, std::move(responder));
}

void WQSDKManager::getProducts(WQResponder responder) {
    sendRequest("35", {{"device", "1"}}, std::move(responder));
}

} // namespace modules::login
