// The base of the forge's pages. The left half is the workbench, which a page fills from the top down in
// rows; the right half lists the items that it works on.
#pragma once

#include "modules/equip/EquipData.h"
#include "modules/equip/EquipFilterLogic.h"
#include "modules/equip/EquipNetLogic.h"
#include "modules/equip/views/ForgeCells.h"

namespace modules::equip {

// A grid of the hero's items on the right half.
struct Shelf {
    std::string_view title;
    ItemIds (*list)();
    bool (*accepts)(const ItemVo&) = nullptr; // other items are greyed; null accepts all
    // The detail box that a tap opens. A double tap does what the button of that box does.
    uint32_t boxType = SuspendeBoxType::EQUIP_HC;
};

Shelf equipmentShelf(bool (*accepts)(const ItemVo&));
Shelf jewelryShelf(uint32_t boxType, bool (*accepts)(const ItemVo&) = nullptr);

// A picture tab for the strip at the window's right edge.
Ref<UiTabButton> makeSideButton(std::string_view normalSkin, std::string_view downSkin);
// That strip, beside the area of a page.
Area sideStrip(const Area& page);

class ForgePage : public LivePage {
public:
    void construct() override;

    virtual void addItem(const ItemVo&) {}
    virtual void addStone(const ItemVo&) {}
    // A reply has come while this page is shown, whichever page asked.
    virtual void refreshItem() { reread(); }

protected:
    // Two slots with an arrow between them.
    struct SlotPair {
        Ref<EquipTarget> source, result;
        std::vector<Ref<MarkupLabel>> sourceLines, resultLines; // below the slots
        void clear() const;
    };

    ForgePage(const Area& area, std::string_view title, std::vector<Shelf> shelves = {})
        : LivePage(area), title_(title), shelves_(std::move(shelves)) {}

    virtual void shown() { reread(); } // each time that its tab is selected
    virtual void reread() {}           // the record of what it works on may have changed
    void refresh() override;           // the lists

    int32_t id_ = 0; // the item that it works on

    // The next strip of the workbench. The bench is 20 rows high on every screen.
    Area nextRows(double rows);
    // The same, on a panel; the result lies within its margins.
    Area nextPanel(double rows, std::string_view skinKey = "ForgePanel");
    Area nextHearth(double rows) { return nextPanel(rows, "ForgeHearth"); }
    // The strip at the bottom, for buttons. It is not part of the 20 rows.
    Area buttonRow() const { return buttonRow_; }
    Area rightHalf() const;
    // Adds a title bar at the top of an area, and returns what lies below it.
    Area addTitle(Area area, std::string_view text);

    enum class Align { left, centre };
    Ref<MarkupLabel> addLine(const Area& row, Align align, std::string markup = " ",
                             uint32_t colour = colours::white, uint32_t size = textSize());
    // A caption at the left of a row, and the label for its value after it.
    Ref<MarkupLabel> addField(const Area& row, std::string caption, uint32_t valueColour = colours::white);
    Ref<EquipTarget> addSlot(const Area& area, std::string name = "sourceSlot");
    SlotPair addSlotPair(Area area, uint32_t lines);
    // A panel with a heading, which is returned too, and room for `rows` materials.
    std::pair<Ref<MarkupLabel>, Ref<MaterialList>> addMaterials(std::string heading, uint32_t rows,
                                                                MaterialList::Style style = {});
    Ref<CashFill> addCashFill(CashFill::Rules rules);
    template <class Button = YellowButton>
    Ref<UiButton> addButton(std::string label, std::function<void()> pressed) {
        const auto button = add<Button>(std::move(label), textSize());
        place(button).centre(buttonRow_);
        button->onClick(this, std::move(pressed));
        return button;
    }
    void placeButtons(const Ref<UiButton>& left, const Ref<UiButton>& right) const;

private:
    void onStageChanged(bool onStage) override;
    void addShelves();

    std::string_view title_;
    std::vector<Shelf> shelves_;
    std::vector<Ref<UiTurnPages>> grids_;
    Area bench_, buttonRow_;
    double rowHeight_ = 0;
};

} // namespace modules::equip
