#include "modules/mainUi/views/SelfPlayerInfo.h"

#include "modules/mainUi/MainUiLogic.h"
#include "modules/mainUi/views/Helpers.h"
#include "modules/scene/SceneLogic.h"
#include "net/messages/SmallActionType.h"
#include "stores/ItemHelpers.h"
#include "stores/TaskCommonData.h"

namespace modules::mainUi {

using config::PlayerVo;
using scene::SceneLogic;
using stores::TaskCommonData;

namespace {

struct Money {
    const char *name, *icon;
    int32_t PlayerVo::*amount;
};
constexpr Money moneys[] = {{"heroCash", "Cash", &PlayerVo::cash},
                            {"heroVouchers", "Vouchers", &PlayerVo::ticket},
                            {"heroCoins", "Coins", &PlayerVo::coins}};

// In the order of PKModel.
struct PkMode {
    const char* label;
    uint32_t colour;
};
constexpr PkMode pkModes[] = {{"和平", 0x9be88a}, {"自由", 0xff8a70}, {"帮派", 0x8fd0ff}, {"联盟", 0xffd76a}};

} // namespace

void SelfPlayerInfo::construct() {
    UiPage::construct();
    setTouchable(false);
    const Layout layout("selfInfo");
    const auto face = add<UiButton>();
    face->setName("selfPanel");
    face->setTouchChildren(false);
    portrait_ = face->add<PlayerInfo>(skin("SelfPlayerInfoBg"));
    layOutPortrait(*portrait_, layout);
    portrait_->levelLabel().setName("heroLevel");
    portrait_->add<Picture>(skin("SelfInfoTop"));
    face->onClick(this, [] { net::raise(UiEvent::MSG_ROLE_WINDOW_DISPLAY); });

    addMoney(layout);
    addPkSelector(layout["status"]);
    if (!GameConfig::isUnlimitedIp) return;
    const auto recharge = add<UiButton>(skin("AddCashNormal"), skin("AddCashDown"));
    recharge->setName("rechargeButton");
    place(recharge).rightOf(pkSelector_, layout.gap()).centreY(pkSelector_);
    recharge->onClick(this, [] { net::raise(UiEvent::SHOW_RECHARGE); });
}

void SelfPlayerInfo::addMoney(const Layout& layout) {
    const Layout text = layout["resource"];
    const Area strip = rectOf(layout["strip"]);
    const double iconSize = layout["strip"].number("iconSize");
    place(portrait_->add<Background>("ResourceBg")).fill(strip);
    Area rest = strip.inset(halved(strip.width - text.gap() * std::size(moneys)), 0);
    for (const Money& money : moneys) {
        const Area cell = rest.cutLeft(text.gap());
        const auto icon = portrait_->add<Picture>(skin(money.icon));
        const auto amount = portrait_->add<UiLabel>("0", text.colour(), text.number("fontSize"));
        amount->setName(money.name);
        place(icon).size(iconSize, iconSize).left(cell).centreY(cell);
        place(amount).rightOf(icon).centreY(cell).within(cell);
        amounts_.push_back(amount);
    }
}

void SelfPlayerInfo::addPkSelector(const Layout& layout) {
    std::vector<Ref<UiTabButton>> entries;
    for (const PkMode& mode : pkModes) {
        const auto entry =
            make<SkinTabButton>(SkinTabButton::Skins{"PkModeNormal", "PkModeDown", "PkModeNormal"},
                                mode.label, layout.number("fontSize"), mode.colour);
        const auto plate = skin("PkModeNormal");
        entry->setIsAutoSize(false);
        entry->setSize(plate->width(), plate->height());
        entries.push_back(entry);
    }
    pkSelector_ = add<UiCombobox>(std::move(entries));
    pkSelector_->setName("pkMode");
    place(pkSelector_).at(portrait_->getViewWidth(), layout.number("y"));
    pkSelector_->on(UiItem::SELECTED, this, &SelfPlayerInfo::choosePkMode);
}

void SelfPlayerInfo::refresh() {
    const PlayerVo* const hero = stores::hero();
    if (!hero) return;
    showVitals(*portrait_, *hero);
    for (size_t i = 0; i < amounts_.size(); ++i)
        showText(*amounts_[i], stores::MoneyUtils::coinsChange(hero->*moneys[i].amount));
}

void SelfPlayerInfo::setPkMode() {
    const PlayerVo* const hero = stores::hero();
    if (!hero) return;
    pkSelector_->setShow(false);
    pkSelector_->setIndex(uint32_t(hero->pkModel));
}

// The selector keeps showing the choice until the server has answered.
void SelfPlayerInfo::choosePkMode() {
    const PlayerVo* const hero = stores::hero();
    const auto mode = int32_t(pkSelector_->getIndex());
    if (!hero || mode == hero->pkModel) return;
    const std::string_view refusal = MainUiLogic::pkRefusal(
        mode, {.escorting = TaskCommonData::getInstance().isHasTheTask(TaskCommonData::TASK_UNITY_CAR),
               .fighting = SceneLogic::isAttackStatu(),
               .inCityWar = SceneLogic::isCityWarScene(),
               .inLeague = SceneLogic::isInWarScene(),
               .hasGuild = hero->unityId != 0});
    if (refusal.empty()) return net::smallAction(net::PlayerSmallActionType::PKMODEL, {mode});
    hint(refusal);
    setPkMode();
}

} // namespace modules::mainUi
