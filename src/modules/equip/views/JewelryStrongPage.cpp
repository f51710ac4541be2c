// Tries the next star of a piece of jewelry, or clears its stars so that they can be tried again.

#include "modules/equip/views/JewelryPage.h"
#include "widgets/Stars.h"

namespace modules::equip {

namespace {

// Asks, and sends if the hero has the ingots at the moment of his answer.
void confirm(const platform::Object* owner, std::string question, int64_t ingots,
             std::function<void()> send) {
    // The price is fixed when the question is put, so the player is tested against the sum he was
    // quoted.
    ask(owner, std::move(question), [ingots, send = std::move(send)] {
        if (affords(Price::ingots(ingots))) send();
    });
}

// Shares its state with the chance box through jewelryData(). redraw() writes the piece's id to
// coinItem, the box writes the choice to coinType, and showOption() and tryStar() read it back.
class JewelryStrongPage final : public JewelryPage {
public:
    explicit JewelryStrongPage(const Area& area)
        : JewelryPage(area, "饰品强化", jewelryShelf(SuspendeBoxType::JEWELRY_QH)) {}

    void construct() override {
        JewelryPage::construct();
        Area hearth = nextHearth(7.4);
        // Kept as an area because the row of stars is built anew with each redraw.
        starRow_ = hearth.cutBottom(hearth.height * 0.3);
        addJewelSlot(hearth.cutLeft(itemIconSize(), 2 * Layout("equip").gap()));
        const double line = hearth.height / 3;
        attempts_ = addField(hearth.cutTop(line), "强化次数：", colours::green);
        current_ = addField(hearth.cutTop(line), "当前：");
        next_ = addField(hearth, "下级：", colours::green);
        addLine(nextRows(1.4), Align::centre, "强化失败将永久失去该星的强化属性", colours::red, noteSize());
        addChancePanel(nextPanel(3.9));
        materials_ = addMaterials("强化消耗:", 3, {.times = " x", .coloured = true}).second;
        addLine(nextRows(1.4), Align::centre, "强化清除后，装备可重新强化！", colours::yellow, noteSize());
        const auto clear = addButton<RedButton>("强化清除", [this] { clearStars(); });
        placeButtons(clear, addButton("开始强化", [this] { tryStar(); }));

        // The chance box calls this after storing a choice, which is how the new option gets onto
        // the page.
        jewelryData().coinBackFun.on(this, &JewelryStrongPage::showOption);
    }

private:
    void addChancePanel(Area panel) {
        const auto button = add<BlueButton2>("使用元宝\n增加几率", noteSize());
        button->setName("extraChance");
        place(button).right(panel).centreY(panel);
        rate_ = addField(panel.cutTop(panel.height / 2), "成功几率:", colours::green);
        option_ = addLine(panel, Align::left, " ", colours::white, noteSize());
        button->onClick(this, [this, anchor = button.get()] {
            // Without a piece the box would have nothing to describe, as its rows take the piece
            // from coinItem.
            if (!jewel()) return hint("请先选择需要强化的饰品");
            showSuspendedBox(make<SuspendeBoxVo>(SuspendeBoxType::JEWELRY_CAST, anchor));
        });
    }

    // Puts in the piece that the reply names. The base lets a reply through when the slot is empty
    // too, so the piece can come back to an emptied page.
    void respondJewelry(int32_t itemId) override { putIn(itemId); }

    // Both shared fields are set before showOption() reads them. Each redraw puts the option back
    // to 0, so after a reply an extra chance must be chosen again.
    void redraw(const ItemVo* jewel) override {
        jewelryData().coinItem = jewel ? jewel->id : 0;
        jewelryData().coinType = 0;
        // Dropped rather than reused, since the number of stars differs from piece to piece. An
        // empty page has none.
        drop(stars_);
        showOption();
        attempts_->setHtmlText(jewel ? attemptsText(*jewel) : "0/10");
        rate_->setHtmlText(platform::numberText(jewel ? JewelryLogic::baseRate(*jewel) : 0) + "%");
        materials_->show(jewel ? JewelryLogic::starMaterials(*jewel) : Formula::Materials());
        current_->setHtmlText(jewel ? attributeText(jewel->baseAttType, jewel->baseAttValue) : " ");
        next_->setHtmlText(
            jewel ? attributeText(jewel->baseAttType, toInt(Formula::getJewelryNextPropValue(*jewel))) : " ");
        if (jewel) showStars(*jewel);
    }

