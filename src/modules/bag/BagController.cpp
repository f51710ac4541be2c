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

// Passes the changes of attributes, and the answer with the advanced ones, on to the views.
void feedRoleLinks(Application& application) {
    using Type = net::UserAttType;
    auto& attributes = net::Attributes::handlers;
    for (const auto code :
         {Type::PROFFER, Type::COINS, Type::TICKET, Type::CASH, Type::CITY_WAR_VALUE, Type::STORE_SCORE})
        attributes[code].on(&application, [] { RoleLinkManager::updateMoney(); });
    // The VIP level decides what the hero may pay for, and how much his bag holds.
    for (const auto code : {Type::RECHARGE_VIP, Type::DAY_VIP})
        attributes[code].on(&application, [] {
            RoleLinkManager::updateMoney();
            stores::BagLinkManager::updateBag();
        });
    for (const auto code : {Type::LEVEL, Type::EXP, Type::HP, Type::MP, Type::MAX_HP, Type::MAX_MP})
        attributes[code].on(
            &application, [](const net::UserAttVo& change) { RoleLinkManager::updatePlayerInfo(change.id); });
    attributes[Type::JEWELRY_SCORE].on(&application, [] { RoleLinkManager::updateJewelryScore(); });

    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_RECE_ROLE_ADVANCE_PROP_INFO].on(
        &application, [](const net::PlayerSmallActionReceiveVo& reply) {
            if (reply.result == 0) RoleLinkManager::updateRoleAdvanceProp(reply);
        });
}

class BagController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "BagController";

    BagController() : Observer(std::string(NAME)) {}

    void construct() override {
        Observer::construct();
        TreeStructManager::root(NAME).on(this, &BagController::show);
    }

    framework::EventList localEvents() override {
        using Self = BagController;
        return {handles(UiEvent::ROLE_SELF_INIT, &Self::createSkills),
                handles(UiEvent::MSG_ROLE_WINDOW_DISPLAY, &Self::show),
                handles(BagEventList::BAG_COLSE, &Self::close),
                handles(BagEventList::BAG_REFRESH, &Self::refreshBag),
                handles(BagEventList::ROLE_REFRESH, &Self::forward<&RoleWindow::showRoleData>),
                handles(UiEvent::UPDATE_USER_ATT, &Self::forward<&RoleWindow::showRoleData>),
                handles(UiEvent::ROLE_CLEAR_EQUIP, &Self::forward<&RoleWindow::showRoleData>),
                handles(BagEventList::SHOW_EQUIP_INDEX, &Self::showEquipIndex),
                handles(BagEventList::QUICK_BUY_HPMP, &Self::forward<&RoleWindow::toggleQuickBuy>),
                handles(ATTEventList::USER_ATT_HPMPBAG, &Self::forward<&RoleWindow::updateHPMPBag>),
                handles(BagEventList::DRUG_SINGLE_UPDATE, &Self::showPackRates),
                handles(BagEventList::OPEN_SELL_BATCH, &Self::forward<&RoleWindow::openSellPage>),
                handles(BagEventList::CLOSE_SELL_BATCH, &Self::forward<&RoleWindow::closeSellPage>),
                handles(BagEventList::BATCH_UPDATE, &Self::forward<&RoleWindow::batchUpdate>),
                handles(BagEventList::BAG_TO_BATCH, &Self::bagToBatch),
                handles(config::SkillEvent::SKILL_LIST_REFRESH, &Self::refreshSkills),
                handles(ATTEventList::USER_ATT_ADDSKILLPOWER, &Self::refreshSkills)};
    }

private:
    template <void (RoleWindow::*operation)()>
    void forward() {
        window_.ifOpen(operation);
    }

    void show(bool keepOpen) {
        if (stores::hero()) window_.open()->penetrateabled = keepOpen;
    }
    void close() { window_.close(); }
    void refreshBag() { stores::BagLinkManager::updateBag(); }
    void showEquipIndex(int32_t index) { window_.ifOpen(&RoleWindow::showRoleIndex, uint32_t(index)); }

    void showPackRates(const std::vector<int32_t>& rates) {
        if (rates.size() >= 2) window_.ifOpen(&RoleWindow::updateDrugSingle, rates[0], rates[1]);
    }

    void bagToBatch(const config::ItemVo& item) {
        using stores::ItemSortType;
        if (batchSellData().isBatchFull()) return;
        if (item.type == ItemSortType::HP_ITEMSORT || item.type == ItemSortType::MP_ITEMSORT)
            return hint("不可出售");
        window_.ifOpen(&RoleWindow::bagToBatch, item);
    }

    void createSkills() { stores::CustomPools::skills().create(); }
    void refreshSkills() { skill::SkillCheatsManager::updateSkills(); }

    WindowSlot<RoleWindow> window_;
};

} // namespace

void addController(Application& application) {
    addItemCommands(application);
    skill::addSkillCommands(application);
    feedRoleLinks(application);
    application.addObserver(platform::make<BagController>());
}

} // namespace modules::bag
