/*
 * Builds the menu of account actions and the panels behind it, which change a password, bind or
 * unbind a phone and recover an account. The menu raises an event for each button, and open()
 * turns such an event into its panel. AccountPanel supplies the frame and a form that grows row by
 * row; the derived panels call its construct() first, so that the background lies beneath their
 * own parts. Input goes through passes() or straight to WQSDKManager, and the outcome is told as a
 * hint.
 */
#include "modules/login/AccountSecurity.h"

#include "modules/login/AccountFields.h"
#include "modules/login/WQSDKManager.h"
#include "net/Hint.h"

namespace modules::login {

using namespace platform;

static constexpr const char *phoneHint = "请输入11位手机号码", *codeHint = "请输入6位验证码";

// These hints need no panel, which may have been closed before the answer comes.
static void tellProblem(const std::string& problem) {
    net::showHint(escapeMarkup(problem));
}
// The text is copied into the callback, which outlives this call. Success shows that text whatever
// the answer holds; failure shows the problem that was reported.
static WQResponder telling(std::string success) {
    return {{nullptr, [success](const XmlDocument&) { net::showHint(success); }}, {nullptr, tellProblem}};
}

// The panel

void AccountPanel::construct() {
    constexpr double titleBarHeight = 54;
    UiPage::construct();
    place(add<Background>("AlertBg")).fill(area());
    addText(title_, colours::white, 28, 5);
    addChild(form_);
    form_->setY(70);

    const auto close = add<CloseButton>();
    place(close).right(area(), 3).centreY(area().cutTop(titleBarHeight));
    close->onClick(this, [this] { dispatch(CLOSE); });
}

Ref<UiLabel> AccountPanel::addText(std::string text, uint32_t colour, double size, double y) {
    const auto label = add<UiLabel>(std::move(text), colour, size);
    place(label).centreX(area()).top(area(), y);
    return label;
}

Ref<YellowButton> AccountPanel::addButton(const std::string& label, double y) {
    const auto button = add<YellowButton>(label);
    place(button).centreX(area()).top(area(), y);
    return button;
}

Ref<HintInput> AccountPanel::addRow(const std::string& label, std::string hint, bool secret) {
    // Must be read before the row's parts are added, since they would count as content of the
    // form. If the 32 pixels of the field are the tallest part, the rows start at 0, 47 and 94.
    const double y = form_->numChildren() ? form_->height() + 15 : 0;
    const auto field = form_->add<Background>("SubBg9", 220, 32);
    const auto name = form_->add<UiLabel>(label, colours::white, 24);
    const auto input = form_->add<HintInput>(field->width() - 10, std::move(hint), 18, secret);

    place(field).at(130, y);
    place(name).centreY(field);
    place(input).left(field, 5).centreY(field);
    // A new row can widen the form, so it is centred again after each one.
    place(form_).centreX(area());
    return input;
}

// Measured in the panel, and valid until the next addRow(). Three rows of 32 pixels in a form at y
// 70 end at 70 + 126 = 196.
double AccountPanel::formEnd() const {
    return form_->y() + form_->height();
}

namespace {

// Changes the password.
class ModiPassPage final : public AccountPanel {
public:
    ModiPassPage() : AccountPanel("修改密码") {}

