/*
 * Runs each fetch as a chain of callbacks: start() leads to load(), the finished download calls
 * loaded(), that calls read(), and the finished unpacking calls unpacked(), where a step reports
 * onComplete or goes round again. UpdateGame leaves the chain at loaded(), since its package is
 * handed to the system by intall() later. Steps share the log entry "resversion", which ReadZip
 * writes, and the static statu, by which UpdateGame tells Update to do nothing.
 */
#include "modules/update/PackageSteps.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "modules/device/AndroidAneManager.h"
#include "modules/update/EnvironmentLog.h"
#include "modules/update/LogView.h"
#include "modules/update/UpdateFecade.h"
#include "net/LoginNetActions.h"
#include "platform/core/Log.h"
#include "ui/Alert.h"
#include "widgets/LoadingView.h"

namespace modules::update {

using namespace platform;
using config::Common;
using config::CommonData;
using config::GameConfig;
using ui::Alert;
using ui::CloseEvent;

void PackageStep::dispose(bool flag) {
    if (disposed()) return;
    BaseUpdate::dispose(flag);
    if (loading_) loading_->dispose();
    if (reading_) reading_->dispose();
}

// Only YES goes on; every other way of closing the box ends the program.
void PackageStep::askForNetwork(std::string_view question, std::function<void()> goOn) {
    Alert::show("提示", std::string(question), Alert::YES | Alert::NO,
                {this, [goOn = std::move(goOn)](CloseEvent& answer) {
                     if (answer.buttonType == Alert::YES) return goOn();
                     Common::nativeAppExtentions->exit();
                 }});
}

// The flag is exchanged only when there is no Wi-Fi, because || stops at the first true operand. A
// call made on Wi-Fi therefore leaves usedAlert alone, and a later one without Wi-Fi still asks.
void PackageStep::askOnce(std::function<void()> goOn) {
    if (Common::nativeAppExtentions->isWifi() || std::exchange(UpdateFecade::usedAlert, true)) return goOn();
    askForNetwork("推荐使用WIFI或3G网络下载，是否确定下载？", std::move(goOn));
}

// Update comes here once for each version, and the new loader then takes the place of the last one
// in loading_.
void PackageStep::load(std::string_view address, std::string_view file, std::string_view text,
                       LoadZip::Content content) {
    loading_ = make<LoadZip>(Callback<>(this, &PackageStep::loaded), content);
    loading_->load(address, file, text);
}

void PackageStep::read(const Folder& folder, const std::string& file) {
    reading_ = make<ReadZip>(Callback<>(this, &PackageStep::unpacked));
    reading_->read(folder, file);
}

// A package that came with the program is read where it lies, with no question and no download.
// Otherwise "install.wk" is fetched and kept in the resource folder as "install".
void Setup::start() {
    const Folder& program = folders().install;
    const std::string package = "resource/install.wk";
    if (program.exists(package)) {
        widgets::LoadingView::show("正在解压资源");
        return read(program, package);
    }
    askOnce(
        [this] { load(UpdateFecade::resUrl + "install.wk", UpdateFecade::installName, "正在请求资源包"); });
}

void Setup::loaded() {
    read(EnvironmentLog::root(), UpdateFecade::installName);
}

// ReadZip stores "resversion" before it calls back, so the value copied here is that of the
// package just unpacked.
void Setup::unpacked() {
    EnvironmentLog::log("zipversion", EnvironmentLog::getLog("resversion"));
    onComplete();
}

static constexpr const char* updatePackage = "update.wk";

void Update::start() {
    // A missing or zero entry counts as version 1, so the first package asked for is then number
    // 2.
    version_ = std::max(EnvironmentLog::getLog("resversion").integer(), 1);
    if (UpdateGame::statu == UpdateGame::SKIP) return onComplete();
    // The question is left out on Wi-Fi or when nothing has to be fetched. usedAlert is neither
    // read nor set here, so the player may be asked even after askOnce() did.
    if (version_ >= GameConfig::RESVARSION || Common::nativeAppExtentions->isWifi()) return next();
    askForNetwork("检测到有资源更新，推荐使用WIFI或3G网络下载，是否确定下载？", [this] { next(); });
}

// Works as a loop through loaded() and unpacked(). With version 3 installed and RESVARSION 5 it
// fetches the packages ending in _4 and _5, then finds 5 >= 5, deletes the package file and
// completes. All versions use the same local file, so one removal at the end is enough.
void Update::next() {
    if (version_ >= GameConfig::RESVARSION) {
        LoadZip::remove(updatePackage);
        return onComplete();
    }
    ++version_;
    load(UpdateFecade::resUrl + UpdateFecade::updateName + "_" + std::to_string(version_) + ".wk",
         updatePackage, "正在检测更新");
}

void Update::loaded() {
    read(EnvironmentLog::root(), updatePackage);
}

void Update::unpacked() {
    next();
}

void Fix::start() {
    askOnce([this] {
        load(UpdateFecade::resUrl + UpdateFecade::installFixName + ".wk", UpdateFecade::installFixName,
             "正在请求资源包");
    });
}

void Fix::loaded() {
    read(EnvironmentLog::root(), UpdateFecade::installFixName);
}

// ReadZip has already set GAMETYPE from the package if that names one, so the server is told the
// new type. The removal after onComplete() uses static names only and does not depend on what
// became of this step.
void Fix::unpacked() {
    EnvironmentLog::log("zipversion", EnvironmentLog::getLog("resversion"));
    net::LoginNetActions::changeClientType(GameConfig::GAMETYPE == "lite");
    onComplete();
    LoadZip::remove(UpdateFecade::installFixName);
}

static constexpr const char* programPackage = "Game.apk";

// Has to run before update(), as it deletes the file that download() writes.
void UpdateGame::start() {
    LoadZip::remove(programPackage);
}

void UpdateGame::update(uint32_t kind) {
    constexpr uint32_t optional = 2;
    const std::string& notes = UpdateFecade::serverLog;
    const Alert::Content content = notes.empty()
                                       ? Alert::Content("您的版本较低，需要更新客户端，建议使用WIFI或3G网络")
                                       : Alert::Content(ui::kind<LogView, ui::IAlertRender>());
    // For kind 2 anything but OK skips the update. For other kinds the box offers OK alone, and
    // closing it in another way ends the program.
    const auto answered = [this, kind](CloseEvent& answer) {
        if (answer.buttonType == Alert::OK) {
            download(kind == optional);
        } else if (answer.buttonType == Alert::CANCEL || kind == optional) {
            skip();
        } else {
            Common::nativeAppExtentions->exit();
        }
    };
    const auto box = Alert::show("更新公告", content, Alert::OK | (kind == optional ? Alert::CANCEL : 0),
                                 {this, answered}, notes);
    if (!box) return;
    box->resetBtnLbl(Alert::OK, "立即更新");
    box->resetBtnLbl(Alert::CANCEL, "下次再说");
}

void UpdateGame::download(bool optional) {
    // Program packages always need a signature, so without a key nothing is fetched. An optional
    // update then completes with statu unchanged, so the resources are still updated; a required
    // one ends the program.
    if (!hasPackageKey()) {
        logWarn("the new program is not fetched: no package-key is set to check its signature");
        const std::string text = "此客户端无法校验安装包，请到官方渠道下载新版本";
        if (!optional) return fatal(text);
        Alert::show("提示", text, Alert::OK, {this, [this](CloseEvent&) { onComplete(); }});
        return;
    }
    // With channel "a", type "b", version "1.2" and id "7" the file is Game_a_b_1.2_7.apk; without
    // an id it is Game_a_b_1.2.apk.
    const std::string id = CommonData::channelId.empty() ? "" : "_" + CommonData::channelId;
    load(UpdateFecade::gameUrl + "Game_" + CommonData::channel + "_" + CommonData::gameType + "_" +
             GameConfig::GAMEVERSION + id + ".apk",
         programPackage, "正在下载客户端", LoadZip::Content::program);
}

// SKIP also makes Update::start() complete at once, so no resource packages are fetched either.
void UpdateGame::skip() {
    statu = SKIP;
    onComplete();
}

void UpdateGame::loaded() {
    statu = UPDATED;
    onComplete();
}

void UpdateGame::intall() {
    constexpr int64_t handOver = 2000; // milliseconds that the system needs
    const std::string package = EnvironmentLog::root().path(programPackage);
    logInfo("the new program's package is " + package);
    if (!device::AndroidAneManager::getInstance().insallApk(package))
        return fatal("此设备无法安装更新，请到官方渠道下载新版本");
    platform::clock().after(handOver, this, [] { Common::nativeAppExtentions->exit(); });
}

} // namespace modules::update
