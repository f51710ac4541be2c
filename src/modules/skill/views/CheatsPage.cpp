/*
 * Builds a column of books for each of the first active skills and lets the player learn or raise
 * the one selected. The columns share a single selection: a change in one clears the others,
 * stores the book's type in selected_ and fills the panel below. The panel's button leads to
 * learn(), which spends the book's own item if the bag has it and otherwise asks whether pages and
 * ingots may be used instead. The level and cost on display are refreshed when updateInfo is
 * raised.
 */
#include "modules/skill/views/CheatsPage.h"

#include "modules/skill/SkillCommands.h"
#include "modules/skill/SkillLogic.h"
#include "modules/skill/SkillNetLogic.h"
#include "modules/skill/views/CheatsIcon.h"
#include "stores/CustomPools.h"
#include "stores/Queries.h"
#include "stores/SkillCustomPools.h"
#include "widgets/ItemLooks.h"

namespace modules::skill {

using config::CheatsCfgVo;
using stores::CustomPools;

namespace {

// Learning and raising are different requests, and level 0 is what marks a book as not learned.
void requestNextLevel(int32_t type) {
    if (CheatsLogic::levelOf(type) > 0)
        SkillCheatsNetAction::uplevelCheats(type);
    else
        SkillCheatsNetAction::learnCheats(type);
}

// A cost with ingots means that the pages fall short, so the question names the ingots; with 0
// ingots it names the number of pages.
std::string questionFor(const CheatsLogic::Substitute& cost, bool learned) {
    const std::string verb = learned ? "升级" : "学习";
    if (cost.ingots > 0)
        return "经文残页不足，还需消耗" + std::to_string(cost.ingots) + "元宝，确定" + verb + "该秘籍？";
    return "需要消耗" + std::to_string(cost.pages) + "张经文残页" + verb + "此秘籍，确定" + verb + "？";
}

// The bag may have changed while the question was up. If the book's level has, the price that the player
// agreed to no longer holds.
void payWithPages(int32_t type, int32_t levelWhenAsked) {
    if (!bookRow(type) || CheatsLogic::levelOf(type) != levelWhenAsked) return;
    // The substitute is worked out again from the present state. Nothing is sent if there is none
    // by now or the hero can't pay the ingots.
    const auto cost = CheatsLogic::substituteFor(*bookRow(type));
    if (cost && affords(Price::ingots(cost->ingots))) requestNextLevel(type);
}

} // namespace

void CheatsPage::construct() {
    constexpr auto count = int32_t(stores::SkillCustomPools::ACTIVESKILLNUM);
    UiPage::construct();
    const double gap = Layout("skill").gap();
    Area rest = area();
    panel_ = add<LearnPanel>(rest.cutBottom(LearnPanel::usualHeight(), gap), "CheatsPage_levelUpBtn",
                             Callback<>(this, &CheatsPage::learn));
    // The gaps between the columns are taken off before dividing. Four columns in a width of 410
    // with gaps of 10 would be (410 - 30) / 4 = 95 wide.
    const double width = std::floor((rest.width - (count - 1) * gap) / count);
    const Ids& skillIds = CustomPools::skills().skillsID;
    // With fewer skills than columns the rest of the width stays empty, because the column width
    // is that of the full count.
    for (int32_t i = 0; i < std::min(count, skillIds.size()); ++i)
        addColumn(rest.cutLeft(width, gap), skillIds[i]);

    // The opening selection goes to the first column that has any books, as a skill's list may be
    // empty.
    const auto first =
        std::ranges::find_if(columns_, [](const auto& list) { return list->data().size() > 0; });
    if (first != columns_.end()) (*first)->setSelectIndex(0);
    SkillCheatsManager::updateInfo.on(this, &CheatsPage::showBook);
}

void CheatsPage::addColumn(Area area, int32_t skillId) {
    const Area title = area.cutTop(ListHeader::usualHeight(), Layout("skill").gap());
    place(add<Background>("TitleBg")).fill(title);
    place(add<MarkupLabel>(CustomPools::skills().getSkill(skillId)->getSkillName() +
                               inColour(colours::white, "·") + inColour(colours::red, "秘籍"),
                           colours::yellow))
        .centre(title);

    const auto list = columns_.emplace_back(add<SkillList>(area, SkillList::Entries::books));
    list->setName("books" + std::to_string(columns_.size()));
    // Left on, this would have the lists choose rows of their own, while the page allows one
    // selection across the columns.
    list->isSelectFirst = false;
    list->setData(CustomPools::skills().staticCheats[skillId]);
    // The listener needs to know which column changed. A plain pointer will do, since columns_
    // holds the list.
    list->on(events::CHANGE, this, [this, column = list.get()](Event&) { onSelect(*column); });
}

void CheatsPage::onSelect(const SkillList& list) {
    // Clearing a list below gives it the index -1. Should that raise CHANGE again, the call ends
    // here and doesn't wipe the new selection.
    if (list.selectIndex() < 0) return;
    for (const auto& other : columns_)
        if (other.get() != &list) other->setSelectIndex(-1);
    selected_ = list.selectedData;
    showBook();
}

void CheatsPage::showBook() {
    const CheatsCfgVo* const book = bookRow(selected_);
    if (!book) return;
    const int32_t level = CheatsLogic::levelOf(selected_), item = CheatsLogic::nextItem(*book);
    const std::string cost = CheatsLogic::isAtTopLevel(*book) ? inColour(colours::red, "已达到最高等级")
                                                              : inItemColour(item, itemName(item));
    const std::string score = "秘籍战斗力：" + std::to_string(CheatsLogic::scoreOf(*book));
    panel_->show({.heading = bookName(*book) + "    " +
                             bookLevel(*book, Layout("skill", "martial").colour("levelColor")) + "    " +
                             inColour(colours::yellow, score),
                  .description = book->getDes(level),
                  .terms = "升级消耗：" + cost,
                  .learned = level > 0});
}

void CheatsPage::learn() {
    const CheatsCfgVo* const book = bookRow(selected_);
    if (!book) return;
    // The order matters: a book at its top level has no next item to look for, and the item itself
    // is preferred to its substitute.
    if (CheatsLogic::isAtTopLevel(*book)) return hint("该秘籍已达到最高等级");
    if (stores::countInBag(CheatsLogic::nextItem(*book)) > 0) return requestNextLevel(selected_);
    const auto cost = CheatsLogic::substituteFor(*book);
    if (!cost) return hint("缺少所需的秘籍");
    const int32_t level = CheatsLogic::levelOf(selected_);
    // Type and level are copied, because the selection can move on while the question is up. The
    // answer then still concerns the book that was asked about.
    ask(this, questionFor(*cost, level > 0), [type = selected_, level] { payWithPages(type, level); });
}

} // namespace modules::skill
