// One side of a duel: a name, a portrait, and a badge for the result across its lower edge.
#pragma once

#include "modules/challenge/DuelPrompts.h"
#include "modules/challenge/views/Parts.h"

namespace modules::challenge {

class RoleIcon final : public UiPage {
public:
    RoleIcon();
    void construct() override;

    void show(const DuelResult::Side& side);

private:
    Ref<UiLabel> name_;
    Ref<FittedImage> portrait_, badge_;
};

} // namespace modules::challenge
