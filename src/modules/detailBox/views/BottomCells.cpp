/*
 * Fills the lower end of a detail box from top to bottom. The text cells share one construct,
 * which draws the divider and then calls the virtual fill, so the skill cell replaces just the
 * contents. The button cell takes its entries from buttonsFor and lays them out leftwards from the
 * right edge.
 */
#include "modules/detailBox/views/BottomCells.h"

#include "config/StaticRecords.h"
#include "modules/detailBox/BoxActions.h"
#include "modules/detailBox/BoxTexts.h"

namespace modules::detailBox {

static constexpr double lineGap = 5;

void BottomBaseSuspendedCell::construct() {
    RequestCell::construct();
    // Has to be set before fill runs, since the paragraphs and the price are placed by it.
    margin_ = Layout("suspendeBox", "price").number("padding");
    stackDivider(margin_);
    skip(lineGap);
    fill();
}

void BottomBaseSuspendedCell::fill() {
    stackParagraph(BoxTexts::getRealDes(item()));
    if (const std::string price = BoxTexts::price(item(), source()); !price.empty())
        place(stack(label("price", price))).right(area(), margin_);
}

void BottomBaseSuspendedCell::stackParagraph(std::string_view markup) {
    const Layout layout("suspendeBox", "des");
    stack(make<Paragraph>(getWidth() - 2 * margin_, markup, layout.colour(), layout.fontSize()), margin_);
}

void SkillBottomSuspendedCell::fill() {
    constexpr double sectionGap = 20;
    const config::SkillVo& skill = *request_->skillVo;
    // Without its table information a skill's cell ends after the divider.
    if (!skill.getInfo()) return;
    stackParagraph(skill.getInfo()->skillDes);
    skip(sectionGap);
    stack(label("price", "技能效果："), margin_);
    skip(lineGap);
    stackParagraph(skill.getEffectDes());
}

void BtnBaseSuspendedCell::construct() {
    RequestCell::construct();
    constexpr double margin = 10, gap = 20;
    skip(margin);
    // Holds the left edge of the last button placed. In a cell 300 wide, buttons 80 wide land at
    // 200 and then at 100.
    double right = getWidth();
    for (const BoxButton& entry : buttonsFor(*request_)) {
        const auto button = add<YellowButton>(std::string(entry.label), fontSize(24));
        button->setEnabled(entry.enabled);
        // The action may end the box, and this cell with it.
        button->onClick(this, [entry, request = request_] { entry.press(*request); });
        place(button).at(right - gap - button->width(), margin);
        right = button->x();
        // Unlike stack, add and place leave the cell's height alone, so it is raised here.
        growTo(Area(button).bottom() + margin);
    }
}

} // namespace modules::detailBox
