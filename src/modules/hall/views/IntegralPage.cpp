/*
 * Shows the weekly rebate in points: the current rate, the way to the next one, the points held
 * and a few goods to buy with them. construct builds empty labels, subscribes to the signals and
 * then sends a request. The reply is stored in rechAwardPools, and its signal makes
 * updateIntegralInfo fill in the rates and the bar. The points held come from StoreLimitItems
 * instead, and a change there can lead to a new request.
 */
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/RechAwardLogic.h"
#include "modules/hall/RechAwardNetLogic.h"
#include "modules/hall/views/OnlineSlider.h"
#include "modules/hall/views/Pages.h"
#include "net/messages/ItemMessages.h"
#include "stores/BagLinks.h"
#include "stores/CustomPools.h"
#include "stores/ItemHelpers.h"
#include "stores/RechAwardPools.h"
#include "stores/StoreLimitItems.h"
#include "widgets/Formats.h"
#include "widgets/ItemIcon.h"
#include "widgets/ItemLooks.h"
#include "widgets/NewDay.h"

namespace modules::hall {

namespace {

constexpr double gap = 8;
// Must equal the number of tiers that the reply's handler stores, and fits the quarter steps of
// integralProgress: five marks bound four sections.
constexpr int32_t tiers = 5;

class IntegralPage final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        Area rest = area().inset(gap);
        const Area band = rest.cutTop(ListHeader::usualHeight(), gap);
        place(add<Background>("TitleBgRed")).fill(band);
        addLine("每周超值消费返还积分，用的多返的多！", colours::yellow, band);
        const double line = 1.3 * textSize_;
        rate_ = addLine("", colours::white, rest.cutTop(line));
        nextRate_ = addLine("", colours::white, rest.cutTop(line, gap));
        bar_ = add<OnlineSlider>(rest.cutTop(OnlineSlider::usualHeight()).inset(5 * gap, 0), tiers - 1);
        const Area below = rest.cutTop(line, gap);
        // The rates stand under the bar's marks, so the bar must be placed first. An area of no
        // width centres its label right on the mark.
        for (int32_t tier = 0; tier < tiers; ++tier)
            rates_.push_back(addLine("", colours::title, {bar_->markX(tier), below.y, 0, below.height}));
        addLine("周消费积分可在商城中购买超珍贵稀有物品！", colours::title, rest.cutTop(line, gap / 2));
        addLine("消费积分和返还比率每周一凌晨清零", colours::grey, rest.cutBottom(line));

        held_ = add<MarkupLabel>("", colours::white, textSize_);
        buy_ = add<YellowButton>("立即去购买", fontSize());
        // Kept because showScore places the row anew whenever the number's width changes. It must
        // be set before the first showScore below.
        heldLine_ = rest.cutBottom(buy_->height(), gap);
        addShowcase(rest);
        buy_->onClick(this, [] {
            constexpr int32_t pointsTab = 6;
            net::raise(UiEvent::STORE_OPEN_PAGE_BY_INDEX, pointsTab);
        });
        // Subscribed before the request goes out, so that its reply finds a listener.
        OtherRechManage::updateIntegralInfo.on(this, &IntegralPage::updateIntegralInfo);
        stores::RoleLinkManager::updateMoney.on(this, &IntegralPage::updateMoney);
        showScore();
        RechAwardNetLogic::requestIntegral();
        // Spending and rates start afresh each week, so a page left open asks again when the day
        // changes.
        onNewDay(this, RechAwardNetLogic::requestIntegral);
    }

private:
    Ref<MarkupLabel> addLine(std::string text, uint32_t colour, const Area& where) {
        const auto label = add<MarkupLabel>(std::move(text), colour, textSize_);
        place(label).centre(where);
        return label;
    }

    void addShowcase(Area box) {
        place(add<Background>("SubBg14")).fill(box);
        const auto* const row =
            stores::CustomPools::staticData().giveItems.find(net::GiveItemType::GIVE_INTEGRAL_SHOWITEM);
        // Without a row or items the plate stays empty.
        if (!row || row->items.empty()) return;
        const auto entries = StringUtils::split(row->items, "_");
        const double width = box.width / double(entries.size());
        for (const std::string& entry : entries) {
            // Entries are joined by "_" and their fields by "*"; the first field is the item's
            // type. "12*1_15*1" would show types 12 and 15 in two cells of equal width.
            const int32_t type = Value(StringUtils::split(entry, "*").at(0)).integer();
            const auto* const goods = config::GoodsConfig::getScoreShopVoByType(type);
            Area cell = box.cutLeft(width).centred(width, itemIconSize() + 1.5 * textSize_);
            const auto icon = add<ItemIcon>();
            icon->showGoods(itemOfType(type));
            place(icon).centre(cell.cutTop(itemIconSize()));
            // The cell now holds just the strip below the icon. Goods that the points shop does
            // not list get no price.
            if (goods) addLine(std::to_string(goods->price) + "积分", colours::yellow, cell);
        }
    }

    void showScore() {
        score_ = stores::StoreLimitItems::getInstance().moneyScore;
        held_->setHtmlText("当前拥有消费积分：" + inColour(colours::green, score_));
        placeRow({held_, buy_}, 2 * gap).centre(heldLine_);
    }

    void updateMoney() {
        const uint32_t before = score_;
        showScore();
        // A rise from 50 to 80 asks again, since spending that earned points may also have moved
        // the tier. A fall from 80 to 30 does not, as buying with points leaves the rate alone.
        // Zero asks whenever the money changes.
        if (score_ > before || score_ == 0) RechAwardNetLogic::requestIntegral();
    }

    void updateIntegralInfo() {
        const auto points = stores::CustomPools::rechAwardPools().integralVo;
        // Null until the first reply has been stored.
        if (!points) return;
        for (size_t tier = 0; tier < rates_.size(); ++tier)
            rates_[tier]->setHtmlText(percentText(points->ratios.at(tier)));
        const size_t tier = RechAwardLogic::getIntegralGrade(*points), next = tier + 1;
        rate_->setHtmlText("当前元宝消费返还积分比率" +
                           inColour(colours::green, percentText(points->ratios[tier])));
        bar_->setValue(RechAwardLogic::integralProgress(*points));
        // The top tier has no next threshold, and reading one below would run past the list.
        if (next >= points->ratioRmbs.size()) return nextRate_->setHtmlText("返还积分比率已达到最高");
        // Above zero here, because the tier search stopped at a threshold greater than the
        // spending: 500 with 300 spent leaves 200.
        const int64_t missing = int64_t(points->ratioRmbs[next]) - points->useRmbValue;
        nextRate_->setHtmlText("本周再消费" + inColour(colours::yellow, missing) +
                               "元宝可将返还积分比率提升至" +
                               inColour(colours::green, percentText(points->ratios[next])));
    }

    const double textSize_ = Layout("rechAward", "integrel").fontSize();
    Ref<MarkupLabel> rate_, nextRate_, held_;
    std::vector<Ref<MarkupLabel>> rates_;
    Ref<OnlineSlider> bar_;
    Ref<YellowButton> buy_;
    Area heldLine_;
    uint32_t score_ = 0;
};

} // namespace

// The class is local to this file, so other code creates the page through this function and knows
// it as a UiPage.
Ref<UiPage> makeIntegralPage(const Area& area) {
    return make<IntegralPage>(area);
}

} // namespace modules::hall
