// Breaks a piece of jewelry down into materials.

#include "modules/equip/views/JewelryPage.h"
#include "stores/ItemHelpers.h"
#include "widgets/Panels.h"
#include "widgets/TextAreas.h"

namespace modules::equip {

namespace {

class JewelryResolvePage final : public JewelryPage {
public:
    // The box type does more than label the shelf: the base compares it with the page number of
    // each chosen piece and each reply, and ignores those for other pages.
    explicit JewelryResolvePage(const Area& area)
        : JewelryPage(area, "饰品分解",
                      jewelryShelf(SuspendeBoxType::JEWELRY_FJ, JewelryLogic::isCanResolve)) {}

    void construct() override {
        constexpr uint32_t nominalSize = 14; // of the list of what it yields
        JewelryPage::construct();
        Area hearth = nextHearth(7.4);
        name_ = addLine(hearth.cutTop(hearth.height * 0.3), Align::centre);
        addJewelSlot(hearth);
        Area values = nextPanel(3.8);
        attribute_ = addLine(values.cutTop(values.height / 2), Align::left, " ", colours::yellow);
        attempts_ = addField(values, "强化次数：", colours::green);
        Area panel = nextPanel(5.8);
        const auto caption = add<UiLabel>("分解获得：", colours::title, textSize());
        place(caption).left(panel).top(panel);
        // The caption's width is cut off first, so the list of yields starts to its right.
        panel.cutLeft(caption->width());
        yield_ = addScrollText(*this, panel, nominalSize);
        addLine(nextRows(3), Align::centre, "只有饰品类装备可以分解！\n  装备分解以后不可再生", colours::red,
                noteSize());
        addButton<RedButton>(" 分　解 ", [this] { resolve(); });
    }

private:
    // The id can be ignored: the base has already held back a reply about another piece than the
    // one in the slot.
    void respondJewelry(int32_t) override { putIn(0); }

    // Called by the base's putIn() with the piece just looked up. Null blanks all four texts, so
    // nothing of the last piece remains.
    void redraw(const ItemVo* jewel) override {
        using stores::EquipUtil;
        if (!jewel) {
            for (const auto& label : {name_, attribute_, attempts_}) label->setHtmlText(" ");
            return yield_->setText(" ");
        }
        name_->setHtmlText(inQualityColour(int32_t(jewel->color), itemName(jewel->type)) + "  +" +
                           std::to_string(jewel->getJewelryStrengthSusLevvel()));
        attribute_->setHtmlText(std::string(EquipUtil::getEquipAttString(jewel->baseAttType)) + "：" +
                                EquipUtil::getEquipValueString(jewel->baseAttType, jewel->baseAttValue));
        attempts_->setHtmlText(attemptsText(*jewel));
        std::string lines;
        // One line for each material, in that item's colour, such as its name followed by " x3"
        // for a count of 3.
        for (const auto& [type, count] : JewelryLogic::resolveYield(*jewel))
            lines += inItemColour(type, itemName(type) + " x" + std::to_string(count)) + "\n";
        yield_->setText(lines);
    }

    // An empty refusal means that the piece may be broken down; otherwise its text is shown and no
    // question is asked.
    void resolve() {
        if (!jewel()) return;
        if (const auto refusal = JewelryLogic::resolveRefusal(*jewel()); !refusal.empty())
            return hint(refusal);
        // The id is fixed when the question is put. If the slot holds another piece by the time of
        // the answer, or none, nothing is sent, so a piece the player was not asked about is never
        // destroyed.
        ask(this, "饰品分解后会删除，是否确定分解？", [this, id = jewel()->id] {
            if (jewel() && jewel()->id == id) EquipNetLogic::jewelryResolve(id);
        });
    }

    // Made once in construct(); redraw() changes their text alone.
    Ref<MarkupLabel> name_, attribute_, attempts_;
    Ref<UiVScrollTextArea> yield_;
};

} // namespace

Ref<ForgePage> makeJewelryResolvePage(const Area& area) {
    return make<JewelryResolvePage>(area);
}

} // namespace modules::equip
