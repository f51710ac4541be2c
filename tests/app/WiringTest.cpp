// What the start connects: the hooks of the lower rooms, and the pages of the UI tree.

#include "GameTest.h"
#include "config/Common.h"
#include "config/FeatureLookups.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "net/Connections.h"
#include "net/Hint.h"
#include "net/messages/CardBattleMessages.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/GuildMessages.h"
#include "stores/BuffRoles.h"
#include "stores/CustomRoles.h"
#include "stores/PokerDreamRoles.h"
#include "stores/TaskCommonData.h"
#include "ui/UiTabs.h"
#include "widgets/LoadingView.h"
#include "widgets/Neighbours.h"
#include "widgets/Switches.h"
#include "widgets/TreeStructManager.h"

namespace {

using WiringTest = app::GameTest;

// The ids of the elements that have no others below them.
void collectLeaves(const config::Element& parent, std::vector<std::string>& ids) {
    for (const config::Element& element : parent.children()) {
        if (element.text("type") == "children") ids.push_back(element.name());
        collectLeaves(element, ids);
    }
}

bool hasSelectedTab(const platform::Container& view, std::string_view id) {
    return std::ranges::any_of(view.children(), [id](const auto& child) {
        const auto* const tab = dynamic_cast<ui::UiTabButton*>(child.get());
        if (tab && tab->buttonName == id) return tab->isSelected();
        const auto* const inner = dynamic_cast<platform::Container*>(child.get());
        return inner && inner->visible() && hasSelectedTab(*inner, id);
    });
}

// IncludeRulesTest fails for a hook that is not named here.
TEST_F(WiringTest, EveryHookOfALowerRoomIsFilledBeforeTheLogin) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    EXPECT_TRUE(config::Common::nativeAppExtentions);
    EXPECT_TRUE(config::PokerConfig::heldCard);
    EXPECT_TRUE(config::MriageStaticConfig::curMount);
    EXPECT_TRUE(config::MriageStaticConfig::isOpenDjinni);
    EXPECT_TRUE(net::showHint);
    EXPECT_TRUE(net::initLocalStorage);
    EXPECT_TRUE(net::resetDialog);
    EXPECT_TRUE(net::taskListComplete);
    EXPECT_TRUE(net::clearPokerDream);
    EXPECT_TRUE(net::clearPostBarData);
    EXPECT_TRUE(net::countAllyRequests);
    EXPECT_TRUE(net::countJoinRequests);
    EXPECT_TRUE(stores::BuffRoles::endEffect);
    EXPECT_TRUE(stores::BuffRoles::changed);
    EXPECT_TRUE(stores::CustomRoles::fulfils);
    EXPECT_TRUE(stores::CustomRoles::searchOrigin);
    EXPECT_TRUE(stores::TaskCommonData::getInstance().listCompleted.hasListeners());
    EXPECT_TRUE(stores::CustomPools::pokerDreamRoles().cleared.hasListeners());
    EXPECT_TRUE(widgets::Neighbours::guideForbidsDialog);
    EXPECT_TRUE(widgets::Neighbours::dialogTop);
    EXPECT_TRUE(widgets::Neighbours::isHighlighted);
    EXPECT_TRUE(widgets::Neighbours::isCutScenePlaying);
    EXPECT_TRUE(widgets::Neighbours::testShowFireworks);
    EXPECT_TRUE(widgets::Neighbours::removeFireworks);
    EXPECT_TRUE(widgets::ChatSoundLoading::stopRecord);
    EXPECT_TRUE(widgets::SoundSwitchIconButton::playClip);
    EXPECT_TRUE(widgets::SoundSwitchIconButton::isPlaying);
}

// The command would take the event away from it.
TEST_F(WiringTest, NoObserverListensToAnEventThatHasACommand) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    for (const auto& [id, observer] : config::Common::app->allObservers())
        for (const framework::EventEntry& entry : observer->localEvents())
            EXPECT_FALSE(config::Common::app->hasCommand(entry.event)) << id << " " << entry.event;
}

TEST_F(WiringTest, EveryPageOfTheTreeIsReachedFromAClosedWindow) {
    ASSERT_TRUE(play("wait for loginButton within 1min")); // the servers need the tables
    world.makeVeteran(*world.game->addRole("ann", "安"));
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    std::vector<std::string> pages;
    collectLeaves(config::UiTreeConfig::configXML(), pages);
    // These tabs have no id.
    for (const char* const plain : {"StoryFbPage", "ActivityListPage"})
        ASSERT_EQ(std::erase(pages, plain), 1u);
    for (const std::string& page : pages) {
        ASSERT_TRUE(play("raise close_all_window"));
        widgets::TreeStructManager::gotoElement(page);
        EXPECT_TRUE(play("wait 200ms")) << page;
        EXPECT_TRUE(hasSelectedTab(*config::Layers::get(config::Layers::UI), page)) << page;
    }
}

} // namespace
