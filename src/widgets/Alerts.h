// The usual way to write the content of an AlertPage and to show it.
//
//     struct RulesAlert final : FramedAlert {
//         explicit RulesAlert(int32_t id) : FramedAlert(stageShare(0.6, 0.7)) {}
//         void construct() override;   // builds within area()
//     };
//     showAlert<RulesAlert>(id);
#pragma once

#include "widgets/AlertPage.h"
#include "widgets/Background.h"

namespace widgets {

// A content of a fixed size on a background.
class FramedAlert : public AlertRender {
public:
    // Only the size of the area counts.
    explicit FramedAlert(const ui::Area& size, std::string_view skin = "SubBg3") : skin_(skin) {
        pageWidth_ = size.width;
        pageHeight_ = size.height;
    }
    void initUi() override {
        IAlertRender::initUi();
        background_ = add<Background>(skin_, pageWidth_, pageHeight_);
    }
    ui::Area area() const override { return {0, 0, pageWidth_, pageHeight_}; }

private:
    std::string_view skin_;
};

// The arguments are for the content's constructor.
template <class Content, class... Args>
void showAlert(Args... args) {
    AlertPage::show([=] { return platform::Ref<ui::IAlertRender>(platform::make<Content>(args...)); });
}

} // namespace widgets
