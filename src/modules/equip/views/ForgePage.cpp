/*
 * Lays out what the forge's pages have in common: a title and a workbench on the left, shelves of
 * items on the right. A page calls ForgePage::construct() first and then takes strips off the
 * bench, so the order of its calls is the order on the screen. A double tap on a shelf's cell
 * sends the item out as an event or through EquipLinkManager, not straight to the page. Changes
 * come back through three hooks: shown() when the page comes on stage, reread() when its item is
 * updated, and refresh() for the lists.
 */
#include "modules/equip/views/ForgePage.h"

#include "modules/bag/BagTurnPages.h"
#include "stores/BagLinks.h"
#include "stores/Queries.h"

namespace modules::equip {

namespace {

// The heights that a page asks for should add up to no more than this. The page for combining gems
// uses 11 + 2.8 + 2.8 + 3.4 = 20.
constexpr double benchRows = 20;

double gap() {
    return Layout("equip").gap();
}

class ShelfItem final : public bag::BagItem {
public:
    explicit ShelfItem(const Shelf& shelf) : shelf_(shelf) {}

    void setData(uint32_t itemId) override {
        BagItem::setData(itemId);
        const Ref<ItemVo> item = itemVo();
        if (!item) return;
        setColorFrame(int32_t(item->color));
        setInRoleEquip(stores::CustomPools::roleCustomsItmes().isEquipInRole(item->id));
        // An item that the shelf does not accept is still listed, but disabled: doubleClicked()
        // ignores it, while clicked() can still show its details.
        setEnabled(!shelf_.accepts || shelf_.accepts(*item));
    }

    void clicked() override {
        // A greyed jewel gets the plain jewelry box in place of the one that belongs to the
        // shelf's action.
        const bool isGreyedJewel = !enabled() && holdsJewelry();
        const uint32_t type = isGreyedJewel ? uint32_t(SuspendeBoxType::JEWELRY) : shelf_.boxType;
        if (const Ref<ItemVo> item{stores::ownItem(id())})
            showSuspendedBox(make<SuspendeBoxVo>(type, this, item));
    }

    void doubleClicked() override {
        // Looked up again, because the item may have left the hero's possession since the cell was
        // filled.
        const Ref<ItemVo> item{stores::ownItem(id())};
        if (!item || !enabled()) return;
        hideSuspendedBox();
        // Jewelry goes out with the box type, which tells the kinds of work apart. Other items are
        // raised as an event, for a gem or for the item to work on.
        if (holdsJewelry()) return EquipLinkManager::addSuspendItem(item, shelf_.boxType);
        const bool isGemToSet = shelf_.boxType == SuspendeBoxType::EQUIP_STRONG;
        net::raise(isGemToSet ? UiEvent::EQUIP_STONE_ADD : UiEvent::EQUIP_ADD, item);
    }

private:
    bool holdsJewelry() const {
        // Relies on the jewelry types between these two being consecutive, with no other type
        // among them.
        return shelf_.boxType >= SuspendeBoxType::JEWELRY_QH && shelf_.boxType <= SuspendeBoxType::JEWELRY_FJ;
    }

