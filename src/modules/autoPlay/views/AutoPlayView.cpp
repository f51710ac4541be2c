/*
 * Builds the auto-play settings page: search range, potions, revival, picking up and skills, with
 * buttons to save and to start fighting. Controls read from and write to the store's working copy
 * through pending(), and nothing becomes a saved setting until save() calls
 * AutoNetAction::saveData(). Starting to fight does not save. The page also serves one step of the
 * player's guide, which points at the start button and ends when the player starts, saves or
 * finishes moving the range slider.
 */
#include "modules/autoPlay/views/AutoPlayView.h"

#include "config/LiteHandler.h"
#include "modules/autoPlay/AutoLogic.h"
#include "modules/autoPlay/AutoNetAction.h"
#include "modules/guide/GuideData.h"
#include "modules/guide/GuideView.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/skill/SkillLogic.h"
#include "stores/AutoPlayCustomObj.h"
#include "widgets/GuideManager.h"
#include "widgets/InputLabels.h"
#include "widgets/SkillIcons.h"

namespace modules::autoPlay {

using guide::GuideData;
using guide::GuideStepConst;
using guide::GuideView;
using scene::AutoPlay;

namespace {

constexpr std::string_view guideName = "AutoPlayView";

// Opens an edit if need be and returns the working copy. Building the page already calls this, so
// an edit is under way as soon as the page stands. Sliders and skill boxes keep references into
// the object, so it must stay the same one as long as they live.
stores::AutoPlayDataVo& pending() {
    auto& settings = stores::AutoPlayCustomObj::getInstance();
    settings.startChange();
    return *settings.tmp;
}

bool isGuidedToStart() {
    return GuideData::mainGuideStep == GuideStepConst::GUIDE_START_AUTOPLAY;
}

const char* startLabel() {
    return AutoPlay::isAuto ? "停止挂机" : "开始挂机";
}

// A skill's icon that can be ticked. It is empty without a hero.
class AutoSkill final : public CustomCheckBox {
public:
    explicit AutoSkill(size_t position)
        : CustomCheckBox(skin("LinkButtonNormal"), skin("LinkButtonNormal")), position_(position) {}

