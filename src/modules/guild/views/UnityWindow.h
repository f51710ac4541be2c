// The guild window: the list of guilds for a hero without one, the guild's tabs for a member.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class UnityWindow : public NormalWindow {
public:
    static constexpr std::string_view NAME = "UnityWindow";

    UnityWindow() : NormalWindow("帮派") {}
    void construct() override;

    // Does nothing for a hero without a guild, or for a tab that does not exist.
    void setSelectedPage(uint32_t index);
    // Changes the face when the hero's guild is another than the one shown.
    void updateUnityState();

private:
    void showTabs();

    int32_t guildId_ = 0;
    Ref<UiPage> face_;
    Weak<TabView> tabs_;
};

} // namespace modules::guild
