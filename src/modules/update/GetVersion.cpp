/*
 * Asks for the versions every two seconds until an answer can be parsed, then spreads it over the
 * static settings of the updater, the game and the voice chat. again_ is both the timer and the
 * sign that no answer has been taken yet. Failures only change the message on the loading view, as
 * the timer goes on asking. onComplete() follows take(), so its listener finds everything set.
 */
#include "modules/update/GetVersion.h"

#include "config/GameConfig.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/update/UpdateFecade.h"
#include "modules/voice/TalkAneManager.h"
#include "platform/core/Log.h"
#include "platform/core/Numbers.h"
#include "platform/data/Bytes.h"
#include "platform/data/Json.h"
#include "widgets/LoadingView.h"

namespace modules::update {

using namespace platform;
using config::GameConfig;
using voice::TalkAneManager;
using widgets::LoadingView;

void GetVersion::start() {
    constexpr int64_t askAgain = 2000; // milliseconds
    LoadingView::show("正在获取版本号");
    // The timer comes before the first question, because onAnswer() ignores an answer that finds
    // again_ at 0.
    again_ = platform::clock().every(askAgain, this, [this] { ask(); });
    ask();
}

static void tellFailure() {
    LoadingView::show("网络连接失败，请检查网络状况");
}

void GetVersion::ask() {
    login::LoginNetLogic::getInstance().getVersion({this, &GetVersion::onAnswer},
                                                   {this, [](const Value&) { tellFailure(); }});
}

void GetVersion::onAnswer(const Value& answer) {
    if (!again_) return; // another one was faster
    Value told;
    try {
        told = parseJson(answer.text());
    } catch (const DataError& error) {
        logWarn(std::string("versions: ") + error.what());
        return tellFailure();
    }
    platform::clock().cancel(again_);
    take(told);
    onComplete();
}

void GetVersion::take(const Value& told) {
    UpdateFecade::gameUrl = told["clientUrl"].text();
    UpdateFecade::resUrl = told["resourceUrl"].text();
    UpdateFecade::serverStatu = told["status"].text();
    UpdateFecade::serverStatuDers = told["description"].text();
    UpdateFecade::serverLog = told["input_log"].text();
    GameConfig::RESVARSION = told["resourceVersion"].integer();
    // Stored the other way round: without "is_beijing" in the answer isUnlimitedIp becomes true.
    GameConfig::isUnlimitedIp = !told["is_beijing"].truth();

    TalkAneManager::DOWN_LOAD_URL = told["download_url"].text();
    TalkAneManager::UP_LOAD_URL = told["upload_url"].text();
    GameConfig::CHANNELMASK = static_cast<uint32_t>(told["a_int"].integer());
    TalkAneManager::getInstance().init();

    // Versions are decimal numbers: 2.10 is older than 2.6.
    const std::string newest = told["clientVersion"].text();
    // An equal or older number leaves statu at 0, whatever "is_enforce_update" says.
    if (parseNumber(newest) > parseNumber(GameConfig::GAMEVERSION)) {
        GameConfig::GAMEVERSION = newest;
        statu = static_cast<uint32_t>(told["is_enforce_update"].integer());
    } else {
        LoadingView::show("成功获取版本号");
    }
}

} // namespace modules::update
