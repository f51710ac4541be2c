#include "modules/vip/views/VipGift.h"

#include "config/StaticLookups.h"
#include "modules/vip/VipLogic.h"
#include "modules/vip/VipNetLogic.h"
#include "widgets/ItemLooks.h"
#include "widgets/PrizeStrip.h"

namespace modules::vip {

namespace {

constexpr double gap = 10;

class VipGiftItem final : public ListCell {
public:
    // Before `opened` no prizes are shown: the window appears before their icons are made.
    VipGiftItem(double width, GiftKind kind, int64_t opened)
        : ListCell(width, itemIconSize() + gap, "SubBg9"), daily_(kind == GiftKind::day), opened_(opened) {}

    void construct() override {
        ListCell::construct();
        Area rest = area().inset(2 * gap, 0);
        const Area badge = rest.cutLeft(5 * fontSize(), 2 * gap);
        place(add<Background>("VipLabelBg")).fill(badge.centred(badge.width, fontSize() + 2 * gap));
        level_ = add<UiLabel>("", colours::title, fontSize(20));
        claim_ = add<YellowButton>(" 领 取 ", fontSize());
        claimed_ = add<UiLabel>("已领取", colours::green, fontSize());
        place(level_).centre(badge);
        place(claim_).centre(rest.cutRight(claim_->width(), gap));
        place(claimed_).centre(claim_);
        prizes_ = add<PrizeStrip>(rest);
        claim_->onClick(this, [this] {
            (daily_ ? VipNetLogic::getDayAward : VipNetLogic::getLevelAward)(int32_t(data()));
        });
    }

private:
    void show(uint32_t id) override {
        const auto level = int32_t(id);
        const bool claimed = daily_ ? VipLogic::vipDayGiftIsGet(level) : VipLogic::vipLevelGiftIsGet(level);
        level_->setText("VIP" + std::to_string(level));
        claim_->setEnabled(level <= VipLogic::vip());
        claim_->setVisible(!claimed);
        claimed_->setVisible(claimed);
        if (std::exchange(shownLevel_, level) == level) return;
        const int64_t wait = opened_ - platform::clock().now();
        if (wait <= 0) return showPrizes();
        platform::clock().after(wait, this, [this] { showPrizes(); });
    }

    void showPrizes() {
        PrizeStrip::Items items;
        for (const Prize& prize :
             (daily_ ? VipLogic::getVipDayAward : VipLogic::getVipLevelAward)(shownLevel_))
            items.push_back(itemOfType(prize.itemType, prize.count));
        prizes_->show(items, PrizeStrip::WITH_MONEY);
    }

    bool daily_;
    int64_t opened_;
    int32_t shownLevel_ = -1;
    Ref<UiLabel> level_, claimed_;
    Ref<YellowButton> claim_;
    Ref<PrizeStrip> prizes_;
};

} // namespace

void VipGift::construct() {
    constexpr int64_t openingTime = 200;
    NormalWindow::construct();
    setName("VipGift");
    Area rest = area();
    place(add<Background>("Frame1")).fill(rest);
    const Area header = rest.cutTop(ListHeader::usualHeight());
    place(add<Background>("TitleBg")).fill(header.inset(2));
    place(add<UiLabel>(kind_ == GiftKind::level ? "请根据VIP等级领取对应的礼包" : "每日福利", colours::title,
                       fontSize()))
        .centre(header);
    rest = rest.inset(gap);
    const int64_t opened = platform::clock().now() + openingTime;
    list_ = add<ScrollList>(rest, cells<VipGiftItem>(rest.width, kind_, opened), gap);
    list_->setName("gifts");
    list_->isSelectFirst = list_->itemSelected = false;
    updateGetState();
}

void VipGift::updateGetState() {
    Ids levels;
    if (kind_ == GiftKind::day)
        *levels = VipLogic::getVipDayAwardList();
    else
        for (int32_t level = 1; level <= config::VipConfig::MAX_LEVEL; ++level) levels->push_back(level);
    list_->setData(levels);
}

} // namespace modules::vip
