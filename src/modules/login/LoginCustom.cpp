/*
 * Builds the form in which a player logs in with account and password, and leads from there to the
 * server list. The saved accounts hang below the account field, and picking one fills both inputs
 * through changeNameFun. login() checks the input and has LoginNetLogic verify it; onVerified()
 * then saves the account, fills LoginData and asks for the servers, while a request that goes
 * wrong ends in failed(). Registration and account security take the place of content_, which is
 * removed while they show and added again when they close.
 */
#include "modules/login/LoginCustom.h"

#include "config/CommonData.h"
#include "config/Settings.h"
#include "modules/login/LoginData.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/Hint.h"
#include "platform/data/Json.h"
#include "platform/display/Stage.h"

namespace modules::login {

using namespace platform;
using storage::LocalStorageManager;

// The list

static constexpr double entryWidth = 310, entryHeight = 42;

// Without saved accounts there is still one blank entry, because setIndex() and setShow() read
// entries_[0] without asking whether it exists.
static std::vector<Ref<UiTabButton>> entriesOf(const std::vector<std::string>& names) {
    std::vector<Ref<UiTabButton>> entries;
    for (const std::string& name : names.empty() ? std::vector<std::string>{""} : names) {
        entries.push_back(make<BlackTabButton>(escapeMarkup(name), 30, 0x00fff0));
        entries.back()->setRoom(entryWidth);
        entries.back()->setIsAutoSize(false);
        entries.back()->setSize(entryWidth, entryHeight);
    }
    return entries;
}

CustomArrowComboBox::CustomArrowComboBox(const std::vector<std::string>& names)
    : ArrowCombobox(entriesOf(names)),
      ground_(UiUtils::getBaseSpriteRec(entryWidth, entryHeight * double(entries_.size()), 0x1a1410, 0.95)) {}

void CustomArrowComboBox::construct() {
    ArrowCombobox::construct();
    icon_->setX(entryWidth - icon_->width()); // behind the hint in the field
    setTouchable(false);                      // but for the arrow, the field below is free
    // The list starts one row below the field: with two names the entries stand at 42 and 84, and
    // the ground covers 42 to 126.
    ground_->setY(entryHeight);
    addChildAt(ground_, 0);
    // This patch has no opacity and so is not seen; it reaches 20 beyond the icon at the left and
    // top, and 10 at the right and bottom.
    const auto area = UiUtils::getBaseSpriteRec(icon_->width() + 30, icon_->height() + 30, 0, 0);
    area->setName("savedAccounts");
    area->moveTo(icon_->x() - 20, icon_->y() - 20);
    addChild(area);
}

// Choosing also closes the list and reports the label of the first entry, which is how the form
// learns the name.
void CustomArrowComboBox::setIndex(uint32_t index) {
    ArrowCombobox::setIndex(index);
    for (size_t i = 0; i < entries_.size(); ++i) entries_[i]->setY(double(i + 1) * entries_[i]->height());
    setShow(false);
    changeNameFun(entries_[0]->label());
}

void CustomArrowComboBox::setShow(bool flag) {
    ArrowCombobox::setShow(flag);
    entries_[0]->setVisible(flag);
    ground_->setVisible(flag);
}

// The form

static constexpr double rowGap = 20;

void LoginCustom::construct() {
    UiPage::construct();
    addChild(content_);
    account_ = content_->add<AccountField>("AccountText1");
    password_ = content_->add<AccountField>("PassText1", true);
    account_->setName("account");
    password_->setName("password");
    placeColumn({account_, password_}, rowGap);

    // On other channels line_ stays null, and login() then takes line "1".
    if (config::CommonData::channel == "test") addLineField();
    addButtons();
    addSavedAccounts();
}

void LoginCustom::addLineField() {
    const auto label = content_->add<UiLabel>("线路", colours::white, fontSize(20));
    line_ = content_->add<UiInput>(50, colours::white, fontSize(20), "1");
    line_->setHeight(30);
    line_->setBorder(0xcbab72);
    place(label).rightOf(account_->field(), 10).top(account_->field(), 8);
    place(line_).rightOf(label, 5).top(label);
}

void LoginCustom::addButtons() {
    const auto signUp = content_->add<LoginButton1>();
    loginButton_ = content_->add<LoginButton1>();
    signUp->setName("openRegister");
    signUp->setBitmapLabel(skin("Register"));
    loginButton_->setName("accountLogin");
    loginButton_->setBitmapLabel(skin("LoginBtn"));

    // cutLeft() hands out the left half and leaves the right one in halves, so signUp has to be
    // placed before loginButton_.
    Area halves = account_->field();
    place(signUp).centreX(halves.cutLeft(halves.width / 2)).below(password_, rowGap);
    place(loginButton_).centreX(halves).top(signUp);

    signUp->onClick(this, &LoginCustom::openRegister);
    loginButton_->onClick(this, &LoginCustom::login);
    // Without a partner address there is no security button. A button that is needed in either
    // case belongs above this return.
    if (config::settings().partnerUrl.empty()) return;

    const auto security = content_->add<LoginButton2>();
    security->setName("accountSecurity");
    security->setBitmapLabel(skin("AccountSecurityBtn"));
    place(security).centreX(account_->field()).below(loginButton_, rowGap);
    security->onClick(this, &LoginCustom::openSecurity);
}

void LoginCustom::addSavedAccounts() {
    std::vector<std::string> names;
    for (const auto& account : LocalStorageManager::getInstance().accounts()) names.push_back(account.name);
    saved_ = content_->add<CustomArrowComboBox>(names);
    saved_->moveTo(account_->field().x + 5, 1);
    // Has to be set before setIndex(0), which reports the first name through it and so fills the
    // form with the first saved account.
    saved_->changeNameFun = {this, &LoginCustom::changeName};
    saved_->setIndex(0);
    // The blank entry has filled in nothing, as changeName() ignores an empty name, so the values
    // in GameConfig are shown instead.
    if (names.empty()) {
        account_->input().setText(GameConfig::userName);
        password_->input().setText(GameConfig::passWord);
    }
    for (auto* const input : {&account_->input(), &password_->input()})
        input->on(events::FOCUS_IN, this, [this](Event&) { saved_->setShow(false); });
}

void LoginCustom::changeName(const std::string& name) {
    if (name.empty()) return;
    account_->input().setText(name);
    // A name that is not among the saved accounts leaves the password field as it was.
    for (const auto& account : LocalStorageManager::getInstance().accounts())
        if (account.name == name) password_->input().setText(account.password);
}

double LoginCustom::lowest(double height) {
    return Config::STAGEHEIGHT - 70 - height;
}

// lowest() counts from the top of the stage, so y() is taken off to get a place within the form.
// With the form at 200, a page whose lowest place is 170 moves up to -30, while one with 250 stays
// at 0.
void LoginCustom::showPage(const Ref<UiPage>& page) {
    place(page).at(0, std::min(0.0, lowest(page->getHeight()) - y())).centreX(content_);
    addChild(page);
}

void LoginCustom::openRegister() {
    // The page is made once and shown again on later visits, unlike security_, which is made anew
    // each time.
    if (!register_) {
        register_ = make<RegisterCustom>();
        register_->cancelFun = {this, [this] {
                                    if (!register_->parent()) return; // left before its answer came
                                    removeChild(register_.get());
                                    addChild(content_);
                                }};
        register_->changeFun = {this, [this](const std::string& name, const std::string& password) {
                                    account_->input().setText(name);
                                    password_->input().setText(password);
                                    register_->cancelFun();
                                }};
    }
    removeChild(content_.get());
    showPage(register_);
}

void LoginCustom::openSecurity() {
    security_ = make<AccountSecurityPage>();
    removeChild(content_.get());
    for (const std::string_view event : {AccountSecurityPage::MODI_PASS, AccountSecurityPage::ACCOUNT_BINDING,
                                         AccountSecurityPage::FIND_PASS, AccountSecurityPage::BREAK_BINDING})
        security_->on(event, this, [this, event](Event&) { openPanel(event); });
    security_->on(AccountPanel::CLOSE, this, [this](Event&) {
        // A panel that is still open has to go as well, since openPanel() refuses to open another
        // while panel_ is set.
        drop(panel_);
        drop(security_);
        addChild(content_);
    });
    showPage(security_);
}

void LoginCustom::openPanel(std::string_view event) {
    if (panel_) return;
    panel_ = AccountSecurityPage::open(event);
    panel_->on(AccountPanel::CLOSE, this, [this](Event&) { drop(panel_); });
    showPage(panel_);
}

void LoginCustom::login() {
    const std::string account = StringUtils::trim(account_->input().written()),
                      password = StringUtils::trim(password_->input().written());
    // The conditions are all worked out before passes() runs, so NameCheckLogic::check() is called
    // for an empty account too.
    if (!passes({{account.empty(), "请输入帐号!"},
                 {!NameCheckLogic::check(account), "输入的字符不合法!"},
                 {password.empty(), "请输入密码!"}},
                showBanner))
        return;
    // Keeps a second click from starting another login; failed() and a refusal in onVerified()
    // enable the button again.
    loginButton_->setEnabled(false);
    GameConfig::userNameSource = GameConfig::userName = account;
    GameConfig::passWord = password;
    GameConfig::gameSocketLine = line_ ? line_->text() : "1";
    // The answer may come after this method has returned, so account and password are captured by
    // value.
    LoginNetLogic::getInstance().verification(
        account, password, {this, [=, this](const Value& answer) { onVerified(account, password, answer); }},
        {this, [this](const Value&) { failed(); }});
}

void LoginCustom::failed() {
    loginButton_->setEnabled(true);
    net::showHint("登录服务器出现错误。请重新登录");
}

// The first item of the answer decides: "1" lets the player in, "0" is a wrong name or password
// and empties both fields, and anything else counts as a failed request.
void LoginCustom::onVerified(const std::string& account, const std::string& password, const Value& answer) {
    const std::string result = answer[size_t(0)].text();
    if (result != "1") {
        if (result != "0") return failed();
        loginButton_->setEnabled(true);
        showBanner("账号不存在或密码不正确，请重新输入");
        account_->input().setText("");
        return password_->input().setText("");
    }
    // Saved as typed, for changeName() to put back into the form. The password from the answer
    // goes to LoginData instead, where LoginLogic::chooseServer() keeps it unless it is empty.
    LocalStorageManager::getInstance().saveAccount(account, password);
    net::raise(config::UiEvent::LOGIN_BTN_HIDE);
    LoginData::password = answer[1].text();
    const auto signIn = make<Record>();
    signIn->set("username", account);
    signIn->set("password", LoginData::password);
    LoginData::ucSid = jsonText(signIn);
    LoginNetLogic::getInstance().getServer({this, &LoginCustom::failed});
}

} // namespace modules::login
