/*
 * Checks how a page is reached by its id, from the root that opens the window down through nested
 * tabs. The fixture's controller listens for the root BagController and opens a window whose tabs
 * bear the ids asked for. Each page writes its id to a list when it is made, so a test can follow
 * the way taken. The controller may also decline, and then a page is reached only in a window that
 * is already open.
 */
#include "widgets/TreeStructManager.h"

#include "WidgetsTest.h"
#include "widgets/TabView.h"
#include "widgets/WindowSlot.h"

namespace widgets {

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Outlives a single test, so the fixture clears it before each.
std::vector<std::string> built; // the pages, in the order in which they were made

// A page with an inner tab for each id.
struct Page : ui::UiPage {
    Page(const ui::Area& area, std::string id, std::vector<Tab> tabs)
        : UiPage(area), id(std::move(id)), tabs(std::move(tabs)) {}
    void construct() override {
        UiPage::construct();
        built.push_back(id);
        if (!tabs.empty()) add<TabView>(area(), tabs);
    }
    std::string id;
    std::vector<Tab> tabs;
};

Tab page(const std::string& id, std::vector<Tab> inner = {}) {
    return tab<Page>("页", id, std::move(inner)).withId(id);
}

struct RoleWindow : TabWindow {
    static constexpr std::string_view NAME = "RoleWindow";
    RoleWindow()
        : TabWindow("角色", {page("RoleBasePage"), page("SkillPage"),
                             page("PuppetPage",
                                  {page("PetGrowPage"), page("PetPropertyPage", {page("BasePropertyPage"),
                                                                                 page("MainCardBag")})})}) {}
};

} // namespace

struct TreeStructManagerTest : WidgetsTest {
    WindowSlot<RoleWindow> window;
    Ref<Container> controller = make<Container>();
    bool declines = false;

    TreeStructManagerTest() {
        built.clear();
        TreeStructManager::root("BagController").on(controller.get(), [this](bool keepOpen) {
            if (!declines) window.open()->penetrateabled = keepOpen;
        });
    }
};

TEST_F(TreeStructManagerTest, OpensTheWindowAndEveryTabOnTheWay) {
    TreeStructManager::gotoElement("MainCardBag", true);
    // Each tab view makes its first page at once, so RoleBasePage, PetGrowPage and
    // BasePropertyPage are made on the way, although they do not lead to MainCardBag.
    EXPECT_THAT(built, ElementsAre("RoleBasePage", "PuppetPage", "PetGrowPage", "PetPropertyPage",
                                   "BasePropertyPage", "MainCardBag"));
    EXPECT_TRUE(window.get()->penetrateabled);

    const auto changes = record(window.get()->tabs(), {platform::events::CHANGE});
    TreeStructManager::gotoElement("PetGrowPage"); // below the tab that is selected
    TreeStructManager::gotoElement("BagController");
    EXPECT_THAT(*changes, IsEmpty());
    EXPECT_FALSE(window.get()->penetrateabled);

    declines = true;
    // The root opens nothing this time, but the window is still there, so the tab is selected all
    // the same.
    TreeStructManager::gotoElement("SkillPage");
    EXPECT_EQ(window.get()->tabs().selectIndex(), 1u);
}

TEST_F(TreeStructManagerTest, NothingOpensWithoutAWay) {
    TreeStructManager::gotoElement("PetDivinePage"); // in no tree
    TreeStructManager::gotoElement("MakeView");      // its root does not listen
    declines = true;
    TreeStructManager::gotoElement("SkillPage");
    EXPECT_FALSE(window.isOpen());
}

TEST_F(TreeStructManagerTest, AStripOfTabsTakesPartByItsButtons) {
    std::vector<Ref<ui::UiTabButton>> buttons;
    // The manager knows a strip's buttons by their buttonName.
    for (const char* id : {"BagItem_0", "BagItem_1"})
        buttons.emplace_back(make<ui::UiTabButton>())->buttonName = id;
    const auto strip = window.open()->tabs().page<Page>()->add<ui::UiTabButtons>(buttons);
    // Leaves the page that holds the strip, so gotoElement() has to select tab 0 again as well as
    // the button.
    window.get()->select(1);
    TreeStructManager::gotoElement("BagItem_1");
    EXPECT_EQ(window.get()->tabs().selectIndex(), 0u);
    EXPECT_EQ(strip->selectIndex(), 1u);

    EXPECT_TRUE(TreeStructManager::isHasElement("RoleBasePage", "BagItem_1"));
    EXPECT_FALSE(TreeStructManager::isHasElement("PuppetPage", "BagItem_1"));
}

} // namespace widgets
