/*
 * Draws the tile of one building and handles its two actions differently. Entering is merely
 * signalled to the owner, which knows what page to open, while raising the level is settled here:
 * a question with the price, a second look at the price, then the request. Level and arrow follow
 * the guild's data.
 */
#include "modules/guild/views/UnityBuildItem.h"

#include "modules/guild/UnityMathLogic.h"

namespace modules::guild {

void UnityBuildItem::construct() {
    // Both arrays are indexed by the Building value, so their order must be that of the enum.
    // Names and picture files count from 1: value 0 is "building1".
    constexpr const char* names[] = {"主殿", "藏经阁", "商店", "仓库"};
    constexpr const char* actions[] = {"捐献", "学习功法", "购买", "打开"};
    LivePage::construct();
    const std::string number = std::to_string(size_t(building_) + 1);
    setName("building" + number);
    place(add<Background>("SubBg8")).fill(area());
    const auto picture = add<Image>();
    const auto title = add<UiLabel>(names[size_t(building_)], colours::title, fontSize(15));
    level_ = add<UiLabel>("", colours::yellow, fontSize(15));
    const auto action = add<BlueButton2>(actions[size_t(building_)], fontSize());
    raise_ = add<SkinButton>(SkinButton::Skins{"UnityBuildUpgradeNormal", "UnityBuildUpgradeDown"});
    raise_->setName("raiseBuilding");

    Area rest = area().inset(gap() / 2);
    place(action).fill(rest.cutBottom(action->height(), gap() / 2));
    place(title).left(rest, gap() / 2).top(rest);
    place(level_).right(rest, gap() / 2).top(rest);
    place(raise_).right(rest).bottom(rest);
    // The size is known once the picture has loaded, so it is fitted then, with its proportions
    // kept: 200 by 100 in a space of 150 by 150 is scaled by 0.75 to 150 by 75. The callback
    // belongs to the picture and holds a plain pointer, as a Ref would make the picture keep
    // itself alive.
    picture->completeFun = [rest, shown = picture.get()] {
        const double scale = std::min(rest.width / shown->width(), rest.height / shown->height());
        place(Ref<Image>(shown))
            .fill(rest.centred(std::floor(shown->width() * scale), std::floor(shown->height() * scale)));
    };
    picture->setUrl(imageUrl("uiIcon/UnityBuild" + number + UiConfig::getStyle()));

    action->onClick(this, [this] { entered(building_); });
    raise_->onClick(this, &UnityBuildItem::askToRaise);
    follow(stores::UnityLinkManage::updateUnityData);
}

void UnityBuildItem::refresh() {
    level_->setText("Lv" + std::to_string(UnityMathLogic::levelOf(unityRecord(), building_)));
    raise_->setVisible(UnityLogic::isBuildUpgrade() && !UnityLogic::isBuildMaxLevel(building_));
}

void UnityBuildItem::askToRaise() {
    if (!unityStore().idGetUnityInfoed) return;
    const int64_t cost = UnityMathLogic::getUpLevelNeedNum(unityRecord(), building_);
    // The price agreed to travels with the answer; if it no longer matches, the question comes
    // again with the new one.
    ask(this, {.text = "是否消耗" + inColour(colours::green, cost) + "点帮派物资要升级？", .buttons = YES_NO},
        [this, cost] {
            // Another member may have raised it meanwhile.
            if (UnityMathLogic::getUpLevelNeedNum(unityRecord(), building_) != cost) return askToRaise();
            if (UnityLogic::isCanBuildUpLevel(building_)) UnityNetLogic::requestUnityBuildUpLev(building_);
        });
}

} // namespace modules::guild
