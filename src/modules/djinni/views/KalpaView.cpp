/*
 * Lays out a page with the portrait, costs, rewards and description of one order's kalpa, and
 * sends the request to start it. construct makes the widgets first and then calls refresh, which
 * fills them from the configuration and runs again when the order changes. start goes by the
 * hero's own order instead of the shown one, works out how the material is paid, and asks the
 * player before anything is sent.
 */
#include "modules/djinni/views/KalpaView.h"

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/DjinniOrders.h"
#include "modules/scene/ShieldOperateManager.h"
#include "stores/FlyRoles.h"
#include "stores/Queries.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::djinni {

using config::FlyLevCfgVo;
using config::FlyStaticConfig;

namespace {

constexpr std::string_view DJINNI_KALPA_CD = "djinni_kalap_cd";

// An order's kalpa is stored as one of its levels, and getTroubleLevByOrder gives that level's
// number. Callers must be ready for null.
const FlyLevCfgVo* kalpaOf(uint32_t order) {
    return FlyStaticConfig::getLevByOrderLev(order, FlyStaticConfig::getTroubleLevByOrder(order));
}

// How the material is paid, as markup. If any is missing, all of it is bought; empty if nobody sells it.
std::string materialCost(const FlyLevCfgVo& kalpa) {
    const int32_t type = kalpa.itemType, count = kalpa.need_exp_item;
    if (std::cmp_greater_equal(stores::countInBag(type), count))
        return "消耗物品" + inItemColour(type, "[" + itemName(type) + "]") + "*" + std::to_string(count);
    const config::ShopVo* const goods = config::GoodsConfig::getShopVoByType(type);
    if (!goods) return {};
    // With 5 needed, 4 in the bag and a price of 10, the text says 50, not 10. The price is
    // widened before the multiplication, because a product such as 50000 * 50000 does not fit into
    // 32 bits.
    return "消耗" + inColour(colours::red, "[" + std::to_string(int64_t(goods->price) * count) + "元宝]");
}

} // namespace

void KalpaView::construct() {
    UiPage::construct();
    const double gap = layout_.gap();
    Area right = area();
    Area left = right.cutLeft(right.width * layout_.number("scaleW"), gap);
    addLord(left.cutTop(left.height * layout_.number("scaleLH"), gap));
    addCostBar(addPanel(*this, left).inset(gap));
    rewards_ = addText(right.cutTop(right.height * layout_.number("scaleRH"), gap), "雷劫奖励");
    description_ = addText(right, "雷劫玩法介绍");

    startThrottle(DJINNI_KALPA_CD);
    DjinniLinkManager::updateFlyRole.on(this, [this](FlyRoleType change) {
        // The texts are looked up by order, so other changes, such as FlyRoleType::BLESS, need no
        // redraw.
        if (change == FlyRoleType::INIT || change == FlyRoleType::ORDER) refresh();
    });
    refresh();
}

void KalpaView::addLord(Area rest) {
    constexpr double nameBandTop = 0.83, nameBandHeight = 0.12; // as shares of the portrait's height
    add<FittedImage>(rest, FittedImage::cover)->show("loadImage", skyPicture);
    mount::addHeading(*this, rest, "本轮雷劫星君", "TitleBgRed");
    rest = rest.inset(2 * layout_.gap());
    portrait_ = add<FittedImage>(rest, FittedImage::keepShape);
    lord_ = add<MarkupLabel>(" ");
    // For a portrait area 200 high the name is centred in a band that starts 166 below its top and
    // is 24 high.
    place(lord_).centre(
        Area(rest.x, rest.y + rest.height * nameBandTop, rest.width, rest.height * nameBandHeight));
}

void KalpaView::addCostBar(Area rest) {
    const auto button = add<YellowButton>("开启\n雷劫", fontSize());
    button->setName("startKalpa");
    place(button).centre(rest.cutRight(button->width()));
    button->onClick(this, &KalpaView::start);

    experience_ = add<MarkupLabel>(" ", colours::title, layout_.fontSize());
    // cutTop also takes the upper half away from rest, which leaves the lower half for the
    // material.
    place(experience_).left(rest).centreY(rest.cutTop(rest.height / 2));
    material_ = add<mount::AdvanceItemButton>(colours::green, layout_.fontSize());
    material_->show(0, "消耗材料:");
    place(material_).left(rest).centreY(rest);
}

Ref<UiVScrollTextArea> KalpaView::addText(Area rest, std::string title) {
    addPanel(*this, rest);
    mount::addHeading(*this, rest, std::move(title));
    rest = rest.inset(layout_.gap(), layout_.gap() / 2);
    return addScrollText(*this, rest, uint32_t(layout_.number("fontSize")));
}

void KalpaView::refresh() {
    const uint32_t id = shownOrder();
    const config::FlyOrderCfgVo* const order = FlyStaticConfig::getOrderById(id);
    const FlyLevCfgVo* const kalpa = kalpaOf(id);
    // Both rows are tested before the first widget changes, so the page never mixes two orders.
    if (!order || !kalpa) return;
    lord_->setHtmlText(order->troubleName);
    portrait_->show("npcFace", order->troubleIcon);
    description_->setText(order->troubleDes);
    rewards_->setText(DjinniLogic::getPropStr(id, FlyStaticConfig::getTroubleLevByOrder(id)));
    experience_->setHtmlText("消耗经验:" + inColour(colours::white, kalpa->need_exp));
    material_->show(kalpa->itemType, "消耗材料:<u>" + std::to_string(kalpa->need_exp_item) + "个 " +
                                         itemName(kalpa->itemType) + "</u>");
}

void KalpaView::start() {
    if (!heroRank() || !scene::ShieldOperateManager::allows(scene::ShieldType::KAPLA)) return;
    if (isThrottled(DJINNI_KALPA_CD)) return;
    // With a maximum of 9, a hero of order 9 goes on to the checks below, and one of order 10 is
    // told that he is at the top.
    if (heroRank()->order > FlyStaticConfig::getMaxOrder()) return hint("仙阶已满");
    const FlyLevCfgVo* const kalpa = kalpaOf(heroRank()->order);
    if (!kalpa || !DjinniLogic::isCanTestTrouble(true)) return;
    const std::string material = materialCost(*kalpa);
    // Empty means that the bag holds too few and no shop row exists to buy them from.
    if (material.empty()) return hint(itemName(kalpa->itemType) + "数量不足");
    ask(this, "是否确定" + material + "和经验" + inColour(colours::red, kalpa->need_exp) + "开启雷劫？", [] {
        // Asked again on confirmation, since the bag or the rank may have changed while the
        // question was open.
        if (DjinniLogic::isCanTrouble(true)) DjinniNetAction::requestTrouble();
    });
}

} // namespace modules::djinni
