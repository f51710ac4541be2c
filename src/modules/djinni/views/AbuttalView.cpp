/*
 * Lays out the hero's figure beside a table of summed bonuses, and refreshes each at its own time.
 * The lit points follow the hero's rank as soon as it changes. The bonuses have to be requested,
 * and are written into the table when a PORP change is signalled. A new order triggers another
 * request.
 */
#include "modules/djinni/views/AbuttalView.h"

#include "modules/djinni/DjinniLogic.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/DjinniOrders.h"
#include "stores/FlyRoles.h"
#include "widgets/Panels.h"

namespace modules::djinni {

using mount::addHeading;

void AbuttalView::construct() {
    UiPage::construct();
    Area rest = area();
    addFigure(rest.cutLeft(rest.width * layout_.number("scale"), layout_.gap()));
    addBonuses(addPanel(*this, rest));
    DjinniNetAction::requestProp();
    DjinniLinkManager::updateFlyRole.on(this, &AbuttalView::updateFlyRole);
    // Draws what is already known. It has to come after the figure is built, because the handler
    // uses the artery and the orb.
    updateFlyRole(FlyRoleType::INIT);
}

void AbuttalView::addFigure(const Area& side) {
    constexpr int32_t figurePicture = 10006;
    // A share of the shorter side, so the square fits. The figure and its points get the same
    // square, which keeps the points in place on the body.
    const double size = std::min(side.width, side.height) * layout_.number("role");
    add<FittedImage>(side, FittedImage::cover)->show("loadImage", skyPicture);
    add<FittedImage>(side.centred(size, size))->show("loadImage", figurePicture);
    artery_ = add<Artery>(side.centred(size, size), Artery::upright);
    orb_ = add<BalluteProgress>(side);
}

void AbuttalView::addBonuses(Area rest) {
    // The order of the captions matters: values_ gets the eight paired ones and then the six
    // single ones, and showBonuses() fills them by index.
    constexpr const char* paired[] = {"生命:", "法力:", "攻击:", "防御:", "命中:", "闪避:", "暴击:", "防爆:"};
    constexpr const char* single[] = {
        "攻击强化:", "防御强化:", "反弹伤害:", "减免伤害:", "生命瓶回血:", "法力瓶回蓝:"};
    const double gap = layout_.gap();
    addHeading(*this, rest, "积累战力加成", "TitleBgRed");
    power_ = add<UiLabel>(" ", colours::yellow, layout_.fontSize("powerSize"));
    power_->setName("rankPower");
    place(power_).centre(addPanel(*this, rest.cutTop(power_->height() + gap), "RankPowerGlow"));
    addHeading(*this, rest, "积累属性加成");

    rest = rest.inset(gap);
    // Two paired values share a row, so 8 / 2 + 6 gives ten rows of equal height.
    const double height = rest.height / double(std::size(paired) / 2 + std::size(single));
    // Each call cuts its row from the top of rest, so the order of the calls is the order on the
    // page.
    const auto nextRow = [&] { return addPanel(*this, rest.cutTop(height).inset(0, 1), "SubBg9"); };
    const auto addValue = [&](const char* caption, const Area& cell) {
        values_.push_back(add<PropertyLabel>(caption, " ", layout_.fontSize()));
        place(values_.back()).left(cell, gap).centreY(cell);
    };
    for (size_t index = 0; index < std::size(paired); index += 2) {
        Area row = nextRow();
        addValue(paired[index], row.cutLeft(row.width / 2));
        addValue(paired[index + 1], row);
    }
    for (const char* const caption : single) addValue(caption, nextRow());
}

// PORP concerns only the table and BLESS changes nothing here. The other changes redraw the points
// and the orb, once the hero's rank is known.
void AbuttalView::updateFlyRole(FlyRoleType change) {
    if (change == FlyRoleType::PORP) return showBonuses();
    if (change == FlyRoleType::BLESS || !heroRank()) return;
    // If the hero is past the shown order, his level counts points of a later order, so the shown
    // order's own level is used instead.
    const bool beyondLast = heroRank()->order > shownOrder();
    artery_->active(shownOrder(), beyondLast ? getOrderLevel(shownOrder()) : heroRank()->level);
    orb_->show(shownOrder());
    if (change == FlyRoleType::ORDER) DjinniNetAction::requestProp();
}

// Joins two lists of texts in the order of the captions. Together they must have at least 14
// entries, or at() throws. An empty first list leaves the labels as they are.
void AbuttalView::showBonuses() {
    std::vector<std::string> texts = DjinniLogic::getAccumulationProp1();
    if (texts.empty()) return;
    for (std::string& text : DjinniLogic::getAccumulationProp2()) texts.push_back(std::move(text));
    for (size_t index = 0; index < values_.size(); ++index) values_[index]->setValue(texts.at(index));
    power_->setText("+" + std::to_string(DjinniLogic::getAccumulationAtt()));
}

} // namespace modules::djinni
