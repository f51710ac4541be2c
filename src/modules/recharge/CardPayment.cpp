/*
 * Takes one card order from sending to its result. submit() sends it, onSubmitted() keeps the
 * returned payId_ and starts the regular queries, and onStatus() judges each answer. Success,
 * failure and timeout all end in finish(), which shows a hint and disposes the object. A time
 * limit runs beside the requests and starts afresh with each step forward.
 */
#include "modules/recharge/CardPayment.h"

#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "modules/login/LoginData.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/recharge/RechargeData.h"
#include "platform/data/Json.h"
#include "platform/text/Markup.h"
#include "widgets/Ask.h"
#include "widgets/LoadingView.h"

namespace modules::recharge {

using config::GameConfig;
using login::LoginNetLogic;
using platform::Value;
using widgets::Loading;

namespace {

constexpr int64_t queryInterval = 5000, patience = 20'000; // milliseconds
constexpr const char *notSent = "充值消息发送失败", *undecided = "充值数据已经提交。请耐心等候";

bool hasLetterOrDigit(std::string_view text) {
    // Bytes from 0x80 up are excluded first, so a text such as 点击输入卡号, whose UTF-8 bytes all lie
    // there, has no letter or digit.
    return std::ranges::any_of(text, [](unsigned char c) { return c < 0x80 && std::isalnum(c); });
}

std::string orderOf(const PrepaidCard& card) {
    const RechargeVo* const kind = RechargeData::getRechargeVoById(card.kind);
    const int32_t amount = RechargeData::getInstance().currentValue;
    const auto order = platform::make<platform::Record>();
    order->set("pa_MP", std::to_string(login::LoginData::serverId) + "-" + config::CommonData::channel + "-" +
                            GameConfig::userNameSource);
    order->set("p3_Amt", amount);
    order->set("pa7_cardAmt", amount);
    order->set("pa8_cardNo", card.number);
    order->set("pa9_cardPwd", card.password);
    order->set("pz_userId", GameConfig::userName);
    // A kind that is not in the table sends an empty code.
    order->set("pd_FrpId", std::string(kind ? kind->card : ""));
    return platform::jsonText(order);
}

} // namespace

std::string_view PrepaidCard::problem() const {
    if (number.empty()) return "卡号不能为空";
    if (password.empty()) return "密码不能为空";
    if (!hasLetterOrDigit(number)) return "卡号不符合规则";
    if (!hasLetterOrDigit(password)) return "密码不符合规则";
    return {};
}

void CardPayment::submit(const PrepaidCard& card) {
    waiting_ = true;
    Loading::show();
    giveUpLater(notSent);
    LoginNetLogic::getInstance().pay(orderOf(card), "yee", {this, &CardPayment::onSubmitted},
                                     {this, [this](const Value&) { finish(notSent); }});
}

void CardPayment::onSubmitted(const Value& answer) {
    platform::List fields = answer.list();
    // Makes both indexes valid even when the answer is short or empty.
    fields.resize(2);
    if (!fields[0].truth())
        return finish("提交失败：" + (fields[1].isNull() ? "" : platform::escapeMarkup(fields[1].text())));
    Loading::show("消息已经成功发出，请等待");
    payId_ = fields[1].text();
    pollingSince_ = platform::clock().now();
    giveUpLater(undecided);
    platform::clock().every(queryInterval, this, [this] { query(); });
    // The first query goes out at once and does not wait for the interval.
    query();
}

void CardPayment::query() {
    LoginNetLogic::getInstance().getStatus(payId_, {this, &CardPayment::onStatus},
                                           {this, [this](const Value&) { finish("查询充值状态失败"); }});
}

void CardPayment::onStatus(const Value& status) {
    constexpr int32_t inProgress = -1, paid = 0;
    // An empty answer counts as still in progress, so the queries go on.
    const int32_t code = status.isNull() ? inProgress : RechargeData::statusCode(status);
    if (code == paid) return finish("充值成功");
    if (code != inProgress) return finish("充值失败：" + RechargeData::statusText(code));
    // Limits the total time, which the timer cannot do, as each answer restarts it. An answer
    // after 20000 ms still continues; one after 20001 ms ends the payment.
    if (platform::clock().now() - pollingSince_ > patience) return finish(undecided);
    Loading::show("继续查询中。。。");
    giveUpLater(undecided);
}

// The overlay blocks the whole game, so it must not wait for an answer that never comes.
void CardPayment::giveUpLater(std::string hint) {
    // Replaces the earlier limit, so an old hint cannot fire after a step forward.
    platform::clock().cancel(limit_);
    limit_ = platform::clock().after(patience, this, [this, hint] { finish(hint); });
}

void CardPayment::finish(const std::string& hint) {
    widgets::hint(hint);
    dispose();
}

void CardPayment::dispose(bool flag) {
    // Hides the overlay once at most, and not at all if submit() never ran.
    if (std::exchange(waiting_, false)) Loading::hide();
    Object::dispose(flag);
}

} // namespace modules::recharge
