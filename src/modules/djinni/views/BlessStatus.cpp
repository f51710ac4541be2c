/*
 * Builds a panel with two buttons, a progress bar and a row of costs, and fills it from the hero's
 * rank and the configured row for his point. Both buttons pass the same check before a request
 * goes to the server, and the automatic one also starts a loop. The loop and the choice to pay by
 * item live in the shared djinni data, outside the panel, so disposal resets both.
 */
#include "modules/djinni/views/BlessStatus.h"

#include "config/FeatureLookups.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/DjinniOrders.h"
#include "stores/FlyRoles.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::djinni {

using config::FlyStaticConfig;

namespace {

constexpr std::string_view throttle = "djinniBless_cd";

// A hero beyond the last order is shown its last point.
const config::FlyLevCfgVo* shownPoint() {
    const net::FlyRoleVo* const rank = heroRank();
    if (!rank) return nullptr;
    const uint32_t order = shownOrder();
    // With a rank order of 10 and a shown order of 9 the level is getOrderLevel(9), because
    // rank->level counts within order 10 and would pick a wrong row of order 9.
    return FlyStaticConfig::getLevByOrderLev(order, rank->order > order ? getOrderLevel(order) : rank->level);
}

bool mayBless() {
    return !isThrottled(throttle) && DjinniLogic::isCanBless(true);
}

} // namespace

void BlessStatus::construct() {
    LivePage::construct();
    const double gap = layout_.gap(), barHeight = layout_.number("barH");
    Area rest = area().inset(gap);
    addButtons(rest.cutRight(layout_.number("buttonsW"), gap));
    // Three quarters of the height are cut off the top below; what is left of rest is the fourth,
    // for the costs.
    const double row = rest.height / 4;
    place(add<UiLabel>("仙位激活祝福值", colours::title, fontSize())).centre(rest.cutTop(row));
    const Area barArea = rest.cutTop(row).centred(rest.width - 2 * gap, barHeight);
    bar_ = add<YellowProgressBar>(barArea.width, barHeight);
    bar_->setName("blessBar");
    bar_->setTitleFormat(20, colours::white, platform::TextAlign::center);
    bar_->setProgress(0);
    bar_->moveTo(barArea.x, barArea.y);
    place(add<UiLabel>("祝福值越高则成功几率越高", colours::grey, layout_.fontSize()))
        .centre(rest.cutTop(row));
    addCosts(rest);

    startThrottle(throttle);
    follow(DjinniLinkManager::updateFlyRole);
}

void BlessStatus::dispose(bool flag) {
    // A later panel builds a new check box and does not set it from this flag, so the flag must
    // not stay true.
    djinniData().isCostItem = false;
    djinniData().autoBlessing.stop();
    LivePage::dispose(flag);
}

void BlessStatus::addButtons(Area column) {
    const auto once = add<BlueButton2>("提升一次", fontSize());
    automatic_ = add<YellowButton>("自动提升", fontSize());
    place(once).centre(column.cutTop(column.height / 2));
    place(automatic_).centre(column);
    once->onClick(this, &BlessStatus::blessOnce);
    automatic_->onClick(this, &BlessStatus::toggleLoop);
}

void BlessStatus::addCosts(Area row) {
    experience_ = add<MarkupLabel>(" ", colours::title, layout_.fontSize());
    item_ = add<MarkupLabel>(" ", colours::white, layout_.fontSize());
    withItem_ = add<AutoCheckBox>();
    withItem_->setName("withItem");
    place(experience_).left(row).centreY(row);
    place(withItem_).right(row).bottom(row);
    place(item_).leftOf(withItem_).centreY(row);
    withItem_->on(UiItem::CANCEL_SELECTED, this, &BlessStatus::switchPayMode);
}

void BlessStatus::refresh() {
    // Stands before the test for a point, so that the button follows the loop even when there is
    // no point to show.
    mount::showLoopState(*automatic_, djinniData().autoBlessing.running(), "自动提升", "取消提升");
    const config::FlyLevCfgVo* const point = shownPoint();
    if (!point) return;
    // The rank needs no test here, since shownPoint returns null without one.
    const uint32_t bless = heroRank()->bless;
    showShare(*bar_, bless, point->bless_max);
    experience_->setHtmlText("单次消耗经验:" + inColour(colours::white, point->need_exp));
    item_->setHtmlText("使用" + inItemColour(point->itemType, itemName(point->itemType)) + "*" +
                       std::to_string(point->need_exp_item) + "提升祝福 ");
}

void BlessStatus::blessOnce() {
    if (!heroRank()) return;
    if (djinniData().autoBlessing.running()) return hint("正在自动提升中");
    if (mayBless()) DjinniNetAction::requestBless();
}

void BlessStatus::toggleLoop() {
    if (!heroRank()) return;
    if (djinniData().autoBlessing.running()) return cancelAutoBlessing();
    if (!mayBless()) return;
    // The loop counts as running before its first request goes out.
    djinniData().autoBlessing.start();
    DjinniNetAction::requestBless();
}

void BlessStatus::switchPayMode() {
    // If the hero cannot bless under the new choice, a running loop stops here, and the signal
    // that this panel follows brings the button's label up to date.
    djinniData().isCostItem = withItem_->checked();
    if (!djinniData().autoBlessing.running() || DjinniLogic::isCanBless()) return;
    djinniData().autoBlessing.stop();
    DjinniLinkManager::updateFlyRole(FlyRoleType::BLESS);
}

} // namespace modules::djinni
