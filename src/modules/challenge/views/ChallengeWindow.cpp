/*
 * Builds the tabs of the window from one table and guards the hero's room against being left by
 * accident. A tab's index is its row in tabRows, so button, badge, page and number are all found
 * through the same position. Callers outside use tab numbers, which select() and isShown()
 * translate. Both leaving the rooms tab and closing the window ask first while isInRoom() holds.
 */
#include "modules/challenge/views/ChallengeWindow.h"

#include "modules/cardDream/DreamBuild.h"
#include "modules/challenge/views/demon/SimpleChallengePage.h"
#include "modules/challenge/views/rodeo/RodeoBuild.h"
#include "modules/challenge/views/rooms/MultiplayerPage.h"
#include "modules/challenge/views/story/StoryFbPage.h"
#include "modules/openSystem/ChallengeTab.h"
#include "modules/puzzle/PuzzlePage.h"
#include "stores/MsgInfoItems.h"
#include "stores/MultiplayerPools.h"
#include "stores/Queries.h"

namespace modules::challenge {

using openSystem::ChallengeTab;
using stores::MsgInfoItems;

namespace {

// Gives page classes the signature of TabRow::makePage, so that they can stand in the table beside
// plain functions such as puzzle::makePuzzlePage.
template <class Page>
Ref<UiPage> makePage(const Area& area) {
    return make<Page>(area);
}

struct TabRow {
    int32_t number;
    std::string_view treeId;
    int32_t badge;
    Ref<UiPage> (*makePage)(const Area&);
};

// In the order of their numbers.
// clang-format off
const std::vector<TabRow> tabRows = {
    {ChallengeTab::STORY, "", MsgInfoItems::INFO_CHALLENGE_LRM, makePage<StoryFbPage>},
    {ChallengeTab::DICE_BOARD, "PuzzlePage", MsgInfoItems::INFO_CHALLENGE_NTG, puzzle::makePuzzlePage},
    {ChallengeTab::RANKING, "RodeoBuild", MsgInfoItems::INFO_CHALLENGE_TZB, makePage<RodeoBuild>},
    {ChallengeTab::DEMON_RECORD, "ChallengeWindow_SimpleChallengePage", MsgInfoItems::INFO_CHALLENGE_XML, makePage<SimpleChallengePage>},
    {ChallengeTab::CARD_DREAM, "PokerDreamBuild", MsgInfoItems::INFO_CHALLENGE_XMY, cardDream::makeDreamBuild},
    {ChallengeTab::ROOMS, "ChallengeWindow_MultiplayerPage", MsgInfoItems::INFO_CHALLENGE_DRFB, makePage<MultiplayerPage>},
};
// clang-format on

bool isInRoom() {
    return stores::MultiplayerPools::roomInfoId > 0;
}

// Asks before the hero's room is left for another tab.
class ChallengeView final : public TabView {
public:
    using TabView::TabView;

    void setSelectIndex(uint32_t index) override {
        // Drops unknown indices and a second click on the open tab, which would otherwise bring up
        // the question about the room. Before the first selection there is no page, so index 0
        // still passes.
        if (index >= tabRows.size() || (currentPage() && index == selectIndex())) return;
        if (!currentPage() || tabRows[selectIndex()].number != ChallengeTab::ROOMS || !isInRoom())
            return TabView::setSelectIndex(index);
        // The switch happens in the callback, so the old tab stays selected until the question is
        // answered. The base class is called by name, because the override would ask again.
        ask(this, {.text = "是否要退出房间?", .buttons = YES_NO},
            [this, index] { TabView::setSelectIndex(index); });
    }
};

} // namespace

void ChallengeWindow::construct() {
    NormalWindow::construct();
    std::vector<Tab> tabs;
    for (const TabRow& row : tabRows) {
        const auto& [label, level] = ChallengeTab::of(row.number);
        // The level hides a button but leaves its tab in the list, so that indices keep matching
        // tabRows.
        tabs.push_back(Tab{std::string(label), row.makePage}
                           .withId(std::string(row.treeId))
                           .shownIf(stores::heroLevel() >= level));
    }
    tabs_ = add<ChallengeView>(area(), std::move(tabs), TabStyle::column);
    const double badgeLeft = -0.2, badgeTop = UiConfig::isLarge() ? -13 : -6; // clear of the label
    for (uint32_t i = 0; i < tabRows.size(); ++i)
        tabs_->button(i).add<Badge>(badgeLeft, badgeTop)->setNumId(tabRows[i].badge);

    // The card dream's own tabs stand below the frame.
    tabs_->on(events::CHANGE, this, [this, whole = Area(tabs_->frame())](Event&) {
        Area frame = whole;
        if (isShown(ChallengeTab::CARD_DREAM)) frame.cutBottom(cardDream::buttonRowHeight());
        place(&tabs_->frame()).fill(frame);
    });
}

void ChallengeWindow::select(int32_t number) {
    // An unknown number gives the index tabRows.size(), which ChallengeView::setSelectIndex()
    // ignores.
    tabs_->setSelectIndex(uint32_t(std::ranges::find(tabRows, number, &TabRow::number) - tabRows.begin()));
}

bool ChallengeWindow::isShown(int32_t number) const {
    // The page is tested first, because no tab counts as shown before one has been selected.
    return tabs_->currentPage() && tabRows[tabs_->selectIndex()].number == number;
}

void ChallengeWindow::closeHandler() {
    if (!isInRoom()) return close();
    ask(this, {.text = "关闭窗口会退出房间，是否退出?", .buttons = YES_NO}, [this] { close(); });
}

} // namespace modules::challenge
