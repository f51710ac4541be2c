// The frames of windows. A feature derives from one, fills its content page, sets the title and gives the
// window to a window manager, which shows it by its name.
//
//     struct BagWindow : NormalWindow {
//         BagWindow() : NormalWindow(make<BagPage>()) {}
//         void initUi() override { NormalWindow::initUi(); setTitle("背包"); }
//     };
#pragma once

#include "ui/UiText.h"
#include "ui/UiWindow.h"

namespace widgets {

// Windows that may stay when all are closed.
struct IPenetrate {
    virtual ~IPenetrate() = default;
    bool penetrateabled = false;
};

// The plate with a window's title, as wide as the text asks for.
class Title : public platform::Container {
public:
    explicit Title(std::string_view text);
    void construct() override;

    ui::UiLabel& getLabel() { return *label_; }
    void updateSize();
    void setHeight(double height) override;

private:
    platform::Ref<platform::NineSlice> plate_;
    platform::Ref<ui::UiLabel> label_;
};

// A window with a frame, a title bar and a close button. Its content begins below the title.
class FramedWindow : public ui::UiWindow {
public:
    void initUi() override;

    void moveTitleBgX(double x) { bar_->setX(x); }
    void setTitle(std::string_view text);
    void setHtmlTitle(std::string_view markup);
    void setTitleColor(uint32_t rgb);
    void setTitleSize(double size);
    void moveTitle(double x, double y) { title_->moveTo(x, y); }

protected:
    FramedWindow(double width, double height, platform::Ref<ui::UiPage> content);

private:
    platform::Ref<platform::NineSlice> bar_, frame_;
    platform::Ref<Title> title_;
};

// The whole stage: bag, shop, social, guild.
class NormalWindow : public FramedWindow, public IPenetrate {
public:
    explicit NormalWindow(platform::Ref<ui::UiPage> content);
};

// In the middle of the stage.
class CustomWindow : public FramedWindow {
public:
    CustomWindow(double width, double height, platform::Ref<ui::UiPage> content);
    void construct() override;
};

// A pop-up on a background of its own. Its owner places it, and the close button if there is one.
class NoTileWindow : public ui::UiWindow, public IPenetrate {
public:
    NoTileWindow(int32_t width, int32_t height, platform::Ref<ui::UiPage> content,
                 platform::Ref<platform::Bitmap> background, const platform::Rect& grid = {},
                 platform::Ref<ui::UiButton> closeButton = nullptr);

    void initUi() override { moveCloseBtn(closePlace_.x, closePlace_.y); }
    double getWidth() const override { return background_->width(); }
    double getHeight() const override { return background_->height(); }

protected:
    // Puts the close button into the corner and the content to the upper left.
    void updateSize();

private:
    platform::Point closePlace_;
};

// A pop-up with a title on a strip. What it shows is added to the window itself.
class TitleWindow : public NoTileWindow {
public:
    TitleWindow(int32_t width, int32_t height, platform::Ref<platform::NineSlice> titleBackground,
                platform::Ref<platform::Bitmap> background, const platform::Rect& grid = {},
                platform::Ref<ui::UiButton> closeButton = nullptr);
    void initUi() override;

    void moveTitleBg(double x, double y);
    void moveTitle(double x, double y) { title_->moveTo(x, y); }
    void setTitleBgSize(double width, double height);
    void setTitle(std::string_view markup); // at the strip's left end
    const ui::UiLabel& title() const { return *title_; }

private:
    platform::Ref<platform::NineSlice> titleBackground_;
    platform::Ref<ui::UiLabel> title_;
};

} // namespace widgets
