// The requests that every client sends by itself after its login, with the least that satisfies it. A
// feature's own answer takes precedence, and its entry here can then be deleted. Any other request without an
// answer fails a script.

#include "net/messages/AwardMessages.h"
#include "net/messages/ContestMessages.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/GuildServiceMessages.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SocialMessages.h"
#include "world/Feature.h"

namespace world {

template <class Vo>
static void ignore(World& world, std::initializer_list<int32_t> actions) {
    for (const int32_t action : actions)
        world.game->answers.addFallback<Vo>({uint16_t(Vo(action).protocol), action},
                                            [](Guest&, const net::SendVo&) {});
}

void addFallbacks(World& world) {
    const World::Handler silence = [](Player&) {};
    const auto login = [&](int32_t action, World::Handler handler) {
        world.game->answers.addFallback<Login>(
            {Protocol::MSG_LOGIN_ACTION, action},
            world.forPlayer<Login>([handler](Player& player, const Login&) { handler(player); }));
    };
    using SmallRequest = net::PlayerSmallActionSendVo;
    const auto small = [&](int32_t action, World::Handler handler) {
        world.game->answers.addFallback<SmallRequest>(
            {Protocol::PLAYER_SMALL_ACTION, action},
            world.forPlayer<SmallRequest>(
                [handler](Player& player, const SmallRequest&) { handler(player); }));
    };

    // Kinds of temporary data that no feature answers itself get what setTempData() stored.
    world.game->answers.addFallback<SmallRequest>(
        {Protocol::PLAYER_SMALL_ACTION, Small::MSG_SMALL_ACTION_QueryUserTmpData},
        world.forPlayer<SmallRequest>([](Player& player, const SmallRequest& request) {
            if (!request.params.empty())
                setTempData(player, request.params[0], tempData(player, request.params[0]));
        }));

    login(Login::MSG_LOGIN_ACTION_CLIENTINITCOMPLETED, silence);

    login(Login::MSG_LOGIN_ACTION_QUERYCDLIST, silence);

    login(Login::MSG_LOGIN_ACTION_QUERYACTIVITYCONFIG, silence);

    small(Small::MSG_CLIENTTYPE_CHANGE, silence);

    small(Small::MSG_SET_LOWFLOW, silence);
}

} // namespace world
