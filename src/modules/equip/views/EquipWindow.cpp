/*
 * Builds the forge's tabs and passes calls from outside on to the page that is shown. Three tabs
 * are made from tables of sub-tabs, while the second holds a single page. The hero's level and the
 * open systems are read while the tabs are built, in construct(). After that each public call goes
 * through page(), which looks the current page up anew, so no page is remembered here.
 */
#include "modules/equip/views/EquipWindow.h"

#include "modules/equip/views/ForgePages.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/MsgInfoItems.h"
#include "stores/Queries.h"
#include "widgets/FreeTabView.h"

#include <span>

namespace modules::equip {

namespace {

namespace OpenSystemLogic = openSystem::OpenSystemLogic;

struct SubTab {
    std::string_view id; // in the UI tree, where it has one there
    Ref<ForgePage> (*makePage)(const Area&);
    std::string_view normalSkin, downSkin;
    // The lowest level at which the sub-tab is shown: 31 hides it at level 30. The default of 0
    // shows it to everyone.
    uint32_t heroLevel = 0;
};

constexpr SubTab strengthenTabs[] = {
    {"Strengthen", makeStrengthen, "EquipStrengthenNormal", "EquipStrengthenDown"},
    {"Upgrade", makeUpgrade, "EquipUpgradeNormal", "EquipUpgradeDown", 31},
    {"UplevelPage", makeUplevelPage, "EquipUpNormal", "EquipUpDown", 31},
    {"Extends", makeExtends, "ExtendsBtnNormal", "ExtendsBtnDown", 50},
    {"WashPage", makeWashPage, "EquipWashNormal", "EquipWashDown", 70},
};
constexpr SubTab stoneTabs[] = {
    {"AddGem", makeAddGem, "AddGemBtnNormal", "AddGemBtnDown"},
    {"RemoveGem", makeRemoveGem, "RemoveGemBtnNormal", "RemoveGemBtnDown"},
    {"Assemble", makeAssemble, "AssembleBtnNoraml", "AssembleBtnDown"},
};
constexpr SubTab jewelryTabs[] = {
    {"JewelryStrongPage", makeJewelryStrongPage, "EquipStrengthenNormal", "EquipStrengthenDown"},
    {"JewelryRecionPage", makeJewelryRecionPage, "EquipWashNormal", "EquipWashDown"},
    {"JewelryResolvePage", makeJewelryResolvePage, "EquipResolveDown", "EquipResolveNormal"},
};

// A tab whose page consists of sub-tabs.
Tab tabOf(std::string label, std::span<const SubTab> subTabs) {
    const uint32_t level = stores::heroLevel();
    std::vector<Tab> tabs;
    // The button maker keeps a reference to its entry. That holds because the tables have static
    // storage; a span over a local array would leave it dangling.
    for (const SubTab& sub : subTabs)
        tabs.push_back(Tab{"", sub.makePage}
                           .withId(std::string(sub.id))
                           .shownIf(level >= sub.heroLevel)
                           .withButton([&sub] { return makeSideButton(sub.normalSkin, sub.downSkin); }));
    // The closure owns a copy of the list, since the local one is gone by the time a page is made.
    return {std::move(label),
            [tabs](const Area& area) { return make<FreeTabView>(area, sideStrip(area), tabs); }};
}

} // namespace

void EquipWindow::construct() {
    NormalWindow::construct();
    Area frame = area();
    // Narrows the frame by the width that sideStrip() later uses for the sub-tabs, just beyond the
    // page's right edge.
    frame.cutRight(Layout("equip").number("stripWidth"));
    tabs_ = add<TabView>(
        frame,
        std::vector<Tab>{
            tabOf("强　化", strengthenTabs).withId("StrengthenView"),
            Tab{"打　造", makeMakeView}.withId("MakeView").shownIf(OpenSystemLogic::isOpenEquipMake()),
            tabOf("宝　石", stoneTabs).withId("StoneView").shownIf(OpenSystemLogic::isOpenStone()),
            tabOf("饰　品", jewelryTabs).withId("JewelryMainView").shownIf(OpenSystemLogic::isOpenJewelry())},
        TabStyle::column);
    constexpr double badgeAlong = 0.6, badgeY = -8; // clear of the first character
    const auto badge = make<Badge>(badgeAlong, badgeY);
    tabs_->button(0).addChild(badge);
    badge->setNumId(stores::MsgInfoItems::INFO_EQUIP);
    on(events::CLOSE, this, [](Event&) { hideSuspendedBox(); });
}

// Goes down one level when the tab holds sub-tabs. A page must be current, and it must derive from
// ForgePage, as the last cast is not checked.
ForgePage& EquipWindow::page() const {
    UiPage* shown = tabs_->currentPage();
    if (const auto* const subTabs = dynamic_cast<FreeTabView*>(shown)) shown = subTabs->currentPage();
    return static_cast<ForgePage&>(*shown);
}

void EquipWindow::equipAdd(const ItemVo& item) {
    // Set before the page is told, so that code reading the shared id during addItem() or the
    // refresh finds the new item.
    equipData().curEquipId = item.id;
    page().addItem(item);
    if (item.id != 0) showBagData(); // a recipe has no id, and its list keeps its place
}

void EquipWindow::equipStoneAdd(const ItemVo& gem) {
    page().addStone(gem);
}

void EquipWindow::equipChangeSuccess() {
    // The page takes in the new record first; the lists are redrawn after it.
    page().refreshItem();
    showBagData();
}

void EquipWindow::showBagData() {
    page().refreshNow();
}

} // namespace modules::equip
