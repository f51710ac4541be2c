// The settings that the server keeps for a role.

#include "world/Feature.h"

namespace world {

// A newcomer starts with being added as a friend allowed. The saved parameters go back to the
// client when it asks for its key list at login, and a later save replaces the whole state, not
// single parameters.
void addSavedSettings(World& world) {
    world.newcomer(
        [](Player& player) { player.state<net::DataSave>().params[35] = net::DataSave::ALLOW_ADD_FRIEND; });
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYUSERKEYLIST, [](Player& player) {
        player.send<net::DataSaveReceiveVo>(Protocol::MSG_DATASAVA, [&](auto& vo) {
            vo.params = player.state<net::DataSave>().params;
            vo.action = net::DataSaveReceiveVo::INIT;
        });
    });
    world.answer<net::DataSaveSendVo>(Protocol::MSG_DATASAVA, [](Player& player, const auto& request) {
        player.state<net::DataSave>() = request;
    });
}

} // namespace world
