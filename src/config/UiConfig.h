// How the interface fits the screen: its style and the sizes of its fonts; and the compiled-in documents that
// lay it out. Which part of a skin stretches (its SCALE9GRID) stands beside the skin in its skins.txt.
#pragma once

#include "config/Element.h"

namespace config {

struct UiConfig {
    UiConfig() = delete;

    static constexpr std::string_view MAIN_UI_SMALL = "Small";
    static constexpr std::string_view MAIN_UI_LARGE = "Large";
    static constexpr std::string_view IPHONE = "iphone";
    static constexpr std::string_view IPAD = "ipad";
    static constexpr std::string_view ANDRIOD = "andriod";
    static constexpr uint32_t BASE_DPI = 200; // at which nominal font sizes are meant

    // The style in force. Its name at the end of a key picks the skin, icon or measure for it.
    inline static std::string MAIN_UI_SYTLE{MAIN_UI_SMALL};
    // Large for a wide stage on a dense screen.
    static void chooseStyle();

    // Pixels for a nominal font size: even, and never too small to read.
    static uint32_t getFontSize(uint32_t size);
    static double getScale();
    static std::string_view getDeviceMode() { return ANDRIOD; }
    static const std::string& getStyle() { return MAIN_UI_SYTLE; }
    static bool isLarge() { return MAIN_UI_SYTLE == MAIN_UI_LARGE; }
};

// Measures of windows and panels, one section for each.
struct WindowsConfig {
    WindowsConfig() = delete;

    static Element configXML();

    static int32_t getTabLeftPadding() { return 5; }
    static int32_t getTabTopPadding() { return 35; }
    static int32_t getTopPadding() { return byStyle(2, 5); }
    static int32_t getTabInterval() { return byStyle(10, 20); }

private:
    static int32_t byStyle(int32_t small, int32_t large);
};

// Where everything is that one can be led to in the interface.
struct UiTreeConfig {
    UiTreeConfig() = delete;

    static Element configXML();
};

} // namespace config
