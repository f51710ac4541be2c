/*
 * Builds the bar of three skills beside the button that opened it, and the button itself. The page
 * creates one CarSkillItem for each id from firstSkill on; an item gets its free uses and price
 * through the uses function of the SkillSet, so the same code serves different skill sets. Changes
 * of the cart reach the items through updateUnityCar, and new cool-downs through the page's
 * showCd, which passes them on by coolDownBegan_. A tap on an icon ends in
 * UnityCarLogic::castSkill.
 */
#include "modules/escort/CarSkillPage.h"

#include "config/Common.h"
#include "config/LiteHandler.h"
#include "config/SkillRecords.h"
#include "config/StaticRecords.h"
#include "modules/guild/UnityLogic.h"
#include "modules/skill/CoolDownManager.h"
#include "net/messages/SmallActionMessages.h"
#include "platform/Runtime.h"
#include "stores/ActivityLinkManage.h"
#include "stores/CustomPools.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/CoolTimer.h"
#include "widgets/Panels.h"
#include "widgets/ProgressBars.h"
#include "widgets/Sections.h"
#include "widgets/Throttle.h"

namespace modules::escort {

using stores::UnityLinkManage;

namespace {

constexpr int32_t skillsInBar = 3;
constexpr double healthHeight = 29, healthGap = 2, buttonGap = 5;

Layout layout() {
    return Layout("contests", "carSkill");
}

// One row of the bar: icon with cool-down shade, name, price line and description.
class CarSkillItem final : public UiPage {
public:
    CarSkillItem(const Area& area, const SkillSet& skills, int32_t id)
        : UiPage(area), skills_(skills), id_(id) {}

    void construct() override {
        UiPage::construct();
        const auto* const row = stores::CustomPools::staticData().skillCfg.find(id_);
        // Leaves the row empty, with price_ and shade_ null; none of the handlers below is bound
        // then, but the page still calls showCd.
        if (!row) return;
        const auto skill = make<config::SkillVo>();
        skill->id = id_;

        const double side = layout().number("icon");
        const uint32_t size = layout().fontSize("infoSize");
        const auto icon = add<BaseIcon>();
        icon->setName("carSkill" + std::to_string(id_));
        icon->setSize(side, side);
        icon->setIcon(imageUrl("icon/" + std::to_string(config::LiteHandler::iconInstead(row->icon))));
        // Sized by half the icon's side less its margin, and moved to the icon's centre further
        // down.
        shade_ = add<CoolTimerRect>(side / 2 - icon->margins());
        // Taps have to pass through the shade to the icon, which is what handles them.
        shade_->setTouchable(false);
        shade_->cdID = id_;
        const auto name = add<UiLabel>(row->skillName, layout().colour("nameColor"), size);
        price_ = add<UiLabel>(" ", layout().colour("priceColor"), size);

        Area rest = area();
        place(icon).left(rest).centreY(rest);
        shade_->moveTo(icon->x() + side / 2, icon->y() + side / 2);
        addDivider(*this, rest);
        // The name takes the top of what is left and the price the bottom; the description comes
        // last and scrolls in the space between.
        rest.cutLeft(icon->x() + side, Section::gap());
        place(name).left(rest).top(rest.cutTop(name->height())).within(rest);
        place(price_).left(rest).top(rest.cutBottom(price_->height())).within(rest);
        addScrollText(*this, rest, uint32_t(layout().number("infoSize")))->setText(skill->getEffectDes());

        icon->on(UiItem::CANCEL_SELECTED, this, &CarSkillItem::skillClickHandler);
        UnityLinkManage::updateUnityCar.on(this, &CarSkillItem::updateUnityCar);
        // castSkill checks this same pause, so it also counts from the building of the row.
        startThrottle(skill::castPause(id_));
        updateUnityCar();
        showCd();
    }

    void showCd() {
        const auto* const running = skill::CoolDownManager::getInstance().getCdData(uint32_t(id_));
        // A sweep that is already playing is left alone, so a further message does not restart it.
        // The elapsed time is passed along so that a row opened halfway through starts there.
        if (running && shade_ && !shade_->playing())
            shade_->play(double(running->totalTime), double(running->time()));
    }

private:
    // Without uses, as before any cart data has arrived, the price line keeps its present text.
    void updateUnityCar() {
        if (const auto uses = skills_.uses(id_)) price_->setText(UnityCarLogic::priceLine(*uses));
    }

    void skillClickHandler() {
        const auto uses = skills_.uses(id_);
        // Nothing is known about the uses yet, so the tap is dropped without a hint.
        if (!uses) return;
        if (shade_->playing()) return hint("冷却中");
        UnityCarLogic::castSkill(id_, *uses);
    }

