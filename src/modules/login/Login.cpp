/*
 * Builds the first screen from background, logo, music and one of three ways to sign in, chosen by
 * the settings. When a server list arrives, selectServerShow() replaces the account form and the
 * notice with the choice of a server. createBack() makes the screen usable again after a failed
 * attempt.
 */
#include "modules/login/Login.h"

#include "config/Settings.h"
#include "modules/sound/SoundManager.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;

void Logo::initUi() {
    add<Picture>(skin("Logo"));
    add<AnimatedBitmap>(skin("LogoMovie1"), 500, 270, FrameRateTimer(8), 14)->play();
    UiPage::initUi();
}

void Login::construct() {
    UiPage::construct();
    const auto background = add<Picture>(skin("CreateBg"));
    place(background).fill(stageArea());

    const auto version = add<VersionInfoPage>();
    version->initUi();
    place(version).right(stageArea()).bottom(stageArea());

    logo_ = add<Logo>();
    logo_->setScaleX(background->scaleX());
    // Takes the horizontal scale for both axes, so the logo keeps its proportions even where the
    // background is stretched.
    logo_->setScaleY(background->scaleX());
    logo_->setX(halved(Config::STAGEWIDTH - logo_->getWidth() * logo_->scaleX()));
    // Hidden and still empty, the logo already has its fixed size, by which addEntrance() places
    // the account form.
    logo_->setVisible(false);
    LoadingView::hide();
    addEntrance();
    sound::SoundManager::getInstance().openSceneSound("music/1011.mp3");
    if (!debugForm_) addNotice(); // that form covers its place
    // The forms were made in addEntrance() but are added last, so they lie above everything else.
    if (accountForm_) addChild(accountForm_);
    if (debugForm_) addChild(debugForm_);
}

void Login::addEntrance() {
    // Comes first, so it wins when both settings are on.
    if (config::settings().directLogin) {
        debugForm_ = make<LoginDebug>();
        return;
    }
    if (config::settings().accountForm) {
        accountForm_ = make<LoginCustom>();
        // Leaves 20 pixels below the logo: 290 at scale 1. If that is lower than lowest() allows,
        // the form moves up to that limit.
        const double below = toInt(logo_->getHeight() * logo_->scaleY()) + 20;
        place(accountForm_)
            .at(0, std::min(below, LoginCustom::lowest(accountForm_->height())))
            .centreX(stageArea());
        return;
    }
    loginButton_ = add<UiButton>(skin("LoginGameNormal"), skin("LoginGameDown"));
    loginButton_->setName("loginButton");
    place(loginButton_).centreX(stageArea()).bottom(stageArea(), loginButton_->height());
    loginButton_->onClick(this, [] { LoginNetLogic::getInstance().login(); });
    LoginNetLogic::getInstance().initLogin();
}

void Login::addNotice() {
    notice_ = add<UiLabel>("抵制不良游戏    拒绝盗版游戏    注意自我保护    谨防上当受骗\n"
                           "适当游戏益脑    沉迷游戏伤身    合理安排时间    享受健康生活",
                           0x00fe00, 16);
    notice_->setFilters(UiUtils::stroke());
    const int margin = UiConfig::isLarge() ? 30 : 15;
    place(notice_).centreX(stageArea()).bottom(stageArea(), margin);
}

void Login::selectServerShow() {
    drop(accountForm_);
    drop(notice_);
    // A list with servers on screen is only redrawn; one without any is replaced by a new one.
    if (selectServer_ && selectServer_->hasServers()) return selectServer_->serverList().renderStatus();
    drop(selectServer_);
    selectServer_ = add<SelectServer>();
}

void Login::loginBtnHide() {
    if (loginButton_) loginButton_->setVisible(false);
}

void Login::createBack() {
    if (selectServer_) selectServer_->setEnterGameEnable(true);
    if (debugForm_) debugForm_->setVisible(true);
}

} // namespace modules::login
