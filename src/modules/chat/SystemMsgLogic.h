// The links in the server's notices.
#pragma once

#include <string>
#include <string_view>

namespace modules::chat::SystemMsgLogic {

// Turns each piece such as "<1_name_owner_id_type>" into a link, and keeps the rest of the text.
std::string getLinkContent(std::string_view text);

} // namespace modules::chat::SystemMsgLogic
