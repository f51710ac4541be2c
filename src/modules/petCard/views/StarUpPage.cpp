/*
 * Fills the places that TargetPage leaves open with the stars and level of the target, a choice
 * between two ways to pay, and the button. The flag petCardData().useItem decides whether the row
 * of material cards or the row of pills is seen. A press first looks for a refusal, then picks a
 * question if the payment is a costly one, and hands both the sender and the question to the base
 * class.
 */
#include "modules/petCard/views/StarUpPage.h"

#include "modules/petCard/StrengthenLogic.h"
#include "stores/BagLinks.h"
#include "widgets/Formats.h"
#include "widgets/ItemIcon.h"

namespace modules::petCard {

using std::to_string;

// The sizes with which the star rows are created. showStars then sets the limits of the card's own
// type.
constexpr uint32_t mostStars = 5, mostFlyStars = 3;

void StarUpPage::addParts(const PetLayout& layout, const Places& places) {
    Area head = places.head;
    starLine_ = head.cutTop(head.height / 2);
    stars_ = add<StarGroup>(mostStars);
    flyStars_ = add<StarGroup>(mostFlyStars);
    flyStars_->setSkin("StarRed");
    level_ = add<UiLabel>("", colours::yellow, layout.infoSize);
    level_->setName("targetLevel");
    place(level_).left(head).centreY(head);
    addPillRow(layout, places.materials);

    useItem_ = add<CollectItem>("使用升星丹进行升星", false, CollectStyle{.size = 14, .boxFirst = true});
    useItem_->setName("usePills");
    place(useItem_).left(places.bar).centreY(places.bar);
    useItem_->toggled.on(this, [this](bool ticked) {
        // The flag is set first, because showMaterial and the listeners of updateCardList read the
        // shared data.
        petCardData().useItem = ticked;
        showMaterial();
        PetCardLinkManager::updateCardList();
    });
    addButton(layout, places.bar, "  升 星  ", [this] { starUp(); });
    // The number of pills can change while the target stays the same, so the bag's signal
    // refreshes the caption alone.
    stores::BagLinkManager::updateBag.on(this, &StarUpPage::showItemNum);
}

void StarUpPage::addPillRow(const PetLayout& layout, const Area& area) {
    // This row takes the same area as needs_, so exactly one of the two may be visible.
    // showMaterial sees to that.
    pills_ = add<UiPage>(area);
    Area rest = pills_->area().inset(0, layout.gap() / 2);
    pillCaption_ = layout.addNote(*pills_, rest, "", colours::title);
    const auto pill = pills_->add<ItemIcon>();
    pill->showGoods(itemOfType(StrengthenLogic::USEITEM));
    place(pill).centre(rest);
}

void StarUpPage::showTarget(const PetCardVo* target) {
    showStars(target);
    level_->setText("等级：" + (target ? to_string(target->level) : ""));
    // A negative need is raised to 0 before the cast, which would otherwise turn it into a huge
    // count. Without a target the row offers its full number of cells.
    needs_->showPutins(StrengthenLogic::starUpTip(),
                       target ? size_t(std::max(PetCardLogic::getUpStarNeedCard(), 0))
                              : PetCardLogic::MAX_MATERIALS);
    useItem_->setIfSelect(petCardData().useItem);
    showMaterial();
}

void StarUpPage::showStars(const PetCardVo* target) {
    const auto* const type = target ? target->getStaticInfo() : nullptr;
    stars_->setMax(int32_t(type ? type->star_limit : mostStars));
    stars_->setValue(type ? uint32_t(std::max(target->star, 0)) : 0);
    // The red stars appear only when the ordinary ones are full: with a limit of 5, a card of 4
    // stars hides them and one of 5 shows them.
    flyStars_->setVisible(type && target->star >= int64_t(type->star_limit));
    flyStars_->setMax(type ? type->maxImmortal : 0);
    flyStars_->setValue(type ? uint32_t(target->getImmortalLev()) : 0);
    // Placed anew each time, because the red row starts where the ordinary stars end and that
    // width changes with the limit.
    place(stars_).left(starLine_).centreY(starLine_);
    place(flyStars_).left(starLine_, stars_->getContentWidth()).centreY(starLine_);
}

void StarUpPage::showMaterial() {
    needs_->setVisible(!petCardData().useItem);
    pills_->setVisible(petCardData().useItem);
    showItemNum();
}

void StarUpPage::showItemNum() {
    const int64_t held = PetCardLogic::target() ? StrengthenLogic::pillsHeld() : 0;
    pillCaption_->setText("升星需要消耗升星丹(" + outOf(held, StrengthenLogic::pillsNeeded()) + ")");
}

void StarUpPage::starUp() {
    using namespace StrengthenLogic;
    if (const std::string refusal = starUpRefusal(); !refusal.empty()) return hint(refusal);
    std::string question;
    // The two questions exclude each other, as they test useItem in opposite ways. If neither
    // applies, the question stays empty and the request goes out at once.
    if (!petCardData().useItem && eatsPreciousCard()) question = "消耗的梦灵中有3星或3星以上，是否确认升星？";
    if (petCardData().useItem && pillsHeld() < pillsNeeded())
        question =
            "升星丹不足，将消耗" + to_string(missingPillsCost().value_or(0)) + "元宝，确定消耗元宝升星？";
    request(StrengthenLogic::starUp, question);
}

} // namespace modules::petCard
