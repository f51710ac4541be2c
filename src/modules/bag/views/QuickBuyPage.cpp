/*
 * Lets the player choose how many health and mana points to add, shows their price and sends the
 * purchase. Each PackBlock turns its slider into points and dispatches CHANGE; the page then
 * prices both blocks together, and buy sends the two amounts. showData sets both blocks back to
 * the hero's current packs and also runs whenever the page is made visible. isOpen tells other
 * code that a page is shown, so setVisible and dispose keep it in step. The tutorial steps in
 * through executeGuide and preparePoint.
 */
#include "modules/bag/views/QuickBuyPage.h"

#include "modules/bag/BagLogic.h"
#include "modules/bag/BagNetAction.h"
#include "modules/guide/GuideView.h"
#include "stores/BagLinks.h"
#include "widgets/AutoSlider.h"
#include "widgets/Formats.h"

namespace modules::bag {

using guide::GuideData;
using guide::GuideStepConst;

static Layout layout() {
    return {"role", "bagBuy"};
}

// The slider and the texts of one pack.
class QuickBuyPage::PackBlock final : public UiPage {
public:
    // `word` is what the pack restores.
    PackBlock(const Area& area, std::string word) : UiPage(area), word_(std::move(word)) {}

    void construct() override {
        UiPage::construct();
        const double size = layout().fontSize();
        const auto heading = add<UiLabel>("补充" + word_ + "包：", colours::yellow, size);
        rate_ = add<UiLabel>("", colours::green, layout().fontSize("rateSize"));
        slider_ = add<AutoSlider>(getWidth(), "现有");
        amount_ = add<MarkupLabel>(" ", layout().colour(), size);
        const auto fill = add<YellowButton>("一次补满", size);

        Area rest = area();
        const Area top = rest.cutTop(heading->height()), bottom = rest.cutBottom(fill->height());
        place(rate_).rightOf(heading).top(top, halved(size - layout().fontSize("rateSize")));
        place(slider_).centreY(rest);
        place(amount_).centreY(bottom);
        place(fill).right(bottom).top(bottom);

        slider_->on(events::CHANGE, this, &PackBlock::onSlide);
        // The button goes through the slider, so that onSlide works out the points just as it does
        // for a drag.
        fill->onClick(this, [this] { slider_->setPos(1); });
    }

    // The points come last: the slider reads back in hundredths, which may lie above what is held.
    void showPack(int64_t held, int64_t capacity) {
        held_ = held;
        capacity_ = capacity;
        slider_->setLeftText("现有" + std::to_string(held));
        slider_->setRightText(std::to_string(capacity));
        // A pack without capacity puts the slider at 0 instead of dividing by zero.
        slider_->setPos(capacity > 0 ? double(held) / double(capacity) : 0);
        setPoints(0);
    }
    void showRate(int32_t points) { rate_->setText("每6秒最多回复" + std::to_string(points) + word_); }

    int32_t points() const { return points_; } // to be added
    void setPoints(int32_t points) {
        points_ = points;
        amount_->setHtmlText("补充" + word_ + "值：" + inColour(colours::white, points));
    }

private:
    void onSlide() {
        // Multiplying before dividing keeps the precision: a capacity of 150 at 0.33 gives 4950 /
        // 100 = 49. Rounding can pass what is held: with 456 of 1000 the slider's 0.456 becomes 46
        // hundredths, the target 460 and the points 4, which is why showPack sets them back to 0.
        const int64_t target = capacity_ * toInt(platform::roundHalfUp(slider_->pos() * 100)) / 100;
        // A slider left of what is held adds nothing; points are not taken out of a pack.
        setPoints(int32_t(std::max<int64_t>(target - held_, 0)));
        dispatch(events::CHANGE);
    }

