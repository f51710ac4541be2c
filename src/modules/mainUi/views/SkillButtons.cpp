/*
 * Builds the combat buttons at offsets from the screen's corner and passes skill ids, cooldown
 * notices and tutorial steps on to them. construct() leaves the block hidden; createButtons()
 * hands out the skills for the hero's sex and shows it, after which setSkillStatu() enables the
 * buttons one by one. Notices carry a skill id, and the buttons concerned are found by comparing
 * it with their skillID().
 */
#include "modules/mainUi/views/SkillButtons.h"

#include "config/RoleTypesConfig.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/mainUi/views/Tutorial.h"
#include "modules/playerRelife/RelifeCommon.h"
#include "modules/skill/SkillLogic.h"
#include "stores/ItemHelpers.h"

namespace modules::mainUi {

using stores::ItemSortType;

template <class Icon, class... Args>
Ref<Icon> SkillButtons::addIcon(const std::string& name, Args... args) {
    const Layout layout = Layout("mainUi")["skillBar"][name];
    auto icon = add<Icon>(args...);
    icon->setName(name);
    // The layout gives distances to the left of the corner and up from it, hence the signs: left
    // 200 and up 120 become (-200, -120).
    icon->moveTo(-layout.number("left"), -layout.number("up"));
    return icon;
}

void SkillButtons::construct() {
    UiPage::construct();
    setTouchable(false);
    setVisible(false);
    addIcon<BigQuickIcon>("attackButton");
    drugs_ = {addIcon<DrugIcon>("hpDrug", ItemSortType::HP_ITEMSORT),
              addIcon<DrugIcon>("mpDrug", ItemSortType::MP_ITEMSORT)};
    // The order counts: createButtons() and buttonFor() pair these with the ids in SKILLMAP by
    // index, and the tutorial points at index 1.
    skills_ = {addIcon<SkillQuickIcon>("skill1"), addIcon<SkillQuickIcon>("skill2"),
               addIcon<SkillQuickIcon>("skill3"), addIcon<PickQuickIcon>("petSkill")};
    showHide_ = addIcon<ShowQuickIcon>("showHideButton");
    lowFlow_ = add<LowFlowBtn>();
    lowFlow_->setName("lowFlowButton");
    place(lowFlow_).centre(showHide_);

    GuideManager::execute.on(this, &SkillButtons::executeGuide);
    playerRelife::ReliveManage::updateData.on(this, [this] {
        // Potion cooldowns are cut short only while isLife is false; showCD() starts none in that
        // state.
        if (playerRelife::RelifeCommon::getInstance().isLife) return;
        for (const auto& drug : drugs_) drug->stopCD();
    });
}

void SkillButtons::createButtons() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    // Row 0 is for men, row 1 for everyone else. A row must not have more ids than skills_ has
    // buttons, since i indexes both.
    const auto& ids = skill::SkillLogic::SKILLMAP[hero->sex == config::RoleTypesConfig::MAN ? 0 : 1];
    for (size_t i = 0; i < ids.size(); ++i) {
        skills_[i]->create(ids[i]);
        skills_[i]->setEnabled(false);
    }
    setVisible(true);
}

void SkillButtons::setSkillStatu(int32_t skillId) {
    for (const auto& button : skills_)
        if (button->skillID() == skillId) button->setEnabled(true);
}

void SkillButtons::showCD(Ref<net::CDReceiveVo> notice) {
    if (!notice || notice->cdId == 0) return;
    const auto isUsed = [&notice](const auto& button) { return button->skillID() == notice->cdId; };
    // One skill sets off all the skill buttons: with a private time of 8000 and a public one of
    // 1000, the used button runs 8000 and the others 1000. If the id belongs to none of them, as
    // with a potion, they are left alone.
    if (std::any_of(skills_.begin(), skills_.end(), isUsed))
        for (const auto& button : skills_)
            button->run(isUsed(button) ? notice->privateCdTime : notice->publicCdTime, isUsed(button));
    for (const auto& drug : drugs_)
        if (isUsed(drug) && playerRelife::RelifeCommon::getInstance().isLife)
            drug->run(notice->privateCdTime);
}

void SkillButtons::updateDrugs() {
    for (const auto& drug : drugs_) drug->updateDrug();
}

void SkillButtons::refreshShowBtn() {
    showHide_->changeShow();
}

void SkillButtons::showLowFlow(bool on) {
    // The two buttons share one place, so exactly one of them is shown.
    showHide_->setVisible(!on);
    lowFlow_->setVisible(on);
}

const DisplayObject* SkillButtons::buttonFor(int32_t skillId) const {
    // Both rows are searched, because skills at the same position use the same button whichever
    // sex they are for.
    for (const auto& ids : skill::SkillLogic::SKILLMAP)
        for (size_t i = 0; i < ids.size(); ++i)
            if (ids[i] == skillId) return skills_[i].get();
    return nullptr;
}

void SkillButtons::executeGuide() {
    // The second skill's step is passed over without a highlight. Only the first one points at a
    // button, and it closes the windows that could cover it.
    if (GuideData::mainGuideStep == Step::GUIDE_USE_SECOND_SKILL) return GuideData::advance();
    if (GuideData::mainGuideStep != Step::GUIDE_USE_FIRST_SKILL) return;
    GuideView::show(*skills_[1], "点击使用技能", GuideName::SKILL_BUTTONS);
    net::raise(UiEvent::CLOSE_ALL_WINDOW);
}

} // namespace modules::mainUi
