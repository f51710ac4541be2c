// The block of round buttons for what the hero can do with a selected player.
#pragma once

#include "config/RoleRecords.h"
#include "modules/social/PlayerActions.h"
#include "widgets/View.h"

namespace modules::mainUi {

class SocialButton final : public UiPage {
public:
    explicit SocialButton(const config::PlayerVo& player) : id_(player.id) {}
    void construct() override;

private:
    using Action = void (*)(const social::OtherPlayer&);
    Ref<DisplayObject> addButton(std::string name, std::string_view icon, Action action);

    int32_t id_;
};

} // namespace modules::mainUi
