// A cell: the page that a list or grid shows for each entry. It gets the entry's id and looks the data up
// itself. Its container decides which cell is selected. Features usually derive from widgets::ListCell.
//
//     struct FriendItem : UiItem {
//         void construct() override { UiItem::construct(); /* build */ }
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

    // The position in the container.
    virtual uint32_t getIndex() const { return index_; }
    virtual void setIndex(uint32_t index) { index_ = index; }
    // The entry's id; 0 means none.
    virtual uint32_t data() const { return data_; }
    virtual void setData(uint32_t id) { data_ = id; }
    virtual void clear();

    // Set by the container: shows the down skin.
    virtual bool isSelected() const { return selected_; }
    virtual void setIsSelected(bool flag);

    // Hooks for a press, a tap and a double tap.
    virtual void selected() {}
    virtual void clicked() {}
    virtual void doubleClicked() {}

    // Makes the background. It does not set isInit().
    void initUi() override;
    // The background's size; the cell itself is never scaled.
    virtual void setBgSize(double width, double height);
    Area area() const override { return {0, 0, bgWidth_, bgHeight_}; }
    void setWidth(double width) override { setBgSize(width, bgHeight_); }
    void setHeight(double height) override { setBgSize(bgWidth_, height); }
    void dispose(bool flag = false) override;

protected:
    virtual void updateSize();
    virtual void setBgSkin(platform::Ref<platform::Bitmap> skin); // null keeps the current skin
    virtual void selectedHandler();
    virtual void cancelSelectedHandler();

    platform::Ref<platform::NineSlice> background_; // only displayed if there is a normal skin
    platform::Ref<platform::Bitmap> normalSkin_, downSkin_;
    double bgWidth_ = 0, bgHeight_ = 0; // 0: the skin's own size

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
