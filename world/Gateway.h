// The remoting gateway: lists the servers, signs accounts in, and tells a client at its start which version
// is wanted. Forms posted to "/common" reach the partner's account service.
#pragma once

#include "platform/data/Value.h"
#include "platform/net/HttpServer.h"

#include <map>

namespace world {

using platform::Ref;

class AccountServer;

class Gateway : public platform::Object {
public:
    // All servers of the list are this one.
    explicit Gateway(Ref<AccountServer> account);
    void construct() override;

    // Port 0 takes one that is free.
    bool listen(uint16_t port = 0, const std::string& address = "127.0.0.1");
    std::string url() const { return http_->url() + "/qlm_test/Amfphp/"; }

    // What a service answers. One that throws reports its text as wrong.
    using Service = std::function<platform::Value(const platform::List& arguments)>;
    // By their names, as "getServerList". A test may put another one in place.
    std::map<std::string, Service> services;
    bool silent = false; // takes calls and never answers

    // What a client is told at its start: versions, addresses, whether the game is open.
    Ref<platform::Record> versions = platform::make<platform::Record>();

    // One row of the server list.
    struct Entry {
        int32_t id;
        std::string name, status = "流畅";
        bool suggested = false;
    };
    std::vector<Entry> list;
    platform::Value serverList() const;          // as the client gets it
    std::map<std::string, std::string> accounts; // MD5 digests of the passwords of registered ones

private:
    std::optional<platform::HttpAnswer> answer(const platform::HttpQuery& query);

    Ref<AccountServer> account_;
    Ref<platform::HttpServer> http_;
};

} // namespace world
