// Combines several gems into one of the next grade.

#include "config/StaticLookups.h"
#include "modules/equip/views/ForgePages.h"
#include "stores/Queries.h"
#include "stores/VipLevel.h"

namespace modules::equip {

namespace {

// Works on one gem of the bag. The inherited id_ names its record and type_ its type; both are 0
// while nothing is chosen.
class Assemble final : public ForgePage {
public:
    explicit Assemble(const Area& area)
        : ForgePage(area, "宝石合成", {{"可操作宝石", EquipFilterLogic::getAttackStone}}) {}

    void construct() override {
        ForgePage::construct();
        slots_ = addSlotPair(nextHearth(11), 1);
        attributes_ = addLine(nextPanel(2.8), Align::centre, " ", colours::green);
        count_ = addField(nextPanel(2.8), "需要数量:");
        cashFill_ = addCashFill({.vipOnly = false, .shortageHint = "数量不足"});
        one_ = addButton("　合　成　", [this] { assembleOne(); });
        all_ = addButton("　一键合成　", [this] { assembleAll(); });
        placeButtons(one_, all_);

        slots_.source->onClicked = [this] { clear(); };
        slots_.result->onClicked = [this] { describeProduct(); };
    }

    // Also called by reread() for the gem already chosen, so it rebuilds the whole bench from the
    // record. id_ and type_ are set first because the price function and showCount() read them.
    void addItem(const ItemVo& gem) override {
        id_ = gem.id;
        type_ = gem.type;
        slots_.clear();
        slots_.source->showType(type_);
        slots_.sourceLines[0]->setHtmlText(inItemColour(type_, itemName(type_)));
        const int32_t product = Formula::getComboStoneNewType(type_), need = Formula::getComboStoneNum(id_);
        // A gem whose successor has no item data leaves the result slot empty and switches the
        // button for a single combination off.
        const bool hasProduct = config::ItemConfig::getItemStaticData(product) != nullptr;
        if (hasProduct) {
            slots_.result->showType(product);
            slots_.resultLines[0]->setHtmlText(inItemColour(product, itemName(product)));
        } else {
            hint(escapeMarkup(itemName(type_)) + "已到顶级");
        }
        attributes_->setHtmlText(hasProduct ? gemAttributeText(type_) + "   -   " + gemAttributeText(product)
                                            : " ");
        // The price function reads id_ when it is called, so it follows a later choice without a
        // new closure.
        cashFill_->offer({{type_, need}}, [this] { return Formula::getComboStoneNeedCash(id_); });
        one_->setEnabled(hasProduct && need > 0);
        // Comes after one_ is set, because showCount() derives the state of all_ from it.
        showCount();
    }

private:
    void shown() override { clear(); }
    void reread() override {
        if (const ItemVo* const gem = stores::ownItem(id_)) return addItem(*gem);
        clear();
    }
    // Runs when the bag changes too, as the page has a shelf, so the count and the button for all
    // keep up with it.
    void refresh() override {
        ForgePage::refresh();
        showCount();
    }
    int32_t held() const { return stores::countInBag(type_); }

    void showCount() {
        if (!stores::ownItem(id_)) return clear();
        const int32_t need = Formula::getComboStoneNum(id_);
        // Needed first, then held: with 3 needed and 2 in the bag the line reads "3/2", with the 2
        // marked.
        count_->setHtmlText(std::to_string(need) + "/" + redIf(need > held(), held()));
        // Combining all has no ingots to fall back on, so a full set must be in the bag. A single
        // combination may start with fewer.
        all_->setEnabled(one_->enabled() && need <= held());
    }

    void clear() {
        id_ = type_ = 0;
        slots_.clear();
        attributes_->setHtmlText(" ");
        count_->setHtmlText(" ");
        cashFill_->withdraw();
        cashFill_->setOpen(false);
        one_->setEnabled(false);
        all_->setEnabled(false);
    }

    void describeProduct() {
        const ItemVo* const gem = stores::ownItem(id_);
        const Ref<ItemVo> product = itemOfType(type_ + 1);
        if (!gem || !product->itemStaticVo()) return;
        // The box shows the product with the same binding as the chosen gem.
        product->isBind = gem->isBind;
        slots_.result->showBox(SuspendeBoxType::STORE_ITEM, product);
    }

    void assembleOne() {
        if (!stores::ownItem(id_)) return clear();
        if (stores::CustomPools::bagCustomItems().isFull()) return hint("您的背包已满！");
        // Asked last, because it may put a hint of its own on the screen.
        if (cashFill_->allows()) EquipNetLogic::stoneCombo(type_ + 1);
    }

    void assembleAll() {
        constexpr int32_t vipLevelNeeded = 8;
        if (stores::vipLevel() < vipLevelNeeded) return hint("VIP8开启一键合成");
        const int32_t need = Formula::getComboStoneNum(id_), product = type_ + 1;
        // Whole sets only: 11 held at 3 each make 3 products and leave 2 gems. The test of need
        // keeps the division from meeting a zero.
        const int32_t count = need > 0 ? held() / need : 0;
        if (count == 0) return hint("数量不足");
        const std::string text =
            "是否一次合成" + std::to_string(count) + "个" + escapeMarkup(itemName(product));
        // Product and count are captured by value, so a yes sends what the question named even if
        // the choice or the bag has changed since.
        ask(this, {.text = text, .title = "一键合成", .buttons = YES_NO},
            [product, count] { EquipNetLogic::stoneCombo(product, count); });
    }

    int32_t type_ = 0;
    SlotPair slots_;
    Ref<MarkupLabel> attributes_, count_;
    Ref<CashFill> cashFill_;
    Ref<UiButton> one_, all_;
};

} // namespace

Ref<ForgePage> makeAssemble(const Area& area) {
    return make<Assemble>(area);
}

} // namespace modules::equip