    std::string word_;
    int64_t held_ = 0, capacity_ = 0;
    int32_t points_ = 0;
    Ref<UiLabel> rate_;
    Ref<AutoSlider> slider_;
    Ref<MarkupLabel> amount_;
};

QuickBuyPage::QuickBuyPage(const Area& where) : PopUp("买 药", where) {}
QuickBuyPage::~QuickBuyPage() = default;

void QuickBuyPage::construct() {
    PopUp::construct();
    setName("quickBuy");
    const double gap = layout().gap();
    Area rest = area().inset(2 * gap, gap);
    addPrice(rest.cutBottom(layout().number("priceHeight")));
    // Taken before the loop, because cutTop shrinks the rest with each block.
    const double share = std::floor(rest.height / 2);
    for (const auto& [block, word] : {std::pair{&hp_, "生命"}, {&mp_, "法力"}}) {
        Area part = rest.cutTop(share);
        place(add<Background>(DivLine1, part.width)).left(part).centreY(part.cutBottom(2 * gap));
        *block = add<PackBlock>(part, word);
        (*block)->on(events::CHANGE, this, [this](Event&) {
            showPrice();
            preparePoint();
        });
    }
    hp_->setName("hpPack");
    mp_->setName("mpPack");

    stores::RoleLinkManager::updateMoney.on(this, &QuickBuyPage::showCoins);
    GuideManager::execute.on(this, &QuickBuyPage::executeGuide);
    BagNetAction::requestDrugSingle();
    // This also fills the blocks through showData, so they must exist by now.
    setVisible(true);
    // The tutorial may have reached its step before the page began to listen.
    executeGuide();
}

void QuickBuyPage::addPrice(Area area) {
    priceLabel_ = add<MarkupLabel>(" ", layout().colour(), layout().fontSize());
    coinsLabel_ = add<MarkupLabel>(" ", layout().colour(), layout().fontSize());
    placeColumn({priceLabel_, coinsLabel_}, 2).left(area).centreY(area);
    const auto button = add<RedButton>("购买", layout().fontSize("buttonSize"));
    place(button).right(area).centreY(area);
    button->onClick(this, &QuickBuyPage::buy);
}

void QuickBuyPage::setVisible(bool flag) {
    PopUp::setVisible(flag);
    isOpen = flag;
    if (flag) showData();
}

void QuickBuyPage::dispose(bool flag) {
    // A repeated dispose must not clear the flag, which a newer page may have set by then.
    if (!disposed()) isOpen = false;
    PopUp::dispose(flag);
}

void QuickBuyPage::showData() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    hp_->showPack(hero->curHpBag, hero->curMaxHpBag);
    mp_->showPack(hero->curMpBag, hero->curMaxMpBag);
    showPrice();
    preparePoint();
}

void QuickBuyPage::updateDrug(int32_t hp, int32_t mp) {
    hp_->showRate(hp);
    mp_->showRate(mp);
}

void QuickBuyPage::showPrice() {
    price_ = QuickBuyHPMPLogic::getMoney(hp_->points(), mp_->points());
    priceLabel_->setHtmlText("购买总价：" + inColour(colours::white, price_));
    showCoins();
}

void QuickBuyPage::showCoins() {
    coinsLabel_->setHtmlText("持有铜币：" + inColour(colours::white, Price::coins(price_).held()));
}

void QuickBuyPage::buy() {
    // With no points chosen there is nothing to send.
    if (hp_->points() == 0 && mp_->points() == 0) return;
    if (!affords(Price::coins(price_))) return;
    BagNetAction::buyHpMpBag(hp_->points(), mp_->points());
}

void QuickBuyPage::executeGuide() {
    // The page is open now, so this step is done. preparePoint then looks at the step that
    // follows.
    if (GuideData::mainGuideStep == GuideStepConst::GUIDE_SHOW_BAG_BUY_VIEW) GuideData::advance();
    preparePoint();
}

// The tutorial has the player buy one point, at a shown price of 0.
void QuickBuyPage::preparePoint() {
    // setPoints dispatches no CHANGE, so the price is not worked out again for this point.
    // showData and the CHANGE handler therefore show the price first and prepare the point after
    // it.
    if (GuideData::mainGuideStep == GuideStepConst::GUIDE_BAG_BUY_ITEM && hp_->points() == 0)
        hp_->setPoints(1);
}

} // namespace modules::bag
