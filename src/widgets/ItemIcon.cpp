/*
 * Shows an item in a cell, with its count at the bottom right and a second number at the top
 * right, and opens the detail box on a click. setItemVo() derives both numbers from the item, but
 * owners can also set them directly, and two flags remember which source is on show. A click
 * either shows the item as it is or first fetches the full record through ItemDetailManager.
 */
#include "widgets/ItemIcon.h"

#include "stores/ItemHelpers.h"
#include "ui/UiUtils.h"
#include "widgets/Digits.h"
#include "widgets/ItemDetailManager.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using config::ItemVo;

static constexpr int32_t unlimitedCount = 65535;

// Amounts of money are too long for the corner; the detail box tells them.
static bool showsCount(int32_t type) {
    return type != ItemVo::ITEM_CASH_TYPE && type != ItemVo::ITEM_COINS_TYPE &&
           type != ItemVo::ITEM_TIKETS_TYPE && type != ItemVo::ITEM_MENTOR_SCORE;
}

ItemIcon::ItemIcon(uint32_t margin, Ref<Bitmap> normal, Ref<Bitmap> down, const Rect& grid, bool isNeedDetail)
    : BaseIcon(margin, std::move(normal), std::move(down), grid), isNeedDetail(isNeedDetail) {}

ItemIcon::~ItemIcon() = default;

void ItemIcon::construct() {
    BaseIcon::construct();
    on(CANCEL_SELECTED, this, [this](Event&) {
        if (takesTouches_) clicked();
    });
}

// A null item empties the cell but keeps its index, which is saved around clear().
void ItemIcon::setItemVo(Ref<ItemVo> item) {
    if (!item) {
        const uint32_t index = getIndex();
        clear();
        return setIndex(index);
    }
    // Only numbers that came from the previous item are removed; those set by the owner stay until
    // the new item brings its own.
    if (countIsItems_) showCount(0);
    if (numberIsItems_) setEquipNumb(0);
    item_ = std::move(item);
    setColorFrame(itemQuality(item_->type));
    setLock(item_->isBind == 1);
    if (const auto number = stores::ItemUtil::rightTopNum(*item_)) {
        setEquipNumb(*number);
        // Must follow the call, since setEquipNumb() resets the flag. The same holds for
        // countIsItems_ and showCount().
        numberIsItems_ = true;
    }
    if (showsCount(item_->type) && item_->amount != unlimitedCount) {
        showCount(item_->amount);
        countIsItems_ = true;
    }
    setIcon(itemIconUrl(item_->type));
}

// The flags go on applying to items set later. With isNeedDetail off, a click shows this record
// without asking the server.
void ItemIcon::showGoods(Ref<ItemVo> item) {
    itemPosType = SuspendeBoxType::STORE_ITEM;
    isNeedDetail = false;
    setItemVo(std::move(item));
}

void ItemIcon::setNum(int32_t count) {
    if (count == unlimitedCount) return;
    // Writes into the record itself, so whoever else holds the same item sees the new amount.
    if (item_) item_->amount = count;
    showCount(count);
}

void ItemIcon::showCount(int32_t count) {
    countIsItems_ = false;
    // A single item shows no count, and 0 serves to remove the label.
    if (count < 2) return ui::drop(count_);
    if (!count_) {
        count_ = make<ui::UiLabel>("", colours::green, fontSize(14));
        count_->setFilters(ui::UiUtils::stroke());
    }
    count_->setText(std::to_string(count));
    addChild(count_);
    layoutNum();
}

void ItemIcon::setEquipNumb(int32_t number) {
    numberIsItems_ = false;
    if (std::exchange(number_, number) != number) showNumber();
}

// The number stands in the picture's corner, so it waits for the picture.
void ItemIcon::showNumber() {
    if (number_ <= 0 || !getIcon().bitmap()) return ui::drop(numberStrip_);
    if (!numberStrip_) numberStrip_ = add<SmallNumb>();
    numberStrip_->showNum(number_);
    const double scale = config::UiConfig::isLarge() ? 1 : 0.8;
    numberStrip_->setScaleX(scale);
    numberStrip_->setScaleY(scale);
    // Follows the scaling, because the strip is aligned by its width.
    layoutNum();
}

void ItemIcon::layoutNum() {
    if (!background_) return;
    const double left = background_->x() + 1, right = background_->x() + background_->width() - margins();
    // The label's own space below the digits serves as the bottom margin.
    const double bottom = background_->y() + background_->height();
    if (count_) {
        count_->setRoom(background_->width() - 2); // a long number also covers the margins
        // Aligned to the right margin, but never past the left edge. On a background 60 wide at x
        // 0 with margins of 4, a count 20 wide goes to 56 - 20 = 36, and one 58 wide would land at
        // -2, so it goes to 1.
        count_->moveTo(std::round(std::max(right - count_->width(), left)),
                       std::round(bottom - count_->height()));
    }
    if (numberStrip_) numberStrip_->moveTo(std::round(right - numberStrip_->width()), getIcon().y());
}

void ItemIcon::layoutIcon() {
    BaseIcon::layoutIcon();
    layoutNum();
}

// The bitmap is there now, so a number that was set earlier can appear.
void ItemIcon::onComplete() {
    showNumber();
}

void ItemIcon::mouseDownHandler() {
    if (takesTouches_) BaseIcon::mouseDownHandler();
}

void ItemIcon::removeClickEvent() {
    takesTouches_ = false;
}

void ItemIcon::clicked() {
    if (!item_ || !isShowSuspendeBox) return;
    if (!isNeedDetail) return showBox(item_);
    const bool ownerless =
        itemPosType == SuspendeBoxType::ITEM_MAIL || itemPosType == SuspendeBoxType::CONSIGN_ITEM;
    // Mail and consigned goods are asked for without an owner. The answer may come at once or much
    // later, so showBox() checks the item again.
    ItemDetailManager::addItemListener(ownerless ? ItemDetailManager::NO_OWNER : int32_t(item_->ownerid),
                                       item_->id, {this, &ItemIcon::showBox});
}

// The cell may have got another item while the details were fetched.
void ItemIcon::showBox(const Ref<ItemVo>& item) {
    if (item && item_ && item->id == item_->id)
        showSuspendedBox(make<SuspendeBoxVo>(itemPosType, this, item));
}

// With item_ null, details that arrive later are ignored by showBox().
void ItemIcon::clear() {
    BaseIcon::clear();
    showCount(0);
    setEquipNumb(0);
    item_ = nullptr;
}

void LoginItemIcon::onComplete() {
    ItemIcon::onComplete();
    if (complete) complete();
}

} // namespace widgets
