/*
 * Offers the full package to players of a reduced one and, if they agree, fetches it and sends
 * them back to the login. fix() asks and install() runs a Fix step, whose end hides the loading
 * view, logs out and only then calls the caller's callback. After a refusal, or when no box
 * appears, that callback is not called.
 */
#include "modules/update/LitePackage.h"

#include "config/Common.h"
#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/Pools.h"
#include "engine/Resource.h"
#include "modules/logout/LoginOutManager.h"
#include "modules/update/Environment.h"
#include "modules/update/PackageSteps.h"
#include "ui/Alert.h"
#include "widgets/LoadingView.h"

namespace modules::update {

using logout::LoginOutManager;
using ui::Alert;
using ui::CloseEvent;

static void install(const platform::Callback<>& complete) {
    // A local reference would end with install(), while the step still has to report its
    // completion.
    static platform::Ref<Fix> download; // kept until the next one
    LoginOutManager::getInstance().disconnectSocket();
    download = platform::make<Fix>();
    download->onComplete = {nullptr, [complete] {
                                widgets::LoadingView::hide();
                                LoginOutManager::getInstance().loginOut();
                                complete();
                            }};
    download->start();
}

bool LitePackage::lacksScene(int32_t scene) {
    // For scene 12 this is "scene/12/config.xml" under CONTENTROOT. With a full package the file
    // is not even looked for.
    const std::string grid =
        std::string(config::Config::CONTENTROOT) + "scene/" + std::to_string(scene) + "/config.xml";
    return config::GameConfig::GAMETYPE != Environment::FULL && !config::Pools::resource->fileExist(grid);
}

void LitePackage::fix(platform::Callback<> complete, bool isFours) {
    const auto box = Alert::show("提示", "您的游戏包是精简模式，要获得完整游戏体验请下载完整包(62M)",
                                 isFours ? Alert::YES : Alert::YES | Alert::NO,
                                 {nullptr, [complete = std::move(complete), isFours](CloseEvent& answer) {
                                      // With isFours the box has no button for declining, so an
                                      // answer other than YES leaves the game, given native
                                      // extensions.
                                      if (answer.buttonType == Alert::YES)
                                          install(complete);
                                      else if (isFours && config::Common::nativeAppExtentions)
                                          config::Common::nativeAppExtentions->exit();
                                  }});
    if (!box) return;
    box->resetBtnLbl(Alert::YES, "立即下载");
    box->resetBtnLbl(Alert::NO, "下次再说");
}

} // namespace modules::update
