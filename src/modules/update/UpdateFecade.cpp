#include "modules/update/UpdateFecade.h"

#include "config/GameConfig.h"
#include "modules/update/ConfigAnalysis.h"
#include "ui/AssetsManager.h"
#include "widgets/LoadingView.h"

namespace modules::update {

void UpdateFecade::start() {
    config::GameConfig::GAMETYPE = "full";
    widgets::LoadingView::show("正在初始化资源");
    ui::AssetsManager::getInstane().initUiResource(
        {nullptr, [] { platform::make<ConfigAnalysis>()->load(); }});
}

} // namespace modules::update
