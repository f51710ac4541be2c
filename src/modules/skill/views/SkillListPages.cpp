/*
 * Builds the pages for active and for other skills from one shared base. The base puts a list
 * above a panel: a change of selection runs showSkill(), which fills the panel, and the panel's
 * button runs learn(), which checks level and coins before it sends the request. The active page
 * adds a plate with the skill's book slots and a score in the strip under the list. A page must
 * create its panel, and its plate if it has one, before the list, because selecting a row writes
 * to them.
 */
#include "modules/skill/views/SkillListPages.h"

#include "modules/skill/SkillCommands.h"
#include "modules/skill/SkillLogic.h"
#include "modules/skill/SkillNetLogic.h"
#include "modules/skill/views/SkillPlate.h"
#include "stores/BagLinks.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"
#include "widgets/Formats.h"

namespace modules::skill {

using config::SkillVo;
using stores::CustomPools;

// The hero's skills, divided into the active ones and the others.
static std::pair<Ids, Ids> skillIds() {
    const Ids::List& all = *CustomPools::skills().skillsID;
    // The order of the ids decides which skills are active: the first ACTIVESKILLNUM of them. With
    // fewer ids than that, the second part is empty.
    const auto firstPassive = all.begin() + std::min(stores::SkillCustomPools::ACTIVESKILLNUM, all.size());
    return {Ids::List(all.begin(), firstPassive), Ids::List(firstPassive, all.end())};
}

static std::string termsOf(const SkillVo& skill, int64_t coins) {
    const Layout layout("skill", "martial");
    // A condition that isn't met turns its number red; otherwise the number has the colour named
    // in the layout.
    const auto value = [&](bool met, std::string_view colour, const std::string& text) {
        return inColour(met ? layout.colour(colour) : colours::red, text);
    };
    return "升级需求等级：" +
           value(skill.statu() != SkillVo::LOCKED, "needLevColor", std::to_string(skill.getSkillLevel())) +
           "    升级消耗铜钱：" +
           value(Price::coins(coins).affordable(), "needMoneyColor", std::to_string(coins) + "铜");
}

Area SkillListPage::addPanel(std::string throttleKey) {
    Area rest = area();
    panel_ = add<LearnPanel>(rest.cutBottom(LearnPanel::usualHeight(), Layout("skill").gap()),
                             std::move(throttleKey), Callback<>(this, &SkillListPage::learn));
    return rest;
}

void SkillListPage::addList(const Area& area, uint32_t columns, Ids skillIds) {
    list_ = add<SkillList>(area, SkillList::Entries::skills, columns);
    list_->setName("skillList");
    // The listener is added before the data, so that a selection made while the list is filled
    // reaches the panel too.
    list_->on(events::CHANGE, this, &SkillListPage::showSkill);
    list_->setData(skillIds);
    // The ids stay as they were when the page was built. Setting them again makes the cells read
    // the new levels.
    SkillCheatsManager::updateSkills.on(this, [this, skillIds] { list_->setData(skillIds); });
    // The price is red or not depending on the hero's coins, so the terms are written anew when
    // the money changes.
    stores::RoleLinkManager::updateMoney.on(this, &SkillListPage::showTerms);
}

void SkillListPage::showTerms() {
    const SkillVo* const skill = CustomPools::skills().getSkill(selectedId());
    if (!skill) return;
    // No price means that the skill is at its top level: the terms then say so and the button is
    // disabled.
    const std::optional<int64_t> coins = SkillLogic::getMoney(*skill);
    const uint32_t levelColour = Layout("skill", "martial").colour("levelColor");
    panel_->show({.heading = skill->getSkillName() + "    " +
                             inColour(levelColour, SkillLogic::levelText(skill->level)),
                  .description = skill->getAllDes(),
                  .terms = coins ? termsOf(*skill, *coins) : inColour(colours::red, "已达到最高等级"),
                  .learned = skill->level > 0,
                  .enabled = coins.has_value()});
}

void SkillListPage::learn() {
    const SkillVo* const skill = CustomPools::skills().getSkill(selectedId());
    const std::optional<int64_t> coins = skill ? SkillLogic::getMoney(*skill) : std::nullopt;
    if (!coins) return;
    // The button stays enabled for a locked skill, so that a press can tell the player to raise
    // the hero's level first.
    if (skill->statu() == SkillVo::LOCKED) return hint("请先升级人物等级");
    // The request names the level to reach: a skill at level 0 asks for 1.
    if (affords(Price::coins(*coins))) SkillNetLogic::skillLearnAndUpLevel(skill->id, skill->level + 1);
}

MartialPage::MartialPage(const Area& area) : SkillListPage(area) {}
// Defined here because the header merely declares SkillPlate, and destroying plate_ needs the
// whole type.
MartialPage::~MartialPage() = default;

void MartialPage::construct() {
    constexpr uint32_t orange = 0xff7800;
    SkillListPage::construct();
    const Layout layout("skill", "martial");
    Area rest = addPanel("MartialPage_levelUpBtn");
    Area left = rest.cutLeft(std::floor(rest.width * layout.number("leftScale")), Layout("skill").gap());
    // Must exist before addList(), since this page's showSkill() passes the selected skill to it.
    plate_ = add<SkillPlate>(rest);

    const auto strip = add<Background>("TitleBg");
    place(strip).fill(left.cutBottom(ListHeader::usualHeight()));
    const auto score = add<MarkupLabel>("战斗力：", orange, fontSize(16));
    score->setName("skillScore");
    place(score).centre(strip);
    addList(left, 1, skillIds().first);

    SkillCheatsManager::updateSkillScore.on(this, [label = score.get()](int32_t value) {
        label->setHtmlText("战斗力：" + inColour(colours::white, value));
    });
    SkillCheatsManager::updateSlot.on(this, [this](int32_t skillId) {
        // Changes to the slots of other skills are ignored; their plates are built from current
        // data when selected.
        if (skillId == selectedId()) plate_->showSkill(skillId);
    });
    SkillCheatsManager::updateInfo.on(this, [this] { plate_->showSkill(selectedId()); });
    // Asked for last, when the listener that writes the score into the label is in place.
    SkillNetLogic::requestSkillScore();
}

void MartialPage::showSkill() {
    SkillListPage::showSkill();
    plate_->showSkill(selectedId());
}

void StrengthPage::construct() {
    SkillListPage::construct();
    // The panel is made while the arguments are evaluated, and so before the list that reports to
    // it.
    addList(addPanel("StrengthPage_levelUpBtn"), 2, skillIds().second);
}

} // namespace modules::skill
