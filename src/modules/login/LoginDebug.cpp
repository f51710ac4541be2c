/*
 * Shows a form over the dimmed stage in which account, password, line and account server are typed
 * in by hand. The fields start with the values in GameConfig, and login() writes them back there
 * before it raises MSG_LOGIN_TO_SERVER. No server list is asked for on this way.
 */
#include "modules/login/LoginDebug.h"

#include "config/CommonData.h"
#include "config/events/LoginEvent.h"
#include "modules/login/LoginData.h"

namespace modules::login {

using namespace platform;

static constexpr uint32_t yellow = 0xffe400;
static constexpr double gap = 8, fieldX = 140;

Ref<UiInput> LoginDebug::addRow(const std::string& label, std::string_view text, bool secret) {
    const double size = fontSize(20);
    // Has to be measured before the new row is added, as its parts would count towards the height.
    // With fields 44 high, the second row starts at 52 and the third at 104.
    const double y = rows_->numChildren() ? rows_->height() + gap : 0;
    const auto name = rows_->add<UiLabel>(label, yellow, size);
    const auto field = rows_->add<Background>("InputBg", 300, 44);
    const auto input = rows_->add<UiInput>(270, colours::white, size, text);
    input->setName(label);
    input->setMasked(secret);

    // The field goes first because the label and the input are placed by it. The input is 270 wide
    // in a field of 300, which leaves 15 on either side.
    place(field).at(fieldX, y);
    place(name).leftOf(field, 10).centreY(field);
    place(input).left(field, 15).centreY(field);
    return input;
}

void LoginDebug::construct() {
    UiPage::construct();
    addChild(UiUtils::getBaseSpriteRec(Config::STAGEWIDTH, Config::STAGEHEIGHT, 0, 0.4));
    addChild(rows_);
    account_ = addRow("帐号:", GameConfig::userName);
    password_ = addRow("密码:", GameConfig::passWord, true);
    line_ = addRow("线路", GameConfig::gameSocketLine);
    host_ = addRow("IP", GameConfig::accSocketIp);
    port_ = addRow("Port", std::to_string(GameConfig::accSocketPort));
    addRow("版本号", "8"); // only shown: no server asks for it
    // Taken before the tip and the button are added, so that both are placed from the end of the
    // rows.
    const double formHeight = rows_->height();
    tip_ = rows_->add<TipLabel>();
    loginButton_ = rows_->add<YellowButton>("登    录", fontSize(30));
    loginButton_->setName("directLogin");

    place(tip_).at(fieldX, formHeight + gap);
    place(loginButton_).at(fieldX, formHeight + 60);
    // Comes after the other placing, since the centre depends on the full size of the form.
    place(rows_).centre(stageArea());
    loginButton_->onClick(this, &LoginDebug::login);
}

void LoginDebug::login() {
    const std::string account = StringUtils::trim(account_->text()),
                      password = StringUtils::trim(password_->text());
    const char* const problem = account.empty() ? "请输入帐号!" : password.empty() ? "请输入密码!" : "";
    // An empty text also clears the tip of an earlier attempt.
    tip_->setText(problem);
    if (*problem) return;
    setVisible(false);
    // The values have to be in place before the event at the end, which starts the login with
    // them.
    GameConfig::userNameSource = GameConfig::userName = account;
    GameConfig::passWord = LoginData::password = password;
    GameConfig::gameSocketLine = line_->text();
    GameConfig::accSocketIp = host_->text();
    GameConfig::accSocketPort = toUint(parseNumber(port_->text()));
    config::CommonData::isLoginOut = false;
    net::raise(config::LoginEvent::MSG_LOGIN_TO_SERVER);
}

} // namespace modules::login
