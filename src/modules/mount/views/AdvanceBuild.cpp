/*
 * Shows one way of raising a mount, advancing or flying up, and lets the player bless once or in a
 * loop. A BlessVariant supplies the texts, checks, requests and throttle names, so the same code
 * serves both ways. construct() lays out blank labels and follows the mount record; refresh()
 * fills them from one BlessProgress. The loop itself lives in the shared MountData, not in the
 * page, so the caption is read from there and dispose() has to stop it.
 */
#include "modules/mount/views/AdvanceBuild.h"

#include "config/FeatureLookups.h"
#include "modules/mount/MountAdvanceLogic.h"
#include "modules/mount/MountData.h"
#include "stores/BagLinks.h"
#include "stores/SkillCustomPools.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Panels.h"
#include "widgets/Throttle.h"

namespace modules::mount {

// What differs between advancing and flying up.
struct BlessVariant {
    BlessKind kind;
    // A pointer to member, so that a variant can name its loop without holding it; it is applied
    // to mountData() at each use.
    net::AutoRepeat MountData::*loop;
    bool (*canBless)(bool showHint);
    void (*requestBless)();
    std::string_view startThrottle, autoThrottle;
    std::string verb; // most captions are built around it
    std::string currentTitle, nextTitle, skillTitle, material;
};

static const BlessVariant& variantOf(BlessKind kind) {
    // Built once at the first call and kept until the program ends, so the returned reference
    // stays valid for every page.
    static const BlessVariant advance{.kind = BlessKind::advance,
                                      .loop = &MountData::autoBlessing,
                                      .canBless = MountAdvanceLogic::isCanMountBless,
                                      .requestBless = MountNetAction::requestMountBless,
                                      .startThrottle = "bless_start_cd",
                                      .autoThrottle = "bless_auto_cd",
                                      .verb = "进阶",
                                      .currentTitle = "当前品阶加成属性",
                                      .nextTitle = "下一阶加成属性",
                                      .skillTitle = "进阶后获得技能",
                                      .material = "进阶丹"};
    static const BlessVariant flyUp{.kind = BlessKind::flyUp,
                                    .loop = &MountData::autoImmortal,
                                    .canBless = MountAdvanceLogic::isCanMountImmortal,
                                    .requestBless = MountNetAction::requestMountImmortal,
                                    .startThrottle = "immortal_start_cd",
                                    .autoThrottle = "immortal_auto_cd",
                                    .verb = "飞升",
                                    .currentTitle = "飞升前加成属性",
                                    .nextTitle = "飞升后加成属性",
                                    .skillTitle = "飞升后技能",
                                    .material = "高级坐骑进阶丹"};
    return kind == BlessKind::advance ? advance : flyUp;
}

// Makes a new level 1 skill object on each call. A missing form or a skillId of 0 gives null,
// which callers must expect.
Ref<config::SkillVo> skillOfForm(const config::MriageStaticVo* form) {
    if (!form || form->skillId == 0) return nullptr;
    const auto skill = make<config::SkillVo>();
    skill->id = int32_t(form->skillId);
    skill->level = 1;
    return skill;
}

AdvanceBuild::AdvanceBuild(const Area& area, BlessKind kind) : LivePage(area), variant_(variantOf(kind)) {}

void AdvanceBuild::construct() {
    LivePage::construct();
    const double gap = layout_.gap();
    // Each cut shrinks the area it is taken from. The buttons take the bottom of the right column
    // first, the skill the bottom of what is left, and the bonuses the remainder, so changing the
    // order of these calls moves them.
    Area right = area();
    Area left = right.cutLeft(right.width * layout_.number("scale"), gap);
    addFace(addPanel(*this, left.cutTop(left.height * layout_.number("faceScale"), gap)));
    addBless(addPanel(*this, left));
    addPanel(*this, right);
    addButtons(right);
    addSkill(right.cutBottom(right.height * layout_.number("subScale")).inset(gap));
    addBonuses(right);

    startThrottle(variant_.startThrottle);
    startThrottle(variant_.autoThrottle);
    follow(stores::AnimalLinkManage::updateMount);
}

// Stops only this page's loop and leaves that of the other way as it is. Without this, the loop
// would still count as running after its page is gone.
void AdvanceBuild::dispose(bool flag) {
    (mountData().*variant_.loop).stop();
    LivePage::dispose(flag);
}

// Building

void AdvanceBuild::addFace(Area rest) {
    title_ = addHeading(*this, rest, "坐骑" + variant_.verb, "TitleBgRed");
    portrait_ = add<MountPortrait>(rest);
    name_ = add<MarkupLabel>(" ", colours::white, layout_.fontSize());
    place(name_).centreX(rest).bottom(rest, layout_.gap()).within(rest);
}

void AdvanceBuild::addBless(Area rest) {
    const double gap = layout_.gap(), barHeight = layout_.number("barH");
    addHeading(*this, rest, variant_.verb + "祝福值");
    rest = rest.inset(gap);
    const double row = rest.height / 4;

    const Area barArea = rest.cutTop(row).centred(rest.width - 2 * gap, barHeight);
    bar_ = add<YellowProgressBar>(barArea.width, barHeight);
    bar_->setName("blessBar");
    bar_->setTitleFormat(20, colours::white, platform::TextAlign::center);
    bar_->moveTo(barArea.x, barArea.y);
    for (Ref<MarkupLabel>* const rule : {&chanceRule_, &clearingRule_}) {
        *rule = add<MarkupLabel>(" ", layout_.colour("ruleColor"), layout_.fontSize("ruleSize"));
        place(*rule).centre(rest.cutTop(row));
    }
    addPanel(*this, rest, "SubBg27");
    costCaption_ = add<UiLabel>(variant_.verb + "消耗材料：", colours::white, layout_.fontSize("ruleSize"));
    place(costCaption_).left(rest, gap).centreY(rest);
    // Not placed yet, as its width depends on the item; showBless() puts it beside the caption
    // once the text is known.
    material_ = add<AdvanceItemButton>(colours::green, layout_.fontSize("ruleSize"));
}

void AdvanceBuild::addBonuses(Area rest) {
    const double size = layout_.fontSize();
    // One row more than there are bonuses, for the titles: with five bonuses each row is a sixth
    // of the height.
    const double row = rest.height / double(bonusNames.size() + 1);
    Area titles = addPanel(*this, rest.cutTop(row), "TitleBg");
    const double titleSize = layout_.fontSize("ruleSize");
    place(add<UiLabel>(variant_.currentTitle, colours::white, titleSize))
        .centre(titles.cutLeft(titles.width / 2));
    place(add<UiLabel>(variant_.nextTitle, colours::green, titleSize)).centre(titles);
    for (size_t slot = 0; slot < bonusNames.size(); ++slot) {
        Area strip = addPanel(*this, rest.cutTop(row).inset(layout_.gap(), 1), "SubBg9");
        current_.push_back(add<UiLabel>(" ", colours::white, size));
        next_.push_back(add<UiLabel>(" ", colours::green, size));
        place(current_.back()).left(strip, layout_.gap()).centreY(strip);
        place(next_.back()).centre(strip.cutRight(strip.width / 2));
    }
}

void AdvanceBuild::addSkill(Area rest) {
    const double gap = layout_.gap();
    rest = addPanel(*this, rest, "SubBg27").inset(gap, gap / 2);
    const auto title = add<UiLabel>(variant_.skillTitle, colours::title, layout_.fontSize());
    place(title).centre(rest.cutTop(title->height()));
    skill_ = add<SkillIcon>();
    skill_->setLevelFlag(false);
    place(skill_).centre(rest.cutLeft(skill_->width(), gap));
    // Lowers the text to the top edge of the centred icon: an icon 8 below the top cuts off 8. The
    // maximum keeps the cut from going negative when the icon is taller than the area.
    rest.cutTop(std::max(skill_->y() - rest.y, 0.0));
    skillText_ = addScrollText(*this, rest, uint32_t(layout_.number("ruleSize")));
}

// Takes `rest` by reference so that the caller goes on with what is left above the buttons. The
// note is cut first and so stands below them.
void AdvanceBuild::addButtons(Area& rest) {
    const double gap = layout_.gap();
    const std::string text = "（自动" + variant_.verb + "时会优先使用背包内" + variant_.material +
                             "，数量不足时自动从商城购买。）";
    const auto note = add<Paragraph>(rest.width - 2 * gap, text, colours::grey, layout_.fontSize("noteSize"));
    place(note).centre(rest.cutBottom(note->height() + gap));

    const auto start = add<BlueButton2>("开始" + variant_.verb, fontSize());
    automatic_ = add<YellowButton>("自动" + variant_.verb, fontSize());
    Area row = rest.cutBottom(automatic_->height());
    place(start).centre(row.cutLeft(row.width / 2));
    place(automatic_).centre(row);
    start->onClick(this, &AdvanceBuild::onStartHandler);
    automatic_->onClick(this, &AdvanceBuild::onAutoHandler);
}

// Showing

void AdvanceBuild::refresh() {
    // One snapshot serves the face, the bless and the bonuses, so they agree. The mount is fetched
    // anew because its record may have been replaced.
    const BlessProgress progress = blessProgress(curMount(), variant_.kind);
    showFace(progress);
    showBless(progress);
    showBonuses(progress);
    showLoop();
}

void AdvanceBuild::showFace(const BlessProgress& progress) {
    const std::string title = "坐骑" + variant_.verb;
    title_->setText(progress.level > 0 ? title + "  +" + std::to_string(progress.level) : title);
    portrait_->show(progress.target ? int32_t(progress.target->id) : 0);
    if (!progress.target) return name_->setHtmlText("");
    name_->setHtmlText(title + "至：" + inItemColour(progress.targetItem, itemName(progress.targetItem)) +
                       (progress.capped ? "（已达最高级）" : ""));
}

void AdvanceBuild::showBless(const BlessProgress& progress) {
    const config::MriageStaticVo* const target = progress.target;
    // Without a mount, or with a form that the tables lack, the texts of the previous state are
    // blanked, and item type 0 makes the material button ignore taps.
    if (!target) {
        chanceRule_->setHtmlText(" ");
        clearingRule_->setHtmlText(" ");
        material_->show(0, "");
        bar_->setTitle(" ");
        return bar_->setProgress(0);
    }
    const std::string threshold = inColour(colours::white, progress.threshold);
    chanceRule_->setHtmlText("祝福值大于" + threshold + "点有" + inColour(colours::white, target->rate) +
                             variant_.verb + "成功。");
    clearingRule_->setHtmlText("祝福值小于" + threshold + "点每天24:00点将会被清零。");
    const auto item = int32_t(target->itemType);
    material_->show(item, "<u>" + std::to_string(target->amount) + "颗 " + itemName(item) + "</u>");
    // Placed again after every change because show() resizes the button to its text.
    place(material_).rightOf(costCaption_).centreY(costCaption_);

    // At the top level there is nothing left to fill, so the bar gets 0 of 0 whatever values the
    // progress holds.
    const int32_t value = progress.capped ? 0 : progress.value;
    const int32_t maximum = progress.capped ? 0 : progress.maximum;
    showShare(*bar_, value, maximum);
}

void AdvanceBuild::showBonuses(const BlessProgress& progress) {
    for (size_t slot = 0; slot < bonusNames.size(); ++slot) {
        current_[slot]->setText(progress.currentBonuses[slot]);
        next_[slot]->setText(progress.nextBonuses[slot]);
    }
    // Null without a target or without a skill. The text below reads progress.target only if a
    // skill exists, which implies a target.
    const auto skill = skillOfForm(progress.target);
    skill_->showIcon(skill);
    skillText_->setText(
        skill ? inColour(colours::yellow, skill->getSkillName()) + "\n" + progress.target->getMode : "");
}

void AdvanceBuild::showLoop() {
    showLoopState(*automatic_, (mountData().*variant_.loop).running(), "自动" + variant_.verb,
                  "取消" + variant_.verb);
}

// Blessing

void AdvanceBuild::onStartHandler() {
    if (isThrottled(variant_.startThrottle) || !curMount()) return;
    // A running loop refuses single blesses with a hint; it has to be stopped first.
    if ((mountData().*variant_.loop).running()) return hint("正在自动祝福中");
    if (variant_.canBless(true)) variant_.requestBless();
}

void AdvanceBuild::onAutoHandler() {
    if (!curMount()) return;
    net::AutoRepeat& loop = mountData().*variant_.loop;
    // Checked before the throttle, so that a wait never delays stopping the loop. The caption is
    // redrawn at once because no request is sent here that could bring a refresh.
    if (loop.running()) {
        loop.stop();
        return showLoop();
    }
    if (isThrottled(variant_.autoThrottle) || !variant_.canBless(true)) return;
    loop.start();
    // The first bless goes out after the loop is started, so whatever handles the answer finds the
    // loop running.
    variant_.requestBless();
}

} // namespace modules::mount
