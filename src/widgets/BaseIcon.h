// The base of item, skill, card and player icons: a square cell with a picture, a frame in the colour of its
// quality, a lock, and a veil while it is disabled.
//
//     icon->setIcon("resource/icon/1001.img");
//     icon->setColorFrame(quality);
#pragma once

#include "ui/UiItem.h"
#include "widgets/Effects.h"
#include "widgets/LoadedPicture.h"

namespace widgets {

// A tap raises CANCEL_SELECTED, also when the finger slid off.
class BaseIcon : public ui::UiIcon {
public:
    // `margin`: between the picture and the border. Without a skin it has that of the bag's cells.
    explicit BaseIcon(uint32_t margin = 4, platform::Ref<platform::Bitmap> normal = nullptr,
                      platform::Ref<platform::Bitmap> down = nullptr, const platform::Rect& grid = {},
                      bool noPress = false);
    void construct() override;

    using UiIcon::setIcon;
    // Shows the picture at a path of the resource tree, without a veil.
    void setIcon(const std::string& url);
    std::function<void()> loadCompleteFun; // called when a picture has loaded

    bool lock() const { return lock_->visible(); }
    void setLock(bool flag) { lock_->setVisible(flag); }
    // 0: no frame, 1 to 5: white, green, blue, purple, orange, from 6 on a glow.
    void setColorFrame(int32_t quality);
    void setColorFrameFlag(bool flag);
    void setBgFlag(bool flag) { background_->setVisible(flag); }
    uint32_t margins() const { return margins_; }
    void setMargins(uint32_t margins) { margins_ = margins; } // from the next picture on
    bool enabled() const { return enabled_; }
    void setEnabled(bool flag);

    void setSize(double width, double height);
    void setIconSize(double width, double height) override; // the cell is larger by the margins
    void clear() override;

protected:
    virtual void onComplete() {} // called when a picture is shown
    virtual void layoutIcon();
    virtual void moveLockBmp();

private:
    void arrived(const platform::Ref<platform::Bitmap>& picture);

    uint32_t margins_;
    bool enabled_ = true;
    platform::Ref<platform::Picture> lock_;
    platform::Ref<platform::Picture> frame_;
    platform::Ref<BaseEffect> frameEffect_;
    platform::Ref<platform::DisplayObject> veil_;
    LoadedPicture source_;
};

// Its picture keeps its own size and is placed by the owner.
class BitmapIcon : public BaseIcon {
public:
    using BaseIcon::BaseIcon;
    void setIconSize(double, double) override {}

protected:
    void layoutIcon() override {}
};

} // namespace widgets
