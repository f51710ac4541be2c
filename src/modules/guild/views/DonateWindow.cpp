/*
 * Offers one cell for each kind of donation under a line with the hero's contribution and the
 * guild's growth and supplies. A cell limits the number typed by what UnityLogic allows at that
 * moment and sends the donation itself. The window does not change the totals on sending: they are
 * read from the guild's record in refresh(), and the window follows updateUnityData for that.
 */
#include "modules/guild/views/DonateWindow.h"

#include "widgets/InputLabels.h"
#include "widgets/ItemIcon.h"

namespace modules::guild {

namespace {

// One kind of donation with its item, rate and amount. Typed numbers pass through setAmount(), so
// the field and the pad's limits are set in one place.
class DonateCell : public UiPage {
public:
    DonateCell(const Area& area, Donation kind) : UiPage(area), kind_(kind) {}

    void construct() override {
        constexpr const char* captions[] = {"捐献铜币", "捐献元宝", "捐献物品"};
        UiPage::construct();
        setName("donation" + std::to_string(int(kind_)));
        place(add<Background>("SubBg8")).fill(area());
        icon_ = add<ItemIcon>();
        // Kinds count from 1 and the captions from 0, so kind 1 takes captions[0].
        const auto caption = add<UiLabel>(captions[size_t(kind_) - 1], colours::yellow, fontSize());
        rate_ = add<UiLabel>("", colours::cyan, fontSize(16));
        amount_ = add<InputLabel>(Layout("unity", "donate").number("inputW"), "", NumberStyle{.size = 18});
        amount_->setName("amount");
        const auto donate = add<YellowButton>("  捐 献  ", fontSize());

        Area rest = area().inset(gap());
        place(icon_).left(rest.cutLeft(itemIconSize(), gap())).centreY(rest);
        // The button's row and the rate are centred as one block, and the controls take its upper
        // part. In an area 100 high, a button of 30 and a rate of 20 give a block from 25 to 75,
        // with the controls from 25 to 55.
        const Area controls =
            rest.centred(rest.width, donate->height() + rate_->height()).cutTop(donate->height());
        place(caption).left(controls).centreY(controls);
        place(donate).right(controls).centreY(controls);
        place(amount_).leftOf(donate, gap()).centreY(controls);
        place(rate_).left(controls).below(controls, gap() / 2);

        amount_->setNumFun = {this, [this](uint32_t typed) { setAmount(typed); }};
        donate->onClick(this, &DonateCell::donate);
        stores::UnityLinkManage::updateUnityInfo.on(this,
                                                    &DonateCell::showItem); // it depends on the guild's level
        showItem();
        setAmount(1);
    }

private:
    void showItem() {
        icon_->showGoods(UnityLogic::getDonateItem(kind_));
        rate_->setText(UnityLogic::getDonateCountStr(kind_));
    }

    // For the number pad a maximum of 0 means no limit, so the cell cuts the number itself.
    void setAmount(uint32_t wanted) {
        // A negative limit counts as 0; cast directly to unsigned, it would become a huge maximum.
        const auto most = uint32_t(std::max<int64_t>(UnityLogic::getMaxDonateNum(kind_), 0));
        amount_->pad.max = most;
        // The minimum falls to 0 with the maximum, so it never exceeds it. If 4 are allowed, a
        // wish for 10 becomes 4; if none are, it becomes 0 and donate() refuses it.
        amount_->pad.min = std::min(most, 1u);
        amount_->setValue(std::min(wanted, most));
    }

    void donate() {
        if (amount_->value() == 0) return hint("捐献数量不能为0");
        if (!unityStore().idGetUnityInfoed) return;
        // Coins and ingots are identified by their kind alone and go out with type 0.
        const int32_t itemType = kind_ == Donation::item ? UnityLogic::getDonateItem(kind_)->type : 0;
        UnityNetLogic::requestUnityDonate(kind_, amount_->value(), itemType);
        // Back to 0 after sending, so a second press brings the hint and not the same donation
        // again.
        setAmount(0);
    }

    Donation kind_;
    Ref<ItemIcon> icon_;
    Ref<UiLabel> rate_;
    Ref<InputLabel> amount_;
};

} // namespace

void DonateWindow::construct() {
    Live::construct();
    Area rest = area().inset(gap());
    Area totals = rest.cutTop(ListHeader::usualHeight(), gap());
    place(add<Background>("SubBg9")).fill(totals);
    const double column = totals.width / double(values_.size());
    for (auto& value : values_) {
        value = add<MarkupLabel>("", colours::white, fontSize(15));
        const Area cell = totals.cutLeft(column);
        place(value).centre(cell).within(cell.inset(gap() / 2, 0));
    }
    // Three cells and two gaps fill the height: 320 with gaps of 10 gives cells of 100. Rounding
    // down keeps the last cell inside the window.
    const double height = std::floor((rest.height - 2 * gap()) / 3);
    for (const Donation kind : {Donation::coins, Donation::ingots, Donation::item})
        add<DonateCell>(rest.cutTop(height, gap()), kind);

    follow(stores::UnityLinkManage::updateUnityData);
}

void DonateWindow::refresh() {
    const auto& guild = unityRecord();
    values_[0]->setHtmlText(captioned("我的贡献：", std::to_string(guild.proffer), colours::green));
    values_[1]->setHtmlText(captioned("帮派建设：", std::to_string(guild.unityGrow)));
    values_[2]->setHtmlText(captioned("帮派物资：", std::to_string(guild.unityMoney)));
}

} // namespace modules::guild
