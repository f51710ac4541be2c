// The game's message box: one at a time, on a dimmed screen that takes no touches below.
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

// A page in a box. The message box and the game's alert pages show such pages.
class IAlertRender : public UiPage {
public:
    virtual double renderWidth() const = 0;
    virtual double renderHeight() const = 0;
    virtual platform::Value params() const { return {}; } // what came out of it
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

    // How boxes look. The game sets it before it shows the first one.
    using ButtonKind =
        std::function<platform::Ref<UiButton>(const std::string& label, uint32_t colour, double size)>;
    struct Skin {
        Kind<platform::NineSlice> background; // its grid's corner is the inset of the content
        ButtonKind button, negative;          // NO and CANCEL are negative; none: as the others
        Kind<UiButton> closeButton;
        uint32_t buttonColour = 0xFFFFFF, titleColour = 0xFFFFFF, textColour = 0xFFFFFF;
        double buttonSize = 24, titleSize = 24, textSize = 24;
    };
    static void setSkin(Skin skin);
    // The layer for boxes and the size of the logical stage.
    static void init(platform::Container* layer, double width, double height);
    static void setClosePos(double x, double y); // moves the close button from its usual place

    // Shows markup or a page. A box that is on the screen goes without an answer.
    using Content = std::variant<std::monostate, std::string, Kind<IAlertRender>>;
    using Handler = platform::Callback<CloseEvent&>;
    static platform::Ref<Alert> show(std::string_view title = "", const Content& content = {},
                                     uint32_t flags = OK, Handler handler = {},
                                     const platform::Value& params = {});
    // Takes the box off the screen, unanswered, and gives it; null when there is none. It can be put back in
    // place of the one that is there then.
    static platform::Ref<Alert> setAside();
    static void putBack(const platform::Ref<Alert>& alert);
    // Lifts it above all layers, where nothing covers it, replaces it or takes it away: for the last words.
    void insist();

    virtual void setTitle(std::string_view markup) { title_->setHtmlText(markup); }
    virtual void setText(std::string_view markup) { text_->setHtmlText(markup); }
    IAlertRender* getItemRender() const { return page_.get(); }
    // Other words on YES, NO, OK or CANCEL.
    void resetBtnLbl(uint32_t flag, std::string_view markup);
    void updateSize();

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
