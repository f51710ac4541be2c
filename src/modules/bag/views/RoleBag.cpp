/*
 * Extends the bag with one button for buying packs and one for selling; both raise events instead
 * of opening pages themselves. The tutorial can open the quick-buy page too, through the two
 * GuideManager signals, and openQuickBuy moves the tutorial on if it is at the step that shows the
 * bag.
 */
#include "modules/bag/views/RoleBag.h"

#include "config/events/BagEventList.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/bag/views/QuickBuyPage.h"
#include "modules/guide/GuideView.h"

namespace modules::bag {

using config::BagEventList;
using guide::GuideData;
using guide::GuideStepConst;

static void openQuickBuy() {
    // No event is raised for a page that is already shown, so further taps and guide signals have
    // no effect.
    if (QuickBuyPage::isOpen) return;
    net::raise(BagEventList::QUICK_BUY_HPMP);
    if (GuideData::mainGuideStep != GuideStepConst::GUIDE_SHOW_BAG_VIEW) return;
    guide::GuideView::hide("Bag");
    GuideData::advance();
}

// The quick-buy page may hide the sale pane, which is then wanted back.
static void toggleSale() {
    // While the quick-buy page is shown, a tap asks for the sale pane even if sale mode is already
    // on.
    const bool isSeen = batchSellData().ifBatchSell && !QuickBuyPage::isOpen;
    net::raise(isSeen ? BagEventList::CLOSE_SELL_BATCH : BagEventList::OPEN_SELL_BATCH);
}

void RoleBag::construct() {
    constexpr double buttonGap = 15;
    Bag::construct();
    setName("roleBag");
    for (size_t i = 0; i < tabButtons_.size(); ++i)
        tabButtons_[i]->buttonName = "BagItem_" + std::to_string(i);
    const double size = Layout("role", "bagBuy").fontSize("buttonSize");
    const auto buy = add<YellowButton>("买 药", size);
    const auto sell = add<RedButton>("出售", size);
    placeRow({buy, sell}, buttonGap).right(footer()).centreY(footer());

    buy->onClick(this, openQuickBuy);
    sell->onClick(this, toggleSale);
    GuideManager::nextGuide.on(this, [] {
        if (GuideData::mainGuideStep == GuideStepConst::GUIDE_SHOW_BAG_VIEW) openQuickBuy();
    });
    GuideManager::execute.on(this, [] {
        if (GuideData::mainGuideStep == GuideStepConst::GUIDE_SHOW_BAG_BUY_VIEW ||
            GuideData::mainGuideStep == GuideStepConst::GUIDE_BAG_BUY_ITEM)
            openQuickBuy();
    });
}

} // namespace modules::bag
