/*
 * Sends the login's and the shop's requests to the remoting gateway and hands each reply to the
 * caller's callbacks. Nearly all requests pass through call(), which logs problems and counts lost
 * calls in a row until countFailure() ends the session. Signing in runs from initLogin() over
 * login() to loginResult(), which asks for the server list and repeats the request on a timer.
 * onServerList() stops that timer and, once per object, announces that servers can be chosen.
 */
#include "modules/login/LoginNetLogic.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/events/UiEvent.h"
#include "modules/device/AndroidAneManager.h"
#include "modules/login/KtAneManager.h"
#include "modules/login/LoginLogic.h"
#include "net/Hint.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/LoginMessages.h"
#include "platform/core/Log.h"
#include "platform/data/Crypto.h"
#include "platform/data/Json.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;
using config::CommonData;
using config::Config;
using config::GameConfig;
using config::UiEvent;

// Four lost calls in a row are tolerated; the fifth brings up the exit message.
static constexpr int toleratedFailures = 4;
static constexpr int64_t listRetry = 5000; // milliseconds

LoginNetLogic& LoginNetLogic::getInstance() {
    static Ref<LoginNetLogic> instance;
    // After a dispose the next caller gets a new object, with its own gateway, a failure count of
    // zero and no list shown yet.
    if (!instance || instance->disposed()) instance = make<LoginNetLogic>();
    return *instance;
}

void LoginNetLogic::construct() {
    Object::construct();
    gateway_ = make<RemotingConnection>(GameConfig::httpUrl);
}

void LoginNetLogic::dispose(bool flag) {
    if (disposed()) return;
    Object::dispose(flag);
    failedCalls_ = 0;
    platform::clock().cancel(retry_);
    gateway_->dispose();
}

// An unknown address goes out as null, so that the arguments after it keep their positions.
static Value deviceAddress() {
    const auto address = device::AndroidAneManager::getInstance().getMac();
    return address ? Value(*address) : Value();
}

// The URL can carry a password, which is taken out before the text reaches the log.
static void logProblem(const std::string& what) {
    logWarn("gateway " + withoutPassword(GameConfig::httpUrl) + ": " + what);
}

// Prefixes the service name, so "pay" is called as "Qlm.pay", and wraps both callbacks so that any
// reply sets failedCalls_ back to zero. An error report counts as a reply too, because it shows
// that the gateway was reached.
void LoginNetLogic::call(std::string_view method, List arguments, Answer result, Answer status) {
    const std::string service = "Qlm." + std::string(method);
    const auto answered = [this](Answer answer) {
        return Answer(this, [this, answer = std::move(answer)](const Value& value) {
            failedCalls_ = 0;
            answer(value);
        });
    };
    const Answer fault(this, [service, status](const Value& report) {
        logProblem(service + ": " + report["code"].text() + " " + report["description"].text());
        status(report);
    });
    const RemotingConnection::Lost lost(this, [this, status](std::string_view problem) {
        logProblem(std::string(problem));
        // Counts before the caller hears of the loss, so the gateway may already be disposed when
        // status runs with null.
        countFailure();
        status(Value());
    });
    gateway_->call(service, std::move(arguments), answered(std::move(result)), answered(fault), lost);
}

void LoginNetLogic::countFailure() {
    // Without the native extensions there is nothing to show the message, so the count goes on and
    // the gateway stays open.
    if (++failedCalls_ <= toleratedFailures || !config::Common::nativeAppExtentions) return;
    gateway_->dispose(); // nothing goes on behind the message
    config::Common::nativeAppExtentions->alertExit("网络连接失败，请检查网络");
}

void LoginNetLogic::httpLogin(Text signIn, uint32_t serverId, Answer result, Answer status) {
    const std::string& channel = CommonData::channel;
    // Only this request renames the channel: "rnt3" signs in as "rnt1", while the other services
    // get the channel unchanged.
    call("login",
         {signIn, serverId, channel == "rnt3" ? "rnt1" : channel, CommonData::channelId, Config::os,
          deviceAddress()},
         std::move(result), std::move(status));
}

void LoginNetLogic::getVersion(Answer result, Answer status) {
    call("getVersion", {CommonData::channel, Config::os, deviceAddress()}, std::move(result),
         std::move(status));
}

void LoginNetLogic::addAccount(Text name, Text password, Answer result, Answer status) {
    // Callers pass the password as typed, since the digest is made here; hashing it beforehand
    // would register a different password.
    call("register", {name, md5Hex(password), CommonData::channel, CommonData::channelId}, std::move(result),
         std::move(status));
}

