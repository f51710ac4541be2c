// What a hero without a guild sees: the ranking of all guilds, to which he may apply, and the way to found
// one.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class CreateUnity;

class UnityNo : public UiPage {
public:
    explicit UnityNo(const Area& area);
    ~UnityNo() override;
    void construct() override;

private:
    void found();

    Ref<CreateUnity> founding_;
};

} // namespace modules::guild
