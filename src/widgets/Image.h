// Pictures that are files of the resource tree, plain and in simple widgets, and cells with an animation.
#pragma once

#include "engine/AnimationUnit.h"
#include "widgets/BaseIcon.h"

namespace widgets {

// Shows the picture at a path of the resource tree.
//
//     make<Image>()->setUrl("resource/loadImage/10007.img");
class Image : public platform::Picture {
public:
    // The placeholder is shown until the first picture has loaded.
    explicit Image(platform::Ref<platform::Bitmap> placeholder = nullptr) : Picture(std::move(placeholder)) {}

    void setUrl(const std::string& url);
    std::function<void()> completeFun, faultFun; // called when loading has succeeded or failed
    void clear();
    void dispose(bool flag = false) override;

private:
    bool loaded_ = false;
    LoadedPicture source_;
};

// A picture that has a size before it has loaded.
class ImageBtnIcon : public ui::UiPage {
public:
    explicit ImageBtnIcon(int32_t width = 1, int32_t height = 1)
        : image_(platform::make<Image>(platform::Bitmap::create(width, height))) {}
    void construct() override;

    void setUrl(const std::string& url) { image_->setUrl(url); }

private:
    platform::Ref<Image> image_;
};

// Positions within a cell, numbered like the keys of a number pad.
struct UiLayoutType {
    enum : uint32_t { LEFT_BOTTOM = 1, BOTTOM, RIGHT_BOTTOM, LEFT, MIDDLE, RIGHT, LEFT_TOP, TOP, RIGHT_TOP };
};

// A cell that shows an animated figure, such as a mount or a cart.
class AnimationIcon : public BaseIcon, public platform::IAnimatable {
public:
    explicit AnimationIcon(uint32_t margin = 4, platform::Ref<platform::Bitmap> normal = nullptr,
                           platform::Ref<platform::Bitmap> down = nullptr, const platform::Rect& grid = {},
                           bool noPress = false);
    void construct() override;

    // Disposes the previous unit.
    void setAnimationUnit(platform::Ref<engine::AnimationUnit> unit);
    void activate(std::string_view action, int32_t direction, bool restart);
    void stopAnimation();
    void clearAnimation();
    uint32_t animationType = 0; // the owner's tag for what is shown; a new unit resets it to 0

    uint32_t layoutType() const { return layoutType_; }
    void setLayoutType(uint32_t type);
    platform::Point offsetPoint() const { return offset_; } // added to the figure's position
    void setOffsetPoint(platform::Point offset);

    void advanceTime(double seconds) override;
    void dispose(bool flag = false) override;

private:
    void placeUnit();

    platform::Ref<platform::Container> stand_ = platform::make<platform::Container>();
    platform::Ref<engine::AnimationUnit> unit_;
    uint32_t layoutType_ = UiLayoutType::MIDDLE;
    platform::Point offset_;
    bool placed_ = false; // by its first frame
};

// A line that is lit or dull.
class LineGlow : public ui::UiPage {
public:
    void construct() override;

    bool glowEnabled() const { return lit_->visible(); }
    void setGlowEnabled(bool flag);
    double length() const { return length_; }
    void setLength(double length);

private:
    platform::Ref<Image> lit_ = platform::make<Image>(), dull_ = platform::make<Image>();
    double length_ = 10;
};

} // namespace widgets
