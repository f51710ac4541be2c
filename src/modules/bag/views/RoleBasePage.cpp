/*
 * Arranges the hero's half of the window beside the bag and keeps that half up to date. addHero
 * places the animation, the equipment slots, the switch between equipment and jewelry, and the
 * score, with the attributes below them. refresh redraws these parts after changes to the bag or
 * the jewelry score, while a tap on the switch just calls showSlots. The selected index of the
 * switch decides which set of slots is seen, so showIndex works through the switch as well.
 */
#include "modules/bag/views/RoleBasePage.h"

#include "modules/bag/RoleAnimation.h"
#include "modules/bag/views/JewelryView.h"
#include "modules/bag/views/RoleBag.h"
#include "modules/bag/views/RoleInfoView.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/BagLinks.h"
#include "widgets/Formats.h"

namespace modules::bag {

using stores::RoleEquipType;

static constexpr EquipSlots::Positions equipmentPositions = {
    RoleEquipType::WEAPON_POS, RoleEquipType::ARMOR_POS,     RoleEquipType::SHOSE_POS,
    RoleEquipType::HELMET_POS, RoleEquipType::GAUNTLETS_POS, RoleEquipType::TROUSERS_POS};

RoleBasePage::RoleBasePage(const Area& area) : LivePage(area) {}
RoleBasePage::~RoleBasePage() = default;

void RoleBasePage::construct() {
    LivePage::construct();
    const Layout layout("role");
    Area rest = area().inset(layout.gap());
    Area left = rest.cutLeft(std::floor(rest.width * layout.number("heroShare")), layout.gap());
    attributes_ = add<RoleInfoView>(
        left.cutBottom(std::floor(left.height * layout["info"].number("share")), layout.gap()));
    heroWidth_ = left.right();
    addHero(left);
    add<RoleBag>(rest);

    switch_->on(UiItem::SELECTED, this, &RoleBasePage::showSlots);
    // The forge changes worn pieces, too.
    follow(stores::BagLinkManager::updateBag, stores::BagLinkManager::updateItem,
           stores::RoleLinkManager::updateJewelryScore);
    showSlots();
}

void RoleBasePage::addHero(Area area) {
    const Layout layout("role");
    place(add<Background>("RoleStage")).fill(area);
    area = area.inset(layout.gap());
    std::vector<Ref<UiTabButton>> buttons;
    for (const char* const label : {"装 备", "饰 品"})
        buttons.push_back(make<BlueTabBtnH>(label, fontSize(16)));
    // The buttons are made first because their height sets that of the strip, which the switch and
    // the score share.
    strip_ = area.cutBottom(buttons[0]->height(), layout.gap());

    // The inset keeps the animation clear of the two columns of slots.
    add<RoleAnimation>(area.inset(itemIconSize(), 0));
    // In a tall area the slots keep together.
    const Area slots = area.centred(area.width, std::min(area.height, layout.number("slotsHeight")));
    equipment_ = add<EquipSlots>(slots, equipmentPositions);
    switch_ = add<UiTabButtons>(buttons, layout.gap() / 2);
    place(switch_).left(strip_).centreY(strip_);
    // Hidden until showSwitch finds a reason to show it.
    switch_->setVisible(false);

    score_ = add<MarkupLabel>("战斗力:", layout.colour("scoreColor"), layout.fontSize("scoreSize"));
    score_->setName("combatPower");
    score_->setFilters(UiUtils::stroke());
}

// Jewelry can be worn before its feature opens. Once the switch is shown it stays, as the way back.
void RoleBasePage::showSwitch() {
    const auto isWorn = [](int32_t position) {
        return stores::CustomPools::roleCustomsItmes().getItemVoByPos(position) != nullptr;
    };
    switch_->setVisible(switch_->visible() || openSystem::OpenSystemLogic::isOpenJewelry() ||
                        std::ranges::any_of(JewelryLogic::equipType, isWorn));
    // A copy, so that each refresh starts from the whole strip. The score is centred in what the
    // switch leaves free: of a strip 300 wide with a switch of 120, that is the right 180.
    Area scoreArea = strip_;
    if (switch_->visible()) scoreArea.cutLeft(switch_->width());
    place(score_).centre(scoreArea).within(scoreArea);
}

void RoleBasePage::refresh() {
    showSwitch();
    equipment_->showData();
    showSlots();
    attributes_->showData();
    if (const auto* const hero = stores::hero())
        score_->setHtmlText("战斗力:" + inColour(colours::yellow, hero->score));
}

// Without the switch there would be no way back from the jewelry.
void RoleBasePage::showIndex(uint32_t index) {
    if (switch_->visible() && switch_->selectIndex() != index) switch_->setSelectIndex(index);
}

// The jewelry is added when it is first seen: its pictures would hold up those of the bag.
void RoleBasePage::showSlots() {
    const bool showsJewelry = switch_->selectIndex() == 1;
    equipment_->setVisible(!showsJewelry);
    // The jewelry takes the exact place of the equipment, and one of the two is hidden at a time.
    if (showsJewelry && !jewelry_) jewelry_ = add<JewelryView>(Area(equipment_));
    // Before the first look at the jewelry there is nothing to hide or fill.
    if (!jewelry_) return;
    jewelry_->setVisible(showsJewelry);
    // Filled even while hidden, since refresh passes through here whichever set is shown.
    jewelry_->showData();
}

} // namespace modules::bag