    SkillSet skills_;
    int32_t id_;
    Ref<UiLabel> price_;
    Ref<CoolTimerRect> shade_;
};

} // namespace

void CarSkillPage::construct() {
    IUiWindow::construct();
    setName("skillBar");
    constexpr double lineLength = 11, lines = 4; // of a skill's texts, however large they are
    const double margin = layout().number("margin"), text = layout().fontSize("infoSize");
    // Grows with the font: at a text size of 14 the lines get 11 * 14 = 154 beside the icon and
    // the margins, unless the configured width is larger.
    const double width = layout().number("icon") + lineLength * text + 2 * margin;
    const double rowHeight = std::max(layout().number("row"), lines * text);
    Area box(0, 0, std::max(layout().number("width"), width), skillsInBar * rowHeight + 2 * margin);
    // The box is moved down before the arrow and the page are placed, because both positions are
    // derived from it.
    if (skills_.showsCartHealth) {
        addHealthBar({0, 0, box.width, healthHeight});
        box.y = healthHeight + healthGap;
    }
    place(add<Background>("SuspendedBg")).fill(box);
    const auto arrow = add<Picture>(skin("SuspendedArrow"));
    place(arrow).rightOf(box, -std::floor(arrow->width() / 3)).centreY(box);

    Area rest = box.inset(margin);
    for (int32_t i = 0; i < skillsInBar; ++i) {
        const auto item = add<CarSkillItem>(rest.cutTop(rowHeight), skills_, skills_.firstSkill + i);
        coolDownBegan_.on(item.get(), &CarSkillItem::showCd);
    }

    // Centres the whole height, health bar included, on the button: with a button at y 100 and 40
    // high and a bottom of 200, top is 100 - 80 = 20, and both centres lie at 120.
    const double top = button_.y - (box.bottom() - button_.height) / 2;
    // The arrow's right edge ends buttonGap short of the button; a negative top is raised to 0 so
    // that the bar does not start above the stage.
    moveTo(std::round(button_.x - Area(arrow).right() - buttonGap), std::round(std::max(top, 0.0)));
    platform::runtime().stage().on(events::CLICK, this, &CarSkillPage::onStageClick);
}

void CarSkillPage::addHealthBar(const Area& where) {
    place(add<Background>("AutoSliderBg")).fill(where);
    const Area inside = where.inset(SkinProgressBar::frameWidth);
    const auto bar = add<ColorProgressBar>(inside.width, inside.height, "ProgressBarRed");
    bar->setName("cartHealth");
    bar->setTitleFormat(14, colours::white, TextAlign::center);
    bar->moveTo(inside.x, inside.y);
    const auto refresh = [bar = bar.get()] {
        showShare(*bar, guild::unityStore().carCurBlood, guild::unityStore().carMaxBlood);
    };
    UnityLinkManage::updateUnityCar.on(bar.get(), refresh);
    // The signal reports only later changes, so the present health is shown once by hand.
    refresh();
}

// A tap on the opening button is left to the controller.
void CarSkillPage::onStageClick(platform::PointerEvent& event) {
    // The point is in the page's own coordinates; adding x() and y() turns it back into those of
    // button_. Without the exception for the button, this close and the button's toggle would both
    // act on one tap.
    const Point own = event.in(*this);
    if (!contentBounds().contains(own) && !button_.contains(own + Point{x(), y()})) close();
}

void CarSkillPage::toggle(WindowSlot<CarSkillPage>& slot, const SkillSet& skills, const Rect& button) {
    if (slot.isOpen())
        slot.close();
    else
        slot.open(skills, button);
}

void SkillsButton::construct() {
    EctypeInfo::construct();
    // The signal carries the type of the activity, and times of types outside activities_ are
    // ignored.
    stores::ActivityLinkManage::updateActivityTime.on(this, [this](int32_t type, int32_t secondsLeft) {
        if (std::ranges::count(activities_, type) > 0) updateTime(secondsLeft);
    });
}

void SkillsButton::onExitHandler() {
    // The rectangle is measured at the tap, so the bar is placed by where the button is now.
    net::raise(event_, boundsIn(*config::Common::game));
}

void SkillsButton::setSkins(Ref<platform::Bitmap> normal, Ref<platform::Bitmap> down) {
    exitBtn_->setStyle(UiButton::NORMAL_SKIN, std::move(normal));
    exitBtn_->setStyle(UiButton::DOWN_SKIN, std::move(down));
    exitBtn_->normal(); // shows the new skin
}

} // namespace modules::escort
