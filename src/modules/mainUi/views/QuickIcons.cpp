#include "modules/mainUi/views/QuickIcons.h"

#include "config/GameConfig.h"
#include "config/LiteHandler.h"
#include "config/StaticData.h"
#include "config/events/AutoPlayEvent.h"
#include "config/events/BagEventList.h"
#include "config/events/SkillEvent.h"
#include "modules/autoPlay/AutoNetAction.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/mainUi/views/Tutorial.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PkModelState.h"
#include "modules/skill/CoolDownManager.h"
#include "modules/skill/SkillLogic.h"
#include "modules/task/TaskLogic.h"
#include "stores/BagLinks.h"
#include "stores/CustomRoles.h"
#include "stores/ItemHelpers.h"
#include "stores/PetCustomRoles.h"
#include "stores/SetupData.h"

namespace modules::mainUi {

using scene::Hideable;
using stores::CustomPools;
using stores::ItemSortType;
using stores::SetupData;

namespace {

constexpr int64_t pressGap = 1500;        // milliseconds between two uses of one button
constexpr int32_t firstCardLook = 100000; // lower looks are pets without a card

std::string iconName(int32_t id) {
    return "icon/" + std::to_string(config::LiteHandler::iconInstead(id));
}

// 0 for a look without a row.
int32_t battleSkillOf(int32_t look) {
    const auto* const row = CustomPools::staticData().pokerTypeCfg.find(look);
    return row ? int32_t(row->battle_skill) : 0;
}

// The first use of a skill in the tutorial also starts the fight that its quest asks for.
void tellTutorial() {
    constexpr int32_t firstSkillTask = 1009;
    const int32_t step = GuideData::mainGuideStep;
    if (step != Step::GUIDE_USE_FIRST_SKILL && step != Step::GUIDE_USE_SECOND_SKILL) return;
    GuideView::hide(GuideName::SKILL_BUTTONS);
    if (step != Step::GUIDE_USE_FIRST_SKILL) return;
    NormalWindowManager::showNpcChatPanel();
    if (auto* const canvas = scene::RoleCanvas::current()) canvas->selectNearMonster();
    task::TaskLogic::doTaskProcessPath(firstSkillTask);
    scene::AutoPlay::start();
}

void hideMonsters(bool hide) {
    if (std::exchange(SetupData::isHideMonster, hide) != hide) Hideable::hideMonster(hide);
}

void setHiddenRoles(bool players, bool pets, bool mounts) {
    SetupData::isHideRole = players;
    SetupData::isHidePet = pets;
    SetupData::isHideMount = mounts;
}

} // namespace

void QuickIcon::construct() {
    UiButton::construct();
    setTouchChildren(false);
    const double radius = Layout("mainUi")["skillBar"].number(look_.circle);
    const Area whole = skin_;
    const Point centre{whole.width / 2, whole.height / 2};

    image_ = add<Image>();
    image_->completeFun = [this, disc = whole.centred(2 * radius, 2 * radius)] { place(image_).fill(disc); };
    const auto circle = add<platform::Shape>();
    circle->graphics().beginFill(colours::white);
    circle->graphics().drawCircle(centre.x, centre.y, radius);
    circle->graphics().endFill();
    image_->setMask(circle);
    sweep_ = add<CoolTimer>(radius);
    sweep_->moveTo(centre.x, centre.y);
    add<Picture>(skin(look_.rim)); // also covers the stepped edge of the mask
}

void QuickIcon::setIcon(const std::string& name) {
    image_->setUrl(imageUrl(name));
}

void QuickIcon::run(double milliseconds, bool force) {
    if (!force && sweep_->playing()) return;
    sweep_->stop();
    sweep_->play(milliseconds);
}

void QuickIcon::setEnabled(bool flag) {
    constexpr double dimmed = 0.45;
    UiButton::setEnabled(flag);
    setTouchable(true); // or the ground below it gets the tap
    image_->setFilters(flag ? std::vector<platform::Filter>() : std::vector{UiUtils::getMxFilter()});
    image_->setAlpha(flag ? 1 : dimmed);
}

void QuickIcon::mouseDownHandler() {
    constexpr double pressed = 0.65;
    UiButton::mouseDownHandler();
    image_->setAlpha(pressed);
    selected();
}

void QuickIcon::mouseUpHandler() {
    image_->setAlpha(1);
    UiButton::mouseUpHandler();
}

void BigQuickIcon::construct() {
    QuickIcon::construct();
    setIcon("icon/attack");
}

void BigQuickIcon::selected() {
    const auto& roles = CustomPools::customRoles();
    const config::BaseVo* const target = roles.getObject(roles.selectedID);
    if (target && scene::PkModelState::canAttack(target))
        scene::LockSearch::lock(target->id, config::PlayerOperateConfig::ATTACK);
    scene::AutoPlay::start();
}

void SkillQuickIcon::construct() {
    QuickIcon::construct();
    GuideManager::nextGuide.on(this, [this] {
        const bool isTaught =
            skillId_ == skill::SkillLogic::SKILLMAP[0][1] || skillId_ == skill::SkillLogic::SKILLMAP[1][1];
        if (isTaught && GuideData::mainGuideStep == Step::GUIDE_USE_FIRST_SKILL) selected();
    });
}

void SkillQuickIcon::create(int32_t skillId) {
    sweep_->cdID = skillId_ = skillId;
    setIcon(iconName(skillId));
}

void SkillQuickIcon::selected() {
    tellTutorial();
    const int64_t now = platform::clock().now();
    if (lastPress_ && now - *lastPress_ < pressGap) return;
    lastPress_ = now;
    net::raise(config::SkillEvent::MSG_USE_ACTIVESKILL, skillId_);
}

void PickQuickIcon::construct() {
    SkillQuickIcon::construct();
    setIcon("uiIcon/NoPetSkill");
    stores::AnimalLinkManage::updatePet.on(this, &PickQuickIcon::updatePet);
}

void PickQuickIcon::updatePet() {
    const auto pet = CustomPools::petCustomRoles().curPet;
    if (!pet) return;
    setIcon(iconName(pet->dwLookface));
    const int32_t skill = pet->dwLookface < firstCardLook ? 0 : battleSkillOf(pet->dwLookface);
    if (skill == 0) return;
    sweep_->stop();
    sweep_->cdID = skillId_ = skill;
    if (const auto* const running = skill::CoolDownManager::getInstance().getCdData(uint32_t(skill)))
        sweep_->play(double(running->totalTime), double(running->time()));
}

void PickQuickIcon::selected() {
    const auto pet = CustomPools::petCustomRoles().curPet;
    if (!pet) return;
    if (pet->dwLookface < firstCardLook) return hint("你还没有主位梦灵上阵");
    const int32_t skill = battleSkillOf(pet->dwLookface);
    if (skill == 0) return;
    sweep_->cdID = skillId_ = skill;
    net::raise(config::SkillEvent::MSG_USE_ACTIVESKILL, skill);
}

static QuickIcon::Look drugLook(int32_t sort) {
    const std::string_view background =
        sort == ItemSortType::HP_ITEMSORT ? "SmallQuickIconDown" : "SmallQuickIcon";
    return {background, background};
}

DrugIcon::DrugIcon(int32_t sort) : SkillQuickIcon(drugLook(sort)) {
    skillId_ = sort;
}

void DrugIcon::construct() {
    SkillQuickIcon::construct();
    setIcon(isHealth() ? "uiIcon/HpDrugIcon" : "uiIcon/MpDrugIcon");
    const Layout layout = Layout("mainUi")["skillBar"]["reserve"];
    const auto strip = add<Background>(MainTextBg, layout.number("width"), layout.number("height"));
    reserve_ = add<UiLabel>("00%", colours::yellow, layout.number("fontSize"));
    place(strip).centreX(skin_).bottom(skin_);
    place(reserve_).centre(strip);
}

bool DrugIcon::isHealth() const {
    return skillId_ == ItemSortType::HP_ITEMSORT;
}

void DrugIcon::updateDrug() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    const int64_t percent = isHealth() ? MainUiLogic::reservePercent(hero->curHpBag, hero->curMaxHpBag)
                                       : MainUiLogic::reservePercent(hero->curMpBag, hero->curMaxMpBag);
    showText(*reserve_, std::to_string(percent) + "%");
}

