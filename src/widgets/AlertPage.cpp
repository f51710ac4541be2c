/*
 * Shows one alert page at a time on a shared layer. init() and setSkin() fill the static look()
 * and have to be called before show(). show() closes the open page, puts a new one on the layer
 * and gives it its content; construct() builds the frame and placeParts() sizes it around the
 * rendered content. However the page is closed, close() hands the answer to the callback and then
 * disposes page and content.
 */
#include "widgets/AlertPage.h"

#include "config/UiConfig.h"
#include "platform/core/Log.h"
#include "widgets/Background.h"
#include "widgets/SuspendeBoxVo.h"

namespace widgets {

using namespace platform;
using namespace ui;

namespace {

struct Request {
    Kind<IAlertRender> content;
    AlertOptions options;
};
struct Look {
    AlertPage::Skin skin;
    // Held weakly: once the layer is gone, no page counts as open and show() does nothing.
    Weak<Container> layer;
    double width = 0, height = 0, gap = 0;
    std::optional<Request> next; // what is to be shown, while the page before is being closed
};
Look& look() {
    static Look current;
    return current;
}

// The open page. Contents are found through it, so that there is nothing to keep up to date.
AlertPage* openPage() {
    const Ref<Container> layer = look().layer.lock();
    if (!layer) return nullptr;
    for (const auto& child : layer->children())
        if (auto* const page = dynamic_cast<AlertPage*>(child.get())) return page;
    return nullptr;
}

} // namespace

AlertRender::AlertRender() {
    const config::Element size = config::WindowsConfig::configXML()["alert"];
    pageWidth_ = size.number("pageWidth");
    pageHeight_ = size.number("pageHeight");
}

void AlertRender::construct() {
    IAlertRender::construct();
    initUi();
}

void AlertRender::initUi() {
    IAlertRender::initUi();
    background_ = make<Background>("SubBg3", pageWidth_, pageHeight_);
    addChild(background_);
}

void AlertRender::closeSelf(const List& ids) {
    // A content without an id is not closed this way.
    if (!alertRenderId_.empty() && std::ranges::count(ids, Value(alertRenderId_))) closeRender();
}

void AlertPage::init(Container* layer, double width, double height, double gap) {
    look().layer = layer;
    look().width = width;
    look().height = height;
    look().gap = gap;
}

void AlertPage::setSkin(Skin skin) {
    look().skin = std::move(skin);
}

void AlertPage::show(Kind<IAlertRender> content, AlertOptions options) {
    // A filled next also means that a show() further up is still closing pages. If page A is open
    // and show(B) closes it, and A's callback calls show(C), then C replaces B and the inner call
    // returns. The outer one goes on and shows C; B does not appear.
    auto& next = look().next;
    const bool closing = next.has_value();
    next = Request{std::move(content), std::move(options)};
    if (closing) return;
    while (AlertPage* const page = openPage()) page->close();
    // Emptied before the page is built, so that a later show() is not taken for one made during
    // closing.
    const Request request = *std::exchange(next, std::nullopt);
    const Ref<Container> layer = look().layer.lock();
    if (!layer) return;
    const auto page = make<AlertPage>(request.options);
    // The page is on the layer before its content is made, so openPage() already finds it while
    // the content renders.
    layer->addChild(page);
    hideSuspendedBox(); // it would lie above the page
    page->setContent(request.content);
}

void AlertPage::construct() {
    UiPage::construct();
    const Skin& skin = look().skin;
    addChild(UiUtils::getBaseSpriteRec(look().width, look().height, 0, 0.5)); // keeps touches from below
    addChild(frame_);
    background_ = skin.background();
    title_ = make<UiLabel>(" ", skin.titleColour, skin.titleSize);
    closeButton_ = skin.closeButton();
    closeButton_->on(UiButton::CLICKED, this, &AlertPage::close);
    background_->setVisible(options_.background);
    closeButton_->setVisible(options_.closeButton);
    frame_->addChild(background_);
    frame_->addChild(title_);
    if (!options_.title.empty()) title_->setHtmlText(options_.title);
    // A title of markup without any text counts as no title.
    title_->setVisible(!options_.title.empty() && !title_->text().empty());
}

void AlertPage::setContent(const Kind<IAlertRender>& kind) {
    content_ = kind();
    frame_->addChild(content_);
    // Added after the content, so the button lies above it.
    frame_->addChild(closeButton_);
    // Connected before render(), which may already close the page. content_ is null after that,
    // hence the test below.
    content_->on(events::CLOSE, this, &AlertPage::close);
    content_->render(options_.renderParams);
    if (content_) placeParts();
}

void AlertPage::placeParts() {
    const double gap = look().gap;
    // A button 40 wide, content of 300 and a gap of 10 give 20 + 300 + 20 = 340.
    const double width = closeButton_->width() / 2 + content_->renderWidth() + 2 * gap;
    const double height = closeButton_->height() / 2 + content_->renderHeight() + 4 * gap;
    background_->setWidth(width);
    background_->setHeight(height);
    title_->moveTo(halved(width - title_->width()), gap);
    content_->moveTo(halved(width - content_->renderWidth()), title_->y() + title_->height() + gap);
    // The centre of the button lies 5 inside the top right corner, so it reaches beyond the
    // background.
    closeButton_->moveTo(width - 5 - closeButton_->width() / 2, 5 - closeButton_->height() / 2);
    frame_->moveTo(halved(look().width - width), halved(look().height - height));
    if (title_->visible()) return;
    // Without a title the content stands in the very middle of the stage.
    content_->moveTo(halved(look().width - content_->renderWidth()) - frame_->x(),
                     halved(look().height - content_->renderHeight()) - frame_->y());
}

void AlertPage::close() {
    if (disposed()) return;
    const Ref<Object> alive(this);
    // Moved out of the options, so that the callback is not held or called a second time.
    const auto callback = std::exchange(options_.callback, {});
    // Collected now, because dispose() drops the content.
    const AlertAnswer answer{options_.params, content_ ? content_->params() : Value()};
    removeFromParent(); // before the callback, which may ask for another page
    guarded("alert page", [&] { callback(answer); });
    dispose();
}

void AlertPage::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    closeButton_->dispose();
    ui::drop(content_);
}

void AlertPage::closeRender(const List& ids) {
    if (const AlertPage* const page = openPage(); page && page->content_) page->content_->closeSelf(ids);
}

bool AlertPage::isOpen() {
    return openPage() != nullptr;
}

AlertRender* AlertPage::getItemRenderById(std::string_view id) {
    const AlertPage* const page = openPage();
    auto* const content = page ? dynamic_cast<AlertRender*>(page->content_.get()) : nullptr;
    // An empty id matches nothing, not even a content whose own id is empty.
    return content && !id.empty() && content->alertRenderId() == id ? content : nullptr;
}

} // namespace widgets
