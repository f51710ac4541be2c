/*
 * Fills the button bar of the card pop-up and lets one button do two jobs. On the strengthen page
 * it chooses or releases the card, elsewhere it sends it to work or to rest. workLabel works out
 * the label from the current state, and pressWork compares it with the label on the button before
 * acting. The tutorial takes the same path through pressWork.
 */
#include "modules/petCard/views/CardDetailAlert.h"

#include "modules/openSystem/OpenSystemLogic.h"
#include "modules/petCard/LineupLogic.h"
#include "modules/petCard/PetGuide.h"
#include "modules/petCard/StrengthenLogic.h"
#include "widgets/TreeStructManager.h"

namespace modules::petCard {

namespace {

constexpr std::string_view guideName = "CardDetailPage";

bool onStrengthenPage() {
    return petCardData().curPetIndex == PetTab::strengthen;
}

// Releasing the target releases its materials with it, while a material leaves alone. False means
// refused, and the pop-up stays open.
bool toggleChoice(const PetCardVo& card) {
    if (!StrengthenLogic::isChosen(card.cardId)) return StrengthenLogic::choose(card);
    if (card.cardId != petCardData().strengCardId) return StrengthenLogic::releaseMaterial(card.cardId);
    StrengthenLogic::releaseAll();
    return true;
}

bool toggleWork(const PetCardVo& card) {
    if (card.position > 0) return LineupLogic::sendToRest(card);
    if (!LineupLogic::putToWork(card, "辅卡上阵位已满")) return false;
    finishPetStep({Step::GUIDE_PET_SIX, Step::GUIDE_PET_THIRTEEN}, guideName);
    return true;
}

} // namespace

void CardDetailAlert::addButtons(const PetLayout& layout, const Area& bar) {
    // Only the label depends on this; both wordings open the same page.
    const bool fliesUp = card_->star >= int64_t(card_->getStaticInfo()->star_limit) &&
                         openSystem::OpenSystemLogic::isOpenDjinni();
    const auto level = add<YellowButton>("  升 级  ", layout.titleSize);
    work_ = add<YellowButton>(workLabel(*card_), layout.titleSize);
    const auto star = add<YellowButton>(fliesUp ? "  飞 升  " : "  升 星  ", layout.titleSize);
    spread({level, work_, star}, bar);
    work_->setVisible(card_->cardId > 0);

    level->onClick(this, [this] { strengthen("PetLevelUpPage"); });
    star->onClick(this, [this] { strengthen("PetStarUpPage"); });
    work_->onClick(this, &CardDetailAlert::pressWork);
    GuideManager::execute.on(this, [this] {
        if (isGuided()) GuideView::show(*work_, "点击上阵", guideName);
    });
    GuideManager::nextGuide.on(this, [this] {
        if (isGuided()) pressWork();
    });
}

std::string CardDetailAlert::workLabel(const PetCardVo& card) const {
    if (onStrengthenPage()) return StrengthenLogic::isChosen(card.cardId) ? "  卸 下  " : "  使 用  ";
    return card.position > 0 ? "  下 阵  " : "  上 阵  ";
}

// The tutorial points only at "  上 阵  ".
bool CardDetailAlert::isGuided() const {
    return (atPetStep(Step::GUIDE_PET_SIX) || atPetStep(Step::GUIDE_PET_THIRTEEN)) && card_->cardId > 0 &&
           card_->position == 0 && !onStrengthenPage();
}

// The page is opened first, since a change of tab empties the selection.
void CardDetailAlert::strengthen(std::string_view pageId) {
    // Opening the other page or telling the pages may close this pop-up, so the reference keeps it
    // alive until closeRender.
    const Ref<CardDetailAlert> alive(this);
    TreeStructManager::gotoElement(pageId);
    if (const PetCardVo* const card = PetCardLogic::card(card_->cardId))
        StrengthenLogic::replaceTarget(*card);
    closeRender();
}

// An answer may have done meanwhile what the button says.
void CardDetailAlert::pressWork() {
    const Ref<CardDetailAlert> alive(this);
    const CardRef card(PetCardLogic::card(card_->cardId));
    // If the button says "上阵" but the card has taken a position meanwhile, workLabel now gives
    // "下阵"; the press then only closes the pop-up instead of sending the card to rest. A refused
    // action leaves it open.
    if (!card || work_->label() != workLabel(*card) ||
        (onStrengthenPage() ? toggleChoice(*card) : toggleWork(*card)))
        closeRender();
}

} // namespace modules::petCard