void DrugIcon::selected() {
    const auto* const hero = stores::hero();
    if (!hero) return;
    if ((isHealth() ? hero->curHpBag : hero->curMpBag) > 0) return SkillQuickIcon::selected();
    net::raise(UiEvent::MSG_ROLE_WINDOW_DISPLAY);
    net::raise(config::BagEventList::QUICK_BUY_HPMP);
    hint(isHealth() ? "血药储量不足" : "法力储量不足");
}

void ShowQuickIcon::construct() {
    QuickIcon::construct();
    showState(everybody);
}

void ShowQuickIcon::changeShow() {
    if (!SetupData::isHideRole) return showState(everybody);
    showState(SetupData::isHideMonster ? withoutMonsters : withoutPlayers);
}

void ShowQuickIcon::showState(State state) {
    static const std::string pictures[] = {"uiIcon/Hide", "uiIcon/Animal", "uiIcon/Show"};
    state_ = state;
    setIcon(pictures[state]);
}

void ShowQuickIcon::selected() {
    showState(State((state_ + 1) % stateCount));
    if (state_ == everybody) {
        setHiddenRoles(false, false, false);
        Hideable::hidePlayer(false);
        Hideable::hidePet(false);
    } else if (state_ == withoutPlayers && !SetupData::isHideRole) {
        setHiddenRoles(true, true, true);
        Hideable::hidePlayer(true);
    } else if (state_ == withoutMonsters && SetupData::isHideRole) {
        setHiddenRoles(false, true, false);
        Hideable::hidePet(true);
    }
    hideMonsters(state_ == withoutMonsters);
}

void LowFlowBtn::construct() {
    QuickIcon::construct();
    setIcon("uiIcon/LowFlowBtn" + UiConfig::getStyle());
}

void LowFlowBtn::selected() {
    SetupData::isLowFlow = false;
    autoPlay::AutoNetAction::setLowFlow(false);
    net::raise(config::AutoPlayEvent::CHANGE_LOWFLOW);
}

} // namespace modules::mainUi
