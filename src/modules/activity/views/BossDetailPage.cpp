/*
 * Lays out the page for one boss by cutting its area into a picture, a caption, two text sections
 * and a strip of drops. construct() asks the server for the boss's state first and fills the rest
 * from static records, so the state paragraph stays blank until getBossDetail() is called with the
 * answer in the store. One button starts the way to the boss; the other raises CLOSE and leaves it
 * to the owner to remove the page.
 */
#include "modules/activity/views/BossDetailPage.h"

#include "config/StaticRecords.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/BossNetLogic.h"
#include "stores/ActivityData.h"
#include "stores/CustomPools.h"
#include "widgets/FittedImage.h"
#include "widgets/ItemIcon.h"
#include "widgets/Panels.h"

namespace modules::activity {

constexpr uint32_t dropColumns = 3, dropRows = 2;

void BossDetailPage::construct() {
    UiPage::construct();
    BossNetLogic::getBossDetail(bossId_);
    const auto* const boss = stores::CustomPools::staticData().worldBoss.find(bossId_);
    const double gap = layout_.gap();

    // Each cut shrinks the area it is called on and returns the piece, so the order fixes the
    // layout: first the strip for two rows of drops, then equal widths from the right of both
    // parts, which keeps the caption under the picture.
    Area upper = area().inset(2 * gap, gap);
    Area lower = upper.cutBottom(dropRows * (itemIconSize() + gap), gap);
    place(add<Background>(LineHorizontal)).fillX(lower).above(lower);
    const double rightWidth = std::floor(upper.width * layout_.number("pictureScale"));
    const Area picture = upper.cutRight(rightWidth, gap);
    Area caption = lower.cutRight(rightWidth, gap);

    const Area info = addHeading("MapTitle", upper.cutTop(std::floor(upper.height / 2)));
    const auto description = addScrollText(*this, info, 18);
    const Area state = addHeading("StatusTitle", upper);
    state_ = add<Paragraph>(state.width);
    place(state_).at(state.x, state.y);

    addDrops(lower);
    addButtons(caption.cutBottom(caption.height / 2));
    // Without a static record the headings, drops and buttons still stand, but there is no
    // description, picture, name or level.
    if (!boss) return;
    description->setText(boss->info);
    addPortrait(*boss, picture, caption);
}

void BossDetailPage::getBossDetail() {
    // A late answer may be about the boss that the player looked at before.
    if (int32_t(stores::CustomPools::worldBossData().curBossId) == bossId_)
        state_->setHtmlText(ActivityLogic::getBossUpdateTxt());
}

// The area comes by value, so the caller's own stays whole and the shortened copy is the result.
Area BossDetailPage::addHeading(std::string_view skinKey, Area area) {
    const auto heading = add<Picture>(skin(skinKey));
    place(heading).at(area.x, area.y);
    area.cutTop(heading->height(), layout_.gap());
    return area;
}

// Makes six icons whatever the number of prizes: with four prizes the last two stay empty, and a
// seventh prize is not shown.
void BossDetailPage::addDrops(const Area& area) {
    const auto heading = add<Picture>(skin("DropTitle"));
    const auto prizes = ActivityLogic::getItemInfo(bossId_);
    std::vector<Ref<ItemIcon>> icons;
    for (size_t i = 0; i < dropColumns * dropRows; ++i) {
        icons.push_back(add<ItemIcon>());
        icons.back()->setName("bossDrop");
        if (i >= prizes.size()) continue;
        const auto item = itemOfType(prizes[i].type, prizes[i].amount);
        item->isBind = prizes[i].bound;
        icons.back()->showGoods(item);
    }
    const double gap = layout_.gap();
    place(heading).left(area).top(area, gap);
    placeGrid(icons, dropColumns, gap, gap).rightOf(heading, gap).top(heading);
}

void BossDetailPage::addPortrait(const config::worldBossVo& boss, const Area& picture, const Area& caption) {
    add<FittedImage>(picture, "boss/" + std::to_string(bossId_));
    const uint32_t size = layout_.fontSize("nameSize");
    const auto name = add<UiLabel>(boss.name, layout_.colour("nameColor"), size);
    const auto level = add<UiLabel>("Lv " + std::to_string(boss.level), layout_.colour("levelColor"), size);
    placeRow({name, level}, 2 * layout_.gap()).centre(caption);
}

void BossDetailPage::addButtons(const Area& area) {
    const auto go = add<YellowButton>("  前往  ", fontSize());
    const auto back = add<YellowButton>("  返回  ", fontSize());
    placeRow({go, back}, 4 * layout_.gap()).centre(area);
    // The id is copied, so this handler does not reach into the page.
    go->onClick(this, [id = bossId_] { ActivityLogic::goToBoss(id); });
    back->onClick(this, [this] { dispatch(events::CLOSE); });
}

} // namespace modules::activity
