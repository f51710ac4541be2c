// The cells of the mall: goods of the catalogue, and limited offers.
#pragma once

#include "widgets/ItemIcon.h"
#include "widgets/View.h"

namespace config {
struct ShopVo;
}

namespace modules::store {

// What both kinds share: the icon with its discount badge, the name and the buy button. Its id is a goods id.
class GoodsCell : public ListCell {
public:
    GoodsCell(double width, double height) : ListCell(width, height, "GoodsBg") {}
    void construct() override;

protected:
    // Null when the table lacks the row.
    const config::ShopVo* goods() const;
    void showGoods(const config::ShopVo& goods, int32_t count, bool namesBundle);
    // Places the name and these lines to the right of the icon.
    void placeLines(const Widgets& lines);
    virtual void buy() = 0;

    Ref<ItemIcon> icon_;
    Ref<UiButton> buy_;

private:
    Ref<UiPage> discountIcon_;
    Ref<UiLabel> name_, discount_;
};

class StoreItem final : public GoodsCell {
public:
    using GoodsCell::GoodsCell;
    void construct() override;
    void clicked() override { icon_->clicked(); }

private:
    void show(uint32_t id) override;
    void buy() override;

    Ref<UiLabel> price_;
};

class LimitTileItem final : public GoodsCell {
public:
    using GoodsCell::GoodsCell;
    void construct() override;

private:
    void show(uint32_t id) override;
    void buy() override;

    Ref<UiLabel> listPrice_, price_, bought_;
    Ref<Background> strike_;
};

} // namespace modules::store
