// The requests that every client sends by itself after its login and that belong to no feature. Any other
// request without an answer fails a script.

#include "world/Feature.h"

namespace world {

void addFallbacks(World& world) {
    // A kind of temporary data that no feature answers itself gets what setTempData() stored.
    using SmallRequest = net::PlayerSmallActionSendVo;
    world.game->answers.addFallback<SmallRequest>(
        {Protocol::PLAYER_SMALL_ACTION, Small::MSG_SMALL_ACTION_QueryUserTmpData},
        world.forPlayer<SmallRequest>([](Player& player, const SmallRequest& request) {
            if (!request.params.empty())
                setTempData(player, request.params[0], tempData(player, request.params[0]));
        }));

    // These need no reply.
    for (const int32_t action :
         {Login::MSG_LOGIN_ACTION_CLIENTINITCOMPLETED, Login::MSG_LOGIN_ACTION_QUERYCDLIST,
          Login::MSG_LOGIN_ACTION_QUERYACTIVITYCONFIG})
        world.loginAction(action, [](Player&) {});
    for (const int32_t action : {Small::MSG_CLIENTTYPE_CHANGE, Small::MSG_SET_LOWFLOW})
        world.smallAction(action, [](Player&, const Params&) {});
}

} // namespace world
