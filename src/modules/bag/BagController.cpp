// Registers the bag: the commands for item messages, the signals of BagLinks.h, and the controller of the
// role window.
#include "config/events/ATTEventList.h"
#include "config/events/BagEventList.h"
#include "config/events/SkillEvent.h"
#include "framework/Application.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/bag/ItemCommands.h"
#include "modules/bag/views/RoleWindow.h"
#include "modules/skill/SkillCommands.h"
#include "net/Handlers.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagLinks.h"
#include "stores/CustomPools.h"
#include "stores/ItemHelpers.h"
#include "stores/SkillCustomPools.h"
#include "widgets/TreeStructManager.h"

namespace modules::bag {

using config::ATTEventList;
using config::BagEventList;
using framework::Application;
using stores::RoleLinkManager;

namespace {

// Passes the changes of attributes, and the answers about advanced ones and about potions, on to the views.
void feedRoleLinks(Application& application) {
    using Type = net::UserAttType;
    auto& attributes = net::Attributes::handlers;
    // These values all count as money for the views, so one signal serves them all, whichever of
    // them changed.
    for (const auto code :
         {Type::PROFFER, Type::COINS, Type::TICKET, Type::CASH, Type::CITY_WAR_VALUE, Type::STORE_SCORE})
        attributes[code].on(&application, [] { RoleLinkManager::updateMoney(); });
    // The VIP level decides what the hero may pay for, and how much his bag holds.
    for (const auto code : {Type::RECHARGE_VIP, Type::DAY_VIP})
        attributes[code].on(&application, [] {
            // Both signals are needed: updateMoney reaches the views of money, while the capacity
            // shown under the bag's grid is only read again on updateBag.
            RoleLinkManager::updateMoney();
            stores::BagLinkManager::updateBag();
        });
    // The id goes along with the signal, so that a view can tell which of the six values has
    // changed.
    for (const auto code : {Type::LEVEL, Type::EXP, Type::HP, Type::MP, Type::MAX_HP, Type::MAX_MP})
        attributes[code].on(
            &application, [](const net::UserAttVo& change) { RoleLinkManager::updatePlayerInfo(change.id); });
    attributes[Type::JEWELRY_SCORE].on(&application, [] { RoleLinkManager::updateJewelryScore(); });

    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_RECE_ROLE_ADVANCE_PROP_INFO].on(
        &application, [](const net::PlayerSmallActionReceiveVo& reply) {
            // An answer with any other result is dropped, and the views keep what they show.
            if (reply.result == 0) RoleLinkManager::updateRoleAdvanceProp(reply);
        });
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_RECE_DRUG_SINGLE].on(
        &application, [](const net::PlayerSmallActionReceiveVo& reply) {
            // Raised as an event and not as a signal. BagController takes it up in showPackRates,
            // which checks the number of values before the window sees them.
            net::raise(BagEventList::DRUG_SINGLE_UPDATE, reply.params);
        });
}

// Connects events from the rest of the program to the role window. Only show opens the window;
// nearly all other events for it go through ifOpen and are lost while it is closed, so the window
// must read the current state when it opens. Events about the bag and the skills do not touch the
// window, but signal the stores' followers.
class BagController final : public framework::Observer {
public:
    void construct() override {
        Observer::construct();
        TreeStructManager::root("BagController").on(this, &BagController::show);
    }

    framework::EventList localEvents() override {
        // Shared by three events, each of which makes the open window show the hero's data again.
        // The handlers capture this, which is why they belong to the observer itself.
        const auto showRole = [this] { window_.ifOpen(&RoleWindow::showRoleData); };
        const auto refreshSkills = [] { skill::SkillCheatsManager::updateSkills(); };
        return {
            handles(UiEvent::ROLE_SELF_INIT, [] { stores::CustomPools::skills().create(); }),
            handles(UiEvent::MSG_ROLE_WINDOW_DISPLAY, &BagController::show),
            handles(BagEventList::BAG_COLSE, [this] { window_.close(); }),
            handles(BagEventList::BAG_REFRESH, [] { stores::BagLinkManager::updateBag(); }),
            handles(BagEventList::ROLE_REFRESH, showRole),
            handles(UiEvent::UPDATE_USER_ATT, showRole),
            handles(UiEvent::ROLE_CLEAR_EQUIP, showRole),
            handles(BagEventList::SHOW_EQUIP_INDEX,
                    [this](uint32_t index) { window_.ifOpen(&RoleWindow::showRoleIndex, index); }),
            handles(BagEventList::QUICK_BUY_HPMP, [this] { window_.ifOpen(&RoleWindow::toggleQuickBuy); }),
            handles(ATTEventList::USER_ATT_HPMPBAG, [this] { window_.ifOpen(&RoleWindow::updateHPMPBag); }),
            handles(BagEventList::DRUG_SINGLE_UPDATE, &BagController::showPackRates),
            handles(BagEventList::OPEN_SELL_BATCH, [this] { window_.ifOpen(&RoleWindow::openSellPage); }),
            handles(BagEventList::CLOSE_SELL_BATCH, [this] { window_.ifOpen(&RoleWindow::closeSellPage); }),
            handles(BagEventList::BATCH_UPDATE, [this] { window_.ifOpen(&RoleWindow::batchUpdate); }),
            handles(BagEventList::BAG_TO_BATCH, &BagController::bagToBatch),
            handles(config::SkillEvent::SKILL_LIST_REFRESH, refreshSkills),
            handles(ATTEventList::USER_ATT_ADDSKILLPOWER, refreshSkills)};
    }

private:
    void show(bool keepOpen) {
        // Without a hero there is nothing to show, and the request is dropped, not remembered. The
        // flag is set on each call, so a later call can change it for a window that is already
        // open.
        if (stores::hero()) window_.open()->penetrateabled = keepOpen;
    }

    void showPackRates(const std::vector<int32_t>& rates) {
        // The window takes exactly two rates, and a shorter list would be read past its end.
        // Further values are ignored.
        if (rates.size() >= 2) window_.ifOpen(&RoleWindow::updateDrugSingle, rates[0], rates[1]);
    }

    void bagToBatch(const config::ItemVo& item) {
        using stores::ItemSortType;
        // A full batch ends the matter without a hint, and before the type is looked at. So a
        // potion offered to a full batch gives no message, while one offered to a batch with room
        // gives the hint below.
        if (batchSellData().isBatchFull()) return;
        // Potions are refused here by type, in addition to the check that BagItem makes before it
        // raises the event, so the rule also holds for other senders.
        if (item.type == ItemSortType::HP_ITEMSORT || item.type == ItemSortType::MP_ITEMSORT)
            return hint("不可出售");
        window_.ifOpen(&RoleWindow::bagToBatch, item);
    }

    WindowSlot<RoleWindow> window_;
};

} // namespace

// The handlers of feedRoleLinks are tied to the application and not to the controller, so they
// work whether or not the role window has ever been opened.
void addController(Application& application) {
    addItemCommands(application);
    skill::addSkillCommands(application);
    feedRoleLinks(application);
    application.addObserver(platform::make<BagController>());
}

} // namespace modules::bag
