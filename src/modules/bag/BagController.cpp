#include "modules/bag/BagController.h"

#include "config/FeatureLookups.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/bag/BagLinks.h"
#include "modules/bag/ItemCommands.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/netActions/AttributeController.h"
#include "modules/netActions/SmallActions.h"
#include "modules/skill/SkillCommands.h"
#include "net/MessageTable.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"

namespace modules::bag {

using config::UiEvent;
using framework::Application;

namespace {

// Passes the changes of attributes, and the answer with the advanced ones, on to the views.
void feedRoleLinks(Application& application) {
    using Type = net::UserAttType;
    auto& attributes = netActions::Attributes::handlers;
    for (const auto code :
         {Type::PROFFER, Type::COINS, Type::TICKET, Type::CASH, Type::CITY_WAR_VALUE, Type::STORE_SCORE})
        attributes[code].on(&application, [] { RoleLinkManager::updateMoney(); });
    for (const auto code : {Type::LEVEL, Type::EXP, Type::HP, Type::MP, Type::MAX_HP, Type::MAX_MP})
        attributes[code].on(
            &application, [](const net::UserAttVo& change) { RoleLinkManager::updatePlayerInfo(change.id); });
    attributes[Type::JEWELRY_SCORE].on(&application, [] { RoleLinkManager::updateJewelryScore(); });
    RoleLinkManager::updateMoney.on(&application, [] { net::raise(UiEvent::EVERY_MONEY_REFRESH); });

    netActions::SmallActions::handlers[net::PlayerSmallActionType::MSG_RECE_ROLE_ADVANCE_PROP_INFO].on(
        &application, [](const net::PlayerSmallActionReceiveVo& reply) {
            if (reply.result == 0) RoleLinkManager::updateRoleAdvanceProp(reply);
        });
}

class BagController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "BagController";

    BagController() : Observer(std::string(NAME)) {}

    framework::EventList localEvents() override {
        return {handles(UiEvent::ROLE_SELF_INIT, &BagController::createSkills)};
    }

private:
    void createSkills() { stores::CustomPools::skills().create(); }
};

} // namespace

void addController(Application& application) {
    addItemCommands(application);
    skill::addSkillCommands(application);
    feedRoleLinks(application);
    config::MriageStaticConfig::isOpenDjinni = djinni::DjinniLogic::isOpenDjinni;
    application.addObserver(platform::make<BagController>());
}

} // namespace modules::bag
