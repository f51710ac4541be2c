// A cell: the page that lists, grids and tabs show once for each entry. It knows the entry by its id and
// looks it up itself when it draws. Its container decides what is selected; the cell shows it.
//
//     struct FriendItem : UiItem {
//         void initUi() override { UiItem::initUi(); /* build */ }
//         void setData(uint32_t id) override { UiItem::setData(id); /* look the friend up, show him */ }
//         void clicked() override { /* open him */ }
//     };
#pragma once

#include "platform/display/Picture.h"
#include "ui/UiPage.h"

namespace ui {

class UiItem : public UiPage {
public:
    // Raised on the cell when it is pressed, and when the press has ended.
    static constexpr std::string_view SELECTED = "SELECTED";
    static constexpr std::string_view CANCEL_SELECTED = "CANCEL_SELECTED";

    // With a grid the skins stretch between fixed borders.
    explicit UiItem(platform::Ref<platform::Bitmap> normal = nullptr,
                    platform::Ref<platform::Bitmap> down = nullptr, const platform::Rect& grid = {})
        : normalSkin_(std::move(normal)), downSkin_(std::move(down)), grid_(grid) {}
    void construct() override;

    // Place in the container.
    virtual uint32_t getIndex() const { return index_; }
    virtual void setIndex(uint32_t index) { index_ = index; }
    // The entry; 0 is none.
    virtual uint32_t data() const { return data_; }
    virtual void setData(uint32_t id) { data_ = id; }
    virtual void clear();

    // Set by the container: shows the down skin.
    virtual bool isSelected() const { return selected_; }
    virtual void setIsSelected(bool flag);

    // What happens to the entry when it is pressed, tapped, tapped twice.
    virtual void selected() {}
    virtual void clicked() {}
    virtual void doubleClicked() {}

    // Makes the background. The page counts as built only when an override says so.
    void initUi() override;
    // The background's size; the cell itself is never scaled.
    virtual void setBgSize(double width, double height);
    void setWidth(double width) override { setBgSize(width, bgHeight_); }
    void setHeight(double height) override { setBgSize(bgWidth_, height); }
    void dispose(bool flag = false) override;

protected:
    virtual void updateSize();
    virtual void setBgSkin(platform::Ref<platform::Bitmap> skin); // none: the skin stays
    virtual void selectedHandler();
    virtual void cancelSelectedHandler();

    platform::Ref<platform::NineSlice> background_; // in no display without a normal skin
    platform::Ref<platform::Bitmap> normalSkin_, downSkin_;
    double bgWidth_ = 0, bgHeight_ = 0; // 0: as the skin is

private:
    platform::Rect grid_;
    uint32_t data_ = 0, index_ = 0;
    bool selected_ = false;
};

// A cell with a picture on its background that handles presses itself.
class UiIcon : public UiItem {
public:
    // `noPress`: its owner handles presses.
    explicit UiIcon(platform::Ref<platform::Bitmap> normal = nullptr,
                    platform::Ref<platform::Bitmap> down = nullptr, const platform::Rect& grid = {},
                    bool noPress = false)
        : UiItem(std::move(normal), std::move(down), grid), noPress_(noPress) {}
    void construct() override;

    virtual void setIcon(platform::Ref<platform::Bitmap> icon) { icon_->setBitmap(std::move(icon)); }
    virtual platform::Picture& getIcon() { return *icon_; }
    virtual void setIconSize(double width, double height);
    virtual void moveIcon(double x, double y) { icon_->moveTo(x, y); }
    virtual void moveIconToCenter();
    void clear() override;

protected:
    virtual void mouseDownHandler();
    virtual void mouseUpHandler();

private:
    platform::Ref<platform::Picture> icon_ = platform::make<platform::Picture>();
    bool noPress_;
};

} // namespace ui
