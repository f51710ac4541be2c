// The panel on which the hero names a new guild and writes its first notice.
#pragma once

#include "modules/guild/views/Overlay.h"

namespace modules::guild {

class CreateUnity : public Overlay {
public:
    explicit CreateUnity(const Area& host) : Overlay(host, "创建帮派", 0.7) {}
    void construct() override;

    void showCoins();

private:
    Ref<HintInput> addField(Area& rest, const char* caption, const char* prompt, bool fillsRest);
    void confirm();

    Ref<HintInput> name_, notice_;
    Ref<MarkupLabel> coins_;
};

} // namespace modules::guild