    Shelf shelf_;
};

} // namespace

Shelf equipmentShelf(bool (*accepts)(const ItemVo&)) {
    return {"可操作装备", EquipFilterLogic::getQHData, accepts};
}

Shelf jewelryShelf(uint32_t boxType, bool (*accepts)(const ItemVo&)) {
    return {"可操作饰品", EquipFilterLogic::getJewelryArr, accepts, boxType};
}

Ref<UiTabButton> makeSideButton(std::string_view normalSkin, std::string_view downSkin) {
    return make<UiTabButton>(skin(normalSkin), skin(downSkin), nullptr, skin(downSkin));
}

Area sideStrip(const Area& page) {
    constexpr double frameWidth = 4;
    // Starts just outside the page: with a right edge at 600, the strip begins at 604.
    return {page.right() + frameWidth, page.y, Layout("equip").number("stripWidth"), page.height};
}

void ForgePage::SlotPair::clear() const {
    source->clear();
    result->clear();
    for (const auto& line : sourceLines) line->setHtmlText(" ");
    for (const auto& line : resultLines) line->setHtmlText(" ");
}

void ForgePage::construct() {
    LivePage::construct();
    const Area leftHalf = area().cutLeft(std::floor(getWidth() / 2));
    place(add<Background>("SubBg20")).fill(rightHalf());
    bench_ = addTitle(leftHalf, title_).inset(gap(), 0);
    // Cut off before the row height is worked out, so the bench's rows share what is left above
    // the buttons.
    buttonRow_ = bench_.cutBottom(Layout("equip").number("buttonRow"));
    rowHeight_ = bench_.height / benchRows;
    addShelves();
    // Without shelves there are no lists to keep up to date.
    if (!grids_.empty()) follow(stores::BagLinkManager::updateBag, stores::BagLinkManager::updateItem);
    // Updates of other items are ignored, and so are those that come while the page is off stage.
    // By default shown() rereads the item on return.
    stores::BagLinkManager::updateItem.on(this, [this](int32_t id) {
        if (id == id_ && stage()) reread();
    });
}

void ForgePage::addShelves() {
    Area rest = rightHalf();
    // The shelves share the height equally. The test for an empty list avoids a division by zero.
    const double share = shelves_.empty() ? 0 : std::floor(rest.height / double(shelves_.size()));
    for (const Shelf& shelf : shelves_) {
        const Area area = addTitle(rest.cutTop(share), shelf.title).inset(gap(), 0);
        // Each cell maker holds its own copy of the shelf, so cells made later do not depend on
        // the loop variable.
        const Kind<bag::BagItem> cells = [shelf] { return Ref<bag::BagItem>(make<ShelfItem>(shelf)); };
        grids_.push_back(add<bag::BagTurnPages>(area, bag::ItemPosType::BAG, cells));
        // The grid is already in the list here, so a count of 1 means the first one.
        grids_.back()->setName(grids_.size() == 1 ? "shelf" : "gemShelf");
    }
}

void ForgePage::refresh() {
    // Grid i belongs to shelf i, as addShelves() adds them in the same order.
    for (size_t i = 0; i < grids_.size(); ++i) grids_[i]->setData(shelves_[i].list());
}

void ForgePage::onStageChanged(bool onStage) {
    // Cleared on entering and on leaving, so no page starts with the choice of another. shown()
    // comes afterwards and may set the ids again.
    equipData().curEquipId = equipData().extend1Id = equipData().extend2Id = 0;
    if (onStage) shown();
    LivePage::onStageChanged(onStage);
}

Area ForgePage::nextRows(double rows) {
    // Rounded down to whole units: 2.8 rows of 21.3 take 59, not 59.64.
    return bench_.cutTop(std::floor(rows * rowHeight_));
}

Area ForgePage::nextPanel(double rows, std::string_view skinKey) {
    // The panel is drawn a little smaller than its strip, which leaves a space between neighbours.
    const Area panel = nextRows(rows).inset(0, gap() / 4);
    place(add<Background>(skinKey)).fill(panel);
    return panel.inset(gap() * 1.5, gap() / 2);
}

Area ForgePage::rightHalf() const {
    // Rounded like the left half, so the two never overlap: a width of 801 gives 400 each.
    return area().cutRight(std::floor(getWidth() / 2));
}

Area ForgePage::addTitle(Area area, std::string_view text) {
    const Area bar = area.cutTop(Layout("equip").number("titleHeight"), gap() / 2);
    place(add<Background>("TitleBg")).fill(bar);
    addLine(bar, Align::centre, std::string(text), colours::title);
    // The area was passed by value, so the caller's own copy still includes the bar.
    return area;
}

Ref<MarkupLabel> ForgePage::addLine(const Area& row, Align align, std::string markup, uint32_t colour,
                                    uint32_t size) {
    const auto label = add<MarkupLabel>(std::move(markup), colour, size);
    place(label).centreY(row).left(row);
    if (align == Align::centre) place(label).centreX(row);
    return label;
}

Ref<MarkupLabel> ForgePage::addField(const Area& row, std::string caption, uint32_t valueColour) {
    const auto first = addLine(row, Align::left, std::move(caption), colours::title);
    const auto value = addLine(row, Align::left, " ", valueColour);
    place(value).rightOf(first, gap() / 2);
    return value;
}

Ref<EquipTarget> ForgePage::addSlot(const Area& area, std::string name) {
    const auto slot = add<EquipTarget>(4, skin("ForgeSlot"));
    slot->setName(std::move(name));
    slot->setSize(itemIconSize(), itemIconSize());
    place(slot).centre(area);
    return slot;
}

ForgePage::SlotPair ForgePage::addSlotPair(Area area, uint32_t lines) {
    const double lineHeight = noteSize() + gap() / 2;
    // In a tall panel the lines stay close to their items.
    area = area.centred(area.width, std::min(area.height, 1.5 * itemIconSize() + lines * lineHeight));
    // Takes the slots' part off the top and leaves the text lines in area. With icons of 60 and
    // one line of 20, a tall panel is first reduced to 110, of which the slots get 90.
    Area slots = area.cutTop(area.height - lines * lineHeight);
    place(add<Background>("ForgeArrow")).centre(slots);
    SlotPair pair;
    // cutLeft() shrinks the area, so the source must be placed first; the result then gets the
    // remaining right half.
    pair.source = addSlot(slots.cutLeft(slots.width / 2));
    pair.result = addSlot(slots, "resultSlot");
    for (uint32_t i = 0; i < lines; ++i) {
        Area row = area.cutTop(lineHeight);
        const Area left = row.cutLeft(row.width / 2);
        pair.sourceLines.push_back(addLine(left, Align::centre, " ", colours::yellow, noteSize()));
        pair.resultLines.push_back(addLine(row, Align::centre, " ", colours::yellow, noteSize()));
    }
    return pair;
}

std::pair<Ref<MarkupLabel>, Ref<MaterialList>> ForgePage::addMaterials(std::string heading, uint32_t rows,
                                                                       MaterialList::Style style) {
    constexpr double rowsPerLine = 1.25, margins = 0.9;
    // One row more than the materials, for the heading. For one material this is 2 * 1.25 + 0.9 =
    // 3.4 rows of the bench.
    Area panel = nextPanel((rows + 1) * rowsPerLine + margins);
    const auto label =
        addLine(panel.cutTop(panel.height / (rows + 1)), Align::left, std::move(heading), colours::title);
    return {label, add<MaterialList>(panel.inset(gap(), 0), rows, style)};
}

Ref<CashFill> ForgePage::addCashFill(CashFill::Rules rules) {
    constexpr double rows = 3.4;
    return add<CashFill>(nextPanel(rows), rules);
}

// addButton() centres each button in the same row, so two of them lie on top of each other until
// this sets them side by side.
void ForgePage::placeButtons(const Ref<UiButton>& left, const Ref<UiButton>& right) const {
    placeRow({left, right}, 2 * gap()).centre(buttonRow_);
}

} // namespace modules::equip
