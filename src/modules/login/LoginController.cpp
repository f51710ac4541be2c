/*
 * Leads the player from the login screen through the account server and the game server to his
 * role, and decides what follows when a step fails. Each step starts a wait with expectAnswer(),
 * and the next answer ends or restarts it; a wait that runs out goes to giveUp(). Whether login_
 * exists decides the rest: with a login screen the player chooses anew, without one RECONECTION is
 * raised. So dropping login_ is also the step from signing in to playing.
 */
#include "modules/login/LoginController.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "config/Layers.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "config/events/UiEvent.h"
#include "engine/StageProxy.h"
#include "framework/Application.h"
#include "modules/login/LoginLogic.h"
#include "modules/login/ReconnectController.h"
#include "modules/login/RoleOperteManage.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/Connections.h"
#include "net/Hint.h"
#include "net/Requests.h"
#include "platform/core/Log.h"
#include "platform/utils/GC.h"
#include "ui/AssetsManager.h"
#include "ui/UiUtils.h"
#include "widgets/LoadingView.h"

namespace modules::login {

using namespace platform;
using config::Common;
using config::CommonData;
using config::GameConfig;
using config::LoginEvent;
using config::PlayerVo;
using config::UiEvent;
using net::CommonNet;
using net::KickPlayerReceVo;
using ui::drop;

namespace {

// Connections that leave it to the controller what follows when they end.
class AccountLine final : public net::AccSocket {
public:
    Callback<> ended;

private:
    // A closed connection counts as a failure too. The account connection is dropped as soon as
    // its answer has come, so an end before that means there was none.
    void onClose() override { ended(); }
    void ioError() override { ended(); }
    void securityError() override { ended(); }
};

class GameLine final : public net::GameSocket {
public:
    using GameSocket::GameSocket;
    Callback<> ended, closed; // it never stood, or the server closed it

private:
    // The base goes first, because ended() can lead to dropSession(), which gives up this very
    // connection.
    void ioError() override { GameSocket::ioError(), ended(); }
    void securityError() override { GameSocket::securityError(), ended(); }
    void getBack() override { closed(); }
};

// What the interface's layer shows first: the main screen, and the login below it.
Container& loginContainer() {
    Container& layer = *config::Layers::get(config::Layers::UI);
    if (layer.numChildren() == 0) layer.addChildAt(make<Container>(), 0);
    // Relies on the layer's first child being a Container, as the one made above is.
    return static_cast<Container&>(*layer.getChildAt(0));
}

// A reconnection has locked the screen until the hero is back, or the player has to choose something.
void unlockScreen() {
    if (Common::stageProxy) Common::stageProxy->unLockScene();
}

} // namespace

// RECONECTION, which this class also raises itself, stops the running wait, so that an old timer
// does not break into a reconnection.
framework::EventList LoginController::localEvents() {
    return {handles(config::Messages::APPSTART, &LoginController::appStart),
            handles(LoginEvent::LOGOUT, &LoginController::logout),
            handles(UiEvent::SELECT_SERVER_SHOW, &LoginController::selectServerShowHandler),
            handles(UiEvent::LOGIN_BTN_HIDE, &LoginController::loginBtnHideHandler),
            handles(UiEvent::MSG_LOGIN_DISPLAY, &LoginController::loginDisplayHandler),
            handles(LoginEvent::MSG_LOGIN_TO_SERVER, &LoginController::loginToServerHandler),
            handles(LoginEvent::MSG_LOGIN_ACC, &LoginController::onAccloginReceiveHandler),
            handles(LoginEvent::LOGIN_TO_SERVER, &LoginController::loginToGameServer),
            handles(LoginEvent::MSG_LOGIN_SERVER, &LoginController::onServerLoginReceiveHandler),
            handles(LoginEvent::MSG_CREATE_ROLE_RES, &LoginController::onCreateRoleHandler),
            handles(UiEvent::MSG_ROLEOPERT_INFO, &LoginController::roleOpertInfo),
            handles(config::Messages::CREATEHERO, &LoginController::heroCame),
            handles(LoginEvent::MSG_LOGIN_ACTION, &LoginController::onLoginAction),
            handles(UiEvent::RECONECTION, &LoginController::expectNothing)};
}

// The screens

void LoginController::appStart() {
    expectNothing();
    drop(selectRole_);
    drop(createRole_);
    drop(login_);
    LoginNetLogic::getInstance().setIsGetList(false); // a new screen waits for a list
    login_ = make<Login>();
    loginDisplayHandler();
}

void LoginController::logout() {
    // The player's settings were forgotten with his role; the login screen has music and may be put away.
    storage::LocalStorageManager::getInstance().init();
    unlockScreen();
    appStart();
}

void LoginController::loginDisplayHandler() {
    // Does nothing when the screen is already in place, so it may be called at any time. Index 0
    // puts it beneath the other pages.
    if (login_ && login_->parent() != &loginContainer()) loginContainer().addChildAt(login_, 0);
}

void LoginController::selectServerShowHandler() {
    if (login_) login_->selectServerShow();
}

void LoginController::loginBtnHideHandler() {
    if (login_) login_->loginBtnHide();
}

// The connections

void LoginController::loginToServerHandler() {
    CommonNet::dropSession();
    const auto socket = make<AccountLine>();
    // The hint is for a player at the login screen; during a reconnection the failure goes
    // straight to giveUp().
    socket->ended = {this, [this] {
                         if (login_) net::showHint(LoginLogic::errorText(LoginLogic::UNKNOW_SERVER));
                         giveUp();
                     }};
    // Set before the wait begins, since the timer tells by this socket which server it names in
    // the log.
    CommonNet::ACC_SOCKET = socket;
    expectAnswer();
    socket->connect(GameConfig::accSocketIp, GameConfig::accSocketPort);
}

void LoginController::onAccloginReceiveHandler(Ref<net::AccLoginReceiveVo> answer) {
    CommonNet::drop(CommonNet::ACC_SOCKET);
    if (LoginLogic::anaysisServerAcc(*answer)) return loginToGameServer();
    // Nobody is there to choose anew, and trying again would not help.
    if (!login_ && LoginLogic::isFinal(answer->serverTicket) && Common::nativeAppExtentions) {
        expectNothing();
        return Common::nativeAppExtentions->alertExit(LoginLogic::errorText(answer->serverTicket));
    }
    giveUp();
}

void LoginController::loginToGameServer() {
    CommonNet::drop(CommonNet::GAME_SOCKET);
    const auto socket = make<GameLine>(LoginData::loginIdAccount, LoginData::loginTicket);
    socket->ended = {this, &LoginController::giveUp};
    // createRole() leaves login_ standing, so giveUp() would take the way through chooseAnew() and
    // drop the role page together with the name on it.
    socket->closed = {this, [this] {
                          // A player who is creating a role goes on with it afterwards.
                          if (!createRole_) return giveUp();
                          localDispatch(UiEvent::RECONECTION);
                      }};
    CommonNet::GAME_SOCKET = socket;
    expectAnswer();
    socket->connect(GameConfig::gameSocketIP, static_cast<uint32_t>(GameConfig::gameSocketPort));
}

void LoginController::expectAnswer() {
    // One wait at a time: the earlier timer is stopped before the new one starts.
    expectNothing();
    patience_ = platform::clock().after(PATIENCE, this, [this] {
        logWarn(std::string(CommonNet::ACC_SOCKET ? "account" : "game") + " server: no answer");
        net::showHint(KickPlayerReceVo::KICK_DES(KickPlayerReceVo::KICK_REASON_TYPE_ACCOUNT_SERVER));
        giveUp();
    });
}

void LoginController::giveUp() {
    expectNothing();
    // After the player has been thrown out, neither a new choice nor a reconnection is started
    // here.
    if (ReconnectController::thrownOut()) return;
    if (login_)
        chooseAnew();
    else
        localDispatch(UiEvent::RECONECTION);
}

// Needs login_: giveUp() checks for it, and createBack() makes one if it is missing.
void LoginController::chooseAnew() {
    CommonNet::dropSession();
    CommonNet::isReconnection = false;
    if (auto* const reconnection = application()->getObserver<ReconnectController>(ReconnectController::NAME))
        reconnection->setReconentTime(0);
    drop(createRole_);
    // Has to follow the drop, because a CreateRole that is disposed shows the loading view.
    widgets::LoadingView::hide();
    unlockScreen();
    login_->createBack();
}

// The roles

void LoginController::onServerLoginReceiveHandler(std::vector<Ref<PlayerVo>> roles) {
    LoginData::roles = std::move(roles);
    // A single role is entered without asking. With several, a returning player gets the role he
    // had, if it is still in the list; otherwise he chooses. With none he creates one.
    if (LoginData::roles.size() == 1) return send(LoginData::roles[0]->name);
    const bool again = CommonNet::isReconnection ||
                       CommonData::kickReason == KickPlayerReceVo::KICK_REASON_TYPE_ANOTHER_LOGIN;
    if (again && LoginData::getRoleVoByName(LoginData::serverSelectLoginName))
        return send(LoginData::serverSelectLoginName);
    // The remembered role is not among those received, so what was kept for it must not pass to
    // another.
    if (again) ReconnectController::forgetBelongings();
    LoginData::roles.empty() ? createRole() : selectRole();
}

void LoginController::selectRole() {
    expectNothing();
    unlockScreen();
    LoginData::serverSelectLoginName.clear(); // that of an earlier login is no choice
    // From here on a failure leads to RECONECTION, as there is no login screen to return to.
    drop(login_);
    drop(createRole_);
    drop(selectRole_);
    widgets::LoadingView::hide();
    selectRole_ = make<SelectRole>();
    loginContainer().addChild(selectRole_);
    selectRole_->callBackFun = {this, &LoginController::send};
}

void LoginController::createRole() {
    expectNothing();
    unlockScreen();
    widgets::LoadingView::hide();
    // After a reconnection the page is still open and keeps its name. Its button may be disabled
    // by a request whose answer was lost.
    if (createRole_) return createRole_->redLoginBtn().setEnabled(true);
    createRole_ = make<CreateRole>();
    place(createRole_).centre(stageArea());
    createRole_->on(CreateRole::BACK, this, &LoginController::createBack);
    // The page has sent the request itself; here only the wait for its answer begins.
    createRole_->on(CreateRole::CREATE, this, &LoginController::expectAnswer);
    loginContainer().addChild(createRole_);
    // The login screen stays behind the page, so that going back finds it.
    if (login_) login_->mainLogo().setVisible(false);
}

void LoginController::createBack() {
    if (!login_) appStart(); // his roles were gone when he came back
    chooseAnew();
}

void LoginController::send(const std::string& roleName) {
    const std::string name = roleName; // may belong to a screen that ends here
    // Remembered so that onServerLoginReceiveHandler() can find the same role again after a
    // reconnection.
    LoginData::serverSelectLoginName = name;
    leaveLogin();
    expectAnswer();
    net::send(net::ServerRoleLoginVo(LoginData::loginIdAccount, name));
}

// The main screen takes the place of the login's pages, which are large.
void LoginController::leaveLogin() {
    drop(createRole_);
    drop(login_);
    widgets::LoadingView::show();
    localDispatch(UiEvent::MSG_MAINUI_DISPLAY);
    // The pages that show these pictures are dropped above, before the pictures are released.
    ui::AssetsManager::getInstane().distory({"CreateBg", "CreateRoleBg", "Logo", "LogoMovie1", "GetNameBg",
                                             "RandomNormal", "RandomDown", "LoginBtnNormal", "LoginBtnDown",
                                             "Man", "Woman"});
    GC::froce();
}

void LoginController::onCreateRoleHandler(Ref<net::CreateRoleReceVo> answer) {
    // Any result ends the wait for the role. Where the role was not created the page stays open,
    // and its enabled button allows another try.
    expectNothing();
    if (createRole_) createRole_->redLoginBtn().setEnabled(true);
    switch (answer->result) {
    case 0:
        return showBanner("角色命名重复");
    case 1: // the server enters the new role itself
        leaveLogin();
        // No role name is sent here; the next sign of success is the hero, for whom a new wait
        // starts.
        return expectAnswer();
    case 2:
        return showBanner("修改角色成功");
    case 3:
        return showBanner("安全密码不正确");
    }
}

void LoginController::roleOpertInfo(Ref<net::RoleOperteReceiveVo> answer) {
    // A role is matched by account and id together. Its state changes in place, so the role list
    // can be updated without fetching it anew.
    for (const auto& role : LoginData::roles)
        if (role->idAccount == answer->nAccount && static_cast<uint32_t>(role->id) == answer->nId)
            role->survival = static_cast<int32_t>(answer->nStatus);
    RoleOperteManage::updateRoleOperte();
}

// The hero

// His map is still to come.
void LoginController::heroCame() {
    unlockScreen();
    drop(selectRole_);
    // Replaces the wait begun by send() or after a role's creation; it lasts until onLoginAction()
    // reports the map.
    expectAnswer();
}

void LoginController::onLoginAction(Ref<net::MsgLoginActionReceiveVo> answer) {
    // Other actions leave the timer running, so if the map's answer does not come, the wait still
    // ends in giveUp().
    if (answer->action == net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTMAPINFO) expectNothing();
}

} // namespace modules::login
