/*
 * Fetches the announcement and shows it in a window over a dimmed stage. The fetching side never
 * touches the window: it raises UPDATE_TIPS_SHOW with a title and markup, and the controller makes
 * the window and hands it both. What is installed and whether the news was read come from the
 * environment log.
 */
#include "modules/announcement/UpdateTips.h"

#include "config/Layers.h"
#include "framework/Application.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/update/EnvironmentLog.h"
#include "net/Hint.h"

namespace modules::announcement {

using namespace platform;
using config::Layers;
using update::EnvironmentLog;

void UpdateTipLogic::showUpdateTip() {
    const auto failed = [](const Value&) { net::showHint("获取公告失败"); };
    const auto show = [failed](const Value& answer) {
        // An answer can arrive and still be null; that gets the same hint as a failed request.
        if (answer.isNull()) return failed(answer);
        const std::string versions =
            "当前资源版本 = " + std::to_string(EnvironmentLog::getLog("resversion").integer()) +
            "<br>当前游戏版本 = " + config::GameConfig::GAMEVERSION + "<br>";
        net::raise(UiEvent::UPDATE_TIPS_SHOW, "游戏公告", versions + answer.text());
    };
    login::LoginNetLogic::getInstance().getAnnouncement({nullptr, show}, {nullptr, failed});
}

void UpdateTipLogic::showNews() {
    // Needs a "log" entry that has not yet been marked as read.
    if (EnvironmentLog::getLog("readed").truth() || EnvironmentLog::getLog("log").isNull()) return;
    showUpdateTip();
    // Marked when the request goes out, without waiting for the answer, so a further call in the
    // meantime does nothing.
    EnvironmentLog::log("readed", true);
}

void UpdateTips::construct() {
    constexpr double gap = 8;
    IUiWindow::construct();
    // Added before the frame, so the sheet lies behind it.
    addChild(UiUtils::getBaseSpriteRec(Config::STAGEWIDTH, Config::STAGEHEIGHT, colours::black, 0.3));

    const auto frame =
        add<Background>("AlertBg", toInt(Config::STAGEWIDTH * 0.6), toInt(Config::STAGEHEIGHT * 0.8));
    Area rest = place(frame).centre(stageArea());
    // The frame's inner rectangle gives the measures: its top offset is the height of the title
    // bar, and its left offset serves as the border at both sides and the bottom.
    const Rect& inner = frame->grid();
    const Area bar = rest.cutTop(inner.y, gap);
    rest.cutBottom(inner.x);
    rest = rest.inset(inner.x, 0);

    title_ = add<UiLabel>(" ", colours::yellow, 22, TextAlign::center);
    title_->setWidth(bar.width);
    title_->moveTo(bar.x, bar.y + halved(bar.height - title_->textHeight()));
    text_ = add<update::LogText>(rest.width, rest.height, 18);
    text_->moveTo(rest.x, rest.y);

    const auto closeButton = add<CloseButton>();
    place(closeButton).right(bar, 4).centreY(bar);
    closeButton->onClick(this, &UpdateTips::close);
}

// Writes to the labels that construct() makes, so it must come after it.
void UpdateTips::showData(std::string_view title, std::string_view markup) {
    title_->setHtmlText(title);
    text_->show(markup);
}

namespace {

// Shows one window at a time.
class UpdateTipsController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::UPDATE_TIPS_SHOW, &UpdateTipsController::show)};
    }

    void show(const std::string& title, const std::string& markup) {
        drop(window_);
        window_ = make<UpdateTips>();
        // Forgets a window that closed itself, so that the next show() does not drop it again.
        window_->on(events::CLOSE, this, [this](Event&) { window_ = nullptr; });
        if (Container* const layer = Layers::get(Layers::ALTER)) layer->addChild(window_);
        window_->showData(title, markup);
    }

    Ref<UpdateTips> window_;
};

} // namespace

void addUpdateTipsController(framework::Application& application) {
    application.addObserver(make<UpdateTipsController>());
}

} // namespace modules::announcement
