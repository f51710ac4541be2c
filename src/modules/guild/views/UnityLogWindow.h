// The guild's log: what happened and when, one line for each entry.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class UnityLogWindow : public ModalWindow {
public:
    static constexpr std::string_view NAME = "UnityLogWindow";

    UnityLogWindow() : ModalWindow("帮派日志", stageShare(0.96, 0.9)) {}
    void construct() override;
};

} // namespace modules::guild
