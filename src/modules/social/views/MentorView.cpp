/*
 * Builds the shared row and table of the mentorship pages and gathers the pages under one set of
 * side tabs. A MentorTable asks the server for its list through SocialNetAction, and when
 * updateList announces the answer it passes the ids from the matching store to its grid. An
 * operateList signal makes it ask again. The stores belong to mentorship(), not to the table, so
 * withStore() finds the right one for both filling and clearing.
 */
#include "modules/social/views/MentorView.h"

#include "modules/chat/MenuLogic.h"
#include "modules/social/views/Pages.h"
#include "widgets/ServerPages.h"

namespace modules::social {

namespace {

// Calls a function with the store of a list.
template <class Function>
void withStore(MentorList list, Function function) {
    // Callers pass a lambda with an auto parameter, so the stores need no common type, only the
    // members used here, ids() and clear().
    switch (list) {
    case MentorList::ships:
        return function(mentorship().ships);
    case MentorList::invites:
        return function(mentorship().invites);
    case MentorList::teachers:
        return function(mentorship().teachers);
    case MentorList::students:
        return function(mentorship().students);
    }
}

Tab boardTab(MentorList board) {
    // The board is captured by value because the tab may build its page after this function has
    // returned.
    return {"", [board](const Area& area) { return makeBoardPage(area, board); }};
}

} // namespace

// MentorRow

MentorRow::MentorRow(Columns columns)
    : ColumnRow(std::move(columns), Layout("social", "mentor").number("rowHeight"), "SubBg27", "SubBg28") {}

void MentorRow::construct() {
    ColumnRow::construct();
    // The bound is inclusive: indices 0 to 4 are laid out, so the columns given to a row need at
    // least five entries, as bondColumns has.
    for (size_t i = 0; i <= actionColumn; ++i) {
        label(i).setTextSize(smallFont());
        place(Ref<UiLabel>(&label(i))).centre(cell(i));
    }
}

void MentorRow::confirm(const std::string& markup, int32_t operation) {
    // The id is read when the question is asked, not when it is answered, so a row that has
    // meanwhile been given another player does not redirect the operation.
    ask(this, markup, [operation, id = int32_t(data())] { SocialNetAction::mentorOperate(operation, id); });
}

void MentorRow::showBond(const net::MentorShipVo* bond, const std::string& relation) {
    if (!bond) return setTexts({});
    // Four texts for five columns: the last one, actionColumn, is left to the concrete row.
    setTexts({bond->name, levelText(bond->level), relation, std::to_string(bond->score)});
}

void MentorRow::showBondMenu(const net::MentorShipVo* bond) {
    constexpr size_t relationColumn = 2;
    if (!bond) return;
    // The relation is taken from the label that showBond() filled, so the menu gets the same
    // wording as the row.
    chat::MenuLogic::showMentorMiniMenu({stores::partnerOf(*bond), bond->name, bond->level},
                                        &label(relationColumn), label(relationColumn).text(),
                                        chat::MenuLogic::MentorList::bonds);
}

// MentorTable

void MentorTable::construct() {
    constexpr uint32_t mostRows = 11;
    UiPage::construct();
    Area rest = area();
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), gap() / 2), columns_);
    place(add<Background>("SubBg9")).fill(rest);
    GridOptions options = spacedList();
    options.maxRows = mostRows;
    list_ = add<SocialPages>(rest, rows_(columns_), options,
                             [this](int32_t page, int32_t rows) { request(page, rows); });
    list_->setName("mentorList");

    MentorShipManager::updateList.on(this, [this](MentorList list, int32_t page) {
        // The signal carries the list it concerns; answers for other lists are ignored.
        if (list == which_) withStore(list, [&](auto& store) { list_->pageArrived(store.ids(), page); });
    });
    MentorShipManager::operateList.on(this, [this](MentorList list) {
        if (list != which_) return;
        list == MentorList::ships ? requestFirst() : list_->reload();
    });
    // This comes last because requestFirst() uses list_.
    requestFirst();
}

void MentorTable::dispose(bool flag) {
    // The check keeps a repeated dispose from emptying a store that a newer table of the same list
    // may have filled since.
    if (!disposed()) withStore(which_, [](auto& store) { store.clear(); });
    UiPage::dispose(flag);
}

void MentorTable::requestFirst() {
    // The answer brings all bonds, so that turning their pages asks for nothing.
    if (which_ == MentorList::ships) return SocialNetAction::requestMentorShip(1, int32_t(list_->row()));
    // The other lists go through the grid, whose callback, request(), picks the server call.
    list_->requestPage(1);
}

void MentorTable::request(int32_t page, int32_t rows) const {
    switch (which_) {
    case MentorList::ships:
        return;
    case MentorList::invites:
        return SocialNetAction::requestShipInvite(page, rows);
    case MentorList::teachers:
        return SocialNetAction::requestTeacherList(page, rows);
    case MentorList::students:
        return SocialNetAction::requestStudentList(page, rows);
    }
}

std::string moralityText() {
    return captioned("师德点数：", outOf(mentorship().curMentorScore, mentorship().maxMentorScore));
}

Ref<UiPage> makeMentorShipPage(const Area& area) {
    const auto page = make<UiPage>(area);
    addSideTabs(
        *page,
        {pictureTab({"", makeMasterPage}, "bondsTab", "MentorShipNormal", "MentorShipDown"),
         pictureTab(boardTab(MentorList::teachers), "mastersTab", "GetMasterNormal", "GetMasterDown"),
         pictureTab(boardTab(MentorList::students), "disciplesTab", "GetDiscipleNormal", "GetDiscipleDown"),
         pictureTab({"", makeAwardPage}, "benefitsTab", "MentorAwardNormal", "MentorAwardDown")});
    return page;
}

} // namespace modules::social
