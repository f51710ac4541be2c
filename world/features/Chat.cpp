// The players' chat. Everybody hears every line, whatever the channel.

#include "net/messages/ChatMessages.h"
#include "world/Feature.h"

namespace world {

void addChat(World& world) {
    world.answer<net::ChatSendVo>(Protocol::MSG_CHAT_EXTEND, [&world](Player&, const auto& line) {
        for (const auto& player : world.game->players())
            player->send<net::ChatReceiveVo>(Protocol::MSG_CHAT_EXTEND,
                                             [&](auto& vo) { static_cast<net::ChatLine&>(vo) = line; });
    });
}

} // namespace world
