// Raises an item's strengthening level for coins, and clears the cool-down for ingots.

#include "config/ServerClock.h"
#include "modules/equip/views/ForgePages.h"
#include "net/Protocol.h"
#include "stores/ItemHelpers.h"
#include "stores/Queries.h"
#include "stores/VipLevel.h"
#include "ui/Input.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"

namespace modules::equip {

namespace {

// Shows one chosen item with its attributes now and at the next level, the coin cost and the
// cool-down, and sends the requests to strengthen it or to end the wait. addItem fills the page
// and remembers the id; id_ is 0 while the page is empty. timeUpdate, run by the tick signal,
// after an item is put in and after a request, decides from equipData() which of the two buttons
// is visible. strengthen looks the item up again by id_, so it works with the level of that
// moment.
constexpr std::string_view tooHighHint = "强化级别不能超过人物等级";

// Negative once the end of the cool-down has passed; the end is widened to signed 64 bits before
// the subtraction so that it cannot wrap to a huge count.
int64_t secondsLeft() {
    return int64_t(equipData().strengthenCoolDownTime) - config::serverSeconds();
}

// The second value is used only when baseAttType1 is above 0, so callers may pass it for an item
// with one attribute too.
std::string attributesText(const ItemVo& item, int32_t first, int32_t second) {
    const std::string text = attributeText(item.baseAttType, first);
    return item.baseAttType1 > 0 ? text + "  " + attributeText(item.baseAttType1, second) : text;
}

class Strengthen final : public ForgePage {
public:
    explicit Strengthen(const Area& area)
        : ForgePage(area, "装备强化", {equipmentShelf(EquipFilterLogic::isCanQH)}) {}

    void construct() override {
        ForgePage::construct();
        Area hearth = nextHearth(7.4);
        name_ = addLine(hearth.cutTop(hearth.height * 0.3), Align::centre);
        slot_ = addSlot(hearth);
        Area values = nextPanel(3.6);
        current_ = addField(values.cutTop(values.height / 2), "当前:");
        next_ = addField(values, "下级:", colours::green);
        addVipPanel(nextPanel(3.8));
        Area costs = nextPanel(3.6);
        cost_ = addField(costs.cutTop(costs.height / 2), "强化消耗:");
        time_ = addField(costs, "冷却时间:");
        time_->setName("coolDown");
        addLine(nextRows(1.6), Align::centre, "选择一键强化可直接强化到最高级", colours::grey, noteSize());
        strengthen_ = addButton("　强　化　", [this] { strengthen(); });
        strengthen_->setName("strengthen");
        coolDown_ = addButton<RedButton>("　快速冷却　", [this] { clearCoolDown(); });
        strengthen_->setVisible(false);
        coolDown_->setVisible(false);
        // Has to follow the creation of the labels and buttons, because it writes to them.
        clear();

        slot_->onClicked = [this] { clear(); };
        TimeUpdateLinkManager::updateTime.on(this, &Strengthen::timeUpdate);
        EquipNetLogic::getStrengthenCoolDown();
    }

    // id_ is set first: the figures for the next level are looked up by it, and timeUpdate leaves
    // the buttons and the cost alone while it is 0.
    void addItem(const ItemVo& item) override {
        id_ = item.id;
        slot_->showType(item.type);
        name_->setHtmlText(
            inQualityColour(int32_t(item.color), itemName(item.type) + "+" + std::to_string(item.level)));
        current_->setHtmlText(attributesText(item, item.baseAttValue, item.baseAttValue1));
        next_->setHtmlText(attributesText(item, Formula::getQHAddAtt(id_), Formula::getQHAddAtt(id_, 2)));
        time_->setVisible(true);
        timeUpdate();
    }

private:
    // The left 60% holds the one-click line with its check box, the rest is halved for the other
    // two lines. A press on the label toggles the box as well. The VIP level is not checked here
    // but in strengthenAtOnce, so the box can be ticked at a lower level.
    void addVipPanel(Area panel) {
        constexpr double switchShare = 0.6;
        const Area first = panel.cutLeft(panel.width * switchShare);
        const auto label = addLine(first, Align::left, "VIP 7:一键强化", colours::yellow, noteSize());
        addLine(panel.cutTop(panel.height / 2), Align::left, "VIP 6:双倍强化", colours::yellow, noteSize());
        addLine(panel, Align::left, "VIP 3:免除冷却", colours::yellow, noteSize());
        oneClick_ = add<AutoCheckBox>();
        oneClick_->setName("oneClick");
        place(oneClick_).rightOf(label, Layout("equip").gap() / 2).centreY(first);
        label->setTouchable(true);
        label->on(Input::press(), this, [this](Event&) { oneClick_->setChecked(!oneClick_->checked()); });
    }

