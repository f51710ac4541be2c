// Inheriting: passes the strengthening of one item on to another of its kind.

#include "config/events/EquipEventList.h"
#include "modules/equip/views/ForgePages.h"
#include "stores/BagLinks.h"
#include "stores/Queries.h"

namespace modules::equip {

namespace {

// Holds two items by id: source_ gives its strengthening and target_ receives it, with 0 for an
// empty slot. The inherited id_ is not used, so the page listens for item updates itself.
class Extends final : public ForgePage {
public:
    explicit Extends(const Area& area)
        : ForgePage(area, "装备继承", {equipmentShelf(EquipFilterLogic::isCanJC)}) {}

    void construct() override {
        ForgePage::construct();
        slots_ = addSlotPair(nextHearth(13.2), 1);
        addMaterials("继承需要:", 1).second->show({Formula::getJCNeedResource()});
        cashFill_ = addCashFill({.vipOnly = false, .shortageHint = "数量不足"});
        button_ = addButton("　继　承　", [this] { inherit(); });
        // Must come after the price offer and the button are made, because redraw() uses both.
        redraw();

        slots_.source->onClicked = [this] { empty(source_); };
        slots_.result->onClicked = [this] { empty(target_); };
        EquipLinkManager::inherited.on(this, &Extends::refreshItem);
        stores::BagLinkManager::updateItem.on(this, [this] {
            if (stage()) redraw();
        });
    }

    void addItem(const ItemVo& item) override {
        // The source is filled first, then the target; with both full, the source is replaced.
        // Items 5, 7 and 9 added in turn give 5 and 7, then 9 and 7.
        const bool asSource = source_ == 0 || target_ != 0;
        if (item.id == (asSource ? target_ : source_)) return hint("这个装备已添加");
        // Tests the pair as it would be after the change, with 0 for a slot that is still empty.
        const auto refusal = asSource ? refusalOf(item.id, target_) : refusalOf(source_, item.id);
        if (!refusal.empty()) return hint(refusal);
        (asSource ? source_ : target_) = item.id;
        redraw();
    }

    void refreshItem() override {
        source_ = target_ = 0;
        redraw();
    }

private:
    // Until a slot changes, the list offers every item.
    void shown() override {
        redraw();
        // Has to follow redraw(), which writes the ids of both slots here.
        equipData().extend1Id = equipData().extend2Id = 0;
    }

    // Returns the reason against the pair, or an empty text if there is none. The check for set
    // gems looks at the source alone.
    static std::string_view refusalOf(int32_t source, int32_t target) {
        const ItemVo* const item = stores::ownItem(source);
        if (item && item->isHasStone()) return "请先摘掉这个装备上的宝石";
        return Formula::isOkExtends(source, target);
    }

    void empty(int32_t& slot) {
        slot = 0;
        redraw();
        net::raise(config::EquipEventList::EQUIP_CLEAR);
    }

    void redraw() {
        const ItemVo *const source = stores::ownItem(source_), *const target = stores::ownItem(target_);
        // An id whose item is no longer owned falls back to 0, both here and in the shared data.
        equipData().extend1Id = source_ = source ? source->id : 0;
        equipData().extend2Id = target_ = target ? target->id : 0;
        slots_.clear();
        if (target) slots_.result->showType(target->type);
        if (source) {
            slots_.source->showType(source->type);
            slots_.sourceLines[0]->setHtmlText("强化+" + std::to_string(source->level));
        }
        button_->setEnabled(source && target);
        // The new level and the price need both items, so with one missing the offer is taken
        // back.
        if (!source || !target) return cashFill_->withdraw();
        slots_.resultLines[0]->setHtmlText("强化+" +
                                           std::to_string(Formula::getJCNewLevel(source_, target_)));
        cashFill_->offer({Formula::getJCNeedResource()}, Formula::getJCNeedCash);
    }

    void inherit() {
        if (!stores::ownItem(source_) || !stores::ownItem(target_)) return redraw();
        // They may have been worked on since they were put in.
        if (const auto refusal = refusalOf(source_, target_); !refusal.empty()) return hint(refusal);
        if (!cashFill_->allows()) return;
        // Keeps the two ids by value, so the answer to the question below applies to the pair it
        // was asked about.
        const auto send = [source = source_, target = target_] { EquipNetLogic::equipJC(source, target); };
        if (!Formula::isSubColor(source_, target_)) return send();
        ask(this, {.text = "继承之后颜色会降低，是否继续?", .buttons = YES_NO}, send);
    }

    int32_t source_ = 0, target_ = 0;
    SlotPair slots_;
    Ref<CashFill> cashFill_;
    Ref<UiButton> button_;
};

} // namespace

Ref<ForgePage> makeExtends(const Area& area) {
    return make<Extends>(area);
}

} // namespace modules::equip
