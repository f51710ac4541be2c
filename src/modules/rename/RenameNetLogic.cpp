/*
 * Packs a rename into one message and sends it without waiting for an answer.
 */
#include "modules/rename/RenameNetLogic.h"

#include "net/Requests.h"
#include "net/messages/LoginMessages.h"

namespace modules::rename::RenameNetLogic {

// rename() casts the kind straight into sAction, so the build has to stop if the two sets of
// numbers ever differ.
static_assert(uint32_t(RenameKind::role) == net::RenameInfoReceVo::ROLE &&
              uint32_t(RenameKind::guild) == net::RenameInfoReceVo::UNITY);

void rename(RenameKind kind, uint32_t id, const std::string& name) {
    net::RenameInfoSendVo request;
    request.sAction = uint32_t(kind);
    request.nId = id;
    request.szNewName = name;
    net::send(request);
}

} // namespace modules::rename::RenameNetLogic
