/*
 * Shows the vice cards that wait beside a side's main card. At first they enter one by one, each
 * entrance starting the next. Later, replace() takes the front card out, moves the others up and
 * puts the card that was in play at the end, so the row works as a queue.
 */
#include "modules/cardDream/views/BattleItems.h"

#include "modules/petCard/PetCardIcon.h"
#include "net/Ranges.h"

namespace modules::cardDream {

constexpr double slots = 8, minGap = 4;

void BattleItems::construct() {
    UiPage::construct();
    setTouchChildren(false);
    // Deferred, so that an empty row does not report its entrance while it is still being built.
    platform::clock().soon(this, [this] { enterNext(); });
}

void BattleItems::enterNext() {
    if (cells_.size() == cards_.size()) return entered_();
    append(cards_[cells_.size()], {this, &BattleItems::enterNext});
}

// Cells shrink where eight of them would not fit.
double BattleItems::cellSize() const {
    return std::floor(std::min(area().height, area().width / slots - minGap));
}

double BattleItems::slotX(size_t slot) const {
    // In a row 400 wide the slots are 50 apart and cells are at most 46 wide, so slot 1 starts at
    // 50 for the hero and at 400 - 46 - 50 = 304 for the opponent.
    const double distance = double(slot) * std::floor(area().width / slots);
    return side_ == PLAYER ? distance : area().width - cellSize() - distance;
}

void BattleItems::append(const net::PokerFightVo& card, Done shown) {
    const auto record = make<net::PetCardVo>();
    record->cardId = int32_t(card.id);
    record->cardType = int32_t(card.type);
    record->level = net::asLevel(card.level);
    record->star = net::asLevel(card.star);
    const auto icon = add<petCard::PetCardIcon>();
    icon->showCard(record);
    // Icons are made smaller to fit a cell but never enlarged.
    const double scale = std::min(1.0, cellSize() / icon->getWidth()), size = scale * icon->getWidth();
    setScale(*icon, scale);
    icon->moveTo(slotX(cells_.size()), std::floor((area().height - size) / 2));
    icon->setAlpha(0);
    cells_.push_back({card, icon});

    const auto fade = startTween(*icon, 0.5);
    fade->fadeTo(1);
    fade->setDelay(0.2);
    playEffect(*this, entranceBurst(1, {icon->x() + size / 2, icon->y() + size / 2}), std::move(shown));
}

bool BattleItems::isCanReplace(uint32_t cardId) const {
    // Refuses an empty row, since replace() takes its front without a check. It also refuses ids
    // that are not vice cards of this side and the one already in play.
    return !cells_.empty() && std::ranges::count(cards_, cardId, &net::PokerFightVo::id) > 0 &&
           (!inPlay_ || inPlay_->id != cardId);
}

net::PokerFightVo BattleItems::replace(Done done) {
    // One callback for each waiting card, and one more if a card comes back. With 3 waiting and
    // one in play, 1 leaves, 2 move up and 1 enters, which makes 4.
    const Done part = afterAll(int(cells_.size()) + (inPlay_ ? 1 : 0), std::move(done));
    const Cell leaving = cells_.front();
    cells_.pop_front();

    const Done left(this, [view = leaving.view, part]() mutable {
        drop(view);
        part();
    });
    const auto exit = startTween(*leaving.view, flightSeconds(), left);
    exit->animate("x", leaving.view->x() + byStyle(100, 200) * (side_ == PLAYER ? -1 : 1));
    exit->fadeTo(0);
    for (size_t slot = 0; slot < cells_.size(); ++slot)
        startTween(*cells_[slot].view, flightSeconds(), part)->animate("x", slotX(slot));
    // Must come after the front is removed, which frees the last slot, and before inPlay_ is
    // overwritten. At the first swap inPlay_ is empty, so nothing joins the row.
    if (inPlay_) append(*inPlay_, part);
    inPlay_ = leaving.card;
    return leaving.card;
}

} // namespace modules::cardDream
