/*
 * Shows the current gift bag in rows of four and claims it by using the item in the hero's bag.
 * Nothing is stored here about the gift: refresh, the rows and claim each read the shared choice
 * anew, and the signal from judge brings the window up to date. It closes by an event, on a tap
 * outside both itself and the icon.
 */
#include "modules/giftBag/views/RefreshmanWindow.h"

#include "config/StaticRecords.h"
#include "config/events/GiftBagEvents.h"
#include "modules/bag/BagNetAction.h"
#include "modules/giftBag/RefreshmanLogic.h"
#include "stores/BagCustomItems.h"
#include "stores/RefreshmanCommon.h"
#include "ui/Input.h"
#include "widgets/ItemLooks.h"
#include "widgets/PrizeStrip.h"
#include "widgets/Sections.h"
#include "widgets/Throttle.h"

namespace modules::giftBag {

namespace {

constexpr size_t columns = 4;
constexpr uint32_t rowGap = 8;
constexpr std::string_view claimThrottle = "refreshman_gift_cd";

Area windowSize() {
    const Layout layout("giftBag", "refreshman");
    return {0, 0, layout.number("subWidth"), layout.number("subHeight")};
}

// One row of the contents; its id counts the rows from 1.
class RefreshmanRow final : public ListCell {
public:
    explicit RefreshmanRow(double width) : ListCell(width, itemIconSize()) {}

    void construct() override {
        ListCell::construct();
        strip_ = add<PrizeStrip>(area(), PrizeStrip::CENTRE);
    }

private:
    // Cuts or fills the list to the end of this row and takes its last four places. With 6
    // entries, row 1 shrinks it to 4 and shows those; row 2 grows it to 8 and shows entries 5 and
    // 6 with two nulls. The row must be at least 1, or there would be no four places to take.
    void show(uint32_t row) override {
        PrizeStrip::Items items = RefreshmanLogic::contents();
        items.resize(row * columns);
        strip_->show({items.end() - columns, items.end()});
    }

    Ref<PrizeStrip> strip_;
};

} // namespace

RefreshmanWindow::RefreshmanWindow() : Live("新手礼包", windowSize()) {}

void RefreshmanWindow::construct() {
    Live::construct();
    closeButton_->setVisible(false);
    const double gap = Layout("giftBag", "refreshman")["refreshmanPage"].gap();
    // The button takes its strip from the bottom first, and the list gets what remains.
    Area rest = area().inset(gap);
    const auto button = add<YellowButton>("领取礼包", fontSize(20));
    place(button).centre(rest.cutBottom(button->height(), gap));
    rows_ = add<ScrollList>(rest, cells<RefreshmanRow>(rest.width), rowGap);
    rows_->isSelectFirst = rows_->itemSelected = false;
    // The throttle already starts with the window, so a claim right after opening is refused until
    // it has run out.
    startThrottle(claimThrottle);
    button->onClick(this, &RefreshmanWindow::claim);
    // judge sends this signal last, when the current gift bag has already been replaced.
    follow(stores::GiftBagManager::updateRefreshman);
}

void RefreshmanWindow::attachTo(const Rect& icon) {
    constexpr double rise = 60;
    rejectRect_ = icon;
    // An icon at x 500 and y 400 puts a window 300 wide at x 200 and y 340. Rounding keeps it on
    // whole pixels.
    moveTo(std::round(icon.x - getWidth()), std::round(icon.y - rise));
}

void RefreshmanWindow::onStageChanged(bool onStage) {
    Live::onStageChanged(onStage);
    // Listens on the stage, since the window itself would not get presses beside it. The stage can
    // be reached only while the window is on it.
    if (onStage) stage()->on(Input::press(), this, &RefreshmanWindow::onStageTap);
}

void RefreshmanWindow::onStageTap(platform::PointerEvent& tap) {
    if (!parent()) return;
    // The window's area is given in its parent's coordinates, so the tap is converted to the same
    // ones.
    const Point at = tap.in(*parent());
    if (!Area(*this).contains(at) && !rejectRect_.contains(at))
        net::raise(config::GiftBagEvents::REFRESHMAN_GIFT_CLOSEINFO);
}

void RefreshmanWindow::refresh() {
    const auto* const gift = stores::RefreshmanCommon::getInstance().curGiftbag;
    const int32_t type = gift ? int32_t(gift->type) : 0;
    setTitle(gift ? inItemColour(type, itemName(type)) : "新手礼包");
    // Rounds up to whole rows: 5 entries give (5 + 3) / 4 = 2 rows, and none give 0. Counting from
    // 1 is what the rows rely on.
    rows_->setData(positions((RefreshmanLogic::contents().size() + columns - 1) / columns, 1));
}

void RefreshmanWindow::claim() {
    const auto* const gift = stores::RefreshmanCommon::getInstance().curGiftbag;
    const auto& items = stores::CustomPools::bagCustomItems();
    // The id is 0 without a current gift bag or when the item is no longer held; either way there
    // is nothing to use.
    const int32_t itemId = gift ? items.getIdByType(int32_t(gift->type)) : 0;
    if (itemId == 0 || isThrottled(claimThrottle)) return;
    // Wants one free place for each entry and does not count the place of the gift bag itself: 6
    // entries with 5 places free only bring the hint.
    if (std::ssize(RefreshmanLogic::contents()) > items.getMaxItemCount() - items.getItemCount())
        return hint("背包空间不足");
    bag::BagNetAction::useItem(itemId);
}

} // namespace modules::giftBag
