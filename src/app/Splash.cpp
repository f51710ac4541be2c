/*
 * Centres the embedded logo on a stage-sized rectangle and leaves by itself through a timer. The
 * timer ends in dispose(), which takes the page off its parent before it starts the updater.
 */
#include "app/Splash.h"

#include "config/Config.h"
#include "modules/update/UpdateFecade.h"
#include "platform/core/Clock.h"
#include "ui/AssetsManager.h"
#include "ui/UiUtils.h"

namespace app {

using namespace platform;
using config::Config;

void Splash::construct() {
    UiPage::construct();
    setName("splash");
    addChild(ui::UiUtils::getSpriteRect(Config::STAGEWIDTH, Config::STAGEHEIGHT));
    const auto logo = make<Picture>(ui::AssetsManager::getInstane().getEmbedInstance("Logo"));
    logo->moveTo(ui::halved(Config::STAGEWIDTH - logo->width()),
                 ui::halved(Config::STAGEHEIGHT - logo->height()));
    addChild(logo);
    // Since the program was started: opening the screen has taken a part of it.
    constexpr int64_t shown = 1500;
    // With the clock at 400 the wait is 1100; at 2000 the difference would be -500, and the max
    // makes it 0.
    platform::clock().after(std::max<int64_t>(shown - platform::clock().now(), 0), this,
                            [this] { dispose(); });
}

void Splash::dispose(bool flag) {
    // A second call must stop here, or the updater would be started twice.
    if (disposed()) return;
    removeFromParent();
    UiPage::dispose(flag);
    modules::update::UpdateFecade::start();
}

} // namespace app
