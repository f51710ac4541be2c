/*
 * Builds the card dream's page: four sub-pages, with their tab buttons in a row along the lower
 * edge. The fight and award buttons are tied to counters in MsgInfoItems, which the answers to the
 * requests sent at the end of construct bring up to date. The page itself waits for no answer.
 */
#include "modules/cardDream/DreamBuild.h"

#include "modules/cardDream/PokerNetAction.h"
#include "modules/cardDream/views/AwardPage.h"
#include "modules/cardDream/views/DreamRankPage.h"
#include "modules/cardDream/views/ExplainPage.h"
#include "modules/cardDream/views/FightPage.h"
#include "stores/MsgInfoItems.h"
#include "widgets/FreeTabView.h"
#include "widgets/NewDay.h"

namespace modules::cardDream {

using stores::MsgInfoItems;

namespace {

// Gives back a maker, not a button. Label and counter are captured by value because the button is
// made after this call has returned.
Kind<UiTabButton> badgedButton(std::string label, int32_t counter) {
    return [=] {
        const auto button = make<BlueTabButton4>(label, fontSize());
        button->setNumId(counter);
        return button;
    };
}

template <class Page>
Tab subTab(const std::string& label, std::string treeId, int32_t counter = 0) {
    // The id is what TreeStructManager::gotoElement looks for; a refused fight leads to
    // "PokerFightPage" that way.
    return tab<Page>(label).withId(std::move(treeId)).withButton(badgedButton(label, counter));
}

struct DreamBuild final : UiPage {
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        const Layout layout("cardDream");
        Area pages = area().inset(layout.gap());
        const Area buttons = pages.cutBottom(layout.number("tabRow"), layout.gap());
        add<FreeTabView>(
            pages, buttons,
            std::vector{subTab<ExplainPage>(" 说 明 ", "PokerExplainPage"),
                        subTab<FightPage>(" 战 斗 ", "PokerFightPage", MsgInfoItems::INFO_DREAMBOSS_FIGHT),
                        subTab<AwardPage>(" 领 奖 ", "PokerAwardPage", MsgInfoItems::INFO_DREAMBOSS_AWARD),
                        subTab<DreamRankPage>(" 排 行 ", "PokerRankPage")});
        PokerNetAction::getActive();
        PokerNetAction::getBubble();
        PokerNetAction::getFightCount();
        // The number of challenges is asked for again when a new day begins while the page exists.
        onNewDay(this, [] { PokerNetAction::getFightCount(); });
    }
};

} // namespace

Ref<UiPage> makeDreamBuild(const Area& area) {
    return make<DreamBuild>(area);
}

// Has to agree with the cuts in construct: a row of 40 and gaps of 6 take 52, one gap below the
// buttons and one above.
double buttonRowHeight() {
    const Layout layout("cardDream");
    return layout.number("tabRow") + 2 * layout.gap();
}

} // namespace modules::cardDream
