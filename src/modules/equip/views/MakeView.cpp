// Making equipment from a recipe, and the list of recipes by slot and build level.

#include "config/StaticLookups.h"
#include "modules/equip/views/ForgePages.h"
#include "stores/ItemHelpers.h"
#include "widgets/Throttle.h"

namespace modules::equip {

namespace {

// The recipes of one build level: three beside the level, more on further lines.
class MakeItem final : public ListCell {
public:
    // Takes a pointer, not a value, so that each show() reads the slot selected at that moment.
    // The number pointed to must outlive the cell.
    MakeItem(double width, const int32_t* position)
        : ListCell(width, itemIconSize() + 2 * margin, "SubBg7"), position_(position) {}

private:
    static constexpr double margin = 10;
    static constexpr size_t perLine = 3;

    // Drops the old content first, so one cell can be shown for one level after another.
    void show(uint32_t level) override {
        drop(content_);
        content_ = add<UiPage>();
        // The width is shared by four columns, one for the level and three for recipes: 410 wide
        // gives columns of 102.
        const double column = std::floor(getWidth() / (perLine + 1)), line = itemIconSize() + margin;
        const auto cell = [&](size_t x, size_t y) {
            return Area(x * column, margin + y * line, column, itemIconSize());
        };
        place(content_->add<UiLabel>(std::to_string(level) + "级", colours::title, textSize()))
            .centre(cell(0, 0));
        const std::vector<int32_t> recipes = DcFilterLogic::getDcListItems(*position_, int32_t(level));
        for (size_t i = 0; i < recipes.size(); ++i) {
            const auto icon = content_->add<EquipTarget>();
            icon->setName("recipe" + std::to_string(recipes[i]));
            icon->showType(recipes[i]);
            icon->onClicked = [this, icon = icon.get(), recipe = recipes[i]] { tapped(*icon, recipe); };
            // Column 0 is left to the level. Recipe 0 goes to column 1 of the first line, recipe 2
            // to column 3, and recipe 3 to column 1 of the second line.
            place(icon).centre(cell(1 + i % perLine, i / perLine));
        }
        // Rounds up, with one line at the least for the level: 0 or 3 recipes take one line, 4
        // take two. One line gives the same height as the constructor.
        const size_t lines = std::max<size_t>((recipes.size() + perLine - 1) / perLine, 1);
        setBgSize(getWidth(), margin + lines * line);
    }

    // The first tap describes the recipe at once and starts a timer. A second tap before it runs
    // out cancels it, closes the box and raises EQUIP_ADD with the recipe's item. If no second tap
    // comes, the description is shown again when the time is up.
    void tapped(EquipTarget& icon, int32_t recipe) {
        if (platform::clock().pending(singleTap_)) {
            platform::clock().cancel(singleTap_);
            hideSuspendedBox();
            return net::raise(UiEvent::EQUIP_ADD, itemOfType(recipe));
        }
        const auto describe = [&icon, recipe] {
            icon.showBox(SuspendeBoxType::STORE_ITEM, itemOfType(recipe));
        };
        describe();
        singleTap_ = platform::clock().after(UiTurnPages::DOUBLE_TIME_INTERVAL, &icon, describe);
    }

    // Points into the MakeView that owns the list.
    const int32_t* position_; // the slot whose tab is selected
    Ref<UiPage> content_;
    platform::Clock::Timer singleTap_ = 0;
};

class MakeView final : public ForgePage {
public:
    explicit MakeView(const Area& area) : ForgePage(area, "装备打造") {}

    void construct() override {
        ForgePage::construct();
        Area hearth = nextHearth(7.4);
        name_ = addLine(hearth.cutTop(hearth.height * 0.3), Align::centre);
        slot_ = addSlot(hearth);
        attribute_ = addLine(nextRows(2), Align::centre);
        materials_ = addMaterials("打造需要:", 4).second;
        cashFill_ = addCashFill({.namesVipLevel = true, .keepsTick = true});
        button_ = addButton("　打　造　", [this] { send(); });
        button_->setName("make");
        addRecipeList();
        // Must follow the creation of the widgets, because it touches nearly all of them.
        clear();

        slot_->onClicked = [this] {
            if (recipe_) slot_->showBox(SuspendeBoxType::STORE_ITEM, itemOfType(recipe_));
        };
        EquipLinkManager::made.on(this, [this](int32_t recipe) {
            // A reply about another recipe leaves the one that the player has chosen meanwhile.
            if (recipe != recipe_) return;
            if (stage()) hideSuspendedBox();
            clear();
        });
        startThrottle(pressKey);
    }

