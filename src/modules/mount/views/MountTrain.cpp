/*
 * Shows the mount's level, experience and cooldown, and trains it in the mode that the two check
 * boxes give. refresh() copies the cooldown from the mount's record into the shared trainTimeVo,
 * whose callbacks redraw through showMode(). The mode is not stored but read from the boxes
 * whenever it is needed. A tap goes through the checks in train(), then a light flies to the bar,
 * and only its arrival sends the request.
 */
#include "modules/mount/views/MountTrain.h"

#include "config/RoleRecords.h"
#include "config/StaticLookups.h"
#include "config/TimeHelpers.h"
#include "modules/mount/MountData.h"
#include "modules/mount/MountForms.h"
#include "modules/vip/VipLogic.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "stores/BagLinks.h"
#include "stores/ItemHelpers.h"
#include "widgets/Formats.h"
#include "widgets/Throttle.h"

namespace modules::mount {

using namespace MountFormulaLogic;
using config::TimerTaskUtil;

namespace {

constexpr std::string_view trainThrottle = "mountTrain_cd";
// Used by both columns, which are equally high, so that their rows line up.
constexpr double rowCount = 3;

int32_t secondsLeft() {
    return mountData().trainTimeVo->time;
}

} // namespace

void MountTrain::construct() {
    LivePage::construct();
    const Layout layout = Layout("mount", "host")["train"];
    const double gap = layout.gap(), barHeight = layout.number("barH");
    Area rest = addPanel(*this, area()).inset(gap);
    Area top = rest.cutTop(barHeight + gap, gap);
    level_ = add<UiLabel>("lv.1：", colours::yellow, fontSize());
    level_->setName("mountLevel");
    place(level_).centre(top.cutLeft(level_->width() + gap, gap));
    bar_ = add<YellowProgressBar>(top.width - gap, barHeight);
    bar_->setName("mountExp");
    bar_->setTitleFormat(20, colours::white, platform::TextAlign::center);
    bar_->setProgress(0);
    bar_->isTween = true;
    // The row is one gap higher than the bar, so half a gap centres it: with a bar of 20 and a gap
    // of 10, 5 remain above and below.
    bar_->moveTo(top.x, top.y + gap / 2);
    addPrivileges(rest.cutLeft(rest.width * layout.number("vipScale"), 2 * gap));
    addCosts(rest);

    bar_->on(events::COMPLETE, this, &MountTrain::onBarStopped);
    startThrottle(trainThrottle);
    train_->onClick(this, &MountTrain::train);
    mountData().trainTimeVo->updateFun = {this, [this] { showMode(); }};
    mountData().trainTimeVo->finishFun = {this, [this] { showMode(); }};
    follow(stores::AnimalLinkManage::updateMount, stores::RoleLinkManager::updateMoney);
}

void MountTrain::addPrivileges(Area rest) {
    const double height = rest.height / rowCount;
    // This privilege has no box: it is only shown as held or lacking, and does not enter into
    // mode().
    addPrivilege(rest.cutTop(height), "moneyupcarlevnocd", " 免除冷却");
    fiftyFold_ = addBox(rest.cutTop(height), "highvasupcarlev", " 50倍培养");
    withIngots_ = addBox(rest, "vasupcarlev", " 元宝培养");
    fiftyFold_->setName("fiftyFold");
    withIngots_->setName("withIngots");
}

void MountTrain::addPrivilege(const Area& row, std::string_view column, std::string_view text,
                              Ref<AutoCheckBox> box) {
    const auto label = add<MarkupLabel>(std::string(text), colours::white, fontSize(16));
    place(label).left(row).centreY(row);
    privileges_.push_back(
        {config::VipConfig::getNoneCdVipLevel(column), std::string(text), label, std::move(box)});
}

Ref<AutoCheckBox> MountTrain::addBox(const Area& row, std::string_view column, std::string_view text) {
    const auto box = add<AutoCheckBox>();
    addPrivilege(row, column, text, box);
    // Shrinks a box that is too high for its row but never enlarges one. A row of 30 and a box of
    // 40 give 28 / 40 = 0.7.
    const double scale = std::min(1.0, (row.height - 2) / box->height());
    box->setScaleX(scale);
    box->setScaleY(scale);
    place(box).right(row).centreY(row);
    box->on(UiItem::CANCEL_SELECTED, this, [this, tapped = box.get()](Event&) {
        if (!tapped->enabled()) return hint("VIP等级不足");
        // Unticking the ingots also unticks the fifty-fold training. Unticking the latter leaves
        // the ingots as they are.
        if (tapped == withIngots_.get() && !tapped->checked()) fiftyFold_->setChecked(false);
        showMode();
    });
    return box;
}

void MountTrain::addCosts(Area rest) {
    const double height = rest.height / rowCount;
    const auto addRow = [&](const char* name, const char* caption, const char* value) {
        const Area row = rest.cutTop(height);
        const auto label = add<PropertyLabel>(caption, value, fontSize(16));
        label->valueUI().setName(name);
        place(label).left(row).centreY(row);
        return label;
    };
    cooldown_ = addRow("trainCooldown", "培养冷却时间：", "00:00:00");
    // Placed between the first row and the other two, because rest then covers just the lower rows
    // and the button is centred on them.
    train_ = add<YellowButton>("培养", fontSize());
    train_->setName("train");
    place(train_).right(rest).centreY(rest);
    cost_ = addRow("trainCost", "消耗铜币：", "0");
    gain_ = addRow("trainGain", "获得经验：", "0");
}

// Showing

void MountTrain::refresh() {
    const std::string task(MountData::MOUNTTRAIN_CD);
    const config::PetVo* const mount = curMount();
    // Must precede showMode(), which reads the seconds from this shared object for the clock, its
    // colour and the button's caption.
    mountData().trainTimeVo->time = mount ? cooldownLeft(*mount) : 0;
    if (mount) {
        showExperience(*mount);
        TimerTaskUtil::getInstance().addTask(task, mountData().trainTimeVo);
    } else {
        level_->setText("lv.1：");
        bar_->setTitle(" ");
        bar_->setProgress(0);
        TimerTaskUtil::getInstance().removeTask(task);
    }
    showPrivileges();
    showMode();
}

void MountTrain::showPrivileges() {
    constexpr uint32_t lackingColour = 0xd3d3d3;
    for (const Privilege& privilege : privileges_) {
        const bool has = vip::VipLogic::vip() >= privilege.vipLevel;
        const std::string level = "VIP " + std::to_string(privilege.vipLevel);
        privilege.label->setHtmlText(inColour(has ? colours::yellow : lackingColour, level) + privilege.text);
        if (privilege.box) privilege.box->setEnabled(has);
    }
}

void MountTrain::showExperience(const config::PetVo& mount) {
    const int32_t need = config::LevelExpConfig::getMountLevelExp(mount.level);
    // A level without a positive requirement gives an empty bar instead of a division by zero.
    const double fraction = need > 0 ? double(mount.exp) / need : 0;
    level_->setText("lv." + std::to_string(mount.level));
    bar_->setTitle(outOf(mount.exp, need));
    // A shownLevel_ of 0 means that no level has been shown yet, so the first display does not
    // pass for a level gained.
    const bool levelledUp = shownLevel_ != 0 && mount.level > shownLevel_;
    shownLevel_ = mount.level;
    // On a new level the bar first runs full. Going from level 4 to level 5 with 30 of 120, 0.25
    // is put aside, the bar runs to 1, and onBarStopped() empties it and runs it to 0.25. A
    // refresh during the first run only replaces the fraction put aside.
    if (levelledUp || afterLevelUp_) afterLevelUp_ = fraction;
    platform::juggler().removeTweens(&bar_->barMask());
    // Tests whether a fraction is waiting, not its size, so a new level with no experience also
    // fills the bar first.
    bar_->setProgress(afterLevelUp_ ? 1 : fraction);
}

void MountTrain::onBarStopped() {
    // Cleared before the bar is moved again, so that the end of the second run finds nothing
    // waiting and returns.
    const std::optional<double> fraction = std::exchange(afterLevelUp_, std::nullopt);
    if (!fraction) return;
    // The drop to empty must be a jump. Only the run to the new fraction is animated.
    bar_->isTween = false;
    bar_->setProgress(0);
    bar_->isTween = true;
    bar_->setProgress(*fraction);
}

void MountTrain::showMode() {
    const config::PetVo* const mount = curMount();
    const bool inCoins = isPaidInCoins(mode());
    const int64_t amount = mount ? cost(mode()).amount() : 0;
    const std::string time = clockText(secondsLeft());
    cooldown_->setValue(inColour(isCoolingDown() ? colours::red : colours::green, time));
    cost_->setLabel(inCoins || !mount ? "消耗铜币：" : "消耗元宝：");
    cost_->setValue(stores::MoneyUtils::coinsChange(amount));
    gain_->setValue(std::to_string(mount ? experience(mode(), mount->level) : 0));
    // The cooldown holds back only training paid in coins, as in train(), so with ingots the
    // caption stays the same.
    train_->setLabel(inCoins && isCoolingDown() ? "冷却" : "培养");
}

TrainMode MountTrain::mode() const {
    return modeOf(fiftyFold_->checked(), withIngots_->checked());
}

bool MountTrain::isCoolingDown() const {
    return curMount() && curMount()->trainState == 1 && secondsLeft() > 0;
}

// Training

void MountTrain::train() {
    const config::PetVo* const mount = curMount();
    if (!mount || isThrottled(trainThrottle)) return;
    // Comes before the check of funds, so a player in cooldown is offered its removal even if he
    // lacks the coins to train.
    if (isPaidInCoins(mode()) && isCoolingDown()) return offerToClearCooldown();
    if (!canPay(mode())) return hint(cost(mode()).shortageHint());
    if (isFullyTrained(*mount)) return hint("坐骑训练已达上限");
    flyThenTrain(mount->id, mode());
}

void MountTrain::offerToClearCooldown() {
    ask(this, "是否花费" + getClearTimeCost(secondsLeft()).text() + "清除冷却时间？", [] {
        // Time runs on while the question is open. The mount, the seconds and the price are
        // therefore read anew, and an answer given after the cooldown's end sends nothing.
        if (curMount() && secondsLeft() > 0 && affords(getClearTimeCost(secondsLeft())))
            MountNetAction::clearMountCD(curMount()->id);
    });
}

// The request leaves when the light arrives. A newer tap or the end of the page drops both. The answer to the
// tap before may have begun a cooldown meanwhile.
void MountTrain::flyThenTrain(int32_t mountId, TrainMode mode) {
    constexpr int32_t lightEffect = 8000001;
    constexpr double seconds = 0.8, delay = 0.2;
    drop(light_);
    light_ = add<BaseEffect>(lightEffect, Point{}, 6, -1, 0, 0);
    // The light starts at the middle of the train button and would otherwise catch taps meant for
    // it.
    light_->setTouchable(false);
    light_->moveTo(train_->x() + train_->width() / 2, train_->y() + train_->height() / 2);
    light_->play();

    const auto flight = make<platform::Tween>(light_.get(), seconds);
    flight->setDelay(delay);
    flight->moveTo(bar_->x(), bar_->y() + bar_->height() / 2);
    // Uses the mount and mode of the moment of the tap. Ticking a box during the second of delay
    // and flight does not alter the request.
    flight->setOnComplete({light_.get(), [this, mountId, mode] {
                               if (!isPaidInCoins(mode) || !isCoolingDown())
                                   MountNetAction::doMountTrain(mountId, int32_t(mode));
                               drop(light_);
                           }});
    platform::juggler().add(flight);
}

} // namespace modules::mount
