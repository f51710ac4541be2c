#include "modules/update/LitePackage.h"

#include "config/Common.h"
#include "modules/update/PackageSteps.h"
#include "ui/Alert.h"
#include "widgets/LoadingView.h"

namespace modules::update {

using ui::Alert;
using ui::CloseEvent;

std::function<void(std::function<void()> done)> LitePackage::download = [](std::function<void()> done) {
    static platform::Ref<Fix> fix; // until the next one
    fix = platform::make<Fix>();
    fix->onComplete = {nullptr, std::move(done)};
    fix->start();
};

static void install(const platform::Callback<>& complete) {
    LitePackage::disconnect();
    LitePackage::download([complete] {
        widgets::LoadingView::hide();
        LitePackage::loginOut();
        complete();
    });
}

void LitePackage::fix(platform::Callback<> complete, bool isFours) {
    const auto box = Alert::show("提示", "您的游戏包是精简模式，要获得完整游戏体验请下载完整包(62M)",
                                 isFours ? Alert::YES : Alert::YES | Alert::NO,
                                 {nullptr, [complete = std::move(complete), isFours](CloseEvent& answer) {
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
