#include "modules/coinsTree/views/Watering.h"

#include "config/ServerClock.h"
#include "config/StaticLookups.h"
#include "modules/coinsTree/CoinsTreeData.h"
#include "modules/coinsTree/CoinsTreeLogic.h"
#include "modules/coinsTree/CoinsTreeNetLogic.h"
#include "modules/coinsTree/views/Panels.h"
#include "modules/vip/VipLogic.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"

namespace modules::coinsTree {

namespace {

constexpr double gap = 8;
constexpr int32_t manyShakes = 10;
// The effects of the first stage in the small style. The other stages follow, then the large style's.
constexpr int32_t firstIdleEffect = 200003, firstCoinEffect = 200013;

void shake(int32_t times, int64_t price) {
    if (affords(Price::giftThenIngots(price))) CoinsTreeNetLogic::getCoins(times);
}

} // namespace

void Watering::construct() {
    UiPage::construct();
    place(add<Background>("SubBg8")).fill(area());
    Area rest = area().inset(gap);
    const Area controls = rest.cutBottom(Layout("coinsTree").number("controlsHeight"), gap);
    addOwnControls(controls);
    addFriendControls(controls);

    Area row = rest.cutBottom(fontSize(), gap).inset(2 * gap, 0);
    const auto caption = add<UiLabel>("经验:", colours::title, fontSize(16));
    place(caption).centre(row.cutLeft(caption->width(), gap));
    exp_ = add<YellowProgressBar>(row.width, row.height - gap / 2);
    exp_->setTitleFormat(fontSize(14), colours::white, TextAlign::center);
    exp_->setProgress(0);
    exp_->moveTo(row.x, row.y + gap / 4);
    addGarden(rest);
    TimeUpdateLinkManager::updateTime.on(this, &Watering::timeUpdate);
}

void Watering::addOwnControls(const Area& where) {
    own_ = add<UiPage>(where);
    Area rest = own_->area();
    shake_ = own_->add<YellowButton>(" 摇 钱 ", fontSize());
    shakeTen_ = own_->add<YellowButton>(" 一键摇钱 ", fontSize());
    const auto record = own_->add<YellowButton>(" 成长记录 ", fontSize());
    placeRow({shake_, shakeTen_, record}, gap).centre(rest.cutBottom(record->height(), gap));
    price_ = own_->add<MarkupLabel>("", colours::white, fontSize(14));
    const auto tip =
        own_->add<MarkupLabel>("人物等级越高，单次摇钱获得的铜币越多", colours::title, fontSize(16));
    shakesLeft_ = own_->add<MarkupLabel>("", colours::white, fontSize(16));
    const double line = rest.height / 3;
    for (const auto& label : {price_, tip, shakesLeft_}) place(label).centre(rest.cutTop(line));

    shake_->onClick(this, [] { shake(1, CoinsTreeLogic::needCash()); });
    shakeTen_->onClick(this, &Watering::shakeTenTimes);
    record->onClick(this, [this] { dispatch(OPEN_RECORD); });
}

void Watering::addFriendControls(const Area& where) {
    friends_ = add<UiPage>(where);
    friends_->setVisible(false);
    const auto record = friends_->add<YellowButton>("成　长　记　录", fontSize());
    const auto back = friends_->add<YellowButton>("返回我的摇钱树", fontSize());
    placeColumn({record, back}, gap).centre(friends_->area());
    record->onClick(this, [this] { dispatch(OPEN_RECORD); });
    back->onClick(this, [] { CoinsTreeNetLogic::getExpLevel(stores::heroId()); });
}

void Watering::addGarden(Area garden) {
    place(add<Background>("CoinsTreeGarden")).fill(garden);
    garden = garden.inset(gap, gap / 2);
    caption_ = add<UiLabel>("", colours::yellow, fontSize(16));
    place(caption_).centre(garden.cutBottom(caption_->height()));
    const double side = Layout("coinsTree").number("buttonSize");
    tree_ = add<FittedImage>(garden.inset(side, 0), FittedImage::keepShape);
    tree_->loaded = [this] { restartIdleEffect(); };
    effects_ = add<UiPage>();
    effects_->setTouchable(false);
    effects_->setTouchChildren(false);
    effects_->moveTo(garden.x + garden.width / 2, garden.y + garden.height / 2);

    Area column = garden.cutLeft(side);
    const auto kettle = addPictureButton("WateringNormal", column.cutTop(side));
    countdown_ = add<UiLabel>("", colours::white, fontSize(16));
    place(countdown_).centre(column.cutTop(countdown_->height(), gap));
    fruit_ = addPictureButton("FruitNormal", column.cutTop(side));
    fruit_->setVisible(false);
    kettle->setName("kettle");
    fruit_->setName("fruit");
    kettle->onClick(this, [] { CoinsTreeNetLogic::watering(stores::heroId()); });
    fruit_->onClick(this, [this] { dispatch(OPEN_FRUIT); });
}

Ref<UiButton> Watering::addPictureButton(const std::string& picture, const Area& where) {
    const auto button = add<UiButton>(platform::Bitmap::create(toInt(where.width), toInt(where.height)));
    button->add<FittedImage>(Area(0, 0, where.width, where.height), "uiIcon/" + picture);
    button->moveTo(where.x, where.y);
    return button;
}

void Watering::updateExpLevel(int32_t owner, int32_t exp, int32_t level) {
    using config::LevelExpConfig;
    friendId = owner;
    level_ = level;
    const double target = LevelExpConfig::getCoinsTreeLevelExp(level);
    const double start = level > 1 ? LevelExpConfig::getCoinsTreeLevelExp(level - 1) : 0;
    exp_->setProgress(target > start ? (exp - start) / (target - start) : 0);
    exp_->setTitle(outOf(exp, toInt(target)));
    tree_->show("uiIcon/CoinsTree" + std::to_string(CoinsTreeLogic::stageOf(level)) + UiConfig::getStyle());
    const bool own = owner == stores::heroId();
    caption_->setText((own ? "我" : friendName(owner)) + "的摇钱树:Lv." + std::to_string(level));
    own_->setVisible(own);
    friends_->setVisible(!own);
    // A new level brings a fruit and more coins. At first the hero's counts are still on their way.
    if (own && !shakesLeft_->text().empty()) updateSelfInfo();
}

void Watering::updateSelfInfo() {
    const int32_t left = CoinsTreeLogic::shakesLeft();
    shakesLeft_->setHtmlText("今日可摇钱次数:" + inColour(colours::green, left));
    shake_->setEnabled(left > 0);
    shakeTen_->setEnabled(left >= manyShakes);
    price_->setHtmlText(
        "消耗" + inColour(colours::yellow, Price::giftThenIngots(CoinsTreeLogic::needCash()).text()) +
        "可摇钱一次,可获得" + inColour(colours::green, CoinsTreeLogic::getCoinsAmount()) + "铜币");
    fruit_->setVisible(coinsTreeData().fruitLevel < coinsTreeData().level);
    timeUpdate();
}

// Null for a tree without a level.
Ref<BaseEffect> Watering::addEffect(int32_t firstId, int32_t loops) {
    constexpr uint32_t rate = 5;
    if (level_ <= 0) return nullptr;
    const int32_t id =
        firstId + CoinsTreeLogic::stageOf(level_) - 1 + (UiConfig::isLarge() ? CoinsTreeLogic::STAGES : 0);
    effects_->setScaleX(tree_->factor());
    effects_->setScaleY(tree_->factor());
    return effects_->add<BaseEffect>(id, Point(), rate, loops, 0, 0);
}

void Watering::restartIdleEffect() {
    drop(idle_);
    idle_ = addEffect(firstIdleEffect, -1);
    if (idle_) idle_->play();
}

void Watering::playCoins() {
    drop(coins_);
    coins_ = addEffect(firstCoinEffect, 1);
    if (!coins_) return;
    coins_->setName("fallingCoins");
    coins_->setMovieComplete(
        {this, [this] { platform::clock().soon(coins_.get(), [this] { drop(coins_); }); }});
    coins_->play();
}

void Watering::timeUpdate() {
    const int64_t left = coinsTreeData().wateringCd - config::serverSeconds();
    countdown_->setVisible(left > 0);
    if (left > 0) countdown_->setText(shortClockText(left));
}

void Watering::shakeTenTimes() {
    constexpr int32_t neededVip = 2;
    if (vip::VipLogic::vip() < neededVip) return hint("VIP2开启此功能");
    const int64_t price = CoinsTreeLogic::onceNeedCash();
    ask(this,
        {.text = "一键摇钱消耗" + Price::giftThenIngots(price).text() + ",可获得" +
                 std::to_string(CoinsTreeLogic::getCoinsOnceAmount()) + "铜币",
         .title = "一键摇钱",
         .buttons = YES_NO},
        [this, price] {
            // Another shake was counted while the question was up.
            if (CoinsTreeLogic::onceNeedCash() != price) return shakeTenTimes();
            shake(manyShakes, price);
        });
}

} // namespace modules::coinsTree
