#include "modules/equip/views/EquipWindow.h"

#include "modules/equip/views/ForgePages.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/MsgInfoItems.h"

#include <span>

namespace modules::equip {

namespace {

namespace OpenSystemLogic = openSystem::OpenSystemLogic;

struct SubTab {
    std::string_view id; // in the UI tree, where it has one there
    Ref<ForgePage> (*makePage)(const Area&);
    std::string_view normalSkin, downSkin;
    uint32_t heroLevel = 0;
};

constexpr SubTab strengthenTabs[] = {
    {"Strengthen", makeStrengthen, "StrengthenBtnNorml1", "StrengthenBtnDown1"},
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
    {"JewelryStrongPage", makeJewelryStrongPage, "StrengthenBtnNorml1", "StrengthenBtnDown1"},
    {"JewelryRecionPage", makeJewelryRecionPage, "EquipWashNormal", "EquipWashDown"},
    {"JewelryResolvePage", makeJewelryResolvePage, "EquipResolveDown", "EquipResolveNormal"},
};

// A tab's page that consists of sub-tabs. Their pages are made when they are first selected.
class SubTabPages final : public UiTabPages {
public:
    SubTabPages(const Area& area, std::span<const SubTab> tabs)
        : UiTabPages({}, std::vector<Ref<UiPage>>(tabs.size()), Layout("equip").gap(), UiFrameworkConfig::DIR_V),
          area_(area),
          tabs_(tabs) {}

    void construct() override {
        UiTabPages::construct();
        const uint32_t level = stores::hero() ? stores::hero()->level : 0;
        for (const SubTab& tab : tabs_) {
            const auto& button = buttons_.emplace_back(makeSideButton(tab.normalSkin, tab.downSkin));
            button->buttonName = tab.id;
            button->setName(std::string(tab.id));
            button->setVisible(level >= tab.heroLevel);
        }
        initUi();
        const Point strip = sideStripOrigin(area_);
        moveTabButton(strip.x, strip.y);
    }

    void setSelectIndex(uint32_t index) override {
        if (!pages_.at(index)) pages_[index] = tabs_[index].makePage(area_);
        UiTabPages::setSelectIndex(index);
    }

private:
    Area area_;
    std::span<const SubTab> tabs_;
};

Tab tabOf(std::string label, std::span<const SubTab> subTabs) {
    return tab<SubTabPages>(std::move(label), subTabs);
}

} // namespace

void EquipWindow::construct() {
    NormalWindow::construct();
    Area frame = area();
    frame.cutRight(Layout("equip").number("stripWidth"));
    tabs_ = add<TabView>(
        frame,
        std::vector<Tab>{
            tabOf("强　化", strengthenTabs).withId("StrengthenView"),
            Tab{"打　造", makeMakeView}.withId("MakeView").shownIf(OpenSystemLogic::isOpenEquipMake()),
            tabOf("宝　石", stoneTabs).withId("StoneView").shownIf(OpenSystemLogic::isOpenStone()),
            tabOf("饰　品", jewelryTabs).withId("JewelryMainView").shownIf(OpenSystemLogic::isOpenJewelry())},
        TabStyle::column);
    const auto badge = tabs_->button(0).add<Badge>();
    badge->setNumId(stores::MsgInfoItems::INFO_EQUIP);
    on(events::CLOSE, this, [](Event&) { hideSuspendedBox(); });
}

ForgePage& EquipWindow::page() const {
    UiPage* shown = tabs_->currentPage();
    if (const auto* const subTabs = dynamic_cast<SubTabPages*>(shown)) shown = subTabs->currentPage();
    return static_cast<ForgePage&>(*shown);
}

void EquipWindow::equipAdd(const ItemVo& item) {
    equipData().curEquipId = item.id;
    page().addItem(item);
    if (item.id != 0) showBagData(); // a recipe has no id, and its list keeps its place
}

void EquipWindow::equipStoneAdd(const ItemVo& gem) {
    page().addStone(gem);
}

void EquipWindow::equipChangeSuccess(int32_t code) {
    page().refreshItem(code);
    showBagData();
}

void EquipWindow::showBagData() {
    page().reloadLists();
}

} // namespace modules::equip
