/*
 * Builds the registration form and sends a new account to the gateway. The fields are checked when
 * the player leaves them and again in send(), which passes the name and password on. onAnswer()
 * shows the result and, on success, hands both to changeFun.
 */
#include "modules/login/RegisterCustom.h"

#include "modules/login/LoginNetLogic.h"
#include "platform/text/Utf8.h"

namespace modules::login {

using platform::unitsOf;

static constexpr size_t shortest = 6; // characters of a name or a password

// Includes the placeholder, which the checks then refuse.
static std::string textOf(const AccountField& field) {
    // Checks and request both use the trimmed text, so spaces at the ends neither count towards
    // the length nor become part of the account.
    return StringUtils::trim(field.input().text());
}

void RegisterCustom::construct() {
    UiPage::construct();
    constexpr double rowGap = 20, buttonGap = 30;
    account_ = add<AccountField>("AccountText2");
    password_ = add<AccountField>("PassText2", true);
    repeated_ = add<AccountField>("PassText3", true);
    const auto back = add<LoginButton1>();
    confirm_ = add<LoginButton1>();

    account_->setName("newAccount");
    password_->setName("newPassword");
    repeated_->setName("newPasswordAgain");
    confirm_->setName("register");
    back->setBitmapLabel(skin("Return"));
    confirm_->setBitmapLabel(skin("Confirm"));

    const Area fields = placeColumn({account_, password_, repeated_}, rowGap);
    placeRow({back, confirm_}, buttonGap).below(fields, buttonGap).centreX(fields);

    account_->input().left = {this, [this] { checkAccount(); }};
    // Leaving either password field runs both checks, since a change in one can break the match
    // with the other.
    password_->input().left = repeated_->input().left = {this, [this] { checkPassword(), checkRepeated(); }};
    back->onClick(this, [this] { cancelFun(); });
    confirm_->onClick(this, &RegisterCustom::send);
}

bool RegisterCustom::checkAccount() const {
    const std::string name = textOf(*account_);
    return passes({{name.empty(), "账号不能为空"},
                   {unitsOf(name) < shortest, "长度不能低于6个字符"},
                   {!NameCheckLogic::check(name), "账号必须由数字和字母组成"}},
                  showBanner);
}

bool RegisterCustom::checkPassword() const {
    const std::string password = textOf(*password_);
    return passes({{password == AccountField::HINT, AccountField::HINT},
                   {password.empty(), "密码不能为空"},
                   {unitsOf(password) < shortest, "密码长度不能小于6位"}},
                  showBanner);
}

bool RegisterCustom::checkRepeated() const {
    return passes({{textOf(*password_) != textOf(*repeated_), "两次输入的密码不一致"}}, showBanner);
}

void RegisterCustom::send() {
    // Stops at the first check that fails, so the later ones show no banner of their own.
    if (!checkAccount() || !checkPassword() || !checkRepeated()) return;
    confirm_->setEnabled(false);
    // Copies the texts, because the player may edit the fields before the answer comes.
    const std::string name = textOf(*account_), password = textOf(*password_);
    LoginNetLogic::getInstance().addAccount(
        name, password, {this, [=, this](const Value& answer) { onAnswer(name, password, answer); }},
        {this, [this](const Value&) { confirm_->setEnabled(true); }});
}

void RegisterCustom::onAnswer(const std::string& name, const std::string& password, const Value& answer) {
    static constexpr const char* texts[] = {
        "账号注册成功,自动转入登录界面", "用户名或密码不合法",  "帐号已存在", "黑名单内IP",
        "5分钟内注册5次者(同一IP)",      "注册失败（未知错误）"};
    // Comes before the checks below, so the player can try again whatever the answer was.
    confirm_->setEnabled(true);
    if (!StringUtils::isNumeric(answer.text())) return; // null or an error is no 0
    // The result is an index into the texts, from 0 to 5. A negative number would wrap to a very
    // large one and so show nothing.
    const auto result = static_cast<uint32_t>(answer.integer());
    if (result < std::size(texts)) showBanner(texts[result]);
    if (result == 0) changeFun(name, password);
}

} // namespace modules::login
