#include "modules/login/AccountSecurity.h"

#include "modules/login/AccountFields.h"
#include "modules/login/WQSDKManager.h"
#include "net/Hint.h"
#include "platform/text/Markup.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace modules::login {

using namespace platform;
using ui::halved;
using ui::UiButton;
using ui::UiLabel;
using widgets::Background;
using widgets::HintInput;

static constexpr const char *phoneHint = "请输入11位手机号码", *codeHint = "请输入6位验证码";
static constexpr uint32_t green = 0x00ff00;

// What the player is told of an answer. The panel may be gone when it comes.
static void tellProblem(const std::string& problem) {
    net::showHint(escapeMarkup(problem));
}
static WQResponder telling(std::string success) {
    return {{nullptr, [success](const XmlDocument&) { net::showHint(success); }}, {nullptr, tellProblem}};
}

// The panel

void AccountPanel::construct() {
    UiPage::construct();
    addChild(make<Background>("AlertBg", getWidth(), getHeight()));
    addCentred(make<UiLabel>(title_, 0xffffff, 28), 5);
    addChild(form_);
    form_->setY(70);
    const auto close = make<widgets::CloseButton>();
    close->moveTo(getWidth() - close->width() - 3, halved(54 - close->height())); // on the title's bar
    close->on(UiButton::CLICKED, this, [this](Event&) { dispatch(CLOSE); });
    addChild(close);
}

void AccountPanel::addCentred(Ref<DisplayObject> object, double y) {
    object->moveTo(halved(getWidth() - object->width()), y);
    addChild(std::move(object));
}

Ref<widgets::YellowButton> AccountPanel::addButton(const std::string& label, double y) {
    const auto button = make<widgets::YellowButton>(label);
    addCentred(button, y);
    return button;
}

Ref<HintInput> AccountPanel::addRow(const std::string& label, std::string hint, bool secret) {
    const double y = form_->numChildren() ? form_->height() + 15 : 0;
    const auto name = make<UiLabel>(label, 0xffffff, 24);
    const auto field = make<Background>("SubBg9", 220, 32);
    const auto input = make<HintInput>(field->width() - 10, std::move(hint), 18, secret);
    field->moveTo(130, y);
    name->setY(y + halved(field->height() - name->height()));
    input->moveTo(field->x() + 5, y + halved(field->height() - input->height()));
    form_->addChild(field);
    form_->addChild(name);
    form_->addChild(input);
    form_->setX(halved(getWidth() - form_->width()));
    return input;
}

double AccountPanel::formEnd() const {
    return form_->y() + form_->height();
}

namespace {

// Another password.
class ModiPassPage final : public AccountPanel {
public:
    ModiPassPage() : AccountPanel("修改密码") {}

    void construct() override {
        AccountPanel::construct();
        account_ = addRow("输入账号", AccountField::HINT);
        old_ = addRow("输入原密码", AccountField::HINT, true);
        new_ = addRow("输入新密码", AccountField::HINT, true);
        const auto button = addButton(" 发\u3000送 ", 0);
        button->setY(getHeight() - 30 - button->height());
        button->on(UiButton::CLICKED, this, &ModiPassPage::send);
    }

private:
    void send() {
        const std::string before = old_->written(), after = new_->written();
        if (!passes({{account_->written().empty(), "账号不能为空"},
                     {before.empty(), "原始不能为空"},
                     {after.empty(), "新密码不能为空"},
                     {before == after, "新密码与原始密码不能一致"}},
                    net::showHint))
            return;
        const auto done = [this](const XmlDocument& answer) {
            const std::string text = answer.root().child_value("message");
            dispatch(CLOSE);
            net::showHint(escapeMarkup(text));
        };
        WQSDKManager::getInstance().modifyPassword(account_->written(), before, after,
                                                   {{this, done}, {nullptr, tellProblem}});
    }

    Ref<HintInput> account_, old_, new_;
};

// What binding a phone and parting from it differ in.
struct Binding {
    using Request = void (WQSDKManager::*)(const std::string&, const std::string&, const std::string&,
                                           WQResponder);
    const char *title, *note;
    Request askForCode, confirm;
    const char* done;
};
constexpr Binding binding = {"账号绑定", "点击发送后，您会收到账号绑定验证码短信。",
                             &WQSDKManager::getBindKey, &WQSDKManager::bindHandSet, "绑定成功"};
constexpr Binding parting = {"解除绑定", "点击发送后，您会收到解除绑定验证码短信。",
                             &WQSDKManager::getRemoveBindKey, &WQSDKManager::removeBindHandSet,
                             "成功解除绑定"};

// First the form, which sends a code to the phone, then a field for the code.
class BindingPage final : public AccountPanel {
public:
    explicit BindingPage(const Binding& kind) : AccountPanel(kind.title), kind_(kind) {}

