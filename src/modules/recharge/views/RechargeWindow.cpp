/*
 * Lists the packages of the static recharge table and starts their purchase. Each record becomes
 * one list row, which RechargeListCell splits into one or two packages; RechargeCell draws each
 * with its picture, amount, price and button. The button hands the price and the server's id to
 * KtAneManager, and nothing here waits for a result.
 */
#include "modules/recharge/views/RechargeWindow.h"

#include "config/StaticRecords.h"
#include "modules/login/KtAneManager.h"
#include "modules/login/LoginData.h"
#include "stores/CustomPools.h"
#include "widgets/Digits.h"
#include "widgets/FittedImage.h"

namespace modules::recharge {

namespace {

constexpr double gap = 10;

struct Package {
    int32_t yuan, ingots, bonus;
};

class RechargeCell final : public UiPage {
public:
    RechargeCell(const Area& area, const Package& package) : UiPage(area), package_(package) {}

    void construct() override {
        UiPage::construct();
        setName("package");
        place(add<Background>("SubBg14")).fill(area());
        // Shrinks with each part that is placed; the amount comes last and gets what is left.
        Area rest = area().inset(gap);
        add<FittedImage>(rest.cutLeft(rest.height - gap, gap / 2), "uiIcon/Money");

        const auto buy = add<YellowButton>("购　买", fontSize());
        place(buy).right(rest).centreY(rest);
        const auto price = add<UiLabel>("￥" + std::to_string(package_.yuan), colours::yellow, fontSize());
        place(price).leftOf(buy, gap).centreY(rest);
        // Takes off everything from the price's left edge on. With the right edge at 400 and the
        // price at 280, that is 120 and half a gap.
        rest.cutRight(rest.right() - price->x(), gap / 2);
        // A bonus takes the lower half and leaves the upper one to the amount. Without it the
        // amount is centred in the full height.
        if (package_.bonus != 0)
            place(
                add<UiLabel>("赠送" + std::to_string(package_.bonus) + "元宝", colours::green, fontSize(13)))
                .left(rest)
                .centreY(rest.cutBottom(rest.height / 2))
                .within(rest);
        addAmount(rest);

        // Only the server learns how the payment ends; it then sends the ingots.
        buy->onClick(this, [yuan = package_.yuan] {
            login::KtAneManager::getInstance().pay(uint32_t(yuan),
                                                   std::to_string(login::LoginData::serverId));
        });
    }

private:
    // An amount that is too long for the line is shown smaller.
    void addAmount(const Area& line) {
        // The number of digits is fixed here from the value itself: 1280 gets 4.
        const auto digits = add<Numb>(uint32_t(std::to_string(package_.ingots).size()), "PackageNumb");
        digits->setValue(uint32_t(package_.ingots));
        const Widgets row{digits, add<Picture>(skin("Cash"))};
        // The row is first placed at full size to measure it. If it is 200 wide in a line of 150,
        // the scale is 0.75; a row of 100 keeps its size.
        const double scale = std::min(line.width / Area(placeRow(row, gap / 2)).width, 1.0);
        for (const auto& part : row) {
            part->setScaleX(scale);
            part->setScaleY(scale);
        }
        // Placed again, because the positions from the measuring belong to the unscaled parts.
        placeRow(row, gap / 2 * scale).left(line).centreY(line);
    }

    Package package_;
};

struct RechargeListCell final : ListCell {
    using ListCell::ListCell;

    void show(uint32_t id) override {
        const auto* const row = stores::CustomPools::staticData().recharge.find(int32_t(id));
        // Both halves go first, so a cell shown again holds nothing of its earlier record, and an
        // id without a record leaves it empty.
        drop(left);
        drop(right);
        if (!row) return;
        Area rest = area();
        // Of a width of 611 the left half gets 300 and the gap 10; the right one takes the
        // remaining 301.
        left = add<RechargeCell>(rest.cutLeft(std::floor((rest.width - gap) / 2), gap),
                                 Package{row->rmb, row->cash, row->addCash});
        // A second price of 0 means that the record has one package, and the right half stays
        // empty.
        if (row->rmb1 != 0) right = add<RechargeCell>(rest, Package{row->rmb1, row->cash1, row->addCash1});
    }

    Ref<RechargeCell> left, right;
};

} // namespace

void RechargeWindow::construct() {
    NormalWindow::construct();
    place(add<Background>("Frame1")).fill(area());
    const Area inside = area().inset(gap);
    const auto list = add<ScrollList>(
        inside, cells<RechargeListCell>(inside.width, Layout("recharge").number("rowHeight")), gap);
    list->setName("packages");
    list->isSelectFirst = list->itemSelected = false;
    Ids ids;
    for (const auto& [id, row] : stores::CustomPools::staticData().recharge) ids->push_back(id);
    list->setData(ids);
}

} // namespace modules::recharge