    void construct() override {
        AccountPanel::construct();
        account_ = addRow("输入账号", AccountField::HINT);
        old_ = addRow("输入原密码", AccountField::HINT, true);
        new_ = addRow("输入新密码", AccountField::HINT, true);
        const auto button = addButton(" 发\u3000送 ", 0);
        // Replaces the 0 given to addButton(): the button stands 30 pixels above the lower edge.
        place(button).bottom(area(), 30);
        button->onClick(this, &ModiPassPage::send);
    }

private:
    void send() {
        const std::string before = old_->written(), after = new_->written();
        // The first true condition is the one told. The comparison comes last, so two empty fields
        // are reported as empty and not as equal.
        if (!passes({{account_->written().empty(), "账号不能为空"},
                     {before.empty(), "原始不能为空"},
                     {after.empty(), "新密码不能为空"},
                     {before == after, "新密码与原始密码不能一致"}},
                    net::showHint))
            return;
        // Uses the panel, so it is registered with the panel as owner, while the failure needs
        // none. The text is copied before CLOSE, after which the owner may have removed the panel.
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

// The differences between binding a phone and unbinding it.
struct Binding {
    using Request = void (WQSDKManager::*)(const std::string&, const std::string&, const std::string&,
                                           WQResponder);
    const char *title, *note;
    // Both take account and password first; the third text is the phone for askForCode and the
    // code for confirm.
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
        send_->onClick(this, &BindingPage::askForCode);
        note_ = addText(kind_.note, colours::green, 16, Area(send_).bottom() + 10);
    }

private:
    // Moves on to the code as soon as the request is sent, without waiting for the answer. A
    // refusal shows up as a hint over the second step.
    void askForCode() {
        if (!passes({{password_->written().empty(), "密码不能为空"},
                     {account_->written().empty(), "账号不能为空"},
                     {phone_->written().empty(), "手机号不能为空"}},
                    net::showHint))
            return;
        (WQSDKManager::getInstance().*kind_.askForCode)(account_->written(), password_->written(),
                                                        phone_->written(), {{}, {nullptr, tellProblem}});
        // Hidden, not emptied: confirm() still reads the account and the password from the first
        // form.
        for (const auto& part : Widgets{form_, send_, note_}) part->setVisible(false);
        // With a fresh form addRow() starts at 0 again and formEnd() measures the code's row
        // alone: 120 + 32 = 152, so the button below goes to 182.
        form_ = add<UiPage>();
        form_->setY(120);
        addText("请输入您收到的短信中的验证码，完成手机账号绑定操作。", colours::white, 16, 70);
        code_ = addRow("输入验证码", codeHint);
        addButton("发送", formEnd() + 30)->onClick(this, &BindingPage::confirm);
    }
    // The code goes out as it is: it may begin with zeros.
    void confirm() {
        (WQSDKManager::getInstance().*kind_.confirm)(account_->written(), password_->written(),
                                                     code_->written(), telling(kind_.done));
        // The panel closes before the answer comes; telling() ties its hints to no panel for this
        // reason.
        dispatch(CLOSE);
    }

    // Refers to one of the two constants above, which last as long as the program.
    const Binding& kind_;
    Ref<HintInput> account_, password_, phone_, code_;
    Ref<YellowButton> send_;
    Ref<UiLabel> note_;
};

// Has account and password sent to the phone.
class FindPassPage final : public AccountPanel {
public:
    FindPassPage() : AccountPanel("找回账密") {}

    void construct() override {
        AccountPanel::construct();
        addText("请输入您绑定的手机号，完成找回账密操作。", colours::white, 16, 60);
        form_->setY(120);
        phone_ = addRow("输入手机号", phoneHint);
        addButton("找回账密", formEnd() + 50 - phone_->height())->onClick(this, &FindPassPage::send);
        place(addText("点击发送账密后，您会收到绑定在本机的账号短信", colours::green, 16, 0))
            .bottom(area(), 35);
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
        // The event is copied into the callback, because the loop variable is gone when the button
        // is clicked.
        button->onClick(this, [this, event = event] { dispatch(event); });
        y += button->height() + 10;
    }
}

Ref<AccountPanel> AccountSecurityPage::open(std::string_view event) {
    if (event == MODI_PASS) return make<ModiPassPage>();
    if (event == FIND_PASS) return make<FindPassPage>();
    // Whatever is not one of the three other events ends here as unbinding.
    return make<BindingPage>(event == ACCOUNT_BINDING ? binding : parting);
}

} // namespace modules::login
