/*
 * Builds the frames around window contents. FramedWindow has a title bar above its content and
 * serves full-screen and centred windows; NoTileWindow is a bare background, to which TitleWindow
 * adds a title and PopUp a bar and a frame. Constructors only store a first title, as the parts it
 * is laid out against are not ready until initUi() or construct(). Contents are placed by area(),
 * which leaves out the bar.
 */
#include "widgets/Windows.h"

#include "config/Config.h"
#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "ui/Place.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"
#include "widgets/Buttons.h"

namespace widgets {

using namespace platform;
using config::Config;
using config::UiConfig;
using ui::Area;
using ui::halved;
using ui::place;
using ui::UiLabel;

static config::Element look() {
    return config::WindowsConfig::configXML()["windowTitle"];
}
// Read anew on each call from the entry of the style in use. Paddings and font size come from
// here, the title's colour from look() itself.
static config::Element styledLook() {
    return look()[UiConfig::MAIN_UI_SYTLE];
}

Title::Title(std::string_view text)
    : plate_(make<Background>("WindowTitleBg")),
      label_(make<UiLabel>(std::string(text), look().colour(), styledLook().fontSize())) {}

void Title::construct() {
    Container::construct();
    addChild(plate_);
    addChild(label_);
    updateSize();
}

// The text starts where the left edge of the plate's grid ends. A label 100 wide with an inset of
// 20 and a bgPadding of 10 gives a plate of 150. The height does not follow the text.
void Title::updateSize() {
    const double inset = plate_->grid().x;
    plate_->setWidth(label_->width() + 2 * inset + styledLook().integer("bgPadding"));
    label_->moveTo(inset, halved(plate_->height() - label_->height()));
}

void Title::setHeight(double height) {
    plate_->setHeight(height);
    updateSize();
}

FramedWindow::FramedWindow(double width, double height, Ref<ui::UiPage> content, std::string title)
    : UiWindow(width, height, std::move(content), skin("MainBg"), {}, make<CloseButton>()),
      firstTitle_(std::move(title)) {}

void FramedWindow::initUi() {
    UiWindow::initUi();
    const double width = background_->width();
    if (width >= Config::STAGEWIDTH && background_->height() >= Config::STAGEHEIGHT) {
        // If the scene showed through a soft edge of the skin, it would have to be drawn again and again.
        graphics().beginFill(0x000000);
        graphics().drawRect(0, 0, width, background_->height());
    }
    bar_ = make<Background>("WindowTopBg");
    frame_ = make<Background>("WindowsBg", width, background_->height());
    title_ = make<Title>("1111"); // gives the plate its height
    addChild(bar_);
    addChild(frame_);
    addChild(title_);
    // The font size is set before the height is read, because bar, close button and content all
    // depend on that height. A title 40 high puts the content at y 40 and a button 30 high at y 5.
    setTitleSize(styledLook().number("fontSize"));
    const double height = title_->height();
    moveCloseBtn(width - styledLook().integer("padding") - closeButton_->width(),
                 halved(height - closeButton_->height()));
    // Added again so that it lies above the bar and the frame.
    addChild(closeButton_);
    moveContainer(content_->x(), height);
    bar_->setWidth(width);
    bar_->setHeight(height);
    if (!firstTitle_.empty()) setTitle(firstTitle_);
}

// Needs bar_, so it can be called only after initUi().
Area FramedWindow::area() const {
    constexpr double margin = 10;
    Area inside = UiWindow::area();
    inside.cutTop(bar_->height());
    return inside.inset(margin);
}

// The plate's width depends on the label, so each setter here ends with updateSize(). None may be
// called before initUi() has made title_.
void FramedWindow::setTitle(std::string_view text) {
    title_->getLabel().setText(text);
    title_->updateSize();
}

void FramedWindow::setHtmlTitle(std::string_view markup) {
    title_->getLabel().setHtmlText(markup);
    title_->updateSize();
}

void FramedWindow::setTitleColor(uint32_t rgb) {
    title_->getLabel().setTextColor(rgb);
    title_->updateSize();
}

void FramedWindow::setTitleSize(double size) {
    title_->getLabel().setTextSize(size);
    title_->updateSize();
}

NormalWindow::NormalWindow(std::string title)
    : FramedWindow(Config::STAGEWIDTH, Config::STAGEHEIGHT, make<ui::UiPage>(), std::move(title)) {}

NormalWindow::NormalWindow(Ref<ui::UiPage> content)
    : FramedWindow(Config::STAGEWIDTH, Config::STAGEHEIGHT, std::move(content)) {}

CustomWindow::CustomWindow(std::string title, const Area& size)
    : FramedWindow(size.width, size.height, make<ui::UiPage>(), std::move(title)) {}

CustomWindow::CustomWindow(double width, double height, Ref<ui::UiPage> content)
    : FramedWindow(width, height, std::move(content)) {}

void CustomWindow::construct() {
    // This comes first, since the centring uses the background's size. On a stage 1000 wide, a
    // window of 600 goes to x 200.
    FramedWindow::construct();
    moveTo(halved(Config::STAGEWIDTH - background_->width()),
           halved(Config::STAGEHEIGHT - background_->height()));
}

NoTileWindow::NoTileWindow(int32_t width, int32_t height, Ref<ui::UiPage> content, Ref<Bitmap> background,
                           const Rect& grid, Ref<ui::UiButton> closeButton)
    : UiWindow(width, height, std::move(content), std::move(background), grid, std::move(closeButton)) {
    // Tests the member, as the parameter has been moved from. The button is optional in this class
    // and those built on it.
    if (closeButton_) closePlace_ = {closeButton_->x(), closeButton_->y()};
}

void NoTileWindow::dimStage() {
    constexpr double opacity = 0.5;
    const auto shade = ui::UiUtils::getBaseSpriteRec(Config::STAGEWIDTH, Config::STAGEHEIGHT, 0, opacity);
    // Child 0 lies below everything else in the window. The shade moves with the window, so its
    // offset cancels the window's position: at (200, 100) it goes to (-200, -100). Call this after
    // the window has been placed.
    addChildAt(shade, 0)->moveTo(-x(), -y());
}

void NoTileWindow::updateSize() {
    if (closeButton_) moveCloseBtn(background_->width() - closeButton_->width(), 0);
    moveContainer(0, 0);
}

TitleWindow::TitleWindow(int32_t width, int32_t height, Ref<NineSlice> titleBackground,
                         Ref<Bitmap> background, const Rect& grid, Ref<ui::UiButton> closeButton)
    : NoTileWindow(width, height, make<ui::UiPage>(), std::move(background), grid, std::move(closeButton)),
      titleBackground_(std::move(titleBackground)),
      title_(make<UiLabel>("", 0xffff00, UiConfig::getFontSize(18))) {}

void TitleWindow::initUi() {
    NoTileWindow::initUi();
    if (titleBackground_) addChild(titleBackground_);
    addChild(title_);
    // Added again to stay above the title and its plate, where it can be pressed.
    if (closeButton_) addChild(closeButton_);
}

// Moves the plate alone. The title follows only at the next setTitle(), and the same holds for
// setTitleBgSize().
void TitleWindow::moveTitleBg(double x, double y) {
    if (titleBackground_) titleBackground_->moveTo(x, y);
}

void TitleWindow::setTitleBgSize(double width, double height) {
    if (!titleBackground_) return;
    titleBackground_->setWidth(width);
    titleBackground_->setHeight(height);
}

void TitleWindow::setTitle(std::string_view markup) {
    constexpr double margin = 5;
    title_->setHtmlText(markup);
    // Without a plate there is nothing to measure against, so the title keeps its place and room.
    if (!titleBackground_) return;
    // Also when it is centred, it keeps clear of the close button.
    const bool closable = closeButton_ && closeButton_->visible();
    // The room is cut on both sides alike: a plate of 300 and a button of 40 leave 220, or 290
    // without a visible button.
    title_->setRoom(titleBackground_->width() - 2 * (closable ? closeButton_->width() : margin));
    title_->moveTo(titleBackground_->x() + margin,
                   titleBackground_->y() + halved(titleBackground_->height() - title_->height()));
}

static constexpr double popUpBorder = 3;

PopUp::PopUp(std::string title, const Area& where)
    : TitleWindow(toInt(where.width), toInt(where.height), make<Background>("TitleBg"), skin("SubBg3"),
                  embedded::skinGrid("SubBg3"), make<CloseButton>()),
      firstTitle_(std::move(title)) {
    moveTo(where.x, where.y);
}

void PopUp::construct() {
    TitleWindow::construct();
    // The bar's height comes from the close button, so this has to wait until the base class has
    // set up its parts.
    const Area bar = titleBar();
    moveTitleBg(bar.x, bar.y);
    setTitleBgSize(bar.width, bar.height);
    place(add<Background>("Frame1")).fill(TitleWindow::area());
    // The frame was added last and would cover the button, so the button is raised again.
    addChild(closeButton_);
    place(closeButton_).right(bar, popUpBorder).centreY(bar);
    // Comes last, because the title is laid out by the plate's final place and size.
    setTitle(firstTitle_);
}

Area PopUp::titleBar() const {
    // cutTop() returns the strip that it takes off, and that strip is the bar. A close button 30
    // high gives a bar of 32.
    return TitleWindow::area().inset(popUpBorder).cutTop(closeButton_->height() + 2);
}

Area PopUp::area() const {
    Area inside = TitleWindow::area().inset(popUpBorder);
    // Here the strip is dropped and the rest is kept, so bar and content meet without overlapping.
    inside.cutTop(titleBar().height);
    return inside;
}

void PopUp::setTitle(std::string_view markup) {
    TitleWindow::setTitle(markup);
    // The base class has put the title at the left and limited its width; only x changes here. In
    // a window 400 wide, a title of 100 goes to x 150.
    moveTitle(halved(getWidth() - title().width()), title().y());
}

} // namespace widgets
