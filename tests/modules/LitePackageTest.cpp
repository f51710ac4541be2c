/*
 * Checks what refusing the download offer does, by opening the real alert and pressing its
 * buttons. The fixture also plays the native application, so an exit or a completed update is
 * noted in steps, not carried out.
 */
#include "modules/update/LitePackage.h"

#include "ui/Alert.h"
#include "widgets/WidgetsTest.h"

namespace modules::update {

using ui::Alert;

// Registers itself as the global native application and takes itself out again, or the pointer
// would outlive the test.
struct LitePackageTest : widgets::WidgetsTest, config::NativeApplication {
    std::string steps;

    LitePackageTest() { config::Common::nativeAppExtentions = this; }
    ~LitePackageTest() override { config::Common::nativeAppExtentions = nullptr; }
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
        // The loop keeps its own list of children, since a click may close the window and change
        // the container. The search goes depth first and stops at the first match.
        for (const auto children = in.children(); const auto& child : children) {
            auto* const button = dynamic_cast<ui::UiButton*>(child.get());
            if (button && button->buttonName == name) return button->dispatch(ui::UiButton::CLICKED), true;
            auto* const inner = dynamic_cast<platform::Container*>(child.get());
            if (inner && press(*inner, name)) return true;
        }
        return false;
    }
};

// UpdateRoadTest plays the download.
TEST_F(LitePackageTest, DecliningEndsTheGameOnlyWhenThePackageIsNeeded) {
    // An optional package: refusing it neither exits nor completes.
    offer(false, "noBtn");
    EXPECT_EQ(steps, "");
    offer(true, "");
    EXPECT_EQ(steps, "exit");
}

} // namespace modules::update
