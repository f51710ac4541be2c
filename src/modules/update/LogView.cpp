/*
 * Puts release notes into a scrolling text area that takes 60 percent of the stage's width and
 * height and stays hidden for 200 ms after its text is set.
 */
#include "modules/update/LogView.h"

#include "config/Config.h"

namespace modules::update {

using config::Config;

void LogText::show(std::string_view markup) {
    setText(markup);
    textArea().setVisible(false);
    platform::clock().after(200, this, [this] { textArea().setVisible(true); });
}

double LogView::renderWidth() const {
    return Config::STAGEWIDTH * 0.6;
}

double LogView::renderHeight() const {
    return Config::STAGEHEIGHT * 0.6;
}

// render() and dispose() use text_, so this has to run before them.
void LogView::construct() {
    IAlertRender::construct();
    text_ = platform::make<LogText>(renderWidth(), renderHeight(), 18);
    addChild(text_);
}

void LogView::dispose(bool flag) {
    if (disposed()) return;
    IAlertRender::dispose(flag);
    text_->dispose();
}

} // namespace modules::update