    // An item with no static data, or with no entry in peifangtype, is passed over and the page
    // stays as it was.
    void addItem(const ItemVo& item) override {
        using stores::EquipUtil;
        const auto* const row = item.itemStaticVo();
        if (!row || !stores::CustomPools::staticData().peifangtype.find(item.type)) return;
        recipe_ = item.type;
        slot_->showType(recipe_);
        name_->setHtmlText(inQualityColour(row->itemcolor, row->name));
        const auto type = int32_t(EquipUtil::getEquipTypeValue(uint32_t(row->itemBase1)).first);
        // Level 0 gives the value of the piece as newly made.
        const std::string value = EquipUtil::getEquipValueString(type, Formula::getBaseAtt(0, recipe_));
        attribute_->setHtmlText(std::string(EquipUtil::getEquipAttString(type)) +
                                inColour(0xffea00, " +" + value));
        materials_->show(Formula::getDCResource(recipe_));
        // The price goes in as a function, so it can be worked out from recipe_ at the time it is
        // needed.
        cashFill_->offer(Formula::getDCResource(recipe_), [this] { return Formula::getDCNeedCash(recipe_); });
        button_->setEnabled(true);
    }

    // Fills the list with the build levels for the selected slot; each cell then finds its own
    // recipes.
    void refresh() override { list_->setData(DcFilterLogic::getDcConfigList(position_)); }

private:
    static constexpr const char* pressKey = "Make_BTN_OPERATE_ID";

    void addRecipeList() {
        constexpr uint32_t rowGap = 5;
        const Area room = addTitle(rightHalf(), "装备图样").inset(rowGap);
        list_ = add<ScrollList>(room, cells<MakeItem>(room.width, &position_), rowGap);
        list_->setName("recipes");
        // Rows are not selectable, since it is the icons inside them that take the taps.
        list_->isSelectFirst = list_->isSelectItem = list_->itemSelected = false;

        std::vector<Ref<UiTabButton>> buttons;
        // Button names count from 1 while EQUIP_TYPE counts from 0, so "EquipBtn1" belongs to
        // EQUIP_TYPE[0].
        for (size_t number = 1; number <= EQUIP_TYPE.size(); ++number) {
            const std::string key = "EquipBtn" + std::to_string(number);
            buttons.emplace_back(makeSideButton(key + "Normal", key + "Down"))->setName(key);
        }
        const auto tabs = add<UiTabButtons>(buttons, Layout("equip").gap(), UiFrameworkConfig::DIR_V);
        place(tabs).top(area()).centreX(sideStrip(area()));
        tabs->on(UiItem::SELECTED, this, [this, tabs = tabs.get()](Event&) {
            // Must be set before the refresh, which reads it both for the levels and, through the
            // cells' pointer, for the recipes.
            position_ = EQUIP_TYPE[tabs->selectIndex()];
            refreshNow();
            list_->toTop();
        });
    }

    // A recipe_ of 0 stands for an empty page. The offer to pay is withdrawn and closed too, so it
    // can't carry over to the next recipe.
    void clear() {
        recipe_ = 0;
        slot_->clear();
        name_->setHtmlText(" ");
        attribute_->setHtmlText(" ");
        materials_->show({});
        cashFill_->withdraw();
        cashFill_->setOpen(false);
        button_->setEnabled(false);
    }

    // The tests run from cheap to costly for the player: a recipe chosen, no press too soon, and
    // last the materials or the agreed payment. Nothing is sent unless all three pass.
    void send() {
        if (recipe_ == 0) return hint("无打造的装备");
        if (isThrottled(pressKey, "请稍后")) return;
        if (cashFill_->allows()) EquipNetLogic::equipDC(recipe_, 1);
    }

    // Starts at the first tab's slot, so the list can be filled before a tab is tapped.
    int32_t recipe_ = 0, position_ = EQUIP_TYPE[0];
    Ref<EquipTarget> slot_;
    Ref<MarkupLabel> name_, attribute_;
    Ref<MaterialList> materials_;
    Ref<CashFill> cashFill_;
    Ref<UiButton> button_;
    Ref<ScrollList> list_;
};

} // namespace

Ref<ForgePage> makeMakeView(const Area& area) {
    return make<MakeView>(area);
}

} // namespace modules::equip
