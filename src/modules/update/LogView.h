// What is new in a version, in a message box.
#pragma once

#include "ui/Alert.h"
#include "widgets/TextAreas.h"

namespace modules::update {

// Markup that appears as soon as it is laid out.
class LogText final : public widgets::UiVScrollTextArea {
public:
    using UiVScrollTextArea::UiVScrollTextArea;
    void show(std::string_view markup);
};

class LogView final : public ui::IAlertRender {
public:
    void construct() override;

    double renderWidth() const override;
    double renderHeight() const override;
    void render(const platform::Value& markup) override { text_->show(markup.text()); }
    void dispose(bool flag = false) override;

private:
    platform::Ref<LogText> text_;
};

} // namespace modules::update
