// The hero's attributes as the role window words them.
#pragma once

#include <string>
#include <vector>

namespace config {
struct PlayerVo;
}
namespace net {
struct PlayerSmallActionReceiveVo;
}

namespace modules::bag::RoleLogic {

struct Attribute {
    std::string title;
    std::string value; // markup
};

// Experience, health and mana, then three pairs of combat values.
std::vector<Attribute> basicAttributes(const config::PlayerVo& hero);
// From the server's answer to the request for them.
std::vector<Attribute> advancedAttributes(const net::PlayerSmallActionReceiveVo& reply);

} // namespace modules::bag::RoleLogic