    void construct() override {
        AccountPanel::construct();
        account_ = addRow("输入账号", AccountField::HINT);
        password_ = addRow("输入密码", AccountField::HINT, true);
        phone_ = addRow("输入手机号", phoneHint);
        send_ = addButton(" 发\u3000送 ", formEnd() + 10);
        send_->on(UiButton::CLICKED, this, &BindingPage::askForCode);
        note_ = make<UiLabel>(kind_.note, green, 16);
        addCentred(note_, send_->y() + send_->height() + 10);
    }

private:
    void askForCode() {
        if (!passes({{password_->written().empty(), "密码不能为空"},
                     {account_->written().empty(), "账号不能为空"},
                     {phone_->written().empty(), "手机号不能为空"}},
                    net::showHint))
            return;
        (WQSDKManager::getInstance().*kind_.askForCode)(account_->written(), password_->written(),
                                                        phone_->written(), {{}, {nullptr, tellProblem}});
        for (DisplayObject* const part :
             std::initializer_list<DisplayObject*>{form_.get(), send_.get(), note_.get()})
            part->setVisible(false);
        form_ = make<ui::UiPage>();
        form_->setY(120);
        addChild(form_);
        addCentred(make<UiLabel>("请输入您收到的短信中的验证码，完成手机账号绑定操作。", 0xffffff, 16), 70);
        code_ = addRow("输入验证码", codeHint);
        addButton("发送", formEnd() + 30)->on(UiButton::CLICKED, this, &BindingPage::confirm);
    }
    // The code goes out as it is: it may begin with zeros.
    void confirm() {
        (WQSDKManager::getInstance().*kind_.confirm)(account_->written(), password_->written(),
                                                     code_->written(), telling(kind_.done));
        dispatch(CLOSE);
    }

    const Binding& kind_;
    Ref<HintInput> account_, password_, phone_, code_;
    Ref<widgets::YellowButton> send_;
    Ref<UiLabel> note_;
};

// Has account and password sent to the phone.
class FindPassPage final : public AccountPanel {
public:
    FindPassPage() : AccountPanel("找回账密") {}

    void construct() override {
        AccountPanel::construct();
        addCentred(make<UiLabel>("请输入您绑定的手机号，完成找回账密操作。", 0xffffff, 16), 60);
        form_->setY(120);
        phone_ = addRow("输入手机号", phoneHint);
        addButton("找回账密", formEnd() + 50 - phone_->height())
            ->on(UiButton::CLICKED, this, &FindPassPage::send);
        const auto note = make<UiLabel>("点击发送账密后，您会收到绑定在本机的账号短信", green, 16);
        addCentred(note, getHeight() - 35 - note->height());
    }

private:
    void send() {
        if (!passes({{phone_->written().empty(), "手机号不能为空"}}, net::showHint)) return;
        WQSDKManager::getInstance().getPassword(phone_->written(), telling("数据提交成功"));
        dispatch(CLOSE);
    }

    Ref<HintInput> phone_;
};

} // namespace

// The menu

void AccountSecurityPage::construct() {
    AccountPanel::construct();
    double y = 65;
    for (const auto& [label, event] : {std::pair{"修改密码", MODI_PASS},
                                       {"账号绑定", ACCOUNT_BINDING},
                                       {"找回账密", FIND_PASS},
                                       {"解除绑定", BREAK_BINDING}}) {
        const auto button = addButton(label, y);
        button->on(UiButton::CLICKED, this, [this, event = event](Event&) { dispatch(event); });
        y += button->height() + 10;
    }
}

Ref<AccountPanel> AccountSecurityPage::open(std::string_view event) {
    if (event == MODI_PASS) return make<ModiPassPage>();
    if (event == FIND_PASS) return make<FindPassPage>();
    return make<BindingPage>(event == ACCOUNT_BINDING ? binding : parting);
}

} // namespace modules::login
