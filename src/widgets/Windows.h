// The frames of windows. A feature derives from one, builds its children within area(), and opens it through
// a WindowSlot. For a window with tabs see TabView.h.
//
//     struct BagWindow : NormalWindow {
//         static constexpr std::string_view NAME = "BagWindow";
//         BagWindow() : NormalWindow("背包") {}
//         void construct() override { NormalWindow::construct(); add<BagPage>(area()); }
//     };
#pragma once

#include "ui/UiText.h"
#include "ui/UiWindow.h"

namespace widgets {

class MiniWindowManager;
class NormalWindowManager;

// A window with `penetrateabled` set stays open when all windows are closed.
struct IPenetrate {
    virtual ~IPenetrate() = default;
    bool penetrateabled = false;
};

// The plate with a window's title; its width follows the text.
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
    using Manager = NormalWindowManager;

    void initUi() override;
    // Below the title bar and inside the frame.
    ui::Area area() const override;

    void moveTitleBgX(double x) { bar_->setX(x); }
    void setTitle(std::string_view text);
    void setHtmlTitle(std::string_view markup);
    void setTitleColor(uint32_t rgb);
    void setTitleSize(double size);
    void moveTitle(double x, double y) { title_->moveTo(x, y); }

protected:
    FramedWindow(double width, double height, platform::Ref<ui::UiPage> content, std::string title = "");

private:
    std::string firstTitle_;
    platform::Ref<platform::NineSlice> bar_, frame_;
    platform::Ref<Title> title_;
};

// A full-screen window: bag, shop, social, guild.
class NormalWindow : public FramedWindow, public IPenetrate {
public:
    explicit NormalWindow(std::string title);
    explicit NormalWindow(platform::Ref<ui::UiPage> content);
};

// A framed window in the centre of the stage.
class CustomWindow : public FramedWindow {
public:
    // Only the size of the area counts: see stageShare().
    CustomWindow(std::string title, const ui::Area& size);
    CustomWindow(double width, double height, platform::Ref<ui::UiPage> content);
    void construct() override;
};

// A pop-up on a background of its own. Its owner places it, and the close button if there is one.
class NoTileWindow : public ui::UiWindow, public IPenetrate {
public:
    using Manager = MiniWindowManager;

    NoTileWindow(int32_t width, int32_t height, platform::Ref<ui::UiPage> content,
                 platform::Ref<platform::Bitmap> background, const platform::Rect& grid = {},
                 platform::Ref<ui::UiButton> closeButton = nullptr);

    void initUi() override { moveCloseBtn(closePlace_.x, closePlace_.y); }
    // Darkens the stage around the window and blocks touches on it. Call it once the window is placed.
    void dimStage();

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
    virtual void setTitle(std::string_view markup); // at the strip's left end
    const ui::UiLabel& title() const { return *title_; }

private:
    platform::Ref<platform::NineSlice> titleBackground_;
    platform::Ref<ui::UiLabel> title_;
};

// A pop-up with the usual frame, a centred title and a close button.
//
//     RenameWindow::RenameWindow() : PopUp("角色呢称修改", Layout("rename").stageShare()) {}
class PopUp : public TitleWindow {
public:
    // The title is markup; `where` is the window's rectangle on the stage.
    PopUp(std::string title, const ui::Area& where);
    void construct() override;

    void setTitle(std::string_view markup) override;
    // Below the title bar and inside the frame.
    ui::Area area() const override;

private:
    ui::Area titleBar() const;

    std::string firstTitle_;
};

} // namespace widgets
