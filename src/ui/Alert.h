// The game's message box. One is shown at a time, over a dimmed screen that blocks touches. Features use it
// through widgets/Ask.h.
//
//     Alert::show("提示", "是否确定要退出游戏？", Alert::YES | Alert::NO, {this, &Game::onAnswer});
//     void onAnswer(CloseEvent& answer) { if (answer.buttonType == Alert::YES) … }
#pragma once

#include "platform/core/Callback.h"
#include "platform/data/Value.h"
#include "ui/UiButton.h"
#include "ui/UiUtils.h"

#include <array>
#include <variant>

namespace ui {

struct CloseEvent : platform::Event {
    static constexpr std::string_view CLOSE = platform::events::CLOSE;

    explicit CloseEvent(uint32_t buttonType) : Event(CLOSE), buttonType(buttonType) {}
    uint32_t buttonType; // flag of the button that closed the box; 0: the close button
};

// The content of a message box or of an alert page.
class IAlertRender : public UiPage {
public:
    virtual double renderWidth() const = 0;
    virtual double renderHeight() const = 0;
    virtual platform::Value params() const { return {}; } // the page's result
    virtual void render(const platform::Value& params) = 0;
    // Asks the page to close when its id is in the list.
    virtual void closeSelf(const platform::List& /*ids*/ = {}) {}
};

class Alert : public UiPage {
public:
    static constexpr uint32_t YES = 1, NO = 2, OK = 4, CANCEL = 8, INGOT = 16, SCORE = 32, BINDMONEY = 64;
    // The blanks make the buttons wider.
    inline static std::string yesLabel = "   是   ", noLabel = "   否   ", okLabel = "  确定  ",
                              canelLabel = "  取消  ", ingotLabel = "  元宝  ", scoreLabel = "  积分  ",
                              bindMoneyLabel = "  铜币  ";

    // The look of all boxes. It is set once, before the first box is shown.
    using ButtonKind =
        std::function<platform::Ref<UiButton>(const std::string& label, uint32_t colour, double size)>;
    struct Skin {
        Kind<platform::NineSlice> background; // its grid's corner is the inset of the content
        ButtonKind button, negative;          // `negative` is for NO and CANCEL; it defaults to `button`
        Kind<UiButton> closeButton;
        uint32_t buttonColour = 0xFFFFFF, titleColour = 0xFFFFFF, textColour = 0xFFFFFF;
        double buttonSize = 24, titleSize = 24, textSize = 24;
    };
    static void setSkin(Skin skin);
    // The layer for boxes and the size of the logical stage.
    static void init(platform::Container* layer, double width, double height);
    static void setClosePos(double x, double y); // moves the close button from its usual place

    // Shows markup or a page. A box that is already up is disposed, and its handler is not called.
    using Content = std::variant<std::monostate, std::string, Kind<IAlertRender>>;
    using Handler = platform::Callback<CloseEvent&>;
    static platform::Ref<Alert> show(std::string_view title = "", const Content& content = {},
                                     uint32_t flags = OK, Handler handler = {},
                                     const platform::Value& params = {});
    // Removes the current box from the screen without answering it and returns it, or null. putBack() shows
    // it again and replaces whichever box is up by then.
    static platform::Ref<Alert> setAside();
    static void putBack(const platform::Ref<Alert>& alert);
    // Moves the box above all layers, where nothing can cover or replace it. Used for fatal errors.
    void insist();

    virtual void setTitle(std::string_view markup) { title_->setHtmlText(markup); }
    virtual void setText(std::string_view markup) { text_->setHtmlText(markup); }
    IAlertRender* getItemRender() const { return page_.get(); }
    // Changes the caption of YES, NO, OK or CANCEL.
    void resetBtnLbl(uint32_t flag, std::string_view markup);
    void updateSize();

    // Runs when the box is disposed without an answer, for example because another box replaces it.
    platform::Callback<> unanswered;

    void construct() override;
    void dispose(bool flag = false) override;

private:
    void setButton(uint32_t flags);
    void setItemRender(const Kind<IAlertRender>& kind, const platform::Value& params);
    void placeButtons();
    void answer(platform::Event& event);

    platform::Ref<platform::Container> box_ = platform::make<platform::Container>();
    platform::Ref<platform::Container> buttonRow_ = platform::make<platform::Container>();
    platform::Ref<platform::NineSlice> background_;
    platform::Ref<UiButton> closeButton_;
    std::array<platform::Ref<UiButton>, 7> buttons_; // in the order of their flags
    std::vector<UiButton*> shown_;
    platform::Ref<UiTextArea> text_;
    platform::Ref<UiLabel> title_;
    platform::Ref<IAlertRender> page_;
};

} // namespace ui