    void showStars(const ItemVo& jewel) {
        // A piece with a total of 10 shows 10 stars; one with 40 would show the first 32.
        constexpr int32_t most = 32; // one bit tells of each
        const int32_t count = std::min(jewel.getJewelryTotalLevel(), most);
        stars_ = add<StarNumBar>(count, Layout("equip").gap() / 2);
        for (int32_t star = 1; star <= count; ++star)
            stars_->setStarStatus(star, jewel.getJewelryStrengthStatu(star));
        place(stars_).centre(starRow_);
    }

    void showOption() {
        if (!jewel()) return option_->setHtmlText(" ");
        // A reference on purpose: the option fitted to the base rate is written back, so tryStar()
        // prices and sends the same option that the page shows.
        int32_t& option = jewelryData().coinType;
        option = JewelryLogic::getRealJewelryType(JewelryLogic::baseRate(*jewel()), option);
        option_->setHtmlText(JewelryLogic::getDescStr(*jewel(), option));
    }

    // A reply can change the page while a question is up. The request then stays unsent.
    std::function<void()> ifUnchanged(std::function<void()> send) const {
        const auto state = [this] {
            const ItemVo* const now = jewel();
            return std::tuple(now ? now->id : 0, now ? now->getJewelryCurLevel() : 0, jewelryData().coinType);
        };
        // The state is taken once now and once more at the answer. If it was piece 7 at level 3
        // with option 1, and a reply has raised the level to 4, the two differ and nothing is
        // sent.
        return [state, asked = state(), send = std::move(send)] {
            if (state() == asked) send();
        };
    }

    // Adds up two costs: the ingots that make up for missing materials, and the ingots for a
    // better chance.
    void tryStar() {
        const ItemVo* const item = jewel();
        if (!item) return;
        if (item->getJewelryCurLevel() >= item->getJewelryTotalLevel()) return hint("强化次数已满");
        const Formula::Materials materials = JewelryLogic::starMaterials(*item);
        const Formula::Cash fill = JewelryLogic::fullPriceOfMissing(materials);
        // No price means that the missing materials can't be made up with ingots, so the try ends
        // here.
        if (!fill) return hint(notSoldHint);
        const int32_t option = jewelryData().coinType;
        const int64_t extra = Formula::getJewelryStrongExtrCoin(item, option);
        const auto send = ifUnchanged([id = item->id, option] { EquipNetLogic::jewelryStrong(id, option); });
        const bool complete = Formula::isInBag(materials);
        // With nothing to pay there is nothing to ask, and the request goes out at once.
        if (complete && extra == 0) return send();
        std::string question =
            complete ? "" : "材料不足，是否确定消耗" + std::to_string(*fill) + "元宝补充？";
        // Joins the two questions into one. If the missing materials cost 30 and the chance 20,
        // the text names 30 and then 20, and confirm() tests for 50. With no extra, just the first
        // part is asked.
        if (extra > 0)
            question += (complete ? "是否确定消耗" : "并消耗") + std::to_string(extra) + "元宝提高强化几率？";
        confirm(this, question, *fill + extra, send);
    }

    void clearStars() {
        using JewelryLogic::clearMaterial;
        const ItemVo* const item = jewel();
        if (!item) return;
        if (item->getJewelryCurLevel() == 0) return hint("未强化不可清除");
        // With a total of 10, a piece that counts 10 here is refused, while one that counts 9 may
        // be cleared.
        if (item->getJewelryStrengthSusLevvel() == item->getJewelryTotalLevel())
            return hint("满强化不可清除");
        const Formula::Cash price = JewelryLogic::fullPriceOfMissing({clearMaterial});
        if (!price) return hint(notSoldHint);
        const std::string charm = itemName(clearMaterial.type) + "x" + std::to_string(clearMaterial.count);
        // The question names the item if the bag has it, and otherwise the ingots that replace it.
        const std::string cost = Formula::isInBag({clearMaterial})
                                     ? inItemColour(clearMaterial.type, charm) + "强化清除?"
                                     : std::to_string(*price) + "元宝强化清除?";
        confirm(this, "是否确定消耗" + cost, *price,
                ifUnchanged([id = item->id] { EquipNetLogic::jewelryClearStrong(id); }));
    }

    Area starRow_;
    // Null while the page is empty.
    Ref<StarNumBar> stars_;
    Ref<MarkupLabel> attempts_, current_, next_, rate_, option_;
    Ref<MaterialList> materials_;
};

} // namespace

Ref<ForgePage> makeJewelryStrongPage(const Area& area) {
    return make<JewelryStrongPage>(area);
}

} // namespace modules::equip
