/*
 * Runs one tier of the lottery, from showing its picture and price to sending the draw. The item
 * is built hidden and appears when its picture has loaded; a guide hint that comes earlier is kept
 * in guideWaits_ and shown then. A press leads either to a free draw or to a question about
 * ingots, and both end in requestLotteryDraw.
 */
#include "modules/petCard/views/LotteryItem.h"

#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardNetAction.h"
#include "modules/petCard/PetGuide.h"
#include "modules/petCard/views/CardDetailAlert.h"
#include "widgets/LinkManagers.h"
#include "widgets/Throttle.h"

namespace modules::petCard {

// Indexed by the tier's number less one, so the tiers have to be numbered 1 to 3 in this order.
constexpr struct {
    const char* title;
    uint32_t colour;
} looks[] = {{"百年道行", 0x00fe00}, {"千年道行", 0x00feff}, {"万年道行", 0xcf5efe}};

void LotteryItem::construct() {
    LivePage::construct();
    constexpr double pictureShape = 0.75; // width by height
    const PetLayout layout;
    setName(key());
    setVisible(false);
    startThrottle(key());

    const double below = layout.barHeight + layout.infoSize + layout.gap();
    // The picture takes the largest size that fits both ways. With 240 by 500 and 80 needed below,
    // the height is the smaller of 420 and 320, so the picture becomes 240 by 320.
    const double height = std::floor(std::min(getHeight() - below, getWidth() / pictureShape));
    Area rest = area().centred(getWidth(), height + below);
    const Area frame = rest.cutTop(height, layout.gap()).centred(height * pictureShape, height);
    info_ = add<UiLabel>("", colours::white, layout.infoSize);
    place(info_).centre(rest.cutTop(layout.infoSize));
    draw_ = add<YellowButton>("  祈 灵  ", layout.titleSize);
    place(draw_).centre(rest);
    addPicture(layout, frame);

    // The signals below lead to refresh and executeGuide, so the labels and the button have to
    // exist by now.
    draw_->onClick(this, &LotteryItem::pressDraw);
    follow(PetCardLinkManager::updateLottery);
    TimeUpdateLinkManager::updateTime.on(this, &LotteryItem::refresh);
    GuideManager::execute.on(this, &LotteryItem::executeGuide);
    GuideManager::nextGuide.on(this, [this] {
        if (isGuided()) pressDraw();
    });
}

void LotteryItem::addPicture(const PetLayout& layout, const Area& frame) {
    // Turns fractions of the frame's height into a strip across it: in a frame 300 high, 0.85 to
    // 0.97 starts 255 down and is 36 high.
    const auto band = [&](double top, double bottom) {
        return Area(frame.x, frame.y + frame.height * top, frame.width, frame.height * (bottom - top));
    };
    const auto picture = add<Image>();
    const double orbSide = frame.width * 0.86;
    place(add<Picture>(skin("LotteryOrb" + std::to_string(int32_t(tier_)))))
        .fill(frame.centred(orbSide, orbSide));
    const auto& look = looks[int32_t(tier_) - 1];
    place(add<UiLabel>(look.title, look.colour, layout.titleSize)).centre(band(0.056, 0.166));
    priceArea_ = band(0.85, 0.97);
    price_ = add<UiLabel>("", colours::yellow, layout.titleSize);
    price_->setName("price");
    ingot_ = add<Picture>(skin("Cash"));

    // Set before the address, so that a picture that is ready at once is not missed. The frame is
    // captured as a copy because the parameter is gone when the load ends. The item must turn
    // visible before executeGuide, which would otherwise go on waiting.
    picture->completeFun = [this, image = picture.get(), frame] {
        image->setWidth(frame.width);
        image->setHeight(frame.height);
        image->moveTo(frame.x, frame.y);
        setVisible(true);
        loadingNotice_->setVisible(false);
        if (guideWaits_) executeGuide();
    };
    picture->setUrl(imageUrl("loadImage/10004"));
}

void LotteryItem::refresh() {
    info_->setText(LotteryLogic::infoText(tier_));
    const auto price = LotteryLogic::price(tier_);
    // A price is shown while the free draw is still some seconds away, or when ten draws are
    // ticked. The time signal calls this too, so the price follows the countdown.
    const bool shown =
        GameConfig::isUnlimited && (LotteryLogic::secondsUntilFree(tier_) > 0 || petCardData().isCosted);
    price_->setText(price ? std::to_string(*price) : "");
    price_->setVisible(shown);
    ingot_->setVisible(shown);
    placeRow({price_, ingot_}, 2).centre(priceArea_);
}

// The order of the checks matters: nothing is sent without lottery data, during a running request
// or while throttled. The guide step is finished only by a free draw.
void LotteryItem::pressDraw() {
    if (!LotteryLogic::hasInfo()) return;
    if (PetCardNetAction::isWaiting()) return hint("冷却中");
    if (isThrottled(key())) return;
    if (!LotteryLogic::isFree(tier_)) return drawForIngots();
    PetCardNetAction::requestLotteryDraw(int32_t(tier_), false);
    if (isGuided()) finishPetStep({Step::GUIDE_PET_EIGHT}, key());
}

void LotteryItem::drawForIngots() {
    if (!GameConfig::isUnlimited) return hint("祈灵次数已用完");
    const auto amount = LotteryLogic::price(tier_);
    if (!amount) return;
    const Price price = Price::ingots(*amount);
    const bool ten = petCardData().isCosted;
    // The price, the count and the tier are copied, so the answer buys what the question named
    // even if the box is changed meanwhile. Whether the player can pay is checked on the answer.
    ask(this, "确认花费" + price.text() + (ten ? "收服梦灵十次？" : "祈灵？"), [price, ten, tier = tier_] {
        if (affords(price)) PetCardNetAction::requestLotteryDraw(int32_t(tier), ten);
    });
}

bool LotteryItem::isGuided() const {
    return tier_ == LotteryTier::HUNDRED && atPetStep(Step::GUIDE_PET_EIGHT);
}

void LotteryItem::executeGuide() {
    guideWaits_ = isGuided() && !visible();
    if (!isGuided() || guideWaits_) return;
    AlertPage::closeRender({Value(std::string(CardDetailAlert::NAME))});
    GuideView::show(*draw_, "点击祈灵", key(), GuideView::LEFT);
}

} // namespace modules::petCard