void LoginNetLogic::verification(Text name, Text password, Answer result, Answer status) {
    call("verification", {name, md5Hex(password), CommonData::channel}, std::move(result), std::move(status));
}

void LoginNetLogic::getAnnouncement(Answer result, Answer status) {
    call("getAnnouncement", {CommonData::channel, Config::os}, std::move(result), std::move(status));
}

void LoginNetLogic::getIDFilter(Answer result, Answer status) {
    // Goes straight to the gateway instead of through call(), so a loss here neither logs nor
    // brings the exit message closer. The caller still gets null.
    gateway_->call("Qlm.getBlackSid", {}, std::move(result), status,
                   {nullptr, [status](std::string_view) { status(Value()); }});
}

void LoginNetLogic::pay(Text order, Text way, Answer result, Answer status) {
    call("pay", {order, way}, std::move(result), std::move(status));
}

void LoginNetLogic::getStatus(Text orderId, Answer result, Answer status) {
    call("getPayResult", {orderId}, std::move(result), std::move(status));
}

void LoginNetLogic::getHistory(Answer result, Answer status) {
    call("getAllOrderInfo", {GameConfig::userName}, std::move(result), std::move(status));
}

void LoginNetLogic::updateOrderStatus(uint32_t order, Text status, Text note) {
    // No callbacks are given, so the outcome reaches nobody, but an error is still logged and a
    // loss still counted.
    call("updateOrderStatus", {order, status, note});
}

void LoginNetLogic::appstoreVerification(Text receipt, int32_t order, int32_t product, Text note,
                                         Answer result, Answer status) {
    call("appstoreVerification", {receipt, order, product, note}, std::move(result), std::move(status));
}

void LoginNetLogic::getProducts(Answer result, Answer status) {
    call("getAppleGoodsType", {Config::os}, std::move(result), std::move(status));
}

void LoginNetLogic::appstoreLog(Text text, int32_t order, int32_t product) {
    call("appstoreLog", {text, order, product});
}

void LoginNetLogic::initLogin() {
    // Has to come before login(), because it registers the method that receives the sign-in.
    KtAneManager::getInstance().init({this, &LoginNetLogic::loginResult});
}

void LoginNetLogic::login() {
    KtAneManager::getInstance().login();
}

void LoginNetLogic::loginResult(Text signIn) {
    LoginData::ucSid = signIn;
    LoginData::password.clear(); // another account's
    widgets::LoadingView::show("获取服务器信息", 0);
    net::raise(UiEvent::LOGIN_BTN_HIDE);
    getServer();
    // The first request has just gone out, so the timer only covers the repeats. The check keeps a
    // second sign-in from starting another timer beside a running one.
    if (!retry_) retry_ = platform::clock().every(listRetry, this, [this] { getServer(); });
}

void LoginNetLogic::getServer(Callback<> failed) {
    const Answer status(this, [failed](const Value& report) {
        // A lost call arrives as null and shows no hint; an error report or an unreadable list
        // does. The failed callback runs in each case.
        if (!report.isNull()) net::showHint("请求服务器列表出错");
        failed();
    });
    const Answer result(this, [this, status](const Value& answer) {
        Value list;
        // The list comes as JSON text. Text that parses to something other than a list takes the
        // same way out as broken text.
        try {
            list = parseJson(answer.text());
            if (!list.isList()) throw DataError("this is no list");
        } catch (const DataError& error) {
            logProblem(std::string("the servers: ") + error.what());
            return status(error.what());
        }
        onServerList(list);
    });
    call("getServerList", {deviceAddress()}, result, status);
}

// Each list that arrives is stored and ends the repeats, but the loading view is hidden and the
// event raised only for the first. A new LoginNetLogic starts with the flag unset and so raises
// the event again.
void LoginNetLogic::onServerList(const Value& list) {
    LoginLogic::setServerList(list);
    platform::clock().cancel(retry_);
    if (isGetList_) return;
    isGetList_ = true;
    widgets::LoadingView::hide();
    net::raise(UiEvent::SELECT_SERVER_SHOW);
}

// Goes out through net::send and not the gateway, so it takes no callbacks.
// LoginData::loginIdAccount must be set by then.
void LoginNetLogic::createRoleSend(Text name, int32_t sex) {
    net::CreateRoleSendVo role;
    role.accountId = static_cast<int32_t>(LoginData::loginIdAccount);
    role.name = name;
    role.sex = sex;
    net::send(role);
}

} // namespace modules::login
