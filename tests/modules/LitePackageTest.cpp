#include "modules/update/LitePackage.h"

#include "ui/Alert.h"
#include "widgets/WidgetsTest.h"

namespace modules::update {

using ui::Alert;

struct LitePackageTest : widgets::WidgetsTest, config::NativeApplication {
    std::string steps;
    std::function<void(std::function<void()>)> download = [this](std::function<void()> done) {
        steps += "download ", done();
    };

    LitePackageTest() {
        config::Common::nativeAppExtentions = this;
        LitePackage::disconnect = [this] { steps += "disconnect "; };
        LitePackage::download.swap(download);
        LitePackage::loginOut = [this] { steps += "logout "; };
    }
    ~LitePackageTest() override {
        config::Common::nativeAppExtentions = nullptr;
        LitePackage::disconnect = LitePackage::loginOut = [] {};
        LitePackage::download.swap(download);
    }
    void exit() override { steps += "exit"; }
    void alertExit(std::string_view) override {}
    bool isWifi() const override { return true; }

    void offer(bool isFours, std::string_view answer) {
        steps = "";
        LitePackage::fix({nullptr, [this] { steps += "complete"; }}, isFours);
        press(*widgets::Layers::get(widgets::Layers::ALTER), answer);
    }
    // Presses the button of that name, or the close button.
    bool press(platform::Container& in, std::string_view name) {
        for (const auto children = in.children(); const auto& child : children) {
            auto* const button = dynamic_cast<ui::UiButton*>(child.get());
            if (button && button->buttonName == name) return button->dispatch(ui::UiButton::CLICKED), true;
            auto* const inner = dynamic_cast<platform::Container*>(child.get());
            if (inner && press(*inner, name)) return true;
        }
        return false;
    }
};

TEST_F(LitePackageTest, TheFullPackageIsOffered) {
    offer(false, "yesBtn");
    EXPECT_EQ(steps, "disconnect download logout complete");
    offer(false, "noBtn");
    EXPECT_EQ(steps, "");
    offer(true, "");
    EXPECT_EQ(steps, "exit");
}

} // namespace modules::update
