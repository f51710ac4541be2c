/*
 * Shows a running kalpa in a small window with two pages, one for its owner and one for helpers.
 * Both are built at once over the same area, and refresh makes one of them visible. addSkill
 * collects the skills of both pages in one list, through which costs and cool-downs are updated
 * together. The data comes from KalpaLogic::info on each redraw, and showStage turns its state
 * into a name and a status line.
 */
#include "modules/djinni/views/KaplaInfoWindow.h"

#include "config/FeatureLookups.h"
#include "modules/djinni/DjinniData.h"
#include "modules/djinni/KalpaLogic.h"
#include "modules/skill/CoolDownManager.h"
#include "platform/display/Stage.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"
#include "stores/SkillCustomPools.h"
#include "widgets/FittedImage.h"
#include "widgets/Formats.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::djinni {

namespace {

struct Bonus {
    int32_t picture;
    const char *title, *suffix;
};
// The order matters: a row's index is also its offset from KalpaParam::firstBonus, so the third
// row shows the parameter at firstBonus + 2.
constexpr Bonus ownerBonuses[] = {
    {10013, "攻击", " [光环]"}, {10014, "防御", " [光环]"}, {10015, "生命上限", ""}};

// By state, from 1. Without a status of its own, a stage shows the statues.
struct StageTexts {
    std::string_view name, status;
};
constexpr StageTexts stages[] = {{"创建阶段", ""},
                                 {"破阵阶段", ""},
                                 {"渡劫阶段", "（一旦死亡则渡劫失败）"},
                                 {"奖励阶段", "（恭喜渡劫成功！）"},
                                 {"渡劫失败", "（很遗憾渡劫失败！）"}};

// The gain is divided by 100 as a whole number, so 2500 reads as 25% and 2550 does too.
std::string statueStatus(const net::KaplaReceiveVo& info) {
    const std::string count = outOf(info.params[KalpaParam::statuesBroken], info.params[KalpaParam::statues]);
    return "击破神像：" + inColour(colours::green, count) + "(Boos攻防血+" +
           std::to_string(info.params[KalpaParam::bossGain] / 100) + "%)";
}

// An object counts as within itself. The walk ends at null if the ancestor is not met, so a null
// object or a null ancestor gives false.
bool isWithin(const DisplayObject* object, const DisplayObject* ancestor) {
    while (object && object != ancestor) object = object->parent();
    return object != nullptr;
}

} // namespace

// The size comes from the layout and not from the children, so construct and standBeside can both
// rely on it.
Area KaplaInfoWindow::area() const {
    return {0, 0, layout_.number("width"), layout_.number("height")};
}

void KaplaInfoWindow::construct() {
    Live::construct();
    setName("kalpaWindow");
    const double gap = layout_.gap();
    Area rest = addPanel(*this, area(), "KalpaWindowBg").inset(gap);
    title_ = mount::addHeading(*this, rest, "雷劫", "TitleBgRed");
    // The sample text gives the label a real height, from which the status line and the stage bar
    // are cut below. refresh replaces it.
    status_ = add<MarkupLabel>("击破神像：0/5(Boos攻防血+100%)", colours::white, layout_.fontSize());
    const Area statusLine = rest.cutBottom(status_->height());
    place(status_).centre(statusLine).within(statusLine);
    const Area stageBar = addPanel(*this, rest.cutBottom(status_->height() + gap / 2), "TitleBg");
    stageName_ = add<UiLabel>("破阵阶段：", colours::yellow, layout_.fontSize());
    place(stageName_).centre(stageBar);
    addOwnerPage(rest.inset(0, gap / 2));
    addHelperPage(rest.inset(0, gap / 2));

    follow(DjinniLinkManager::updateKapla);
}

void KaplaInfoWindow::addOwnerPage(const Area& where) {
    constexpr double bonusShare = 0.55, columnShare = 0.31; // the last skill's price in coins is longer
    const double gap = layout_.gap();
    ownerPage_ = add<UiPage>(where);
    UiPage& page = *ownerPage_;
    Area rest = page.area();
    // With 300 of height the rows share 165, which is 55 for each of the three. The skills get the
    // remaining 135.
    const double rowHeight = rest.height * bonusShare / double(std::size(ownerBonuses));
    for (const Bonus& bonus : ownerBonuses) {
        Area row = addPanel(page, rest.cutTop(rowHeight).inset(0, 1), "SubBg9").inset(gap, 2);
        page.add<FittedImage>(row.cutLeft(row.height, gap))->show("loadImage", bonus.picture);
        place(page.add<UiLabel>(bonus.title, colours::title, layout_.fontSize())).left(row).centreY(row);
        bonuses_.push_back(page.add<UiLabel>(" ", colours::green, layout_.fontSize()));
        place(bonuses_.back()).right(row).centreY(row);
    }
    const double columnWidth = std::floor(rest.width * columnShare);
    for (const int32_t id : KalpaLogic::OWNER_SKILLS) {
        // At a width of 200 each column but the last is 62 wide, and the last takes what is left.
        // It is recognised by its id, so the ids in OWNER_SKILLS must differ.
        Area column = id == KalpaLogic::OWNER_SKILLS.back() ? rest : rest.cutLeft(columnWidth);
        const Skill skill = addSkill(page, id);
        const Area line = column.cutBottom(skill.cost->height());
        place(skill.cost).centre(line).within(line.inset(1, 0));
        place(skill.icon).centre(column);
    }
}

