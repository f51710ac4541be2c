/*
 * Starts the game's shared services in a fixed order and takes them down again. construct() leads
 * to startGame(), which reads settings, measures the stage, creates the application, and publishes
 * plain pointers in Common and Pools for the rest of the program. Several of the objects behind
 * them are owned by this class, so the pointers are good only until dispose() clears them. After
 * start-up, a resize of the stage leads to fitStage(), which rescales and moves the game.
 */
#include "app/GameInit.h"

#include "app/Register.h"
#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/TimeHelpers.h"
#include "engine/AnimationCookies.h"
#include "engine/debug/Dump.h"
#include "engine/debug/Logger.h"
#include "framework/Application.h"
#include "modules/device/NativeApplictionExtensions.h"
#include "modules/sound/SoundManager.h"
#include "modules/storage/LocalStorageManager.h"
#include "modules/update/UpdateFecade.h"
#include "platform/Runtime.h"
#include "platform/display/Painter.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "ui/Resize.h"
#include "ui/UiUtils.h"
#include "widgets/Neighbours.h"

namespace app {

using namespace platform;
using config::Common;
using config::CommonData;
using config::Config;
using config::GameConfig;
using config::Pools;

void GameInit::construct() {
    Main::construct();
    setTouchable(false); // what touches nothing, touches the stage
    startGame();
}

void GameInit::startGame() {
    GameConfig::takeSettings();
    modules::storage::LocalStorageManager::getInstance().init();
    measureStage();
    Config::DEBUG_ = false;
    engine::Dump::install();
    engine::Logger::print(this, "start");

    Common::app = framework::Application::createApplication(std::string(GameConfig::APPID));
    Common::game = this;
    // device_ holds the reference that keeps the object alive; Common gets just a plain pointer to
    // it.
    const auto device = make<modules::device::NativeApplictionExtensions>();
    device_ = device;
    Common::nativeAppExtentions = device.get();
    CommonData::gameType = Painter::accelerated() ? "gpu" : "auto";
    GameConfig::UI_RES_DISPOSE_TIME = 20;
    fillPools();

    stageProxy_ = make<engine::CustomStageProxy>(&runtime().stage());
    stageProxy_->addLisntener(events::ENTER_FRAME);
    Common::stageProxy = stageProxy_.get();
    Register::initilize(*this);
    // Looked up after Register::initilize has been given this object. The cast is unchecked, so
    // the child named "ui" has to be a Container.
    stageProxy_->setUiLayer(static_cast<Container*>(getChildByName("ui")));
    platform::clock().every(1000, this, [] { config::TimerTaskUtil::getInstance().timeUpdate(); });
    modules::update::UpdateFecade::start();
}

void GameInit::measureStage() {
    Stage& stage = runtime().stage();
    // Comes first because the conditions and sizes below read the results that it leaves in
    // ui::Resize.
    ui::Resize::calcResize(stage.stageWidth(), stage.stageHeight());
    // Skins and cells keep their pixels, so the texts of a denser screen would not fit a small stage.
    constexpr int32_t smallStage = 960, highestDensity = 259;
    Config::dpi = toInt(runtime().density());
    // A density of 320 becomes 259 if the stage needs scaling or its scaled width is at most 960;
    // on an unscaled stage 1280 wide it stays 320.
    if (ui::Resize::needScale || (ui::Resize::scaleWidth <= smallStage && Config::dpi > highestDensity))
        Config::dpi = highestDensity;
    Config::STAGEWIDTH = ui::Resize::scaleWidth;
    Config::STAGEHEIGHT = ui::Resize::scaleHeight;
    setScaleX(ui::Resize::scaleX);
    setScaleY(ui::Resize::scaleY);
    // Registered after the first measurement, so fitStage() handles later changes of size.
    stage.on(events::RESIZE, this, &GameInit::fitStage);
}

// A resized window keeps the game's proportions. Black bars cover the rest of it: they hide what reaches over
// the game's edge, and take the touches that would otherwise move the hero.
void GameInit::fitStage() {
    using ui::Resize;
    Stage& stage = runtime().stage();
    const double width = stage.stageWidth(), height = stage.stageHeight();
    Resize::fit(stage.stageWidth(), stage.stageHeight());
    setScaleX(Resize::scaleX);
    setScaleY(Resize::scaleY);
    moveTo(Resize::offsetX, Resize::offsetY);

    bars_->removeChildren();
    // x() and y() are the offsets just set by moveTo(). In a window 1000 by 640 with offsets 20
    // and 0, the side bars are 20 wide at x 0 and 980, and the two of height 0 are skipped.
    for (const Rect area : {Rect{0, 0, x(), height}, Rect{width - x(), 0, x(), height},
                            Rect{0, 0, width, y()}, Rect{0, height - y(), width, y()}}) {
        if (area.width <= 0 || area.height <= 0) continue;
        const auto bar = ui::UiUtils::getBaseSpriteRec(area.width, area.height, 0x000000, 1);
        bar->moveTo(area.x, area.y);
        bars_->addChild(bar);
    }
    // The bars belong to the stage, not to the game, so the game's scale and offset do not apply
    // to them.
    stage.addChild(bars_);
}

void GameInit::fillPools() {
    Pools::roles = &stores::CustomPools::customRoles();
    Pools::items = &items_;
    camera_ = make<engine::Camera>();
    Pools::camera = camera_.get();
    resource_ = make<engine::Resource>();
    Pools::resource = resource_.get();
}

void GameInit::dispose(bool flag) {
    // Makes a second call do nothing.
    if (disposed()) return;
    Main::dispose(flag);
    stageProxy_->dispose(); // no more frames
    widgets::Neighbours::removeFireworks();
    bars_->removeFromParent();
    removeFromParent();
    removeChildren();
    framework::Application::deleteApplication(GameConfig::APPID);
    engine::AnimationCookies::getInstance().removeAll();
    modules::sound::SoundManager::getInstance().closeSceneSound();
    modules::storage::LocalStorageManager::close();
    modules::update::UpdateFecade::stop();
    // The shared pointers are cleared at the end, after the shutdown calls above.
    Common::app = nullptr;
    Common::game = nullptr;
    Common::stageProxy = nullptr;
    Common::nativeAppExtentions = nullptr;
    stores::CustomPools::theaterCavans = nullptr;
    Pools::roles = nullptr;
    Pools::items = nullptr;
    Pools::camera = nullptr;
    Pools::resource = nullptr;
}

} // namespace app
