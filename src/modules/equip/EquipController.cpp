#include "modules/equip/EquipController.h"

#include "config/events/EquipEventList.h"
#include "framework/Application.h"
#include "modules/equip/EquipBuildCommand.h"
#include "modules/equip/EquipData.h"
#include "modules/netActions/AttributeController.h"
#include "modules/netActions/HeartBeatController.h"
#include "net/messages/ItemMessages.h"

namespace modules::equip {

using net::UserAttType;

static void keepCoolDown(const net::UserAttVo& change) {
    EquipData& data = equipData();
    const bool isStatus = change.attType == UserAttType::STRENGTHEN_COOL_DOWN;
    (isStatus ? data.strengthenCoolDownStatus : data.strengthenCoolDownTime) = change.attValue;
    EquipLogic::setEquipCanTime();
}

void addController(framework::Application& application) {
    constexpr int32_t coolDownEnd = 1008; // the attribute
    application.addCommand(config::EquipEventList::MSG_EQUIP_BUILD, onForgeReply);
    netActions::Attributes::handlers[coolDownEnd].on(&application, keepCoolDown);
    netActions::Attributes::handlers[UserAttType::STRENGTHEN_COOL_DOWN].on(&application, keepCoolDown);
    netActions::HeartBeat::everyMinute.on(&application, EquipLogic::setEquipCanTime);
}

} // namespace modules::equip
