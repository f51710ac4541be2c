/*
 * Answers an account's login with a ticket from the game server and the address and port where
 * that server is reached.
 */
#include "world/AccountServer.h"

#include "net/messages/LoginMessages.h"
#include "world/GameServer.h"

namespace world {

using net::Protocol;

AccountServer::AccountServer(Ref<GameServer> game)
    : Server(net::tables().game, {Protocol::LOGIN_ACCSERVER}), game_(std::move(game)) {
    answer<net::AccLoginVo>(Protocol::LOGIN_ACCSERVER, [this](Guest& guest, const net::AccLoginVo& login) {
        const auto pass = game_->expect(login.userName);
        guest.send<net::AccLoginReceiveVo>(Protocol::LOGIN_ACCSERVER_REVEIVE, [&](auto& vo) {
            vo.idAccount = pass.account;
            // Read at each login, so a change to refusal holds from the next one on; the account
            // id is sent either way.
            vo.serverTicket = refusal ? refusal : pass.ticket;
            vo.gameListStr = "1:" + game_->address() + ":" + std::to_string(game_->port()) + ":0";
        });
    });
}

} // namespace world
