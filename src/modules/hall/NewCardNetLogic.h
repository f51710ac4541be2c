// Gift codes: what they bring, and redeeming one.
#pragma once

#include "net/messages/AwardMessages.h"
#include "stores/Store.h"

namespace framework {
class Application;
}

namespace modules::hall {

struct NewCardData {
    static NewCardData& getInstance() { return stores::theStore<NewCardData>(); }

    std::vector<net::AwardItemVo> itemVec;
};

namespace NewCardNetLogic {

void askAwardInfo();
void getNewCardAward(const std::string& code); // exactly as it was typed
void addCommands(framework::Application& application);

} // namespace NewCardNetLogic

} // namespace modules::hall
