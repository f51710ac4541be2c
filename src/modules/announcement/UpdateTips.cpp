#include "modules/announcement/UpdateTips.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/Layers.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/update/EnvironmentLog.h"
#include "net/Hint.h"
#include "net/MessageTable.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace modules::announcement {

using namespace platform;
using config::Config;
using config::Layers;
using config::UiEvent;
using update::EnvironmentLog;

void UpdateTipLogic::showUpdateTip() {
    const auto failed = [](const Value&) { net::showHint("获取公告失败"); };
    const auto show = [failed](const Value& answer) {
        if (answer.isNull()) return failed(answer);
        const std::string versions =
            "当前资源版本 = " + std::to_string(EnvironmentLog::getLog("resversion").integer()) +
            "<br>当前游戏版本 = " + config::GameConfig::GAMEVERSION + "<br>";
        net::raise(UiEvent::UPDATE_TIPS_SHOW, "游戏公告", versions + answer.text());
    };
    login::LoginNetLogic::getInstance().getAnnouncement({nullptr, show}, {nullptr, failed});
}

void UpdateTipLogic::showNews() {
    if (EnvironmentLog::getLog("readed").truth() || EnvironmentLog::getLog("log").isNull()) return;
    showUpdateTip();
    EnvironmentLog::log("readed", true);
}

void UpdateTips::construct() {
    IUiWindow::construct();
    const double width = Config::STAGEWIDTH, height = Config::STAGEHEIGHT;
    addChild(ui::UiUtils::getBaseSpriteRec(width, height, 0, 0.3));
    const auto panel = make<Container>();
    addChild(panel);
    const auto frame = make<widgets::Background>("AlertBg", toInt(width * 0.6), toInt(height * 0.8));
    panel->addChild(frame);
    panel->moveTo(ui::halved(width - frame->width()), ui::halved(height - frame->height()));

    const Rect& inner = frame->grid();
    title_ = make<ui::UiLabel>(" ", 0xFFFF00, 22, ui::TextAlign::center);
    title_->setWidth(frame->width());
    title_->setY(ui::halved(inner.y - title_->textHeight()));
    panel->addChild(title_);
    constexpr double gap = 8;
    text_ =
        make<update::LogText>(frame->width() - 2 * inner.x, frame->height() - inner.y - inner.x - gap, 18);
    text_->moveTo(inner.x, inner.y + gap);
    panel->addChild(text_);
    closeButton_ = make<widgets::CloseButton>();
    closeButton_->moveTo(frame->width() - closeButton_->width() - 4,
                         ui::halved(inner.y - closeButton_->height()));
    closeButton_->on(ui::UiButton::CLICKED, this, &UpdateTips::close);
    panel->addChild(closeButton_);
}

void UpdateTips::showData(std::string_view title, std::string_view markup) {
    title_->setHtmlText(title);
    text_->show(markup);
}

void UpdateTips::dispose(bool flag) {
    if (disposed()) return;
    IUiWindow::dispose(flag);
    text_->dispose();
    closeButton_->dispose();
}

framework::EventList UpdateTipsController::localEvents() {
    return {handles(UiEvent::UPDATE_TIPS_SHOW, &UpdateTipsController::show)};
}

void UpdateTipsController::show(const std::string& title, const std::string& markup) {
    ui::drop(window_);
    window_ = make<UpdateTips>();
    window_->on(events::CLOSE, this, [this](Event&) { window_ = nullptr; });
    if (Container* const layer = Layers::get(Layers::ALTER)) layer->addChild(window_);
    window_->showData(title, markup);
}

void addUpdateTipsController(framework::Application& application) {
    application.addObserver(make<UpdateTipsController>());
}

} // namespace modules::announcement
