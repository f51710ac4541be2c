// The window of alliances: every other guild, and how the hero's guild stands with it.
#pragma once

#include "modules/guild/views/UnityAllyRequestJoin.h"

namespace modules::guild {

class UnityAlly : public ModalWindow {
public:
    static constexpr std::string_view NAME = "UnityAlly";

    UnityAlly() : ModalWindow("联盟帮派", stageShare(0.96, 0.9)) {}
    void construct() override;

private:
    void addRequestButton(const Area& header);
    void showRequests();

    Ref<UnityAllyRequestJoin> requests_;
};

} // namespace modules::guild
