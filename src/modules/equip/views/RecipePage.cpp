// Upgrading and raising the required level: both turn an item into the product of its recipe.

#include "config/StaticLookups.h"
#include "modules/equip/views/ForgePages.h"
#include "stores/Queries.h"

namespace modules::equip {

namespace {

// All that sets the two pages apart; RecipePage has no other knowledge of which one it is. Mind
// the arguments: product takes an item type, while materials, cash and send take the id of an item
// that the hero has.
struct RecipeKind {
    std::string_view title, heading, topOfLine, button;
    std::string_view note = {};
    bool (*accepts)(const ItemVo&);
    int32_t (*product)(int32_t itemType);
    Formula::Materials (*materials)(int32_t itemId);
    Formula::Cash (*cash)(int32_t itemId);
    void (*send)(int32_t itemId);
    // In turn: put "+level" after names, pass keepsTick on to the cash offer, and test the hero's
    // level before sending.
    bool namesLevels = false, keepsTick = false, checksHeroLevel = false;
};

// Leaves checksHeroLevel off, so send() does not compare levels for this kind.
constexpr RecipeKind upgrade = {.title = "装备进阶",
                                .heading = "进阶需要:",
                                .topOfLine = "已到顶级，不能进阶",
                                .button = "　进　化　",
                                .note = "进阶不会失败",
                                .accepts = EquipFilterLogic::isCanJH,
                                .product = Formula::getJHNewType,
                                .materials = Formula::getJHResource,
                                .cash = Formula::getJHCash,
                                .send = EquipNetLogic::equipJH,
                                .namesLevels = true,
                                .keepsTick = true};

// Has no note, so the page leaves that line out and gives its room to the slots.
constexpr RecipeKind uplevel = {.title = "装备升级",
                                .heading = "升级需要:",
                                .topOfLine = "已到顶级，不能升级",
                                .button = "　升　级　",
                                .accepts = EquipFilterLogic::isCanSJ,
                                .product = Formula::getSJNewType,
                                .materials = Formula::getSJResource,
                                .cash = Formula::getSJCash,
                                .send = EquipNetLogic::equipSJ,
                                .checksHeroLevel = true};

class RecipePage final : public ForgePage {
public:
    RecipePage(const Area& area, const RecipeKind& kind)
        : ForgePage(area, kind.title, {equipmentShelf(kind.accepts)}), kind_(kind) {}

    void construct() override {
        ForgePage::construct();
        // The slots take 9.4 rows without a note, or 7.6 with one, whose line takes the other 1.8.
        // Both add up to 9.4, so what follows starts at the same height.
        slots_ = addSlotPair(nextHearth(kind_.note.empty() ? 9.4 : 7.6), 1);
        if (!kind_.note.empty())
            addLine(nextRows(1.8), Align::centre, std::string(kind_.note), colours::green);
        std::tie(heading_, materials_) = addMaterials(std::string(kind_.heading), 4);
        cashFill_ = addCashFill({.keepsTick = kind_.keepsTick});
        button_ = addButton(std::string(kind_.button), [this] { send(); });
        // Comes after the widgets are made, because it uses them.
        clear();

        slots_.source->onClicked = [this] { clear(); };
        slots_.result->onClicked = [this] { slots_.result->showBox(SuspendeBoxType::STORE_ITEM, predict()); };
    }

    void addItem(const ItemVo& item) override {
        // Set first, since predict() and the price function find the item through id_.
        id_ = item.id;
        // Empties the result side as well, so no product of the last item remains if this one has
        // none.
        slots_.clear();
        slots_.source->showType(item.type);
        slots_.sourceLines[0]->setHtmlText(nameOf(item.type, int32_t(item.color), item.level));
        const Ref<ItemVo> product = predict();
        if (product) {
            slots_.result->showType(product->type);
            slots_.resultLines[0]->setHtmlText(
                nameOf(product->type, itemQuality(product->type), product->level));
        }
        // Tells apart the two reasons for having no product. If a next type exists, the heading
        // says that the item's level falls short; if none does, that the item is at the top of its
        // line.
        const bool hasNext = config::ItemConfig::getItemStaticData(kind_.product(item.type)) != nullptr;
        heading_->setHtmlText(product ? kind_.heading : hasNext ? "装备强化等级未满足条件" : kind_.topOfLine);
        button_->setEnabled(product != nullptr);
        materials_->show(kind_.materials(id_));
        cashFill_->offer(kind_.materials(id_), [this] { return kind_.cash(id_); });
    }

private:
    // Runs the item through addItem() again, so that a change in its record gives a new product,
    // materials and price.
    void reread() override {
        if (const ItemVo* const item = stores::ownItem(id_)) return addItem(*item);
        clear();
    }

    std::string nameOf(int32_t type, int32_t quality, int32_t level) const {
        return inQualityColour(quality,
                               itemName(type) + (kind_.namesLevels ? "+" + std::to_string(level) : ""));
    }

    // What the held item would become; null if it cannot be worked on.
    Ref<ItemVo> predict() const {
        const ItemVo* const item = stores::ownItem(id_);
        if (!item || !kind_.accepts(*item)) return nullptr;
        const Ref<ItemVo> product = itemOfType(kind_.product(item->type));
        // A product type without static data means that the line ends here.
        if (!product->itemStaticVo()) return nullptr;
        product->isBind = item->isBind;
        product->stones = item->stones;
        // Must come before the values below, which are worked out from the new level. The kinds of
        // attribute carry over from the old item, but their values do not.
        product->level = Formula::getJHNewLevel(id_, product->type);
        product->baseAttType = item->baseAttType;
        product->baseAttType1 = item->baseAttType1;
        product->baseAttValue = Formula::getBaseAtt(product->level, product->type);
        // The last argument asks for the second attribute's value.
        product->baseAttValue1 = Formula::getBaseAtt(product->level, product->type, 2);
        return product;
    }

    // Puts the heading back too, as addItem() may have replaced it with a reason for refusal.
    void clear() {
        id_ = 0;
        slots_.clear();
        heading_->setHtmlText(kind_.heading);
        materials_->show({});
        cashFill_->withdraw();
        cashFill_->setOpen(false);
        button_->setEnabled(false);
    }

    // Predicts afresh, since the item may have changed since it was shown. With no product any
    // more, the page is redrawn instead of sending.
    void send() {
        const Ref<ItemVo> product = predict();
        if (!product) return reread();
        if (!cashFill_->allows()) return;
        const int32_t levelNeeded = product->itemStaticVo()->req_userlevel;
        // A product that needs level 60 is refused to a hero of level 59 and allowed at 60. The
        // test is passed over while there is no hero record.
        if (kind_.checksHeroLevel && stores::hero() && levelNeeded > int32_t(stores::hero()->level))
            return hint(std::to_string(levelNeeded) + "级才能升级此装备");
        kind_.send(id_);
    }

    // A reference, so the kind must outlive the page; the two constants above do.
    const RecipeKind& kind_;
    SlotPair slots_;
    Ref<MarkupLabel> heading_;
    Ref<MaterialList> materials_;
    Ref<CashFill> cashFill_;
    Ref<UiButton> button_;
};

} // namespace

Ref<ForgePage> makeUpgrade(const Area& area) {
    return make<RecipePage>(area, upgrade);
}

// Same page class as makeUpgrade(), so a change to RecipePage affects both.
Ref<ForgePage> makeUplevelPage(const Area& area) {
    return make<RecipePage>(area, uplevel);
}

} // namespace modules::equip
