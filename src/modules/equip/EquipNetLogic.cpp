/*
 * Turns the forge's actions into requests made of an action code, the id or type it applies to,
 * and one number whose meaning depends on the action. Most pass through work, which marks them
 * with net::once, while the two cool-down calls are sent as small actions. The only local state
 * written here is the type being made, which equipDC stores in EquipData.
 */
#include "modules/equip/EquipNetLogic.h"

#include "modules/equip/EquipData.h"
#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionType.h"

namespace modules::equip::EquipNetLogic {

using Action = net::BuildEquipActionType;
using Request = net::BuildEquipSendVo;

// One piece of work at a time: the pages check materials and prices against what the last answer left.
static bool work(int32_t action, int32_t id, int32_t param = 0) {
    // The result tells whether the request went out, which equipDC relies on.
    return net::send(Request(action, id, param), net::once);
}

void equipQH(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_LEVUP, itemId, 1);
}

void quickEquipQH(int32_t itemId, int32_t levels) {
    work(Action::MSGCOMPOUND_EQUIP_LEVUP, itemId, levels);
}

void equipJH(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_EVOLVE, itemId);
}

void equipSJ(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_NEEDLEV_UP, itemId);
}

void equipCZ(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_WASH, itemId);
}

void equipCZSave(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_WASH_SAVE, itemId);
}

void equipJC(int32_t sourceId, int32_t targetId) {
    // The target is the item worked on and the source travels as the parameter, the reverse of
    // this function's own order. Swapping them would move the strengthening the wrong way.
    work(Action::MSGCOMPOUND_EQUIP_BLEND, targetId, sourceId);
}

void equipDC(int32_t itemType, int32_t count) {
    // Stored only after a successful send, so a request that was held back does not replace the
    // type noted for an earlier one.
    if (work(Action::MSGCOMPOUND_EQUIPCREATE, itemType, count)) equipData().making = itemType;
}

void equipXQ(int32_t itemId, int32_t gemId) {
    // Sent without net::once, unlike the work above.
    net::send(Request(Action::MSGCOMPOUND_EQUIP_EMBED, itemId, gemId));
}

void equipDownStone(int32_t itemId, const std::vector<int32_t>& sockets) {
    std::optional<net::Once> once = net::once; // for all of them together
    // The exchange gives the mark to the first request and leaves none for the others, so they are
    // not held back by the one just sent. A failed send ends the loop and leaves the later sockets
    // alone; an empty list sends nothing.
    for (const int32_t socket : sockets)
        if (!net::send(Request(Action::MSGCOMPOUND_EMBED_TAKEOUTGEM, itemId, socket),
                       std::exchange(once, std::nullopt)))
            return;
}

void stoneCombo(int32_t productType, int32_t count) {
    // Takes the type of the gem to be produced, not the id of one in the bag.
    work(Action::SGCOMPOUND_GEM_LEVUP, productType, count);
}

void jewelryStrong(int32_t itemId, int32_t option) {
    work(Action::MSGCOMPOUND_EQUIP_JEWELRY_STRONG, itemId, option);
}

void jewelryClearStrong(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG, itemId);
}

void jewelryResolve(int32_t itemId) {
    work(Action::MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE, itemId);
}

void getStrengthenCoolDown() {
    net::smallAction(net::PlayerSmallActionType::GET_STRENGTHEN_COOL_DOWN);
}

void clearCoolDown() {
    net::smallAction(net::PlayerSmallActionType::CLEAR_COOL_DOWN, {}, net::once);
}

} // namespace modules::equip::EquipNetLogic
