/*
 * Fills the level-up tab with the target's level, its experience bar, the experience to be gained
 * and the price. addParts creates the labels once, and showTarget rewrites them for the target it
 * is given, so it relies on addParts having run. The rules and the request itself lie in
 * StrengthenLogic.
 */
#include "modules/petCard/views/LevelUpPage.h"

#include "modules/petCard/CardTexts.h"
#include "modules/petCard/StrengthenLogic.h"
#include "widgets/Formats.h"

namespace modules::petCard {

using std::to_string;

void LevelUpPage::addParts(const PetLayout& layout, const Places& places) {
    Area head = places.head;
    const Area levelLine = head.cutTop(head.height / 2);
    level_ = add<UiLabel>("", colours::yellow, layout.titleSize);
    level_->setName("targetLevel");
    place(level_).left(levelLine).centreY(levelLine);
    const Area bar = head.centred(head.width - 2 * layout.gap(), layout.noteSize + 2);
    exp_ = add<BlueProgressBar1>(bar.width, bar.height);
    exp_->moveTo(std::round(bar.x), std::round(bar.y));
    exp_->setTitleFormat(layout.noteSize, colours::white, platform::TextAlign::center);
    gain_ = add<UiLabel>("", colours::green, layout.infoSize);
    place(gain_).left(places.lastLine).centreY(places.lastLine);

    cost_ = add<UiLabel>("", colours::yellow, layout.infoSize);
    place(cost_).left(places.bar, layout.gap()).centreY(places.bar);
    addButton(layout, places.bar, "  升 级  ", [this] { levelUp(); });
}

// A null target is a normal case: the level reads just LV, the bar is empty and the gain has no
// number, while the cost is still asked for.
void LevelUpPage::showTarget(const PetCardVo* target) {
    level_->setText("LV" + (target ? to_string(target->level) : ""));
    exp_->setProgress(target ? CardTexts::expFraction(*target) : 0);
    exp_->setTitle(target ? outOf(target->exp, PetCardLogic::needExp(*target)) : "");
    gain_->setText("经验：" + (target ? to_string(PetCardLogic::getCurEatExp()) : ""));
    cost_->setText("消耗铜币：" + to_string(StrengthenLogic::levelUpCost()));
    needs_->showPutins("选择升级消耗梦灵", PetCardLogic::MAX_MATERIALS);
}

// An empty refusal means that the level-up may go ahead. The question has text only if a precious
// card would be eaten.
void LevelUpPage::levelUp() {
    if (const std::string refusal = StrengthenLogic::levelUpRefusal(); !refusal.empty()) return hint(refusal);
    request(StrengthenLogic::levelUp,
            StrengthenLogic::eatsPreciousCard() ? "消耗的梦灵中有3星或3星以上，是否确认升级？" : "");
}

} // namespace modules::petCard
