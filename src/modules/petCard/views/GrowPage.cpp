/*
 * Shows the growth values of the current pet and lets the player wash them, once or several times,
 * for coins or ingots. The page is laid out from both ends, with rules at the top, controls at the
 * bottom and the bars in what is left. The wash button passes the state of two check boxes to
 * PetWashLogic, while the bars are filled from the pet and from the shared petWashData(), which
 * holds the last wash. That record is emptied when the page is built, so it starts with no change
 * to show.
 */
#include "modules/petCard/views/GrowPage.h"

#include "config/StaticLookups.h"
#include "modules/pet/PetWashData.h"
#include "modules/pet/PetWashLogic.h"
#include "modules/vip/VipLogic.h"
#include "stores/BagLinks.h"
#include "stores/ItemHelpers.h"
#include "stores/PetCustomRoles.h"
#include "widgets/Formats.h"

namespace modules::petCard {

using config::VipConfig;
using std::to_string;
namespace PetWashLogic = pet::PetWashLogic;

namespace {

constexpr const char* rules[] = {
    "1.随人物等级提升，梦灵阵容的基础属性根据梦灵总成长值同步提升。",
    "2.每次洗练4项成长值分别会有1-3点的增减。",
    "3.使用元宝洗练不会出现减值。",
    "4.成长值达到上限后不会降低。",
};
// The order is shared with growthOf, washPropArr and propChangeArr, which updateProp reads by the
// same index. Its array of growths holds four entries, so a fifth name here would read past the
// end.
constexpr const char* rowNames[] = {"生命", "法力", "攻击", "防御"};
// By config::petColorGrade.
constexpr std::string_view barSkins[] = {ColorProgressBar::WHITE,  ColorProgressBar::GREEN,
                                         ColorProgressBar::BLUE,   ColorProgressBar::PURPLE,
                                         ColorProgressBar::ORANGE, ColorProgressBar::YELLOW};

// Zero counts as a gain: 2 gives a green +2, 0 a green +0, and -3 a red -3 whose sign comes from
// to_string. With inBrackets the first reads (+2).
std::string changeText(int32_t change, bool inBrackets) {
    const std::string number = (change >= 0 ? "+" : "") + to_string(change);
    return inColour(change >= 0 ? colours::green : colours::red, inBrackets ? "(" + number + ")" : number);
}

} // namespace

void GrowPage::construct() {
    LivePage::construct();
    const PetLayout layout;
    const double gap = layout.gap();
    Area rest = area().inset(gap, 0);
    for (const char* rule : rules) {
        const Area line = rest.cutTop(layout.noteSize + gap);
        place(add<UiLabel>(rule, colours::cyan, layout.noteSize)).left(line).centreY(line);
    }
    rest.cutTop(gap);
    addLineAbove(*this, rest);
    // Cut off before the rows are made, because addRows shares out the whole height it is given.
    const Area controls = rest.cutBottom(2 * layout.barHeight);
    addLineAbove(*this, controls);
    addRows(layout, rest.inset(0, gap));
    addControls(layout, controls);

    pet::petWashData() = {};
    follow(pet::petWashData().washed, stores::AnimalLinkManage::updatePet,
           stores::RoleLinkManager::updateMoney);
}

void GrowPage::refresh() {
    showVip();
    updateProp();
}

// What a wash has changed is shown until the player leaves the page.
void GrowPage::onStageChanged(bool onStage) {
    LivePage::onStageChanged(onStage);
    if (!onStage) pet::petWashData() = {};
}

// The row height is rounded down, so 250 over four rows gives 62 each and leaves 2 unused. In the
// washLeft share of a row the caption is cut from the left and the change from the right, and the
// bar takes the width between them; the attribute stands in the remainder.
void GrowPage::addRows(const PetLayout& layout, Area rest) {
    const double height = std::floor(rest.height / double(std::size(rowNames))), gap = layout.gap();
    for (const std::string name : rowNames) {
        Area line = rest.cutTop(height);
        Area left = line.cutLeft(std::round(line.width * layout["grow"].number("washLeft")));
        const auto title = add<UiLabel>(name + "成长：", colours::title, layout.infoSize);
        place(title).centre(left.cutLeft(title->width(), gap));
        const Area changeArea = left.cutRight(2.5 * layout.infoSize, gap);
        const Area barArea = left.centred(left.width, layout.infoSize + gap);
        place(add<Background>("SubBg9")).fill(barArea.inset(-2));

        const Row row{add<ColorProgressBar>(barArea.width, barArea.height),
                      add<MarkupLabel>("", colours::white, layout.infoSize),
                      add<MarkupLabel>("", colours::white, layout.infoSize)};
        row.bar->moveTo(std::round(barArea.x), std::round(barArea.y));
        row.bar->setTitleFormat(layout.noteSize, colours::white, platform::TextAlign::center);
        place(row.change).left(changeArea).centreY(changeArea);
        place(row.attribute).left(line).centreY(line);
        rows_.push_back(row);
    }
}

void GrowPage::addControls(const PetLayout& layout, Area rest) {
    const Area upper = rest.cutTop(layout.barHeight);
    tenTimes_ = addOption(layout, upper, "洗炼十次", VipConfig::TYPE_PETWASHTIMES);
    withCash_ = addOption(layout, rest, "元宝洗炼", VipConfig::TYPE_PETVASWASHPET);
    place(add<UiLabel>("元宝洗炼不会出现负值", colours::green, layout.noteSize))
        .rightOf(withCash_.line, 2 * layout.gap())
        .centreY(rest);
    cost_ = add<UiLabel>("", colours::yellow, layout.infoSize);
    cost_->setName("washCost");
    place(cost_).right(upper).centreY(upper);
    const auto wash = add<YellowButton>("  洗 炼  ", layout.titleSize);
    place(wash).right(rest).centreY(rest);
    wash->onClick(this, [this] { PetWashLogic::wash(times(), withCash_.checked()); });
}

// The privilege serves twice: it finds the VIP level from which the box is open, and it names the
// box.
GrowPage::Option GrowPage::addOption(const PetLayout& layout, const Area& line, std::string caption,
                                     std::string_view privilege) {
    const int32_t vipLevel = VipConfig::getNoneCdVipLevel(privilege);
    const auto badge = add<Background>("CardVipBadge");
    place(badge).left(line).centreY(line);
    place(add<UiLabel>("VIP " + to_string(vipLevel), colours::yellow, layout.noteSize)).centre(badge);
    const Option option{add<CollectItem>(std::move(caption)), vipLevel};
    option.line->setName(std::string(privilege));
    place(option.line).rightOf(badge, layout.gap()).centreY(line);
    // A press on a locked box arrives here too, so enabled() decides between a new cost and the
    // hint. The box is a plain pointer to the owner of this very signal.
    option.line->toggled.on(
        this, [this, box = option.line.get()] { box->enabled() ? setNeedMoney() : hint("VIP等级不足"); });
    return option;
}

int32_t GrowPage::times() const {
    return tenTimes_.checked() ? PetWashLogic::MULTITIME : 1;
}

// A VIP level equal to the required one is enough. The cost is rewritten as well, since it also
// shows the hero's money.
void GrowPage::showVip() {
    for (const Option* option : {&tenTimes_, &withCash_})
        option->line->setEnabled(vip::VipLogic::vip() >= option->vipLevel);
    setNeedMoney();
}

// Both cost and balance change currency with the ingot box, and the cost is for times() washes, so
// a tick in either box has to lead here. Without a hero the label keeps its text.
void GrowPage::setNeedMoney() {
    using stores::MoneyUtils;
    const auto* const hero = stores::hero();
    if (!hero) return;
    if (withCash_.checked())
        cost_->setText("消耗元宝：" + outOf(PetWashLogic::getWashCash(times()), hero->cash) + "元宝");
    else
        cost_->setText("消耗铜币：" + MoneyUtils::coinsChange(PetWashLogic::getWashCoins(times())) + "/" +
                       MoneyUtils::coinsChange(hero->coins) + "铜");
}

// Without a pet the value-initialized growths keep the bars drawable. The wash change needs a
// matching washedPetId; otherwise, after a switch of pets, one pet's change would stand beside
// another's values.
void GrowPage::updateProp() {
    const auto& pet = stores::CustomPools::petCustomRoles().curPet;
    const pet::PetWashData& last = pet::petWashData();
    const auto growths = pet ? PetWashLogic::growthOf(*pet) : std::array<PetWashLogic::Growth, 4>();
    const bool washed = pet && last.washedPetId == pet->id;
    for (size_t i = 0; i < rows_.size(); ++i) {
        const auto& [value, cardBonus, attribute] = growths[i];
        const Row& row = rows_[i];
        // The grade is used as an index unchecked, so it has to stay within the six skins, 0 to 5.
        row.bar->setBarColor(barSkins[config::petColorGrade(value)]);
        row.bar->setProgress(double(value) / PetWashLogic::MAX_GROWTH);
        row.bar->setTitle(to_string(value) + "(幻卡加成" + to_string(cardBonus) + ")");
        row.change->setHtmlText(washed ? changeText(last.washPropArr[i], false) : "");
        // The inner brackets make a std::string of the colon and the number first, as two plain
        // character pointers cannot be added.
        if (pet)
            row.attribute->setHtmlText(
                rowNames[i] + ("：" + to_string(attribute)) +
                (last.propChangeArr ? changeText((*last.propChangeArr)[i], true) : ""));
    }
}

} // namespace modules::petCard
