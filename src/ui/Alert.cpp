/*
 * Builds the message box, lays it out and reports which button closed it. setSkin() and init()
 * fill one shared look that has to be complete before show() runs. show() puts the box on the
 * layer in place of any other, then creates buttons and texts, fills in the content and measures
 * everything last. A tap on any button ends in answer(), which takes the box down, raises the
 * close event and disposes the box.
 */
#include "ui/Alert.h"

#include "platform/core/Log.h"
#include "ui/TapShield.h"

namespace ui {

using namespace platform;

namespace {

constexpr double minTextWidth = 400, minTextHeight = 100, textGap = 10;

// The table's order is also the order of `buttons_`, so both must change together. The label is a
// pointer, so a caption changed at run time shows in the next box.
struct ButtonInfo {
    uint32_t flag;
    const char* name;
    const std::string* label;
    bool negative;
};
constexpr ButtonInfo buttonInfos[] = {
    {Alert::YES, "yesBtn", &Alert::yesLabel, false},
    {Alert::NO, "noBtn", &Alert::noLabel, true},
    {Alert::OK, "okBtn", &Alert::okLabel, false},
    {Alert::CANCEL, "cancelBtn", &Alert::canelLabel, true},
    {Alert::INGOT, "ingotBtn", &Alert::ingotLabel, false},
    {Alert::SCORE, "scoreBtn", &Alert::scoreLabel, false},
    {Alert::BINDMONEY, "bindMoneyBtn", &Alert::bindMoneyLabel, false},
};

struct Look {
    Alert::Skin skin;
    Weak<Container> layer;
    double width = 0, height = 0, closeX = 0, closeY = 0;
};

Look& look() {
    static Look current;
    return current;
}

} // namespace

void Alert::setSkin(Skin skin) {
    if (!skin.negative) skin.negative = skin.button;
    look().skin = std::move(skin);
}

void Alert::init(Container* layer, double width, double height) {
    look().layer = layer;
    look().width = width;
    look().height = height;
}

void Alert::setClosePos(double x, double y) {
    look().closeX = x;
    look().closeY = y;
}

void Alert::construct() {
    UiPage::construct();
    setName("messageBox");
    const Skin& skin = look().skin;
    // The dimming goes in first, so that it lies beneath the box.
    addChild(UiUtils::getSpriteRect(look().width, look().height, 0, 0.5));
    addChild(box_);
    background_ = skin.background();
    box_->addChild(background_);
    closeButton_ = skin.closeButton();
    closeButton_->on(UiButton::CLICKED, this, &Alert::answer);
    box_->addChild(closeButton_);
    shieldFromTaps(*this, {0, 0, look().width, look().height});
}

Ref<Alert> Alert::show(std::string_view title, const Content& content, uint32_t flags, Handler handler,
                       const Value& params) {
    const Ref<Container> layer = look().layer.lock();
    // Without a layer or a skin there is nothing to build from, so callers have to expect null.
    if (!layer || !look().skin.background) {
        logError("a message box before there is a place for it: " + std::string(title));
        return nullptr;
    }
    const auto alert = make<Alert>();
    putBack(alert);
    // This creates `text_` and `title_`, so it must come before the text and the title are set.
    alert->setButton(flags);
    if (const auto* text = std::get_if<std::string>(&content)) alert->setText(*text);
    if (const auto* page = std::get_if<Kind<IAlertRender>>(&content)) alert->setItemRender(*page, params);
    alert->setTitle(title);
    // Comes last because the size depends on the text or page set above.
    alert->updateSize();
    if (handler)
        alert->on(CloseEvent::CLOSE, nullptr,
                  [handler = std::move(handler)](Event& e) { handler(static_cast<CloseEvent&>(e)); });
    return alert;
}

Ref<Alert> Alert::setAside() {
    const Ref<Container> layer = look().layer.lock();
    if (!layer) return nullptr;
    for (const auto& child : layer->children())
        if (const Ref<Alert> alert = dynamic_cast<Alert*>(child.get())) {
            alert->removeFromParent();
            return alert;
        }
    return nullptr;
}

void Alert::putBack(const Ref<Alert>& alert) {
    const Ref<Container> layer = look().layer.lock();
    if (!layer || !alert || alert->disposed()) return;
    // The old box has to leave before the new one is added, because setAside() takes the first box
    // it finds in the layer.
    if (const Ref<Alert> other = setAside()) other->dispose();
    layer->addChild(alert);
}

void Alert::insist() {
    // Adding the box to the layer's own parent makes it the last child there. It also leaves the
    // layer, so setAside() no longer finds it.
    if (parent() && parent()->parent()) parent()->parent()->addChild(this);
}

void Alert::setButton(uint32_t flags) {
    const Skin& skin = look().skin;
    // All the buttons are made, but only those in `flags` are placed. updateSize() and
    // resetBtnLbl() can therefore use a button that is not shown. YES | NO is 3 and picks the
    // first two; the order on screen follows the table.
    for (size_t i = 0; i < buttons_.size(); ++i) {
        const ButtonInfo& info = buttonInfos[i];
        buttons_[i] =
            (info.negative ? skin.negative : skin.button)(*info.label, skin.buttonColour, skin.buttonSize);
        buttons_[i]->buttonName = info.name;
        buttons_[i]->on(UiButton::CLICKED, this, &Alert::answer);
        if (!(flags & info.flag)) continue;
        shown_.push_back(buttons_[i].get());
        buttonRow_->addChild(buttons_[i]);
    }
    text_ = make<UiTextArea>(skin.textSize, skin.textColour);
    text_->setWidth(minTextWidth);
    title_ = make<UiLabel>(" ", skin.titleColour, skin.titleSize, TextAlign::center);
    box_->addChild(text_);
    box_->addChild(title_);
    box_->addChild(buttonRow_);
}

void Alert::setItemRender(const Kind<IAlertRender>& kind, const Value& params) {
    page_ = kind();
    box_->addChild(page_);
    page_->render(params);
}

void Alert::resetBtnLbl(uint32_t flag, std::string_view markup) {
    // The first four entries are YES, NO, OK and CANCEL; any other flag leaves the captions as
    // they are.
    for (size_t i = 0; i < 4; ++i)
        if (buttonInfos[i].flag == flag) buttons_[i]->setLabel(markup);
    // A new caption can change a button's width, so the row is spaced again.
    placeButtons();
}

// With a grid corner of (30, 50), buttons 40 high and a text of 500 by 60, the width is 500 + 60 =
// 560 and the height 50 + 100 + 40 + 20 = 210. The 100 is the minimum, as 60 + 10 is less. A page
// replaces both results with its own size, and the minimums do not apply to it.
void Alert::updateSize() {
    const Rect& grid = background_->grid();
    const double buttonHeight = buttons_[0]->height();
    double width = std::max(text_->width(), minTextWidth) + 2 * grid.x;
    double height = grid.y + std::max(text_->height() + textGap, minTextHeight) + buttonHeight + 20;
    if (page_) {
        width = page_->renderWidth() + 2 * grid.x;
        height = closeButton_->height() + 10 + page_->renderHeight() + buttonHeight + 20;
        page_->moveTo(grid.x, grid.y);
    }
    // The positions below are read from the background, so it has to have its new size first.
    background_->setWidth(width);
    background_->setHeight(height);
    closeButton_->moveTo(background_->width() - closeButton_->width() + look().closeX - 4,
                         halved(grid.y - closeButton_->height()) + look().closeY);
    title_->setWidth(background_->width());
    title_->setY(halved(grid.y - title_->textHeight()));
    text_->moveTo(grid.x, grid.y + textGap);
    placeButtons();
    box_->moveTo(halved(look().width - width), halved(look().height - height));
}

// Spreads the shown buttons over the width less 8. On a background of 408, two buttons of 100
// leave 400 - 200 = 200 between them and start at 0 and 300. A single button gets no spacing and
// is centred with its row. Buttons wider than the room get a negative spacing and overlap.
void Alert::placeButtons() {
    int32_t used = 0;
    for (const UiButton* button : shown_) used = toInt(used + button->width());
    const int32_t room = toInt(background_->width() - 8), gaps = static_cast<int32_t>(shown_.size()) - 1;
    const int32_t spacing = gaps > 0 ? (room - used) / gaps : 0;
    int32_t x = 0;
    for (UiButton* button : shown_) {
        button->setX(x);
        x = toInt(x + button->width() + spacing);
    }
    buttonRow_->moveTo(halved(background_->width() - buttonRow_->width()),
                       background_->height() - buttonRow_->height() - 13);
}

void Alert::answer(Event& event) {
    // Leaving the parent may drop the last other reference, and the box is still needed below.
    const Ref<Object> alive(this);
    // The box is gone before the handler runs, so a handler that shows another box does not
    // replace this one.
    removeFromParent();
    // An answer was given, so dispose() must not run this callback.
    unanswered = nullptr;
    // The close button's name is not in the table, which leaves 0.
    uint32_t flag = 0;
    for (const ButtonInfo& info : buttonInfos)
        if (static_cast<const UiButton*>(event.target)->buttonName == info.name) flag = info.flag;
    CloseEvent close(flag);
    dispatch(close);
    dispose();
}

void Alert::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    // Buttons that were not asked for have no parent, so they are disposed here one by one.
    for (const auto& button : buttons_)
        if (button) button->dispose();
    // The callback is taken out before it is called, so it cannot run twice.
    std::exchange(unanswered, nullptr)();
}

} // namespace ui
