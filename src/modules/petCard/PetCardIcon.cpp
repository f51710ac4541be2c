/*
 * Shows one card in a cell and turns presses into taps and double taps. setData finds the card for
 * an id and passes it to showCard, which rebuilds the cell; the level is added in onComplete. When
 * the store signals a changed record, the cell redraws itself through showCard as well, but only
 * if it shows the store's own record.
 */
#include "modules/petCard/PetCardIcon.h"

#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardLogic.h"
#include "widgets/Portraits.h"
#include "widgets/View.h"

namespace modules::petCard {

void PetCardIcon::construct() {
    BaseIcon::construct();
    // In a grid the cell does not listen for presses, or each tap would be reported twice.
    if (!inGrid_) on(CANCEL_SELECTED, this, [this](Event&) { released(); });
    PetCardLinkManager::updateCard.on(this, &PetCardIcon::updateCard);
}

void PetCardIcon::setData(uint32_t id) {
    showCard(rules_.cardOf ? rules_.cardOf(int32_t(id)) : CardRef(PetCardLogic::card(int32_t(id))));
    // Set last, because showCard puts the previous id back.
    BaseIcon::setData(id);
}

void PetCardIcon::showCard(CardRef card) {
    constexpr int32_t flownUpFrame = 6;
    // Read before clear and restored after it, so that a redraw keeps the cell's id and place in
    // its list.
    const uint32_t id = data(), index = getIndex();
    clear();
    BaseIcon::setData(id);
    setIndex(index);
    card_ = std::move(card);
    if (!card_) return;
    // Compares the objects, not the ids: a preview with the id of an owned card is not treated as
    // held.
    held_ = PetCardLogic::card(card_->cardId) == card_.get();
    setColorFrame(card_->getImmortalLev() > 0 ? flownUpFrame : card_->star);
    if (const auto* const type = card_->getStaticInfo()) setIcon(portraitUrl(type->lookFace));
    if (card_->position > 0) {
        workMark_ = add<Picture>(skin("RoleEquipSkin"));
        place(workMark_).fill(area().inset(2));
    }
    setEnabled(!rules_.isBright || rules_.isBright(*card_));
    // clear dropped the level, so it exists here only if onComplete has already run.
    if (!level_) return;
    addChild(levelPlate_); // above the veil, as when the picture comes later
    addChild(level_);
}

void PetCardIcon::onComplete() {
    if (!card_ || card_->level <= 0) return;
    constexpr double smallStyleScale = 0.8;
    // Added before the digits to lie behind them, but sized last, once their scale and place are
    // known.
    levelPlate_ = add<Background>("CardLevelPlate");
    level_ = add<SmallNumb>();
    level_->showNum(card_->level);
    level_->setScaleX(UiConfig::isLarge() ? 1 : smallStyleScale);
    level_->setScaleY(level_->scaleX());
    place(level_).right(area(), margins()).top(area(), margins());
    place(levelPlate_).fill(level_);
}

void PetCardIcon::clear() {
    BaseIcon::clear();
    drop(workMark_);
    drop(levelPlate_);
    drop(level_);
    card_ = nullptr;
}

void PetCardIcon::updateCard(int32_t cardId) {
    if (card_ && held_ && card_->cardId == cardId) showCard(PetCardLogic::card(cardId));
}

void PetCardIcon::released() {
    auto& clock = platform::clock();
    // A second press while the timer runs cancels the pending tap, so a double tap is never also
    // reported as a single one.
    if (clock.pending(tapTimer_)) {
        clock.cancel(tapTimer_);
        return doubleClicked();
    }
    tapTimer_ = clock.after(UiTurnPages::DOUBLE_TIME_INTERVAL, this, [this] { clicked(); });
}

// The action is a copy, and gets a handle of its own, since it may refill or dispose this cell. The store's
// record is preferred: of several changed cards the server's message signals only the first.
void PetCardIcon::run(std::function<void(const CardRef&)> action) {
    if (!card_ || !action) return;
    const Ref<PetCardIcon> alive(this);
    const CardRef card = held_ ? CardRef(PetCardLogic::card(card_->cardId)) : card_;
    // A held card that has left the store gives null here, and the action is skipped.
    if (card) action(card);
}

} // namespace modules::petCard
