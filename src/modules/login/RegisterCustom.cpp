#include "modules/login/RegisterCustom.h"

#include "modules/login/LoginNetLogic.h"
#include "platform/text/Utf8.h"
#include "platform/utils/StringUtils.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace modules::login {

using namespace platform;
using ui::UiButton;

static constexpr size_t shortest = 6; // characters of a name or a password

// The hint counts as a text here.
static std::string textOf(const AccountField& field) {
    return StringUtils::trim(field.input().text());
}

void RegisterCustom::initUi() {
    if (isInit()) return;
    account_ = make<AccountField>("AccountText2");
    password_ = make<AccountField>("PassText2", true);
    repeated_ = make<AccountField>("PassText3", true);
    account_->setName("newAccount");
    password_->setName("newPassword");
    repeated_->setName("newPasswordAgain");
    double y = 0;
    for (const auto& row : {account_, password_, repeated_}) {
        addChild(row)->setY(y);
        y += row->height() + 20;
    }
    account_->input().left = {this, [this] { checkAccount(); }};
    password_->input().left = repeated_->input().left = {this, [this] { checkPassword(), checkRepeated(); }};

    const auto back = make<widgets::LoginButton1>();
    confirm_ = make<widgets::LoginButton1>();
    confirm_->setName("register");
    back->setBitmapLabel(widgets::skin("Return"));
    confirm_->setBitmapLabel(widgets::skin("Confirm"));
    const double half = account_->width() / 2;
    back->moveTo(ui::halved(half - back->width()), y + 10);
    confirm_->moveTo(half + ui::halved(half - confirm_->width()), y + 10);
    back->on(UiButton::CLICKED, this, [this](Event&) { cancelFun(); });
    confirm_->on(UiButton::CLICKED, this, &RegisterCustom::send);
    addChild(back);
    addChild(confirm_);
    UiPage::initUi();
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
    if (!checkAccount() || !checkPassword() || !checkRepeated()) return;
    confirm_->setEnabled(false);
    const std::string name = textOf(*account_), password = textOf(*password_);
    LoginNetLogic::getInstance().addAccount(
        name, password, {this, [=, this](const Value& answer) { onAnswer(name, password, answer); }},
        {this, [this](const Value&) { confirm_->setEnabled(true); }});
}

void RegisterCustom::onAnswer(const std::string& name, const std::string& password, const Value& answer) {
    static constexpr const char* texts[] = {
        "账号注册成功,自动转入登录界面", "用户名或密码不合法",  "帐号已存在", "黑名单内IP",
        "5分钟内注册5次者(同一IP)",      "注册失败（未知错误）"};
    confirm_->setEnabled(true);
    if (!StringUtils::isNumeric(answer.text())) return; // null or an error is no 0
    const auto result = static_cast<uint32_t>(answer.integer());
    if (result < std::size(texts)) showBanner(texts[result]);
    if (result == 0) changeFun(name, password);
}

} // namespace modules::login
