// Sends requests to the servers. A request whose connection is down is dropped.
//
//     net::send(CreateRoleSendVo(…));
//     net::smallAction(PlayerSmallActionType::PKMODEL, {mode});
//     net::runScript(SIGN_IN, {day});
//     net::runScript(BUY_TRIES, {count}, net::once); // costs something: not again before its answer
#pragma once

#include "net/Once.h"
#include "net/messages/SmallActionMessages.h"

#include <optional>

namespace net {

// The parameters of a small action or a script: integers, flags and enumerators, each sent as 32 bits.
struct Params {
    template <class... Numbers>
    requires((std::is_integral_v<Numbers> || std::is_enum_v<Numbers>)&&...) Params(Numbers... numbers)
        : values{static_cast<int32_t>(numbers)...} {}
    Params(std::vector<int32_t> values) : values(std::move(values)) {}

    std::vector<int32_t> values;
};

// The class of the request decides whether it goes to the account, the game or the forum server. False when
// an earlier one has to be answered first.
bool send(SendVo& request, std::optional<Once> once = {});
inline bool send(SendVo&& request, std::optional<Once> once = {}) {
    return send(request, once);
}

// `action` is one of PlayerSmallActionType.
void smallAction(int32_t action, Params params = {}, std::optional<Once> once = {});

// Runs a numbered script on the game server. Missing parameters are sent as 0.
void runScript(int32_t script, Params params = {}, std::optional<Once> once = {});

// Takes the hero to a cell of a map, at the cost of a teleport item.
void flyTo(int32_t map, int32_t tileX, int32_t tileY);

} // namespace net
