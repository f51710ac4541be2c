// The game's ready-made buttons.
//
//     buy_ = add<YellowButton>("购买", fontSize());
//     buy_->onClick(this, &ShopPage::buy);
#pragma once

#include "ui/UiButtonVariants.h"
#include "ui/UiCombobox.h"

namespace widgets {

// A button made from skin keys. States without a key use the normal skin.
class SkinButton : public ui::UiButton {
public:
    struct Skins {
        std::string_view normal, down, disabled = {};
    };
    explicit SkinButton(const Skins& skins, std::optional<std::string> label = {}, double size = 24,
                        uint32_t colour = 0xffffff);
};

// Buttons with a text.
class YellowButton : public SkinButton {
public:
    explicit YellowButton(std::optional<std::string> label = {}, double size = 24);

    // These change only the look: pressed or normal.
    void setSelected() { setSkin(downSkin_); }
    void setUnSelected() { setSkin(normalSkin_); }
};
struct RedButton : SkinButton {
    explicit RedButton(std::optional<std::string> label = {}, double size = 24)
        : SkinButton({"RedNormalSkin", "RedDownSkin", "BtnDisabled"}, std::move(label), size) {}
};
struct BlueButton2 : SkinButton {
    explicit BlueButton2(std::optional<std::string> label = {}, double size = 24)
        : SkinButton({"BlueBtnNormal2", "BlueBtnDown2", "BtnDisabled"}, std::move(label), size) {}
};
struct GreenButton : SkinButton {
    explicit GreenButton(std::optional<std::string> label = {}, double size = 24, uint32_t colour = 0xffffff)
        : SkinButton({"GreenBtnSkinNormal", "GreenBtnSkinDown", "GreenBtnSkinDown"}, std::move(label), size,
                     colour) {}
};

// Puts a picture before the text of a button, at most as high as that text.
void addLabelIcon(ui::UiButton& button, const platform::Ref<platform::Picture>& icon, double textSize,
                  double indent);

// A button with a picture in its corner. Leading blanks in the label make room for it.
class YellowIconButton : public YellowButton {
public:
    YellowIconButton(Skin icon, std::optional<std::string> label, double size = 24)
        : YellowButton(std::move(label), size), icon_(platform::make<platform::Picture>(std::move(icon))) {}
    void construct() override;

private:
    platform::Ref<platform::Picture> icon_;
};

// Buttons that are a picture.
struct RechargeBtn : SkinButton {
    RechargeBtn() : SkinButton({"RechargeBtnNormal", "RechargeBtnDown", "RechargeBtnDisabled"}) {}
};
struct ShopBuyBtn : SkinButton {
    ShopBuyBtn() : SkinButton({"BuyBtnNormal", "BuyBtnDown", "BuyBtnDisabled"}) {}
};
struct InputButton : SkinButton {
    InputButton() : SkinButton({"InputNormal", "InputDown", "InputDisabled"}) {}
};
struct YesButton : SkinButton {
    YesButton() : SkinButton({"OkNormal", "OkDown"}) {}
};
struct NoButton : SkinButton {
    NoButton() : SkinButton({"NoNormal", "NoDown"}) {}
};
struct ArrowButton : SkinButton {
    ArrowButton() : SkinButton({"ArrowBtnNormal", "ArrowBtnDown"}) {}
};
struct ArrowBtnSmall : SkinButton { // of this size in every style
    ArrowBtnSmall() : SkinButton({"ArrowBtnNormalSmall", "ArrowBtnDownSmall"}) {}
};
struct ArrowBtnLarge : SkinButton {
    ArrowBtnLarge() : SkinButton({"ArrowBtnNormalLarge", "ArrowBtnDownLarge"}) {}
};
struct ChallengeButton : SkinButton {
    ChallengeButton() : SkinButton({"ChallengeNormalBtn", "ChallengeDownBtn"}) {}
};
struct RefreshButton : SkinButton {
    RefreshButton() : SkinButton({"RefreshNormalBtn", "RefreshDownBtn"}) {}
};

// The cross in a window's corner. Its touch area is larger than its picture.
class CloseButton : public SkinButton {
public:
    CloseButton() : SkinButton({"CloseBtnNormal", "CloseBtnDown"}) {}
    void construct() override;

    double width() const override { return skin_->width(); }
    double height() const override { return skin_->height(); }
};

// The buttons of the world map: red ones, and blue ones for combat zones.
struct MapButton : SkinButton {
    uint32_t mapid = 0;

protected:
    MapButton(const Skins& skins, std::string label, uint32_t designSize);
};
struct MapRedButton : MapButton {
    explicit MapRedButton(std::string label = "", uint32_t designSize = 16)
        : MapButton({"MapBtnNormal", "MapBtnDown", "MapBtnDisabled"}, std::move(label), designSize) {}
};
struct MapBlueButton : MapButton {
    explicit MapBlueButton(std::string label = "", uint32_t designSize = 16)
        : MapButton({"MapBtnDisabled", "MapBtnDown", "MapBtnDisabled"}, std::move(label), designSize) {}
};

// The login's buttons, whose caption is a picture: see setBitmapLabel().
class LoginButton1 : public ui::UiBitmapTextButton {
public:
    LoginButton1() : LoginButton1("LoginButtonBg2Normal", "LoginButtonBg2Down") {}
    void construct() override;

protected:
    LoginButton1(std::string_view normal, std::string_view down);
};
struct LoginButton2 : LoginButton1 {
    LoginButton2() : LoginButton1("LoginButtonBgNormal", "LoginButtonBgDown") {}
};

// An underlined text without anything around it.
struct LinkLabelButton : ui::UiLinkButton {
    explicit LinkLabelButton(std::optional<std::string> label = {}, uint32_t colour = 0xffffff,
                             double size = 24);
};

// An underlined text on a plate, with a picture at its left.
struct TaskLinkButton : ui::UiIconLinkButton {
    explicit TaskLinkButton(ui::UiButton::Skin icon = nullptr, std::optional<std::string> label = {},
                            uint32_t colour = 0xffffff, double size = 24);
};

// A disc with an icon in its middle. A tap raises UiItem::CANCEL_SELECTED.
struct BlueRoundIconButton : ui::UiIcon {
    BlueRoundIconButton();
    void setIcon(platform::Ref<platform::Bitmap> icon) override;
};

// A drop-down list with an arrow.
struct ArrowCombobox : ui::UiComboboxIcon {
    explicit ArrowCombobox(std::vector<platform::Ref<ui::UiTabButton>> entries,
                           uint32_t direction = ui::UiFrameworkConfig::DIR_D);
};

} // namespace widgets
