// Washing equipment and recasting jewelry: the server rolls two new effects, which the player may keep.

#include "config/StaticRecords.h"
#include "modules/equip/JewelryLogic.h"
#include "modules/equip/views/ForgePages.h"
#include "net/messages/ItemMessages.h"
#include "stores/Queries.h"

namespace modules::equip {

namespace {

// Runs one page for two kinds of item: it shows the chosen item with its two effects, requests new
// ones, and shows the rolled pair beside the old until the player keeps it or the page moves on.
// WashKind carries the texts, the shelf and the flag that separates the two kinds. Equipment
// enters through putIn and its rolls through updateCZResult, jewelry through addSuspendItem and
// respondJewelry; both end in showItem and showRoll. showItem removes a shown roll, so showRoll
// calls it first and adds the preview afterwards.
struct WashKind {
    std::string_view title, wash, keep, held;
    Shelf shelf;
    // The jewelry page gets its items and replies through the jewelry signals, and empties whenever it is
    // shown. Its tick outlasts a new item, and a late reply brings the last item back.
    bool forJewelry = false;
};

WashKind equipmentWash() {
    return {"装备重铸", "　重　铸　", "　保　留　", "持有:", equipmentShelf(EquipFilterLogic::isCanCZ)};
}

WashKind jewelryRecast() {
    return {"饰品重铸",
            " 重　铸 ",
            " 保　留 ",
            "持有：",
            jewelryShelf(SuspendeBoxType::JEWELRY_CZ, JewelryLogic::isCanRecion),
            true};
}

// Writes to the first two lines, so the list needs at least two; an effect without a record gives
// a blank line instead of the text of the previous item.
void nameEffects(const ItemVo& item, const std::vector<Ref<MarkupLabel>>& lines) {
    const int32_t effects[] = {item.equipEffect1, item.equipEffect2};
    for (size_t i = 0; i < std::size(effects); ++i) {
        const auto* const row = stores::CustomPools::staticData().equipEffect.find(effects[i]);
        lines[i]->setHtmlText(row ? escapeMarkup(row->name) : " ");
    }
}

class WashPage final : public ForgePage {
public:
    WashPage(const Area& area, const WashKind& kind)
        : ForgePage(area, kind.title, {kind.shelf}), kind_(kind) {}

    void construct() override {
        ForgePage::construct();
        slots_ = addSlotPair(nextHearth(10), 2);
        addMaterials("重铸需要:", 1, {.held = kind_.held}).second->show({Formula::washMaterial});
        cashFill_ = addCashFill({});
        tip_ = addLine(nextRows(3.2), Align::centre,
                       "提示：执行保留操作后重铸属性即时生效\n　　　不执行保留操作则仍保留原有属性",
                       colours::yellow, noteSize());
        wash_ = addButton(std::string(kind_.wash), [this] { wash(); });
        // Reads id_ when pressed, so it keeps the roll of the item shown then, not of the one
        // present at construction.
        keep_ = addButton<GreenButton>(std::string(kind_.keep), [this] { EquipNetLogic::equipCZSave(id_); });
        clear();

        slots_.source->onClicked = [this] {
            slots_.source->showBox(SuspendeBoxType::EQUIP_CZ, stores::ownItem(id_));
        };
        slots_.source->onDoubleClicked = [this] { clear(); };
        slots_.result->onClicked = [this] {
            slots_.result->showBox(SuspendeBoxType::EQUIP_CZ, slots_.result->itemVo());
        };
        // Equipment stops here: the jewelry signals below are not bound for it, and its rolls go
        // straight to showRoll.
        if (!kind_.forJewelry) return void(EquipLinkManager::updateCZResult.on(this, &WashPage::showRoll));
        EquipLinkManager::respondJewelry.on(this, &WashPage::respondJewelry);
        EquipLinkManager::addSuspendItem.on(this, [this](const Ref<ItemVo>& jewel, uint32_t page) {
            if (page == SuspendeBoxType::JEWELRY_CZ) showItem(jewel->id);
        });
    }

    void addItem(const ItemVo& item) override { putIn(item.id); }
    void refreshItem() override { putIn(id_); }

private:
    void shown() override { kind_.forJewelry ? clear() : reread(); }

