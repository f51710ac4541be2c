// The cell that shows an item: its picture, quality frame, lock, count and level. A tap opens its detail box.
//
//     add<ItemIcon>()->showGoods(itemOfType(500102, 3));
//
//     icon->itemPosType = SuspendeBoxType::ITEM_MAIL;
//     icon->setItemVo(attachment);
#pragma once

#include "widgets/BaseIcon.h"
#include "widgets/ItemLooks.h"
#include "widgets/SuspendeBoxVo.h"

namespace ui {
class UiLabel;
}

namespace widgets {

class SmallNumb;

class ItemIcon : public BaseIcon {
public:
    explicit ItemIcon(uint32_t margin = 4, platform::Ref<platform::Bitmap> normal = nullptr,
                      platform::Ref<platform::Bitmap> down = nullptr, const platform::Rect& grid = {},
                      bool isNeedDetail = true);
    void construct() override;
    ~ItemIcon() override;

    const platform::Ref<config::ItemVo>& itemVo() const { return item_; }
    // Null empties the cell, which keeps its index.
    virtual void setItemVo(platform::Ref<config::ItemVo> item);
    // Shows a prize or goods that nobody owns. Their box has no buttons, and the server is not asked.
    void showGoods(platform::Ref<config::ItemVo> item);

    // Shows a count from 2 on, and writes it into the item's record. 65535 ("unlimited") is ignored.
    void setNum(int32_t count);
    // The small number in the top right corner; 0 or less removes it.
    void setEquipNumb(int32_t number);

    uint32_t itemPosType = SuspendeBoxType::BAG; // the type of the box that a tap opens
    bool isNeedDetail;                           // a tap first fetches the item's full record
    bool isShowSuspendeBox = true;
    void clicked() override;
    // Stops reacting to touches, for a cell whose list or page handles them.
    void removeClickEvent();

    void clear() override;

protected:
    void onComplete() override;
    void layoutIcon() override;
    void mouseDownHandler() override;

private:
    void showCount(int32_t count);
    void showNumber();
    void layoutNum();
    void showBox(const platform::Ref<config::ItemVo>& item);

    platform::Ref<config::ItemVo> item_;
    platform::Ref<ui::UiLabel> count_;
    platform::Ref<SmallNumb> numberStrip_;
    int32_t number_ = 0;
    // What an item has put into the corners goes with that item; what the owner has set stays.
    bool countIsItems_ = false, numberIsItems_ = false;
    bool takesTouches_ = true;
};

// Tells its owner when its picture has arrived. Unlike `loadCompleteFun`, the callback outlasts clear().
class LoginItemIcon : public ItemIcon {
public:
    using ItemIcon::ItemIcon;
    std::function<void()> complete;

protected:
    void onComplete() override;
};

} // namespace widgets
