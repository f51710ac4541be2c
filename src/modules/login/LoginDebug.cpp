#include "modules/login/LoginDebug.h"

#include "config/CommonData.h"
#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/UiConfig.h"
#include "config/events/LoginEvent.h"
#include "modules/login/LoginData.h"
#include "net/MessageTable.h"
#include "platform/utils/StringUtils.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace modules::login {

using namespace platform;
using config::Config;
using config::GameConfig;
using config::UiConfig;

static constexpr uint32_t yellow = 0xffe400;
static constexpr double gap = 8;

Ref<ui::UiInput> LoginDebug::addRow(const std::string& label, std::string_view text, bool secret) {
    const double size = UiConfig::getFontSize(20);
    const auto name = make<ui::UiLabel>(label, yellow, size);
    const auto field = make<widgets::Background>("InputBg", 300, 44);
    const auto input = make<ui::UiInput>(270, 0xffffff, size, text);
    input->setName(label);
    input->setMasked(secret);
    const double y = rows_->numChildren() ? rows_->height() + gap : 0;
    field->moveTo(140, y);
    name->moveTo(130 - name->width(), y + ui::halved(field->height() - name->height()));
    input->moveTo(field->x() + 15, y + ui::halved(field->height() - input->height()));
    for (const Ref<DisplayObject>& part :
         {Ref<DisplayObject>(name), Ref<DisplayObject>(field), Ref<DisplayObject>(input)})
        rows_->addChild(part);
    return input;
}

void LoginDebug::initUi() {
    if (isInit()) return;
    addChild(ui::UiUtils::getBaseSpriteRec(Config::STAGEWIDTH, Config::STAGEHEIGHT, 0, 0.4));
    addChild(rows_);
    account_ = addRow("帐号:", GameConfig::userName);
    password_ = addRow("密码:", GameConfig::passWord, true);
    line_ = addRow("线路", GameConfig::gameSocketLine);
    host_ = addRow("IP", GameConfig::accSocketIp);
    port_ = addRow("Port", std::to_string(GameConfig::accSocketPort));
    addRow("版本号", "8"); // for the eye: no server asks for it
    tip_ = make<TipLabel>();
    tip_->moveTo(140, rows_->height() + gap);
    loginButton_ = make<widgets::YellowButton>("登    录", UiConfig::getFontSize(30));
    loginButton_->setName("directLogin");
    loginButton_->moveTo(140, rows_->height() + 60);
    loginButton_->on(ui::UiButton::CLICKED, this, &LoginDebug::login);
    rows_->addChild(tip_);
    rows_->addChild(loginButton_);
    rows_->moveTo(ui::halved(Config::STAGEWIDTH - rows_->width()),
                  ui::halved(Config::STAGEHEIGHT - rows_->height()));
    UiPage::initUi();
}

void LoginDebug::login() {
    const std::string account = StringUtils::trim(account_->text()),
                      password = StringUtils::trim(password_->text());
    const char* const problem = account.empty() ? "请输入帐号!" : password.empty() ? "请输入密码!" : "";
    tip_->setText(problem);
    if (*problem) return;
    setEnabled(false);
    GameConfig::userNameSource = GameConfig::userName = account;
    GameConfig::passWord = LoginData::password = password;
    GameConfig::gameSocketLine = line_->text();
    GameConfig::accSocketIp = host_->text();
    GameConfig::accSocketPort = toUint(parseNumber(port_->text()));
    config::CommonData::isLoginOut = false;
    net::raise(config::LoginEvent::MSG_LOGIN_TO_SERVER);
}

} // namespace modules::login
