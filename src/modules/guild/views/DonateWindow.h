// The window in which a member gives coins, ingots or items to his guild.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class DonateWindow : public Live<ModalWindow> {
public:
    static constexpr std::string_view NAME = "DonateWindow";

    DonateWindow() : Live("帮派捐献", Layout("unity", "donate").stageShare()) {}
    void construct() override;

private:
    void refresh() override;

    std::array<Ref<MarkupLabel>, 3> values_;
};

} // namespace modules::guild
