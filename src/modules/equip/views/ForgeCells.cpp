/*
 * Supplies the parts that forge pages share: text sizes, attribute texts, the item slot, the list
 * of materials and the offer to pay with ingots. The list and the offer redraw themselves when the
 * bag changes, and the offer also when the hero's money does. A page hands its materials and a
 * price function to CashFill::offer() and asks allows() before it sends a request. withdraw()
 * takes the price back when there is nothing to work on.
 */
#include "modules/equip/views/ForgeCells.h"

#include "config/StaticLookups.h"
#include "stores/BagLinks.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"
#include "stores/VipLevel.h"

namespace modules::equip {

using config::ItemConfig;
using config::VipConfig;
using stores::EquipUtil;

static std::string vipNote() {
    return "（VIP" + std::to_string(VipConfig::getDCVipLevelOpen()) + "开启本功能）";
}

// The longest lines have to fit into half the window, however dense the screen is.
static uint32_t fittingSize(std::string_view size, std::string_view limit) {
    const Layout layout("equip");
    // The smaller of the layout's size and a share of the stage width. With a width of 800 and a
    // limit of 0.02, a size of 20 is cut to 16.
    return std::min(layout.fontSize(size), uint32_t(stageArea().width * layout.number(limit)));
}

uint32_t textSize() {
    return fittingSize("equipNameFontSize", "nameFontLimit");
}

uint32_t noteSize() {
    return fittingSize("equipDesFontSize", "desFontLimit");
}

std::string inQualityColour(int32_t quality, std::string_view text) {
    return inColour(GameConfig::noticeColor(quality), text);
}

std::string attributeText(int32_t type, int32_t value) {
    return std::string(EquipUtil::getEquipAttString(type)) + "+" +
           EquipUtil::getEquipValueString(type, value);
}

std::string gemAttributeText(int32_t gemType) {
    const auto* const row = ItemConfig::getItemStaticData(gemType);
    if (!row) return {};
    // One number in the row holds both the kind of attribute and its value, so it is taken apart
    // before it is formatted.
    const auto [type, value] = EquipUtil::getEquipTypeValue(uint32_t(row->itemBase1));
    return attributeText(int32_t(type), int32_t(value));
}

// EquipTarget

void EquipTarget::showType(int32_t type, bool bound) {
    clear();
    setIcon(itemIconUrl(type));
    setColorFrame(itemQuality(type));
    setLock(bound);
}

void EquipTarget::showBox(uint32_t boxType, Ref<ItemVo> item) {
    if (item) showSuspendedBox(make<SuspendeBoxVo>(boxType, this, std::move(item)));
}

void EquipTarget::clicked() {
    if (!onClicked) return;
    if (!onDoubleClicked) return onClicked();
    // The first tap starts a timer that runs onClicked. A second tap while it is pending cancels
    // it, so a double tap does not trigger the single action as well.
    if (platform::clock().pending(singleTap_)) {
        platform::clock().cancel(singleTap_);
        return onDoubleClicked();
    }
    singleTap_ = platform::clock().after(UiTurnPages::DOUBLE_TIME_INTERVAL, this, onClicked);
}

// MaterialList

void MaterialList::construct() {
    LivePage::construct();
    follow(stores::BagLinkManager::updateBag);
}

void MaterialList::show(Formula::Materials materials) {
    materials_ = std::move(materials);
    refreshNow();
}

void MaterialList::refresh() {
    constexpr double nameShare = 0.6;
    // The labels are made anew at each refresh, so nothing outside should hold on to them.
    disposeChildren();
    Area rest = area();
    for (const auto& [type, count] : materials_) {
        // A type without item data is left out and takes no line.
        if (!ItemConfig::getItemStaticData(type)) continue;
        // The height is divided by the rows planned, not by the materials present: 60 for 3 rows
        // gives lines of 20 even if one material is listed.
        Area line = rest.cutTop(getHeight() / rows_);
        const std::string need = itemName(type) + std::string(style_.times) + std::to_string(count);
        const auto name = add<MarkupLabel>(style_.coloured ? inItemColour(type, need) : escapeMarkup(need),
                                           colours::white, noteSize());
        const auto amount = add<MarkupLabel>(
            std::string(style_.held) + redIf(stores::countInBag(type) < count, stores::countInBag(type)),
            colours::white, noteSize());
        place(name).left(line.cutLeft(getWidth() * nameShare)).centreY(line);
        place(amount).left(line).centreY(line);
    }
}

// CashFill

void CashFill::construct() {
    constexpr uint32_t green = 0x2aff00;
    LivePage::construct();
    std::string text = "材料不足时消耗元宝补足";
    if (rules_.namesVipLevel) text += "(VIP" + std::to_string(VipConfig::getDCVipLevelOpen()) + ")";
    box_ = add<AutoCheckBox>();
    box_->setName("cashFill");
    box_->canSelect = rules_.keepsTick;
    caption_ = add<UiLabel>(text, green, noteSize());
    line_ = add<MarkupLabel>(" ", green, noteSize());

    place(box_).left(area()).centreY(area());
    box_->on(UiItem::CANCEL_SELECTED, this, [this](Event&) { onTapped(); });
    follow(stores::BagLinkManager::updateBag, stores::RoleLinkManager::updateMoney);
}

// The function is kept and called again at each refresh and check, so whatever it captures must
// outlive the offer.
void CashFill::offer(Formula::Materials materials, std::function<Formula::Cash()> price) {
    materials_ = std::move(materials);
    price_ = std::move(price);
    setOpen(true);
    refreshNow();
}

// Leaves the box and its tick as they are; a page that wants it closed calls setOpen(false) too.
void CashFill::withdraw() {
    materials_.clear();
    price_ = nullptr;
    refreshNow();
}

bool CashFill::allows() const {
    // With enough in the bag, neither the tick nor the price matters.
    if (Formula::isInBag(materials_)) return true;
    if (box_->checked()) return canPay();
    hint(rules_.shortageHint);
    return false;
}

bool CashFill::isBelowVipLevel() const {
    return rules_.vipOnly && stores::vipLevel() < VipConfig::getDCVipLevelOpen();
}

// Shows a hint if he cannot.
bool CashFill::canPay() const {
    // Needs an offer in force, since calling an empty std::function throws. An empty result means
    // that the missing materials are not sold.
    const Formula::Cash cash = price_();
    if (!cash) hint(notSoldHint);
    return cash && affords(Price::ingots(*cash), "你的元宝不足");
}

void CashFill::onTapped() {
    // Taking the tick off, or a closed box, calls for no warning.
    if (!box_->enabled() || !box_->checked()) return;
    if (isBelowVipLevel()) {
        untick();
        return hint(vipNote());
    }
    if (price_) canPay(); // only warns; the tick stays
}

// What the ingots would come to; empty while there is nothing to tell.
std::string CashFill::priceNote() const {
    if (!price_) return "";
    if (isBelowVipLevel()) return vipNote();
    const Formula::Cash cash = price_();
    // The amount is marked when the hero cannot afford it. Without a price the note stays empty;
    // the hint about it waits for a tap or a request.
    return cash ? "（需要" + redIf(!Price::ingots(*cash).affordable(), *cash) + "元宝）" : "";
}

void CashFill::refresh() {
    const std::string note = priceNote();
    line_->setHtmlText(note.empty() ? " " : note);
    // Without a note the caption is centred alone; with one, the two lines are centred together.
    placeColumn(note.empty() ? Widgets{caption_} : Widgets{caption_, line_}, 0).rightOf(box_).centreY(area());
}

} // namespace modules::equip
