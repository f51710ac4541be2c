// The game's ready-made tab buttons, for strips of tabs, drop-down lists and rows of choices.
#pragma once

#include "ui/UiTabs.h"
#include "widgets/Badge.h"

namespace widgets {

// A tab made from skin keys.
class SkinTabButton : public ui::UiTabButton {
public:
    struct Skins {
        std::string_view normal, down, selected;
    };
    SkinTabButton(const Skins& skins, std::optional<std::string> label, double size,
                  uint32_t colour = 0xffffff);
};

// Upright tabs, whose label has one character in each line.
struct BlueTabButton : SkinTabButton {
    explicit BlueTabButton(std::optional<std::string> label = {}, double size = 24,
                           uint32_t colour = 0xffffff)
        : SkinTabButton({"BlueNormalSkin", "BlueDownSkin", "BlueDownSkin"}, std::move(label), size, colour) {}
};

// The large tabs of windows.
class BlueTabButton1 : public Badged<SkinTabButton> {
public:
    explicit BlueTabButton1(std::optional<std::string> label = {}, double size = 24);
};

// Small ones, as in the list of PK modes.
struct BlueTabButton2 : SkinTabButton {
    explicit BlueTabButton2(std::optional<std::string> label = {}, double size = 24,
                            uint32_t colour = 0xffffff)
        : SkinTabButton({"BlueNormalSkin2", "BlueDownSkin2", "BlueDownSkin2"}, std::move(label), size,
                        colour) {}
};

// Tabs within a page. Below the text of the selected one there is a glow.
class BlueTabButton4 : public Badged<SkinTabButton> {
public:
    explicit BlueTabButton4(std::optional<std::string> label = {}, double size = 24,
                            uint32_t colour = 0xffffff);
    void construct() override;
    void setSelected(bool flag) override;

protected:
    void updateSize() override;

private:
    platform::Ref<platform::Picture> glow_;
};

// Flat ones.
struct BlueTabBtnH : SkinTabButton {
    explicit BlueTabBtnH(std::optional<std::string> label = {}, double size = 16, uint32_t colour = 0xffffff)
        : SkinTabButton({"BlueBtnHNormal", "BlueBtnHDown", "BlueBtnHDown"}, std::move(label), size, colour) {}
};

struct YellowTabButton : SkinTabButton {
    explicit YellowTabButton(std::optional<std::string> label = {}, double size = 24,
                             uint32_t colour = 0xffffff);
};

// A tab with a picture in its corner. A leading blank in the label makes room for it.
class YellowIconTabButton : public YellowTabButton {
public:
    YellowIconTabButton(Skin icon, std::optional<std::string> label, double size = 24,
                        uint32_t colour = 0xffffff)
        : YellowTabButton(std::move(label), size, colour),
          icon_(platform::make<platform::Picture>(std::move(icon))) {}
    void construct() override;

private:
    platform::Ref<platform::Picture> icon_;
};

// The entries of drop-down lists, which look the same in every state.
struct BlackTabButton : SkinTabButton {
    explicit BlackTabButton(std::optional<std::string> label = {}, double size = 24,
                            uint32_t colour = 0xffffff)
        : SkinTabButton({"SubBg9", "", ""}, std::move(label), size, colour) {}
};

// A tab with skins of its own and a badge.
struct UINumTabButton : Badged<ui::UiTabButton> {
    UINumTabButton(Skin normal, Skin down, int32_t badge, Skin selected,
                   std::optional<std::string> label = {}, uint32_t colour = 0xffffff, double size = 24,
                   const platform::Rect& grid = {});
};

} // namespace widgets
