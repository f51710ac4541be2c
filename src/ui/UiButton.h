// The push button: a skin for each state, perhaps with a label, and one event.
//
//     auto ok = make<UiButton>(normal, down, disabled, "确定", 0xffffff, 24, grid);
//     ok->onClick(this, &Window::onOk);
#pragma once

#include "platform/core/Callback.h"
#include "ui/UiItem.h"
#include "ui/UiText.h"

namespace ui {

class UiButton : public UiPage {
public:
    // Raised when a press ends, whether the finger was lifted or slid off, but not when the program was put
    // away.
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

    // The handler is a member function of the owner or a lambda, without parameters. It ends with the owner.
    template <class Owner, class Handler>
    void onClick(Owner* owner, Handler handler) {
        on(CLICKED, owner,
           [call = platform::Callback<>(owner, std::move(handler))](platform::Event&) { call(); });
    }

    std::string buttonName; // tells buttons apart that share a handler
    // What a tap is about, where the data of the cell around the button does not tell.
    std::function<uint32_t()> subject;
    // Raises CLICKED, but not for the second of two quick taps if the first was for another button in this
    // place or for another subject: the player saw that one.
    void click();

    // -1 mirrors the skin in place.
    virtual void setTurnX(double value);
    virtual void setStyle(std::string_view name, Skin skin); // shown when the state is next entered
    virtual std::string label() const { return label_ ? label_->text() : ""; }
    virtual void setLabel(std::string_view markup);
    virtual void setLabelColor(uint32_t rgb); // until the button is enabled the next time
    // With auto-size, which is the default, the button's size follows its label.
    virtual bool isAutoSize() const { return autoSize_; }
    virtual void setIsAutoSize(bool flag);
    virtual void setSize(double width, double height);
    void setRoom(double width); // the greatest width of a button with auto-size, as for a text field
    virtual bool enabled() const { return enabled_; }
    virtual void setEnabled(bool flag);
    virtual void normal() { setSkin(normalSkin_); }
    void dispose(bool flag = false) override;

protected:
    virtual void initLabel();
    virtual platform::Ref<UiLabel> makeLabel(const std::string& text);
    virtual void updateSize();
    virtual void setSkin(Skin skin); // null keeps the current skin
    virtual void mouseDownHandler();
    virtual void mouseUpHandler();
    // Turns the listeners for presses on or off.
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
    uint32_t about() const;

    static constexpr uint32_t disabledTextColor_ = 0xEEEEEE;
    std::optional<std::string> firstLabel_;
    bool enabled_ = true, autoSize_ = true;
    uint32_t pressedFor_ = 0; // what the press that is on is about
};

} // namespace ui
