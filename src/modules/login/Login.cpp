#include "modules/login/Login.h"

#include "config/Config.h"
#include "config/Settings.h"
#include "config/UiConfig.h"
#include "modules/sound/SoundManager.h"
#include "widgets/Background.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;
using config::Config;
using config::UiConfig;
using ui::halved;
using widgets::skin;

void Logo::initUi() {
    addChild(make<Picture>(skin("Logo")));
    const auto gleam = make<ui::AnimatedBitmap>(skin("LogoMovie1"), 500, 270, ui::FrameRateTimer(8), 14);
    addChild(gleam);
    gleam->play();
    UiPage::initUi();
}

void Login::construct() {
    UiPage::construct();
    const auto background = make<Picture>(skin("CreateBg"));
    background->setWidth(Config::STAGEWIDTH);
    background->setHeight(Config::STAGEHEIGHT);
    addChild(background);
    const auto version = make<widgets::VersionInfoPage>();
    version->initUi();
    version->moveTo(Config::STAGEWIDTH - version->width(), Config::STAGEHEIGHT - version->height());
    addChild(version);
    logo_ = make<Logo>();
    logo_->setScaleX(background->scaleX());
    logo_->setScaleY(background->scaleX());
    logo_->setX(halved(Config::STAGEWIDTH - logo_->getWidth() * logo_->scaleX()));
    logo_->setVisible(false);
    addChild(logo_);
    widgets::LoadingView::hide();
    addEntrance();
    sound::SoundManager::getInstance().openSceneSound("music/1011.mp3");
    addNotice();
    if (accountForm_) addChild(accountForm_);
    if (debugForm_) addChild(debugForm_);
}

void Login::addEntrance() {
    if (config::settings().directLogin) {
        debugForm_ = make<LoginDebug>();
        debugForm_->initUi();
        return;
    }
    if (config::settings().accountForm) {
        accountForm_ = make<LoginCustom>();
        const double below = toInt(logo_->getHeight() * logo_->scaleY()) + 20;
        accountForm_->moveTo(halved(Config::STAGEWIDTH - accountForm_->width()),
                             std::min(below, LoginCustom::lowest(accountForm_->height())));
        return;
    }
    loginButton_ = make<ui::UiButton>(skin("LoginGameNormal"), skin("LoginGameDown"));
    loginButton_->setName("loginButton");
    loginButton_->moveTo(halved(Config::STAGEWIDTH - loginButton_->width()),
                         Config::STAGEHEIGHT - 2 * loginButton_->height());
    loginButton_->on(ui::UiButton::CLICKED, this, [](Event&) { LoginNetLogic::getInstance().login(); });
    addChild(loginButton_);
    LoginNetLogic::getInstance().initLogin();
}

void Login::addNotice() {
    notice_ = make<ui::UiLabel>("抵制不良游戏    拒绝盗版游戏    注意自我保护    谨防上当受骗\n"
                                "适当游戏益脑    沉迷游戏伤身    合理安排时间    享受健康生活",
                                0x00fe00, 16);
    notice_->setFilters(ui::UiUtils::stroke());
    const int margin = UiConfig::isLarge() ? 30 : 15;
    notice_->moveTo(halved(Config::STAGEWIDTH - notice_->width()),
                    Config::STAGEHEIGHT - margin - notice_->height());
    addChild(notice_);
}

void Login::selectServerShow() {
    ui::drop(accountForm_);
    if (notice_) std::exchange(notice_, nullptr)->removeFromParent();
    if (selectServer_) return selectServer_->serverList().renderStatus();
    selectServer_ = make<SelectServer>();
    addChild(selectServer_);
}

void Login::loginBtnHide() {
    if (loginButton_) loginButton_->setVisible(false);
}

void Login::createBack() {
    if (selectServer_) selectServer_->setEnterGameEnable(true);
    if (debugForm_) debugForm_->setEnabled(true);
}

} // namespace modules::login