    void reread() override {
        if (const ItemVo* const item = stores::ownItem(id_)) return addItem(*item);
        clear();
    }

    // With id_ at 0 later ticks no longer touch the buttons, so strengthen_ stays disabled until
    // addItem runs again.
    void clear() {
        id_ = 0;
        slot_->clear();
        for (const auto& label : {name_, current_, next_, cost_}) label->setHtmlText(" ");
        time_->setVisible(false);
        strengthen_->setEnabled(false);
    }

    // Exactly one of the two buttons is visible after a run with an item; construct hides both
    // until then.
    void timeUpdate() {
        const int64_t left = secondsLeft();
        // Comes before the check for an item, so the status is also reset while the page is empty.
        if (left == 0) equipData().strengthenCoolDownStatus = 0;
        if (id_ == 0) return;
        // Both conditions are needed: time may still be running while the status is not 1, and
        // then strengthening stays open and the time is shown in white.
        const bool locked = equipData().strengthenCoolDownStatus == 1 && left > 0;
        time_->setHtmlText(inColour(locked ? colours::red : colours::white, clockText(left)));
        strengthen_->setVisible(!locked);
        coolDown_->setVisible(locked);
        // While a request of this kind waits for its answer both buttons are disabled, which keeps
        // a second tap from sending another.
        const bool working = net::isWaiting({.id = net::Protocol::MSG_EQUIP});
        strengthen_->setEnabled(!working);
        coolDown_->setEnabled(!working);
        showCost();
    }

    void showCost() {
        using stores::MoneyUtils;
        const Price price = Price::coins(Formula::getQHMoney(id_));
        const uint32_t colour = price.affordable() ? colours::white : colours::red;
        // Reads as price/held; only the held amount turns red when it is too small.
        cost_->setHtmlText(MoneyUtils::coinsChange(price.amount()) + "/" +
                           inColour(colour, MoneyUtils::coinsChange(price.held())) + "铜币");
    }

    void strengthen() {
        const ItemVo* const item = stores::ownItem(id_);
        if (!item) return clear();
        if (oneClick_->checked()) return strengthenAtOnce(*item);
        if (!EquipFilterLogic::isCanQH(*item)) return hint(tooHighHint);
        if (!affords(Price::coins(Formula::getQHMoney(id_)))) return;
        EquipNetLogic::equipQH(id_);
        timeUpdate();
    }

    // Skips the level and coin checks of the single step, because the target level already tells
    // whether anything can be gained.
    void strengthenAtOnce(const ItemVo& item) {
        constexpr int32_t vipLevelNeeded = 7;
        if (stores::vipLevel() < vipLevelNeeded) return hint("VIP7开启一键强化");
        const int32_t target = Formula::getQHOnceLevel(id_);
        // A target no higher than the present level means that not even one step is possible;
        // isQHOnceCoins then picks between the level hint and the coin hint.
        if (target <= item.level) return hint(Formula::isQHOnceCoins(id_) ? tooHighHint : "铜币不足");
        const std::string text = "花" + std::to_string(Formula::getQHOnceMoney(id_, target)) + "铜币强化到" +
                                 std::to_string(target) + "级";
        // The id and target are copied into the answer, since id_ may change while the question is
        // open. With a target of 15 and an item that has gone from 12 to 13 meanwhile, 2 levels
        // are requested.
        ask(this, {.text = text, .title = "一键强化", .buttons = Alert::OK}, [id = id_, target] {
            // The level may have risen while the question was up.
            const ItemVo* const now = stores::ownItem(id);
            if (now && now->level < target) EquipNetLogic::quickEquipQH(id, target - now->level);
        });
    }

    void clearCoolDown() {
        constexpr int64_t minute = 60; // each one that has begun costs an ingot
        if (secondsLeft() <= 0) return;
        // Rounds up to whole minutes: 61 seconds give (61 + 59) / 60 = 2, while 60 seconds give
        // 119 / 60 = 1.
        const Price price = Price::giftThenIngots((secondsLeft() + minute - 1) / minute);
        if (!affords(price)) return;
        ask(this, {.text = "花费" + price.text() + ",快速冷却吗?", .buttons = YES_NO},
            EquipNetLogic::clearCoolDown);
    }

    Ref<EquipTarget> slot_;
    Ref<MarkupLabel> name_, current_, next_, cost_, time_;
    Ref<AutoCheckBox> oneClick_;
    Ref<UiButton> strengthen_, coolDown_;
};

} // namespace

Ref<ForgePage> makeStrengthen(const Area& area) {
    return make<Strengthen>(area);
}

} // namespace modules::equip
