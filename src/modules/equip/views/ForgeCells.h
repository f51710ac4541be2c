// The pieces that the forge's pages are built from: a slot, a list of materials, and the offer to pay for
// missing materials with ingots.
#pragma once

#include "modules/equip/EquipFormulaLogic.h"
#include "widgets/Formats.h"
#include "widgets/ItemIcon.h"
#include "widgets/View.h"

namespace modules::equip {

namespace Formula = EquipFormulaLogic;
using config::ItemVo;

inline constexpr std::string_view notSoldHint = "所缺材料商城没有出售";

uint32_t textSize();
uint32_t noteSize();
std::string inQualityColour(int32_t quality, std::string_view text);
// "攻击+35"
std::string attributeText(int32_t type, int32_t value);
// The same for what a gem of this type gives.
std::string gemAttributeText(int32_t gemType);

// The slot for what is being worked on. It only shows; the page decides what a tap does.
class EquipTarget : public ItemIcon {
public:
    using ItemIcon::ItemIcon;

    void showType(int32_t type, bool bound = false);
    // Opens a detail box beside the slot; nothing for a null item.
    void showBox(uint32_t boxType, Ref<ItemVo> item);

    std::function<void()> onClicked;
    std::function<void()> onDoubleClicked; // with it, onClicked waits whether a second tap follows
    void clicked() override;

private:
    platform::Clock::Timer singleTap_ = 0;
};

// One line for each material: what is needed, and how much the bag holds now.
class MaterialList : public LivePage {
public:
    struct Style {
        std::string_view times = "×", held = "持有:";
        bool coloured = false; // names in the colour of their quality
    };
    MaterialList(const Area& area, uint32_t rows, Style style) : LivePage(area), rows_(rows), style_(style) {}
    void construct() override;

    void show(Formula::Materials materials);

private:
    void refresh() override;

    uint32_t rows_;
    Style style_;
    Formula::Materials materials_;
};

// The check box "材料不足时消耗元宝补足" and the line with its price. Requests carry no sign of the tick: it
// only decides whether the client lets one go while materials are missing.
class CashFill : public LivePage {
public:
    struct Rules {
        bool vipOnly = true;
        bool namesVipLevel = false; // in the label
        bool keepsTick = false;     // while the box is closed
        std::string_view shortageHint = "你的材料不足";
    };
    CashFill(const Area& area, Rules rules) : LivePage(area), rules_(rules) {}
    void construct() override;

    // Opens the box and shows the price, which follows the bag and the hero's ingots.
    void offer(Formula::Materials materials, std::function<Formula::Cash()> price);
    void withdraw(); // blanks the price
    void setOpen(bool flag) { box_->setEnabled(flag); }
    void untick() { box_->setChecked(false); }
    // Whether the request may go. If not, the player is told why.
    [[nodiscard]] bool allows() const;

private:
    bool isBelowVipLevel() const;
    bool canPay() const;
    void onTapped();
    std::string priceNote() const;
    void refresh() override;

    Rules rules_;
    Formula::Materials materials_;
    std::function<Formula::Cash()> price_;
    Ref<AutoCheckBox> box_;
    Ref<UiLabel> caption_;
    Ref<MarkupLabel> line_;
};

} // namespace modules::equip
