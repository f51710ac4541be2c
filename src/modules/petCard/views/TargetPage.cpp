/*
 * Builds the frame that the strengthening tabs have in common and keeps it in step with the shared
 * selection. Signals about cards put in or taken out, and about changes to the target, lead to
 * showPutins, which redraws the face and values and then lets the subclass draw its own parts
 * through showTarget. The subclass in turn fills the row of materials through needs_. Requests
 * also pass through here, so that the row is emptied only after one has really been sent.
 */
#include "modules/petCard/views/TargetPage.h"

#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/CardTexts.h"
#include "modules/petCard/PetCardIcon.h"
#include "modules/petCard/PetCardNetAction.h"
#include "modules/petCard/StrengthenLogic.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"

namespace modules::petCard {

namespace {

constexpr double cellGap = 5;
constexpr const char* valueCaptions[] = {"生命：", "法力：", "攻击：", "防御："};

class NeedCardList final : public UiHList {
public:
    NeedCardList(Kind<UiItem> cells, double width, double height) : UiHList(std::move(cells), width, height) {
        setGrid(1, cellGap);
    }
};

void giveBack(const CardRef& card) {
    StrengthenLogic::releaseMaterial(card->cardId);
}

} // namespace

// Static, because TargetPage must reserve the height before the row exists. With a note size of
// 14, icons of 60 and a gap of 8 it is 14 + 60 + 32 = 106.
double NeedCardsPage::usualHeight(const PetLayout& layout) {
    return layout.noteSize + itemIconSize() + 4 * layout.gap();
}

void NeedCardsPage::construct() {
    UiPage::construct();
    const PetLayout layout;
    Area rest = area().inset(cellGap, layout.gap() / 2);
    caption_ = layout.addNote(*this, rest, "", colours::title);
    rest.cutTop(layout.gap() / 2);
    row_ =
        add<NeedCardList>(cells<PetCardIcon>(CardCellRules{.onTap = showCardDetail, .onDoubleTap = giveBack}),
                          rest.width, rest.height);
    row_->setName("materials");
    row_->isSelectFirst = row_->isSelectItem = false;
    row_->moveTo(rest.x, rest.y);
}

void NeedCardsPage::showPutins(const std::string& tip, size_t maxCount) {
    // This is a copy, so the resize below leaves the chosen materials alone. The caption must take
    // its count before that resize.
    std::vector<int32_t> ids = PetCardLogic::materials();
    caption_->setText(tip + "(" + outOf(ids.size(), maxCount) + ")");
    maxCount_ = std::min(maxCount, PetCardLogic::MAX_MATERIALS);
    // Pads with zeros for empty cells, or cuts what is beyond the limit: two chosen cards and a
    // limit of four give {id, id, 0, 0}.
    ids.resize(maxCount_);
    row_->setData(ids);
}

void NeedCardsPage::clearList() {
    // The row keeps its number of cells, all with id 0, so the layout does not jump while waiting.
    row_->setData(std::vector<int32_t>(maxCount_));
}

void TargetPage::construct() {
    UiPage::construct();
    constexpr double faceShare = 0.48, lines = 7;
    const PetLayout layout;
    const double gap = layout.gap();
    Places places;
    Area rest = area();
    places.bar = rest.cutBottom(layout.barHeight);
    places.materials = rest.cutBottom(NeedCardsPage::usualHeight(layout), gap);
    addLineAbove(*this, places.materials);
    needs_ = add<NeedCardsPage>(places.materials);

    face_ = addCardFace(*this, rest.cutLeft(rest.width * faceShare, 2 * gap));
    face_->setName("targetCard");
    // Limits the text to the height of the face, so that both stand side by side.
    rest = rest.centred(rest.width, face_->height());
    // Seven lines: two for the head, one for each of the four values, and the rest. A height of
    // 145 gives lines of 20, a head of 40 and a last line of 25, which takes what the rounding
    // leaves.
    const double lineHeight = std::floor(rest.height / lines);
    places.head = rest.cutTop(2 * lineHeight);
    for (size_t i = 0; i < std::size(valueCaptions); ++i) {
        const Area line = rest.cutTop(lineHeight);
        values_.push_back(add<UiLabel>("", colours::white, layout.infoSize));
        place(values_.back()).left(line).centreY(line);
    }
    places.lastLine = rest;
    // Comes after needs_ and face_ are made and all places are set, so that a subclass can rely on
    // them.
    addParts(layout, places);

    face_->on(CardIcon::CARD_CLICK, this, [](Event&) { showCardDetail(PetCardLogic::target()); });
    face_->on(CardIcon::CARD_DOUBLECLICK, this, [](Event&) { StrengthenLogic::releaseAll(); });
    PetCardLinkManager::putInStreng.on(this, &TargetPage::showPutins);
    PetCardLinkManager::putOutStreng.on(this, &TargetPage::showPutins);
    PetCardLinkManager::updateCard.on(this, [this](int32_t cardId) {
        if (cardId == petCardData().strengCardId) showPutins();
    });
    // After a refusal the row shows again what is still chosen.
    PetCardLinkManager::updateCardList.on(this, [this] {
        // While an answer is awaited the row stays as clearList left it, even if the list of cards
        // changes.
        if (stage() && !PetCardNetAction::isWaiting()) showPutins();
    });
}

void TargetPage::showPutins() {
    const PetCardVo* const target = PetCardLogic::target();
    showOnFace(*face_, target);
    // The texts of CardTexts::values are matched by position, so their first four must stand in
    // the order of valueCaptions. Without a target the bare captions remain.
    for (size_t i = 0; i < values_.size(); ++i)
        values_[i]->setText(target ? CardTexts::values(*target, false)[i] : valueCaptions[i]);
    showTarget(target);
}

void TargetPage::addButton(const PetLayout& layout, const Area& bar, std::string label,
                           std::function<void()> pressed) {
    const auto button = add<YellowButton>(std::move(label), layout.titleSize);
    button->setName("strengthenCard");
    place(button).right(bar).centreY(bar);
    button->onClick(this, std::move(pressed));
}

void TargetPage::request(bool (*send)(), const std::string& question) {
    // The hero is checked when the player agrees, not when the question is put, since time passes
    // in between. If send returns false, the row keeps its cards.
    const auto agreed = [this, send] {
        if (stores::hero() && send()) needs_->clearList(); // he is gone while the line is lost
    };
    question.empty() ? agreed() : ask(this, question, agreed);
}

} // namespace modules::petCard