void KaplaInfoWindow::addHelperPage(const Area& where) {
    const double size = layout_.fontSize("smallSize");
    helperPage_ = add<UiPage>(where);
    UiPage& page = *helperPage_;
    Area rest = page.area();
    const double rowHeight = rest.height / double(KalpaLogic::HELPER_SKILLS.size());
    for (const int32_t id : KalpaLogic::HELPER_SKILLS) {
        Area row = addPanel(page, rest.cutTop(rowHeight).inset(0, 1), "SubBg9").inset(layout_.gap() / 2);
        const Skill skill = addSkill(page, id);
        place(skill.icon).centre(row.cutLeft(skill.icon->width(), layout_.gap()));
        place(skill.cost).right(row).bottom(row);
        const config::SkillCfgVo* const table = skill.icon->skillVo()->getInfo();
        // Without a table row the skill still has its icon and cost, and lacks only the cool-down
        // and the description.
        if (!table) continue;
        // The table counts in milliseconds, and lround takes halves up: 1500 is shown as 2
        // seconds.
        const std::string coolDown = "冷却：" + std::to_string(std::lround(table->cdTime / 1000.0)) + "秒";
        place(page.add<UiLabel>(coolDown, colours::grey, size)).left(row).bottom(row);
        // Only shrinks the row, so that the description ends above the line with the cool-down and
        // the cost.
        row.cutBottom(skill.cost->height());
        addScrollText(page, row, uint32_t(layout_.number("smallSize")))->setText(table->skillDes);
    }
}

KaplaInfoWindow::Skill KaplaInfoWindow::addSkill(UiPage& page, int32_t id) {
    const auto record = make<config::SkillVo>();
    record->id = id;
    const auto icon = page.add<SkillRectCDIcon>();
    icon->setName("kalpaSkill" + std::to_string(id));
    startThrottle(skill::castPause(id));
    icon->setSkillVo(record);
    icon->callBackFun = {this, [id] { KalpaLogic::useSkill(id); }};
    // The window may be built in the middle of a cool-down. With a total of 10000 and 4000 passed,
    // the icon starts at 6000.
    if (const auto* const running = skill::CoolDownManager::getInstance().getCdData(uint32_t(id)))
        icon->showCd(id, double(running->totalTime - running->time()));
    const auto cost = page.add<UiLabel>("消耗：  ", colours::yellow, layout_.fontSize("smallSize"));
    // Returned as a copy, because a reference into the vector would dangle once a later skill
    // makes it grow.
    return skills_.emplace_back(Skill{id, icon, cost});
}

// Needs a parent, in whose coordinates both the bounds and the move are given, and a stage to
// listen on. For a panel at y 100 that is 200 high, a window of 300 goes to y 50; one of 500 would
// go to -50 and is held at 0.
void KaplaInfoWindow::standBeside(DisplayObject& panel) {
    constexpr double distance = 5;
    const Area beside = panel.boundsIn(*parent());
    const double centred = beside.y - (area().height - beside.height) / 2;
    moveTo(std::floor(beside.x - area().width - distance), std::floor(std::max(centred, 0.0)));
    panel_ = &panel;
    stage()->on(events::CLICK, this, &KaplaInfoWindow::onStageTap);
}

void KaplaInfoWindow::onStageTap(Event& tap) {
    // A target that is no display object becomes null, counts as outside both, and closes the
    // window.
    const auto* const target = dynamic_cast<const DisplayObject*>(tap.target);
    if (!isWithin(target, this) && !isWithin(target, panel_.get())) close();
}

void KaplaInfoWindow::showCd(int32_t skillId, int32_t milliseconds) {
    // Each icon is handed the id as well as the time; no choice between them is made here.
    for (const Skill& skill : skills_) skill.icon->showCd(skillId, milliseconds);
}

void KaplaInfoWindow::refresh() {
    const net::KaplaReceiveVo* const info = KalpaLogic::info();
    // Without a record the window keeps what it showed last.
    if (!info) return;
    const bool isOwner = info->params[KalpaParam::owner] == uint32_t(stores::heroId());
    ownerPage_->setVisible(isOwner);
    helperPage_->setVisible(!isOwner);
    // An order that is not in the table only costs the title its prefix.
    const auto* const order = config::FlyStaticConfig::getOrderById(info->params[KalpaParam::order]);
    title_->setText(isOwner ? (order ? order->name : "") + "雷劫" : info->szName + "的雷劫");

    for (size_t row = 0; row < bonuses_.size(); ++row)
        bonuses_[row]->setText("+" + std::to_string(info->params[KalpaParam::firstBonus + row]) +
                               ownerBonuses[row].suffix);
    for (const Skill& skill : skills_) skill.cost->setText(KalpaLogic::costText(skill.id));
    showStage();
}

// Call it only when KalpaLogic::info is not null, as refresh has made sure.
void KaplaInfoWindow::showStage() {
    const net::KaplaReceiveVo& info = *KalpaLogic::info();
    // State 3 reads stages[2]. A state of 0 or one past the table leaves the former texts in
    // place.
    if (info.state < 1 || info.state > std::size(stages)) return;
    const StageTexts& texts = stages[info.state - 1];
    stageName_->setText(texts.name);
    status_->setHtmlText(texts.status.empty() ? statueStatus(info) : std::string(texts.status));
}

} // namespace modules::djinni
