/*
 * Provides the list shared by the skill pages and the two kinds of cell it can hold. The
 * constructor picks the kind and works out the cell width from the number of columns; the ids set
 * later reach show(), which looks up the skill or book and fills in icon, name and level. Both
 * cells share one layout and differ in where their data comes from. Book cells also refresh
 * themselves when updateInfo is raised.
 */
#include "modules/skill/views/SkillList.h"

#include "config/LiteHandler.h"
#include "modules/skill/SkillCommands.h"
#include "modules/skill/SkillLogic.h"
#include "modules/skill/views/CheatsIcon.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"

namespace modules::skill {

namespace {

Layout layout() {
    return {"skill", "skillItem"};
}

// An icon with a name and a level beside it.
template <class Icon>
class IconCell : public ListCell {
public:
    explicit IconCell(double width) : ListCell(width, layout().number("height"), "SubBg27", "SubBg28") {}

    void construct() override {
        ListCell::construct();
        const double margin = layout().number("margin");
        icon_ = add<Icon>();
        // A tap must reach the cell, which selects the row. An icon that took touches would keep
        // it for itself.
        icon_->setTouchable(false);
        place(icon_).left(area(), margin).centreY(area());
        name_ = add<MarkupLabel>(" ", layout().colour("nameColor"), layout().fontSize());
        level_ = add<MarkupLabel>(" ", layout().colour("levelColor"), layout().fontSize("levelSize"));
        // Name and level are placed as one column, so that the pair is centred on the cell's
        // height and not each line alone.
        placeColumn({name_, level_}, 2).rightOf(icon_, margin).centreY(area());
    }

protected:
    Ref<Icon> icon_;
    Ref<MarkupLabel> name_, level_;
};

struct SkillItem final : IconCell<BaseIcon> {
    using IconCell::IconCell;

    void show(uint32_t id) override {
        const config::SkillVo* const skill = stores::CustomPools::skills().getSkill(int32_t(id));
        // An id without a skill leaves the cell as it was.
        if (!skill) return;
        icon_->setIcon(imageUrl("icon/" + std::to_string(config::LiteHandler::iconInstead(skill->id))));
        name_->setHtmlText(skill->getSkillName());
        // The hero's extra levels count for learned skills only, and the hero may be absent. At
        // level 3 with a bonus of 2, "+ 2" follows the level in white; a bonus of 0 adds nothing.
        const int32_t bonus = skill->level > 0 && stores::hero() ? stores::hero()->addSkillPower : 0;
        level_->setHtmlText(SkillLogic::levelText(skill->level) +
                            (bonus > 0 ? "  " + inColour(colours::white, "+ " + std::to_string(bonus)) : ""));
    }
};

struct CheatsItem final : IconCell<CheatsIcon> {
    using IconCell::IconCell;

    void construct() override {
        IconCell::construct();
        // A book's level can change while the list's ids stay the same, so the cell shows its
        // current id again by itself.
        SkillCheatsManager::updateInfo.on(this, [this] { show(data()); });
    }

    void show(uint32_t type) override {
        const config::CheatsCfgVo* const book = bookRow(int32_t(type));
        if (!book) return;
        icon_->showBook(*book);
        name_->setHtmlText(bookName(*book));
        level_->setHtmlText(bookLevel(*book, layout().colour("levelColor")));
    }
};

Kind<UiItem> cellsFor(SkillList::Entries entries, double listWidth, uint32_t columns) {
    // Two columns in a width of 405 with a gap of 10 give 395 / 2 = 197.5, rounded down to 197 so
    // that the row still fits.
    const double width = std::floor((listWidth - (columns - 1) * layout().gap()) / columns);
    return entries == SkillList::Entries::skills ? cells<SkillItem>(width) : cells<CheatsItem>(width);
}

} // namespace

SkillList::SkillList(const Area& area, Entries entries, uint32_t columns)
    : UiVList(cellsFor(entries, area.width, columns), area.width, area.height) {
    moveTo(area.x, area.y);
    setGrid(int32_t(columns), layout().gap());
}

} // namespace modules::skill
