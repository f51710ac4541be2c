/*
 * Chains the update steps: begin() makes a step and names the member function that runs when it
 * completes, and that function begins the next step. The order is versions, new program,
 * environment, whole resources, single updates, then finish(). step_ holds only the current step,
 * so a result is read from it before the next begin(). game_ keeps the program's step alive until
 * finish() may install its package.
 */
#include "modules/update/UpdateFecade.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "modules/device/NativeApplictionExtensions.h"
#include "modules/update/ConfigAnalysis.h"
#include "modules/update/Environment.h"
#include "modules/update/EnvironmentLog.h"
#include "modules/update/GetVersion.h"
#include "modules/update/PackageSteps.h"
#include "ui/Alert.h"
#include "ui/AssetsManager.h"
#include "widgets/LoadingView.h"

namespace modules::update {

using namespace platform;
using config::Config;
using config::GameConfig;

static Ref<UpdateFecade>& running() {
    static Ref<UpdateFecade> updater;
    return updater;
}

template <class Step>
Step& UpdateFecade::begin(void (UpdateFecade::*next)()) {
    // The callback and step_ are set before the caller starts the step, because a step such as
    // Update may complete inside start().
    const auto step = make<Step>();
    step->onComplete = {this, next};
    step_ = step;
    return *step;
}

void UpdateFecade::start() {
    stop();
    running() = make<UpdateFecade>();
    if (GameConfig::httpUrl.empty()) {
        GameConfig::GAMETYPE = Environment::FULL;
        return running()->loadGame();
    }
    if (!EnvironmentLog::create())
        return fatal(Config::os == "ios"
                         ? "存储空间不可访问！"
                         : "sd卡不可访问，请检查sd卡状态！<br>如果正在使用USB模式，请断开USB");
    // This can change "resversion", to the finished package's version or to 0, so it comes before
    // the entry is read.
    ReadZip::finishInterrupted();
    widgets::VersionInfoPage::resVersion = EnvironmentLog::getLog("resversion").integer();
    running()->getVersion();
}

void UpdateFecade::stop() {
    if (!running()) return;
    // running() is emptied first, while the local reference keeps the updater alive through
    // dispose().
    const auto updater = std::exchange(running(), nullptr);
    updater->dispose();
}

void UpdateFecade::dispose(bool flag) {
    if (disposed()) return;
    Object::dispose(flag);
    if (step_) step_->dispose();
    if (game_) game_->dispose();
    if (data_) data_->dispose();
}

void UpdateFecade::getVersion() {
    begin<GetVersion>(&UpdateFecade::updateGame).start();
}

void UpdateFecade::updateGame() {
    // The cast holds because getVersion() names this function as the one that follows GetVersion.
    // Kind 0 means no new program, and game_ stays empty.
    const uint32_t kind = static_cast<GetVersion&>(*step_).statu;
    if (kind == 0) return checkEnvironment();
    game_ = &begin<UpdateGame>(&UpdateFecade::checkEnvironment);
    game_->start();
    game_->update(kind);
}

void UpdateFecade::checkEnvironment() {
    begin<Environment>(&UpdateFecade::setUp).start();
}

void UpdateFecade::setUp() {
    if (static_cast<Environment&>(*step_).next == Environment::TYPE1) return updateResources();
    begin<Setup>(&UpdateFecade::updateResources).start();
}

void UpdateFecade::updateResources() {
    begin<Update>(&UpdateFecade::finish).start();
}

void UpdateFecade::finish() {
    LoadZip::remove(installName);
    // statu is static and can outlast an updater, so game_ is checked too. Installing comes before
    // the notice of a closed server, which would otherwise stop the new program from being
    // installed.
    if (UpdateGame::statu == UpdateGame::UPDATED && game_) return game_->intall();
    if (serverStatu == "1" || serverStatu == "2")
        return device::showLast("提示", serverStatuDers, ui::Alert::YES);
    Config::FILEROOT = EnvironmentLog::root();
    loadGame();
}

void UpdateFecade::loadGame() {
    widgets::LoadingView::show("正在初始化资源"); // the login screen takes it away
    data_ = make<ConfigAnalysis>();
    ui::AssetsManager::getInstane().initUiResource({data_.get(), &ConfigAnalysis::load});
}

} // namespace modules::update
