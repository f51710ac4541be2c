// Buttons with something other than a plain label on them.
#pragma once

#include "ui/UiButton.h"

namespace ui {

// A picture in place of the label. A skin with a grid has no size until setBgHeight() gives it one.
class UiIconButton : public UiButton {
public:
    explicit UiIconButton(Skin normal = nullptr, Skin down = nullptr, Skin disabled = nullptr,
                          Skin icon = nullptr, const platform::Rect& grid = {});
    void construct() override;

    // Makes the button that high, and the picture as high as fits in it. To be called once.
    void setBgHeight(double height);
    platform::Picture& getIcon() { return *icon_; }

protected:
    void updateSize() override;

private:
    platform::Ref<platform::Picture> icon_;
};

// An underlined text.
class UiLinkButton : public UiButton {
public:
    explicit UiLinkButton(Skin normal = nullptr, Skin down = nullptr, std::optional<std::string> label = {},
                          uint32_t colour = 0xFFFFFF, double size = 24, const platform::Rect& grid = {})
        : UiButton(std::move(normal), std::move(down), nullptr, std::move(label), colour, size, grid) {}

protected:
    platform::Ref<UiLabel> makeLabel(const std::string& text) override;
};

// A picture as high as the link that stands to its right. Raises CLICKED itself when the link is tapped.
class UiIconLinkButton : public UiPage {
public:
    explicit UiIconLinkButton(UiButton::Skin icon = nullptr, UiButton::Skin normal = nullptr,
                              UiButton::Skin down = nullptr, std::optional<std::string> label = {},
                              uint32_t colour = 0xFFFFFF, double size = 24, const platform::Rect& grid = {});
    void construct() override;

    uint32_t index = 0; // for the owner
    void setLabel(std::string_view markup) { link_->setLabel(markup); }
    void setLabelColor(uint32_t rgb) { link_->setLabelColor(rgb); }

private:
    platform::Ref<platform::Picture> icon_;
    platform::Ref<UiLinkButton> link_;
};

// The caption is a picture.
class UiBitmapTextButton : public UiButton {
public:
    using UiButton::UiButton;
    void construct() override;

    // Centres the picture, keeping the offset given by moveLabel().
    void setBitmapLabel(Skin caption);
    void moveLabel(int32_t dx, int32_t dy) { caption_->moveTo(caption_->x() + dx, caption_->y() + dy); }

private:
    platform::Ref<platform::Picture> caption_ = platform::make<platform::Picture>();
};

// A picture with a text at its right, or at its left.
class UiIconLabel : public UiPage {
public:
    UiIconLabel(UiButton::Skin icon, double size, uint32_t colour, bool iconFirst = true);
    void construct() override;

    virtual void setLabel(std::string_view text);

protected:
    platform::Ref<platform::Picture> icon_;
    platform::Ref<UiLabel> label_;

private:
    void placeParts();
    bool iconFirst_;
};

} // namespace ui
