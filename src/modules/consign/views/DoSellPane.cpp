#include "modules/consign/views/DoSellPane.h"

#include "config/StaticRecords.h"
#include "modules/bag/Bag.h"
#include "modules/consign/ConsignLogic.h"
#include "stores/BagCustomItems.h"
#include "stores/BagLinks.h"
#include "stores/ConsignData.h"
#include "widgets/Formats.h"
#include "widgets/Labels.h"

namespace modules::consign {

namespace {

struct ConsignBag final : bag::Bag {
    using Bag::Bag;
    bool shows(const config::ItemVo& item) const override { return ConsignLogic::sellFilter(item); }
};

constexpr std::string_view unitPriceCaption = "单价(元宝):";

uint32_t lowestTotal(uint32_t count) {
    return uint32_t(std::min<int64_t>(DoSellLogic::lowestTotal(count), INT32_MAX));
}

} // namespace

void DoSellPane::construct() {
    NormalWindow::construct();
    stores::consignData().ifConsign = true;

    const Layout layout("market");
    const double gap = layout.gap();
    place(add<Background>("SubBg3")).fill(area());
    Area left = area().inset(gap);
    add<ConsignBag>(left.cutRight(std::floor(left.width / 2), 2 * gap));

    const auto title = add<TitleLabel1>("拍卖物品", colours::title, fontSize(), left.width);
    const auto tip = add<UiLabel>("点击背包内需要拍卖的物品", colours::green, fontSize(15));
    place(title).centre(left.cutTop(title->height(), gap / 2));
    place(tip).centre(left.cutTop(tip->height(), gap / 2));
    addItemBox(left.cutTop(itemIconSize() + 2 * gap, gap));

    const Area bar = left.cutBottom(layout.number("bar"));
    sell_ = add<YellowButton>(" 拍  卖 ", fontSize());
    place(sell_).right(bar).centreY(bar);
    place(add<UiLabel>("成功售出需支付给15%的手续费", colours::yellow, fontSize(14))).left(bar).centreY(bar);
    addForm(left);

    sell_->onClick(this, [this] { DoSellLogic::sell(total_->value(), count_->value()); });
    stores::BagLinkManager::updateBag.on(this, &DoSellPane::followBag);
    empty();
    // Until the first item is placed, the pane says what belongs here, and the button what is missing.
    name_->setText("道具名称");
    sell_->setEnabled(true);
}

void DoSellPane::addItemBox(const Area& box) {
    const double gap = Layout("market").gap();
    place(add<Background>("GoodsBg")).fill(box);
    icon_ = add<ItemIcon>();
    icon_->setName("soldItem");
    icon_->itemPosType = SuspendeBoxType::CONSIGN_ITEM; // its box has no buttons
    icon_->isNeedDetail = false;
    name_ = add<UiLabel>("", colours::white, fontSize());
    level_ = add<UiLabel>("Lv.", colours::title, fontSize(16));
    place(icon_).left(box, gap).centreY(box);
    placeColumn({name_, level_}, 0).rightOf(icon_, gap).centreY(box);
}

void DoSellPane::addForm(const Area& form) {
    const NumberStyle style{.colour = colours::title, .size = 17};
    unitPrice_ = add<UiLabel>(std::string(unitPriceCaption), style.colour, fontSize(style.size));
    const std::string countCaption = "数量:";
    // Both fields begin at the same place: the captions of the two prices are equally long.
    const double indent =
        unitPrice_->width() - make<UiLabel>(countCaption, style.colour, fontSize(style.size))->width();
    count_ = add<InputLabel>(form.width - indent, countCaption, style, NumberQuestion{.title = "请输入数量"});
    total_ = add<InputLabel>(form.width, "总价(元宝):", style,
                             NumberQuestion{.title = "请输入售价", .max = DoSellLogic::HIGHEST_TOTAL});
    const auto terms = add<Paragraph>(
        form.width, "每次拍卖物品的时限为72小时。\n拍卖的物品过期后将以系统邮件的形式寄回给玩家。",
        colours::grey, fontSize(14));
    count_->setName("sellCount");
    total_->setName("sellTotal");
    placeColumn({count_, total_, unitPrice_, terms}, Layout("market").gap()).left(form).top(form);
    place(count_).left(form, indent);

    count_->setNumFun = {this, &DoSellPane::onCount};
    total_->setNumFun = {this, [this](uint32_t) { showUnitPrice(); }};
}

void DoSellPane::bagToConsign(const config::ItemVo& item) {
    const auto* const row = item.itemStaticVo();
    if (!row) return;
    DoSellLogic::bagToConsign(&item);
    const auto stack = uint32_t(item.amount);
    icon_->setItemVo(item.clone());
    name_->setText(row->name);
    name_->setTextColor(GameConfig::noticeColor(row->itemcolor));
    level_->setText("Lv." + std::to_string(row->req_userlevel));
    count_->setValue(stack);
    count_->pad.max = stack;
    total_->setValue(lowestTotal(stack));
    count_->setEnabled(true);
    total_->setEnabled(true);
    sell_->setEnabled(true);
    onCount(stack);
    count_->pad.defaultNum = 1;
}

void DoSellPane::onCount(uint32_t count) {
    const uint32_t lowest = lowestTotal(count);
    icon_->setNum(int32_t(count));
    total_->setValue(std::max(total_->value(), lowest));
    total_->pad.min = total_->pad.defaultNum = lowest;
    showUnitPrice();
}

void DoSellPane::showUnitPrice() {
    const int64_t cents = std::llround(100.0 * total_->value() / std::max(count_->value(), 1u));
    const std::string decimals = twoDigits(cents % 100);
    unitPrice_->setText(std::string(unitPriceCaption) + std::to_string(cents / 100) + "." + decimals);
}

void DoSellPane::empty() {
    icon_->setItemVo(nullptr);
    name_->setText("");
    level_->setText("");
    unitPrice_->setText(unitPriceCaption);
    for (const auto& field : {count_, total_}) {
        field->setValue(0);
        field->setLabel("");
        field->setEnabled(false);
    }
    sell_->setEnabled(false);
    DoSellLogic::bagToConsign(nullptr);
}

void DoSellPane::clear() {
    const auto& item = stores::consignData().item;
    if (item && item->id != stores::consignData().offeredId) return; // chosen while the answer was on its way
    empty();
}

// The item may be used or worn, since its box opens beside the pane.
void DoSellPane::followBag() {
    if (!stores::consignData().item) return;
    const config::ItemVo* const item =
        stores::CustomPools::bagCustomItems().getItemVoById(stores::consignData().item->id);
    if (!item) return empty();
    count_->pad.max = uint32_t(item->amount);
    if (count_->value() <= count_->pad.max) return;
    count_->setValue(count_->pad.max);
    onCount(count_->value());
}

// However the pane ends, a tap in the bag must no longer lead to the market.
void DoSellPane::dispose(bool flag) {
    if (disposed()) return;
    NormalWindow::dispose(flag);
    stores::consignData().ifConsign = false;
    DoSellLogic::bagToConsign(nullptr);
}

} // namespace modules::consign
