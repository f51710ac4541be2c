// A new guild notice on its way to the server, whose answer does not repeat the text.
#pragma once

#include "net/Pending.h"
#include "stores/Store.h"

namespace modules::guild {

struct UnityNotice {
    static UnityNotice& getInstance() { return stores::theStore<UnityNotice>(); }

    std::string sentText;
    net::Pending sending;
};

} // namespace modules::guild
