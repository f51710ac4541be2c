/*
 * Lets the player page through the orders and see what each point gives. The selected point is
 * shared state in djinniData(): a tap or a turned page writes it through selectPoint(), and the
 * gotoPoint signal makes the figures and the details read it again. Changes of the hero's rank
 * arrive by updateFlyRole, which also switches the lower band between the bless panel and a
 * notice.
 */
#include "modules/djinni/views/AdvanceView.h"

#include "config/FeatureLookups.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/djinni/DjinniOrders.h"
#include "modules/djinni/views/BlessStatus.h"
#include "stores/FlyRoles.h"
#include "widgets/Panels.h"

namespace modules::djinni {

namespace {

// The point must be stored before the signal, which carries no data; its listeners read
// curArteryVo.
void selectPoint(uint32_t order, uint32_t lev) {
    djinniData().curArteryVo = ArteryVo{order, lev};
    DjinniLinkManager::gotoPoint();
}

// The figure of one order.
class AdvanceTurnItem final : public ListCell {
public:
    AdvanceTurnItem(double width, double height) : ListCell(width, height, "LinkButtonNormal") {}

    void construct() override {
        ListCell::construct();
        artery_ = add<Artery>(area(), Artery::lying);
        // The order is read from data() at the time of the tap, so it is the one the item then
        // shows.
        artery_->tapped.on(this, [this](uint32_t lev) { selectPoint(data(), lev); });
        DjinniLinkManager::gotoPoint.on(this, &AdvanceTurnItem::showSelection);
        DjinniLinkManager::updateFlyRole.on(this, [this] { show(data()); });
    }

private:
    void show(uint32_t order) override {
        // Lighting comes first, because for another order it makes new points, and those start
        // unselected.
        artery_->active(order, getOrderLevel(order));
        showSelection();
    }

    void showSelection() {
        const auto& point = djinniData().curArteryVo;
        // Points count from 1, so 0 clears the mark. If point 2 of order 3 is selected, the item
        // of order 3 marks it and the others mark none.
        artery_->setSelectIndex(point && point->order == data() ? point->lev : 0);
    }

    Ref<Artery> artery_;
};

} // namespace

void AdvanceView::construct() {
    UiPage::construct();
    const double gap = layout_.gap();
    Area rest = area();
    Area top = rest.cutTop(rest.height * layout_.number("scaleH"), gap);
    addOrderPages(top.cutLeft(top.width * layout_.number("scaleW"), gap));
    addDetails(addPanel(*this, top));
    addBottomBand(addPanel(*this, rest));

    DjinniLinkManager::gotoPoint.on(this, &AdvanceView::gotoPoint);
    DjinniLinkManager::updateFlyRole.on(this, &AdvanceView::updateFlyRole);
    // The first fill comes after all parts exist and both signals are connected, since with a
    // known rank it ends in gotoPoint, which writes the title and the details.
    updateFlyRole(FlyRoleType::INIT);
}

void AdvanceView::addOrderPages(Area rest) {
    const Area whole = rest;
    add<FittedImage>(whole, FittedImage::cover)->show("loadImage", skyPicture);
    const auto previous = add<ArrowButton>(), next = add<ArrowButton>();
    previous->setName("previousOrder");
    next->setName("nextOrder");
    place(previous).centre(rest.cutLeft(previous->width()));
    place(next).centre(rest.cutRight(next->width()));
    next->setScaleX(-1); // the skin points left
    // Mirroring turns the arrow about its left edge, so it now reaches leftwards from its x. With
    // x at the right border, it lies just inside.
    next->setX(whole.right());

    pages_ = add<PagedGrid>(rest, cells<AdvanceTurnItem>(std::floor(rest.width), std::floor(rest.height)));
    pages_->setName("orders");
    orb_ = add<BalluteProgress>(whole);
    previous->onClick(this, [this] { pages_->prevPage(); });
    next->onClick(this, [this] { pages_->nextPage(); });
    // Both directions can share a handler, as it reads the page number itself.
    pages_->on(UiTurnPages::PAGE_UP, this, &AdvanceView::onPageTurned);
    pages_->on(UiTurnPages::PAGE_DOWN, this, &AdvanceView::onPageTurned);
}

void AdvanceView::addDetails(Area rest) {
    title_ = mount::addHeading(*this, rest, " ", "TitleBgRed");
    title_->setName("pointTitle");
    rest = rest.inset(layout_.gap());
    details_ = addScrollText(*this, rest, uint32_t(layout_.number("fontSize")));
}

void AdvanceView::addBottomBand(const Area& band) {
    // Both are built into the same band; updateFlyRole() shows one and hides the other.
    blessPanel_ = add<BlessStatus>(band);
    completion_ = add<MarkupLabel>("本阶仙位已全部激活，欲开启下一仙阶需接受" +
                                       inColour(colours::red, "雷劫") + "的洗礼",
                                   colours::title, fontSize(16));
    place(completion_).centre(band);
}

// The band is refreshed for every kind of change. The pages are touched only afterwards, and not
// for BLESS, PORP or an unknown rank, so these do not move the player off the page he is reading.
void AdvanceView::updateFlyRole(FlyRoleType change) {
    const bool complete = DjinniLogic::isOrderBlessFull();
    if (heroRank() && heroRank()->order > config::FlyStaticConfig::getMaxOrder())
        completion_->setHtmlText("仙阶已满");
    completion_->setVisible(complete);
    blessPanel_->setVisible(!complete);
    if (change == FlyRoleType::BLESS || change == FlyRoleType::PORP || !heroRank()) return;
    // A new level leaves the set of orders as it is, so only the other changes reload the pages.
    if (change != FlyRoleType::LEVEL) pages_->setData(getOrderIds());
    // Pages count from 0 and orders from 1: order 3 is page 2. The lower bound keeps order 0 from
    // giving page -1.
    pages_->gotoPage(std::max(int32_t(shownOrder()) - 1, 0));
    // Called directly because the orb and the selection must follow a new level even when the page
    // stays the same.
    onPageTurned();
}

// Selects the point whose number is the order's level, the last one lit. With page 2 and level 4,
// that is point 4 of order 3; at level 0 no point is marked.
void AdvanceView::onPageTurned() {
    const auto order = uint32_t(pages_->currentPage() + 1);
    orb_->show(order);
    selectPoint(order, getOrderLevel(order));
}

void AdvanceView::gotoPoint() {
    const auto& point = djinniData().curArteryVo;
    const auto* const order = point ? config::FlyStaticConfig::getOrderById(point->order) : nullptr;
    // Without a selected point, or a row for its order, there are no rewards to tell and the text
    // is blanked.
    if (!order) return details_->setText(" ");
    title_->setText(order->name + "[" + std::to_string(point->lev) + "品]");
    details_->setText(DjinniLogic::getPropStr(point->order, point->lev));
}

} // namespace modules::djinni
