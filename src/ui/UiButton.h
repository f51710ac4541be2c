// The push button: a skin for each state, perhaps with a label, and one event.
//
//     auto ok = make<UiButton>(normal, down, disabled, "确定", 0xffffff, 24, grid);
//     ok->on(UiButton::CLICKED, this, &Window::onOk);
#pragma once

#include "ui/UiItem.h"
#include "ui/UiText.h"

namespace ui {

class UiButton : public UiPage {
public:
    // A press on the button has ended, whether the finger was lifted or slid off.
    static constexpr std::string_view CLICKED = "clicked";
    static constexpr std::string_view NORMAL_SKIN = "normalSkin";
    static constexpr std::string_view DOWN_SKIN = "downSkin";
    static constexpr std::string_view DISABLED_SKIN = "disabledSkin";

    using Skin = platform::Ref<platform::Bitmap>;
    // Any skin may be missing. With a grid the skins stretch between fixed borders. A button whose label is
    // set later is made with an empty one.
    explicit UiButton(Skin normal = nullptr, Skin down = nullptr, Skin disabled = nullptr,
                      std::optional<std::string> label = {}, uint32_t colour = 0xFFFFFF, double size = 24,
                      const platform::Rect& grid = {});
    void construct() override;

    std::string buttonName; // tells buttons apart that share a handler

    // -1 mirrors the skin where it stands.
    virtual void setTurnX(double value);
    virtual void setStyle(std::string_view name, Skin skin); // shown when the state is next entered
    virtual std::string label() const { return label_ ? label_->text() : ""; }
    virtual void setLabel(std::string_view markup);
    virtual void setLabelColor(uint32_t rgb); // until the button is enabled the next time
    // By itself a button is as large as its label asks for.
    virtual bool isAutoSize() const { return autoSize_; }
    virtual void setIsAutoSize(bool flag);
    virtual void setSize(double width, double height);
    virtual bool enabled() const { return enabled_; }
    virtual void setEnabled(bool flag);
    virtual void normal() { setSkin(normalSkin_); }
    void dispose(bool flag = false) override;

protected:
    virtual void initLabel();
    virtual platform::Ref<UiLabel> makeLabel(const std::string& text);
    virtual void updateSize();
    virtual void setSkin(Skin skin); // none: the skin stays
    virtual void mouseDownHandler();
    virtual void mouseUpHandler();
    // Whether the button answers to presses and to its container's events.
    void react(bool flag);

    platform::Ref<platform::NineSlice> skin_ = platform::make<platform::NineSlice>();
    Skin normalSkin_, downSkin_, disabledSkin_;
    platform::Ref<UiLabel> label_;
    uint32_t labelColor_;
    double labelSize_;
    platform::Rect grid_;
    double width_ = 0, height_ = 0; // of the skin; 0: its own
    int32_t posX_ = 10, posY_ = 10; // of the label, without a grid

private:
    void selectedHandler();
    void cancelSelectedHandler();
    void endLook();

    static constexpr uint32_t disabledTextColor_ = 0xEEEEEE;
    std::optional<std::string> firstLabel_;
    bool enabled_ = true, autoSize_ = true;
};

} // namespace ui
