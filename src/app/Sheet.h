// A page on which developers see widgets side by side, each under a caption.
#pragma once

#include "config/Config.h"
#include "config/UiConfig.h"
#include "platform/data/Ids.h"
#include "ui/UiButton.h"
#include "ui/UiPage.h"
#include "ui/UiText.h"

#include <cmath>
#include <numeric>

namespace app {

// Lengths are those of the small style.
inline double scaled(double length) {
    return std::round(length * (config::UiConfig::isLarge() ? 1.35 : 1));
}
inline double font(uint32_t size) {
    return config::UiConfig::getFontSize(size);
}

// What a list shows as an example: 1, 2, 3 …
inline platform::Ids upTo(int32_t count) {
    platform::Ids::List ids(static_cast<size_t>(count));
    std::iota(ids.begin(), ids.end(), 1);
    return ids;
}

// Puts widgets side by side, and below each other where the row is full. Rows that do not fit on the screen
// go to further screens, which the button "nextScreen" leads through.
class Sheet : public ui::UiPage {
public:
    void initUi() override;

protected:
    virtual void fill() = 0;
    void put(std::string_view caption, platform::Ref<platform::DisplayObject> widget, double width = 0,
             double height = 0);
    // Three buttons that `makeButton` makes: at rest, held down and disabled.
    void putStates(std::string_view caption, const std::function<platform::Ref<ui::UiButton>()>& makeButton);
    void newRow();

private:
    struct PlacedRow {
        std::vector<platform::Ref<platform::DisplayObject>> objects;
        double top = 0, height = 0;
        int screen = 0;
    };
    void splitIntoScreens();
    void showScreen(int screen);

    std::vector<PlacedRow> rows_ = std::vector<PlacedRow>(1);
    double x_ = 0;
    int screen_ = 0;
    platform::Ref<ui::UiButton> next_;
};

} // namespace app