    // An offered roll stays until the item has its effects.
    void reread() override {
        // The roll is held in its own reference because showItem empties the slots.
        const Ref<ItemVo> roll = slots_.result->itemVo(), item{stores::ownItem(id_)};
        // An emptied page stays empty; without this check a jewelry page, which keeps its id_ in
        // clear, would fill itself again.
        if (!slots_.source->itemVo()) return;
        // A roll of 12 and 7 is dropped once the item itself has 12 and 7, because it has then
        // been kept. A missing item takes this path too, and showItem clears the page for it.
        if (!roll || !item ||
            (roll->equipEffect1 == item->equipEffect1 && roll->equipEffect2 == item->equipEffect2))
            return showItem(id_);
        showRoll(roll->equipEffect1, roll->equipEffect2, id_);
    }

    void clear() {
        // Jewelry keeps its id_, against which showRoll and respondJewelry compare a late reply;
        // for equipment the 0 turns such a reply away.
        if (!kind_.forJewelry) id_ = 0;
        slots_.clear();
        cashFill_->withdraw();
        cashFill_->untick();
        cashFill_->setOpen(kind_.forJewelry);
        wash_->setEnabled(false);
        offerKeeping(false);
    }

    // Equipment, when it is chosen and after a reply: the tick goes, and so does an offered roll.
    void putIn(int32_t id) {
        // Jewelry is shown by its own signals, so the shared calls addItem and refreshItem must
        // not touch its page.
        if (kind_.forJewelry) return;
        cashFill_->untick();
        showItem(id);
    }

    // Without a roll; the tick stays. Clears the page if the hero no longer has the item.
    void showItem(int32_t id) {
        const Ref<ItemVo> item{stores::ownItem(id)};
        if (!item) return clear();
        id_ = id;
        slots_.clear();
        slots_.source->setItemVo(item);
        nameEffects(*item, slots_.sourceLines);
        cashFill_->offer({Formula::washMaterial}, Formula::getCZCash);
        wash_->setEnabled(true);
        offerKeeping(false);
    }

    // A roll for another item than the present one is ignored. The item is read afresh first, and
    // if the hero no longer has it the page is already cleared and no preview is made.
    void showRoll(int32_t effect1, int32_t effect2, int32_t itemId) {
        if (itemId != id_) return;
        showItem(id_);
        if (!slots_.source->itemVo()) return;
        // A clone, so that the new effects do not end up on the item in the source slot, which
        // still has its old ones.
        const Ref<ItemVo> preview = slots_.source->itemVo()->clone();
        preview->equipEffect1 = effect1;
        preview->equipEffect2 = effect2;
        slots_.result->setItemVo(preview);
        nameEffects(*preview, slots_.resultLines);
        offerKeeping(true);
    }

    void respondJewelry(const net::BuildEquipReceiveVo& reply, uint32_t page) {
        if (page != SuspendeBoxType::JEWELRY_CZ || reply.eId != id_) return;
        const bool isRoll = reply.action == net::BuildEquipActionType::MSGCOMPOUND_EQUIP_WASH_SUC;
        // The ids of the first two entries are effect ids, not items. A reply with fewer than two
        // entries, or with another action, shows the item without a roll.
        if (isRoll && reply.items.size() >= 2) return showRoll(reply.items[0].id, reply.items[1].id, id_);
        showItem(id_);
    }

    // The keep button and the tip appear and vanish together; without them the wash button moves
    // to the middle of the row.
    void offerKeeping(bool flag) {
        keep_->setVisible(flag);
        tip_->setVisible(flag);
        if (flag) return placeButtons(wash_, keep_);
        place(wash_).centre(buttonRow());
    }

    // Checks possession at the moment of the tap, then lets cashFill_ decide whether the request
    // may go out.
    void wash() {
        if (!stores::ownItem(id_)) return clear();
        if (cashFill_->allows()) EquipNetLogic::equipCZ(id_);
    }

    WashKind kind_;
    SlotPair slots_;
    Ref<CashFill> cashFill_;
    Ref<MarkupLabel> tip_;
    Ref<UiButton> wash_, keep_;
};

} // namespace

Ref<ForgePage> makeWashPage(const Area& area) {
    return make<WashPage>(area, equipmentWash());
}

Ref<ForgePage> makeJewelryRecionPage(const Area& area) {
    return make<WashPage>(area, jewelryRecast());
}

} // namespace modules::equip
