/*
 * Lets the hero turn gift money into forum coins at a rate of one to one. The confirm button runs
 * exchange, which checks the forum login and then the amount, requests a key for the sum and
 * starts the waiting sign.
 */
#include "modules/postBar/views/PostbarRechWindow.h"

#include "widgets/ItemIcon.h"

namespace modules::postBar {

namespace {

uint32_t giftMoney() {
    // Without a hero there is no money. The clamp has to come before the cast, as a ticket of -1
    // would otherwise become 4294967295.
    return stores::hero() ? uint32_t(std::max(stores::hero()->ticket, 0)) : 0;
}

Area windowArea() {
    const Layout layout("postBar", "exchange");
    // The layout counts in font sizes, but the height never falls below minHeight. With 10 lines,
    // a font size of 14 and a minHeight of 160, the 140 is raised to 160.
    return stageArea().centred(layout.number("columns") * fontSize(),
                               std::max(layout.number("lines") * fontSize(), layout.number("minHeight")));
}

} // namespace

PostbarRechWindow::PostbarRechWindow() : PopUp(inColour(colours::yellow, "金币兑换"), windowArea()) {}

void PostbarRechWindow::construct() {
    PopUp::construct();
    dimStage();
    closeButton_->setName("closeExchange");
    const auto heading = add<UiLabel>("兑换金币", colours::yellow, fontSize(20));
    const auto icon = add<ItemIcon>();
    const auto rate = add<UiLabel>("1礼金=1金币，可用于发帖、回帖", colours::green, fontSize());
    // The upper limit is the gift money at the moment of opening, which is why exchange compares
    // the amount with the current sum again.
    amount_ = add<InputLabel>(fontSize() * 10.0, "", NumberStyle{.size = 18},
                              NumberQuestion{.title = "请输入兑换金额", .min = 0, .max = giftMoney()});
    const auto confirm = add<YellowButton>("  兑 换  ", fontSize());
    waiting_ = add<Waiting>("操作超时，请重试");
    icon->showGoods(itemOfType(config::ItemVo::ITEM_TIKETS_TYPE, 1));
    amount_->setName("exchangeAmount");
    amount_->setValue(1);
    confirm->setName("confirmExchange");

    const Area head = placeRow({icon, heading}, 2 * gap()).top(area(), 2 * gap()).centreX(area());
    place(rate).below(head, 2 * gap()).centreX(area());
    place(amount_).below(rate, 2 * gap()).centreX(area());
    place(confirm).bottom(area(), gap()).centreX(area());
    confirm->onClick(this, &PostbarRechWindow::exchange);
}

void PostbarRechWindow::exchange() {
    // The game server takes the money first, so the forum has to be there to credit it.
    if (!PostBarNetAction::isLoggedIn()) return hint("帖吧尚未连接，请稍后再试");
    if (amount_->value() == 0) return hint("请输入兑换金额");
    if (amount_->value() > giftMoney()) {
        // The pad gets the current sum as its limit, so the next entry is bounded by what is
        // really there.
        amount_->pad.max = giftMoney();
        return hint("兑换金额过高，礼金不足");
    }
    PostBarNetAction::requestRechKey(int32_t(amount_->value()));
    waiting_->begin();
}

} // namespace modules::postBar