    void construct() override {
        CustomCheckBox::construct();
        const auto icon = make<SkillIcon>();
        // The icon takes no touches, so that a tap reaches the box around it. It goes in at index
        // 0 to lie under the tick.
        icon->setTouchable(false);
        icon->setTouchChildren(false);
        addChildAt(icon, 0);
        setBgSize(icon->width(), icon->height());
        const config::PlayerVo* const hero = stores::hero();
        if (!hero) return;
        // The row follows the hero's sex, 0 or anything else, and the column is the box's
        // position.
        const int32_t skill = skill::SkillLogic::SKILLMAP[hero->sex == 0 ? 0 : 1][position_];
        icon->setIcon(imageUrl("icon/" + std::to_string(config::LiteHandler::iconInstead(skill))));
    }

private:
    size_t position_;
};

} // namespace

void AutoPlayView::construct() {
    SettingsPage::construct();
    const double gap = layout_.gap();
    Area right = area().inset(gap);
    Area left = right.cutLeft(std::floor(right.width * layout_.number("leftShare")), gap);
    // Both columns use this height for their upper section, so the lower sections start level.
    const double upperHeight = std::floor(left.height * layout_.number("upBg"));
    addRange(addSection("挂机范围", left.cutTop(upperHeight, gap)));
    addPotions(addSection("自动吃药", left));
    addRevive(addSection("自动复活", right.cutTop(upperHeight, gap)));
    // The buttons are cut off the bottom before the last section takes all that remains.
    addButtons(right.cutBottom(2.6 * layout_["btn"].fontSize(), gap));
    addPickUp(addSection("自动拾取", right));

    GuideManager::execute.on(this, &AutoPlayView::executeGuide);
    GuideManager::nextGuide.on(this, [this] {
        if (isGuidedToStart()) startFighting();
    });
    // A step may already be due when the page opens, so the guide is run once by hand. It points
    // at start_, so addButtons() must have come first.
    executeGuide();
}

void AutoPlayView::addRange(const Area& section) {
    const auto slider = add<AutoSlider>(section.width, AutoLogic::getRangeTxt(0), AutoLogic::getRangeTxt(1));
    slider->setName("rangeSlider");
    // The handler holds a plain pointer, so that the slider does not keep itself alive through its
    // own handler.
    slider->on(events::CHANGE, this, [slider = slider.get()](Event&) {
        const double position = slider->pos();
        pending().rangeNum = AutoLogic::changePosToRange(position);
        slider->setMiddleText(AutoLogic::getRangeTxt(position));
    });
    slider->on(events::COMPLETE, this, [this](Event&) { completeGuide(); });
    // A stored range of 15 puts the slider at 0.5.
    slider->setPos(AutoLogic::changeRangeToPos(pending().rangeNum));
    const auto boss = addSwitch(section, "不主动攻击世界BOSS", "spareBosses", pending().unAttWorldBoss,
                                [](bool on) { pending().unAttWorldBoss = on; });
    stack({slider, boss}, section);
}

void AutoPlayView::addPotions(const Area& section) {
    const auto health = addThreshold(section.width, "生命值", pending().redNum);
    const auto mana = addThreshold(section.width, "法力值", pending().blueNum);
    health->setName("healthThreshold");
    mana->setName("manaThreshold");
    stack({health, mana}, section);
}

// Makes a captioned slider tied to one setting. The handler refers to the setting itself and not
// to the parameter, so it still works after this method returns, provided that the setting
// outlives the slider.
Ref<UiPage> AutoPlayView::addThreshold(double width, const std::string& name, double& threshold) {
    constexpr double least = 0.01;
    const auto cell = add<UiPage>();
    const auto caption = addCaption(name);
    cell->addChild(caption);
    const auto slider = cell->add<AutoSlider>(width, "1%", "100%");
    slider->setName("slider");
    place(slider).below(caption);
    // Dragging stops at 1%: at 0 the potion check could never find the hero low.
    slider->setPosRange(least, 1);
    slider->on(events::CHANGE, this, [slider = slider.get(), caption, name, &threshold](Event&) {
        threshold = slider->pos();
        // The setting is a fraction and the caption a whole percentage: 0.356 reads as 36%.
        caption->setText(name + "≦" + std::to_string(platform::roundHalfUp(threshold * 100)) + "%自动吃药");
    });
    slider->setPos(threshold);
    return cell;
}

void AutoPlayView::addRevive(const Area& section) {
    constexpr uint32_t mostRevives = 20;
    // reliveNum is a number used as a switch: true is stored as 1, the value that
    // AutoLogic::ifCanRelive() looks for. The number of revives is kept apart in autoReliveNum.
    const auto revive = addSwitch(section, "挂机时自动复活", "autoRevive", pending().reliveNum != 0,
                                  [](bool on) { pending().reliveNum = on; });
    const auto unit = addCaption("次");
    const auto count =
        add<InputLabel>(section.width - unit->width() - layout_.gap(), "", NumberStyle{.size = 20},
                        NumberQuestion{.title = "请输入数量", .min = 0, .max = mostRevives});
    count->setName("reviveCount");
    count->setValue(uint32_t(pending().autoReliveNum));
    count->setNumFun = {this, [](uint32_t number) { pending().autoReliveNum = int32_t(number); }};
    stack({revive, count}, section);
    // Placed after the stacking, because it lines up with the final position of the number.
    place(unit).right(section).centreY(count);
}

void AutoPlayView::addPickUp(const Area& section) {
    const auto pickUp = addSwitch(section, "自动拾取道具", "pickUpItems", pending().propNum != 0,
                                  [](bool on) { pending().propNum = on; });
    const auto skills = add<UiPage>();
    std::vector<Ref<AutoSkill>> boxes;
    for (bool* const wanted : {&pending().skill1, &pending().skill2, &pending().skill3}) {
        // The size before the box is added gives positions 0 to 2, which pick the skill; the name
        // below uses the size after it, 1 to 3.
        const auto box = skills->add<AutoSkill>(boxes.size());
        boxes.push_back(box);
        box->setName("autoSkill" + std::to_string(boxes.size()));
        box->setChecked(*wanted);
        // Copies the box's present state and does not infer it from the event.
        box->on(UiItem::CANCEL_SELECTED, this,
                [wanted, box = box.get()](Event&) { *wanted = box->checked(); });
    }
    placeRow(boxes, layout_.gap()).at(0, 0);
    stack({pickUp, skills}, section);
    place(skills).right(section);
    place(addCaption("自动释放技能")).left(section).centreY(skills);
}

void AutoPlayView::addButtons(const Area& where) {
    const uint32_t size = layout_["btn"].fontSize();
    place(add<Background>("SubBg9")).fill(where);
    start_ = add<YellowButton>(startLabel(), size);
    const auto save = add<YellowButton>("保存设置", size);
    placeRow({start_, save}, 2 * layout_.gap()).right(where, layout_.gap()).centreY(where);
    start_->onClick(this, &AutoPlayView::toggleFighting);
    save->onClick(this, &AutoPlayView::save);
}

void AutoPlayView::save() {
    hint(AutoNetAction::saveData() ? "已保存" : "保存失败");
    // Runs whatever the outcome of the save.
    completeGuide();
}

void AutoPlayView::toggleFighting() {
    // Starting closes the window, so the label is renewed only on the way that stops.
    if (!AutoPlay::isAuto) return startFighting();
    AutoPlay::stop();
    start_->setLabel(startLabel());
}

void AutoPlayView::startFighting() {
    if (!stores::hero()) return;
    AutoPlay::start();
    completeGuide();
    // Comes last, because it closes the window that holds this page and nothing here may be used
    // afterwards.
    closeWindow_();
}

void AutoPlayView::executeGuide() {
    const int32_t step = GuideData::mainGuideStep;
    // Reaching this page fulfils both of these steps. The check below reads the step afresh, so
    // advancing to the start step shows the pointer at once.
    if (step == GuideStepConst::GUIDE_OPEN_SETUP || step == GuideStepConst::GUIDE_SAVE_AUTOPLAY)
        GuideData::advance();
    if (isGuidedToStart()) GuideView::show(*start_, "点击开始挂机", guideName);
}

void AutoPlayView::completeGuide() {
    // Several controls call this, and the check lets the step advance once: later calls find
    // another step and do nothing.
    if (!isGuidedToStart()) return;
    GuideView::hide(guideName);
    GuideData::advance();
}

} // namespace modules::autoPlay
